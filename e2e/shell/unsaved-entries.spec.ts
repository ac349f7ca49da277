import { no } from '../../backend/area.ts';
import { seedManufacture } from '../../backend/areas/admin/dispatch/seed.ts';
import {
  APPROVED_BY_TECH_CHECK,
  READY_TO_SEND,
  seedBooking,
} from '../../backend/areas/book-kitchen/bookings.ts';
import { QUOTED } from '../../backend/areas/design/design-stage.ts';
import { sendPush } from '../../backend/areas/home/notifications.ts';
import { seedApproval } from '../../backend/areas/order-approval/approvals.ts';
import { seedOrder, seedSalesOrder } from '../../backend/areas/order-approval/order-desk-seed.ts';
import { seedQueriedLead } from '../../backend/areas/queries/sample-threads.ts';
import { day } from '../../backend/dates.ts';
import { openDesign } from '../design/design.ts';
import { openSite, siteAtDc } from '../desks/desk.ts';
import { openReadiness } from '../installation/forms.ts';
import { openForm } from '../lead-capture/new-lead.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { DeskTable } from '../support/desk-table.ts';
import { chooseFiles, pictureFile } from '../support/files.ts';
import { openFrame } from '../support/planner.ts';
import { QueryThread } from '../support/query-thread.ts';
import { expect, inAdminBuild, test } from '../support/test.ts';
import { WRITES } from '../whole-app/writes.ts';

const DISCARD = 'Do you want to discard the changes?';
const STILL_SENDING = 'A step is still on its way';

async function startNote(app: App, text: string): Promise<void> {
  await app.tab('Add Note').click();
  await app.button('Write a note').click();
  await app.field('Note').fill(text);
}

/** Whether the browser would warn before it closes the tab. */
const wouldWarn = ({ page }: App) =>
  page.evaluate(() => !dispatchEvent(new Event('beforeunload', { cancelable: true })));

test.describe('a step that takes the lead away asks about a note beside it:', () => {
  const STEPS = [
    'the move to design',
    'the move to dispatch',
    'the second phase',
    'a closed site',
    'a closed service',
    'a return to the designer',
  ];
  for (const name of STEPS)
    test(name, async ({ app, backend }) => {
      const { make, operation } = WRITES[name]!;
      const { tap } = await make(app, backend);
      await startNote(app, 'The lift is small');
      await app.tab('TO DO').click();
      await tap();
      await app.answer('Do you want to discard your note?', 'NO');
      await app.idle();
      expect(backend.sent(operation)).toEqual([]);

      await app.tab('Add Note').click();
      await expect(app.field('Note')).toHaveValue('The lift is small');
    });
});

test('what has a button of its own is asked about before an approver passes the lead on', async ({
  app,
  backend,
}) => {
  const { lead } = seedApproval(backend.store, { SOURCE_OF_LEAD: 'A-ID / A-ID Lead' });
  await app.signIn('DNO');
  await app.openLead('DnoApprovalDetailPage', lead);
  await app.button('Send').click();
  await expect(app.screen.getByText('Sent', { exact: true })).toBeVisible();
  await app.field('Collection Type').selectOption('Classic');
  const passOn = async () => {
    await app.button('Ho Tech Check').click();
    await app.answer('Do you want to send the site to Ho Tech Check Team?', 'YES');
  };
  const giveBack = async () => {
    await app.button('Back To Designer').click();
    await app.page.getByPlaceholder('Please enter remarks').fill('Too wide');
    await app.answer('Send site back to designer?', 'YES');
    await app.answer('You are transferring control to Designer.', 'YES');
  };
  const architect = app.field('AID ARCHITECT NAME');
  await architect.fill('Meera Kapoor');
  await passOn();
  await app.answer('what you have entered here: the AID details.', 'NO');
  await expect(architect).toHaveValue('Meera Kapoor');
  await architect.fill('');
  await app.field('ETO ORDER AS PER DRAWING').check();
  for (const step of [passOn, giveBack]) {
    await step();
    await app.answer(/the ETO order type/, 'NO');
  }
  await expect(app.field('ETO ORDER AS PER DRAWING')).toBeChecked();
  expect(backend.sent('create_workflow')).toEqual([]);
  expect(backend.lead(lead.SITE_ID)?.CURRENT_STAGE).toBe('D&O_APPROVAL');
});

