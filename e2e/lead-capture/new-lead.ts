import { expect } from '@playwright/test';
import type { App } from '../support/app.ts';

export async function openForm(app: App, designation = 'DESIGNER'): Promise<void> {
  await app.signIn(designation);
  await app.open('CreateLeadPage');
  await expect(app.field('Source Of Lead')).toHaveValue('Walk-in');
}

/** Picks a project type. Without a `quantity`, the popover that asks for one is cancelled. */
export async function pickType(app: App, type: string, quantity?: string): Promise<void> {
  await app.field('Project Type').click();
  await app.page.keyboard.type(type);
  await app.screen.getByRole('option', { name: type }).click();
  const popover = app.page.locator('app-quantity-popover');
  if (quantity) await app.field('Quantity', popover).fill(quantity);
  await app.button(quantity ? 'Submit' : 'Cancel', popover).click();
  await expect(popover).toHaveCount(0);
}

export async function fillNewCustomer(app: App): Promise<void> {
  await app.fill({
    'Client Number': '9000000001',
    'Customer Name': ' Asha Rao ',
    'Email ID': 'asha@example.com',
    Pincode: '411001',
    'Site Address': '7, Hill Road\nPune',
  });
  await app.field('Project Priority').selectOption('Warm');
}
