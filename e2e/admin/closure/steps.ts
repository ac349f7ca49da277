import { day } from '../../../backend/dates.ts';
import { listedFiles, upload } from '../../support/admin-uploads.ts';
import type { App } from '../../support/app.ts';
import { pictureFile } from '../../support/files.ts';
import { expect } from '../../support/test.ts';

/** Uploads the three kinds of picture and the checklist that are needed to close a site. */
export async function fileClosureEvidence(app: App, isPhone = false): Promise<void> {
  const addPicture = async () => {
    await app.idle();
    await upload(app, [pictureFile('kitchen.png')], { from: isPhone && 'Load from library' });
    await expect(listedFiles(app)).toHaveCount(1);
    await app.idle();
  };
  await app.step('Site Closure Images').click();
  for (const kind of ['Inside', 'Outside', 'Warranty Card']) {
    await app.tab(kind).click();
    await addPicture();
  }
  await app.button('Back').click();
  await app.step('Site Closure Documents').click();
  await app.field('Choose One').selectOption('QC checklist');
  await addPicture();
  await app.button('Back').click();
}

export async function fillJobCard(app: App): Promise<void> {
  await app.field('Installer Code').fill('INS-7');
  await app.field('Dealer').check();
  await app.field('Counter Top Code').fill('CT-1');
}

export async function datesOfJobCard(app: App): Promise<void> {
  for (const label of ['Installation Check Date', 'Job Completion Date', 'JCF Date'])
    await app.pickDate(label, day(-1));
}

export async function dateAndSubmitJobCard(app: App): Promise<void> {
  await datesOfJobCard(app);
  await app.button('Submit Form').click();
  await expect(app.step('Installation Job Card')).toContainText('Completed');
}

/** Answers the one question of the quality checklist that the tests use. */
export async function answerGap(app: App, answer: string): Promise<void> {
  for (const name of ['Alignment', 'Shutter']) await app.screen.getByRole('heading', { name }).click();
  await app.field(answer, app.field('Gap between the shutters')).check();
}

export async function closeSite(app: App): Promise<void> {
  await app.button('Close Site').click();
  await app.answer('Are you sure to want to Close this Site ?', 'Yes');
}