test.describe('a changed billing name is asked about, and stays, before somebody taps', () => {
  const STEPS: Record<string, (app: App, backend: Backend) => Promise<unknown>> = {
    'Schedule Site Visit': async (app, backend) => {
      await app.signIn('DESIGNER');
      await app.openLead('LeadCaptureDetailPage', backend.addLead());
      await app.pickDate('Calling Date', day(-1));
      await app.field('Calling Remarks').selectOption('Interested');
      await app.pickDate('Site Visit Date', day(20));
    },
    'Book Kitchen': (app, backend) =>
      openDesign(app, backend, { ...QUOTED, PROJECT_TYPE: 'Small Order', design: 'none' }),
    'Send For D&O Approval': async (app, backend) => {
      await app.signIn('DESIGNER');
      await app.openLead('KitchenBookingDetailPage', seedBooking(backend.store, READY_TO_SEND));
    },
  };
  for (const [button, open] of Object.entries(STEPS))
    test(button, async ({ app, backend }) => {
      await open(app, backend);
      await app.tab('View Details').click();
      await app.button('Edit Billing Name').click();
      await app.field('Billing Name').fill('Rao & Sons');
      await app.tab('TO DO').click();
      await app.button(button).click();
      if (button !== 'Book Kitchen')
        await app.answer(/Do you want to (move this lead|send this site)/, 'YES');
      await app.answer("the customer's details", 'NO');
      await app.idle();
      expect(backend.sent('update_site')).toEqual([]);
      await app.tab('View Details').click();
      await expect(app.field('Billing Name')).toHaveValue('Rao & Sons');
    });
});

test('an order is initiated with the corrected amount, which S/4 would not get', async ({ app, backend }) => {
  const { lead } = seedOrder(backend.store, {
    OWNER: 'P1012',
    VERTICAL: 'DEALER',
    SOURCE_OF_LEAD: 'Walk-in',
  });
  await openSite(app, 'ORDER_LOGGING_EXECUTIVE', lead);
  await app.field('Booking Amount').fill('4,56,000');
  await app.button('Send To S4').click();
  await app.answer(DISCARD, 'NO');
  expect(backend.sent('ol_update_site')).toEqual([]);
  await app.button('Back').click();
  await app.answer(DISCARD, 'YES');

  seedSalesOrder(backend.store, lead);
  await app.settle();
  await app.open('OlDeskListPage');
  await new DeskTable(app).open(lead.SITE_ID);
  await app.field('Booking Amount').fill('4,56,000');
  await app.button('Initiate Order').click();
  await app.answer('Are you sure you want to initiate the order?', 'YES');
  await app.answer('Order Submitted Successfully', 'OK');
  expect(backend.lead(lead.SITE_ID)).toMatchObject({ CURRENT_STAGE: 'ORDER_LOG', BOOKING_AMOUNT: 456000 });
});

test('a desk asks about a query before it submits the order, and keeps the reason of a refusal', async ({
  app,
  backend,
}) => {
  const lead = siteAtDc(backend);
  await openSite(app, 'DC_MANAGER', lead);
  await app.button('Query').click();
  await new QueryThread(app).input.fill('Which hob?');
  await app.button('Back').click();
  for (const button of ['Submit Order', 'Refer back']) {
    await app.button(button).click();
    if (button === 'Submit Order') await app.answer('Are you sure you want to submit the order?', 'YES');
    await app.answer('Do you want to discard your query?', button === 'Submit Order' ? 'NO' : 'YES');
  }
  const reason = app.overlay.getByPlaceholder('Enter Reason');
  await reason.fill('No plumbing plan');
  await app.tapOutside();
  await app.page.keyboard.press('Escape');
  await app.settle();
  await app.button('Close', app.overlay).click();
  await app.answer(DISCARD, 'NO');
  await expect(reason).toHaveValue('No plumbing plan');
  expect(await wouldWarn(app)).toBe(true);
  await app.pressBack();
  await app.answer(DISCARD, 'YES');
  await expect(app.overlay).toHaveCount(0);
  expect(backend.sent('create_workflow')).toEqual([]);
});

