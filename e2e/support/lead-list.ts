import type { Locator } from '@playwright/test';
import type { App } from './app.ts';

/** Any list of leads on the screen on top: cards on the phone, a table in a browser. */
export class LeadList {
  private readonly app: App;

  constructor(app: App) {
    this.app = app;
  }

  get rows(): Locator {
    return this.app.screen.locator('app-lead-card, app-lead-table tbody tr');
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
    else
      await this.app.screen
        .locator('ion-content')
        .evaluate((content) => (content as Scrolling).scrollToBottom());
  }
}

type Scrolling = HTMLElement & { scrollToBottom(): Promise<void> };
