import { seedClosableSite, seedClosureFiles, seedInstalledSite } from '../../backend/areas/closure/seed.ts';
import { closingOn } from '../../backend/areas/installation/seed.ts';
import { REQUIRED_VISITS } from '../../backend/areas/planner/visit-plans.ts';
import { day } from '../../backend/dates.ts';
import { changeLead } from '../../backend/store/leads.ts';
import { FORM_STEPS } from '../../src/services/records/closure/closure.ts';
import { answerAll, submitJobCard, submitPaperJcf, submitQcForm } from '../installation/forms.ts';
import type { App } from '../support/app.ts';
import { chooseFiles, documentFile, pictureFile } from '../support/files.ts';
import { expect, inBothForms, test } from '../support/test.ts';

const DETAIL = 'SiteClosureDetailPage';
const IMAGES = 'Upload Site Closure Images';
const DOCUMENTS = 'Upload Other Site Closure Documents';

const tiles = (app: App) => app.screen.locator('app-document-tile');

async function closeSite(app: App): Promise<void> {
  await app.button('Close Site').click();
  await app.answer('Do you want to close this site?', 'YES');
}

async function goBack(app: App): Promise<void> {
  await app.button('Back').click();
  await app.expectScreen(DETAIL);
}

inBothForms(() => {
  test('a supervisor gathers the closing work and closes the site', async ({ app, backend, list }) => {
    test.slow();
    const { SITE_ID } = seedInstalledSite(backend.store, {
      CREATED_BY: backend.user('ZOREZ_DESIGNER').USERNAME,
    });
    await app.signIn('SUPERVISOR');
    await app.openFromMenu('Site Closure');
    await list.open(SITE_ID);
    await app.pickDate('Expected Closure Date', day(2));
    await app.button('Save').click();
    await app.expectToast('Data Saved Successfully.');
    await expect(app.step('Installation Job Card')).toContainText('Later');
    await app.step('Installation Job Card').click();
    await app.answer('Installation job card form can be submitted at the end.', 'OK');

    await app.step('Job Completion Form').click();
    await submitPaperJcf(app);
    await app.step('QC Form').click();
    await submitQcForm(app);
    await app.step('Job Completion Form').click();
    await app.answer('Job completion form has already been submitted.', 'OK');

    await expect(app.step('Plan a Site Visit')).toContainText(
      `Still to plan : ${REQUIRED_VISITS.join(', ')}Pending`,
    );
    await app.step('Plan a Site Visit').click();
    await app.button('Select Reason').click();
    for (const box of [...REQUIRED_VISITS, 'First Half']) await app.field(box).check();
    await app.pickDate('Schedule Site Visit Date', day(1));
    await app.button('Submit').click();
    await app.answer('Do you want to plan this visit?', 'YES');
    await app.answer('Visit has been planned', 'OK');

    await app.step(IMAGES).click();
    for (const tab of ['INSIDE', 'OUTSIDE', 'WARRANTY CARD']) {
      await app.tab(tab).click();
      await expect(app.screen).toContainText('No images yet.');
      await chooseFiles(app.button('Choose files'), pictureFile('site.png'));
      await expect(tiles(app)).toHaveCount(1);
    }
    await goBack(app);
    await app.step(DOCUMENTS).click();
    await app.field('Select Type Of Documents').selectOption('QC checklist');
    await chooseFiles(app.button('Choose files'), documentFile('checks.pdf'));
    await expect(tiles(app)).toHaveText([/signed.*Type : JCF/, /checks.*Type : QC checklist/]);
    await goBack(app);
    await expect(app.step(DOCUMENTS)).toContainText('Completed');

    await expect(app.button('Close Site')).toBeDisabled();
    await app.step('Installation Job Card').click();
    await submitJobCard(app);
    await closeSite(app);
    await app.answer('The lead has been closed successfully.', 'OK');
    await app.expectScreen('SiteClosureListPage');
    await expect(list.rows.first()).toBeVisible();
    await expect(list.row(SITE_ID)).toHaveCount(0);

    expect((await backend.lastSent('update_site')).body).toMatchObject({
      CURRENT_STAGE: 'CLOSED',
      LAST_UPDATE_ACTIVITY: 'SITE_CLOSED',
      EXPECTED_CLOSURE_DATE: day(2),
      OWNER_GROUP: 'DESIGNER',
      INSTALLATION_PHASE: '',
    });
    await backend.lastSent('createnotification', 2);
    const notices = backend.sent('createnotification').map(({ body }) => body);
    expect(notices.map((body) => body.NOTIFICATION_SENT_TO_DESIGNATION).sort()).toEqual([
      'DNO',
      'ZOREZ_DESIGNER',
    ]);
    expect(notices[0]).toMatchObject({
      CURRENT_STAGE: 'CLOSED',
      LAST_ACTION_PERFORMED: 'Site moved from Closure to Closed',
    });
  });
});

