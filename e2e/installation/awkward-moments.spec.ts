import { seedInstalledSite } from '../../backend/areas/closure/seed.ts';
import { seedJobForms } from '../../backend/areas/installation/job-forms.ts';
import { seedReadiness } from '../../backend/areas/installation/readiness.ts';
import { closingOn } from '../../backend/areas/installation/seed.ts';
import { seedSiteWork, WORK_OF } from '../../backend/areas/installation/site-work.ts';
import { seedMiscOrder } from '../../backend/areas/misc-orders/seed.ts';
import { day } from '../../backend/dates.ts';
import { changeLead } from '../../backend/store/leads.ts';
import type { App } from '../support/app.ts';
import { documentFile, PictureList } from '../support/files.ts';
import { expect, test } from '../support/test.ts';
import { answerAll, SUBMIT_QUESTION } from './forms.ts';

const DETAIL = 'InstallationStageDetailPage';
const APPROVAL = 'Send For Customer Approval';

test.use({ platform: 'android' });

/** Leaves a form that is still being sent. The first press of Back only closes the loader. */
async function leaveWhileSending(app: App, screenBelow: string): Promise<void> {
  await app.pressBack();
  await app.settle();
  await app.leaveUnsent();
  await app.expectScreen(screenBelow);
}

test('a late readiness form leaves a dispatched lead in dispatch', async ({ app, backend }) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'ORDER_LOG' });
  seedReadiness(backend.store, lead);
  await app.signIn('SUPERVISOR');
  await app.openLead('SiteReadinessFormPage', lead, { projectType: lead.PROJECT_TYPE });
  const release = backend.holdNext('add_sitereadinessform');
  await app.button('Submit Form').click();
  await backend.lastSent('add_sitereadinessform');
  await app.pressBack();
  await app.button('Back').click();
  await app.expectScreen('DashboardPage');
  changeLead(backend.store, backend.user('SUPERVISOR'), lead.SITE_ID, { CURRENT_STAGE: 'DISPATCH' });
  release();
  await app.answer('Site Readiness Form Submitted Successfully', 'OK');
  expect(backend.lead(lead.SITE_ID)).toMatchObject({
    CURRENT_STAGE: 'DISPATCH',
    LAST_UPDATE_ACTIVITY: 'SITE_READINESS_FORM_SUBMITTED',
  });
});

test('a QC form whose step got lost is not stored again, but counts', async ({ app, backend }) => {
  const lead = seedInstalledSite(backend.store);
  seedJobForms(backend.store, lead);
  await app.signIn('SUPERVISOR');
  await app.openLead('SiteClosureDetailPage', lead);
  await app.step('QC Form').click();
  await answerAll(app);
  await app.button('Submit Form').click();
  await app.expectToast('This has been recorded meanwhile.');
  await app.button('Back').click();
  await app.answer('Do you want to discard the changes?', 'YES');
  await expect(app.step('QC Form')).toContainText('Completed');
  expect(backend.sent('POST qc_form')).toEqual([]);
});

test('a completion form that was left before its papers were filed gets them from the next try', async ({
  app,
  backend,
}) => {
  await app.signIn('SUPERVISOR');
  await app.openLead('SiteClosureDetailPage', seedInstalledSite(backend.store));
  const submit = async () => {
    await app.step('Job Completion Form').click();
    await new PictureList(app, 'Upload JCF Form').choose(documentFile('signed.pdf'));
    await app.button('Submit Form').click();
    await app.answer(SUBMIT_QUESTION, 'YES');
  };
  backend.failNext('ADD_COMMENT2', 'No comments');
  await submit();
  await app.expectToast('No comments');
  await app.button('Back').click();
  await app.answer('Only a part of your last step is saved', 'YES');
  await submit();
  await app.answer('Job completion form has been submitted successfully.', 'OK');
  expect(backend.sent('create_jc_form')).toHaveLength(1);
  await expect(app.step('Job Completion Form')).toContainText('Completed');
  const { body } = await backend.lastSent('ADD_COMMENT2', 2);
  expect(body).toMatchObject({ COMMENT_DETAILS: { COMMENT_BODY: 'JCF' } });
});

test('who changes a stored form that was left halfway is told that the first one stands', async ({
  app,
  backend,
}) => {
  await app.signIn('SUPERVISOR');
  await app.openLead('SiteClosureDetailPage', seedInstalledSite(backend.store));
  const submit = async (phone: string) => {
    await app.step('Job Completion Form').click();
    await app.field('Current Client Phone No').fill(phone);
    await new PictureList(app, 'Upload JCF Form').choose(documentFile('signed.pdf'));
    await app.button('Submit Form').click();
    await app.answer(SUBMIT_QUESTION, 'YES');
  };
  backend.failNext('ADD_COMMENT2', 'No comments');
  await submit('9800000001');
  await app.expectToast('No comments');
  await app.button('Back').click();
  await app.answer('Only a part of your last step is saved', 'YES');
  await submit('9800000002');
  await app.answer('Job completion form has been submitted successfully.', 'OK');
  await app.answer('Your change was not saved.', 'OK');
  await app.expectScreen('SiteClosureDetailPage');
  expect(backend.sent('create_jc_form')).toHaveLength(1);
});

