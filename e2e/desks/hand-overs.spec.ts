import { addProject } from '../../backend/areas/design/design-projects.ts';
import { seedDesignLead } from '../../backend/areas/design/design-stage.ts';
import { seedQueries } from '../../backend/areas/queries/seed.ts';
import { seedComment } from '../../backend/seed/comments.ts';
import { seedFile } from '../../backend/seed/pictures.ts';
import type { App } from '../support/app.ts';
import { QueryThread } from '../support/query-thread.ts';
import { expect, inBothForms, test } from '../support/test.ts';
import { expectHandedBack, fact, openSite, orderAtTc, siteAtDc } from './desk.ts';

const TRANSFER = 'You are transfering control to designer.';
const WITH_DESIGNER = { OWNER: 'DL001', OWNER_GROUP: 'DESIGNER' };

inBothForms((isPhone) => {
  test("the design centre reads every author's notes, and submits the order", async ({ app, backend }) => {
    const lead = siteAtDc(backend, { KITCHEN_READY_DATE_FORMATED: '2024-03-05', CRM_LEAD_NUMBER: '' });
    const ATTACHMENT_URL = [seedFile(backend.store, lead, 'bare-room')];
    seedComment(backend.store, lead, { COMMENT_BODY: 'Low beam', COMMNENTED_BY: 'P1002', ATTACHMENT_URL });
    await openSite(app, 'DC_DESIGNER', lead);
    await expect(fact(app, 'Expected Ready Date')).toHaveText('05-Mar-2024');
    await expect(fact(app, 'Crm Id')).toHaveText('-');
    await expect(app.screen.getByRole('heading', { level: 1 })).toHaveText(lead.CUSTOMER_NAME);
    await expect(fact(app, 'Crm Id'), 'folded away on a phone').toBeVisible({ visible: !isPhone });
    if (isPhone) {
      await app.screen.getByRole('heading', { name: 'Order facts' }).click();
      await expect(fact(app, 'Crm Id')).toBeVisible();
    }
    await expect(app.button('Refer back')).toHaveCount(0);

    await app.tab('Check Discussion Note').click();
    await expect(app.screen).toContainText('Low beam');
    await app.screen.getByRole('button', { name: 'Open bare-room.png' }).click();
    await expect(app.overlay.locator('app-web-image-viewer img').first()).toHaveAttribute(
      'src',
      /zivav_blob_url.*apikey=.+/,
    );
    await app.button('Close', app.overlay).click();

    await app.tab('Project Information').click();
    await app.button('Submit Order').click();
    await app.answer('Are you sure you want to submit the order?', 'YES');
    await app.answer('Order Submitted Successfully', 'OK');
    await expectHandedBack(app, 'DcDeskListPage', lead);
    expect(backend.lead(lead.SITE_ID)).toMatchObject({
      ...WITH_DESIGNER,
      LAST_UPDATE_ACTIVITY: 'DC_APPROVED',
    });
  });

  test('the tech check approves an order after consenting to its errors', async ({ app, backend }) => {
    const payment = {
      PAYMENT_DATE: '2024-03-05 10:00:00',
      ADVANCE_AMOUNT_RECEIVED: '25000.75',
      BANK_NAME: '',
    };
    const { lead } = orderAtTc(backend, { ...payment, SOURCE_OF_LEAD: 'ZOREZ' });
    await openSite(app, 'TECH_CHECK_EXECUTIVE', lead);
    const shown = {
      'PAYMENT DATE': '05-03-2024',
      AMOUNT: '₹ 25,000',
      'BANK NAME': '-',
      'Zorez Unit Type': 'Not Applicable',
    };
    for (const [heading, value] of Object.entries(shown)) await expect(fact(app, heading)).toHaveText(value);

    for (const answer of ['NO', 'YES']) {
      await app.button('Approve order').click();
      await app.answer('Are you sure you want to Approve the order ?', answer);
    }
    await expectHandedBack(app, 'TcDeskListPage', lead);
    expect(backend.sent('create_workflow').map(({ body }) => body)).toMatchObject([
      {
        ...WITH_DESIGNER,
        CURRENT_STAGE: 'HO_TECH_CHECK',
        LAST_UPDATE_ACTIVITY: 'HO_TECHCHECK_REQUEST_APPROVED',
      },
    ]);
  });
});

test('a site is referred back only with a reason, which a refusal keeps', async ({ app, backend }) => {
  const lead = siteAtDc(backend);
  await openSite(app, 'DC_MANAGER', lead);
  await app.button('Refer back').click();
  const reason = app.overlay.getByPlaceholder('Enter Reason');
  await reason.fill('  ');
  await expect(app.button('Submit', app.overlay)).toBeDisabled();

  await reason.fill(' No plumbing plan ');
  backend.refuseNext('create_workflow', 'The site is locked');
  await app.button('Submit', app.overlay).click();
  await app.expectToast('The site is locked');
  await app.button('Submit', app.overlay).click();

  await app.expectToast('Lead has been referred back successfully.');
  await expectHandedBack(app, 'DcDeskListPage', lead);
  expect(backend.lead(lead.SITE_ID)).toMatchObject({
    ...WITH_DESIGNER,
    DC_REFERBACK_REMARKS: ' No plumbing plan ',
  });
  expect(backend.sent('dc_auth')).toEqual([]);
});

