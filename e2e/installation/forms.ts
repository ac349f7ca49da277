import { formBySite, seedReadiness } from '../../backend/areas/installation/readiness.ts';
import { day } from '../../backend/dates.ts';
import type { LeadInfo } from '../../src/services/records/leads/lead.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { documentFile, PictureList } from '../support/files.ts';
import { expect } from '../support/test.ts';

export const SUBMIT_QUESTION = 'Are you sure you want to submit the form?';

/** Opens a site readiness form that is already filled in. `more` sets further members of the form. */
export async function openReadiness(app: App, backend: Backend, more: object = {}): Promise<LeadInfo> {
  const lead = backend.addLead({ CURRENT_STAGE: 'ORDER_LOG' });
  seedReadiness(backend.store, lead);
  Object.assign(formBySite(backend.store).get(lead.SITE_ID)!, more);
  await app.signIn('SUPERVISOR');
  await app.openLead('SiteReadinessFormPage', lead, { projectType: lead.PROJECT_TYPE });
  return lead;
}

/** Gives every question its first answer. */
export async function answerAll(app: App): Promise<void> {
  const questions = app.screen.getByRole('radiogroup');
  await expect(questions.first()).toBeVisible();
  for (const question of await questions.all()) await question.getByRole('radio').first().check();
}

export async function submitPaperJcf(app: App): Promise<void> {
  await new PictureList(app, 'Upload JCF Form').choose(documentFile('signed.pdf'));
  await app.button('Submit Form').click();
  await app.answer(SUBMIT_QUESTION, 'YES');
  await app.answer('Job completion form has been submitted successfully.', 'OK');
}

export async function submitQcForm(app: App): Promise<void> {
  await answerAll(app);
  await app.button('Submit Form').click();
  await app.answer('QC form has been submitted successfully.', 'OK');
}

/** Fills in the job card. Its start day and its usable day come from the site work. */
export async function fillJobCard(app: App): Promise<void> {
  await app.field('Installer Code').fill(' INS-7 ');
  await app.field('Dealer').check();
  await app.field('Counter Top Code').fill('CT-1');
  for (const label of ['Installation Check Date', 'Job Completion Date', 'JCF Date'])
    await app.pickDate(label, day());
  await app.field('Yes').check();
}

export async function submitJobCard(app: App): Promise<void> {
  await fillJobCard(app);
  await app.button('Submit Form').click();
  await app.answer(SUBMIT_QUESTION, 'YES');
  await app.answer('Installation job card form has been submitted successfully.', 'OK');
}

/** Enters today's date for these items of the site work. Starts and ends at the installation detail. */
export async function dateWork(app: App, ...items: string[]): Promise<void> {
  await app.step('Site Work').click();
  for (const item of items) await app.pickDate(item, day());
  await app.button('Save').click();
  await app.answer('Site work details captured successfully.', 'OK');
  await app.expectScreen('InstallationStageDetailPage');
  await app.idle();
}
