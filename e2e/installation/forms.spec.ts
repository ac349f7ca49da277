import { ok } from '../../backend/area.ts';
import { addReferrals } from '../../backend/areas/book-kitchen/referrals.ts';
import { seedInstalledSite } from '../../backend/areas/closure/seed.ts';
import { jobOtps } from '../../backend/areas/installation/job-forms.ts';
import { formBySite, seedReadiness } from '../../backend/areas/installation/readiness.ts';
import { seedPastCarpenterVisit } from '../../backend/areas/installation/seed.ts';
import { seedSiteWork, WORK_OF } from '../../backend/areas/installation/site-work.ts';
import { visitPlans } from '../../backend/areas/planner/visit-plans.ts';
import { day } from '../../backend/dates.ts';
import type { CommentDetails } from '../../src/services/records/documents/comment.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { documentFile, pictureFile, PictureList } from '../support/files.ts';
import { expect, inBothForms, test } from '../support/test.ts';
import { answerAll, openReadiness, SUBMIT_QUESTION, submitJobCard, submitQcForm } from './forms.ts';

const EVIDENCE = 'Upload Site Readiness Evidence';

const stampsOf = (backend: Backend) =>
  backend.sent('ADD_COMMENT2').map(({ body }) => (body.COMMENT_DETAILS as CommentDetails).CREATE_TIMESTAMP);
const activities = (backend: Backend) =>
  backend.sent('update_site').map(({ body }) => body.LAST_UPDATE_ACTIVITY);

async function openForm(app: App, backend: Backend, screen: string) {
  const lead = backend.addLead({ CURRENT_STAGE: 'SITE_CLOSURE', PROJECT_TYPE: 'Wardrobe' });
  seedSiteWork(backend.store, lead, WORK_OF.phaseTwo);
  seedPastCarpenterVisit(backend.store, lead);
  await app.signIn('SUPERVISOR');
  await app.openLead(screen, lead);
  return lead;
}

