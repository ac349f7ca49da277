// A kitchen's way through the administrator build: each function is what one designation does in one stage.
import { expect } from '@playwright/test';
import { day } from '../../backend/dates.ts';
import { VISIT_REASONS } from '../../src/services/admin/planner/visit-reasons.ts';
import * as booking from '../admin/book-kitchen/steps.ts';
import { SAVED, startCarpenter } from '../admin/carpenters/steps.ts';
import * as closure from '../admin/closure/steps.ts';
import { approveWithOtp, bypassDesignCentre, submitKrf } from '../admin/design/steps.ts';
import * as dispatch from '../admin/dispatch/steps.ts';
import { initiateClosure, recordWork } from '../admin/installation/steps.ts';
import { CAPTURED, fillLead, openLeadForm, submitDate, submitLead } from '../admin/lead-capture/steps.ts';
import { logOrder } from '../admin/order-approval/steps.ts';
import { answerAll } from '../installation/forms.ts';
import { listedFiles, upload } from '../support/admin-uploads.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { pictureFile } from '../support/files.ts';
import { SiteList } from '../support/site-list.ts';
import { VisitPlanner } from '../support/visit-planner.ts';
import { finalizeDesign } from './sale.ts';

const CARPENTER = 'Babu Rao';
const HELPER = 'Chotu';

/** Opens a site from this list, which has to be the screen on top. */
async function openSite(app: App, siteId: string, list: string): Promise<void> {
  await app.expectScreen(list);
  await app.idle();
  await new SiteList(app).open(siteId);
  await expect(app.screen).not.toHaveAttribute('data-screen', list);
  await app.idle();
}

/** Follows the notification that a step of somebody else has sent. */
async function openNotifiedSite(app: App, siteId: string, list: string): Promise<void> {
  // If another screen has opened the carpenters, they have a back arrow in place of the menu.
  if (!(await app.button('Menu').count())) await app.button('Back').click();
  await app.openFromMenu('Notifications');
  await app.expectScreen('NotificationPage');
  await new SiteList(app).followNotification(siteId);
  await openSite(app, siteId, list);
}

/** Opens a row's screen, works there, and waits until the screen with the row has read what was stored. */
async function inStep(app: App, row: string, work: () => Promise<void>): Promise<void> {
  const opener = (await app.screen.getAttribute('data-screen'))!;
  await app.step(row).click();
  await expect(app.screen).not.toHaveAttribute('data-screen', opener);
  await app.idle();
  await work();
  await app.expectScreen(opener);
  await app.idle();
}

async function back(app: App): Promise<void> {
  await app.idle();
  await app.button('Back').click();
}

async function addFile(app: App): Promise<void> {
  await app.idle();
  await upload(app, [pictureFile('drawing.png')]);
  await expect(listedFiles(app)).toHaveCount(1);
  await app.idle();
}

async function setFollowUp(app: App, link: string): Promise<void> {
  await app.button(link).click();
  await submitDate(app, day(3));
  await expect(app.button('Reschedule')).toBeEnabled();
  await app.idle();
}

const setClosureDate = (app: App) => inStep(app, 'Expected Closure Date', () => submitDate(app, day(9)));

/** Creates a lead, and gives its id, as its card shows it. */
export async function createLead(app: App): Promise<string> {
  await openLeadForm(app, 'Add Lead');
  await fillLead(app, 'Website', 'Modular');
  await submitLead(app);
  await app.answer(CAPTURED, 'Ok');
  const card = new SiteList(app).cards.first();
  await expect(card).toContainText('Asha Rao-Modular');
  return /\b\d{6}\b/.exec(await card.innerText())![0];
}

export async function scheduleVisit(app: App, siteId: string): Promise<void> {
  await openSite(app, siteId, 'LeadcapturePage');
  await setFollowUp(app, 'Schedule');
  await app.button('Schedule Site Visit').click();
  await submitDate(app, day());
}

