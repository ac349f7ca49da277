import type { Locator } from '@playwright/test';
import type { App } from './app.ts';
import { chooseFiles, pictureFile } from './files.ts';

/** One product of a misc order, on the screen on top. */
export class ProductCard {
  readonly card: Locator;
  readonly files: Locator;
  private readonly app: App;
  private readonly name: string;

  constructor(app: App, position: number) {
    this.app = app;
    this.name = `Product ${position}`;
    this.card = app.screen.getByRole('region', { name: this.name, exact: true });
    this.files = this.card.getByRole('listitem');
  }

  field(label: string, group?: string): Locator {
    return this.app.field(label, group ? this.card.getByRole('group', { name: group }) : this.card);
  }

  toggle(): Promise<void> {
    return this.app.button(this.name, this.card).click();
  }

  switchEditing(): Promise<void> {
    return this.app.button(`Edit ${this.name}`).click();
  }

  async fill(product: string): Promise<void> {
    await this.field('Mistake Head').selectOption('Factory');
    await this.field('Sub-Category').selectOption('Wrong size');
    const texts = { Color: ' Ivory ', Qty: '2', Product: product, Remarks: 'Too narrow' };
    for (const [label, text] of Object.entries(texts)) await this.field(label).fill(text);
    for (const size of await this.card.getByPlaceholder(/Width|Depth|Height/).all()) await size.fill('600');
  }

  choose(...names: string[]): Promise<void> {
    return chooseFiles(this.app.button('Choose files', this.card), ...names.map((name) => pictureFile(name)));
  }

  async attach(...names: string[]): Promise<void> {
    await this.choose(...names);
    await this.app.answer(new RegExp(`${names.length} Document('s)? Added Successfully`), 'OK');
  }
}