inBothForms(() => {
  test('the readiness form is answered, saved, given pictures and submitted', async ({ app, backend }) => {
    const lead = backend.addLead({ CURRENT_STAGE: 'ORDER_LOG', PROJECT_TYPE: 'WARDROBE' });
    await app.signIn('SUPERVISOR');
    await app.openLead('SiteReadinessFormPage', lead, { projectType: 'WARDROBE' });
    await app.button('Save').click();
    await app.answer('All radio options of the form must be selected with either Yes/No value.', 'OK');
    await answerAll(app);
    await app.field('Remarks').fill('Ready');
    await app.button('Save').click();
    await app.expectToast('Data Saved Successfully.');
    await expect(app.button('Submit Form')).toBeDisabled();

    const evidence = new PictureList(app, EVIDENCE);
    await evidence.choose(pictureFile('floor.png'), pictureFile('wall.JPG'));
    await expect(evidence.tiles).toHaveCount(2);
    expect(new Set(stampsOf(backend)).size, 'a deletion goes by the stamp').toBe(2);
    await evidence.tile('wall').click();
    await app.button('Delete', app.overlay).click();
    await app.answer('delete the image?', 'YES');
    await expect(evidence.tiles).toHaveText([/floor/]);

    await app.button('Submit Form').click();
    await app.answer('Site Readiness Form Submitted Successfully', 'OK');
    expect(activities(backend)).toEqual(['SITE_READINESS_FORM_SUBMITTED']);
    await app.expectScreen('DashboardPage');
    await app.openLead('SiteReadinessFormPage', lead, { projectType: 'WARDROBE' });
    await expect(app.field('Remarks')).toHaveValue('Ready');
  });

  test("without the paper form, the job needs five checks and the customer's password", async ({
    app,
    backend,
  }) => {
    const { SITE_ID } = await openForm(app, backend, 'JobCompletionPage');
    const REFERRAL_DETAILS = [{ REFERRAL_NAME: 'Ravi', REFERRAL_NUMBER: '9000000001' }];
    addReferrals(backend.store, { SITE_ID, CURRENT_STAGE: 'BOOK_KITCHEN', REFERRAL_DETAILS });
    await app.field('No').check();
    await expect(app.screen.getByRole('switch')).toHaveCount(5);
    for (const check of (await app.screen.getByRole('switch').all()).reverse()) await check.check();
    const second = app.screen.getByRole('group', { name: 'Reference 2' });
    await app.field('Name', second).fill('Asha');
    await app.field('Phone No', second).pressSequentially('90000x00002');
    await expect(app.button('Submit Form')).toBeDisabled();

    await app.button('Send For Customer Approval').click();
    const popover = app.page.locator('app-customer-approval-otp-popover');
    await app.field('Enter OTP', popover).fill('12');
    await app.button('Close', popover).click();
    await app.answer('Do you want to discard the changes?', 'NO');
    await app.field('Enter OTP', popover).fill('');
    await app.button('Close', popover).click();
    await expect(popover).toHaveCount(0);

    await app.button('Send For Customer Approval').click();
    await app.button('Request New OTP', popover).click();
    await backend.lastSent('GENERATE_OTP', 3);
    await app.settle();
    const [old, current] = jobOtps(backend.store).get(SITE_ID)!.slice(-2) as [string, string];
    const enter = async (otp: string) => {
      await app.field('Enter OTP', popover).fill(otp);
      await app.button('Submit', popover).click();
    };
    await enter('0000');
    await app.answer('OTP Incorrect', 'OK');
    if (old !== current) await enter(old).then(() => app.answer('OTP Expired', 'OK'));
    await enter(current);

    backend.failNext('POST customer_referrals', 'No referrals today');
    await app.button('Submit Form').click();
    await app.answer(SUBMIT_QUESTION, 'YES');
    await app.expectToast('No referrals today');
    await app.answer('Job completion form has been submitted successfully.', 'OK');
    expect(activities(backend)).toEqual(['CUSTOMER_APPROVAL_WITH_OTP', 'JOB_COMPLETION_FORM_SUBMITTED']);
    const { body } = await backend.lastSent('create_jc_form');
    expect(body).toMatchObject({
      COLLECTED_PHYSICAL_JCFORM: 'NO',
      WARDROBE_TYPE: 'Wardrobe',
      KITCHEN_TYPE: '',
      REFERENCE_CONTACT_2: '9000000002',
    });
    expect((body.JCF_STAGE as object[])[0]).toMatchObject({
      STAGE_NAME: expect.stringContaining('Cleaning done'),
    });
  });

  test('the job card and the quality check are submitted, and read back for the service', async ({
    app,
    backend,
  }) => {
    const lead = await openForm(app, backend, 'InstallationJobCardPage');
    await expect(app.field('Usable Date')).not.toHaveValue('');
    await app.pressBack();
    await app.expectScreen('DashboardPage');
    await app.openLead('InstallationJobCardPage', lead);
    await submitJobCard(app);
    const card = (await backend.lastSent('create_ijcform')).body;
    expect(card).toMatchObject({
      INSTALLER_CODE: 'INS-7',
      INSTALLATION_START_DATE: expect.stringContaining(day(-6)),
      HELPER_NAME: 'Mukesh Jangid',
    });
    expect(Number(card['CARPENTER_ID'])).toBe(301);
    await app.expectScreen('DashboardPage');
    await app.openLead('QualityCheckPage', lead);
    await app.button('Submit Form').click();
    await app.answer('All radio options of the form must be selected', 'OK');
    await app.field('QC Remarks').fill(' Neat\nwork ');
    await submitQcForm(app);
    expect(activities(backend)).toEqual(['IJC_FORM_SUBMITTED', 'QC_FORM_SUBMITTED']);
    const check = JSON.stringify((await backend.lastSent('POST qc_form')).body);
    expect(check).toContain('"IS_SELECTED":true');
    expect(check).not.toContain('"IS_SELECTED":false');

    await app.expectScreen('DashboardPage');
    await app.openLead('InstallationJobCardPage', lead, { from: 'service' });
    await expect(app.screen).toContainText('INS-7');
    await app.openLead('QualityCheckPage', lead, { from: 'service' });
    await expect(app.screen).toContainText(/Cleaning of the site\s*Done.*Neat work/);
    await expect(app.button('Submit Form')).toHaveCount(0);
  });
});

test('a carpenter who works alone needs no helper', async ({ app, backend }) => {
  const lead = await openForm(app, backend, 'JobCompletionPage');
  visitPlans(backend.store).at(-1)!.HELPER_ASSIGNED = '';
  await app.openLead('InstallationJobCardPage', lead);
  await submitJobCard(app);
  expect((await backend.lastSent('create_ijcform')).body).toMatchObject({
    CARPENTER_NAME: 'Ramesh Suthar',
    HELPER_NAME: '',
  });
});

