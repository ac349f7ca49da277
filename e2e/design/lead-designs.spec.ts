import { addProject } from '../../backend/areas/design/design-projects.ts';
import { expireTokens } from '../../backend/areas/design/platform-tokens.ts';
import { changeLead } from '../../backend/store/leads.ts';
import type { LeadInfo, Stage } from '../../src/services/records/leads/lead.ts';
import { addPlans } from '../support/design-cards.ts';
import { chooseFiles, documentFile, linkOpenedBy, pictureFile } from '../support/files.ts';
import { PlannerFrame, submitQuotation } from '../support/planner.ts';
import { expect, inBothForms, test } from '../support/test.ts';
import { leadWithPlans, LIST, openDesigns } from './lead-designs.ts';

const FINALIZE = 'Click to finalized this design';

inBothForms((isPhone) => {
  test('a designer renames, finalizes, unlocks and deletes designs', async ({ app, backend }) => {
    const lead = leadWithPlans(backend, 1);
    const chosen = addProject(backend.store, lead, { name: 'Add a Design', isLocked: 1, imageUrl: 'a.JPG' });
    const cards = await openDesigns(app, lead);
    await expect(cards.all).toHaveCount(2);
    await expect(cards.card('Add a Design').locator('img')).toHaveCount(0);
    await expect(app.button('From scratch')).toHaveCount(isPhone ? 0 : 1);

    await cards.tap('Add a Design');
    await app.field('Design name', app.dialog).fill('Walnut');
    await app.button('Update', app.dialog).click();
    await cards.press('Walnut', FINALIZE);
    await app.answer('Design Name : Walnut', 'YES');
    await app.expectToast('Walnut design finalized successfully.');
    expect(backend.lead(lead.SITE_ID)).toMatchObject({
      PROJECT_ID: chosen.id,
      PROJECT_APP_DISTRIBUTION: 'Nestil',
    });
    backend.failNext('update_zivav_lead', '');
    await cards.press('Walnut', 'Finalized design');
    await app.expectToast('Something went wrong. Please try again.');
    await cards.press('Walnut', 'Finalized design');
    await app.expectToast('Walnut is already finalized.');

    await cards.choose('Walnut', 'Unlock project');
    await app.expectToast('Design Walnut Unlocked successfully.');
    await expect(cards.mark('Walnut', 'Project is Unlocked')).toBeVisible();

    await cards.press('Walnut', 'Delete design');
    await app.expectToast("Finalized design can't be deleted.!");
    await cards.press('Plan 1', 'Delete design');
    await app.answer('Design Name - Plan 1', 'YES');
    await app.expectToast('Design Plan 1 deleted successfully.');
    await expect(cards.all).toHaveCount(1);
  });

  test('a design is copied to another lead, and gives its ETO workbook', async ({ app, backend, page }) => {
    const other = leadWithPlans(backend, 0);
    const cards = await openDesigns(app, leadWithPlans(backend, 1));
    await cards.choose('Plan 1', 'Copy design to another lead');
    await app.field('Site ID', app.dialog).fill(other.SITE_ID);
    await app.field('Dealer code', app.dialog).fill('DL001');
    await app.answer('valid site id', 'Submit');
    await app.answer('before copying', 'Copy');
    await app.answer('For copied project', 'OK');
    expect((await backend.lastSent('copy')).body).toMatchObject({ customerInfo: { leadID: other.SITE_ID } });

    await cards.choose('Plan 1', 'ETO Quotation');
    const { USERNAME, password } = backend.user('DESIGNER');
    await app.field('User ID', app.dialog).fill(USERNAME);
    await app.field('Password', app.dialog).fill(password);
    const download = isPhone ? undefined : page.waitForEvent('download');
    await app.answer('ETO Quotation', 'Submit');
    await backend.lastSent('etojson');
    if (download) expect((await download).suggestedFilename()).toMatch(/\.xlsx$/);
  });

  test('files and photos are filed, opened and deleted, also without a dealer code', async ({
    app,
    backend,
  }) => {
    const lead = leadWithPlans(backend, 1, { AGENT_CODE: 'DL002' });
    await app.signIn();
    await app.open('LeadDesignsPage', { param: lead.SITE_ID, param1: 'HISTORY1' });
    await (isPhone ? app.swipe('left') : app.tab('OL Document').click());
    await expect(app.button('DriveLink Process PDF')).toBeEnabled();

    const tiles = app.screen.locator('app-document-tile');
    await chooseFiles(app.button('Choose files'), documentFile('survey.pdf'));
    await expect(tiles).toHaveText([/ISM Copy/]);
    await chooseFiles(app.button('Take a photo'), pictureFile('wall.png'));
    await expect(tiles).toHaveCount(2);
    expect((await backend.lastSent('ADD_COMMENT2')).body).toMatchObject({
      COMMENT_DETAILS: { COMMNENTED_BY: 'DL002' },
    });

    const survey = tiles.filter({ hasText: 'survey' });
    expect(await linkOpenedBy(survey.getByRole('button', { name: /^Open/ }))).toContain('survey');
    await survey.getByRole('button', { name: /^Remove/ }).click();
    await app.answer('delete the image', 'YES');
    await expect(tiles).toHaveCount(1);
  });
});

