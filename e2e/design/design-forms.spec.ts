import { QUOTED, seedDesignLead } from '../../backend/areas/design/design-stage.ts';
import { day } from '../../backend/dates.ts';
import { changeLead } from '../../backend/store/leads.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { expect, inBothForms, test } from '../support/test.ts';
import { openDesign, pick, row } from './design.ts';

const READY_DATE = 'Expected Site Ready Date';

inBothForms(() => {
  test('a lead is sent to the design centre, and is locked from then on', async ({ app, backend }) => {
    const { SITE_ID } = await openDesign(app, backend, QUOTED);
    await row(app, 'Validation By DC').click();
    await app.field('ETO Order').check();
    await app.pickDate(READY_DATE, day(3));
    await app.field('Remarks').fill('  ');
    await expect(app.button('Submit To DC')).toBeDisabled();
    await app.field('Remarks').fill(' Curved island ');
    backend.refuseNext('create_workflow', 'The centre is closed');
    await app.button('Submit To DC').click();
    await app.expectToast('The centre is closed');
    backend.traffic.interceptNext('create_workflow', () => new Response(''));
    await app.button('Submit To DC').click();
    await app.expectToast('Something went wrong.');
    await app.button('Submit To DC').click();
    await app.answer('You have submitted to DC.', 'OK');

    await expect(row(app, 'Validation By DC')).toContainText('SUBMITTED TO DC');
    await expect(app.field('Kitchen Size')).toBeDisabled();
    expect(backend.lead(SITE_ID)).toMatchObject({
      OWNER: 'DC',
      OWNER_GROUP: 'DC',
      SUBMISSION_TYPE: 'ETO Order',
      REMARKS: ' Curved island ',
      KITCHEN_READY_DATE_FORMATED: day(3),
    });
  });

  test('a plan of materials is saved and found again', async ({ app, backend }) => {
    await openDesign(app, backend);
    await row(app, 'RM Planning').click();
    const section = (name: string) => app.screen.getByRole('region', { name });
    for (const part of [section('Shutter'), section('Carcass')]) {
      await pick(app, 'Finish', 'Veneer', part);
      await pick(app, 'Core Material', 'HDHMR', part);
      await pick(app, 'Colour', 'Walnut', part);
    }
    await expect(app.button('Save')).toBeDisabled();
    await expect(app.screen.locator('footer')).toContainText('Still needed: shutter handle.');
    await app.field('Handle', section('Shutter')).fill('Brass ring');
    await app.field('Yes').check();
    await pick(app, 'Colour', 'Ivory', section('Open Cabinet'));
    await app.button('Save').click();
    await app.answer('"Brass ring" is not on the list.', 'YES');
    await expect(section('Open Cabinet')).toContainText('Please Select Handle.');
    await app.field('No').check();
    await app.button('Save').click();
    await app.expectToast('RM Planning Saved Successfully');
    expect(backend.sent('create_RMplanning').map(({ body }) => body as unknown)).toMatchObject([
      {
        OPEN_CABINET: false,
        SHUTTER_HANDLE: 'Brass ring',
        CARCASS_COREMATERIAL: 'HDHMR',
        OPEN_CABINET_COLOUR: '',
      },
    ]);

    await expect(row(app, 'RM Planning')).toContainText('Completed');
    await row(app, 'RM Planning').click();
    const finish = section('Shutter').getByRole('combobox', { name: 'Finish' });
    await expect(finish).toHaveValue('Veneer');
    await expect(finish).not.toBeEditable();
    await app.button('Clear', section('Shutter')).first().click();
    await expect(finish).toBeEditable();
    await expect(app.screen.getByRole('option')).toHaveCount(5);
  });
});

test('a bypass frees a lead that was referred back', async ({ app, backend }) => {
  await openDesign(app, backend, { ...QUOTED, dcSteps: ['DC_VALIDATION', 'DC_REFER_BACK'] });
  await expect(app.button('Book Kitchen')).toBeDisabled();
  await row(app, 'Bypass DC').click();
  await app.field(READY_DATE).fill(day().split('-').reverse().join('/'));
  // The button works while the day is being typed in. Otherwise the first click would only end the typing.
  await expect(app.button('Bypass DC')).toBeEnabled();
  await app.button('Bypass DC').click();
  await app.answer('You have byPassed DC.', 'OK');
  await expect(app.button('Book Kitchen')).toBeEnabled();
  const { body } = await backend.lastSent('update_site');
  expect(body).toMatchObject({
    LAST_UPDATE_ACTIVITY: 'BY_PASS_DC',
    KITCHEN_READY_DATE: day(),
    FOLLOWUP_DATE: '',
  });
  expect(body).not.toHaveProperty('OWNER_GROUP');
  await row(app, 'Validation By DC').click();
  await app.answer('Site is already updated as "Bypass DC done"', 'OK');
});

