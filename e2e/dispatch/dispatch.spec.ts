import { seedDelivery } from '../../backend/areas/dispatch/dispatch.ts';
import { seedOrder } from '../../backend/areas/dispatch/seed.ts';
import { closingOn } from '../../backend/areas/installation/seed.ts';
import { day } from '../../backend/dates.ts';
import { changeLead } from '../../backend/store/leads.ts';
import { chooseFiles, linkOpenedBy, pictureFile } from '../support/files.ts';
import { expect, inBothForms, test } from '../support/test.ts';
import { addPictures, bodies, DISPATCHED, openOrder, submit } from './orders.ts';

const CLOSURE_DATE = 'Expected Closure Date';
const MOVE = 'Do you want to move this site to installation phase 1 stage?';
const SUBMITTED = 'Take Delivery Form Has Been Submitted Successfully.';

inBothForms(() => {
  test('a supervisor takes delivery and initiates the installation', async ({ app, backend, list }) => {
    const lead = seedOrder(backend.store, ['instruction', 'carpenter'], DISPATCHED);
    await app.signIn('SUPERVISOR');
    await app.openFromMenu('Dispatch');
    await list.open(lead.SITE_ID);
    await expect(app.step('Assign a Carpenter')).toContainText('Carpenter Assigned : Gurmeet Singh');

    await app.screen.getByText('Packing List', { exact: true }).click();
    await app.step('Dispatch Details').click();
    await expect(app.screen).toContainText(`Docket Number${lead.DOCKET_NUMBER}`);
    await app.button('Back').click();
    expect(await linkOpenedBy(app.button(`Download So No-${lead.SO_NUMBER}`))).toContain('packing-list');
    await app.step('Plan a Site Visit').click();
    await app.expectScreen('PlanSiteVisitPage', { leadId: lead.SITE_ID, dealerCode: 'DL001' });
    await app.button('Back').click();
    await app.step('New Miscellaneous Order').click();
    await app.answer('Material is not yet received.', 'OK');

    await app.pickDate(CLOSURE_DATE, day(9));
    await app.button('Save').click();
    await app.expectToast('Data Saved Successfully.');
    await expect(app.button('Initiate Installation')).toBeDisabled();

    await app.step('Take Delivery').click();
    await app.field('Green').fill('007');
    await expect(app.button('Submit')).toBeDisabled();
    await addPictures(app, 'front door.png', 'boxes.png', 'blurred.png');
    await app.screen.getByRole('button', { name: /^Remove .*blurred/ }).click();
    await app.field('Black').fill('2x');
    await expect(app.screen).toContainText('Please Enter Valid Qty.');
    await expect(app.button('Submit')).toBeDisabled();
    await app.field('Black').fill('2');
    await expect(app.field('Total')).toHaveText('9');
    for (const [index, number] of [' 12 ', '13', ' ', '15'].entries()) {
      if (index) {
        await app.button('Add missing box').click();
        await expect(app.field(`Missing box ${index + 1}`)).toBeFocused();
      }
      await app.field(`Missing box ${index + 1}`).fill(number);
    }
    await app.button('Remove missing box 2').click();
    await submit(app);
    await app.answer(SUBMITTED, 'OK');
    const { body } = await backend.lastSent('create_dispatchdetails');
    expect(
      Object.keys(body)
        .join(' ')
        .replace(/B1_.*_11/, 'B1'),
    ).toBe(
      [
        'B1 BLACK_BOX_DISPATCH BLUE_BOX_DISPATCH GREEN_BOX_DISPATCH RED_BOX_DISPATCH YELLOW_BOX_DISPATCH REMARKS',
        'BLACK_BOX_RECEIVED BLUE_BOX_RECEIVED GREEN_BOX_RECEIVED RED_BOX_RECEIVED YELLOW_BOX_RECEIVED',
        'TOTAL_BOX_RECEIVED MISSING_BOX_NUMBER DAMAGE_BOX_NUMBER SITE_ID ORDER_ID MISC_ORDER_ID',
        'DISPATCH_SEQUENCE_NUMBER DOCKET PACKING_LIST CREATED_BY',
      ].join(' '),
    );
    expect(bodies(backend, 'create_dispatchdetails')).toMatchObject([
      {
        SITE_ID: lead.SITE_ID,
        GREEN_BOX_RECEIVED: 7,
        RED_BOX_RECEIVED: 0,
        TOTAL_BOX_RECEIVED: 9,
        MISSING_BOX_NUMBER: '12,15',
        DAMAGE_BOX_NUMBER: '0',
      },
    ]);
    const evidence = { COMMENT_DETAILS: { COMMENT_TITLE: 'TAKE_DELIVERY_IMAGE', COMMNENTED_BY: 'P1002' } };
    expect(bodies(backend, 'ADD_COMMENT2')).toMatchObject([evidence, evidence]);

    await app.step('Take Delivery').click();
    await app.answer('Take Delivery Form Has Already Been Submitted.', 'OK');
    await app.button('Initiate Installation').click();
    await app.answer(MOVE, 'YES');
    await app.answer('The lead has been moved to installation phase 1 stage.', 'OK');
    await app.expectScreen('InstallationPhaseOneListPage');
    await expect(list.row(lead.SITE_ID)).toBeVisible();

    const [saved, delivered, moved] = bodies(backend, 'update_site');
    expect([saved, delivered, moved]).toMatchObject([
      {
        LAST_UPDATE_ACTIVITY: 'EXPECTED_CLOSURE_DATE_UPDATE',
        INSTALLATION_PHASE: '',
        CURRENT_STAGE: 'DISPATCH',
      },
      { LAST_UPDATE_ACTIVITY: 'TAKE_DELIVERY_FORM_SUBMITTED', EXPECTED_CLOSURE_DATE: day(9) },
      {
        CURRENT_STAGE: 'INSTALLATION',
        INSTALLATION_PHASE: 'INSTALLATION_PHASE_1',
        EXPECTED_CLOSURE_DATE: day(9),
      },
    ]);
    expect(Object.keys(moved!).filter((key) => !(key in delivered!))).toEqual([
      'OWNER_GROUP',
      'PCODE',
      'INSTALLATION_PHASE',
    ]);
  });
});

