import { seedDispatchInstruction } from '../../../backend/areas/book-kitchen/payment-details.ts';
import { ordersOfSite } from '../../../backend/areas/misc-orders/order-store.ts';
import { PANEL, seedMiscOrder, SHUTTER } from '../../../backend/areas/misc-orders/seed.ts';
import { keysOf, listedFiles, sentComments, upload } from '../../support/admin-uploads.ts';
import type { App } from '../../support/app.ts';
import type { Backend } from '../../support/backend.ts';
import { DeskTable } from '../../support/desk-table.ts';
import { pictureFile } from '../../support/files.ts';
import { ProductCard } from '../../support/product-card.ts';
import { expect, inAdminBuild, inBothForms, test } from '../../support/test.ts';
import { fillLine } from './steps.ts';

inAdminBuild();

const label = 'Upload Evidence';

function installationSite(backend: Backend) {
  const param1 = backend.addSite({ CURRENT_STAGE: 'INSTALLATION' });
  const lead = backend.lead(param1.SITE_ID)!;
  seedDispatchInstruction(backend.store, lead, { ADDRESS: '4;Rose Court;Pune' });
  return { param1, lead };
}

async function expectRefusal(app: App, message: string, button = 'Submit'): Promise<void> {
  await app.button(button).click();
  await app.answer(message, 'OK');
}

const orderCard = (app: App, text: string) => app.screen.getByRole('button').filter({ hasText: text });

