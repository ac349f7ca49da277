import { expect, type Locator } from '@playwright/test';
import type { App } from './app.ts';

/** The list of a desk, on the screen on top. */
export class DeskTable {
  readonly rows: Locator;
  readonly search: Locator;
  readonly pageSize: Locator;
  private readonly app: App;

  constructor(app: App) {
    this.app = app;
    this.rows = app.screen.locator('app-desk-table tbody tr');
    this.search = app.screen.getByRole('searchbox');
    this.pageSize = app.screen.getByLabel('No. Of Entires Per Page');
  }

  row(siteId: string): Locator {
    return this.rows.filter({ has: this.app.page.getByRole('button', { name: siteId, exact: true }) });
  }

  /** The cells under a heading, from the top. */
  column(heading: string): Locator {
    return this.rows.locator(`td[data-heading="${heading}"]`);
  }

  sortBy(heading: string): Promise<void> {
    return this.app.button(heading).click();
  }

  async open(siteId: string): Promise<void> {
    await this.app.button(siteId).click();
    await expect(this.app.screen).toHaveAttribute('data-screen', /DetailPage$/);
    await this.app.settle();
  }

  /** Opens a row's modal, chooses the member and presses "Assign". */
  async assign(siteId: string, member: string): Promise<void> {
    await this.app.button('ASSIGN', this.row(siteId)).click();
    await this.app.field('Member', this.app.overlay).selectOption({ label: member });
    await this.app.button('Assign', this.app.overlay).click();
  }
}
