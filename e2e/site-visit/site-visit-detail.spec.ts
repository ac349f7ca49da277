import { day } from '../../backend/dates.ts';
import { expect, test } from '../support/test.ts';
import { addVisit, openVisit } from './visit.ts';

const READY_SMALL_ORDER = {
  PROJECT_TYPE: 'Small Order',
  TYPE_OF_SITE: 'Apartment',
  COMPLETE_SITE_ADDRESS_YN: 'YES',
};
const MOVE_QUESTION = 'Do you still want to move this lead to Design stage?';
const DISCARD_QUESTION = 'Do you want to discard the changes?';
const INVALID_AGE = 'Customer Details updation failed,Please Enter Valid Customer Age';

test('a refused save loses nothing, and the next one stores the visit', async ({ app, backend }) => {
  const lead = await openVisit(app, backend, { CUSTOMER_STORE_VISIT_DATE_FORMATED: '', CUSTOMER_AGE: 41 });
  await app.field('Type Of Site').selectOption('Bungalow');

  backend.refuseNext('update_site', 'The site is locked');
  await app.button('Save').click();
  await expect(app.toasts).toHaveText('The site is locked');
  await app.button('Save').click();
  await app.expectToast('Data Saved Successfully.');

  const { body } = await backend.lastSent('update_site');
  expect(body).toMatchObject({
    CURRENT_STAGE: 'SITE_VISIT',
    LAST_UPDATE_ACTIVITY: 'SITES_TYPE_SUBMITTED',
    TYPE_OF_SITE: 'Bungalow',
    CUST_STORE_VISIT_DATE: day(),
    SCHEDULED_DATE: lead.SCHEDULED_DATE,
    SQ_NAME: lead.SQ_NAME,
  });
  expect(backend.sent('update_customerdetails')).toEqual([]);
});

test('a save stores a valid age, and the rest also without one', async ({ app, backend }) => {
  const lead = await openVisit(app, backend, { CUSTOMER_AGE: '41' });
  await app.field('Type Of Site').selectOption('Bungalow');
  await app.field('Customer Age').fill('4a');
  await app.button('Save').click();
  await expect(app.toasts).toHaveText(INVALID_AGE);
  await expect(app.field('Customer Age')).toHaveValue('4a');

  await app.field('Project Type').selectOption('Wardrobe');
  await app.field('Customer Age').fill('44');
  // Meanwhile, a colleague changes the occupation.
  backend.lead(lead.SITE_ID)!.CUSTOMER_OCCUPATION = 'Business';
  await app.button('Save').click();
  await app.expectToast('Lead Details Updated Successfully.');
  expect(backend.lead(lead.SITE_ID)).toMatchObject({
    TYPE_OF_SITE: 'Bungalow',
    CUSTOMER_AGE: '44',
    CUSTOMER_OCCUPATION: 'Business',
    SQ_NAME: `${lead.CUSTOMER_NAME}-Wardrobe`,
  });
});

test('a small order shows six things, and moves only once they are in order', async ({ app, backend }) => {
  const EMAIL = '<img src=x>@example.com';
  const lead = await openVisit(app, backend, {
    ...READY_SMALL_ORDER,
    EMAIL,
    FOLLOWUP_DATE_FORMATED: day(-1),
  });
  await expect(app.screen.locator('app-field label')).toHaveText([
    'Follow-up Date',
    'Store Visit Date',
    'Type Of Site',
    'Customer Age',
    'Customer Occupation',
  ]);
  await expect(app.screen).not.toContainText(/Site Visit Charges|KRF/);

  await app.field('Customer Age').fill('4a');
  await app.button('Initiate Design').click();
  await app.expectToast('Followup date cannot be past date.');
  await app.pickDate('Follow-up Date', day());
  await app.button('Initiate Design').click();
  await app.expectToast(INVALID_AGE);

  await app.field('Customer Age').fill('104');
  await app.button('Initiate Design').click();
  await expect(app.dialog).toContainText(`"${EMAIL}"`);
  await app.answer(MOVE_QUESTION, 'NO');
  expect(backend.sent('update_site')).toEqual([]);

  await app.button('Initiate Design').click();
  await app.answer(MOVE_QUESTION, 'YES');
  await app.answer('The lead has been moved to design stage.', 'OK');
  await app.expectScreen('DesignListPage');
  expect(backend.lead(lead.SITE_ID)).toMatchObject({ CURRENT_STAGE: 'DESIGN', CUSTOMER_AGE: '104' });
});

