import { seedJobForms } from '../../backend/areas/installation/job-forms.ts';
import { seedPastCarpenterVisit } from '../../backend/areas/installation/seed.ts';
import { seedImageList } from '../../backend/seed/pictures.ts';
import { changeLead } from '../../backend/store/leads.ts';
import type { App } from '../support/app.ts';
import { documentFile, PictureList } from '../support/files.ts';
import { expect, inBothForms, test } from '../support/test.ts';

const DETAIL = 'ServiceDetailPage';
const FEEDBACK = 'Upload Service Feedback Form';
const APPROVAL = 'Please upload approval mail for Non Service';

async function closeService(app: App): Promise<void> {
  await app.button('Close Service').click();
  await app.answer('Do you want to close this service?', 'YES');
}

inBothForms(() => {
  test('a service that is taken needs a carpenter and the feedback form', async ({ app, backend, list }) => {
    const lead = backend.addLead({ CURRENT_STAGE: 'IN_SERVICE' });
    seedJobForms(backend.store, lead);
    await app.signIn('SUPERVISOR');
    await app.openFromMenu('Service');
    await list.open(lead.SITE_ID);
    const feedback = new PictureList(app, FEEDBACK);
    await feedback.choose(documentFile('feedback.pdf'));
    await expect(feedback.tiles).toHaveCount(1);
    await app.field('Service Remarks').fill(' Hinges\noiled ');
    await expect(app.button('Close Service')).toBeDisabled();

    for (const [step, screen] of [
      ['New Miscellaneous Service Order', 'CreateMiscOrderPage'],
      ['Past Miscellaneous Service Order', 'MiscOrderListPage'],
      ['Installation Job Card', 'InstallationJobCardPage'],
      ['QC Form', 'QualityCheckPage'],
    ] as const) {
      await app.step(step).click();
      await app.expectScreen(screen, { leadId: lead.SITE_ID, dealerCode: 'DL001', from: 'service' });
      await app.button('Back').click();
      await app.expectScreen(DETAIL);
    }

    await app.step('Assign a Carpenter').click();
    const carpenter = app.screen.getByRole('region', { name: 'Gurmeet Singh' });
    await app.button('Next week', carpenter).click();
    await app.settle();
    await carpenter
      .getByRole('checkbox', { name: /1st Slot/, disabled: false })
      .last()
      .check();
    await app.field('Visit Reason').selectOption('Service');
    await app.field('Select Helper').selectOption('Balwant Rai');
    await app.button('Submit').click();
    await app.answer('Do you want to plan this visit for carpenter?', 'YES');
    await app.answer(/successfully/i, 'OK');
    await expect(app.step('Assign a Carpenter')).toContainText('Gurmeet Singh');

    await closeService(app);
    await app.answer('The service has been closed successfully.', 'OK');
    await app.expectScreen('ServiceListPage');
    expect((await backend.lastSent('update_site')).body).toMatchObject({
      CURRENT_STAGE: 'CLOSED_SERVICE',
      LAST_UPDATE_ACTIVITY: 'CLOSED_SERVICE',
      OWNER_GROUP: lead.OWNER_GROUP,
      IS_CLIENT_WILLING_TO_TAKE_SERVICE: 'Yes',
      SERVICE_CLOSED_REMARKS: 'Hinges oiled',
    });
  });

  test('a closed favourite declines the service with a reason and a stored mail', async ({
    app,
    backend,
    list,
  }) => {
    const lead = backend.addLead({ CURRENT_STAGE: 'CLOSED' });
    seedImageList(backend.store, lead, 'SERVICE_FEEDBACK', ['floor-plan']);
    backend.store.favourites.push({ userId: 'P1002', siteId: lead.SITE_ID });
    await app.signIn('SUPERVISOR');
    await app.openFromMenu('My Favourites');
    await list.open(lead.SITE_ID);
    await app.field('No').check();
    const approval = new PictureList(app, APPROVAL);
    await expect(approval.card).toContainText('No files yet.');
    await app.field('Add Reason for Non-Service').fill(' Moved\nabroad ');
    backend.refuseNext('POST image_uploaded', 'No room');
    await approval.choose(documentFile('mail.pdf'));
    await app.expectToast('No room');
    await expect(app.button('Close Service')).toBeDisabled();

    await approval.choose(documentFile('mail.pdf'));
    await expect(approval.tiles).toHaveCount(1);
    expect((await backend.lastSent('POST image_uploaded')).body.IMAGE_EVENT_TYPE).toBe(
      'NON_SERVICE_APPROVAL_DOCUMENT',
    );
    await app.field('Add Reason for Non-Service').fill('  ');
    await expect(app.button('Close Service')).toBeDisabled();
    await app.field('Add Reason for Non-Service').fill(' Moved\nabroad ');
    backend.refuseNext('update_site', 'The site is locked');
    await closeService(app);
    await app.expectToast('The site is locked');
    await closeService(app);
    await app.answer('The service has been closed successfully.', 'OK');
    expect((await backend.lastSent('update_site')).body).toMatchObject({
      IS_CLIENT_WILLING_TO_TAKE_SERVICE: 'No',
      SERVICE_CLOSED_REMARKS: ' Moved abroad ',
    });
  });
});

