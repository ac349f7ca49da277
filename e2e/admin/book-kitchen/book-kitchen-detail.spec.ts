import { seedReadyForApproval } from '../../../backend/areas/admin/book-kitchen/seed.ts';
import { siteRow, type StoredSite } from '../../../backend/areas/admin/sites/rows.ts';
import { seedSupervisorsDrawing } from '../../../backend/areas/book-kitchen/bookings.ts';
import { day } from '../../../backend/dates.ts';
import { changeLead } from '../../../backend/store/leads.ts';
import { shownDay } from '../../../src/services/values/dates.ts';
import type { App } from '../../support/app.ts';
import { chooseFiles, pictureFile } from '../../support/files.ts';
import { SiteList } from '../../support/site-list.ts';
import { expect, inAdminBuild, inBothForms, test } from '../../support/test.ts';
import { approveWithOtp } from '../design/steps.ts';
import {
  bypassTechCheck,
  confirmSiteCheck,
  confirmTypes,
  paySeventyPercent,
  submitQuotation,
} from './steps.ts';

inAdminBuild();

const DETAIL = 'BookkitchendetailPage';
const BOOKED = { CURRENT_STAGE: 'BOOK_KITCHEN', FINISH_TYPE: 'PU' } as const;
const SEND = 'Send for D&O Approval';
const NOT_OWNER = 'Hi, this site is pending with HO Tech Check Team.';

const stacked = (app: App, name: string) => app.page.locator(`[data-screen=${name}]`);
const rowNames = (app: App) => app.screen.locator('.name');

async function openAs(app: App, DESIGNATION: string, site: StoredSite): Promise<void> {
  await app.signInAsAdmin({ DESIGNATION });
  await app.open(DETAIL, { param1: siteRow(site) });
}

async function refused(app: App, row: string, message: string): Promise<void> {
  await (row === SEND ? app.button(row) : app.step(row)).click();
  await app.answer(message, 'OK');
}