for (const [operation, step] of [
  ['zivav_dropdown?categoryType=REASON_SITE_VISIT', 'Plan a Site Visit'],
  ['getvisit_planned', 'Plan a Site Visit'],
  ['site_history', 'Job Completion Form'],
] as const) {
  test(`the closing waits for an answer to ${operation}`, async ({ app, backend }) => {
    const lead = seedClosableSite(backend.store);
    await app.signIn('SUPERVISOR');
    if (operation === 'getvisit_planned') backend.failNext(operation);
    else backend.refuseNext(operation, 'Busy');
    await app.openLead(DETAIL, lead);
    await expect(app.step(step)).toContainText('Try again');
    await expect(app.step(IMAGES)).toContainText('Completed');
    await expect(app.button('Close Site')).toBeDisabled();
    await app.step(step).click();
    await expect(app.button('Close Site')).toBeEnabled();
  });
}

test('a refusal notifies nobody, and a failed notification undoes nothing', async ({ app, backend }) => {
  const lead = seedClosableSite(backend.store);
  await app.signIn('ADMIN');
  await app.openLead(DETAIL, lead);
  backend.refuseNext('update_site', 'The site is locked');
  await closeSite(app);
  await app.expectToast('The site is locked');
  expect(backend.sent('createnotification')).toEqual([]);

  backend.failNext('createnotification');
  await closeSite(app);
  await app.expectToast('Saved, but the others could not be notified.');
  await app.answer('The lead has been closed successfully.', 'OK');
  expect((await backend.lastSent('createnotification')).body.NOTIFICATION_SENT_FROM_DESIGNATION).toBe(
    'SUPERVISOR',
  );
});

test('the job card opens once a colleague has done what it waits for', async ({ app, backend }) => {
  const lead = seedInstalledSite(backend.store, closingOn(day(3)));
  await app.signIn('SUPERVISOR');
  await app.openLead(DETAIL, lead);
  await app.idle();
  seedClosureFiles(backend.store, lead);
  for (const LAST_UPDATE_ACTIVITY of [FORM_STEPS.jobCompletion, FORM_STEPS.qc])
    changeLead(backend.store, backend.user('SUPERVISOR'), lead.SITE_ID, { LAST_UPDATE_ACTIVITY });
  await app.step('Installation Job Card').click();
  await app.expectScreen('InstallationJobCardPage');
});

test('no row moves away while the work is read, the first time or again', async ({ app, backend }) => {
  await app.signIn('SUPERVISOR');
  const answerHistory = backend.holdNext('site_history');
  await app.openLead(DETAIL, seedInstalledSite(backend.store));
  await expect(app.step('Plan a Site Visit')).toContainText('Still to plan');
  await expect(app.step(IMAGES)).toContainText('Missing : INSIDE');
  const last = app.screen.getByText(DOCUMENTS, { exact: true });
  const before = await last.boundingBox();
  answerHistory();
  await expect(app.step('Job Completion Form')).toContainText('Pending');
  expect(await last.boundingBox()).toEqual(before);

  await app.step('Plan a Site Visit').click();
  await app.expectScreen('PlanSiteVisitPage');
  await app.idle();
  const answer = ['GET_COMMENT2', 'getvisit_planned'].map((read) => backend.holdNext(read));
  await goBack(app);
  await expect(app.screen).toContainText('Checking…');
  expect(await last.boundingBox()).toEqual(before);
  for (const release of answer) release();
});

test('a small order needs no QC form, and a picked date outlasts the job card', async ({ app, backend }) => {
  const lead = seedClosableSite(backend.store, { PROJECT_TYPE: 'SMALL ORDER', ...closingOn(day(-1)) }, [
    'jobCompletion',
  ]);
  await app.signIn('SUPERVISOR');
  await app.openLead(DETAIL, lead);
  await app.step('Installation Job Card').click();
  await app.answer('Expected closure date cannot be past date.Please change it to current date.', 'OK');
  await expect(app.screen.getByText('QC Form')).toHaveCount(0);
  await app.pickDate('Expected Closure Date', day());
  await app.step('Installation Job Card').click();
  await submitJobCard(app);
  await closeSite(app);
  await app.answer('The lead has been closed successfully.', 'OK');
  expect(backend.lead(lead.SITE_ID)?.EXPECTED_CLOSURE_DATE).toBe(day());
});

test('a past date can be saved, but closes nothing', async ({ app, backend }) => {
  const lead = seedClosableSite(backend.store, closingOn(day(-1)));
  await app.signIn('SUPERVISOR');
  await app.openLead(DETAIL, lead);
  await app.button('Close Site').click();
  await app.expectToast('Expected closure date cannot be past date.');
  await app.button('Save').click();
  await app.expectToast('Data Saved Successfully.');
  expect(backend.sent('update_site').map(({ body }) => body.CURRENT_STAGE)).toEqual(['SITE_CLOSURE']);
});

