import type { App } from '../../support/app.ts';
import type { Backend } from '../../support/backend.ts';
import { SiteList } from '../../support/site-list.ts';
import { expect, inAdminBuild, inBothForms, test } from '../../support/test.ts';
import { logOrder } from './steps.ts';

inAdminBuild();

const WITH_APPROVER = { CURRENT_STAGE: 'D&O_APPROVAL', OWNER: 'D&O', OWNER_GROUP: 'D&O' } as const;
const TRANSFER = 'You are transferring control to Designer. Do you want to do that ?';

async function openAsApprover(app: App, backend: Backend) {
  const site = backend.addSite(WITH_APPROVER);
  await app.signInAsAdmin({ DESIGNATION: 'DNO' });
  await app.open('DnoSiteDetailPage', { param1: site });
  await app.idle();
  return site;
}

async function giveRemark(app: App, remark: string): Promise<void> {
  await app.button('Back to Designer').click();
  await app.field('Remarks', app.dialog).fill(remark);
  await app.answer('Send site to back to Designer?', 'Submit');
}

inBothForms(() => {
  test('a site goes back to its designer, is sent in again, and is logged', async ({ app, backend }) => {
    const { SITE_ID } = backend.addSite({ ...WITH_APPROVER, BOOK_KITCHEN_DATE: '2026-03-20' });
    const list = new SiteList(app);
    await app.signInAsAdmin({ DESIGNATION: 'DNO' });
    await app.open('DnoSitesPage');
    await list.open(SITE_ID);
    await giveRemark(app, '');
    await app.answer('Remark is Mandatory while sending site back to Designer!', 'OK');
    await giveRemark(app, "The hob's size isn't given");
    await app.answer(TRANSFER, 'YES');
    await app.answer('Your Order is moved back to Designer', 'Ok');
    await app.expectScreen('DnoSitesPage');
    expect(backend.lead(SITE_ID)).toMatchObject({
      OWNER: 'DL002',
      OWNER_GROUP: 'DESIGNER',
      BOOK_KITCHEN_DATE: '2026-03-20',
    });

    await app.store({ DESIGNATION: 'DESIGNER' });
    await app.open('DnoSitesPage');
    await list.open(SITE_ID);
    await app.idle();
    await app.button('Queries').click();
    await expect(app.screen.locator('article')).toContainText([
      /The hobs size isn't given\s*P1010\s*D&O Approval/,
    ]);
    await app.button('Back').click();
    await app.step('Customer quotation amount').click();
    await app.expectScreen('QuotationCollectedPage');
    await app.button('Back').click();
    await app.button('Send for D&O Approval').click();
    await app.answer('You will lose control of this site.', 'Yes');
    await app.answer('Your Order is moved back to D&O', 'Ok');
    await app.step('Kitchen Ready date').click();
    await app.answer('Hi, You cannot make any changes to this site.', 'OK');
    await expect(app.button('Send for D&O Approval')).toBeHidden();

    await app.store({ DESIGNATION: 'DNO' });
    await logOrder(app);
    await app.expectScreen('DnoSitesPage');
    expect((await backend.lastSent('UPDATE_SITE')).body).toMatchObject({
      LAST_UPDATE_ACTIVITY: 'LOG_ORDER',
      DNO_EMP_CODE: 'P1010',
      AGENT_CODE: 'DL002',
    });
    expect((await backend.lastSent('createNotification')).body).toMatchObject({
      SITE_ID: Number(SITE_ID),
      CURRENT_STAGE: 'ORDER_LOGGING',
      LAST_ACTION_PERFORMED: 'D&O Approved the Site ',
    });
    expect((await backend.lastSent('SEND_SITE_DETAILS_AS_SMS')).body).toMatchObject({
      ACTION: 'ORDER_LOG',
      SMS_DETAILS: ['DESIGNER', 'DNO', 'DEALER'].map((SENT_TO_DESIGNATION) => ({ SENT_TO_DESIGNATION })),
    });
    await app.open('OlSitesPage');
    await expect(list.card(SITE_ID)).toBeVisible();
  });
});

