import { seedBookableSite, seedDesignDocuments } from '../../../backend/areas/admin/design/seed.ts';
import { jobOtps } from '../../../backend/areas/installation/job-forms.ts';
import { day } from '../../../backend/dates.ts';
import type { App } from '../../support/app.ts';
import { expect, inAdminBuild, inBothForms, test } from '../../support/test.ts';
import { approveWithOtp, bypassDesignCentre, enterOtp, OTP_PROMPT } from './steps.ts';

inAdminBuild();

const DETAIL = 'DesigndetailviewPage';
const PENDING_WITH_DC = 'this site is pending with DC';

async function openDetail(app: App, param1: object): Promise<void> {
  await app.signInAsAdmin();
  await app.open(DETAIL, { param1 });
}

async function expectGate(app: App, message: string): Promise<void> {
  await app.button('Book Kitchen').click();
  await app.answer(message, 'OK');
}

const stack = (app: App) =>
  app.page.locator('[data-screen]').evaluateAll((all) => all.map((one) => one.getAttribute('data-screen')));

inBothForms(() => {
  test('finish, bypass and approval lead step by step through the gate', async ({ app, backend }) => {
    const site = backend.addSite(
      { CURRENT_STAGE: 'DESIGN', PROJECT_TYPE: 'Vanity', FINISH_TYPE: 'null', FINISH_TYPE_OTHER: 'null' },
      ['FOLLOWUP_DATE_UPDATE'],
    );
    seedDesignDocuments(backend.store, site);
    await openDetail(app, site);
    await expectGate(app, 'Finish type selection is pending !');

    await app.step('Finish type').click();
    const modal = app.page.locator('page-finish-type-modal');
    await app.button('Submit', modal).click();
    await app.answer('Select Finish Type', 'Ok');
    await app.field('Others', modal).check();
    await app.field('Mention Other Finish Type', modal).fill('  ');
    await app.button('Submit', modal).click();
    await app.answer('Specify Other Finish Type', 'Ok');
    await app.field('Mention Other Finish Type', modal).fill('Fluted "oak"');
    await app.button('Submit', modal).click();
    await app.answer('Finish type has been submitted successfully !!', 'Ok');
    await expect(modal).toHaveCount(0);
    await expect(app.step('Finish type')).toContainText('Others: Fluted "oak"');
    await expectGate(app, 'Validation is mandatory !');

    await app.step('Validation').click();
    await app.step('Bypass DC').click();
    await app.expectScreen('DcBypassPage');
    await app.button('Bypass DC').click();
    await app.answer('Kitchen ready Date not selected !', 'OK');
    await bypassDesignCentre(app, day(40));
    await expect.poll(() => stack(app)).toEqual(['LoginPage', 'LeadcapturePage', DETAIL]);
    expect((await backend.lastSent('UPDATE_SITE')).body).toMatchObject({
      LAST_UPDATE_ACTIVITY: 'BY_PASS_DC',
      KITCHEN_READY_DATE: day(40),
      FINISH_TYPE: 'Others',
    });
    await app.step('Validation').click();
    await app.answer('Hi, site is already updated as "Bypass DC done"', 'OK');
    await expectGate(app, 'Customer approval is mandatory !');

    await app.step('Customer approval').click();
    await approveWithOtp(app, backend, site.SITE_ID);
    await app.answer('Customer approved successfully', 'OK');
    await expect(app.step('Customer approval')).toContainText('CUSTOMER APPROVED');
    expect(backend.lead(site.SITE_ID)?.LAST_UPDATE_ACTIVITY).toBe('CUSTOMER_APPROVAL_WITH_OTP');
    await app.step('Customer approval').click();
    await app.answer('Customer already approved', 'OK');
    await expectGate(app, 'Quotation is mandatory !');
  });
});

test('a design goes to the design centre, which then holds the site', async ({ app, backend }) => {
  const site = backend.addSite({ CURRENT_STAGE: 'DESIGN' }, ['DC_VALIDATION', 'DC_REFER_BACK']);
  await openDetail(app, site);
  await app.step('Validation').click();
  await app.step('Validate by DC').click();
  await app.field('RORI drawing', app.field('Design from scratch')).check();
  await app.settle();
  await app.field('3D rendering', app.field('Design validation')).check();
  await app.field('.Kit file').check();
  await expect(app.field('RORI drawing', app.field('Design from scratch'))).not.toBeChecked();
  await app.pickDate('Kitchen ready date', day(40));
  await app.button('Submit to DC').click();
  await app.expectScreen('DcValidationSubmitPage');

  backend.refuseNext('workFlowController', 'Locked');
  await app.button('Submit').click();
  await app.answer(/Site updation failed !.*Locked/, 'OK');
  expect((await backend.lastSent('workFlowController')).body).toMatchObject({ DC_DELIVERY_DATE: '' });
  await app.pickDate('Delivery date', day(5));
  await app.button('Submit').click();
  await app.answer('You have submitted to DC', 'Ok');
  await expect(app.step('Validation')).toContainText('SUBMITTED TO DC');
  await expect.poll(() => stack(app)).toEqual(['LoginPage', 'LeadcapturePage', DETAIL]);
  expect((await backend.lastSent('workFlowController')).body).toMatchObject({
    OWNER: 'DC',
    OWNER_GROUP: 'DC',
    AGENT_CODE: 'DL002',
    KITCHEN_READY_DATE: day(40),
    DC_DELIVERY_DATE: day(5),
    DC_VALIDATION_REQUIREMENTS: 'Design validation-Kit file, Design validation-3D rendering',
  });

  await app.step('Validation').click();
  await app.answer('already in the status of – Submitted to DC', 'OK');
  for (const row of [
    'Documents',
    'Customer approval',
    'Quotation',
    'Booking amount',
    'Installation amount',
  ]) {
    await app.step(row).click();
    await app.answer(PENDING_WITH_DC, 'OK');
  }
  expect(backend.lead(site.SITE_ID)?.RECEIVED_DATE_TIME).toContain(day(0));
});