test('site work that is saved after it was left opens the move', async ({ app, backend }) => {
  const lead = backend.addLead({
    CURRENT_STAGE: 'INSTALLATION',
    PROJECT_TYPE: 'Civil',
    ...closingOn(day(3)),
  });
  await app.signIn('SUPERVISOR');
  await app.openLead(DETAIL, lead);
  await app.step('Site Work').click();
  await app.pickDate('Material Checking Done', day());
  const release = backend.holdNext('create_siteworkdetails');
  await app.button('Save').click();
  await backend.lastSent('create_siteworkdetails');
  await leaveWhileSending(app, DETAIL);
  await expect(app.step('Site Work')).toContainText('Pending');
  release();
  await app.answer('Site work details captured successfully.', 'OK');
  await expect(app.button('Initiate Phase 2')).toBeEnabled();
});

test('on return, the last answers open no gate', async ({ app, backend }) => {
  const lead = backend.addLead({
    CURRENT_STAGE: 'INSTALLATION',
    INSTALLATION_PHASE: 'INSTALLATION_PHASE_2',
    ...closingOn(day(3)),
  });
  seedSiteWork(backend.store, lead, WORK_OF.phaseTwo);
  await app.signIn('SUPERVISOR');
  await app.openLead(DETAIL, lead);
  await expect(app.button('Initiate Site Closure')).toBeEnabled();
  await app.step('Plan a Site Visit').click();
  await app.expectScreen('PlanSiteVisitPage');
  seedMiscOrder(backend.store, lead, 'ILF_CREATED');
  const release = backend.holdNext('get_site');
  await app.button('Back').click();
  await expect(app.button('Initiate Site Closure')).toBeDisabled();
  release();
  await expect(app.screen).toContainText('A misc order is still open.');
});

test('a slow password is asked for once, and opens nothing over another screen', async ({ app, backend }) => {
  await app.signIn('SUPERVISOR');
  await app.openLead('JobCompletionPage', seedInstalledSite(backend.store));
  await app.field('No').check();
  await app.page.context().setOffline(true);
  await app.button(APPROVAL).click();
  await app.answer('OTP generation failed !', 'OK');
  await app.page.context().setOffline(false);
  backend.refuseNext('GENERATE_OTP', 'No messages today');
  await app.button(APPROVAL).click();
  await expect(app.dialog).toContainText('No messages today');
  await app.answer('OTP generation failed !', 'OK');
  const asked = backend.sent('GENERATE_OTP').length;

  const release = backend.holdNext('GENERATE_OTP');
  await app.button(APPROVAL).click();
  await backend.lastSent('GENERATE_OTP', asked + 1);
  await app.pressBack();
  await app.button(APPROVAL).click();
  await expect(app.loader).toBeVisible();
  await leaveWhileSending(app, 'DashboardPage');
  const answered = app.page.waitForResponse(/GENERATE_OTP/);
  release();
  await answered;
  await app.openFromMenu('Site Closure');
  await app.expectScreen('SiteClosureListPage');
  await expect(app.field('Enter OTP', app.overlay)).toHaveCount(0);
  expect(backend.sent('GENERATE_OTP')).toHaveLength(asked + 1);
});

test('a form that meets no network keeps its answers', async ({ app, backend }) => {
  await app.signIn('SUPERVISOR');
  await app.openLead('QualityCheckPage', seedInstalledSite(backend.store));
  await answerAll(app);
  await app.page.context().setOffline(true);
  await app.button('Submit Form').click();
  await app.expectToast('No connection.');
  await app.page.context().setOffline(false);
  await app.button('Submit Form').click();
  await app.answer('QC form has been submitted successfully.', 'OK');
});

for (const [screen, CURRENT_STAGE] of [
  ['SiteWorkDetailsPage', 'SITE_CLOSURE'],
  ['SiteReadinessFormPage', 'SITE_CLOSURE'],
  ['QualityCheckPage', 'CLOSED'],
] as const) {
  test(`${screen} only shows a lead that has moved on`, async ({ app, backend }) => {
    const lead = seedInstalledSite(backend.store, { CURRENT_STAGE });
    await app.signIn('SUPERVISOR');
    await app.openLead(
      screen,
      lead,
      screen === 'SiteReadinessFormPage' ? { projectType: lead.PROJECT_TYPE } : {},
    );
    await expect(app.screen).toContainText('This lead has moved on');
    await expect(app.screen.locator('input').first()).toBeDisabled();
    await expect(app.button('Save')).toHaveCount(0);
  });
}