inBothForms((isPhone) => {
  const from = isPhone && 'Load from library';

  test('an order of two lines is raised and listed', async ({ app, backend }) => {
    const { param1 } = installationSite(backend);
    await app.signInAsAdmin();
    await app.open('MiscOrderingMenuPage', { param1, param2: 'InstallationdetailPage' });
    await app.step('New Miscellaneous Order').click();
    await app.expectScreen('MiscorderingdetailPage');
    await app.idle();

    await app.button('Add Product').click();
    await app.button('Add Product').click();
    await app.button('Remove Product 2').click();
    await expectRefusal(app, 'No Mistake Head selected for Product 2');
    await fillLine(app, 1, 'Shutter');
    await expectRefusal(app, 'No Mistake Head selected for Product 2');
    await expect(new ProductCard(app, 2).field('Mistake Heads'), 'its folded card has opened').toBeFocused();
    await fillLine(app, 2, 'Panel');
    await expectRefusal(app, 'Please select Address for Delivery !!');
    await app.screen.getByRole('radio', { name: 'Client' }).check();
    await expectRefusal(app, 'Please upload atleast one image of Misc Order !!');
    await upload(app, [pictureFile('chip.png')], { label, from });
    await app.expectToast('Document uploaded successfully !');
    expect([...backend.sent('CREATE_MISC_ORDER'), ...sentComments(backend)]).toEqual([]);

    await app.button('Submit').click();
    await app.expectScreen('MiscOrderingMenuPage');
    await app.expectToast('Misc Order Details Captured Successfully !');
    expect((await backend.lastSent('CREATE_MISC_ORDER')).body).toMatchObject({
      SITE_ID: Number(param1.SITE_ID),
      MISC_ORDER_CREATION_STAGE: 'INSTALLATION',
      CREATED_BY: 'P1010',
      TYPE_OF_ADDRESS: 'Client',
      CLIENT_ADDRESS: '4;Rose Court;Pune',
      PRODUCT_DETAILS: [
        { PRODUCT_NAME: 'Shutter', QUANTITY_REQUIREMENT: '2', MISC_ID_B1: '' },
        { ISSUES: 'Damage' },
      ],
    });
    expect((await backend.lastSent('UPDATE_SITE')).body['LAST_UPDATE_ACTIVITY']).toBe('MISC_ORDER_SUBMITTED');
    await backend.lastSent('createNotification', 2);
    const told = backend
      .sent('createNotification')
      .map(({ body }) => body['NOTIFICATION_SENT_TO_DESIGNATION']);
    expect(told.sort()).toEqual(['DESIGNER', 'DNO']);

    await app.step('Past Miscellaneous Order').click();
    await orderCard(app, 'Products: Shutter, Panel').click();
    await expect(app.button('Submit Order')).toBeHidden();
    await app.step('Misc. Evidence Documents').click();
    await expect(listedFiles(app)).toHaveCount(1);
    await expect(app.button('Upload file')).toBeHidden();
    await expect(app.screen).toContainText('only while the factory has referred the order back');
  });

  test('a referred-back order is corrected, with further evidence', async ({ app, backend }) => {
    const { param1, lead } = installationSite(backend);
    seedMiscOrder(backend.store, lead, 'DROPPED');
    const order = seedMiscOrder(backend.store, lead, 'ILF_REFFERED_BACK', {
      PRODUCT_DETAILS: [SHUTTER, PANEL],
    });
    await app.signInAsAdmin();
    await app.open('MiscOrdersOfSitePage', { param1 });
    await expect(orderCard(app, 'DROPPED')).toContainText('Reason: The part was found');
    await orderCard(app, 'Reason: Please add a picture').click();

    const line = new ProductCard(app, 2);
    await line.toggle();
    await expect(line.field('Color')).toBeDisabled();
    await line.switchEditing();
    await line.field('Qt Req').fill('');
    await expectRefusal(app, 'No Quantuty Requirement specified for Product 2', 'Submit Order');
    await line.field('Qt Req').fill('3');
    await line.field('Remarks').fill('');

    await app.step('Misc. Evidence Documents').click();
    await expect(listedFiles(app)).toHaveCount(2);
    await upload(app, [pictureFile('close-up.png')], { from });
    await expect(listedFiles(app)).toHaveCount(3);
    expect(keysOf(sentComments(backend)[0])?.[2]).toBe(`MISC_ORDER_ID=${order.MISC_ORDER_ID}`);
    expect(sentComments(backend)[0]?.COMMENT_TAG[2]).toBe('#MISC_DOCUMENTS');
    await app.button('Back').click();
    await app.expectScreen('EditMiscorderingdetailPage');

    backend.refuseNext('EDIT_MISC_ORDER', 'Locked');
    await app.button('Submit Order').click();
    await app.answer('You have made changes to the form.', 'Yes');
    await app.answer(/Miscellaneous Order failed to Update !\s*Locked/, 'OK');
    await app.button('Submit Order').click();
    await app.answer('You have made changes to the form.', 'Yes');
    await app.answer('Misc. Order has been updated successfully !!', 'Ok');
    expect((await backend.lastSent('EDIT_MISC_ORDER')).body['PRODUCT_DETAILS']).toMatchObject([
      { ID: order.PRODUCT[0]?.ID, FORM_EDITED: 'No', FORM_EDITED_USER: '', REFER_BACK_REASON: '' },
      { FORM_EDITED: 'Yes', FORM_EDITED_USER: 'P1010', QUANTITY_REQUIREMENT: '3', ADDITIONAL_REMARKS: 'NA' },
    ]);
    await expect(orderCard(app, `ID: ${order.MISC_ORDER_ID}`)).toContainText('Status: ILF_CREATED');
  });
});

async function fillOrder(app: App, param1: object): Promise<void> {
  await app.open('MiscorderingdetailPage', { param1 });
  await app.idle();
  await fillLine(app, 1, 'Shutter');
  await app.screen.getByRole('radio', { name: 'Dealer' }).check();
}