test('a carpenter of whom the list names no helper leaves the chosen one', async ({ app, backend }) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'SITE_CLOSURE', PROJECT_TYPE: 'Wardrobe' });
  const carpenters = ['Anil Suthar', 'Bharat Jangid'].map((NAME, ID) => ({ ID, NAME }));
  const INSTALLATION_CARPENTER_LIST = { CarpenterList: carpenters, HelperList: [{ NAME: 'Mukesh' }] };
  await app.signIn('SUPERVISOR');
  backend.answerNext('get_site', ok([{ ...lead, INSTALLATION_CARPENTER_LIST }]));
  await app.openLead('InstallationJobCardPage', lead);
  await app.field('Carpenter').selectOption('Bharat Jangid');
  await expect(app.field('Helper')).toHaveValue('Mukesh');
});

test('a form counts only with its files and its step, and a retry sends what is missing', async ({
  app,
  backend,
}) => {
  await openForm(app, backend, 'JobCompletionPage');
  const files = new PictureList(app, 'Upload JCF Form');
  await files.choose(documentFile('front.pdf'), pictureFile('back.png'));
  await expect(files.tiles).toHaveCount(2);
  const submit = async () => {
    await app.button('Submit Form').click();
    await app.answer(SUBMIT_QUESTION, 'YES');
  };

  backend.refuseNext('ADD_COMMENT2', 'No comments');
  await submit();
  await app.expectToast('No comments');
  await expect(app.field('Current Client Phone No')).toBeDisabled();
  await expect(app.screen).toContainText('The form is stored, but not all that belongs to it.');
  backend.refuseNext('update_site', 'No updates');
  await submit();
  await app.expectToast('No updates');
  await submit();
  await app.answer('Job completion form has been submitted successfully.', 'OK');

  expect(backend.sent('create_jc_form')).toHaveLength(1);
  expect(stampsOf(backend).map((stamp) => stamp.slice(14))).toEqual(['1', '1', '2']);
  expect((await backend.lastSent('update_site')).body).not.toHaveProperty('OWNER_GROUP');
});

test('the signed form is submitted with all its pages', async ({ app, backend }) => {
  await openForm(app, backend, 'JobCompletionPage');
  const files = new PictureList(app, 'Upload JCF Form');
  await files.choose(documentFile('front.pdf'));
  await expect(files.tiles).toHaveCount(1);
  const arrive = backend.holdNext('files');
  await files.choose(documentFile('back.pdf'));
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await expect(app.button('Submit Form')).toBeDisabled();
  await expect(app.screen).toContainText('Still needed: the upload of "back.pdf".');
  arrive();
  await app.button('Submit Form').click();
  await app.answer(SUBMIT_QUESTION, 'YES');
  expect((await backend.lastSent('create_jc_form')).body.UPLOAD_JCF_IMAGE).toHaveLength(2);
});

for (const [screen, operation] of [
  ['SiteReadinessFormPage', 'getsitereadinessform'],
  ['QualityCheckPage', 'qc_form'],
] as const) {
  test(`${screen} can't be sent empty after a failed read, nor before the lead has come`, async ({
    app,
    backend,
  }) => {
    const lead = backend.addLead({ CURRENT_STAGE: 'ORDER_LOG' });
    await app.signIn('SUPERVISOR');
    backend.refuseNext(operation, 'Busy');
    const answer = backend.holdNext('get_site');
    await app.openLead(screen, lead, screen === 'QualityCheckPage' ? {} : { projectType: lead.PROJECT_TYPE });
    await expect(app.button('Try again')).toBeVisible();
    await expect(app.button('Submit Form')).toHaveCount(0);
    await app.button('Try again').click();
    await expect(app.screen).toContainText('Loading…');
    answer();
    await expect(app.screen.getByRole('radiogroup')).toHaveCount(5);
  });
}

test('an answer asks before it is dropped, and an emptied remark does not', async ({ app, backend }) => {
  await app.signIn('SUPERVISOR');
  const open = () => app.openLead('QualityCheckPage', seedInstalledSite(backend.store));
  await open();
  await app.field('QC Remarks').fill('Level');
  await app.field('QC Remarks').fill('');
  await app.button('Back').click();
  await app.expectScreen('DashboardPage');
  await open();
  await answerAll(app);
  await app.button('Back').click();
  await app.answer('Do you want to discard the changes?', 'YES');
  await app.expectScreen('DashboardPage');
});

test('a question of an unknown kind takes a text', async ({ app, backend }) => {
  const question = { QUESTIONS: 'Gas meter', QUESTION_AWNS: 'TEXT', SELECTED_VALUE: null };
  backend.answerNext('GET qc_form', { USER_DATA: [{ QC_FORM_LIST: [{ Kitchen: [{ '': [question] }] }] }] });
  await openForm(app, backend, 'QualityCheckPage');
  await app.button('Submit Form').click();
  await app.answer('All radio options of the form must be selected', 'OK');
  await app.field('Gas meter').fill('4711');
  await app.button('Submit Form').click();
  await app.answer('QC form has been submitted successfully.', 'OK');
});

