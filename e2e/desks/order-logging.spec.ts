import { strFromU8, unzipSync } from 'fflate';
import { readFile } from 'node:fs/promises';
import { seedOtherDocument } from '../../backend/areas/desks/seed.ts';
import { seedOrder, seedSalesOrder } from '../../backend/areas/order-approval/order-desk-seed.ts';
import { day } from '../../backend/dates.ts';
import { seedComment } from '../../backend/seed/comments.ts';
import { seedImageList } from '../../backend/seed/pictures.ts';
import type { OlDeskRow } from '../../src/services/records/desks/ol-order.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { DeskTable } from '../support/desk-table.ts';
import { chooseFiles, documentFile } from '../support/files.ts';
import { submitQuotation } from '../support/planner.ts';
import { QueryThread } from '../support/query-thread.ts';
import { expect, inBothForms, test } from '../support/test.ts';
import { expectHandedBack, fact, openSite } from './desk.ts';

const [MANAGER, EXECUTIVE, LIST] = ['MANAGER_OPERATIONS', 'ORDER_LOGGING_EXECUTIVE', 'OlDeskListPage'];
const WITH_DESIGNER = { OWNER: 'DL001', OWNER_GROUP: 'DESIGNER' };
const REQUESTED = 'Submitted Successfully.Please wait for backend verification to complete.!!';

const order = (backend: Backend, more: Partial<OlDeskRow> = {}) =>
  seedOrder(backend.store, { OWNER: 'P1012', VERTICAL: 'DEALER', SOURCE_OF_LEAD: 'Walk-in', ...more });

function emptyDesk({ store }: Backend): void {
  for (const lead of store.leads) if (lead.OWNER_GROUP === 'OL') lead.OWNER_GROUP = 'DESIGNER';
}

async function filesSavedBy(app: App, button: string) {
  const [download] = await Promise.all([app.page.waitForEvent('download'), app.button(button).click()]);
  return { name: download.suggestedFilename(), files: unzipSync(await readFile(await download.path())) };
}

async function saveDate(app: App, label: string, date: string): Promise<void> {
  await app.pickDate(label, date);
  await app.button(`Save ${label}`).click();
}

test('an order that has one amount shows it as the total', async ({ app, backend }) => {
  const amounts = { BOOKING_AMOUNT: '', INSTALLATION_AMOUNT: '', TOTAL_SITE_VALUE: 185000 };
  const { lead } = order(backend, amounts);
  await openSite(app, EXECUTIVE, lead);
  await expect(app.field('Total Amount')).toHaveValue('1,85,000');
});

inBothForms(() => {
  test('an order goes from its assignment into manufacturing', async ({ app, backend }) => {
    const { lead } = order(backend, {
      OWNER: 'OL',
      SQ_NAME: 'Asha Rao-Modular Kitchen',
      CREATED_BY: 'P1008',
    });
    const table = new DeskTable(app);
    await app.signIn(MANAGER);
    await table.assign(lead.SITE_ID, 'Sneha Pillai');
    await app.expectToast('Lead has been re-assigned successfully.');
    expect(lead).toMatchObject({
      OWNER: 'P1012',
      OWNER_GROUP: 'OL',
      LAST_UPDATE_ACTIVITY: 'OL_RE-ASSIGNMENT',
    });

    await table.open(lead.SITE_ID);
    await expect(fact(app, 'Booking Date')).toHaveText(/^\d\d-\d\d-\d{4} \d\d:\d\d [AP]M$/);
    await expect(app.screen.getByRole('group', { name: 'Dealer to Zivav' })).toContainText(
      /HDFC Bank.*RS\.\d+/,
    );
    await app.field('Booking Amount').fill('300.75');
    await app.field('Installation Amount').fill('');
    await expect(app.field('Total Amount')).toHaveValue('300.75');
    await app.button('Save Amounts').click();
    await app.expectToast('Quotation Amount Updated Successfully.');
    await app.field('SAP B1 Quotation No').fill('5001');
    await app.button('Submit Quotation No').click();
    await app.expectToast(REQUESTED);
    await app.expectScreen(LIST);
    await app.settle();

    await table.open(lead.SITE_ID);
    await expect(app.button('Send To S4')).toHaveCount(0);
    await expect(app.button('Initiate Order')).toBeDisabled();
    await chooseFiles(app.button('Upload SO Document'), documentFile('so.final.pdf'));
    await app.expectToast('File Uploaded Successfully');
    expect((await backend.lastSent('api/files')).body.fileLoc).toMatch(
      new RegExp(`^${lead.SITE_ID}/${day()}/${lead.SITE_ID}-so-[\\d-]{10} \\d{6}$`),
    );
    await backend.lastSent('sms_sodocument');
    await app.button('Initiate Order').click();
    await app.answer('Are you sure you want to initiate the order?', 'YES');
    await app.answer('Order Submitted Successfully', 'OK');
    await expectHandedBack(app, LIST, lead);
    expect(lead).toMatchObject({ ...WITH_DESIGNER, CURRENT_STAGE: 'ORDER_LOG' });
    const { BOOKING_AMOUNT, INSTALLATION_AMOUNT, TOTAL_SITE_VALUE } = lead;
    expect([BOOKING_AMOUNT, INSTALLATION_AMOUNT, TOTAL_SITE_VALUE].map(Number)).toEqual([300.75, 0, 300.75]);
    expect((await backend.lastSent('createnotification')).body).toMatchObject({
      CUSTOMER_NAME: 'Asha Rao',
      CURRENT_STAGE: 'ORDER_LOGGING',
      NOTIFICATION_SENT_TO_DESIGNATION: 'OLD_ZAZA_DESIGNER',
    });
  });
});

