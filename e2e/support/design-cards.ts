import type { Locator } from '@playwright/test';
import { addProject } from '../../backend/areas/design/design-projects.ts';
import type { DesignProject } from '../../src/services/records/design/design-project.ts';
import type { LeadInfo } from '../../src/services/records/leads/lead.ts';
import type { Unread } from '../../src/services/requests/reader.ts';
import type { App } from './app.ts';
import type { Backend } from './backend.ts';
import { expect } from './test.ts';

/** Adds the designs "Plan 1" to "Plan <count>", which are listed in this order. */
export function addPlans(
  backend: Backend,
  lead: LeadInfo,
  count: number,
  given: Unread<DesignProject> = {},
): void {
  for (let number = count; number > 0; number--)
    addProject(backend.store, lead, { name: `Plan ${number}`, ...given });
}

/** The design cards of the screen on top. */
export class DesignCards {
  private readonly app: App;

  constructor(app: App) {
    this.app = app;
  }

  get all(): Locator {
    return this.app.screen.locator('app-design-card');
  }

  card(name: string): Locator {
    return this.app.screen.getByRole('article', { name, exact: true });
  }

  mark(name: string, mark: string): Locator {
    return this.card(name).getByLabel(mark, { exact: true });
  }

  /** Presses a control on the card itself. */
  press(name: string, control: string): Promise<void> {
    return this.app.button(control, this.card(name)).click();
  }

  tap(name: string): Promise<void> {
    return this.card(name).getByText(name, { exact: true }).click();
  }

  async openMenu(name: string): Promise<Locator> {
    await this.card(name).locator('[aria-haspopup]').click();
    return this.app.page.locator('app-design-menu');
  }

  async choose(name: string, action: string): Promise<void> {
    const menu = await this.openMenu(name);
    await this.app.button(action, menu).click();
    await expect(menu).toHaveCount(0);
  }

  /** Scrolls on the phone until so many cards are there. */
  async scrollTo(count: number): Promise<void> {
    await expect(async () => {
      await this.app.screen.locator('app-paging').scrollIntoViewIfNeeded({ timeout: 500 });
      await expect(this.all).toHaveCount(count, { timeout: 500 });
    }).toPass();
    await this.app.settle();
  }
}
