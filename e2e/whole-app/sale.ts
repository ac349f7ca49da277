// A kitchen's way from the enquiry to the factory: each function is one person's turn.
import { expect } from '@playwright/test';
import { day } from '../../backend/dates.ts';
import { pick } from '../design/design.ts';
import type { App } from '../support/app.ts';
import { DesignCards } from '../support/design-cards.ts';
import { DeskTable } from '../support/desk-table.ts';
import { chooseFiles, documentFile, pictureFile, PictureList } from '../support/files.ts';
import { LeadList } from '../support/lead-list.ts';
import { PlannerFrame } from '../support/planner.ts';
import { QueryThread } from '../support/query-thread.ts';

export const CUSTOMER = 'Asha Rao';
const DESIGN = 'Island kitchen';

/** Opens a lead from the list on top, or from the list that the menu has under this title. */
export async function openLead(app: App, siteId: string, title?: string): Promise<void> {
  if (title) await app.openFromMenu(title);
  await app.idle();
  await new LeadList(app).open(siteId);
  await expect(app.screen).toHaveAttribute('data-screen', /DetailPage$/);
  await app.idle();
}

export async function addPicture(app: App, list: string, name: string): Promise<void> {
  const pictures = new PictureList(app, list);
  await pictures.choose(pictureFile(name));
  await expect(pictures.tiles).toHaveCount(1);
  await app.idle();
}

async function collect(app: App, amount: string): Promise<void> {
  await app.button('Yes').click();
  await app.field('UTR/Cheque No./Cash', app.overlay).fill('Cash');
  await app.button(amount, app.overlay).click();
  await app.button('Submit', app.overlay).click();
  await expect(app.button('Generate Receipt')).toBeVisible();
}

async function save(app: App): Promise<void> {
  await app.button('Save').click();
  await app.expectToast('Data Saved Successfully.');
  await app.idle();
}

/** Creates a lead, and gives its id, as its row shows it. */
export async function createLead(app: App): Promise<string> {
  await app.button('Create Lead').click();
  await expect(app.field('Source Of Lead')).toHaveValue('Walk-in');
  await app.fill({
    'Client Number': '9000000001',
    'Customer Name': CUSTOMER,
    'Email ID': 'asha@example.com',
    Pincode: '411001',
    'Site Address': '7, Hill Road, Pune',
  });
  await app.field('Project Priority').selectOption('Warm');
  await app.pickDate('Store Visit Date', day());
  await app.field('Project Type').click();
  await app.screen.getByRole('option', { name: 'Modular Kitchen', exact: true }).click();
  await app.overlay.getByPlaceholder('Enter Quantity').fill('1');
  await app.button('Submit', app.overlay).click();
  await app.button('Submit').click();
  await app.answer('Lead has been captured successfully', 'OK');
  return /\b\d{6}\b/.exec(await new LeadList(app).row(CUSTOMER).innerText())![0];
}

export async function visitSite(app: App, siteId: string): Promise<void> {
  await openLead(app, siteId, 'Lead Capture');
  await addPicture(app, 'Reference Images', 'wish.png');
  await app.pickDate('Calling Date', day());
  await app.field('Calling Remarks').selectOption('Interested');
  await app.pickDate('Site Visit Date', day());
  await app.button('Schedule Site Visit').click();
  await app.answer('move this lead to site visit stage?', 'YES');
  await app.answer('moved to site visit stage.', 'OK');

  await openLead(app, siteId);
  await collect(app, '₹ 1,000');
  await app.screen.getByRole('button', { name: 'Complete Site Address' }).click();
  await app.fill({
    'Floor Number': '7',
    'Address Line 1': 'Flat 702',
    'Address Line 2': 'Lotus Heights',
    'Near By Landmark': 'Panagal Park',
  });
  await app.button('Edit location').click();
  await app.field('Site Location').fill('chennai nagar');
  await app.screen.getByRole('option', { name: 'T. Nagar, Chennai' }).click();
  await app.button('Confirm Location').click();
  await app.button('Submit').click();
  await app.expectScreen('SiteVisitDetailPage');
  await app.idle();

  await app.pickDate('ISM Date', day());
  await app.field('Type Of Construction').selectOption('Renovation');
  await app.field('Type Of Site').selectOption('Apartment');
  await app.field('No', app.field('Layout Received')).check();
  await save(app);
  await addPicture(app, 'Kitchen Measurement', 'walls.png');
  await addPicture(app, 'Site Condition', 'north.png');
  await addPicture(app, 'KRF', 'requirements.png');
  await app.button('Initiate Design').click();
  await app.answer('asha@example.com', 'YES');
  await app.answer('moved to design stage.', 'OK');
}