test('a hand-over that is stored late leaves no choice between the design centre and its bypass', async ({
  app,
  backend,
}) => {
  await openDetail(app, backend.addSite({ CURRENT_STAGE: 'DESIGN' }));
  await app.step('Validation').click();
  await app.step('Validate by DC').click();
  await app.pickDate('Kitchen ready date', day(9));
  await app.button('Submit to DC').click();
  const answer = backend.holdNext('workFlowController');
  await app.button('Submit').click();
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await app.pressBack();
  await app.expectScreen('DcValidationRequestPage');
  await app.pressBack();
  await app.answer('discard the changes', 'YES');
  await app.expectScreen('DcChoicePage');

  answer();
  await app.answer('You have submitted to DC', 'Ok');
  await expect(app.step('Validation')).toContainText('SUBMITTED TO DC');
  await expect.poll(() => stack(app)).toEqual(['LoginPage', 'LeadcapturePage', DETAIL]);
});

test('a password that is no number, wrong or expired approves nothing, and can be skipped', async ({
  app,
  backend,
}) => {
  const site = backend.addSite({ CURRENT_STAGE: 'DESIGN', TECH_SITE_CHECK_DATE: day(2) });
  const askForOtp = async () => {
    await app.step('Customer approval').click();
    await app.answer('Customer Approval', 'With OTP');
  };
  await openDetail(app, site);

  backend.failNext('GENERATE_OTP');
  await askForOtp();
  await app.answer('OTP generation failed !', 'OK');
  await askForOtp();
  await enterOtp(app, '12a4');
  await app.answer('OTP must contain numbers only !', 'OK');
  await enterOtp(app, '');
  await app.answer(/Error !.*OTP INCORRECT/, 'OK');

  // After a wrong password, another one can be entered without a new SMS to the customer.
  jobOtps(backend.store).set(site.SITE_ID, ['0001', '0002']);
  await enterOtp(app, '0001');
  await app.answer('OTP expired !', 'OK');
  expect(backend.sent('GENERATE_OTP')).toHaveLength(2);
  await app.answer(OTP_PROMPT, 'Cancel');
  await app.step('Customer approval').click();
  await app.answer('Customer Approval', 'Cancel');
  expect(backend.sent('UPDATE_SITE')).toEqual([]);

  await askForOtp();
  await app.button('Request New OTP', app.dialog).click();
  await backend.lastSent('GENERATE_OTP', 4);
  await app.answer(OTP_PROMPT, 'Skip OTP Validation');
  await app.answer('Customer approved successfully', 'OK');
  expect((await backend.lastSent('UPDATE_SITE')).body).toMatchObject({
    LAST_UPDATE_ACTIVITY: 'CUSTOMER_APPROVAL_WITHOUT_OTP',
    TECH_SITE_CHECK_DATE: day(2),
  });
});

test('no kitchen is booked while the design centre has its design', async ({ app, backend }) => {
  const site = seedBookableSite(backend.store, { OWNER: 'P1016', OWNER_GROUP: 'DC' });
  await openDetail(app, site);
  await expectGate(app, PENDING_WITH_DC);
  Object.assign(backend.lead(site.SITE_ID)!, { OWNER: 'DL002', OWNER_GROUP: 'DESIGNER' });
  await app.button('Book Kitchen').click();
  await app.expectScreen('BookKitchenAdvancePage');
});

test('the gate waits for the history and the documents, and ignores who owns the site', async ({
  app,
  backend,
}) => {
  const site = seedBookableSite(backend.store, { OWNER: 'DL002' });
  await app.signInAsAdmin();
  backend.failNext('SITE_HISTORY');
  await app.open(DETAIL, { param1: site });
  await app.answer('Site history fetching failed !', 'OK');
  await expect(app.button('Book Kitchen')).toBeDisabled();
  await app.step('Customer approval').click();
  await expect(app.step('Customer approval')).toContainText('CUSTOMER APPROVED');

  backend.failNext('GET_COMMENT2');
  await app.step('Finish type').click();
  await app.button('Close', app.overlay).click();
  await app.answer('Images fetching failed !', 'OK');
  await expect(app.button('Book Kitchen')).toBeDisabled();
  await app.button('Try again').click();
  await app.button('Book Kitchen').click();
  await app.expectScreen('BookKitchenAdvancePage');
});
