import { ok } from '../../../backend/area.ts';
import { seedInstallingSite } from '../../../backend/areas/admin/closure.ts';
import { seedNotification } from '../../../backend/areas/admin/sites/seed.ts';
import { doneBySite, seedSiteWork, WORK_OF } from '../../../backend/areas/installation/site-work.ts';
import { day } from '../../../backend/dates.ts';
import { changeLead } from '../../../backend/store/leads.ts';
import { withoutReply } from '../../support/lost-reply.ts';
import { SiteList } from '../../support/site-list.ts';
import { expect, inAdminBuild, inBothForms, test } from '../../support/test.ts';
import { submitDate } from '../lead-capture/steps.ts';
import { initiateClosure, recordWork } from './steps.ts';

inAdminBuild();

const DETAIL = 'InstallationdetailPage';
const MOVE = 'Initiate Site Closure';
const SMS = 'SEND_SITE_DETAILS_AS_SMS';

inBothForms(() => {
  test('a site gets its date and its work, and moves on to the closure', async ({ app, backend }) => {
    test.slow();
    const site = seedInstallingSite(backend.store, 0);
    seedNotification(backend.store, site);
    const list = new SiteList(app);
    await app.signInAsAdmin();
    await app.open('NotificationPage');
    await list.followNotification(site.SITE_ID);
    await list.open(site.SITE_ID);
    await app.button(MOVE).click();
    await app.answer('Expected closure date should be selected', 'OK');

    await app.step('Expected Closure Date').click();
    await expect(app.screen.getByRole('row')).toContainText(['Expected Date', 'DISPATCH']);
    await app.button('Submit').click();
    await app.answer('Select Date of Closure..', 'OK');
    await app.pickDate('Date', day());
    await app.button('Submit').click();
    await expect(app.step('Expected Closure Date')).toContainText('Completed');
    expect((await backend.lastSent('UPDATE_SITE')).body).toMatchObject({
      LAST_UPDATE_ACTIVITY: 'EXPECTED_CLOSURE_DATE_UPDATE',
      EXPECTED_CLOSURE_DATE: day(),
      AGENT_CODE: 'DL002',
    });
    await app.step('Expected Closure Date').click();
    await expect(app.screen).toContainText("It can't be changed.");
    await expect(app.button('Submit')).toHaveCount(0);
    await app.pressBack();
    await app.button(MOVE).click();
    await app.answer('it is mandatory to update all site work', 'OK');

    await app.step('Site Work').click();
    await app.button('Record site work').click();
    await app.button('Submit').click();
    await app.answer('Select atleast one reason of visit..!!', 'OK');
    await app.field('Appliance Installation').check();
    await app.button('Submit').click();
    await app.answer('Visit Date is mandatory', 'OK');
    await app.field('Appliance Installation').uncheck();
    await recordWork(app, 'Wall Unit Installation', 'Material Checking Done');
    await app.expectScreen('SiteworkdetailPage');
    const WORK_DATE = `${day(-1).replaceAll('-', '/')} 00:00:00`;
    expect((await backend.lastSent('createSiteWorkDetails')).body).toEqual({
      SITE_ID: Number(site.SITE_ID),
      CREATED_BY: 'P1010',
      WORK_DONE_LIST: [
        { POSITION_OF_WORK: 3, WORK_DONE: 'Wall Unit Installation', TYPE_OF_SITE: 'Modular', WORK_DATE },
        { POSITION_OF_WORK: 1, WORK_DONE: 'Material Checking Done', TYPE_OF_SITE: 'Modular', WORK_DATE },
      ],
    });
    await app.button('NA: record Kitchen Usable').click();
    await recordWork(
      app,
      'Base Unit Installation',
      'Counter Top Fixing',
      'Kitchen Usable',
      'Props Installation',
    );
    await expect(app.screen.getByText('NA', { exact: true })).toHaveCount(2);
    expect(backend.sent(SMS)).toMatchObject([
      { body: { ACTION: 'INSTALLATION', INSTALLATION_START_DATE: WORK_DATE } },
    ]);
    await app.button('Back').click();

    await initiateClosure(app);
    await app.expectScreen('SiteclosurePage');
    await expect(list.card(site.SITE_ID)).toBeVisible();
    await backend.lastSent('createNotification', 2);
    const told = backend.sent('createNotification').map(({ body }) => body);
    for (const NOTIFICATION_SENT_TO_DESIGNATION of ['DESIGNER', 'DNO']) {
      expect(told).toContainEqual(
        expect.objectContaining({
          NOTIFICATION_SENT_TO_DESIGNATION,
          CURRENT_STAGE: 'SITE_CLOSURE',
          LAST_ACTION_PERFORMED: 'Site moved from Installation to Closure',
        }),
      );
    }
    await expect(app.page.locator(`[data-screen=${DETAIL}]`)).toHaveCount(0);
  });
});

