// A kitchen's way from the factory to its closure: each function is one person's turn.
import { expect } from '@playwright/test';
import { format } from 'date-fns';
import { REQUIRED_VISITS } from '../../backend/areas/planner/visit-plans.ts';
import { day } from '../../backend/dates.ts';
import { addPictures, fillInstruction, submit } from '../dispatch/orders.ts';
import { answerAll, dateWork, submitJobCard, submitPaperJcf, submitQcForm } from '../installation/forms.ts';
import type { App } from '../support/app.ts';
import { DeskTable } from '../support/desk-table.ts';
import { chooseFiles, documentFile, pictureFile } from '../support/files.ts';
import { LeadList } from '../support/lead-list.ts';
import { ProductCard } from '../support/product-card.ts';
import { addPicture, openLead } from './sale.ts';

async function moveOn(app: App, button: string, stage: string): Promise<void> {
  await app.button(button).click();
  await app.answer(`move this site to ${stage} stage?`, 'YES');
  await app.answer(`has been moved to ${stage} stage.`, 'OK');
}

export async function dispatch(app: App, siteId: string): Promise<void> {
  await openLead(app, siteId, 'Manufacturing');
  await app.step('Site Readiness Form').click();
  await answerAll(app);
  await addPicture(app, 'Upload Site Readiness Evidence', 'floor.png');
  await app.button('Submit Form').click();
  await app.answer('Site Readiness Form Submitted Successfully', 'OK');
  await app.step('Dispatch Instruction').click();
  await fillInstruction(app);
  await submit(app);
  await app.answer('Data Captured Successfully.', 'OK');
  await moveOn(app, 'Initiate Dispatch', 'dispatch');
}

export async function takeDelivery(app: App, siteId: string): Promise<void> {
  await openLead(app, siteId, 'Dispatch');
  await app.step('Assign a Carpenter').click();
  const carpenter = app.screen.getByRole('region', { name: 'Gurmeet Singh' });
  await app.field(`${format(new Date(), 'dd-MMM-yyyy')} (4th Slot)`, carpenter).check();
  await app.field('Visit Reason').selectOption('Installation');
  await app.field('Select Helper').selectOption('Balwant Rai');
  await app.field('Phase 1').check();
  await app.button('Submit').click();
  await app.answer('plan this visit for carpenter?', 'YES');
  await app.answer('Visit has been planned successfully.', 'OK');

  await app.step('Take Delivery').click();
  await app.field('Green').fill('7');
  await addPictures(app, 'boxes.png');
  await submit(app);
  await app.answer('Take Delivery Form Has Been Submitted Successfully.', 'OK');
  await app.idle();
  await app.pickDate('Expected Closure Date', day(9));
  await moveOn(app, 'Initiate Installation', 'installation phase 1');
}

export async function install(app: App, siteId: string): Promise<void> {
  await openLead(app, siteId, 'Installation Phase 1');
  await dateWork(app, 'Material Checking Done');
  await moveOn(app, 'Initiate Phase 2', 'installation phase 2');

  await openLead(app, siteId);
  await dateWork(
    app,
    'Base Unit Installation',
    'Wall Unit Installation',
    'Counter Top Fixing',
    'Kitchen Usable',
  );
  await app.step('New Miscellaneous Order').click();
  const product = new ProductCard(app, 1);
  await product.fill('Shutter');
  await product.attach('gap.png');
  await app.field('DI Address').check();
  await app.button('Submit').click();
  await app.answer('Misc Order Details Captured Successfully !', 'OK');
  await app.idle();
  await expect(app.button('Initiate Site Closure')).toBeDisabled();
}

export async function submitMiscOrder(app: App, siteId: string): Promise<void> {
  await app.button(siteId).click();
  await app.answer('Do you want to attempt the site?', 'YES');
  await app.button('Freeze order').click();
  await app.answer('You have made no changes to the form.', 'Yes');
  await app.answer('has freezed', 'OK');
  await app.idle();
  await new DeskTable(app).open(siteId);
  await app.button('Submit order').click();
  await app.answer('You have made no changes to the form.', 'Yes');
  await app.answer('was closed', 'OK');
}

export async function closeSite(app: App, siteId: string): Promise<void> {
  await openLead(app, siteId, 'Installation Phase 2');
  await moveOn(app, 'Initiate Site Closure', 'site closure');
  await app.idle();
  // A closed site disappears from its list. The last turn finds it among the favourites.
  await new LeadList(app).act(siteId, 'Add to favourites');

  await openLead(app, siteId);
  await app.step('Job Completion Form').click();
  await submitPaperJcf(app);
  await app.step('QC Form').click();
  await submitQcForm(app);
  await app.step('Plan a Site Visit').click();
  await app.button('Select Reason').click();
  for (const box of [...REQUIRED_VISITS, 'First Half']) await app.field(box).check();
  await app.pickDate('Schedule Site Visit Date', day(1));
  await app.button('Submit').click();
  await app.answer('Do you want to plan this visit?', 'YES');
  await app.answer('Visit has been planned', 'OK');

  const tiles = app.screen.locator('app-document-tile');
  await app.step('Upload Site Closure Images').click();
  for (const tab of ['INSIDE', 'OUTSIDE', 'WARRANTY CARD']) {
    await app.tab(tab).click();
    await expect(app.screen).toContainText('No images yet.');
    await chooseFiles(app.button('Choose files'), pictureFile('finished.png'));
    await expect(tiles).toHaveCount(1);
  }
  await app.button('Back').click();
  await app.step('Upload Other Site Closure Documents').click();
  await app.field('Select Type Of Documents').selectOption('QC checklist');
  await chooseFiles(app.button('Choose files'), documentFile('checks.pdf'));
  await expect(tiles).toHaveCount(2);
  await app.button('Back').click();

  await app.step('Installation Job Card').click();
  await submitJobCard(app);
  await app.button('Close Site').click();
  await app.answer('Do you want to close this site?', 'YES');
  await app.answer('The lead has been closed successfully.', 'OK');
}
