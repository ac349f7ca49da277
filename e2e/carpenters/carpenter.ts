import { day } from '../../backend/dates.ts';
import type { App } from '../support/app.ts';
import { chooseFiles, documentFile } from '../support/files.ts';
import { expect } from '../support/test.ts';

export const RAMESH = '9822041301';
export const CARPENTER_SAVED = 'Carpenter Detail Saved Successfully!';

export const proofs = (app: App) => app.screen.getByRole('listitem');

export async function addProof(app: App, name: string): Promise<void> {
  await chooseFiles(app.button('Choose files'), documentFile(name));
  await expect(proofs(app)).toHaveCount(1);
}

/** Fills in the first part of the form for a new carpenter. */
export async function fillCarpenter(app: App, phoneNo: string): Promise<void> {
  await app.fill({
    'Phone Number': phoneNo,
    Name: ' Babu Mistry ',
    'Site Address': '4, Market Yard',
    'Email ID': 'babu@example.com',
  });
  await app.pickDate('Working Since', day(-2));
  await app.field('Vendor').check();
}

export async function fillHelper(app: App): Promise<void> {
  await app.field('Id Proof Type').selectOption('PAN Card');
  await app.fill({ Name: 'Chotu', 'Phone Number': '9876505678' });
}