test('the workbook holds the listed rows in their order', async ({ app, backend }) => {
  const ORDER_RECEIVED_DATE = '2024-03-03 14:05:09';
  order(backend, { CUSTOMER_NAME: 'Zubin Nine', CRM_LEAD_NUMBER: '9', ORDER_RECEIVED_DATE });
  order(backend, { CUSTOMER_NAME: 'Zubin Ten', CRM_LEAD_NUMBER: '10' });
  order(backend, { CUSTOMER_NAME: 'Zubin Unassigned', OWNER: 'OL' });
  order(backend, { CUSTOMER_NAME: 'Somebody Else' });
  const table = new DeskTable(app);
  await app.signIn(EXECUTIVE);
  await table.search.fill('nobody');
  await expect(app.button('Download Current Page As Excel')).toBeDisabled();
  await table.search.fill('zubin');
  await table.sortBy('Crm Id');
  await expect(table.column('Crm Id')).toHaveText(['9', '10']);
  await expect(table.column('Order Received On').first()).toHaveText('03-03-2024 02:05:09');
  await expect(app.button('ASSIGN')).toHaveCount(0);

  const { name, files } = await filesSavedBy(app, 'Download Current Page As Excel');
  const text = Object.values(files).map((file) => strFromU8(file));
  expect(name).toBe('OL_Excel.xlsx');
  expect(text.join()).toContain('name="Page 1"');
  expect(text.join()).toMatch(/Zubin Nine.*2024-03-03 14:05:09.*Zubin Ten/s);
  expect(text.join()).not.toContain('Somebody Else');
  await app.expectToast('Excel downloaded successfully.');
});

test('a workbook that could not be made is not called downloaded', async ({ app }) => {
  await app.signIn(MANAGER);
  // The part of the app that writes workbooks is downloaded at its first use. Here that fails.
  await app.page.route('**/*.js', (route) => route.abort());
  await app.button('Download Current Page As Excel').click();
  await app.expectToast('Unexpected error occured while generating Quotation Excel File');
  await app.settle();
  expect(await app.toasts.innerText()).not.toContain('downloaded successfully');
});

test('a failed page keeps the rows, and an emptied last page gives way', async ({ app, backend }) => {
  emptyDesk(backend);
  const { lead, design } = order(backend);
  for (let count = 0; count < 50; count++) backend.addLead({ CURRENT_STAGE: 'ORDER_LOGGING' });
  const table = new DeskTable(app);
  await app.signIn(MANAGER);
  backend.failNext('getSiteOL', 'The desk is closed');
  await app.button('Page 2').click();
  await app.expectToast('The desk is closed');
  await expect(table.rows).toHaveCount(50);
  await app.button('Page 2').click();
  await expect(table.rows).toHaveCount(1);
  expect((await backend.lastSent('getSiteOL')).body).toEqual({ AGENT_CODE: 'P1011', LIMIT: 50, OFFSET: 50 });

  await table.open(lead.SITE_ID);
  await app.field('Booking Amount').fill('1234');
  await app.button('Save Amounts').click();
  await app.expectToast('Quotation Amount Updated Successfully.');
  await app.button('Reject Order').click();
  await app.answer('Are you sure you want to reject the order?', 'YES');
  await app.overlay.getByPlaceholder('Enter Reason').fill(' Wrong hob ');
  backend.failNext('unlock');
  await app.button('Submit', app.overlay).click();
  await app.expectToast('while unlocking design.Please try agian later.!!');
  expect(backend.sent('test_update')).toEqual([]);
  await app.button('Submit', app.overlay).click();
  await app.answer('Order Rejected Successfully', 'OK');

  await expect(table.rows).toHaveCount(50);
  await expect(app.button('Page 1')).toHaveAttribute('aria-current', 'page');
  expect(design.isLocked).toBe(false);
  expect(lead).toMatchObject({
    ...WITH_DESIGNER,
    CURRENT_STAGE: 'ORDER_LOGGING',
    OL_REJECTED_REASON: ' Wrong hob ',
  });
  expect(Number(lead.BOOKING_AMOUNT)).toBe(1234);
});