/** Draws and finalizes a design. Starts from the design list. */
export async function finalizeDesign(app: App, siteId: string): Promise<void> {
  await new LeadList(app).act(siteId, 'View designs');
  await app.button('From scratch').click();
  await app.field('Zivav Modular', app.overlay).check();
  await app.button('Submit', app.overlay).click();
  await new PlannerFrame(app).draw(DESIGN);
  await new DesignCards(app).press(DESIGN, 'Click to finalized this design');
  await app.answer(DESIGN, 'YES');
  await app.expectToast('design finalized successfully.');
}

export async function drawDesign(app: App, siteId: string): Promise<void> {
  await app.openFromMenu('Design');
  await finalizeDesign(app, siteId);
  await app.button('Back').click();

  await openLead(app, siteId);
  await app.pickDate('Follow-up Date', day(2));
  await pick(app, 'Finish Type', 'Acrylic');
  await app.fill({ 'Kitchen Size': '110', 'Material Amount': '300000', 'Installation Amount': '15000' });
  await save(app);
  await app.step('Validation By DC').click();
  await app.field('ETO Order').check();
  await app.pickDate('Expected Site Ready Date', day(30));
  await app.field('Remarks').fill('Curved island');
  await app.button('Submit To DC').click();
  await app.answer('You have submitted to DC.', 'OK');
}

export const assignTo = (member: string) => async (app: App, siteId: string) => {
  await new DeskTable(app).assign(siteId, member);
  await app.expectToast('re-assigned successfully.');
};

export async function validateDesign(app: App, siteId: string): Promise<void> {
  await new DeskTable(app).open(siteId);
  await app.button('Submit Order').click();
  await app.answer('submit the order?', 'YES');
  await app.answer('Order Submitted Successfully', 'OK');
}

export async function bookKitchen(app: App, siteId: string): Promise<void> {
  await openLead(app, siteId, 'Design');
  await collect(app, '₹ 50,000');
  await app.button('Book Kitchen').click();
  await app.answer(`${DESIGN} is finalized.`, 'YES');
  await app.answer('moved to book kitchen stage.', 'OK');
}

export async function checkSite(app: App, siteId: string): Promise<void> {
  await openLead(app, siteId, 'Book Kitchen');
  await app.step('Supervisor Confirmed Date').click();
  for (const box of ['RORI Marking', 'Second Half']) await app.field(box).check();
  await app.pickDate('Schedule Site Visit Date', day());
  await app.button('Submit').click();
  await app.answer('Do you want to plan this visit?', 'YES');
  await app.answer('Visit has been planned', 'OK');
  await app.idle();
  await addPicture(app, 'Upload Site Visit Images', 'marking.png');
}

export async function settleBooking(app: App, siteId: string): Promise<void> {
  await openLead(app, siteId, 'Book Kitchen');
  await app.field('Project Type').selectOption('Modular Kitchen');
  await app.answer('confirm the project type?', 'YES');
  await app.idle();
  await pick(app, 'Finish Type', 'Acrylic');
  await app.answer('confirm the finish type?', 'YES');
  await app.idle();
  await app.field('Type Of Catalogue').selectOption('Premium');
  await app.field('Standard').check();
  await app.field('Scheme 1').selectOption('Festive Offer');
  await app.pickDate('Kitchen Ready Date', day(30));
  await save(app);
  await app.button('Send For D&O Approval').click();
  await app.answer('send this site for D&O Approval?', 'YES');
  await app.answer('moved to D&O stage.', 'OK');
}

