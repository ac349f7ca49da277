import type { Locator } from '@playwright/test';
import type { App } from './app.ts';

/** A lead's queries on the screen on top, and the row in which a new query is written. */
export class QueryThread {
  readonly messages: Locator;
  readonly sent: Locator;
  readonly received: Locator;
  readonly input: Locator;
  private readonly app: App;

  constructor(app: App) {
    const thread = app.screen.locator('app-query-thread');
    this.app = app;
    this.messages = thread.getByRole('article');
    this.sent = thread.getByRole('article', { name: 'Sent' });
    this.received = thread.getByRole('article', { name: 'Received' });
    this.input = app.screen.locator('app-message-input').getByRole('textbox');
  }

  /** Sends a query. Without a `text`, it sends what already stands in the row. */
  async send(text?: string): Promise<void> {
    if (text !== undefined) await this.input.fill(text);
    await this.app.button('Send').click();
  }
}