test('a failed hand-over is repeated alone, and a refused remark is offered again', async ({
  app,
  backend,
}) => {
  const param1 = await openAsApprover(app, backend);
  backend.refuseNext('ADD_COMMENT2', 'Too long');
  await giveRemark(app, 'Wrong finish');
  await app.answer(TRANSFER, 'YES');
  await app.answer(/Queries sending failed !.*Too long/s, 'OK');

  backend.refuseNext('workFlowController', 'Locked');
  await app.button('Back to Designer').click();
  await expect(app.field('Remarks', app.dialog)).toHaveValue('Wrong finish');
  await app.answer('Send site to back to Designer?', 'Submit');
  await app.answer(TRANSFER, 'YES');
  await app.answer('Site updation failed !', 'OK');

  backend.refuseNext('workFlowController', 'Locked');
  await app.button('Back to Designer').click();
  await app.answer(TRANSFER, 'YES');
  await app.answer('Site updation failed !', 'OK');

  // A user who has left the site and opened it again has to enter the remark anew.
  await app.open('DnoSiteDetailPage', { param1 });
  await app.idle();
  await giveRemark(app, 'Wrong finish');
  await app.answer(TRANSFER, 'YES');
  await app.answer('Your Order is moved back to Designer', 'Ok');
  expect(backend.sent('ADD_COMMENT2')).toHaveLength(2);
  expect(backend.sent('createNotification')).toHaveLength(1);
});

test('an order stays logged when nobody can be told', async ({ app, backend }) => {
  const { SITE_ID } = await openAsApprover(app, backend);
  backend.refuseNext('createNotification', 'Down');
  backend.refuseNext('GET_ZIVAV_USER_DETAILS', 'Down');
  await logOrder(app);
  await app.expectToast('Notification Sending failed !');
  await app.expectToast('Zivav User Details fetching failed !');
  await app.expectScreen('LeadcapturePage');
  expect(backend.lead(SITE_ID)?.CURRENT_STAGE).toBe('ORDER_LOGGING');
  expect(backend.sent('SEND_SITE_DETAILS_AS_SMS')).toEqual([]);
});

test('no query takes back an order that was logged late', async ({ app, backend }) => {
  await openAsApprover(app, backend);
  const release = backend.holdNext('UPDATE_SITE');
  await app.button('Log Order').click();
  await app.answer('Send site for Order logging?', 'Yes');
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await app.button('Queries').click();
  await expect(app.button('SEND')).toBeEnabled();
  await app.field('Query').fill('Which hob?');
  release();
  await app.answer('Your Order is logged', 'Ok');
  await app.expectScreen('QueriesPage');
  await expect(app.button('SEND')).toHaveCount(0);
  await expect(app.screen.getByRole('definition')).toHaveText('Which hob?');
});

test("order logging takes back a site from its designer, but not from the list's old row", async ({
  app,
  backend,
}) => {
  const site = backend.addSite({ CURRENT_STAGE: 'ORDER_LOGGING', TOTAL_SITE_VALUE: '250000' });
  await app.signInAsAdmin();
  backend.refuseNext('getSite', 'Busy');
  await app.open('OlSiteDetailPage', { param1: { ...site, TOTAL_SITE_VALUE: '1' } });
  await app.answer('Site details fetching failed !', 'OK');
  await expect(app.button('Log Order')).toBeDisabled();
  await app.button('Queries').click();
  await expect(app.screen).toContainText('not raised from this screen');
  await expect(app.button('SEND')).toHaveCount(0);
  await app.idle();
  backend.refuseNext('getSite', 'Busy');
  await app.button('Back').click();
  await app.answer('Site details fetching failed !', 'OK');

  await app.button('Try again').first().click();
  await logOrder(app);
  await app.idle();
  await expect(app.button('Log Order')).toBeHidden();
  expect((await backend.lastSent('TestUpdate')).body).toMatchObject({
    OWNER: 'OL',
    OWNER_GROUP: 'OL',
    TOTAL_SITE_VALUE: '250000',
  });
});

test("an order's numbers are listed one by one", async ({ app, backend }) => {
  const site = backend.addSite({ CURRENT_STAGE: 'ORDER_LOG' });
  Object.assign(backend.lead(site.SITE_ID)!, {
    SO_NUMBER: 'null',
    PO_NUMBER: '45,46|47',
    ACTUAL_READY_DATE: '2026-04-02',
  });
  await app.signInAsAdmin();
  await app.open('OrderdetailPage', { param1: site });
  await expect(app.screen).toContainText('02-Apr-2026');
  await expect(app.step('Purchase order number')).toContainText('45, 46|47');
  await app.step('Purchase order number').click();
  await expect(app.screen.locator('article')).toHaveText([
    'Purchase Order Number: 45,46',
    'Purchase Order Number: 47',
  ]);
  await app.pressBack();
  await app.step('Sales order number').click();
  await expect(app.screen).toContainText('No Data to show');
});