test('an earlier carpenter counts once that is known, and the last file is needed', async ({
  app,
  backend,
}) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'IN_SERVICE' });
  seedPastCarpenterVisit(backend.store, lead);
  seedImageList(backend.store, lead, 'SERVICE_FEEDBACK', ['floor-plan']);
  await app.signIn('SUPERVISOR');
  backend.failNext('getvisit_planned');
  await app.openLead(DETAIL, lead);
  const feedback = new PictureList(app, FEEDBACK);
  await expect(feedback.tiles).toHaveCount(1);
  await expect(app.button('Close Service')).toBeDisabled();
  await app.step('Assign a Carpenter').click();
  backend.failNext('update_site');
  await closeService(app);
  expect((await backend.lastSent('update_site')).body.SERVICE_CLOSED_REMARKS).toBe('N/A');

  await feedback.remove('floor-plan');
  await app.answer('Are you sure you want to delete the image?', 'YES');
  await app.expectToast('Document Deleted Successfully.');
  await expect(app.button('Close Service')).toBeDisabled();
});

test("what a colleague's closing has overtaken doesn't look like what is stored", async ({
  app,
  backend,
}) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'IN_SERVICE' });
  seedImageList(backend.store, lead, 'NON_SERVICE_APPROVAL_DOCUMENT', ['floor-plan']);
  await app.signIn('SUPERVISOR');
  await app.openLead(DETAIL, lead);
  await app.field('No').check();
  await app.field('Add Reason for Non-Service').fill('Moved abroad');
  changeLead(backend.store, backend.user('SUPERVISOR'), lead.SITE_ID, { CURRENT_STAGE: 'CLOSED_SERVICE' });
  await closeService(app);
  await app.expectToast('Your entry was not saved.');
  await expect(app.screen.locator('app-too-late')).toContainText('Moved abroad');
  await expect(app.field('Add Reason for Non-Service')).toHaveValue('');
});

test('a designer only looks at the service', async ({ app, backend }) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'IN_SERVICE' });
  seedImageList(backend.store, lead, 'NON_SERVICE_APPROVAL_DOCUMENT', ['floor-plan']);
  await app.signIn('DESIGNER');
  await app.openLead(DETAIL, lead);
  await expect(app.step('Assign a Carpenter')).toBeDisabled();
  await expect(app.step('New Miscellaneous Service Order')).toBeDisabled();
  await expect(app.step('QC Form')).toBeEnabled();
  await app.field('No').check();
  await expect(new PictureList(app, APPROVAL).card.getByRole('button')).toHaveText([/floor-plan/]);
  await expect(app.field('Add Reason for Non-Service')).toBeDisabled();
  await expect(app.button('Close Service')).toHaveCount(0);
});
