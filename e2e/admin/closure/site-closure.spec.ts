import { seedClosingSite, seedFinishedSite } from '../../../backend/areas/admin/closure.ts';
import { day } from '../../../backend/dates.ts';
import { changeLead } from '../../../backend/store/leads.ts';
import { VISIT_REASONS } from '../../../src/services/admin/planner/visit-reasons.ts';
import { FORM_STEPS } from '../../../src/services/records/closure/closure.ts';
import type { App } from '../../support/app.ts';
import { withoutReply } from '../../support/lost-reply.ts';
import { SiteList } from '../../support/site-list.ts';
import { expect, inAdminBuild, inBothForms, test } from '../../support/test.ts';
import { VisitPlanner } from '../../support/visit-planner.ts';
import { approveWithOtp, OTP_PROMPT } from '../design/steps.ts';
import {
  answerGap,
  closeSite,
  dateAndSubmitJobCard,
  datesOfJobCard,
  fileClosureEvidence,
  fillJobCard,
} from './steps.ts';

inAdminBuild();

const DETAIL = 'SiteclosureformPage';
const SMS = 'SEND_SITE_DETAILS_AS_SMS';
const CIVIL = 'Civil By Client Done ?';
const DEMO = 'Demo of kitchen Appliances Provided ?';

const SENT_BEFORE = 'Do you want to send it again?';

async function expectClosedGate(app: App, text: string): Promise<void> {
  await app.button('Close Site').click();
  await app.answer(text, 'OK');
}

inBothForms((isPhone) => {
  test('the closing work is gathered, and the site is closed', async ({ app, backend }) => {
    test.slow();
    const site = seedClosingSite(backend.store);
    const list = new SiteList(app);
    await app.signInAsAdmin();
    await app.open('SiteclosurePage');
    await list.open(site.SITE_ID);
    await expectClosedGate(app, 'Expected closure date should be selected before closing the site.');
    await app.step('Expected Closure Date').click();
    await app.pickDate('Date', day(1));
    await app.button('Submit').click();
    await app.step('Installation Job Card').click();
    await app.answer('sould be submitted at the end', 'OK');

    await app.step('Job Completion Form').click();
    await expect(app.button('Submit Form')).toBeDisabled();
    await app.button('SEND FOR CUSTOMER APPROVAL').click();
    await approveWithOtp(app, backend, site.SITE_ID);
    await app.button('Submit Form').click();
    await app.answer('Select atleast one reason..!!', 'OK');
    await app.field(CIVIL).check();
    await app.field(DEMO).check();
    await app.field('Name 2').fill('Meera Joshi');
    await app.field('Phone No 2').pressSequentially('9820011223');
    await app.button('Submit Form').click();
    await expect(app.step('Job Completion Form')).toContainText('Completed');
    expect((await backend.lastSent('CREATE_JC_FORM')).body).toMatchObject({
      SITE_ID: Number(site.SITE_ID),
      JCF_STAGE: [{ STAGE_NAME: CIVIL, STAGE_STATUS: 'Yes' }, { STAGE_NAME: DEMO }],
      REFERENCE_NAME_2: 'Meera Joshi',
      REFERENCE_CONTACT_2: '9820011223',
    });
    await app.step('Job Completion Form').click();
    await app.answer('Job completion form has already been submitted.', 'OK');

    await expect(app.step('Site Closure Images')).toContainText('Missing: INSIDE, OUTSIDE, WARRANTY CARD');
    await fileClosureEvidence(app, isPhone);

    await app.step('Installation Job Card').click();
    await fillJobCard(app);
    await app.button('Submit Form').click();
    await app.answer('Select Installation Check Date..!!', 'OK');
    await dateAndSubmitJobCard(app);
    expect((await backend.lastSent('CREATE_IJC_FORM')).body).toMatchObject({
      COUNTER_TOP: 'Dealer',
      BOOKING_DATE: site.BOOK_KITCHEN_DATE,
      INSTALLATION_START_DATE: expect.stringContaining(day(-9)),
      JCF_DATE: `${day(-1).replaceAll('-', '/')} 00:00:00`,
    });

    await expectClosedGate(app, 'update all reason for site visit');
    await app.step('Plan a Site Visit').click();
    await app.expectScreen('CreatesitevisitPage');
    await new VisitPlanner(app).plan(VISIT_REASONS, day());
    await closeSite(app);
    await app.expectScreen('SiteclosurePage');
    await app.idle();
    await expect(list.cards.first()).toBeVisible();
    await expect(list.card(site.SITE_ID)).toHaveCount(0);
    expect(backend.sent('UPDATE_SITE').map(({ body }) => body)).toMatchObject([
      { LAST_UPDATE_ACTIVITY: 'EXPECTED_CLOSURE_DATE_UPDATE' },
      { LAST_UPDATE_ACTIVITY: 'CUSTOMER_APPROVAL_WITH_OTP', TECH_SITE_CHECK_DATE: '' },
      { LAST_UPDATE_ACTIVITY: 'JOB_COMPLETION_FORM_SUBMITTED', BOOK_KITCHEN_DATE: '' },
      { LAST_UPDATE_ACTIVITY: 'IJC_FORM_SUBMITTED', BOOK_KITCHEN_DATE: site.BOOK_KITCHEN_DATE },
      { LAST_UPDATE_ACTIVITY: 'SITE_CLOSED', CURRENT_STAGE: 'CLOSED', EXPECTED_CLOSURE_DATE: day(1) },
    ]);
    expect(backend.sent('createNotification')).toHaveLength(2);
    expect(backend.sent(SMS)).toMatchObject([
      { body: { ACTION: 'SITE_CLOSURE', INSTALLATION_COMPLETED_DATE: day(-1) } },
    ]);
  });
});

