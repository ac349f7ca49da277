import { expect, type Locator } from '@playwright/test';
import type { App } from './app.ts';

/** Any list of leads on the screen on top: cards on the phone, a table in a browser. */
export class LeadList {
  private readonly app: App;

  constructor(app: App) {
    this.app = app;
  }

  /** The rows in the page. Of a list with several pages, these are only the rows near the visible part. */
  get rows(): Locator {
    return this.app.screen.locator('app-lead-cards article, app-lead-table tbody tr');
  }

  row(text: string): Locator {
    return this.rows.filter({ hasText: text });
  }

  async open(siteId: string): Promise<void> {
    await this.row(siteId).getByRole('button', { name: siteId }).click();
  }

  /** Taps one of a row's icons. */
  async act(siteId: string, icon: string): Promise<void> {
    await this.app.button(icon, this.row(siteId)).click();
  }

  /** The names of a row's icons, in their order. */
  icons(siteId: string): Promise<string[]> {
    return this.row(siteId)
      .locator('app-row-actions button')
      .evaluateAll((icons) => icons.map((icon) => icon.ariaLabel ?? ''));
  }

  /** Which of these labels a row has, in their order: on its card, or as the table's column titles. */
  async labels(row: Locator, known: readonly string[]): Promise<string[]> {
    const labels = row.locator('dt').or(this.app.screen.locator('app-lead-table th'));
    return (await labels.allInnerTexts()).filter((label) => known.includes(label));
  }

  async sortBy(choice: 'Creation Date' | 'Name'): Promise<void> {
    await this.app.button('Sort').click();
    await this.app.field(choice, this.app.overlay).click();
    await expect(this.app.overlay).toHaveCount(0);
  }

  /** Opens a row's move-to-lost form, fills it in and submits it. */
  async moveToLost(siteId: string, reason: string, remarks: string): Promise<void> {
    const { app } = this;
    await this.act(siteId, 'Move to lost');
    await app.overlay.getByRole('combobox').selectOption(reason);
    await app.overlay.getByRole('textbox').fill(remarks);
    await app.button('Submit', app.overlay).click();
  }

  /** Drags the list down with a finger. */
  async pullToRefresh(): Promise<void> {
    const device = await this.app.page.context().newCDPSession(this.app.page);
    const touch = (type: 'touchStart' | 'touchMove', y: number) =>
      device.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x: 100, y }] });
    await touch('touchStart', 250);
    for (let y = 270; y <= 650; y += 20) await touch('touchMove', y);
    await device.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  }

  get searchBox(): Locator {
    return this.app.screen.getByRole('searchbox');
  }

  async search(text: string): Promise<void> {
    await this.searchBox.fill(text);
    await this.app.button('Search').click();
  }

  /** Turns the page in a browser; scrolls to the end on the phone. */
  async nextPage(): Promise<void> {
    await this.app.settle();
    const next = this.app.button('Next page');
    if (await next.count()) await next.click();
    else await this.scrollToEnd();
  }

  /** The number of all rows of the list, also of those that aren't in the page. */
  get length(): Promise<number> {
    return this.app.screen
      .locator('.row-block')
      .evaluateAll((blocks) => blocks.reduce((sum, block) => sum + Number(block.dataset['rows']), 0));
  }

  async expectLength(rows: number): Promise<void> {
    await expect.poll(() => this.length, 'rows of the list').toBe(rows);
  }

  async scrollToEnd(): Promise<void> {
    // Rows can turn out taller than estimated once they come into sight, and so push the last rows away. So
    // the rows before the last ones are drawn first.
    const last = this.app.screen.locator('.row-block').last();
    await expect(async () => {
      await last.evaluate((block) => block.previousElementSibling?.scrollIntoView({ block: 'end' }));
      await expect(last).not.toHaveClass(/away/, { timeout: 1000 });
    }).toPass({ timeout: 10_000 });
    await this.app.screen.locator('ion-content').evaluate((content: Scrolling) => content.scrollToBottom());
  }
}

type Scrolling = HTMLElement & { scrollToBottom(): Promise<void> };