test('the date waits for the history, the move for the work, and only the owner sees it', async ({
  app,
  backend,
}) => {
  const site = seedInstallingSite(backend.store, WORK_OF.all, { dated: true });
  await app.signInAsAdmin();
  backend.failNext('SITE_HISTORY');
  for (let time = 0; time < 2; time++) backend.refuseNext('getSiteWorkMaster', 'No master');
  await app.open(DETAIL, { param1: site });
  await app.answer('Site history fetching failed !', 'OK');
  await app.step('Expected Closure Date').click();
  await expect(app.step('Expected Closure Date')).toContainText('Completed');
  await expect(app.step('Site Work')).toContainText('Try again');
  await expect(app.button(MOVE)).toBeDisabled();
  backend.answerNext('getSiteWorkMaster', ok(null));
  await app.button('Try again').click();
  await backend.lastSent('getSiteWorkMaster', 3);
  await app.idle();
  await expect(app.button(MOVE)).toBeDisabled();
  await app.button('Try again').click();

  backend.refuseNext('UPDATE_SITE', 'Locked');
  await initiateClosure(app);
  await app.answer(/Site updation failed !.*Locked/s, 'OK');
  expect(backend.sent('createNotification')).toEqual([]);

  Object.assign(site, { OWNER: 'DL002' });
  await app.step('Site Work').click();
  await expect(app.screen).toContainText('No work is pending.');
  await expect(app.menu).not.toHaveClass(/menu-enabled/);
  await app.pressBack();
  await expect(app.step('Site Work')).toContainText('Completed');
  await expect(app.menu).toHaveClass(/menu-enabled/);
  await expect(app.button(MOVE)).toHaveCount(0);

  // A colleague moves the site on. Its closure date still shows as set.
  await app.step('Site Work').click();
  await expect(app.screen).toContainText('No work is pending.');
  Object.assign(site, { CURRENT_STAGE: 'SITE_CLOSURE' });
  await app.pressBack();
  await expect(app.screen).toContainText("This site has moved on and can't be changed here.");
  await expect(app.screen.locator('app-closure-date-row')).toContainText('Completed');
});

test('saved work is done whatever becomes of the SMS, and shows also when the reply is late', async ({
  app,
  backend,
}) => {
  const site = seedInstallingSite(backend.store, 0);
  await app.signInAsAdmin();
  await app.open('SiteworkdetailPage', { param1: site });
  await app.button('Record site work').click();
  backend.refuseNext('createSiteWorkDetails', 'Locked');
  await app.field('Material Checking Done').check();
  await app.field('Select Date:').fill(day().split('-').toReversed().join('/'));
  await app.button('Submit').click();
  await app.answer(/ERROR : .*Locked/, 'OK');

  backend.refuseNext(SMS, 'No credit');
  await app.button('Submit').click();
  await app.expectToast('SMS Sending failed !');
  await app.expectScreen('SiteworkdetailPage');
  expect((await backend.lastSent(SMS)).body).toHaveProperty('SMS_DETAILS.0.SENT_TO_MOBILE');

  await app.button('Record site work').click();
  // The test waits until this message has gone, since Back would only close the message.
  await expect(app.toasts).not.toContainText('SMS');
  const release = backend.holdNext('createSiteWorkDetails');
  await recordWork(app, 'Kitchen Usable');
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await expect(app.field('Kitchen Usable')).toBeDisabled();
  await app.leaveUnsent(() => app.pressBack());
  await app.expectScreen('SiteworkdetailPage');
  release();
  await expect(app.screen.locator('section', { hasText: 'Work Done' })).toContainText('Kitchen Usable');
});