test("an order from here passes the field app's desk, and comes back for its correction", async ({
  app,
  backend,
}) => {
  test.slow();
  const { param1 } = installationSite(backend);
  const line = new ProductCard(app, 1);

  async function atDesk(work: () => Promise<void>): Promise<void> {
    await app.page.route('**/settings.js', async (route) => {
      const script = await (await route.fetch()).text();
      await route.fulfill({
        contentType: 'text/javascript',
        body: script.replace('"isAdminApp":1', '"isAdminApp":0'),
      });
    });
    await app.page.evaluate(() => localStorage.clear());
    await app.signIn('MISC_ORDER_LOGGER');
    await work();
    await app.idle();
    await app.page.unrouteAll();
    await app.page.evaluate(() => localStorage.clear());
  }

  await app.signInAsAdmin();
  await fillOrder(app, param1);
  await upload(app, [pictureFile('chip.png')], { label });
  await app.button('Submit').click();
  await backend.lastSent('createNotification', 2);

  await atDesk(async () => {
    await app.button(param1.SITE_ID).click();
    await app.answer('Do you want to attempt the site?', 'YES');
    await app.button('Refer back to supervisior').click();
    await app.field('Reason', app.dialog).fill('Which colour?');
    await app.button('Submit', app.dialog).click();
    await app.answer('UPDATED SUCCESSFULLY', 'OK');
  });

  await app.signInAsAdmin();
  await app.open('MiscOrdersOfSitePage', { param1 });
  await orderCard(app, 'Reason: Which colour?').click();
  await line.toggle();
  await line.switchEditing();
  await line.field('Color').fill('Sage');
  await app.button('Submit Order').click();
  await app.answer('You have made changes to the form.', 'Yes');
  await app.answer('updated successfully', 'Ok');

  await atDesk(async () => {
    await new DeskTable(app).open(param1.SITE_ID);
    await line.toggle();
    await expect(line.field('Color')).toHaveValue('Sage');
    await expect(line.field('Sub-Category')).toHaveValue('Damage');
    await app.button('Freeze order').click();
    await app.answer('You have made no changes to the form.', 'Yes');
    await app.answer('has freezed', 'OK');
  });
});

test('an order is not sent once its form was left, and cannot be changed on its way', async ({
  app,
  backend,
}) => {
  const { param1 } = installationSite(backend);
  await app.signInAsAdmin();
  await fillOrder(app, param1);
  const store = backend.holdNext('files');
  await upload(app, [pictureFile('slow.png')], { label });
  await backend.lastSent('files');
  await app.button('Submit').dispatchEvent('click');
  // The first tap on Back only closes the loader.
  await app.button('Back').dispatchEvent('click');
  await app.button('Back').click();
  await app.answer('Do you want to discard the changes?', 'YES');
  await app.expectScreen('LeadcapturePage');
  store();
  await app.idle();
  await expect(app.toasts, 'the file is in no record').toBeEmpty();
  expect(backend.sent('CREATE_MISC_ORDER')).toEqual([]);

  await fillOrder(app, param1);
  await upload(app, [pictureFile('chip.png')], { label });
  const create = backend.holdNext('CREATE_MISC_ORDER');
  await app.button('Submit').click();
  await backend.lastSent('CREATE_MISC_ORDER');
  await app.pressBack();
  for (const control of [
    new ProductCard(app, 1).field('Color'),
    app.button('Remove chip.png'),
    app.button(label),
  ])
    await expect(control).toBeDisabled();
  create();
  await app.expectScreen('LeadcapturePage');
});

test('only a stored and listed file is evidence, and Submit waits for one on its way', async ({
  app,
  backend,
}) => {
  const { param1 } = installationSite(backend);
  await app.signInAsAdmin();
  await fillOrder(app, param1);

  backend.answerNext('files', {}, 500);
  await upload(app, [pictureFile('failed.png')], { label });
  await app.answer('Document upload failed !', 'OK');
  await upload(app, [pictureFile('unwanted.png')], { label });
  await app.expectToast('Document uploaded successfully !');
  await app.button('Remove unwanted.png').click();
  await expectRefusal(app, 'Please upload atleast one image');

  const submitDuringUpload = async (name: string) => {
    await upload(app, [pictureFile(name)], { label });
    await expect(app.loader).toBeVisible();
    await app.pressBack();
    await app.button('Submit').click();
    await expect(app.loader).toBeVisible();
  };
  await upload(app, [pictureFile('kept.png')], { label });
  await app.idle();
  const failure = Promise.withResolvers<Response>();
  backend.traffic.interceptNext('files', () => failure.promise);
  await submitDuringUpload('lost.png');
  failure.resolve(Response.json({}, { status: 500 }));
  await app.answer('Document upload failed !', 'OK');
  await app.button('Remove kept.png').click();

  const store = backend.holdNext('files');
  await submitDuringUpload('slow.png');
  expect(backend.sent('CREATE_MISC_ORDER')).toEqual([]);
  store();
  await backend.lastSent('createNotification', 2);
  expect(sentComments(backend)).toMatchObject([
    { ATTACHMENT_URL: [expect.stringMatching(/slow_\d+\.png$/)] },
  ]);
});

