import { addProject } from '../../backend/areas/design/design-projects.ts';
import { addOtherDocument, DOCUMENT_KINDS } from '../../backend/areas/lead-capture/lead-quotation.ts';
import { day } from '../../backend/dates.ts';
import type { LeadInfo } from '../../src/services/records/leads/lead.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { DesignCards } from '../support/design-cards.ts';
import { expect, inBothForms, test } from '../support/test.ts';

const SCREEN = 'LeadQuotationDetailPage';

const step = (app: App, name: string) => app.screen.getByRole('button', { name });
const signIn = (app: App, designation = 'ZOREZ_DESIGNER') => app.signIn(designation);

/** Adds a lead of the brand's designer that is ready for "Book Now", unless `fields` say otherwise. */
function quotedLead(backend: Backend, fields: Partial<LeadInfo> = {}, kinds = DOCUMENT_KINDS) {
  const lead = backend.addLead({
    CREATED_BY: 'P1006',
    PROJECT_TYPE: 'Full Home',
    TYPE_OF_ORDER: 'Standard',
    KITCHEN_READY_DATE_FORMATED: day(30),
    BOOKING_AMOUNT: 300000,
    INSTALLATION_AMOUNT: 20000,
    TOTAL_SITE_VALUE: 320000,
    COMPLETE_SITE_ADDRESS_YN: 'YES',
    ...fields,
  });
  for (const kind of kinds) addOtherDocument(backend.store, lead, kind);
  return { lead, design: addProject(backend.store, lead, { name: 'Sea <b>view</b>', isFinalized: true }) };
}

async function bookNow(app: App) {
  await app.button('Book Now').click();
  await app.answer('Project Name : Sea <b>view</b> is finalized.', 'YES');
}

inBothForms(() => {
  test('a brand designer takes a lead from the list to D&O approval', async ({ app, backend, list }) => {
    const { lead, design } = quotedLead(backend, {
      TYPE_OF_ORDER: '',
      KITCHEN_READY_DATE_FORMATED: '',
      BOOKING_AMOUNT: '',
      INSTALLATION_AMOUNT: '',
      TOTAL_SITE_VALUE: '',
      COMPLETE_SITE_ADDRESS_YN: 'NO',
    });
    await signIn(app);
    await list.open(lead.SITE_ID);

    await step(app, 'Complete Site Address').click();
    await app.expectScreen('SiteAddressPage');
    for (const label of ['Address Line 1', 'Address Line 2', 'Near By Landmark', 'City'])
      await app.field(label).fill('Aundh');
    await app.field('Floor Number').fill('2');
    await app.field('State').selectOption('Maharashtra');
    await app.field('Pincode').fill('411007');
    await app.button('Submit').click();
    await expect(step(app, 'Complete Site Address')).toContainText('Maharashtra 411007');

    await app.field('Non-Standard').check();
    await app.pickDate('Expected Site Ready Date', day(10));
    await app.field('Material Amount').fill('450000');
    await app.field('Installation Amount').fill('25000.50');
    await expect(app.screen).toContainText('₹ 4,75,000.50');
    await expect(step(app, 'Documents')).toContainText('Completed');
    await expect(app.button('Book Now')).toBeDisabled();
    await app.button('Save').click();
    await app.expectToast('Data Saved Successfully.');

    await bookNow(app);
    await app.answer('The lead has been moved to D&O stage.', 'OK');
    await app.expectScreen('DnoApprovalListPage');
    await expect(list.row(lead.SITE_ID)).toBeVisible();
    expect(design.isLocked).toBe(true);
    expect(backend.lead(lead.SITE_ID)).toMatchObject({
      TYPE_OF_ORDER: 'Non-Standard',
      KITCHEN_READY_DATE: day(10),
      TOTAL_SITE_VALUE: 475000.5,
    });
    expect((await backend.lastSent('createnotification')).body).toMatchObject({
      SITE_ID: lead.SITE_ID,
      CURRENT_STAGE: 'D&O_APPROVAL',
      NOTIFICATION_SENT_TO_DESIGNATION: 'DNO',
      LAST_ACTION_PERFORMED: 'Site sent for D&O Approval',
    });
    expect(backend.sent('createnotification')).toHaveLength(1);
  });

  test('an RM user quotes and closes the second lead of the list', async ({ app, backend, list }) => {
    await signIn(app, 'RM');
    await list.rows.nth(1).click();
    await expect(step(app, 'Documents')).toContainText('Completed');
    await expect(app.field('Project Type')).toHaveCount(0);
    await expect(app.button('Book Now')).toHaveCount(0);

    await app.field('Material Amount').fill('0');
    await app.field('Installation Amount').fill('9000');
    await expect(app.button('Close Site')).toBeDisabled();
    await app.button('Save').click();
    await app.button('Edit amounts').click();
    await app.field('Material Amount').fill('120000');
    await app.button('Close Site').click();
    await app.answer('Do you want to close the site Now?', 'YES');
    await app.answer('The lead has been closed successfully.', 'OK');

    await app.expectScreen('LeadCaptureListPage');
    await expect(list.rows).toHaveCount(5);
    expect(backend.sent('update_rm_site').map(({ body }) => body)).toMatchObject([
      { CURRENT_STAGE: 'LEAD_CREATION', BOOKING_AMOUNT: 0, TOTAL_SITE_VALUE: 9000 },
      { CURRENT_STAGE: 'CLOSED', TOTAL_SITE_VALUE: 129000 },
    ]);
    expect(backend.sent('createnotification')).toEqual([]);
  });
});

