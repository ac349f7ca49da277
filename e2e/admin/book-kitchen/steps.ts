import { day } from '../../../backend/dates.ts';
import type { App } from '../../support/app.ts';
import { expect } from '../../support/test.ts';
import { VisitPlanner } from '../../support/visit-planner.ts';

export async function submitQuotation(app: App, booking: string, installation: string): Promise<void> {
  await app.screen.getByLabel('Enter the Booking amount').fill(booking);
  await app.screen.getByLabel('Enter the Installation amount').fill(installation);
  await app.button('Submit').click();
}

export async function confirmTypes(app: App, projectType: string): Promise<void> {
  await app.step('Confirm Project type').click();
  await app.field(projectType, app.dialog).check();
  await app.answer('Edit / Confirm the Project Type', 'Confirm');
  await app.answer('Project type has been confirmed successfully !', 'OK');
  await expect(app.step('Confirm Project type')).toContainText('Completed');
  await app.step('Confirm Finish Type').click();
  await app.button('Submit', app.overlay).click();
  await app.answer('Finish type has been submitted', 'Ok');
  await expect(app.step('Confirm Finish Type')).toContainText('Completed');
}

export async function bypassTechCheck(app: App): Promise<void> {
  await app.step('HO Tech Check').click();
  await app.step('Bypass Tech Check').click();
  await app.answer('You have bypassed Tech Check', 'Ok');
}

export async function paySeventyPercent(app: App, amount: string): Promise<void> {
  await app.step('Payment (70%)').click();
  for (const leg of ['Customer To Dealer', 'Dealer to Zivav']) {
    await app.step(leg).click();
    await app.settle();
    await app.fill({ 'UTR/Cheque No./Cash': 'UTR7710', 'Bank Name': 'Canara Bank', Amount: amount });
    await app.pickDate('Payment Date', day());
    await app.button('Submit').click();
    await app.answer('Payment Details Captured successfully', 'Ok');
    await app.expectScreen('PaymentCollectionMenuPage');
  }
  await app.button('Back').click();
  await expect(app.step('Payment (70%)')).toContainText(/Collected.*Collected/);
}

/** Plans the site check that the designer has asked for, as the supervisor does. */
export async function confirmSiteCheck(app: App, date: string): Promise<void> {
  await app.step('Technical Site Check').click();
  await new VisitPlanner(app).plan(['RORI marking'], date);
}
