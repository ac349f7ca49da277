import type { App } from '../../support/app.ts';

export const SAVED = 'Carpenter details saved Successfully !!';

export async function startCarpenter(app: App, Name: string): Promise<void> {
  await app.openFromMenu('My Carpenter');
  await app.step('Manage Carpenter').click();
  await app.button('New Carpenter').click();
  await app.fill({ Name, 'Phone Number': '9812345670', 'Email ID': 'work@example.com' });
}