for (const designation of ['ZOREZ_DESIGNER', 'OLD_ZAZA_DESIGNER']) {
  test(`the first lead of the ${designation} is ready to book`, async ({ app, list }) => {
    await signIn(app, designation);
    if (designation === 'OLD_ZAZA_DESIGNER') await app.openFromMenu('Lead Capture');
    await list.rows.first().click();
    await expect(app.button('Book Now')).toBeEnabled();
  });
}

test('the documents keep their note while they are looked up again', async ({ app, backend }) => {
  const { lead } = quotedLead(backend);
  await signIn(app);
  await app.openLead(SCREEN, lead);
  await expect(step(app, 'Documents')).toContainText('Completed');
  const release = backend.holdNext('GET api/projects');
  await app.button('Save').click();
  await expect(step(app, 'Documents')).toContainText('Checking…');
  await expect(step(app, 'Documents')).toContainText('All mandatory documents are uploaded.');
  release();
});

test("opened with its id alone, a lead's own source and the user's dealer are used", async ({
  app,
  backend,
}) => {
  const { lead } = quotedLead(backend);
  await signIn(app);
  await app.open(SCREEN, { leadId: lead.SITE_ID });
  await bookNow(app);

  expect((await backend.lastSent('update_site')).body).toMatchObject({ AGENT_CODE: 'DL001' });
  expect(backend.sent('GET api/projects').map(({ query }) => query.isZorezLead)).toEqual(['true', 'true']);
});

test('a small order counts once saved, and is booked without question or lock', async ({ app, backend }) => {
  const { lead, design } = quotedLead(backend, { KITCHEN_READY_DATE_FORMATED: day(-1) }, []);
  await signIn(app);
  await app.openLead(SCREEN, lead);
  await app.field('Project Type').selectOption('Small Order');
  await expect(step(app, 'Documents')).toContainText('Please Upload ISM Copy!');
  await expect(app.button('Book Now')).toBeDisabled();

  await app.button('Save').click();
  await expect(step(app, 'Documents')).toHaveCount(0);
  await expect(app.field('Type Of Order')).toHaveCount(0);
  await app.button('Book Now').click();
  await app.expectToast('Expected ready date cannot be past date.');

  await app.pickDate('Expected Site Ready Date', day());
  await app.button('Book Now').click();
  await app.answer('The lead has been moved to D&O stage.', 'OK');
  expect(design.isLocked).toBe(false);
});

test('amounts are saved as they were typed, and mistyped ones not at all', async ({ app, backend, page }) => {
  const { lead } = quotedLead(backend);
  await signIn(app);
  await app.openLead(SCREEN, lead);
  await app.button('Edit amounts').click();
  const material = app.field('Material Amount');

  for (const text of ['-5', '4.5 lakh']) {
    await material.fill(text);
    await expect(material).toHaveAccessibleDescription('Please Enter Valid Amount.');
    await expect(app.button('Book Now')).toBeDisabled();
    await app.button('Save').click();
    await app.expectToast('Please Enter Valid Amount.');
    await app.pressBack();
    await expect(app.toasts).not.toContainText('Please Enter Valid Amount.');
  }

  await material.clear();
  await material.pressSequentially('450000.05');
  await material.hover();
  await page.mouse.wheel(0, 100);
  await app.button('Save').click();
  await app.expectToast('Data Saved Successfully.');
  expect(backend.sent('update_site').map(({ body }) => body)).toMatchObject([{ BOOKING_AMOUNT: 450000.05 }]);
});

test('"Try again" fetches the design along with the lead', async ({ app, backend }) => {
  const { lead } = quotedLead(backend);
  await signIn(app);
  backend.failNext('get_site');
  backend.failNext('GET api/projects');
  await app.openLead(SCREEN, lead, { sourceOfLead: 'ZOREZ' });
  await app.expectToast('while fetching project details');

  await app.button('Try again').click();
  await expect(app.button('Book Now')).toBeEnabled();
});

test('a booking goes only as far as each service lets it', async ({ app, backend }) => {
  const { lead, design } = quotedLead(backend);
  await signIn(app);
  await app.openLead(SCREEN, lead);

  backend.answerNext(`${design.id}/lock`, { status: false });
  await bookNow(app);
  await app.expectToast('Unexpected errror occured while locking design');
  backend.failNext('GET api/projects');
  await bookNow(app);
  await app.expectToast('Unable to fetch finalized design.');
  expect(backend.sent('update_site')).toEqual([]);

  backend.refuseNext('update_site', 'The dealer is blocked');
  await bookNow(app);
  await app.expectToast('The dealer is blocked');
  expect(backend.sent('createnotification')).toEqual([]);
  expect(design.isLocked).toBe(false);

  backend.failNext('createnotification', 'Nobody to notify');
  await bookNow(app);
  await app.expectToast('Saved, but the others could not be notified.');
  await app.answer('The lead has been moved to D&O stage.', 'OK');
  await app.expectScreen('DnoApprovalListPage');
});