test('whatever fails on the way, there is one order, with its address and all its evidence', async ({
  app,
  backend,
}) => {
  const { param1 } = installationSite(backend);
  await app.signInAsAdmin();
  backend.refuseNext('GET_PAYMENT_DETAILS', 'Busy');
  await app.open('MiscorderingdetailPage', { param1 });
  await app.answer('ERROR : ', 'OK');
  await fillLine(app, 1, 'Shutter');
  await app.screen.getByRole('radio', { name: 'Client' }).check();
  await upload(app, [pictureFile('a.png'), pictureFile('b.png')], { label });
  await app.idle();

  backend.refuseNext('GET_PAYMENT_DETAILS', 'Busy');
  await expectRefusal(app, 'ERROR : ');
  backend.refuseNext('UPDATE_SITE', 'Locked');
  backend.refuseNext('ADD_COMMENT2', 'Full');
  await expectRefusal(app, 'Comments sending failed !');
  await app.answer('Site updation failed !', 'OK');
  await expect(new ProductCard(app, 1).field('Color')).toBeDisabled();
  await backend.lastSent('createNotification', 2);

  await app.button('Submit').click();
  await app.expectScreen('LeadcapturePage');
  await app.button('Try again to send').click();
  await app.idle();
  expect(backend.sent('CREATE_MISC_ORDER')).toMatchObject([
    { body: { CLIENT_ADDRESS: '4;Rose Court;Pune' } },
  ]);
  const counts = ['UPDATE_SITE', 'ADD_COMMENT2', 'createNotification'].map(
    (name) => backend.sent(name).length,
  );
  expect(counts).toEqual([2, 3, 2]);
});

test('the others hear of each order, also while the step of an earlier one is missing', async ({
  app,
  backend,
}) => {
  const { param1 } = installationSite(backend);
  await app.signInAsAdmin();
  backend.refuseNext('UPDATE_SITE', 'Locked');
  await fillOrder(app, param1);
  await upload(app, [pictureFile('chip.png')], { label });
  await app.button('Submit').click();
  await app.answer('Site updation failed !', 'OK');
  await backend.lastSent('createNotification', 2);

  await fillOrder(app, param1);
  await new ProductCard(app, 1).field('Product').fill('Panel');
  await upload(app, [pictureFile('dent.png')], { label });
  await app.button('Submit').click();
  await backend.lastSent('createNotification', 4);
  expect(ordersOfSite(backend.store, param1.SITE_ID)).toHaveLength(2);
});

test('each line offers the sub-categories of its own mistake head', async ({ app, backend }) => {
  const { param1 } = installationSite(backend);
  await app.signInAsAdmin();
  await app.open('MiscorderingdetailPage', { param1 });
  await app.idle();
  await app.button('Add Product').click();
  const [first, second] = [new ProductCard(app, 1), new ProductCard(app, 2)];
  await second.toggle();
  await first.field('Mistake Heads').selectOption('IT');
  await second.field('Mistake Heads').selectOption('Transit');
  await first.field('Sub-category').selectOption('Mapping');
  await second.field('Sub-category').selectOption('Damage');
  await app.settle();

  await second.field('Mistake Heads').selectOption('IT');
  await expect(second.field('Sub-category')).toHaveValue('');
  await expect(first.field('Sub-category')).toHaveValue('Mapping');
});

test('an order that was refused stays as somebody has left it', async ({ app, backend }) => {
  const { param1, lead } = installationSite(backend);
  const PRODUCT_DETAILS = [{ ...SHUTTER, ADDITIONAL_REMARKS: '' }];
  seedMiscOrder(backend.store, lead, 'ILF_REFFERED_BACK', { PRODUCT_DETAILS });
  await app.signInAsAdmin();
  await app.open('MiscOrdersOfSitePage', { param1 });
  await orderCard(app, 'ILF_REFFERED_BACK').click();
  backend.refuseNext('EDIT_MISC_ORDER', 'Locked');
  await app.button('Submit Order').click();
  await app.answer('You have made changes to the form.', 'Yes');
  await app.answer(/Miscellaneous Order failed to Update !\s*Locked/, 'OK');
  await app.pressBack();
  await app.expectScreen('MiscOrdersOfSitePage');
});