test('a query that hands the lead over asks about what waits on the screen below', async ({
  app,
  backend,
}) => {
  const lead = seedQueriedLead(backend.store, { CURRENT_STAGE: 'ORDER_LOGGING' });
  await app.signIn('DESIGNER');
  await app.openLead('OrderLoggingDetailPage', lead);
  await startNote(app, 'The lift is small');
  await app.open('LeadQueriesPage', { from: 'orderlogging', leadInfo: { ...lead } });
  await new QueryThread(app).send('Which hob?');
  await app.answer('you are giving your consent', 'YES');
  await app.answer('Do you want to discard your note?', 'NO');
  await app.idle();
  expect(backend.sent('create_workflow')).toEqual([]);
});

test('a form whose save hangs is left only knowingly, and offers it again after a failure', async ({
  app,
  backend,
}) => {
  const lead = backend.addLead({ COMPLETE_SITE_ADDRESS_YN: 'YES' });
  await app.signIn('DESIGNER');
  await app.openLead('SiteAddressPage', lead, { leadOwnerDesignation: lead.OWNER_GROUP });
  await app.field('City').fill('Satara');
  const { promise: answered, resolve: refuse } = Promise.withResolvers<void>();
  backend.traffic.interceptNext('POST add_siteaddress', async () => {
    await answered;
    return Response.json(no('Locked'));
  });
  await app.button('Submit').click();
  await backend.lastSent('POST add_siteaddress');
  await app.pressBack();
  await app.button('Back').click();
  await app.answer(STILL_SENDING, 'NO');
  refuse();
  await app.expectToast('Locked');
  await expect(app.field('City')).toHaveValue('Satara');
  await app.button('Submit').click();
  await backend.lastSent('POST add_siteaddress', 2);
});

test('no note is begun on a screen that a step on its way will close', async ({ app, backend }) => {
  const { make, operation } = WRITES['a closed site']!;
  const { tap } = await make(app, backend);
  const release = backend.holdNext(operation);
  await tap();
  await backend.lastSent(operation);
  await app.pressBack();
  await app.tab('Add Note').click();
  await app.button('Write a note').click();
  await expect(app.field('Note')).not.toBeEditable();
  release();
  await app.answer('The lead has been closed successfully.', 'OK');
});

test('people type on while a save hangs, and hear what it has not taken along', async ({ app, backend }) => {
  const lead = await openDesign(app, backend, QUOTED);
  await app.field('Kitchen Size').fill('95');
  const release = backend.holdNext('get_site');
  await app.button('Save').click();
  await backend.lastSent('get_site', 2);
  await expect(app.field('Kitchen Size')).toBeDisabled();
  await app.pressBack();
  await expect(app.page.locator('body')).toContainText('What you type now needs another save.');
  await app.field('Kitchen Size').fill('950');
  release();
  await app.expectToast('What you have typed since is not saved yet.');
  expect(backend.lead(lead.SITE_ID)).toMatchObject({ KITCHEN_SIZE: '95' });
  await expect(app.field('Kitchen Size')).toHaveValue('950');

  await app.field('Kitchen Size').fill('9500');
  await app.button('Save').click();
  await expect.poll(() => backend.lead(lead.SITE_ID)?.KITCHEN_SIZE).toBe('9500');
});

for (const [name, open, field, held] of [
  ['a design', (app: App, backend: Backend) => openDesign(app, backend, QUOTED), 'Kitchen Size', 'get_site'],
  ['a readiness form', openReadiness, 'Remarks', 'add_sitereadinessform'],
] as const)
  test(`whoever leaves ${name} while its save hangs hears no more of what was given up`, async ({
    app,
    backend,
  }) => {
    await open(app, backend);
    await app.field(field).fill('95');
    const calls = backend.sent(held).length;
    const release = backend.holdNext(held);
    await app.button('Save').click();
    await backend.lastSent(held, calls + 1);
    await app.pressBack();
    await app.field(field).fill('950');
    await app.button('Back').click();
    await app.answer(STILL_SENDING, 'YES');
    await app.expectScreen('DashboardPage');
    release();
    await app.expectToast('Data Saved Successfully.');
    await expect(app.toasts).not.toContainText('not saved yet', { timeout: 1 });
  });