export async function visitSite(app: App, siteId: string): Promise<void> {
  await openSite(app, siteId, 'SiteVisitSitesPage');
  await setFollowUp(app, 'Reschedule');
  await inStep(app, 'Kitchen requirement form', () => submitKrf(app));
  await inStep(app, 'Collect Site visit charges', async () => {
    await app.field('Rs').fill('1000');
    await app.button('Submit').click();
  });
  for (const row of ['Upload kitchen measurements', 'Capture site condition Images']) {
    await inStep(app, row, async () => {
      await upload(app, [pictureFile('wall.png')], { label: 'Upload' });
      await expect(app.screen.locator('app-document-tile')).toHaveCount(1);
      await back(app);
    });
  }
  await app.button('Initiate Design').click();
  await app.answer('Do you want to move this lead to Design stage ?', 'Yes');
  await app.answer('The lead has been moved to Design stage', 'Ok');
}

/**
 * Finalizes a design in the field app, since the administrator build can't draw one. Without it, no order can
 * be initiated.
 */
export async function drawDesign(app: App, siteId: string): Promise<void> {
  await app.openFromMenu('Design');
  await app.idle();
  await app.field('My Leads').uncheck();
  await finalizeDesign(app, siteId);
}

export async function bookKitchen(app: App, siteId: string, backend: Backend): Promise<void> {
  await openSite(app, siteId, 'DesignPage');
  await setFollowUp(app, 'Reschedule');
  await app.step('Finish type').click();
  await app.field('Acrylic', app.overlay).check();
  await app.button('Submit', app.overlay).click();
  await app.answer('Finish type has been submitted', 'Ok');
  await expect(app.step('Finish type')).toContainText('Completed');
  await inStep(app, 'Validation', async () => {
    await app.step('Bypass DC').click();
    await bypassDesignCentre(app, day(40));
  });
  await inStep(app, 'Documents', async () => {
    for (const type of ['Main design kit file', 'RORI drawing', '3D rendering']) {
      await app.tab(type).click();
      await addFile(app);
    }
    await back(app);
  });
  await app.step('Customer approval').click();
  await approveWithOtp(app, backend, siteId);
  await app.answer('Customer approved successfully', 'OK');
  await expect(app.step('Customer approval')).toContainText('CUSTOMER APPROVED');
  await inStep(app, 'Quotation', () => booking.submitQuotation(app, '300000', '15000'));
  await app.button('Book Kitchen').click();
  await app.screen.getByLabel('Please enter the advance amount').fill('50000');
  await app.button('Book').click();
}

export async function settleBooking(app: App, siteId: string, backend: Backend): Promise<void> {
  await openSite(app, siteId, 'BookkitchenPage');
  await setFollowUp(app, 'Reschedule');
  await inStep(app, 'Technical Site Check', async () => {
    await app.pickDate('Site check date', day(1));
    await app.button('Request Site Technical Check').click();
  });
  await booking.confirmTypes(app, 'Modular');
  await booking.bypassTechCheck(app);
  await app.expectScreen('BookkitchendetailPage');
  await inStep(app, 'Customer quotation amount', () => booking.submitQuotation(app, '300000', '15000'));
  await app.step('Send for Customer Approval').click();
  await approveWithOtp(app, backend, siteId);
  await app.answer('Customer approved successfully !', 'OK');
  await expect(app.step('Send for Customer Approval')).toContainText('Customer Approved');
  await booking.paySeventyPercent(app, '170500');
}

export async function checkSite(app: App): Promise<void> {
  await booking.confirmSiteCheck(app, day(1));
  await app.expectScreen('BookkitchendetailPage');
  await inStep(app, 'Upload Site Visit Images', async () => {
    await addFile(app);
    await back(app);
  });
}

export async function sendForApproval(app: App): Promise<void> {
  await app.button('Send for D&O Approval').click();
  await app.pickDate('Kitchen ready date', day(30));
  await app.button('Submit').click();
  await app.answer('You will lose control of this site.', 'Yes');
  await app.answer('Your Order sent for D&O Approval', 'Ok');
  await app.expectScreen('BookkitchenPage');
}

export async function approveBooking(app: App, siteId: string): Promise<void> {
  await openNotifiedSite(app, siteId, 'DnoSitesPage');
  await logOrder(app);
  await app.expectScreen('DnoSitesPage');
}