test('a delivery that fails midway goes on from there, and its pictures are kept', async ({
  app,
  backend,
}) => {
  await openOrder({ app, backend }, 'SUPERVISOR', [], DISPATCHED);
  await app.step('Take Delivery').click();
  backend.failNext('zivav_logger');
  await addPictures(app, 'one.png', 'two.png');
  backend.refuseNext('create_dispatchdetails', 'No such order');
  await submit(app);
  await app.expectToast('No such order');
  await expect(app.field('Green')).toBeEnabled();
  expect(backend.sent('ADD_COMMENT2')).toEqual([]);

  backend.refuseNext('ADD_COMMENT2', 'The picture was not taken');
  backend.refuseNext('update_site', 'The site is locked');
  await submit(app);
  await app.expectToast('The picture was not taken');
  await expect(app.field('Green')).toBeDisabled();
  await submit(app);
  await app.answer(SUBMITTED, 'OK');
  await app.expectScreen('DispatchDetailPage');
  await app.button('Try again to send').click();
  await expect(app.button('Try again to send')).toHaveCount(0);
  await backend.lastSent('ADD_COMMENT2', 3);
  const calls = ['create_dispatchdetails', 'ADD_COMMENT2', 'update_site'].map(
    (name) => backend.sent(name).length,
  );
  expect(calls).toEqual([2, 3, 2]);
});

test('whoever leaves a delivery halfway is told what is missing', async ({ app, backend }) => {
  await openOrder({ app, backend }, 'SUPERVISOR', [], DISPATCHED);
  await app.step('Take Delivery').click();
  await addPictures(app, 'one.png');
  backend.refuseNext('update_site', 'The site is locked');
  await submit(app);
  await app.expectToast('The site is locked');
  await expect(app.screen).toContainText('Submit again to send the rest.');
  await app.button('Back').click();
  await app.answer('Only a part of your last step is saved: take it again to send the rest.', 'NO');
  await submit(app);
  await app.answer(SUBMITTED, 'OK');
  await app.expectScreen('DispatchDetailPage');
  expect(backend.sent('create_dispatchdetails')).toHaveLength(1);
});