inBothForms((isPhone) => {
  test('a booked kitchen is carried through its tasks to the D&O approval', async ({ app, backend }) => {
    test.slow();
    const site = backend.addSite({ ...BOOKED, CUSTOMER_NAME: 'Uma Rao' });
    const list = new SiteList(app);
    const becomes = async (DESIGNATION: string) => {
      await app.idle();
      await app.store({ DESIGNATION });
    };
    await app.signInAsAdmin();
    await app.open('BookkitchenPage');
    await list.open(site.SITE_ID);
    await expect(rowNames(app)).toHaveText([
      'Add discussion note',
      'Technical Site Check',
      'CRM ID',
      'Task history',
    ]);
    await expect(app.button(SEND)).toHaveCount(0);

    await app.button('Schedule').click();
    await app.expectScreen('FollowUpDatePage');
    await app.pickDate('Date', day(3));
    await app.button('Submit').click();
    await app.step('Technical Site Check').click();
    await app.button('Request Site Technical Check').click();
    await app.answer('Please, select tech site check date !', 'OK');
    await app.pickDate('Site check date', day(1));
    backend.refuseNext('createNotification', 'Busy');
    await app.button('Request Site Technical Check').click();
    await app.expectToast('Notification Sending failed !');
    await expect(app.step('Technical Site Check')).toContainText(
      new RegExp(`${day(1)}.*Not yet confirmed.*Not yet visited`),
    );
    await expect(stacked(app, DETAIL)).toHaveCount(1);

    await becomes('DESIGNER');
    await refused(app, SEND, 'Project Type confirmation is pending !');
    await confirmTypes(app, 'Civil');
    await expect(app.step('Confirm Project type')).toContainText('SQ Name: Uma Rao-Civil');

    await bypassTechCheck(app);
    await refused(app, 'HO Tech Check', 'Bypass HO Tech Check already done !');
    await app.step('Customer quotation amount').click();
    await submitQuotation(app, '200000', '15000');
    await expect(app.step('Customer quotation amount')).toContainText('₹ 2,15,000');

    await app.step('Send for Customer Approval').click();
    await approveWithOtp(app, backend, site.SITE_ID);
    await app.answer('Customer approved successfully !', 'OK');
    await expect(app.step('Send for Customer Approval')).toContainText('Customer Approved');
    await refused(app, 'Send for Customer Approval', 'Customer approval already done !');

    await paySeventyPercent(app, '150500');
    await refused(app, SEND, 'Site check has to be confirmed by Supervisor !');

    await becomes('SUPERVISOR');
    await expect(rowNames(app)).toHaveCount(5);
    await expect(app.button(SEND)).toBeHidden();
    await refused(app, 'Upload Site Visit Images', 'you have to first confirm your Technical Site Check');
    await confirmSiteCheck(app, day(2));
    await app.step('Upload Site Visit Images').click();
    await app.expectScreen('DcDocumentsPage');
    if (isPhone) await app.button('Upload file').click();
    await chooseFiles(
      isPhone ? app.button('Use Camera', app.overlay) : app.button('Upload file'),
      pictureFile('rori.png'),
    );
    await backend.lastSent('createNotification', 2);
    await app.idle();
    await app.button('Back').click();
    await expect(app.step('Technical Site Check')).toContainText(
      new RegExp(`${day(1)}.*${day(2)}.*${day()}`),
    );

    await becomes('DESIGNER');
    await app.button(SEND).click();
    await app.button('Submit').click();
    await app.answer('kitchen Ready Date not selected !', 'OK');
    await app.pickDate('Kitchen ready date', day(30));
    for (const answer of ['No', 'Yes']) {
      await app.button('Submit').click();
      await app.answer('You will lose control of this site.', answer);
    }
    await app.answer('Your Order sent for D&O Approval', 'Ok');
    await app.expectScreen('BookkitchenPage');
    await app.idle();
    await expect(list.card(site.SITE_ID)).toHaveCount(0);
    expect(backend.lead(site.SITE_ID)).toMatchObject({
      CURRENT_STAGE: 'D&O_APPROVAL',
      OWNER: 'D&O',
      KITCHEN_READY_DATE: day(30),
      PROJECT_TYPE: 'Civil',
    });
    expect(backend.sent('createNotification').map(({ body }) => body)).toMatchObject([
      { NOTIFICATION_SENT_TO_DESIGNATION: 'SUPERVISOR', NOTIFICATION_TYPE: 'Focused' },
      { NOTIFICATION_SENT_TO_DESIGNATION: 'DESIGNER' },
      { NOTIFICATION_SENT_TO_DESIGNATION: 'DNO', CURRENT_STAGE: 'D&O_APPROVAL' },
    ]);
  });
});

test('a site that is handed to the tech-check team refuses its designer', async ({ app, backend }) => {
  const site = backend.addSite(BOOKED);
  await openAs(app, 'DESIGNER', site);
  await app.step('HO Tech Check').click();
  await app.step('Request Tech Check').click();
  backend.refuseNext('TestUpdate', 'Locked');
  await app.button('Raise request').click();
  await app.answer(/Site updation failed !.*Locked/, 'OK');
  await app.button('Raise request').click();
  await expect(app.step('HO Tech Check')).toContainText('HO Tech Check Requested');
  await expect(stacked(app, DETAIL)).toHaveCount(1);
  await expect(stacked(app, 'TechCheckChoicePage')).toHaveCount(0);

  await refused(app, 'HO Tech Check', 'HO Tech Check request raised !');
  for (const row of [
    'Add discussion note',
    'Technical Site Check',
    'Customer quotation amount',
    'Send for Customer Approval',
    SEND,
  ])
    await refused(app, row, NOT_OWNER);
  await app.button('Queries').click();
  await app.answer(NOT_OWNER, 'OK');
  await app.pressBack();
  await app.expectScreen('BookkitchenPage');
});

