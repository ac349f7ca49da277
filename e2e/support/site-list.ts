import { expect, type Locator } from '@playwright/test';
import type { App } from './app.ts';

/** Any list of sites of the administrator build, on the screen on top. A site is named by its id. */
export class SiteList {
  private readonly app: App;

  constructor(app: App) {
    this.app = app;
  }

  /** The cards that are in the page. Of a long list, these are only the cards near the visible part. */
  get cards(): Locator {
    return this.app.screen.locator('app-site-card');
  }

  get searchBox(): Locator {
    return this.app.screen.getByRole('searchbox');
  }

  card(siteId: string): Locator {
    return this.cards.filter({ has: this.app.page.getByText(siteId, { exact: true }) });
  }

  async open(siteId: string): Promise<void> {
    await this.card(siteId).getByRole('heading').getByRole('button').click();
  }

  /** Taps one of a card's icons: "More", "Queries", "Queries (new)" or "Call". */
  async act(siteId: string, icon: string): Promise<void> {
    await this.app.button(icon, this.card(siteId)).click();
  }

  /** Opens the search bar if it is closed, and types the text. */
  async search(text: string): Promise<void> {
    if (!(await this.searchBox.count())) await this.app.button('Search bar').click();
    await this.searchBox.fill(text);
  }

  async sortBy(choice: 'Name' | 'Stage' | 'Creation Date'): Promise<void> {
    await this.app.button('Sort').click();
    await this.app.field(choice, this.app.dialog).check();
    await this.app.answer('Sort By', 'Sort');
  }

  /** Opens the dialog that moves a card's site to lost, and returns the dialog. */
  async offerLost(siteId: string): Promise<Locator> {
    await this.act(siteId, 'More');
    await this.app.button('Move to Lost lead ?', this.app.overlay).click();
    const dialog = this.app.page.locator('app-lost-dialog');
    await expect(dialog).toBeVisible();
    return dialog;
  }

  async moveToLost(siteId: string, reason: string): Promise<void> {
    const dialog = await this.offerLost(siteId);
    await dialog.getByRole('combobox').selectOption(reason);
    await this.app.button('Ok', dialog).click();
  }

  /** Taps the newest "Focused" notification card of a site, which opens the list of the site's stage. */
  async followNotification(siteId: string): Promise<void> {
    await this.app.button(`Open ${siteId}`).first().click();
    await expect(this.searchBox).toHaveValue(siteId);
  }
}
