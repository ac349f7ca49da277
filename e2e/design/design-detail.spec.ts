import { addProject, projects } from '../../backend/areas/design/design-projects.ts';
import { QUOTED, seedDesignLead } from '../../backend/areas/design/design-stage.ts';
import { day } from '../../backend/dates.ts';
import { expect, inBothForms, test } from '../support/test.ts';
import { openDesign, pick, row } from './design.ts';

const PENDING = 'Site is pending with DC.You cannot make any changes now.';
const BOOKED = 'The lead has been moved to book kitchen stage.';
const SMALL = { ...QUOTED, PROJECT_TYPE: 'Small Order' };

inBothForms(() => {
  test('a designer fills the form, records the advance and books the kitchen', async ({
    app,
    backend,
    list,
  }) => {
    const { SITE_ID } = await openDesign(app, backend);
    await app.pickDate('Follow-up Date', day(2));
    await pick(app, 'Finish Type', 'Others');
    await app.field('Other Finish').fill('Cane weave');
    await app.field('Kitchen Size').fill('110');
    await app.field('Material Amount').fill('300000');
    await app.field('Installation Amount').fill('15000.50');
    await app.button('Save').click();
    await app.expectToast('Data Saved Successfully.');
    await expect(app.button('Edit amounts')).toBeVisible();
    await expect(app.field('Other Finish')).toHaveValue('Cane weave');
    await expect(app.field('Finish Type')).not.toBeEditable();
    expect(backend.lead(SITE_ID)).toMatchObject({
      FOLLOWUP_DATE: day(2),
      FINISH_TYPE: 'Others',
      KITCHEN_SIZE: '110',
      TOTAL_SITE_VALUE: 315000.5,
      LAST_UPDATE_ACTIVITY: 'FINISH_TYPE_SUBMITTED',
    });
    await expect(app.button('Book Kitchen')).toBeDisabled();

    await app.button('Yes').click();
    await app.field('UTR/Cheque No./Cash', app.overlay).fill('Cash');
    await app.button('₹ 50,000', app.overlay).click();
    await app.button('Submit', app.overlay).click();
    await expect(app.button('Generate Receipt')).toBeVisible();

    await app.button('Book Kitchen').click();
    await app.answer(/Project Name : .+ is finalized\./, 'YES');
    await app.answer(BOOKED, 'OK');
    await app.expectScreen('KitchenBookingListPage');
    await expect(list.row(SITE_ID)).toBeVisible();
    expect((await backend.lastSent('update_site', 2)).body).toMatchObject({
      LAST_UPDATE_ACTIVITY: 'KITCHEN_BOOKING',
      BOOK_KITCHEN_DATE: expect.stringMatching(/^\d{14}$/),
      DESIGNER_EMP_CODE: 'P1001',
      FINISH_TYPE_OTHER: 'Cane weave',
      ADVANCE_AMOUNT_RECEIVED: 50000,
    });
    expect(backend.lead(SITE_ID)?.BOOK_KITCHEN_DATE).toBe(day());

    // The test waits until all toasts have gone, since Back would close a toast first.
    await expect(app.toasts).toBeEmpty();
    await app.pressBack();
    await expect(app.screen).toContainText('This lead has moved on');
    for (const name of ['Validation By DC', 'Bypass DC', 'RM Planning'])
      await expect(row(app, name)).toBeDisabled();
    await expect(app.button('Payment details')).toHaveCount(0);
  });
});

test('a lead without an owner, as after a visit that an administrator has scheduled, is its dealer’s', async ({
  app,
  backend,
}) => {
  const { SITE_ID } = await openDesign(app, backend, { OWNER: '' });
  await app.field('Kitchen Size').fill('110');
  await app.button('Save').click();
  await app.expectToast('Data Saved Successfully.');
  expect(backend.lead(SITE_ID)).toMatchObject({ KITCHEN_SIZE: '110' });
});

test('an advance that was declined is recorded later', async ({ app, backend }) => {
  const { SITE_ID } = await openDesign(app, backend);
  await app.button('No').click();
  await app.answer('Advance Amount Collected will be updated as NO.', 'OK');
  await app.button('Record a later payment').click();
  await app.expectScreen('AdvanceAmountPage');
  await app.field('Enter UTR/Cheque No./Cash').fill(' UTR77 ');
  await app.field('Bank Name').fill('Canara Bank');
  await app.pickDate('Payment Date', day());
  await app.button('₹ 30,000').click();
  await app.button('Submit').click();
  await app.expectToast('Advance amount has been updated successfully');
  expect((await backend.lastSent('update_sitepayment', 2)).body).toMatchObject({
    SITE_ID,
    UTR_NUMBER: 'UTR77',
    CURRENT_STAGE: 'DESIGN',
  });
  await app.button('Payment details').click();
  await app.answer('Advance amount RS.30000 has been collected.', 'OK');
});

test('bad input is stopped, and neither a refusal nor the site address loses what was typed', async ({
  app,
  backend,
}) => {
  await openDesign(app, backend, { ...QUOTED, FOLLOWUP_DATE_FORMATED: day(-1) });
  await app.button('Book Kitchen').click();
  await app.expectToast('Followup date cannot be past date.');
  await app.field('Kitchen Size').fill('-4');
  await app.button('Save').click();
  await app.expectToast('Please Enter Valid Kitchen Size.');
  await app.field('Kitchen Size').fill('40');
  await app.button('Edit amounts').click();
  await app.field('Material Amount').fill('12x');
  await app.button('Save').click();
  await app.expectToast('Please Enter Valid Amount.');
  expect(backend.sent('update_site')).toEqual([]);

  await app.field('Material Amount').fill('12');
  backend.refuseNext('update_site', 'The site is locked');
  await app.button('Save').click();
  await app.expectToast('The site is locked');
  await row(app, 'RM Planning').click();
  await app.answer('Do you want to discard the changes?', 'NO');
  await row(app, 'Complete Site Address').click();
  await app.expectScreen('SiteAddressPage');
  await app.settle();
  await app.button('Back').click();
  await backend.lastSent('site_history', 2);
  await expect(app.field('Kitchen Size')).toHaveValue('40');
});