test('the approval can be skipped only once a password has gone out', async ({ app, backend }) => {
  const site = seedClosingSite(backend.store, { TECH_SITE_CHECK_DATE: day(-30) });
  await app.signInAsAdmin();
  await app.open('JobcompletionformPage', { param1: { ...site, MOBILE_NUMBER_PRIMARY: 'undefined' } });
  await app.button('SEND FOR CUSTOMER APPROVAL').click();
  await app.button('With OTP', app.dialog).click();
  await app.answer('OTP cannot be generated.', 'Ok');
  await app.answer('Send for approval', 'Cancel');
  await expect(app.button('Submit Form')).toBeDisabled();
  expect(backend.sent('GENERATE_OTP')).toEqual([]);

  await app.open('JobcompletionformPage', { param1: site });
  await app.button('SEND FOR CUSTOMER APPROVAL').click();
  await app.answer('Send for approval', 'With OTP');
  const store = backend.holdNext('UPDATE_SITE');
  await app.answer(OTP_PROMPT, 'Skip OTP Validation');
  await backend.lastSent('UPDATE_SITE');
  await app.pressBack();
  await app.settle();
  await app.pressBack();
  await app.answer('A step is still on its way', 'NO');
  store();
  await expect(app.button('Submit Form')).toBeEnabled();
  expect((await backend.lastSent('UPDATE_SITE')).body).toMatchObject({
    LAST_UPDATE_ACTIVITY: 'CUSTOMER_APPROVAL_WITHOUT_OTP',
    TECH_SITE_CHECK_DATE: day(-30),
  });

  // Without this form, the customer's approval would be lost, so the app asks before it leaves the form.
  await app.pressBack();
  await app.answer('Do you want to discard the changes?', 'NO');
  await expect(app.button('Submit Form')).toBeEnabled();
});

test('an approval that got no answer counts as soon as it is known to be stored', async ({
  app,
  backend,
}) => {
  const param1 = seedClosingSite(backend.store);
  await app.signInAsAdmin();
  await app.open('JobcompletionformPage', { param1 });
  await app.page.clock.install();
  await app.button('SEND FOR CUSTOMER APPROVAL').click();
  await withoutReply(app, backend, 'UPDATE_SITE', async () => {
    await approveWithOtp(app, backend, param1.SITE_ID);
    await app.answer('It may have been saved', 'OK');
  });
  await expect(app.button('Submit Form')).toBeDisabled();
  await app.page.clock.runFor(20_000);
  await expect(app.button('Submit Form')).toBeEnabled();
});

test('the checklist goes again only when somebody wants another one, and then leaves the stack', async ({
  app,
  backend,
}) => {
  const site = seedClosingSite(backend.store);
  await app.signInAsAdmin();
  await app.open(DETAIL, { param1: site });
  await app.step('Quality Check Form').click();
  await app.button('Submit Form').click();
  await app.answer('Select atleast one product from checklist..!!', 'OK');
  const gap = app.field('Gap between the shutters');
  await expect(gap).toBeHidden();
  await answerGap(app, 'Too wide');

  backend.refuseNext('CREATE_QC_FORM', 'Busy');
  await app.button('Submit Form').click();
  await app.answer(/ERROR : .*Busy/, 'OK');
  expect(backend.sent('UPDATE_SITE')).toEqual([]);
  for (const attempt of ['first', 'second']) {
    backend.refuseNext('UPDATE_SITE', attempt);
    await app.button('Submit Form').click();
    await app.answer(new RegExp(`Site updation failed !.*${attempt}`, 's'), 'OK');
  }
  expect(backend.sent('CREATE_QC_FORM')).toHaveLength(2);

  await app.field('Even', gap).check();
  await app.button('Submit Form').click();
  await app.answer(SENT_BEFORE, 'YES');
  await expect(app.step('Quality Check Form')).toContainText('Completed');
  expect((await backend.lastSent('CREATE_QC_FORM', 3)).body).toEqual({
    SITE_ID: Number(site.SITE_ID),
    CREATED_BY: 'P1010',
    ITEM_LIST: [
      {
        ITEM_NAME: 'Gap between the shutters',
        ITEM_TYPE: 'Alignment',
        SUB_ITEM_TYPE: 'Shutter',
        REMARK: 'Even',
        NOTES: '',
      },
    ],
  });

  await app.step('Quality Check Form').click();
  await answerGap(app, 'Too wide');
  await app.button('Submit Form').click();
  await expect(app.step('Quality Check Form')).toContainText('Completed');
  expect(backend.sent('CREATE_QC_FORM')).toHaveLength(4);
  await app.idle();

  await app.step('Quality Check Form').click();
  await answerGap(app, 'Even');
  changeLead(backend.store, backend.user('ADMIN'), site.SITE_ID, { LAST_UPDATE_ACTIVITY: FORM_STEPS.qc });
  await app.button('Submit Form').click();
  await app.answer(SENT_BEFORE, 'NO');
  await app.pressBack();
  await app.answer('Do you want to discard the changes?', 'YES');
  await app.idle();
  await app.pressBack();
  await app.expectScreen('LeadcapturePage');
  expect(backend.sent('CREATE_QC_FORM')).toHaveLength(4);
});

