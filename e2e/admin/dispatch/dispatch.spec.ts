import { seedDispatch } from '../../../backend/areas/admin/dispatch/seed.ts';
import { seedMiscOrder } from '../../../backend/areas/misc-orders/seed.ts';
import { day } from '../../../backend/dates.ts';
import { shownDay } from '../../../src/services/values/dates.ts';
import type { App } from '../../support/app.ts';
import { chooseFiles, linkOpenedBy, pictureFile } from '../../support/files.ts';
import { withoutReply } from '../../support/lost-reply.ts';
import { expect, inAdminBuild, inBothForms, test } from '../../support/test.ts';
import { initiateInstallation } from './steps.ts';

inAdminBuild();

const DETAIL = 'DispatchdetailviewPage';

async function openDetail(app: App, param1: object): Promise<void> {
  await app.signInAsAdmin();
  await app.open(DETAIL, { param1 });
}

async function refusedStep(app: App, row: string, message: string): Promise<void> {
  await app.step(row).click();
  await app.answer(message, 'OK');
}

async function refusedMove(app: App, message: string): Promise<void> {
  await app.button('Initiate Installation').click();
  await app.answer(message, 'OK');
}

async function back(app: App, to = DETAIL): Promise<void> {
  await app.settle();
  await app.button('Back').click();
  await app.expectScreen(to);
  await app.idle();
}

async function fillDelivery(app: App): Promise<void> {
  await app.step('Take Delivery').click();
  await app.field('Green').fill('3');
  await app.field('Remarks').fill('Intact');
  await chooseFiles(app.button('Upload Evidence'), pictureFile('boxes.png'));
  await app.expectToast('Document uploaded successfully !');
}

inBothForms((isPhone) => {
  test('the delivery is taken, and the site goes on to installation', async ({ app, backend }) => {
    const site = seedDispatch(backend.store, ['closureDate', 'carpenter']);
    await openDetail(app, site);
    await refusedMove(app, 'Hi, Fill up Take Delivery Form.');
    await refusedStep(app, 'Misc Ordering', 'Hi, Material is not yet received.');
    await refusedStep(app, 'Assign Carpenter', 'Hi, Carpenter has already been assigned');

    await app.step('Take Delivery').click();
    await app.button('Save').click();
    await app.answer('Total of Boxes Received cannot be 0.', 'OK');
    await app.field('Red').fill('4');
    await app.field('Missing box 1').fill('12');
    await app.button('Add missing box').click();
    await app.button('Add missing box').click();
    await app.field('Missing box 3').fill('15');
    await app.field('Remarks').fill('One corner is dented');
    if (isPhone) await app.button('Upload Evidence').click();
    await chooseFiles(
      isPhone ? app.button('Use Camera', app.dialog) : app.button('Upload Evidence'),
      pictureFile('boxes.png'),
    );
    await app.expectToast('Document uploaded successfully !');
    await app.field('Black').fill('7');
    await app.button('Save').click();
    await app.answer('cannot be greater then Total number of boxes.', 'OK');
    expect(backend.sent('CREATE_DISPATCH_DETAILS')).toEqual([]);
    await app.button('Save').click();

    await app.expectScreen(DETAIL);
    const { body } = await backend.lastSent('CREATE_DISPATCH_DETAILS');
    expect(
      Object.keys(body)
        .join(' ')
        .replace(/B1_.*_11/, 'B1'),
    ).toBe(
      [
        'SITE_ID ORDER_ID MISC_ORDER_ID DISPATCH_SEQUENCE_NUMBER TOTAL_BOX_RECEIVED DOCKET PACKING_LIST',
        'RED_BOX_DISPATCH BLACK_BOX_DISPATCH YELLOW_BOX_DISPATCH GREEN_BOX_DISPATCH',
        'RED_BOX_RECEIVED BLACK_BOX_RECEIVED YELLOW_BOX_RECEIVED GREEN_BOX_RECEIVED',
        'DAMAGE_BOX_NUMBER MISSING_BOX_NUMBER REMARKS B1 CREATED_BY',
      ].join(' '),
    );
    expect(body).toMatchObject({
      SITE_ID: Number(site.SITE_ID),
      TOTAL_BOX_RECEIVED: '10',
      RED_BOX_RECEIVED: 4,
      GREEN_BOX_RECEIVED: 0,
      BLACK_BOX_RECEIVED: 7,
      MISSING_BOX_NUMBER: '12,15',
      DAMAGE_BOX_NUMBER: '',
      CREATED_BY: 'P1010',
    });
    expect((await backend.lastSent('UPDATE_SITE')).body).toMatchObject({
      LAST_UPDATE_ACTIVITY: 'TAKE_DELIVERY_FORM_SUBMITTED',
      CURRENT_STAGE: 'DISPATCH',
      SUPERVISOR_EMP_CODE: 'P1010',
      BOOK_KITCHEN_DATE: site.BOOK_KITCHEN_DATE,
    });
    expect((await backend.lastSent('ADD_COMMENT2')).body).toMatchObject({
      COMMENT_DETAILS: {
        COMMENT_TITLE: 'TAKE_DELIVERY_IMAGE',
        COMMENT_TAG: ['#DISPATCH', '#KITCHEN', '#TAKE_DELIVERY'],
      },
    });
    await expect(app.step('Take Delivery')).toContainText('Completed');
    await refusedStep(app, 'Take Delivery', 'Hi, Take Delivery Form has already been Submitted.');
    await app.step('Misc Ordering').click();
    await app.expectScreen('MiscOrderingMenuPage');
    await back(app);

    await initiateInstallation(app);
    expect(backend.lead(site.SITE_ID)?.CURRENT_STAGE).toBe('INSTALLATION');
  });
});