test('a customer update that is refused after the move is no success', async ({ app, backend }) => {
  await openVisit(app, backend, { ...READY_SMALL_ORDER, CUSTOMER_OCCUPATION: 'Doctor' });
  await app.field('Customer Occupation').selectOption('Retired');

  backend.refuseNext('update_customerdetails', 'The customer is locked');
  await app.button('Initiate Design').click();
  await app.answer(MOVE_QUESTION, 'YES');

  await app.expectToast('The customer is locked');
  await expect(app.field('Customer Occupation')).toHaveValue('Doctor');
  await expect(app.dialog).toHaveCount(0);
});

test('an empty reply to the customer update is no success', async ({ app, backend }) => {
  await openVisit(app, backend, { CUSTOMER_AGE: '41' });
  await app.field('Customer Age').fill('44');
  backend.answerNext('update_customerdetails', null);
  await app.button('Save').click();
  await app.idle();
  await expect(app.field('Customer Age')).toHaveValue('44');
  expect(await app.toasts.textContent()).not.toContain('Successfully');
});

test('whatever would drop unsaved changes asks first', async ({ app, backend }) => {
  await openVisit(app, backend);
  const address = app.screen.getByRole('button', { name: 'Complete Site Address' });
  await app.field('Type Of Site').selectOption('Bungalow');

  for (const wayOut of [app.button('Back'), address]) {
    await wayOut.click();
    await app.answer(DISCARD_QUESTION, 'NO');
    await expect(app.overlay).toHaveCount(0);
    await expect(app.field('Type Of Site')).toHaveValue('Bungalow');
  }

  await address.click();
  await app.answer(DISCARD_QUESTION, 'YES');
  await app.expectScreen('SiteAddressPage');
  await app.settle();
  await app.button('Back').click();
  await expect(app.field('Type Of Site')).toHaveValue('');
});

for (const [designation, mayEdit, receipts] of [
  ['OLD_ZAZA_DESIGNER', true, 1],
  ['SUPERVISOR', false, 1],
  ['DNO', false, 0],
] as const) {
  test(`a ${designation} ${mayEdit ? 'may edit' : 'can only read'}`, async ({ app, backend }) => {
    await openVisit(
      app,
      backend,
      {
        CUSTOMER_STORE_VISIT_DATE_FORMATED: '',
        MONEY_COLLECTED_YN: 'YES',
        MONEY_RECEIVED: 500,
        CANSHOWRECEIPT: 'YES',
      },
      designation,
    );
    await expect(app.field('Type Of Site')).toBeEnabled({ enabled: mayEdit });
    await expect(app.field('Store Visit Date')).toHaveCount(Number(mayEdit));
    await expect(app.button('Choose pictures')).toBeEnabled({ enabled: mayEdit });
    await expect(app.button('Save')).toHaveCount(Number(mayEdit));
    await expect(app.button('Generate Receipt')).toHaveCount(receipts);
  });
}

test('a lead that did not load offers nothing to send', async ({ app, backend }) => {
  await app.signIn('DESIGNER');
  backend.failNext('get_site');
  await app.openLead('SiteVisitDetailPage', addVisit(backend));

  await expect(app.screen).toContainText('This lead could not be loaded.');
  await expect(app.screen.getByRole('button', { name: /Save|Initiate Design/ })).toHaveCount(0);
});
