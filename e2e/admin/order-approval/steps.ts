import type { App } from '../../support/app.ts';

export async function logOrder(app: App): Promise<void> {
  await app.button('Log Order').click();
  await app.answer('Send site for Order logging?', 'Yes');
  await app.answer('Your Order is logged', 'Ok');
}