test('a save sends its own value and the stored others, and outlives the tab', async ({ app, backend }) => {
  const { lead } = order(backend, { OL_OVERDUE_DATE_FORMATED: day(-3) });
  await openSite(app, EXECUTIVE, lead);
  await app.field('Booking Amount').fill('12,00');
  await app.button('Save Amounts').click();
  await app.expectToast('Please Enter Valid Amount.');
  await app.button('Submit Quotation No').click();
  await app.expectToast('Please enter some value for Quotation no to submit.!!');
  expect([...backend.sent('POST main/update_site'), ...backend.sent('api/sap')]).toEqual([]);

  await app.field('SAP B1 Quotation No').fill('5001');
  backend.answerNext('api/sap', { status: 0, message: 'No such quotation' });
  await app.button('Submit Quotation No').click();
  await app.answer('Do you want to discard the changes?', 'YES');
  await app.expectToast('No such quotation');
  backend.answerNext('ol_update_site', {});
  await saveDate(app, 'OL Overdue Date', day(-1));
  await app.expectToast('Unexpected Error Occured Please try again later.!!');
  await saveDate(app, 'ZOREZ PO Date', day(-2));
  await app.expectToast('ZOREZ PO Date Submitted Successfully.');
  expect((await backend.lastSent('ol_update_site')).body).toMatchObject({
    OL_OVERDUE_DATE: day(-3),
    ZOREZ_PO_DATE: day(-2),
    SAP_B1_QUOTATION_NO: '',
  });
  await expect(app.field('Booking Amount')).toHaveValue('12,00');
  await expect(app.field('SAP B1 Quotation No')).toHaveValue('5001');
  await expect(app.button('Save OL Overdue Date')).toBeEnabled();

  await app.field('Booking Amount').fill('12000');
  await app.field('Booking Amount').press('Enter');
  await app.expectToast('Quotation Amount Updated Successfully.');
  await app.tab('Check Discussion Note').click();
  await app.tab('Project Information').click();
  await expect(app.field('Booking Amount')).toHaveValue('12,000');
  await expect(app.field('SAP B1 Quotation No')).toHaveValue('5001');
  backend.failNext('getSiteOL', 'The desk is closed');
  await app.button('Back').click();
  await app.answer('Do you want to discard the changes?', 'YES');
  await app.expectToast('The desk is closed');
  await new DeskTable(app).open(lead.SITE_ID);
  await saveDate(app, 'OL Overdue Date', day(-1));
  await app.expectToast('Overdue Date Submitted Successfully.');
  expect(lead).toMatchObject({ OL_OVERDUE_DATE_FORMATED: day(-1), ZOREZ_PO_DATE_FORMATED: day(-2) });
});

test('a day that is not allowed holds up what would send it, and only a picked one goes out', async ({
  app,
  backend,
}) => {
  const stored = { OL_OVERDUE_DATE_FORMATED: day(-4), ZOREZ_PO_DATE_FORMATED: day(-4) };
  const { lead } = order(backend, stored);
  await openSite(app, EXECUTIVE, lead);
  const overdue = app.field('OL Overdue Date');
  await app.field('SAP B1 Quotation No').fill('5001');
  await overdue.fill(day(3));
  for (const step of ['Send To S4', 'Submit Quotation No']) {
    await app.button(step).click();
    await expect(overdue).toBeFocused();
  }
  await app.field('SAP B1 Quotation No').fill('');
  expect([...backend.sent('api/sap'), ...backend.sent('ol_update_site')]).toEqual([]);

  await app.pickDate('OL Overdue Date', day(-1));
  lead['ZOREZ_PO_DATE_FORMATED'] = day(-2);
  await app.button('Send To S4').click();
  await app.expectToast(REQUESTED);
  expect(lead).toMatchObject({ OL_OVERDUE_DATE_FORMATED: day(-1), ZOREZ_PO_DATE_FORMATED: day(-2) });
});