test("the device's Back leads from a step to the detail of the site's own stage", async ({
  app,
  backend,
}) => {
  const site = backend.addSite(BOOKED);
  await openAs(app, 'DESIGNER', site);
  await app.step('Customer quotation amount').click();
  await app.expectScreen('QuotationCollectedPage');
  await app.pressBack();
  await app.expectScreen(DETAIL);
  await app.idle();

  // While the read of the site hangs, Back waits only for a short time, and then opens the same detail.
  await app.button('Schedule').click();
  await app.expectScreen('FollowUpDatePage');
  const release = backend.holdNext('getSite');
  await app.pressBack();
  await app.expectScreen(DETAIL);
  release();
  await app.idle();

  await app.button('Schedule').click();
  await app.expectScreen('FollowUpDatePage');
  changeLead(backend.store, backend.user('ADMIN'), site.SITE_ID, { CURRENT_STAGE: 'D&O_APPROVAL' });
  await app.pressBack();
  await app.expectScreen('LeadcapturePage');
});

test('a site check counts, whichever supervisor has made it', async ({ app, backend }) => {
  const site = backend.addSite(BOOKED);
  const check = app.step('Technical Site Check');
  await openAs(app, 'DESIGNER', site);
  await expect(check).toContainText('Not yet visited');
  seedSupervisorsDrawing(backend.store, site, 'OLD_ZAZA_SUPERVISOR');
  await app.open(DETAIL, { param1: site });
  await app.idle();
  await expect(check).not.toContainText('Not yet visited');
});

test('a request that is stored late leaves no way to bypass the check', async ({ app, backend }) => {
  await openAs(app, 'DESIGNER', backend.addSite(BOOKED));
  await app.step('HO Tech Check').click();
  await app.step('Request Tech Check').click();
  const release = backend.holdNext('TestUpdate');
  await app.button('Raise request').click();
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await app.settle();
  await app.pressBack();
  await app.expectScreen('TechCheckChoicePage');
  release();
  await expect(app.step('HO Tech Check')).toContainText('HO Tech Check Requested');
});