test('work that a colleague has recorded meanwhile is named, and the rest can be recorded', async ({
  app,
  backend,
}) => {
  const site = seedInstallingSite(backend.store, 0);
  await app.signInAsAdmin();
  await app.open('SiteworkdetailPage', { param1: site });
  await app.button('Record site work').click();
  await app.idle();
  for (const work of ['Material Checking Done', 'Kitchen Usable']) await app.field(work).check();
  await app.pickDate('Select Date:', day());
  seedSiteWork(backend.store, site, 1);
  await app.button('Submit').click();
  await app.answer('This has been recorded meanwhile.', 'OK');
  await expect(app.field('Material Checking Done (recorded already)')).toBeDisabled();

  await app.button('Submit').click();
  await app.expectScreen('SiteworkdetailPage');
  expect(doneBySite(backend.store).get(site.SITE_ID)).toMatchObject([
    { WORK_DONE: 'Material Checking Done' },
    { WORK_DONE: 'Kitchen Usable' },
  ]);
});

test('a date that is stored late is not offered again', async ({ app, backend }) => {
  await app.signInAsAdmin();
  await app.open(DETAIL, { param1: seedInstallingSite(backend.store, 0) });
  const release = backend.holdNext('UPDATE_SITE');
  await app.step('Expected Closure Date').click();
  await submitDate(app, day(1));
  await backend.lastSent('UPDATE_SITE');
  await app.pressBack();
  await app.leaveUnsent();
  await app.step('Expected Closure Date').click();
  await expect(app.button('Submit')).toBeEnabled();
  release();
  await expect(app.screen.getByRole('row')).toContainText(['DISPATCH', 'INSTALLATION']);
  await expect(app.button('Submit')).toHaveCount(0);
});

test('a date that got no answer is listed once, and can still be corrected', async ({ app, backend }) => {
  await app.signInAsAdmin();
  await app.open(DETAIL, { param1: seedInstallingSite(backend.store, 0) });
  await app.step('Expected Closure Date').click();
  await app.page.clock.install();
  await withoutReply(app, backend, 'UPDATE_SITE', async () => {
    await submitDate(app, day(2));
    await app.answer('It may have been saved', 'OK');
  });
  await app.page.clock.fastForward(20_000);
  await app.expectToast('has been saved after all');
  await app.idle();
  await expect(app.screen.getByRole('row', { name: 'INSTALLATION' })).toHaveCount(1);
  await submitDate(app, day(3));
  await app.expectScreen(DETAIL);
  expect((await backend.lastSent('UPDATE_SITE', 2)).body).toMatchObject({ EXPECTED_CLOSURE_DATE: day(3) });
});

test('a date that a colleague has recorded meanwhile shows, and takes the place of the question', async ({
  app,
  backend,
}) => {
  const site = seedInstallingSite(backend.store, 0);
  await app.signInAsAdmin();
  await app.open(DETAIL, { param1: site });
  await app.step('Expected Closure Date').click();
  const date = { LAST_UPDATE_ACTIVITY: 'EXPECTED_CLOSURE_DATE_UPDATE', EXPECTED_CLOSURE_DATE: '2031-03-05' };
  changeLead(backend.store, backend.user('ADMIN'), site.SITE_ID, date);
  await submitDate(app, day(1));
  await app.answer('This has been recorded meanwhile', 'OK');
  await expect(app.screen.getByRole('row', { name: 'INSTALLATION' })).toContainText('05-Mar-2031');
  await expect(app.button('Submit')).toHaveCount(0);
  await app.pressBack();
  await app.expectScreen(DETAIL);
});

test('a closure date is done only where the next step takes it', async ({ app, backend }) => {
  const site = seedInstallingSite(backend.store, WORK_OF.all, { dated: true });
  const elsewhere = { ...site, CURRENT_STAGE: 'INSTALLATION_PHASE_1' as const };
  backend.store.history.push({ ...elsewhere, LAST_UPDATE_ACTIVITY: 'EXPECTED_CLOSURE_DATE_UPDATE' });
  await app.signInAsAdmin();
  await app.open(DETAIL, { param1: site });
  await expect(app.step('Site Work')).toContainText('Completed');
  await expect(app.step('Expected Closure Date')).not.toContainText('Completed');
  await app.button(MOVE).click();
  await app.answer('Expected closure date should be selected', 'OK');
});
