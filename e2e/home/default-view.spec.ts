import { expect, inBothForms, test } from '../support/test.ts';

const SCREEN = 'LeadDefaultDetailPage';

inBothForms(() => {
  test('a closed lead can be read, and its route opened, with one load', async ({ app, backend }) => {
    const lead = backend.addLead({
      CURRENT_STAGE: 'CLOSED',
      CUSTOMER_NAME: 'Venkataraman Subrahmanyam',
      CRM_LEAD_NUMBER: '',
      COMPLETE_SITE_ADDRESS_LOCATION_URL: 'https://maps.example.com/?ll=18.52,73.85',
    });
    await app.signIn('DESIGNER');
    await app.openLead(SCREEN, lead);
    await expect(app.screen.getByRole('heading', { level: 1 })).toHaveText('Venkataraman Subrahmanyam');
    await expect(app.screen.locator('add-note-content')).toBeVisible();
    await expect(app.screen.getByRole('textbox')).toHaveCount(0);

    await app.tab('Site History').click();
    await expect(app.screen).toContainText('Site Closure Documents');

    await app.tab('View Details').click();
    await expect(app.screen).toContainText(/CRM ID\s*N\/A\s*Dealer Name\s*Shree Modular Kitchens/);
    await app.screen.getByRole('button', { name: 'll=18.52,73.85' }).click();
    await app.expectScreen('SiteDirectionPage');
    await app.button('Back').click();
    await expect(app.screen).toContainText('Complete Site Addrss');
    expect(backend.sent('get_site')).toHaveLength(1);
  });
});

test('neither a failed load nor a site without a location breaks the screen', async ({ app, backend }) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'CLOSED', COMPLETE_SITE_ADDRESS_LOCATION_URL: 'NA' });
  await app.signIn('DESIGNER');
  backend.answerNext('get_site', { SUCCESS: 0, USER_DATA: [lead] });
  await app.openLead(SCREEN, lead);
  await app.tab('Site History').click();
  await expect(app.screen).toContainText('This lead could not be loaded.');

  await app.tab('View Details').click();
  await app.button('Try again').click();
  await app.button('NA').click();
  await app.expectToast('No location has been recorded for this site.');
  await app.expectScreen(SCREEN);
});

test('an overview leads on to where the lead is worked on', async ({ app, backend }) => {
  await app.signIn('OLD_ZAZA_DESIGNER');
  await app.openLead(SCREEN, backend.addLead({ CURRENT_STAGE: 'HO_TECH_CHECK' }));
  await app.button('Open Ho Tech Check').click();
  await app.expectScreen('HoTechCheckDetailPage');

  await app.openLead('LeadCaptureDetailPage', backend.addLead());
  await app.button('Open Quotation').click();
  await app.expectScreen('LeadQuotationDetailPage');
  await expect(app.button('Save')).toBeEnabled();
});