test('what is typed while the readiness form is being saved is still to be saved', async ({
  app,
  backend,
}) => {
  await openReadiness(app, backend);
  await app.field('Remarks').fill('Ready');
  const release = backend.holdNext('add_sitereadinessform');
  await app.button('Save').click();
  await backend.lastSent('add_sitereadinessform');
  await app.pressBack();
  await app.field('Remarks').fill('Not ready');
  await app.button('Save').click();
  release();
  await app.expectToast('What you have typed since is not saved yet.');
  await app.button('Save').click();
  expect((await backend.lastSent('add_sitereadinessform', 2)).body).toMatchObject({ REMARKS: 'Not ready' });
});

test('a readiness form that is read, changed and saved has nothing left to save', async ({
  app,
  backend,
}) => {
  await openReadiness(app, backend, { CREATION_DATE: '20240305140709' });
  await app.field('Remarks').fill('Ready');
  await app.button('Save').click();
  await app.expectToast('Data Saved Successfully.');
  await expect(app.toasts).not.toContainText('not saved yet', { timeout: 1 });
  const { body } = await backend.lastSent('add_sitereadinessform');
  expect(body.CREATION_DATE, 'the moment of this save').not.toBe('20240305140709');
  await app.idle();
  await app.button('Back').click();
  await app.expectScreen('DashboardPage');
});

test('a submit sends what the readiness form shows, whatever was submitted by half and saved before', async ({
  app,
  backend,
}) => {
  const lead = await openReadiness(app, backend);
  await app.field('Remarks').fill('One');
  backend.refuseNext('update_site', 'The site is locked');
  await app.button('Submit Form').click();
  await app.expectToast('The site is locked');
  await app.field('Remarks').fill('Two');
  await app.button('Save').click();
  await app.expectToast('Data Saved Successfully.');
  await app.field('Remarks').fill('One');
  await app.button('Submit Form').click();
  await app.answer('Site Readiness Form Submitted Successfully', 'OK');
  expect(formBySite(backend.store).get(lead.SITE_ID)).toMatchObject({ REMARKS: 'One' });
});

test('a slow read after the first save does not bring its text back after the second', async ({
  app,
  backend,
}) => {
  await openReadiness(app, backend);
  await app.idle();
  const { promise: isOver, resolve: release } = Promise.withResolvers<void>();
  const { promise: isRead, resolve: read } = Promise.withResolvers<void>();
  // The save first reads the form that it rests on. Only the read after the save is held back.
  backend.traffic.interceptNext('getsitereadinessform', (proceed) => proceed());
  backend.traffic.interceptNext('getsitereadinessform', async (proceed) => {
    const reply = await proceed();
    read();
    await isOver;
    return reply;
  });
  await app.field('Remarks').fill('One');
  await app.button('Save').click();
  await isRead;
  await app.field('Remarks').fill('Two');
  await app.button('Save').click();
  await backend.lastSent('add_sitereadinessform', 2);
  await app.settle();
  release();
  await app.idle();
  await expect(app.field('Remarks')).toHaveValue('Two');
});

test('who has no "Save" reads the readiness form, and can delete nothing', async ({ app, backend }) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'ORDER_LOG' });
  seedReadiness(backend.store, lead);
  await app.signIn('OLD_ZAZA_DESIGNER');
  await app.openLead('SiteReadinessFormPage', lead, { projectType: lead.PROJECT_TYPE });
  await expect(app.screen.getByRole('radio').first()).toBeDisabled();
  await expect(app.button('Save')).toHaveCount(0);
  await new PictureList(app, EVIDENCE).tile('green').click();
  await expect(app.button('Close', app.overlay)).toBeVisible();
  await expect(app.button('Delete', app.overlay)).toHaveCount(0);
});

test('a job card says how a site gets its carpenter, and takes over one who is planned', async ({
  app,
  backend,
}) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'SITE_CLOSURE' });
  await app.signIn('OLD_ZAZA_SUPERVISOR');
  await app.openLead('InstallationJobCardPage', lead);
  await expect(app.screen).toContainText('Plan a visit of one under "My Planner"');
  await app.open('MyPlannerWeekPage');
  seedPastCarpenterVisit(backend.store, lead);
  await app.pressBack();
  await expect(app.screen).not.toContainText('No carpenter has visited this site.');
});