export async function registerCarpenter(app: App): Promise<void> {
  await startCarpenter(app, CARPENTER);
  await app.button('Next').click();
  await upload(app, [pictureFile('id.png')], { label: 'Add Helper' });
  await expect(app.screen.getByText('Uploaded', { exact: true })).toBeVisible();
  await app.fill({ Name: HELPER, 'Phone Number': '9812345671' });
  await app.button('Submit').click();
  await app.answer(SAVED, 'Ok');
  await app.expectScreen('ManagecarpenterPage');
}

export async function payThirtyPercent(app: App, siteId: string): Promise<void> {
  await openNotifiedSite(app, siteId, 'ManufacturePage');
  await inStep(app, '30% payment collection', () => dispatch.submitThirtyPercent(app, '94500'));
}

export async function sendKitchen(app: App): Promise<void> {
  await inStep(app, 'Site Readiness Form', async () => {
    await answerAll(app);
    await inStep(app, 'Upload Site Readiness Evidence', async () => {
      await addFile(app);
      await back(app);
    });
    await app.button('Submit Form').click();
  });
  await inStep(app, 'Dispatch Instruction', async () => {
    await dispatch.fillInstruction(app);
    await inStep(app, 'Select dispatch date', async () => {
      await submitDate(app, day(2));
      await app.answer('Dispatch Date updated successfully !', 'OK');
    });
    await dispatch.submitInstruction(app);
  });
  await dispatch.initiateDispatch(app);
}

export async function takeDelivery(app: App, siteId: string): Promise<void> {
  const planner = new VisitPlanner(app);
  await openSite(app, siteId, 'DispatchPage');
  await setClosureDate(app);
  await inStep(app, 'Assign Carpenter', async () => {
    await planner.pick('Carpenter', CARPENTER);
    await app.field(HELPER).check();
    await planner.pick('Reason of Visit', 'Kitchen / Wardrobe Installation');
    for (const label of ['From Date', 'To Date']) await app.pickDate(label, day(3));
    await planner.enterTimes();
    await planner.submitAndConfirm();
    await app.answer('Visit has been planned', 'Ok');
  });
  await expect(app.step('Assign Carpenter')).toContainText(CARPENTER);
  await inStep(app, 'Take Delivery', async () => {
    await app.fill({ Green: '7', Remarks: 'Intact' });
    await upload(app, [pictureFile('boxes.png')], { label: 'Upload Evidence' });
    await app.expectToast('Document uploaded successfully !');
    await app.idle();
    await app.button('Save').click();
  });
  await dispatch.initiateInstallation(app);
}

export async function install(app: App, siteId: string): Promise<void> {
  await openSite(app, siteId, 'InstallationPage');
  await setClosureDate(app);
  await inStep(app, 'Site Work', async () => {
    await app.button('Record site work').click();
    const works = app.screen.getByRole('checkbox');
    await expect(works.first()).toBeVisible();
    for (const work of await works.all()) await work.check();
    await recordWork(app);
    await expect(app.screen).toContainText('No work is pending.');
    await back(app);
  });
  await initiateClosure(app);
}

export async function closeSite(app: App, siteId: string, backend: Backend): Promise<void> {
  await openSite(app, siteId, 'SiteclosurePage');
  await setClosureDate(app);
  await inStep(app, 'Job Completion Form', async () => {
    await app.button('SEND FOR CUSTOMER APPROVAL').click();
    await approveWithOtp(app, backend, siteId);
    await app.field('Civil By Client Done ?').check();
    await app.button('Submit Form').click();
  });
  await closure.fileClosureEvidence(app);
  await app.expectScreen('SiteclosureformPage');
  await inStep(app, 'Installation Job Card', async () => {
    await closure.fillJobCard(app);
    await closure.dateAndSubmitJobCard(app);
  });
  await inStep(app, 'Plan a Site Visit', () => new VisitPlanner(app).plan(VISIT_REASONS, day()));
  await closure.closeSite(app);
  await app.expectScreen('SiteclosurePage');
  await app.idle();
  await expect(new SiteList(app).card(siteId)).toHaveCount(0);
}