test('the browser warns of what is typed or on its way, and of nothing else', async ({ app, backend }) => {
  const warnings: string[] = [];
  app.page.on('dialog', (dialog) => {
    warnings.push(dialog.type());
    return dialog.dismiss();
  });
  const closing = () => wouldWarn(app);
  await app.signIn('DESIGNER');
  await app.openLead('LeadCaptureDetailPage', backend.addLead());
  expect(await closing()).toBe(false);

  await startNote(app, 'Call on Monday');
  expect(await closing()).toBe(true);
  await app.page.reload({ timeout: 1000 }).catch(() => undefined);
  expect(warnings).toEqual(['beforeunload']);

  const release = backend.holdNext('ADD_COMMENT2');
  await app.button('Send').click();
  await backend.lastSent('ADD_COMMENT2');
  expect(await closing()).toBe(true);
  release();
  await app.expectToast('Notes Added Successfully');
  await expect.poll(closing).toBe(false);
});

test('a logout warns of what is typed on any screen', async ({ app, backend }) => {
  await app.signIn('DESIGNER');
  await app.openLead('LeadCaptureDetailPage', backend.addLead());
  await startNote(app, 'Call on Monday');
  await app.open('DashboardPage');
  await app.pressBack();
  await app.answer('Something that you have typed is not saved yet.', 'NO');
});

test.describe('on a phone', () => {
  test.use({ platform: 'android' });

  test('push messages bury no form, and no planner', async ({ app, backend }) => {
    const planner = await openFrame(app, backend.addLead());
    await planner.setup();
    await app.openLead('LeadCaptureDetailPage', backend.addLead());
    await startNote(app, 'Call on Monday');
    for (let count = 1; count <= 8; count++) {
      const { SITE_ID, AGENT_CODE } = backend.addLead({ CURRENT_STAGE: 'CLOSED' });
      const data = { CURRENT_STAGE: 'CLOSED', SITE_ID, AGENT_CODE, NOTIFICATION_ID: String(count) };
      await expect.poll(() => sendPush(backend.store, { data, coldstart: false })).toBe(1);
      if (count === 1) await app.button('Open', app.toasts).click();
      await expect(app.screen).toHaveAttribute('data-params', new RegExp(SITE_ID));
    }
    for (let count = 1; count <= 6; count++) {
      const left = (await app.screen.getAttribute('data-params'))!;
      await app.settle();
      await app.pressBack();
      await expect(app.screen).not.toHaveAttribute('data-params', left);
    }
    await app.expectScreen('LeadCaptureDetailPage');
    await expect(app.field('Note')).toHaveValue('Call on Monday');
    await app.pressBack();
    await app.answer('Do you want to discard your note?', 'YES');
    await app.expectScreen('PlannerFramePage');
    await app.pressBack();
    await app.answer('Do you want to close the planner?', 'YES');
    await app.expectScreen('DashboardPage');
  });
});

test('amounts stay open, and can be typed, while their lead and its payments are read again', async ({
  app,
  backend,
}) => {
  const lead = seedBooking(backend.store, APPROVED_BY_TECH_CHECK);
  await app.signIn('DESIGNER');
  await app.openLead('HoTechCheckDetailPage', lead);
  await app.idle();
  await app.openPopover('openTargetPopover', undefined, {
    lead: { ...lead, TARGET_SLA_DATE: day(-1), SLA_OVERDUE: 'YES' },
  });
  const popover = app.page.locator('app-target-sla-popover');
  await app.pickDate('Target SLA', day(2), popover);
  await app.field('Enter Reason', popover).fill('Late');
  const store = backend.holdNext('PUT update_site');
  await app.button('Done', popover).click();
  await backend.lastSent('PUT update_site');
  await app.pressBack();
  await app.pressBack();
  await app.answer(STILL_SENDING, 'YES');

  await app.button('Edit amounts').click();
  await app.field('Material Amount').fill('1000');
  const amount = app.field('Amount').first();
  await amount.pressSequentially('125');
  const read = backend.holdNext('getPaymentDetails');
  const reads = backend.sent('getPaymentDetails').length;
  store();
  await backend.lastSent('getPaymentDetails', reads + 1);
  await app.page.keyboard.type('0000');
  read();
  await app.idle();
  await expect(amount).toHaveValue(/^12,?50,?000$/);
  await expect(app.field('Material Amount')).toHaveValue('1,000');
});