test('only stored, listed pictures count, and a second save sends what is missing', async ({
  app,
  backend,
}) => {
  await openDetail(app, seedDispatch(backend.store));
  await app.step('Take Delivery').click();
  await app.field('Green').fill('3');
  await app.field('Remarks').fill('Intact');
  const upload = (...names: string[]) =>
    chooseFiles(app.button('Upload Evidence'), ...names.map((name) => pictureFile(name)));

  for (const name of ['failed.png', 'unwanted.png']) {
    backend.failNext('POST files', 'No room', 500);
    await upload(name);
    await app.answer('Document upload failed !', 'OK');
  }
  await app.button('Try again').last().click();
  await app.expectToast('Document uploaded successfully !');
  await app.button('Remove unwanted.png').click();
  await app.button('Save').click();
  await app.answer('Image Upload is Mandatory.', 'OK');

  await upload('one.png', 'two.png');
  await app.idle();
  backend.refuseNext('CREATE_DISPATCH_DETAILS', 'Busy');
  await app.button('Save').click();
  await app.answer(/ERROR : .*Busy/, 'OK');
  await expect(app.field('Green')).toBeEnabled();
  backend.refuseNext('UPDATE_SITE', 'Locked');
  backend.refuseNext('ADD_COMMENT2', 'Full');
  await app.button('Save').click();
  await app.answer('Comments sending failed !', 'OK');
  await app.answer('Site updation failed !', 'OK');
  await expect(app.field('Green')).toBeDisabled();
  await app.button('Save').click();

  await app.expectScreen(DETAIL);
  await app.button('Try again to send').click();
  await app.idle();
  const counts = ['CREATE_DISPATCH_DETAILS', 'UPDATE_SITE', 'ADD_COMMENT2'].map(
    (name) => backend.sent(name).length,
  );
  expect(counts).toEqual([2, 2, 3]);
});

test('a save waits for the uploads, and stops for one that fails meanwhile', async ({ app, backend }) => {
  await openDetail(app, seedDispatch(backend.store));
  await fillDelivery(app);
  const saveDuringUpload = async (name: string) => {
    await chooseFiles(app.button('Upload Evidence'), pictureFile(name));
    await expect(app.loader).toBeVisible();
    await app.pressBack();
    await app.button('Save').click();
    await expect(app.loader).toBeVisible();
  };

  const failure = Promise.withResolvers<Response>();
  backend.traffic.interceptNext('POST files', () => failure.promise);
  await saveDuringUpload('failed.png');
  failure.resolve(Response.json({}, { status: 500 }));
  await app.answer('Document upload failed !', 'OK');

  const release = backend.holdNext('POST files');
  await saveDuringUpload('slow.png');
  await app.pressBack();
  await app.button('Save').click();
  expect(backend.sent('CREATE_DISPATCH_DETAILS')).toHaveLength(0);
  release();
  await app.expectScreen(DETAIL);
  expect(backend.sent('CREATE_DISPATCH_DETAILS')).toHaveLength(1);
  expect(backend.sent('ADD_COMMENT2')).toHaveLength(2);
});

test('a delivery that may be stored stays as it was sent, and its pictures follow', async ({
  app,
  backend,
}) => {
  await openDetail(app, seedDispatch(backend.store));
  await fillDelivery(app);
  await withoutReply(app, backend, 'CREATE_DISPATCH_DETAILS', async () => {
    await app.button('Save').click();
    await app.answer('It may have been saved', 'OK');
  });
  await expect(app.field('Green')).toBeDisabled();
  await app.button('Save').click();
  await app.expectScreen(DETAIL);
  expect(backend.sent('CREATE_DISPATCH_DETAILS')).toHaveLength(1);
  expect(backend.sent('ADD_COMMENT2')).toHaveLength(1);
});

test('a delivery that was stored without its step can be finished later', async ({ app, backend }) => {
  await openDetail(app, seedDispatch(backend.store));
  await fillDelivery(app);
  const release = backend.holdNext('CREATE_DISPATCH_DETAILS');
  backend.refuseNext('UPDATE_SITE', 'Locked');
  await app.button('Save').click();
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  for (const name of ['Upload Evidence', 'Remove boxes.png']) await expect(app.button(name)).toBeDisabled();
  await app.leaveUnsent();
  await app.expectScreen(DETAIL);
  release();
  await app.answer('Site updation failed !', 'OK');
  await expect(app.step('Take Delivery')).toContainText('Incomplete');

  await app.step('Take Delivery').click();
  await expect(app.field('Green')).toHaveValue('3');
  await expect(app.field('Green')).toBeDisabled();
  await app.button('Save').click();
  await expect(app.step('Take Delivery')).toContainText('Completed');
  await app.step('Misc Ordering').click();
  await app.expectScreen('MiscOrderingMenuPage');
  expect(backend.sent('CREATE_DISPATCH_DETAILS')).toHaveLength(1);
  expect(backend.sent('ADD_COMMENT2')).toHaveLength(1);
});