test('a job card goes again once it is corrected after a refused step', async ({ app, backend }) => {
  const param1 = seedClosingSite(backend.store);
  await app.signInAsAdmin({ DESIGNATION: 'SUPERVISOR' });
  const openCard = async () => {
    await app.open('InstallationJobCardFormPage', { param1 });
    await app.idle();
    await fillJobCard(app);
    await datesOfJobCard(app);
  };
  await openCard();
  backend.refuseNext('UPDATE_SITE', 'Locked');
  await app.button('Submit Form').click();
  await app.answer('Site updation failed !', 'OK');

  await openCard();
  await app.field('Installer Code').fill('corrected');
  await app.button('Submit Form').click();
  await app.idle();
  expect(backend.lead(param1.SITE_ID)?.LAST_UPDATE_ACTIVITY).toBe(FORM_STEPS.jobCard);
  expect(backend.sent('CREATE_IJC_FORM')).toHaveLength(2);
});

test('a site closes for anybody, and without its people the SMS has failed', async ({ app, backend }) => {
  const site = seedFinishedSite(backend.store, { OWNER: 'DL002' });
  await app.signInAsAdmin();
  await app.open(DETAIL, { param1: site });
  await app.idle();
  await expect(app.screen).not.toContainText('The steps of this site are with');
  await app.button('Queries').click();
  await app.expectScreen('QueriesPage');
  await app.idle();
  await app.pressBack();

  backend.failNext('GET_ZIVAV_USER_DETAILS');
  await closeSite(app);
  await app.expectToast('Zivav User Details fetching failed !');
  await app.expectScreen('SiteclosurePage');
  expect(backend.sent(SMS)).toEqual([]);
  expect(backend.lead(site.SITE_ID)?.CURRENT_STAGE).toBe('CLOSED');
});

test('the customer hears of a closure whose reply was lost, though the user has gone on to the list', async ({
  app,
  backend,
}) => {
  const site = seedFinishedSite(backend.store);
  await app.signInAsAdmin();
  await app.open(DETAIL, { param1: site });
  await app.idle();
  await app.page.clock.install();
  const network = app.page.context();
  backend.traffic.interceptNext('UPDATE_SITE', async (proceed) => {
    await proceed();
    await network.setOffline(true);
    return new Response('<h1>Bad Gateway</h1>', { status: 502 });
  });
  await closeSite(app);
  await app.answer('It may have been saved', 'OK');
  // Meanwhile the app looks whether the closure is stored, but it can't do so before the network is back.
  await app.page.clock.runFor(20_000);
  await network.setOffline(false);
  await app.open('SiteclosurePage');
  await expect(new SiteList(app).card(site.SITE_ID)).toHaveCount(0);
  expect(backend.sent(SMS)).toEqual([]);

  await app.page.clock.runFor(20_000);
  await app.expectToast('has been saved after all');
  expect((await backend.lastSent(SMS)).body).toMatchObject({ ACTION: 'SITE_CLOSURE' });
  expect(backend.sent('createNotification')).toHaveLength(2);
  await app.expectScreen('SiteclosurePage');
});

test('the complaint form says at its top that it cannot be sent', async ({ app }) => {
  await app.signInAsAdmin();
  await app.open('ComplaintformPage');
  await expect(app.screen.locator('.page > :first-child')).toHaveText(
    'This form cannot be sent from here yet.',
  );
  await app.button('Submit Form').click();
  await app.answer('Nothing was sent', 'OK');
});

test('each question of the job completion form stands in the middle of its line', async ({
  app,
  backend,
}) => {
  await app.signInAsAdmin();
  await app.open('JobcompletionformPage', { param1: seedClosingSite(backend.store) });
  const line = app.screen.locator('app-field', { hasText: 'Civil By Client Done ?' });
  const [outer, inner] = [await line.boundingBox(), await line.getByRole('switch').boundingBox()];
  expect(inner!.y + inner!.height / 2).toBeCloseTo(outer!.y + outer!.height / 2, -1);
});