test('a picture that fails or is late costs no other, and none is left behind', async ({ app, backend }) => {
  await openOrder({ app, backend }, 'SUPERVISOR', [], DISPATCHED);
  await app.step('Take Delivery').click();
  backend.failNext('files');
  await addPictures(app, 'one.png', 'two.png', 'three.png');
  await app.expectToast('1 of 3 files could not be uploaded.');
  await expect(app.screen.getByRole('button', { name: /^Remove / })).toHaveCount(2);
  await app.button('Try again to send').click();
  await expect(app.screen.getByRole('button', { name: /^Remove / })).toHaveCount(3);

  const arrive = backend.holdNext('files');
  await chooseFiles(app.button('Choose pictures'), pictureFile('late.png'), pictureFile('next.png'));
  await expect(app.screen.getByRole('button', { name: /^Remove / })).toHaveCount(4);
  await app.pressBack();
  // Both files are sent at once, so either can be the one that hangs. Only that one is still needed.
  await expect(app.screen).toContainText(/Still needed: the upload of "(late|next)\.png"\./);
  await expect(app.button('Submit')).toBeDisabled();
  arrive();
  await submit(app);
  await app.answer(SUBMITTED, 'OK');
  expect(backend.sent('ADD_COMMENT2')).toHaveLength(5);
});

test('Back from a filled form asks, and from an empty one does not', async ({ app, backend }) => {
  await openOrder({ app, backend }, 'SUPERVISOR', [], DISPATCHED);
  await app.step('Take Delivery').click();
  await app.field('Green').fill('7');
  await app.button('Back').click();
  await app.answer('Do you want to discard the changes?', 'NO');
  await expect(app.field('Green')).toHaveValue('7');
  await app.field('Green').fill('');
  await app.button('Back').click();
  await app.expectScreen('DispatchDetailPage');

  await app.step('Take Delivery').click();
  backend.failNext('files', 'No room');
  await chooseFiles(app.button('Choose pictures'), pictureFile('only.png'));
  await app.expectToast('No room');
  await app.button('Back').click();
  await app.answer('Do you want to discard the changes?', 'YES');
  await app.expectScreen('DispatchDetailPage');
});

test('a picture that is given up on its way is not called added', async ({ app, backend }) => {
  await openOrder({ app, backend }, 'SUPERVISOR', [], DISPATCHED);
  await app.step('Take Delivery').click();
  const arrive = backend.holdNext('files');
  await chooseFiles(app.button('Choose pictures'), pictureFile('late.png'));
  await backend.lastSent('files');
  await app.pressBack();
  await app.button('Back').click();
  await app.answer('Do you want to discard the changes?', 'YES');
  await app.expectScreen('DispatchDetailPage');
  arrive();
  await app.idle();
  await expect(app.toasts).toBeEmpty();
});

test('a delivery that outlives its form reaches the detail, and undoes nothing', async ({ app, backend }) => {
  const lead = await openOrder({ app, backend }, 'SUPERVISOR', [], DISPATCHED);
  await app.step('Take Delivery').click();
  await addPictures(app, 'one.png');
  const store = backend.holdNext('create_dispatchdetails');
  await submit(app);
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await expect(app.field('Green')).toBeDisabled();
  await app.leaveUnsent();
  await app.expectScreen('DispatchDetailPage');
  await app.settle();
  await app.pickDate(CLOSURE_DATE, day(4));
  await app.button('Save').click();
  await expect(app.loader).toBeVisible();
  expect(backend.sent('update_site')).toEqual([]);

  store();
  await app.expectToast('Data Saved Successfully.');
  await app.answer(SUBMITTED, 'OK');
  await expect(app.step('Take Delivery')).toContainText('Completed');
  expect(backend.lead(lead.SITE_ID)?.EXPECTED_CLOSURE_DATE_FORMATTED).toBe(day(4));
});

test('the step of a stored delivery takes the lead back from nobody who has moved it meanwhile', async ({
  app,
  backend,
}) => {
  const lead = await openOrder({ app, backend }, 'SUPERVISOR', [], DISPATCHED);
  await app.step('Take Delivery').click();
  await addPictures(app, 'one.png');
  const release = backend.holdNext('create_dispatchdetails');
  await submit(app);
  await backend.lastSent('create_dispatchdetails');
  changeLead(backend.store, backend.user('ADMIN'), lead.SITE_ID, { CURRENT_STAGE: 'INSTALLATION' });
  release();
  await app.answer(SUBMITTED, 'OK');
  expect(backend.lead(lead.SITE_ID)?.CURRENT_STAGE).toBe('INSTALLATION');
});