test('a task can be entered only once its lookup has answered', async ({ app, backend }) => {
  const site = seedDispatch(backend.store, [], { OWNER: 'DC' });
  backend.failNext('GET_VISIT_PLANNED');
  await openDetail(app, site);
  await expect(app.step('Assign Carpenter')).toContainText('Try again');
  await expect(app.button('Initiate Installation')).toBeDisabled();
  await app.step('Take Delivery').click();
  await expect(app.step('Take Delivery')).toContainText('Pending');
  await refusedMove(app, 'Hi, Expected closure date should be selected');
  await refusedStep(app, 'Track Order', 'Hi, this site is pending with DC.');
  // Anybody can take the other steps, so the screen doesn't say that they are with somebody else.
  await expect(app.screen).not.toContainText('The steps of this site are with');

  for (const [row, screen] of [
    ['Expected Closure Date', 'ExpectedClosureDatePage'],
    ['Assign Carpenter', 'CreatecarpentervisitPage'],
    ['Site Visit', 'CreatesitevisitPage'],
  ] as const) {
    await app.step(row).click();
    await app.expectScreen(screen);
    await back(app);
  }

  await app.open(DETAIL, { param1: seedDispatch(backend.store, ['closureDate', 'delivery']) });
  await refusedMove(app, 'Hi, Assigning a Carpenter is mandatory');
});

test('an order with a docket has left, though the day is missing', async ({ app, backend }) => {
  const missing = { DISPATCH_DATE_FORMATED: '', DISPATCH_DATE: '' };
  const param1 = seedDispatch(backend.store, [], { ...missing, DOCKET_NUMBER: 'DK-77' });
  await app.signInAsAdmin();
  await app.open('MainOrderDispatchListPage', { param1 });
  await app.screen.getByRole('button', { name: 'DK-77' }).click();
  await app.expectScreen('TrackkitchenPage');
});

test('what is known of a shipment can be read', async ({ app, backend }) => {
  const site = seedDispatch(backend.store, [], { DOCKET_NUMBER: 'null' });
  await openDetail(app, site);
  await app.button('Share').click();
  await expect(app.dialog.getByRole('checkbox')).toHaveCount(5);
  await expect(app.dialog).toContainText('Sites cannot be shared from here yet.');
  await app.answer('Share With', 'Share Via SMS');
  await app.answer('Nothing was sent', 'OK');

  await app.step('Dispatch Instruction').click();
  await expect(app.screen).toContainText(
    /Customer To Zivav.*HDFC Bank.*;Near the post office;.*Private Vehicle/,
  );
  await expect(app.button('Submit')).toHaveCount(0);
  await back(app);

  await app.step('Packing List').click();
  const link = await linkOpenedBy(app.button('Open Packing list of the cabinets.pdf'));
  expect((await app.page.request.get(link)).headers()['content-type']).toContain('pdf');
  await back(app);

  backend.refuseNext('GET_COMMENT2', 'Busy');
  await app.step('Docket and Packaging').click();
  await app.answer(/Discussion note fatching failed !\s*Busy/, 'OK');
  await expect(app.screen).toContainText(
    /Docket Details.*Docket numberCourier name.+Packaging Instructions/s,
  );
  await back(app);

  await app.step('Track Order').click();
  await app.step('Main Order').click();
  await app.screen.getByRole('button', { name: shownDay(site.DISPATCH_DATE_FORMATED) }).click();
  await app.expectScreen('TrackkitchenPage');
  await expect(app.screen).toContainText(site.COURIER_NAME!);
  await back(app, 'MainOrderDispatchListPage');
  await back(app, 'DispatchtrackorderPage');
  await app.step('Track Miscellaneous Orders').click();
  await expect(app.screen).toContainText('Nothing has been dispatched yet.');
  await back(app, 'DispatchtrackorderPage');
  for (const line of seedMiscOrder(backend.store, site, 'SO_NUMBER_GENERATED').PRODUCT)
    line.WHEN_DISPATCHED_DATE = day(-1);
  await app.step('Track Miscellaneous Orders').click();
  await app.screen.getByRole('button', { name: shownDay(day(-1)) }).click();
  await app.expectScreen('TrackmiscPage');
  await expect(app.screen).toContainText('Base shutter');
  await back(app, 'MiscOrderDispatchListPage');
  await back(app, 'DispatchtrackorderPage');
  await expect(app.menu).not.toHaveClass(/menu-enabled/);
  await back(app);
  await expect(app.menu).toHaveClass(/menu-enabled/);

  await app.step('Dispatch Details').click();
  await expect(app.screen).toContainText(`Docket numberCourier name${site.COURIER_NAME}`);
  await app.pressBack();
  await app.expectScreen(DETAIL);
});