test('an order without a design can be rejected, but neither approved nor queried', async ({
  app,
  backend,
}) => {
  const { lead, design } = orderAtTc(backend, { CURRENT_STAGE: 'BOOK_KITCHEN', OWNER_GROUP: 'TC' });
  design.isFinalized = false;
  await openSite(app, 'TECH_CHECK_EXECUTIVE', lead);
  await app.button('Approve order').click();
  await app.expectToast('No finalized project attached.Please try again later.!!');

  await app.button('Query').click();
  await new QueryThread(app).send('Which design is it?');
  await app.answer(TRANSFER, 'YES');
  await app.expectToast('Unexpected errror occured while unlocking design.');
  expect(backend.sent('create_workflow')).toEqual([]);
  await app.button('Back').click();

  await app.button('Reject order').click();
  await app.answer('Are you sure you want to reject the order?', 'YES');
  await app.answer('Do you want to discard your query?', 'YES');
  await app.overlay.getByPlaceholder('Enter Reason').fill('No design');
  await app.button('Submit', app.overlay).click();
  await app.expectToast('Lead has been rejected successfully.');
  await expectHandedBack(app, 'TcDeskListPage', lead);
  expect(backend.lead(lead.SITE_ID)).toMatchObject({
    CURRENT_STAGE: 'BOOK_KITCHEN',
    HO_TECH_REJECTED_REASON: 'No design',
  });
});

test("the tech check's query unlocks the design and goes to the last designer", async ({ app, backend }) => {
  const { lead, design } = orderAtTc(backend, { CREATED_BY: 'P1008' });
  seedQueries(backend.store, lead, [
    { text: 'Which hob?', from: 'TECH_CHECK_MANAGER', to: 'OLD_ZAZA_DESIGNER' },
    { text: 'Four burners', from: 'OLD_ZAZA_DESIGNER', to: 'TC', isNew: true },
  ]);
  const thread = new QueryThread(app);
  await openSite(app, 'TECH_CHECK_EXECUTIVE', lead);
  await app.button('Query').click();
  await expect(thread.sent).toContainText(['Which hob?']);
  await expect(thread.received).toContainText(['Four burners']);
  await backend.lastSent('getDesignation');

  await thread.send('  ');
  await app.expectToast('Please Enter Your Query.');
  expect(design.isLocked).toBe(true);

  await thread.send(' And the chimney? ');
  await app.answer(TRANSFER, 'YES');
  await app.answer('Query Sent Successfully !', 'OK');
  await expectHandedBack(app, 'TcDeskListPage', lead);
  expect(design.isLocked).toBe(false);
  expect((await backend.lastSent('ADD_COMMENT2')).body).toMatchObject({
    COMMENT_DETAILS: {
      COMMENT_BODY: 'And the chimney?',
      NOTIFICATION_SENT_TO_DESIGNATION: 'OLD_ZAZA_DESIGNER',
    },
  });
});

test('a query that fails after its hand-over can be finished, and nothing else', async ({ app, backend }) => {
  const lead = siteAtDc(backend);
  const thread = new QueryThread(app);
  await openSite(app, 'DC_MANAGER', lead);
  await app.button('Query').click();

  backend.refuseNext('create_workflow', 'The site is locked');
  await thread.send('Where is the drain?');
  await app.answer(TRANSFER, 'YES');
  await app.expectToast('The site is locked');
  expect(backend.sent('createnotification')).toEqual([]);

  backend.failNext('ADD_COMMENT2', 'Comments are down');
  await thread.send();
  await app.expectToast('Comments are down');
  await app.button('Back').click();
  await expect(app.button('Submit Order')).toBeHidden();
  await expect(app.button('Refer back')).toBeHidden();
  await app.button('Back').click();
  await app.answer('your query is not stored yet', 'NO');

  await app.button('Query').click();
  await thread.send();
  await app.answer('Query Sent Successfully !', 'OK');
  await expectHandedBack(app, 'DcDeskListPage', lead);
  expect(backend.sent('create_workflow')).toHaveLength(2);
  expect(backend.sent('createnotification').map(({ body }) => body)).toMatchObject([
    { NOTIFICATION_REMARK: 'Where is the drain?', NOTIFICATION_SENT_TO_DESIGNATION: 'DESIGNER' },
  ]);
});

test('a hand-over that is answered after Back takes the site off the list', async ({ app, backend }) => {
  const lead = siteAtDc(backend);
  await openSite(app, 'DC_MANAGER', lead);
  const release = backend.holdNext('create_workflow');
  await app.button('Submit Order').click();
  await app.answer('submit the order?', 'YES');
  await backend.lastSent('create_workflow');
  await app.pressBack();
  for (const step of ['Submit Order', 'Refer back']) {
    await app.button(step).click();
    await expect(app.loader, 'the step under way bars any other').toBeVisible();
    await app.pressBack();
  }
  await app.button('Back').click();
  await backend.lastSent('getSiteDC', 2);

  release();
  await app.answer('Order Submitted Successfully', 'OK');
  await expectHandedBack(app, 'DcDeskListPage', lead);
});

