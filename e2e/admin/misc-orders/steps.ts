import type { App } from '../../support/app.ts';
import { ProductCard } from '../../support/product-card.ts';

export async function fillLine(app: App, position: number, product: string): Promise<void> {
  const line = new ProductCard(app, position);
  await line.field('Mistake Heads').selectOption('Transit');
  await line.field('Sub-category').selectOption('Damage');
  const texts = { Color: 'Ivory', 'Qt Req': '2', Product: product, Remarks: 'Chipped' };
  for (const [name, text] of Object.entries(texts)) await line.field(name).fill(text);
  for (const size of await line.card.getByPlaceholder(/width|Depth|Height/).all()) await size.fill('600');
}