test('a save that answers after the order was opened again is not undone by the next', async ({
  app,
  backend,
}) => {
  const { lead } = order(backend);
  await openSite(app, EXECUTIVE, lead);
  const reopenBefore = async (release: () => void) => {
    await expect(app.loader).toBeVisible();
    await app.pressBack();
    await app.leaveUnsent();
    await app.expectScreen(LIST);
    await app.settle();
    await new DeskTable(app).open(lead.SITE_ID);
    release();
  };

  const releaseAmounts = backend.holdNext('POST main/update_site');
  await app.field('Booking Amount').fill('4321');
  await app.button('Save Amounts').click();
  await reopenBefore(releaseAmounts);
  await expect(app.field('Booking Amount')).toHaveValue('4,321');

  const releaseDate = backend.holdNext('ol_update_site');
  await saveDate(app, 'OL Overdue Date', day(-1));
  await reopenBefore(releaseDate);
  await app.expectToast('Overdue Date Submitted Successfully.');
  await saveDate(app, 'ZOREZ PO Date', day(-2));
  await app.expectToast('ZOREZ PO Date Submitted Successfully.');
  expect(lead).toMatchObject({ OL_OVERDUE_DATE_FORMATED: day(-1), ZOREZ_PO_DATE_FORMATED: day(-2) });
});

test("S4 gets the order type of the designer's designation, and gets it once", async ({ app, backend }) => {
  const { lead } = order(backend, { CREATED_BY: 'P1008', ETO_ORDER_TYPE: 'N/A' });
  const release = backend.holdNext('getDesignation');
  await openSite(app, EXECUTIVE, lead);
  backend.refuseNext('ol_update_site', 'The site is locked');
  await app.button('Send To S4').click();
  await expect(app.loader).toBeVisible();
  release();
  await app.expectToast('The site is locked');

  await app.tab('Check Discussion Note').click();
  await expect(app.button('Send To S4')).toHaveCount(0);
  await app.tab('Project Information').click();
  await app.button('Send To S4').click();
  await app.expectToast(REQUESTED);
  expect(backend.sent('sap/s4').map(({ body }) => body)).toMatchObject([
    { orderType: 'ZQ07', dealerCode: 'DL001' },
  ]);
  await app.expectScreen(LIST);
  await app.settle();
  await new DeskTable(app).open(lead.SITE_ID);
  await expect(fact(app, 'S4 SQ NO')).toHaveText(`20${lead.SITE_ID}`);
  await expect(app.screen).toContainText(`Sales quotation 20${lead.SITE_ID} created`);
});

test('while the design platform hangs, the order can be worked on', async ({ app, backend }) => {
  const { lead } = order(backend);
  await app.signIn(MANAGER);
  await app.idle();
  await app.page.clock.install();
  await app.button(lead.SITE_ID).click();
  await app.tab('Project Documents').click();
  backend.holdNext('GET api/projects');
  await app.tab('Project').click();
  await backend.lastSent('GET api/projects');
  await app.page.clock.runFor(10_000);
  await app.settle();
  await app.tab('Project Information').click();
  await saveDate(app, 'OL Overdue Date', day(-1));
  await app.expectToast('Overdue Date Submitted Successfully.');
  expect(lead).toMatchObject({ OL_OVERDUE_DATE_FORMATED: day(-1) });
});

test('without a finalized design nothing goes to the ERP', async ({ app, backend }) => {
  const { lead, design } = order(backend);
  design.isFinalized = false;
  await openSite(app, EXECUTIVE, lead);
  await expect(app.button('Reject Order')).toHaveCount(0);
  await app.button('Send To S4').click();
  await app.expectToast('No finalized project attached.Please try again later.!!');
  await app.settle();
  expect(backend.sent('sap/s4')).toEqual([]);
});