test('a slow look-up of a known customer replaces nothing that was typed meanwhile', async ({
  app,
  backend,
}) => {
  const known = backend.addLead({ CUSTOMER_NAME: 'Asha Rao', EMAIL: 'asha@example.com' });
  await openForm(app);
  const release = backend.holdNext('get_customer_details');
  await app.field('Client Number').fill(known.CUST_ID);
  await backend.lastSent('get_customer_details');
  await app.pressBack();
  await app.field('Customer Name').fill('Asha Patil');
  release();
  await app.expectToast('Existing Customer');
  await expect(app.field('Email ID')).toHaveValue('asha@example.com');
  await expect(app.field('Customer Name')).toHaveValue('Asha Patil');
});

test('a picture that is still on its way holds up its query, and goes along', async ({ app, backend }) => {
  await app.signIn('DESIGNER');
  await app.openLead('LeadCaptureDetailPage', backend.addLead());
  await startNote(app, 'The beam');
  const release = backend.holdNext('files');
  await app.button('Attach pictures').click();
  await chooseFiles(app.button('Gallery', app.overlay), pictureFile('beam.png'));
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await app.tapOutside();
  await app.button('Send').click();
  await app.expectToast('A picture is not stored yet.');
  release();
  await expect(app.screen.locator('add-note-footer app-document-tile')).toHaveCount(1);
  await app.button('Send').click();
  const { body } = await backend.lastSent('ADD_COMMENT2');
  expect(body).toMatchObject({ COMMENT_DETAILS: { ATTACHMENT_URL: [expect.stringContaining('beam')] } });
});

test.describe('in the administrator build', () => {
  inAdminBuild();

  test('nobody is asked about what a site that has moved on takes no more', async ({ app, backend }) => {
    const param1 = backend.addSite({ CURRENT_STAGE: 'DESIGN' });
    await app.signInAsAdmin();
    await app.open('CollectBookingAmountPage', { param1 });
    const amount = app.screen.getByRole('textbox', { name: 'Enter the Booking amount' });
    await amount.fill('2500');
    await app.button('Back').click();
    await app.answer(DISCARD, 'NO');
    Object.assign(backend.lead(param1.SITE_ID)!, { CURRENT_STAGE: 'BOOK_KITCHEN' });
    await app.button('Submit').click();
    await app.answer('It is in "Book Kitchen" now.', 'OK');
    await app.button('Back').click();
    await app.expectScreen('LeadcapturePage');
  });

  test('a form stays while what it shows is read again', async ({ app, backend }) => {
    const param1 = seedManufacture(backend.store);
    await app.signInAsAdmin({ DESIGNATION: 'DESIGNER' });
    await app.open('DiscussionNotesPage', { param1 });
    await app.field('Discussion note').fill('Call first');
    const storeNote = backend.holdNext('ADD_COMMENT2');
    await app.button('SEND').click();
    await backend.lastSent('ADD_COMMENT2');
    await app.pressBack();
    await app.open('DispatchinstructionPage', {
      param1,
      fromPage: 'ManufacturedetailPage',
      typePage: '30%payment',
    });
    await backend.lastSent('GET_PAYMENT_DETAILS');
    await app.settle();
    await app.field('Debit From Dealer').check();
    await app.field('Amount Debit from Dealer').pressSequentially('125');
    const read = backend.holdNext('GET_PAYMENT_DETAILS');
    storeNote();
    await backend.lastSent('GET_PAYMENT_DETAILS', 2);
    await app.page.keyboard.type('0000');
    read();
    await app.idle();
    await expect(app.field('Amount Debit from Dealer')).toHaveValue(/^12,?50,?000$/);
  });
});