test("the customer's quotation has what a colleague has corrected meanwhile", async ({ app, backend }) => {
  const lead = leadWithPlans(backend, 1);
  const cards = await openDesigns(app, lead);
  await cards.press('Plan 1', 'Download quotation');
  await expect(app.page.getByRole('dialog', { name: 'Quotation' })).toBeVisible();
  changeLead(backend.store, backend.user('ADMIN'), lead.SITE_ID, { CUSTOMER_NAME: 'Corrected' });
  await submitQuotation(app);
  expect((await backend.lastSent('quotation/zivav/pdf')).body).toMatchObject({
    clientInfo: { name: 'Corrected' },
  });
});

test('a drive link that could not be filed comes back as it was typed', async ({ app, backend, page }) => {
  await openDesigns(app, leadWithPlans(backend, 0));
  await app.tab('OL Document').click();
  await app.button('Drive link').click();
  await page.getByPlaceholder('Enter drivelink').fill('https://drive.example/folder');
  await page.getByPlaceholder('Enter a name to display for link').fill('Bulk');
  backend.refuseNext('ADD_COMMENT2', 'Busy');
  await app.button('Submit', app.dialog).click();
  await app.expectToast('Busy');
  await app.answer('bulk files', 'Submit');
  expect(await linkOpenedBy(app.screen.getByRole('button', { name: 'Open Bulk' }))).toBe(
    'https://drive.example/folder',
  );
});

test('every design can be reached, and an emptied last page gives way', async ({ app, backend }) => {
  const lead = leadWithPlans(backend, 15);
  const cards = await openDesigns(app, lead);
  await expect(cards.all).toHaveCount(7);
  await app.button('Page 3').click();
  await cards.press('Plan 15', 'Delete design');
  await app.answer('Plan 15', 'YES');
  await expect(cards.card('Plan 14')).toBeVisible();
  await expect(app.button('Page 2')).toHaveAttribute('aria-current', 'page');
  await expect(app.button('Page 3')).toHaveCount(0);
  await expect(app.button('From scratch')).toBeVisible();
  expect((await backend.lastSent(LIST)).query).toEqual({
    pageNumber: '1',
    limit: '7',
    customerId: lead.SITE_ID,
  });
});

test.describe('on a phone', () => {
  test.use({ platform: 'android' });

  test('full-home designs keep their refusals past the end of their list', async ({ app, backend }) => {
    const lead = leadWithPlans(backend, 9, { SOURCE_OF_LEAD: 'ZOREZ' });
    const cards = await openDesigns(app, lead);
    await cards.scrollTo(9);
    await app.screen.locator('app-paging').scrollIntoViewIfNeeded();
    await expect(app.screen).toContainText('No More Data Available...');
    expect(backend.sent(LIST).map(({ query }) => query.isZorezLead)).toEqual(['true', 'true', 'true']);
    await cards.press('Plan 9', 'Delete design');
    await app.expectToast('Full Home designs cannot be deleted from Zivav app.Please use Kalto app.!!');
  });
});

test('a lead of the brand without full-home designs shows its ordinary ones', async ({ app, backend }) => {
  const lead = leadWithPlans(backend, 0, { CREATED_BY: 'P1006', SOURCE_OF_LEAD: 'ZOREZ' });
  addPlans(backend, lead, 7, { lob: 'ZIVAV' });
  const cards = await openDesigns(app, lead, 'ZOREZ_DESIGNER');
  await expect(app.button('From scratch')).toBeVisible();
  await expect(app.screen.locator('app-pager')).toHaveCount(0);
  await cards.choose('Plan 1', 'Lock project');
  await app.expectToast('Design Plan 1 Locked successfully.');
  await expect(cards.mark('Plan 1', 'Project is Locked')).toBeVisible();
});