for (const operation of ['GET api/projects', 'GET_COMMENT2']) {
  test(`a failed ${operation} keeps the lead from being booked`, async ({ app, backend }) => {
    const { lead } = quotedLead(backend);
    await signIn(app);
    backend.failNext(operation);
    await app.openLead(SCREEN, lead, { sourceOfLead: 'ZOREZ' });

    await expect(step(app, 'Documents')).toContainText('Try again');
    await expect(app.button('Book Now')).toBeDisabled();
    await step(app, 'Documents').click();
    await expect(app.button('Book Now')).toBeEnabled();
  });
}

test('the documents are checked again on return, and a pending change is asked about first', async ({
  app,
  backend,
}) => {
  const { lead } = quotedLead(backend, {}, ['ISM Copy', 'Site Photos']);
  await signIn(app);
  await app.openLead(SCREEN, lead, { sourceOfLead: 'ZOREZ' });
  await expect(step(app, 'Documents')).toContainText('Please Upload Final Measurement Documents!');

  await app.field('Project Type').selectOption('Vanity');
  await step(app, 'Complete Site Address').click();
  await app.answer('Do you want to discard the changes?', 'NO');
  await step(app, 'Documents').click();
  await app.answer('Do you want to discard the changes?', 'YES');
  await app.expectScreen('LeadDesignsPage');
  await expect(app.screen.getByRole('banner')).toContainText(lead.SITE_ID);
  addOtherDocument(backend.store, lead, 'Final Measurement Copy');
  await app.button('Back').click();

  await expect(app.button('Book Now')).toBeEnabled();
  await expect(app.field('Project Type')).toHaveValue('Full Home');
  await app.field('Non-Standard').check();
  await app.button('Back').click();
  await app.answer('Do you want to discard the changes?', 'YES');
  await app.expectScreen('LeadCaptureListPage');
});

test("another dealer's lead can't be saved or given documents", async ({ app, backend }) => {
  await signIn(app);
  await app.openLead(SCREEN, quotedLead(backend, { OWNER: 'DL002' }).lead);

  await expect(app.button('Save')).toBeHidden();
  await expect(app.field('Expected Site Ready Date')).toBeDisabled();
  await app.button('Edit amounts').click();
  await expect(app.field('Material Amount')).toBeDisabled();
  await step(app, 'Documents').click();
  await app.answer('You cannot make any changes.', 'OK');
  await step(app, 'Complete Site Address').click();
  await app.expectScreen('SiteAddressPage');
});

for (const designation of ['DNO', 'SUPERVISOR']) {
  test(`a ${designation} can only read`, async ({ app, backend }) => {
    await signIn(app, designation);
    await app.openLead(SCREEN, quotedLead(backend).lead);

    await expect(app.field('Project Type')).toBeDisabled();
    await expect(app.button('Save')).toHaveCount(0);
  });
}

test('a lead is read-only from the moment it is booked, also when the next list cannot be fetched', async ({
  app,
  backend,
}) => {
  const { lead } = quotedLead(backend);
  await signIn(app);
  await app.openLead(SCREEN, lead);
  await bookNow(app);
  await expect(app.dialog).toContainText('The lead has been moved to D&O stage.');
  await app.page.context().setOffline(true);
  await app.answer('The lead has been moved to D&O stage.', 'OK');

  const detail = app.page.locator('page-lead-quotation-detail');
  await expect(detail).toContainText("This lead has moved on and can't be changed here.");
  await expect(detail.locator('footer button')).toHaveCount(0);
});

test('a design that is finalized after its screen was left counts at once', async ({ app, backend }) => {
  const fields = { PROJECT_TYPE: 'Modular Kitchen', SOURCE_OF_LEAD: 'Walk-in' };
  const { lead, design } = quotedLead(backend, fields);
  Object.assign(design, { name: 'Sea view', isFinalized: false });
  await signIn(app, 'OLD_ZAZA_DESIGNER');
  await app.openLead(SCREEN, lead, { sourceOfLead: lead.SOURCE_OF_LEAD });
  await expect(step(app, 'Documents')).toContainText('No project finalized yet!');
  await step(app, 'Documents').click();
  await app.expectScreen('LeadDesignsPage');

  const release = backend.holdNext('finalize');
  await new DesignCards(app).press('Sea view', 'Click to finalized this design');
  await app.answer('finalize this design', 'YES');
  await backend.lastSent('finalize');
  await app.pressBack();
  await app.pressBack();
  await app.expectScreen(SCREEN);
  await app.settle();
  await expect(step(app, 'Documents')).toContainText('No project finalized yet!');
  release();
  await expect(step(app, 'Documents')).toContainText('Completed');
});