test('only a recorded SO document opens the initiation', async ({ app, backend }) => {
  const { lead } = order(backend, { SO_NUMBER: '71', B1_QUOTATION_SUBMISSION_STATUS: true });
  seedOtherDocument(backend.store, lead, 'plan.pdf');
  await openSite(app, EXECUTIVE, lead);
  backend.refuseNext('ADD_COMMENT2', 'Comments are down');
  await chooseFiles(app.button('Upload SO Document'), documentFile('so.pdf'));
  await app.expectToast('Comments are down');
  await expect(app.button('Initiate Order')).toBeDisabled();
  await expect(app.screen.getByRole('banner')).toContainText('so.pdf was not sent.');
  await app.button('Try again to send').click();
  await app.expectToast('File Uploaded Successfully');
  await expect(app.button('Initiate Order')).toBeEnabled();
  expect([backend.sent('files'), backend.sent('sms_sodocument')]).toMatchObject([
    { length: 1 },
    { length: 1 },
  ]);

  backend.failNext('sms_sodocument');
  await chooseFiles(app.button('Upload SO Document'), documentFile('so.pdf'));
  await app.expectToast('Saved, but the others could not be notified.');
  await app.button('Back').click();
  await new DeskTable(app).open(lead.SITE_ID);
  await expect(app.button('Initiate Order')).toBeEnabled();
});

test("the ERP's answer reaches an order that is open", async ({ app, backend }) => {
  const { lead } = order(backend, { SAP_B1_QUOTATION_NO: '5001' });
  await openSite(app, EXECUTIVE, lead);
  await expect(app.screen).toContainText('Still needed: SO document, sales order, verified quotation.');
  Object.assign(lead, { SO_NUMBER: '71', B1_QUOTATION_SUBMISSION_STATUS: true });
  await app.button('Initiate Order').click({ force: true });
  await expect(app.screen).toContainText('Still needed: SO document.');
  await expect(app.screen).not.toContainText('has not been generated yet');
});

test('the tabs show pictures, documents and notes, and give the quotation and the zip', async ({
  app,
  backend,
}) => {
  const { lead, design } = order(backend, { SOURCE_OF_LEAD: 'ZOREZ', ZOREZ_SO_DISCOUNT: 0 });
  seedSalesOrder(backend.store, lead);
  seedImageList(backend.store, lead, 'LEAD_CREATION', ['floor-plan']);
  seedComment(backend.store, lead, { COMMENT_BODY: 'Low beam' });
  await openSite(app, EXECUTIVE, lead);
  await expect(fact(app, 'Zorez SO Discount')).toHaveText('0%');
  await expect(app.button('Initiate Order')).toBeEnabled();
  await app.tab('Project Documents').click();
  await expect(app.screen.locator('app-document-tile')).toContainText(['floor-plan']);
  await app.tab('Project').click();
  await expect(app.screen.locator('app-design-card')).toContainText(design.name);
  await app.button('Download quotation').click();
  await submitQuotation(app);
  await app.expectToast('Quotation downloaded successfully!!');
  await app.tab('OL documents').click();
  await expect(app.screen.locator('app-document-tile')).toContainText(['sales-order.pdf']);
  await expect(app.screen).not.toContainText('Doc Type');
  await app.tab('Check Discussion Note').click();
  await expect(app.screen).toContainText('Low beam');

  await app.tab('Documents Zip').click();
  const { files } = await filesSavedBy(app, 'Download All Documents As Zip');
  expect(Object.keys(files)).toEqual(expect.arrayContaining(['floor-plan.png', 'sales-order.pdf']));
});

test('the keyboard goes into a new query and back to where it was', async ({ app, backend }) => {
  const { lead } = order(backend);
  await openSite(app, EXECUTIVE, lead);
  await app.button('Query').press('Enter');
  await expect(app.field('Query')).toBeFocused();
  await app.button('Back').press('Enter');
  await expect(app.button('Query')).toBeFocused();
});

test('a query hands the order back with its booking date, and only when that is stored', async ({
  app,
  backend,
}) => {
  const { lead, design } = order(backend);
  const thread = new QueryThread(app);
  await openSite(app, EXECUTIVE, lead);
  await app.button('Query').click();
  backend.refuseNext('create_workflow', 'The site is locked');
  await thread.send('Which hob?');
  await app.answer('You are transfering control to designer.', 'YES');
  await app.expectToast('The site is locked');
  expect(backend.sent('createnotification')).toEqual([]);

  await thread.send();
  await app.answer('Query Sent Successfully !', 'OK');
  await expectHandedBack(app, LIST, lead);
  expect(design.isLocked).toBe(false);
  expect((await backend.lastSent('create_workflow')).body).toMatchObject({
    ...WITH_DESIGNER,
    BOOK_KITCHEN_DATE: lead.BOOK_KITCHEN_DATE,
  });
  expect((await backend.lastSent('createnotification')).body.LAST_ACTION_PERFORMED).toBe(
    'Query raised by OL Team',
  );
});