test("what is only confirmed is a colleague's newer value, once the user has read it", async ({
  app,
  backend,
}) => {
  const SITE = { ...BOOKED, CUSTOMER_NAME: 'Uma Rao', SQ_NAME: 'Uma Rao-Modular Kitchen' };
  const FINISH = { FINISH_TYPE: 'Others', FINISH_TYPE_OTHER: 'Veneer' };
  const proposed = { LAST_UPDATE_ACTIVITY: 'SITE_CHECK_RESCHEDULE', TECH_SITE_CHECK_DATE: day(3) };
  const given = { ...SITE, ...FINISH, PROJECT_TYPE: 'Modular', FOLLOWUP_DATE: day(3) };
  const site = backend.addSite(given, [proposed]);
  const stored = backend.lead(site.SITE_ID)!;
  const agree = (text: string) => app.answer(`This has been changed to "${text}" meanwhile.`, 'YES');
  await openAs(app, 'DESIGNER', site);

  await app.button('Reschedule').click();
  await app.expectScreen('FollowUpDatePage');
  Object.assign(stored, { FOLLOWUP_DATE: day(5) });
  await app.button('Submit').click();
  await agree(shownDay(day(5)));
  await app.expectScreen(DETAIL);
  expect(stored).toMatchObject({ LAST_UPDATE_ACTIVITY: 'FOLLOWUP_DATE_UPDATE', FOLLOWUP_DATE: day(5) });

  // The same step right after it was stored would count as the same tap, so the test waits.
  await app.page.waitForTimeout(500);
  // A user who declines a colleague's newer value can still submit the one that the form shows.
  await expect(app.button('Reschedule')).toBeEnabled();
  await app.button('Reschedule').click();
  await app.expectScreen('FollowUpDatePage');
  Object.assign(stored, { FOLLOWUP_DATE: day(7) });
  await app.button('Submit').click();
  await app.answer('meanwhile. Do you want to confirm that?', 'NO');
  await app.button('Submit').click();
  await app.expectScreen(DETAIL);
  expect(stored.FOLLOWUP_DATE).toBe(day(5));

  await app.step('Confirm Finish Type').click();
  await expect(app.button('Submit', app.overlay)).toBeVisible();
  Object.assign(stored, { FINISH_TYPE: 'Acrylic', FINISH_TYPE_OTHER: '' });
  await app.button('Submit', app.overlay).click();
  await agree('Acrylic');
  await app.answer('Finish type has been submitted', 'Ok');
  expect(stored).toMatchObject({ FINISH_TYPE: 'Acrylic', FINISH_TYPE_OTHER: '' });

  await app.step('Confirm Project type').click();
  await expect(app.button('Confirm', app.dialog)).toBeVisible();
  Object.assign(stored, { PROJECT_TYPE: 'Civil', SQ_NAME: 'Uma Rao-Civil' });
  await app.button('Confirm', app.dialog).click();
  await agree('Civil, Uma Rao-Civil');
  await app.answer('Project type has been confirmed successfully !', 'OK');
  expect(stored).toMatchObject({ PROJECT_TYPE: 'Civil', SQ_NAME: 'Uma Rao-Civil' });

  await app.step('Technical Site Check').click();
  await app.expectScreen('SiteCheckRequestPage');
  Object.assign(stored, { TECH_SITE_CHECK_DATE: day(6) });
  await app.button('Request Site Technical Check').click();
  await agree(shownDay(day(6)));
  await app.expectScreen(DETAIL);
  expect(stored['TECH_SITE_CHECK_DATE']).toBe(day(6));
});

test('an unknown project type must be chosen, and the site check wants the very owner', async ({
  app,
  backend,
}) => {
  const site = backend.addSite({ ...BOOKED, PROJECT_TYPE: 'Modular Kitchen', OWNER: 'DL002' }, [
    { LAST_UPDATE_ACTIVITY: 'SITE_CHECK_RESCHEDULE', TECH_SITE_CHECK_DATE: `${day()} 11:30:00` },
  ]);
  await app.signInAsAdmin({ DESIGNATION: 'DESIGNER', USERID: 'DL001,DL002' });
  await app.open(DETAIL, { param1: site });
  await app.step('Confirm Project type').click();
  await app.button('Confirm', app.dialog).click();
  await app.answer('Edit / Confirm the Project Type', 'Cancel');

  await app.step('Technical Site Check').click();
  await app.button('Request Site Technical Check').click();
  await app.answer('Hi, this site is pending with site Tech Check team.', 'OK');
  expect([...backend.sent('UPDATE_SITE'), ...backend.sent('TestUpdate')]).toEqual([]);
});

test('the gate waits for every read, and a failed notification sends no site twice', async ({
  app,
  backend,
}) => {
  backend.refuseNext('GET_PAYMENT_DETAILS', 'Busy');
  await openAs(app, 'DESIGNER', seedReadyForApproval(backend.store));
  await app.answer(/Payment Details Fetching Failed !.*Busy/, 'OK');
  await expect(app.step('Payment (70%)')).not.toContainText('Pending');
  await expect(app.button(SEND)).toBeDisabled();
  await app.button('Try again').click();

  await app.button(SEND).click();
  await app.pickDate('Kitchen ready date', day(-1));
  backend.refuseNext('createNotification', 'Busy');
  await app.button('Submit').click();
  await app.answer('You will lose control of this site.', 'Yes');
  await app.expectToast('Notification Sending failed !');
  await app.answer('Your Order sent for D&O Approval', 'Ok');
  await app.expectScreen('LeadcapturePage');
  expect(backend.sent('TestUpdate')).toHaveLength(1);
});