test('store staff see the finalized design alone, without marks', async ({ app, backend }) => {
  const lead = leadWithPlans(backend, 2, { ZOREZ_UNIT_TYPE: '', IS_QUENTA: true });
  addProject(backend.store, lead, { name: 'Chosen', isFinalized: true });
  const cards = await openDesigns(app, lead, 'ZOREZ_CVT', 'ZOREZ_CVT');
  await expect(cards.all).toHaveText([/Chosen/]);
  await expect(app.screen.locator('app-page-header .badge')).toHaveText(['N/A', 'QUENTA']);
  await expect(cards.mark('Chosen', 'Finalized design')).toHaveCount(0);
  await expect((await cards.openMenu('Chosen')).getByRole('button')).toHaveText([
    'Download 2D Report',
    'Show Tech check error and BOM',
    'Copy design to another lead',
    'ETO Quotation',
  ]);
});

test('a new lead of an RM has its documents once site photos are filed', async ({ app, backend }) => {
  const lead = backend.addLead({ CREATED_BY: 'P1005' });
  await app.signIn('RM');
  await app.openLead('LeadQuotationDetailPage', lead, { sourceOfLead: lead.SOURCE_OF_LEAD });
  const step = app.screen.locator('button.card', { hasText: 'Documents' });
  await expect(step).toContainText('Please Upload');
  await step.click();
  await app.tab('OL Document').click();
  await expect(app.field('Document Type')).toHaveValue('Site Photos');
  await chooseFiles(app.button('Choose files'), pictureFile('site.png'));
  await app.expectToast('Document Added Successfully.');
  await app.button('Back').click();
  await expect(step).not.toContainText(/Please Upload|Checking/);
});

test('finalizing tells which half failed, and the next try makes up for it', async ({ app, backend }) => {
  const cards = await openDesigns(app, leadWithPlans(backend, 1));
  const failures: [() => void, string][] = [
    [
      () => backend.refuseNext('update_zivav_lead', ''),
      'Failed to finalize current design,Please try again later!',
    ],
    [
      () => backend.failNext('update_zivav_lead', 'Busy'),
      'Internal Server Error while updating finalized project details.Busy',
    ],
    [
      () => backend.answerNext('finalize', { status: false }),
      'Unable to finalize current design,Please try again later!',
    ],
    [() => undefined, 'Plan 1 design finalized successfully.'],
  ];
  for (const [prepare, toast] of failures) {
    prepare();
    await cards.press('Plan 1', FINALIZE);
    await app.answer('finalize this design', 'YES');
    await app.expectToast(toast);
  }
  expect(backend.sent('finalize')).toHaveLength(2);
});

test('a design that only the lead has lost can be finalized again', async ({ app, backend }) => {
  const lead = leadWithPlans(backend, 1);
  const { id } = addProject(backend.store, lead, { name: 'Chosen', isFinalized: true });
  const cards = await openDesigns(app, lead);
  backend.answerNext('finalize', { status: false });
  await cards.press('Plan 1', FINALIZE);
  await app.answer('Design Name : Plan 1', 'YES');
  await app.expectToast('Unable to finalize current design,Please try again later!');

  await cards.press('Chosen', 'Finalized design');
  await app.answer('Design Name : Chosen', 'YES');
  await app.expectToast('Chosen design finalized successfully.');
  expect(backend.lead(lead.SITE_ID)?.PROJECT_ID).toBe(id);
});