export async function approveBooking(app: App, siteId: string): Promise<void> {
  await openLead(app, siteId, 'D&O Approval');
  await app.button('Send').click();
  await app.expectToast('sent to planning team Successfully.');
  await app.idle();
  await app.field('Collection Type').selectOption('Classic');
  await app.button('Ho Tech Check').click();
  await app.answer('send the site to Ho Tech Check Team?', 'YES');
  await app.answer('moved to Ho Tech Check team.', 'OK');
}

export async function raiseQuery(app: App, siteId: string): Promise<void> {
  await new DeskTable(app).open(siteId);
  await app.button('Query').click();
  await new QueryThread(app).send('Which hob is it?');
  await app.answer('You are transfering control to designer.', 'YES');
  await app.answer('Query Sent Successfully !', 'OK');
}

export async function answerQuery(app: App, siteId: string): Promise<void> {
  const thread = new QueryThread(app);
  await app.openFromMenu('Ho Tech Check');
  await new LeadList(app).act(siteId, 'Queries (new)');
  await expect(thread.received).toHaveText([/Which hob is it/]);
  await thread.send('Four burners');
  await app.answer('will be transferred to Ho Tech Check team', 'YES');
  await app.answer('Queries Raised Successfully !', 'OK');
}

export async function approveOrder(app: App, siteId: string): Promise<void> {
  await new DeskTable(app).open(siteId);
  await app.button('Query').click();
  await expect(new QueryThread(app).received).toHaveText([/Four burners/]);
  await app.button('Back').click();
  await app.button('Approve order').click();
  await app.answer('Approve the order ?', 'YES');
  await app.expectScreen('TcDeskListPage');
}

export async function paySeventyPercent(app: App, siteId: string): Promise<void> {
  await openLead(app, siteId, 'Ho Tech Check');
  await app.field('Amount').fill('170500');
  for (const name of ['Customer to Dealer', 'Dealer to Zivav']) {
    const leg = app.screen.getByRole('region', { name });
    await app.button('Submit Payment', leg).click();
    await expect(leg).toContainText('Payment Collected');
    await app.idle();
  }
  await app.button('Log Order').click();
  await app.answer('Log the order ?', 'YES');
  await app.answer('moved to Order Logging stage.', 'OK');
}

export async function logOrder(app: App, siteId: string): Promise<void> {
  const desk = new DeskTable(app);
  await desk.open(siteId);
  await expect(app.field('Total Amount')).toHaveValue('3,15,000');
  await app.field('SAP B1 Quotation No').fill('5001');
  await app.button('Submit Quotation No').click();
  await app.expectScreen('OlDeskListPage');
  await app.idle();
  await desk.open(siteId);
  await chooseFiles(app.button('Upload SO Document'), documentFile('sales-order.pdf'));
  await app.button('Initiate Order').click();
  await app.answer('initiate the order?', 'YES');
  await app.answer('Order Submitted Successfully', 'OK');
}

export async function payThirtyPercent(app: App, siteId: string): Promise<void> {
  await openLead(app, siteId, 'Manufacturing');
  await app.step('Customer/Dealer Paid To Zivav').click();
  await app.screen.getByPlaceholder('Enter UTR/Cheque No./Cash').fill('UTR8841');
  await app.field('Bank Name').fill('Canara Bank');
  await app.pickDate('Payment Date', day());
  await app.screen.getByPlaceholder('Enter Amount').fill('94500');
  await app.button('Submit').click();
  await app.answer('Payment Detail Captured Successfully.', 'OK');
}