test('an unsaved closure date outlasts a load, and a visit to another screen', async ({ app, backend }) => {
  await openOrder({ app, backend }, 'SUPERVISOR', [], DISPATCHED);
  await app.pickDate(CLOSURE_DATE, day(4));
  await app.tab('View Details').click();
  await app.button('Edit SQ Name').click();
  await app.field('SQ Name').fill('Lake View kitchen');
  await app.button('Submit').click();
  await app.expectToast('Customer Detail Updated Successfully.');
  await backend.lastSent('get_delivery_doc', 2);
  await expect(app.field(CLOSURE_DATE)).not.toHaveValue('');
  await app.step('Order Details').click();
  await app.expectScreen('OrderDetailsViewPage');
  await app.button('Back').click();
  await app.idle();
  await expect(app.field(CLOSURE_DATE)).not.toHaveValue('');
});

test('the installation needs a carpenter, a known delivery and a date to come', async ({ app, backend }) => {
  const initiate = app.button('Initiate Installation');
  const alone = await openOrder({ app, backend }, 'SUPERVISOR', ['delivery'], {
    ...DISPATCHED,
    ...closingOn(day(3)),
  });
  await expect(app.step('Take Delivery')).toContainText('Completed');
  await expect(initiate).toBeDisabled();
  await app.step('Assign a Carpenter').click();
  await app.expectScreen('AssignCarpenterPage', {
    leadId: alone.SITE_ID,
    dealerCode: 'DL001',
    carpenderAssignedId: '',
  });

  const lead = seedOrder(backend.store, ['carpenter'], { ...DISPATCHED, ...closingOn(day(-1)) });
  seedDelivery(backend.store, lead, null);
  backend.refuseNext('getDispatchDetails', 'Try later');
  await app.openLead('DispatchDetailPage', lead);
  await expect(app.step('Take Delivery')).toContainText('Try again');
  await expect(initiate).toBeDisabled();
  await app.step('Take Delivery').click();
  await initiate.click();
  await app.expectToast('Expected closure date cannot be past date.');
  await app.field(CLOSURE_DATE).fill('');
  await app.field(CLOSURE_DATE).blur();
  await expect(initiate).toBeDisabled();
  await app.pickDate(CLOSURE_DATE, day());
  await expect(initiate).toBeEnabled();
  expect(backend.sent('update_site')).toEqual([]);
});

for (const designation of ['DESIGNER', 'DNO']) {
  test(`a ${designation} only looks`, async ({ app, backend }) => {
    await openOrder({ app, backend }, designation, [], DISPATCHED);
    await expect(app.field(CLOSURE_DATE)).toBeDisabled();
    await expect(app.screen.locator('button.card:disabled .name')).toHaveText([
      'Assign a Carpenter',
      'Take Delivery',
      'New Miscellaneous Order',
    ]);
    await expect(app.screen.locator('app-target-sla')).toHaveCount(0);
    await expect(app.screen.locator('footer')).toContainText('This lead is with its supervisor.');
    await app.step('Dispatch Instrution').click();
    await expect(app.screen).toContainText('No dispatch instruction has been given yet.');
  });
}

test('the older channel passes without the gates', async ({ app, backend }) => {
  await openOrder({ app, backend }, 'OLD_ZAZA_SUPERVISOR', [], { ...DISPATCHED, ...closingOn(day(-4)) });
  await expect(app.screen.getByText(/Expected Closure Date|Assign a Carpenter|Take Delivery/)).toHaveCount(0);
  await expect(app.button('Save')).toBeHidden();
  await app.step('New Miscellaneous Order').click();
  await app.expectScreen('CreateMiscOrderPage');
  await app.button('Back').click();
  await app.button('Initiate Installation').click();
  await app.answer(MOVE, 'YES');
  await app.answer('installation phase 1 stage.', 'OK');
  await app.expectScreen('InstallationPhaseOneListPage');
});