test.describe('a form that is left before its reply', () => {
  async function leaveWhileSending(app: App, backend: Backend, button: string, operation: string) {
    const release = backend.holdNext(operation);
    await app.button(button).click();
    await backend.lastSent(operation);
    await app.pressBack();
    await app.settle();
    await app.leaveUnsent();
    await app.expectScreen('DesignDetailPage');
    await backend.lastSent('site_history', 2);
    await app.settle();
    await app.field('Kitchen Size').fill('95');
    release();
  }

  test('keeps its bypass through the next save', async ({ app, backend }) => {
    await openDesign(app, backend, { ...QUOTED, dcSteps: ['DC_VALIDATION', 'DC_REFER_BACK'] });
    await row(app, 'Bypass DC').click();
    await app.pickDate(READY_DATE, day(2));
    await leaveWhileSending(app, backend, 'Bypass DC', 'update_site');
    await app.answer('You have byPassed DC.', 'OK');
    await expect(row(app, 'Bypass DC')).toContainText('BYPASS DC DONE');
    await app.button('Save').click();
    const { body } = await backend.lastSent('update_site', 2);
    expect(body).toMatchObject({ KITCHEN_READY_DATE: expect.stringContaining(day(2)), KITCHEN_SIZE: '95' });
  });

  test('leaves nothing to ask about a lead that it hands over', async ({ app, backend }) => {
    await openDesign(app, backend, QUOTED);
    await row(app, 'Validation By DC').click();
    await app.field('Normal Order').check();
    await app.pickDate(READY_DATE, day(3));
    await app.field('Remarks').fill('Curved island');
    const release = backend.holdNext('create_workflow');
    await app.button('Submit To DC').click();
    await backend.lastSent('create_workflow');
    await app.pressBack();
    await app.leaveUnsent();
    await app.button('Book Kitchen').click();
    await expect(app.loader).toBeVisible();
    release();
    await app.expectToast('Your last step has just moved this lead on.');
    await expect(app.dialog).toHaveText(/You have submitted to DC./);
    expect(backend.sent('update_site')).toEqual([]);
  });

  test('keeps its advance through the next save', async ({ app, backend }) => {
    await openDesign(app, backend, { ADVANCE_AMOUNT_COLLECTED_YN: 'NO' });
    await app.button('Record a later payment').click();
    await app.field('Enter UTR/Cheque No./Cash').fill('Cash');
    await app.field('Bank Name').fill('None');
    await app.pickDate('Payment Date', day());
    await app.button('₹ 30,000').click();
    await leaveWhileSending(app, backend, 'Submit', 'update_sitepayment');
    await expect(app.screen).toContainText('30,000 collected');
    await app.button('Save').click();
    const { body } = await backend.lastSent('update_site');
    expect(body).toMatchObject({ ADVANCE_AMOUNT_RECEIVED: 30000, KITCHEN_SIZE: '95' });
  });
});

test('the two forms send nothing for a lead that has moved on', async ({ app, backend }) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'BOOK_KITCHEN' });
  await app.signIn();
  for (const screen of ['DcValidationPage', 'BypassDcPage']) {
    await app.openLead(screen, lead);
    await expect(app.field(READY_DATE)).toBeDisabled();
    await expect(app.screen.locator('[type=submit]')).toHaveCount(0);
  }
});

test('no form shows in place of a plan that could not be read', async ({ app, backend }) => {
  const lead = seedDesignLead(backend.store);
  await app.signIn();
  backend.refuseNext('get_rm_planning_values', 'Try later');
  await app.openLead('RmPlanningPage', lead);
  await expect(app.button('Try again')).toBeVisible();
  await expect(app.button('Save')).toHaveCount(0);
  backend.answerNext('get_rm_planning_values', { USER_DATA: [{ OPEN_CABINET: '1', SHUTTER_FINISH: null }] });
  await app.button('Try again').click();
  await expect(app.field('Yes')).toBeChecked();
});

for (const [activity, reason] of [
  ['DC_APPROVED', 'Site is already approved by DC.'],
  ['DC_VALIDATION', 'Site is pending with DC.'],
])
  test(`a design is not sent to the centre after a ${activity} meanwhile`, async ({ app, backend }) => {
    const lead = { ...seedDesignLead(backend.store, QUOTED) };
    await app.signIn('DESIGNER');
    await app.openLead('DcValidationPage', lead);
    await app.pickDate(READY_DATE, day(30));
    await app.field('Normal Order').check();
    await app.field('Remarks').fill('Island');
    changeLead(backend.store, backend.user('ADMIN'), lead.SITE_ID, { LAST_UPDATE_ACTIVITY: activity });
    await app.button('Submit To DC').click();
    await app.expectToast(reason!);
    expect(backend.sent('create_workflow')).toEqual([]);
  });