test('a row keeps its note while it is looked up again', async ({ app, backend }) => {
  await openDesign(app, backend, QUOTED);
  const release = backend.holdNext('GET api/projects');
  await app.button('Save').click();
  await expect(row(app, 'Documents')).toContainText('Checking…');
  await expect(row(app, 'Documents')).toContainText('is finalized.');
  release();
});

test('nothing counts as done before the history has answered', async ({ app, backend }) => {
  const lead = seedDesignLead(backend.store, QUOTED);
  await app.signIn();
  backend.failNext('site_history');
  await app.openLead('DesignDetailPage', lead);
  await expect(row(app, 'Documents')).toContainText('Completed');
  await expect(row(app, 'Bypass DC')).toContainText('Try again');
  await expect(app.button('Book Kitchen')).toBeDisabled();
  await row(app, 'Bypass DC').click();
  await expect(app.button('Book Kitchen')).toBeEnabled();
  await app.expectScreen('DesignDetailPage');
});

test('a lead comes back from the centre unlocked, and its design is looked up anew', async ({
  app,
  backend,
}) => {
  const { SITE_ID } = await openDesign(app, backend, { ...QUOTED, dcSteps: ['DC_VALIDATION'] });
  await expect(app.field('Kitchen Size')).toBeDisabled();
  for (const name of ['Documents', 'Validation By DC', 'Bypass DC', 'RM Planning']) {
    await row(app, name).click();
    await app.answer(PENDING, 'OK');
  }

  await row(app, 'Complete Site Address').click();
  await app.expectScreen('SiteAddressPage');
  await app.settle();
  const approved = {
    OWNER: 'DL001',
    OWNER_GROUP: 'DESIGNER',
    LAST_UPDATE_ACTIVITY: 'DC_APPROVED',
    PROJECT_ID: 'other',
  };
  backend.store.history.push({ ...Object.assign(backend.lead(SITE_ID)!, approved) });
  await app.button('Back').click();
  await expect(app.field('Kitchen Size')).toBeEnabled();
  await expect(row(app, 'Documents')).toContainText('Not verified');
  await expect(app.button('Book Kitchen')).toBeDisabled();
  await row(app, 'Validation By DC').click();
  await app.answer('Site is already approved by DC.', 'OK');
});

test('an administrator leaves a lead with the centre whose query is answered', async ({ app, backend }) => {
  const lead = seedDesignLead(backend.store, { dcSteps: ['QUERIES'] });
  Object.assign(backend.lead(lead.SITE_ID)!, { OWNER: 'DC', OWNER_GROUP: 'DC' });
  await app.signIn('ADMIN');
  await app.openLead('DesignDetailPage', lead);
  await expect(row(app, 'Validation By DC')).toContainText('QUERY RAISED BY DC');
  await expect(app.field('Kitchen Size')).toBeDisabled();
  await expect(app.button('Save')).toHaveCount(0);
});

test('a kitchen is booked only with the design that the question has named', async ({ app, backend }) => {
  const lead = await openDesign(app, backend, QUOTED);
  await app.button('Book Kitchen').click();
  await expect(app.dialog).toContainText('is finalized.');
  for (const project of projects(backend.store))
    if (project.customerId === lead.SITE_ID) project.isFinalized = false;
  addProject(backend.store, lead, { isFinalized: true });
  await app.answer(/is finalized\./, 'YES');
  await app.expectToast('The finalized design has changed meanwhile.');
  expect(backend.sent('update_site')).toEqual([]);
});

test('a small order without designs is booked without a question', async ({ app, backend }) => {
  await openDesign(app, backend, { ...SMALL, design: 'none' });
  await expect(row(app, 'Documents')).toHaveCount(0);
  await app.button('Book Kitchen').click();
  await app.answer(BOOKED, 'OK');
});

test('a small order whose designs could not be counted is not booked', async ({ app, backend }) => {
  const failCount = () => backend.answerNext('api/projects?limit=8', { status: false }, 500);
  failCount();
  await openDesign(app, backend, { ...SMALL, design: 'draft' });
  await app.expectToast('Unexpected errror occured please try again later!');
  failCount();
  await app.button('Book Kitchen').click();
  await backend.lastSent('api/projects?limit=8', 2);
  await app.settle();
  await app.button('Book Kitchen').click();
  await app.expectToast('Please finalize the design under Documents section to do BOOK KITCHEN.!!');
  expect(backend.sent('update_site')).toEqual([]);
});

for (const designation of ['SUPERVISOR', 'DNO']) {
  test(`a ${designation} only looks, and gets the receipt`, async ({ app, backend }) => {
    await openDesign(app, backend, QUOTED, designation);
    for (const label of ['Follow-up Date', 'Finish Type', 'Kitchen Size'])
      await expect(app.field(label)).toBeDisabled();
    await expect(app.button('Save')).toHaveCount(0);
    await app.button('Generate Receipt').click();
    expect((await backend.lastSent('pdf_receipt')).body).toMatchObject({
      PAYMENT_TOWARDS_TYPE: 'ADVANCE_AMOUNT',
    });
  });
}