test('a referral that outlives its modal bars the submission and a query', async ({ app, backend }) => {
  const lead = siteAtDc(backend);
  await openSite(app, 'DC_MANAGER', lead);
  const release = backend.holdNext('create_workflow');
  await app.button('Refer back').click();
  await app.overlay.getByPlaceholder('Enter Reason').fill('No drawing');
  await app.button('Submit', app.overlay).click();
  await backend.lastSent('create_workflow');
  await app.pressBack();
  await app.button('Cancel', app.overlay).click();

  await app.button('Submit Order').click();
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await app.button('Query').click();
  await new QueryThread(app).send('Where is the drain?');
  await expect(app.loader).toBeVisible();
  await expect(app.dialog).toHaveCount(0);

  release();
  await expectHandedBack(app, 'DcDeskListPage', lead);
  expect(backend.sent('create_workflow')).toHaveLength(1);
});

test('the consent is to the errors of the design that is finalized by now', async ({ app, backend }) => {
  const { lead, design } = orderAtTc(backend);
  await openSite(app, 'TECH_CHECK_EXECUTIVE', lead);
  await app.idle();
  design.isFinalized = false;
  const newer = addProject(backend.store, lead, { isFinalized: true });
  const techCheckResponse = [{ productType: 'Earlier sink', status: false }];
  backend.answerNext(`${design.id}/techcheck`, { status: true, techCheckResponse });
  await app.button('Approve order').click();
  await expect(app.dialog).toContainText('Base units');
  await expect(app.dialog).not.toContainText('Earlier sink');
  await app.answer('Are you sure you want to Approve the order ?', 'YES');
  await expectHandedBack(app, 'TcDeskListPage', lead);
  expect(newer.isLocked).toBe(true);
});

test('a consent that took long is not asked for over another step', async ({ app, backend }) => {
  const { lead } = orderAtTc(backend);
  await openSite(app, 'TECH_CHECK_EXECUTIVE', lead);
  const release = backend.holdNext('techcheck');
  await app.button('Approve order').click();
  await backend.lastSent('techcheck');
  await app.pressBack();
  await app.button('Reject order').click();
  await expect(app.dialog).toContainText('reject the order?');
  release();
  await app.idle();
  await app.answer('reject the order?', 'YES');
  await expect(app.dialog).toHaveCount(0);
  await expect(app.overlay.getByPlaceholder('Enter Reason')).toBeVisible();
});

test('a site that was handed over leaves the list, although that cannot be loaded', async ({
  app,
  backend,
}) => {
  const [lead, other] = [siteAtDc(backend), siteAtDc(backend)];
  await openSite(app, 'DC_DESIGNER', lead);
  backend.failNext('getSiteDC', 'The desk is down');
  await app.button('Submit Order').click();
  await app.answer('submit the order?', 'YES');
  await app.answer('Order Submitted Successfully', 'OK');
  await app.expectToast('The desk is down');
  await expectHandedBack(app, 'DcDeskListPage', lead);
  await expect(app.button(other.SITE_ID)).toBeVisible();
});

const ANSWERS: Record<string, (app: App) => Promise<void>> = {
  'DC APPROVED': async (app) => {
    await app.button('Submit Order').click();
    await app.answer('submit the order?', 'YES');
    await app.answer('Order Submitted Successfully', 'OK');
  },
  'REFERRED BACK BY DC': async (app) => {
    await app.button('Refer back').click();
    await app.overlay.getByPlaceholder('Enter Reason').fill('No plumbing plan');
    await app.button('Submit', app.overlay).click();
  },
  'QUERY RAISED BY DC': async (app) => {
    await app.button('Query').click();
    await new QueryThread(app).send('Where is the drain?');
    await app.answer(TRANSFER, 'YES');
    await app.answer('Query Sent Successfully !', 'OK');
  },
};

for (const [state, answer] of Object.entries(ANSWERS)) {
  test(`the designer reads "${state}" after the design centre's answer`, async ({ app, backend }) => {
    const lead = seedDesignLead(backend.store, { dcSteps: ['DC_VALIDATION'] });
    await openSite(app, 'DC_MANAGER', lead);
    await expect(fact(app, 'Expected Ready Date')).toHaveText(/\d\d-\w{3}-\d{4}/);
    await answer(app);
    await expectHandedBack(app, 'DcDeskListPage', lead);

    await app.page.evaluate(() => localStorage.clear());
    await app.signIn('DESIGNER');
    await app.openLead('DesignDetailPage', lead);
    await expect(app.step('Validation By DC')).toContainText(state);
    if (state !== 'QUERY RAISED BY DC') return;
    await app.open('LeadQueriesPage', { from: 'design', leadInfo: backend.lead(lead.SITE_ID) });
    await expect(new QueryThread(app).received).toContainText(['Where is the drain?']);
    await app.open('NotificationListPage');
    await expect(app.screen).toContainText('Where is the drain?');
  });
}
