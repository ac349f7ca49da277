import { expect, type Locator } from '@playwright/test';
import type { App } from './app.ts';

/** A user without a mouse. A test fails if the keyboard alone doesn't lead to what it looks for. */
export class Keys {
  private readonly app: App;
  private readonly reach: number;

  /** `reach` is the number of key presses after which an element counts as out of reach. */
  constructor(app: App, reach = 40) {
    this.app = app;
    this.reach = reach;
  }

  /** Moves the focus to an element: by Tab or Shift+Tab, and by the arrows within a group of options. */
  async to(target: Locator): Promise<void> {
    await expect(target).toBeVisible();
    await this.app.settle();
    for (let presses = 0; ; presses++) {
      const key = await target.evaluate((element: HTMLInputElement) => {
        const current = document.activeElement as HTMLInputElement;
        if (current === element) return undefined;
        const isBefore = element.compareDocumentPosition(current) & Node.DOCUMENT_POSITION_FOLLOWING;
        const isOption = current.type === 'radio' && current.name === element.name;
        if (isOption) return isBefore ? 'ArrowUp' : 'ArrowDown';
        return isBefore && current !== document.body ? 'Shift+Tab' : 'Tab';
      });
      if (!key) return;
      expect(presses, `presses of Tab to ${String(target)}`).toBeLessThan(this.reach);
      await this.app.page.keyboard.press(key);
    }
  }

  async press(target: Locator, key = 'Enter'): Promise<void> {
    await this.to(target);
    await this.app.page.keyboard.press(key);
  }

  async type(texts: Record<string, string>): Promise<void> {
    for (const [label, text] of Object.entries(texts)) {
      await this.to(this.app.field(label));
      await this.app.page.keyboard.type(text);
    }
  }

  /** Presses Enter in a dialog, and so answers with the button that has the focus when the dialog opens. */
  async agree(question: string | RegExp): Promise<void> {
    const dialog = this.app.page.getByRole('alertdialog', { name: question });
    await expect(dialog).toBeVisible();
    await expect(this.app.overlay.locator(':focus')).toBeVisible();
    await this.app.page.keyboard.press('Enter');
    await expect(dialog).toHaveCount(0);
  }
}
