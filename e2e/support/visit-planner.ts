import { expect, type Locator } from '@playwright/test';
import type { App } from './app.ts';

/** The administrator build's month planners and their visit forms. */
export class VisitPlanner {
  private readonly app: App;

  constructor(app: App) {
    this.app = app;
  }

  get cards(): Locator {
    return this.app.screen.locator('app-visit-card');
  }

  /** The day with this number in the month that the planner shows. */
  day(number: number): Locator {
    return this.app.screen.getByRole('button', { name: new RegExp(`^\\w+ ${number}, \\d{4}`) });
  }

  async turnToNextMonth(): Promise<void> {
    const month = this.app.screen.getByRole('group', { name: 'Calendar' }).getByRole('heading');
    const before = await month.innerText();
    await this.app.button('Next month').click();
    await expect(month).not.toHaveText(before);
  }

  async chooseSite({ SITE_ID }: { SITE_ID: string }): Promise<void> {
    await this.app.screen.getByRole('searchbox').fill(SITE_ID);
    await this.app.button('Select', this.cards.filter({ hasText: `SiteId: ${SITE_ID}` })).click();
  }

  /** Fills a field that opens a single choice. */
  async pick(label: string, option: string, within = this.app.screen): Promise<void> {
    await this.app.field(label, within).click();
    await this.app.dialog.getByRole('radio', { name: option, exact: true }).check();
    await this.app.answer(option, 'Ok');
  }

  async enterTimes(from = '14:30', to = '15:00'): Promise<void> {
    await this.app.field('From:').fill(from);
    await this.app.field('To:').fill(to);
  }

  /** Fills and sends the form of a supervisor's visit, which a site's detail has opened. */
  async plan(reasons: readonly string[], date: string): Promise<void> {
    for (const reason of reasons) await this.app.field(reason).check();
    await this.app.pickDate('Visit Date', date);
    await this.enterTimes();
    await this.submitAndConfirm();
    await this.app.answer('Visit has been planned', 'Ok');
  }

  async submitAndConfirm(): Promise<void> {
    await this.app.button('Submit').click();
    await this.app.answer('Do you want plan this Visit', 'Yes');
  }
}