test('a design is changed only while its lead is where the designer saw it', async ({ app, backend }) => {
  const lead = leadWithPlans(backend, 2);
  addProject(backend.store, lead, { name: 'Chosen', isFinalized: true });
  const cards = await openDesigns(app, lead);
  const colleague = backend.user('ADMIN');
  const moveTo = (CURRENT_STAGE: Stage) =>
    changeLead(backend.store, colleague, lead.SITE_ID, { CURRENT_STAGE });

  moveTo('BOOK_KITCHEN');
  await cards.press('Plan 1', 'Delete design');
  await app.answer('Design Name - Plan 1', 'YES');
  await app.expectToast('This lead has moved on');
  await expect(cards.card('Plan 1')).toBeVisible();

  // By now the screen shows the lead's new stage, so the next try succeeds.
  await cards.press('Plan 1', 'Delete design');
  await app.answer('Design Name - Plan 1', 'YES');
  await expect(cards.card('Plan 1')).toHaveCount(0);

  await cards.press('Chosen', 'View design in 3D');
  const planner = new PlannerFrame(app);
  await planner.setup();
  moveTo('HO_TECH_CHECK');
  await planner.page.getByRole('button', { name: 'Save', exact: true }).dblclick();
  await app.expectToast('This lead has moved on');
  await app.idle();
  expect(backend.sent('quotation/bom')).toEqual([]);
  // After this one warning, the design can be saved all the same, so that the drawing isn't lost.
  await planner.press('Save');
  await expect(planner.status).toHaveText('Saved');
  await planner.press('Close');
  await app.expectScreen('LeadDesignsPage');
});

test('a booked design can be saved as before once its lead is back from the tech check', async ({
  app,
  backend,
}) => {
  const lead = leadWithPlans(backend, 0, { CURRENT_STAGE: 'BOOK_KITCHEN' });
  const design = addProject(backend.store, lead, { name: 'Chosen', isFinalized: true });
  const cards = await openDesigns(app, lead);
  const handTo = (OWNER?: string, OWNER_GROUP = OWNER) =>
    changeLead(backend.store, backend.user('ADMIN'), lead.SITE_ID, { OWNER, OWNER_GROUP });
  await cards.press('Chosen', 'View design in 3D');
  const planner = new PlannerFrame(app);
  await planner.setup();
  handTo('TC');
  await planner.press('Save');
  await app.expectToast('Your entry was not saved.');
  await app.idle();
  handTo(lead.OWNER, lead.OWNER_GROUP);
  await planner.press('Save');
  await expect(planner.status).toHaveText('Saved');

  await app.idle();
  handTo('TC');
  await planner.page.getByLabel('Design name').fill('During the second check');
  await planner.press('Save');
  await app.expectToast('It is with the tech-check desk now.');
  await app.idle();
  expect(design.name).toBe('Chosen');
});

test('a finalized design that is locked, or with the design centre, is saved at no try', async ({
  app,
  backend,
}) => {
  const lead = leadWithPlans(backend, 0);
  const design = addProject(backend.store, lead, { name: 'Chosen', isFinalized: true });
  const cards = await openDesigns(app, lead);
  const change = (fields: Partial<LeadInfo>) =>
    changeLead(backend.store, backend.user('ADMIN'), lead.SITE_ID, fields);
  const planner = new PlannerFrame(app);
  const refuses = async (toast: string) => {
    await planner.press('Save');
    await app.expectToast(toast);
    await app.settle();
  };

  await cards.press('Chosen', 'View design in 3D');
  await planner.setup();
  change({ LAST_UPDATE_ACTIVITY: 'TECH_CHECK_APPROVED' });
  design.isLocked = true;
  await refuses('Project is locked.');
  design.isLocked = false;
  change({ OWNER: 'DC', OWNER_GROUP: 'DC' });
  for (let tries = 0; tries < 2; tries++) await refuses('It is with the design centre now.');

  change({ OWNER: lead.AGENT_CODE, OWNER_GROUP: 'DESIGNER', CURRENT_STAGE: 'BOOK_KITCHEN' });
  await refuses('It is in "Book Kitchen" now.');
  design.isLocked = true;
  await refuses('Project is locked.');
  expect(backend.sent('quotation/bom')).toEqual([]);
});

test('a lead or a list that could not be read can be tried again', async ({ app, backend }) => {
  backend.failNext('get_site');
  const cards = await openDesigns(app, leadWithPlans(backend, 1));
  backend.failNext(LIST);
  await app.button('Try again').click();
  await app.expectToast('Unexpected errror occured please try again later!');
  await expect(app.button('From scratch')).toHaveCount(0);
  await app.button('Try again').click();
  await expect(cards.all).toHaveCount(1);

  await app.tab('OL Document').click();
  expireTokens(backend.store, 'access');
  await app.tab('Lead Designs').click();
  await app.expectToast('Access token refreshed,Please try again!');
  await expect(cards.all).toHaveCount(1);
  await app.button('Try again').click();
  await expect(app.button('Try again')).toHaveCount(0);
});
