import { day } from '../../../backend/dates.ts';
import type { App } from '../../support/app.ts';
import { expect } from '../../support/test.ts';

export const DISPATCH_QUESTION = 'Are you sure to want to move site to Dispatch stage ?';
export const PENDING_QUESTION = 'Have you collected the pending payment ?';
export const COLLECTED = 'Pending amount is marked as collected';

export async function submitThirtyPercent(app: App, Amount: string): Promise<void> {
  await app.field('Customer / Dealer Paid to Zivav').check();
  await app.fill({ 'UTR/Cheque No./Cash': 'UTR8841', 'Bank Name': 'Canara Bank', Amount });
  await app.pickDate('Payment Date', day());
  await app.button('Submit').click();
  await app.answer('Are you sure to submit the 30% Payment details filled ?', 'Yes');
  await expect(app.step('30% payment collection')).toContainText('Completed');
}

/** Fills in the dispatch instruction without its date, which has a screen of its own. */
export async function fillInstruction(app: App): Promise<void> {
  await app.fill({
    'Floor Number': '0',
    'Address Line 1': 'Flat 2',
    'Near By Landmark': 'Temple',
    City: 'Pune',
    State: 'MH',
    Pincode: '411001',
    Remarks: 'Call first',
    'Alternate Mobile Number': '9822045671',
  });
  await app.field('Courier').check();
  await app.field('Yes').check();
}

export async function submitInstruction(app: App): Promise<void> {
  await app.button('Submit').click();
  await app.answer('Are you sure to submit the Dispatch Instruction details filled ?', 'Yes');
  await expect(app.step('Dispatch Instruction')).toContainText(
    /Memo Id: DM-.*Planned Dispatch Date: \d\d-\w{3}-\d{4}/s,
  );
}

export async function initiateDispatch(app: App): Promise<void> {
  await app.button('Initiate Dispatch').click();
  await app.answer(DISPATCH_QUESTION, 'Yes');
  await app.answer(PENDING_QUESTION, 'YES');
  await app.answer(COLLECTED, 'Ok');
  await app.expectScreen('DispatchPage');
}

export async function initiateInstallation(app: App): Promise<void> {
  await app.button('Initiate Installation').click();
  await app.answer('Are you sure to want to move site to Installation stage ?', 'Yes');
  await app.expectScreen('InstallationPage');
}