for (const [designation, CURRENT_STAGE] of [
  ['DESIGNER', 'SITE_CLOSURE'],
  ['DNO', 'SITE_CLOSURE'],
  ['SUPERVISOR', 'CLOSED'],
] as const) {
  test(`a ${designation} only looks at a lead in ${CURRENT_STAGE}`, async ({ app, backend }) => {
    const lead = seedClosableSite(backend.store, { CURRENT_STAGE }, []);
    await app.signIn(designation);
    await app.openLead(DETAIL, lead);
    await expect(app.field('Expected Closure Date')).toBeDisabled();
    await expect(app.step('Job Completion Form')).toBeDisabled();
    await expect(app.button('Save')).toHaveCount(0);
    await app.step(IMAGES).click();
    const comingFrom = CURRENT_STAGE === 'CLOSED' ? 'HISTORY1' : 'site-closure-page';
    await app.expectScreen('ClosureImagesPage', { leadId: lead.SITE_ID, dealerCode: 'DL001', comingFrom });
    await expect(app.screen.getByRole('banner')).toContainText(lead.SQ_NAME ?? '');
    await tiles(app).getByRole('button', { name: /^Open/ }).click();
    await expect(app.button('Close', app.overlay)).toBeVisible();
    await expect(app.page.locator('button', { hasText: 'Choose files' })).toHaveCount(0);
    await expect(app.page.getByLabel(/^(Delete|Remove)/)).toHaveCount(0);
  });
}

test.describe('on a phone', () => {
  test.use({ platform: 'android' });

  test('a form that is stored after it was left counts, and undoes no later save', async ({
    app,
    backend,
  }) => {
    const lead = seedClosableSite(backend.store, {}, []);
    await app.signIn('SUPERVISOR');
    await app.openLead(DETAIL, lead);
    await app.step('QC Form').click();
    await answerAll(app);
    const release = backend.holdNext('POST qc_form');
    await app.button('Submit Form').click();
    await backend.lastSent('POST qc_form');
    await app.pressBack();
    await app.settle();
    await app.leaveUnsent();
    await app.pickDate('Expected Closure Date', day(9));
    await expect(app.step('QC Form')).toContainText('Pending');
    await app.button('Save').click();
    await expect(app.loader).toBeVisible();

    release();
    await app.expectToast('Data Saved Successfully.');
    await app.answer('QC form has been submitted successfully.', 'OK');
    await expect(app.step('QC Form')).toContainText('Completed');
    expect(backend.lead(lead.SITE_ID)?.EXPECTED_CLOSURE_DATE).toBe(day(9));
  });

  test('an odd visit spoils nothing, and a plan that is stored after it was left counts', async ({
    app,
    backend,
  }) => {
    await app.signIn('SUPERVISOR');
    backend.answerNext('getvisit_planned', { SUCCESS: 1, USER_DATA: [{ SUPERVISIOR_VISIT_DONE: [null] }] });
    await app.openLead(DETAIL, seedInstalledSite(backend.store));
    await app.step('Plan a Site Visit').click();
    await app.button('Select Reason').click();
    for (const box of [...REQUIRED_VISITS, 'First Half']) await app.field(box).check();
    await app.pickDate('Schedule Site Visit Date', day(1));
    const release = backend.holdNext('create_visitplanner');
    await app.button('Submit').click();
    await app.answer('Do you want to plan this visit?', 'YES');
    await backend.lastSent('create_visitplanner');
    await app.pressBack();
    await app.settle();
    await app.leaveUnsent();
    await expect(app.step('Plan a Site Visit')).toContainText('Pending');
    release();
    await app.answer('Visit has been planned', 'OK');
    await expect(app.step('Plan a Site Visit')).toContainText('Completed');
  });

  test('a picture that is recorded after its screen was left counts', async ({ app, backend }) => {
    await app.signIn('SUPERVISOR');
    await app.openLead(DETAIL, seedInstalledSite(backend.store));
    await app.step(IMAGES).click();
    const release = backend.holdNext('ADD_COMMENT2');
    await chooseFiles(app.button('Take a photo'), pictureFile('photo.png'));
    await backend.lastSent('ADD_COMMENT2');
    await app.pressBack();
    await app.settle();
    await goBack(app);
    await expect(app.step(IMAGES)).toContainText('Missing : INSIDE, OUTSIDE, WARRANTY CARD');
    release();
    await expect(app.step(IMAGES)).toContainText('Missing : OUTSIDE, WARRANTY CARD');
  });
});