test('only an open order is taken for the same one', async ({ app, backend }) => {
  const { param1, lead } = installationSite(backend);
  await app.signInAsAdmin();
  await fillOrder(app, param1);
  await upload(app, [pictureFile('chip.png')], { label });
  await app.button('Submit').click();
  await backend.lastSent('createNotification', 2);
  const [dropped] = ordersOfSite(backend.store, lead.SITE_ID);
  Object.assign(dropped!.PRODUCT[0]!, { CURRENT_STATUS: 'DROPPED' });

  for (const isAsked of [false, true]) {
    await fillOrder(app, param1);
    await upload(app, [pictureFile('chip.png')], { label });
    await app.button('Submit').click();
    if (isAsked) await app.answer('This may have been saved already.', 'YES');
    await app.expectScreen('LeadcapturePage');
  }
  expect(ordersOfSite(backend.store, lead.SITE_ID)).toHaveLength(3);
});

test('a failed list is not an empty one, and from the task history an order is only shown', async ({
  app,
  backend,
}) => {
  const { param1, lead } = installationSite(backend);
  await app.signInAsAdmin();
  backend.failNext('GET_MISC_ORDER', 'Down', 500);
  await app.open('MiscOrdersOfSitePage', { param1 });
  await app.answer('Miscellaneous Order fetching failed !', 'OK');
  await expect(app.screen).not.toContainText('No Past Miscellaneous Orders');
  await app.button('Try again').click();
  await expect(app.screen).toContainText('No Past Miscellaneous Orders');

  const order = {
    ...seedMiscOrder(backend.store, lead, 'ILF_REFFERED_BACK'),
    CURRENT_STATUS: 'ILF_REFFERED_BACK',
  };
  await app.open('EditMiscorderingdetailPage', { param1: order, param2: 'TaskHistoryPage' });
  await expect(app.button('Product 1')).toBeVisible();
  await expect(app.button('Edit Product 1')).toHaveCount(0);
  await expect(app.screen).toContainText('From the task history an order is only shown.');
  await app.step('Misc. Evidence Documents').click();
  await expect(listedFiles(app)).toHaveCount(1);
  await expect(app.screen.locator('footer')).toBeHidden();
});

test('an order that has changed since the list was read cannot be corrected', async ({ app, backend }) => {
  const { param1, lead } = installationSite(backend);
  const order = seedMiscOrder(backend.store, lead, 'ILF_REFFERED_BACK');
  await app.signInAsAdmin();
  await app.open('MiscOrdersOfSitePage', { param1 });
  await expect(orderCard(app, 'ILF_REFFERED_BACK')).toBeVisible();
  for (const line of order.PRODUCT) line.CURRENT_STATUS = 'ILF_FREEZED';
  await orderCard(app, 'ILF_REFFERED_BACK').click();
  await expect(app.screen).toContainText('(ILF_FREEZED)');
  await expect(app.button('Submit Order')).toBeHidden();
});

test("the field app's supervisor reads and corrects an order from here", async ({ app, backend, turnOf }) => {
  const { param1, lead } = installationSite(backend);
  await app.signInAsAdmin();
  await fillOrder(app, param1);
  await upload(app, [pictureFile('chip.png')], { label });
  await app.button('Submit').click();
  await backend.lastSent('createNotification', 2);
  const [order] = ordersOfSite(backend.store, lead.SITE_ID);
  Object.assign(order!.PRODUCT[0]!, { CURRENT_STATUS: 'ILF_REFFERED_BACK' });

  await turnOf('SUPERVISOR', 'android', async (field) => {
    await field.open('MiscOrderListPage', { leadId: lead.SITE_ID, dealerCode: lead.AGENT_CODE });
    await field.button(`Open order ${order!.MISC_ORDER_ID}`).click();
    await expect(field.screen.locator('app-file-rows')).toContainText('chip');
    const line = new ProductCard(field, 1);
    await line.toggle();
    await expect(line.field('Sub-Category')).toHaveValue('Damage');
    await line.switchEditing();
    await line.field('Color').fill('Sage');
    await field.button('Submit Order').click();
    await field.answer('You have made changes to the form.', 'YES');
    await field.expectToast('Misc Details Updated Successfully.');
  });
  expect(order!.PRODUCT).toMatchObject([{ COLOR: 'Sage', MISTAKE_HEAD: 'Transit', ISSUES: 'Damage' }]);
});
