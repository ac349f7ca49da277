import { seedDispatchInstruction } from '../../backend/areas/book-kitchen/payment-details.ts';
import { seedSiteWork, WORK_OF } from '../../backend/areas/installation/site-work.ts';
import { seedMiscOrder } from '../../backend/areas/misc-orders/seed.ts';
import { changeLead } from '../../backend/store/leads.ts';
import type { CommentDetails } from '../../src/services/records/documents/comment.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { chooseFiles, linkOpenedBy, pictureFile } from '../support/files.ts';
import { withoutReply } from '../support/lost-reply.ts';
import { ProductCard } from '../support/product-card.ts';
import { expect, inBothForms, test } from '../support/test.ts';

const CREATED = 'Misc Order Details Captured Successfully !';
const site = (backend: Backend) => backend.addLead({ CURRENT_STAGE: 'INSTALLATION' });
const orders = (app: App) => app.screen.getByRole('article');

async function openForm(app: App, backend: Backend, more = {}) {
  const lead = site(backend);
  await app.signIn('SUPERVISOR');
  await app.openLead('CreateMiscOrderPage', lead, more);
  const first = new ProductCard(app, 1);
  await first.fill('Shutter');
  return { lead, first };
}

inBothForms(() => {
  test('a supervisor orders two products, and finds the order', async ({ app, backend }) => {
    const lead = site(backend);
    seedSiteWork(backend.store, lead, WORK_OF.phaseOne);
    seedDispatchInstruction(backend.store, lead, { ADDRESS: '3;Palm Grove;Pune' });
    await app.signIn('SUPERVISOR');
    await app.openLead('InstallationStageDetailPage', lead);
    await app.step('New Miscellaneous Order').click();
    const [first, second] = [new ProductCard(app, 1), new ProductCard(app, 2)];
    await first.fill('Shutter');
    await first.attach('gap.1.png', 'label.png');
    await app.field('DI Address').check();
    await expect(app.screen).toContainText('3,Palm Grove,Pune');

    await app.button('Add Product').click();
    await expect(first.field('Color')).toHaveCount(0);
    await second.fill('Panel');
    await second.field('Mistake Head').selectOption('Design');
    await expect(second.field('Sub-Category')).toHaveValue('Wrong size');
    await second.field('Mistake Head').selectOption('Transit');
    await second.field('Depth', 'Actual Required').fill('0');
    await expect(app.button('Submit')).toBeDisabled();
    await second.attach('corner.png');
    await app.button('Submit').click();
    await app.answer('Please Select Sub-Category For Product 2', 'OK');
    await second.field('Sub-Category').selectOption('Damaged');
    await app.answer(/Please attach:\s+1. A picture/, 'OK');
    await app.button('Submit').click();
    await app.answer(CREATED, 'OK');

    expect((await backend.lastSent('add_miscorderdetails')).body).toMatchObject({
      SITE_ID: Number(lead.SITE_ID),
      MISC_ORDER_CREATION_STAGE: 'INSTALLATION',
      MISC_SERVICE: '',
      CLIENT_ADDRESS: '3,Palm Grove,Pune',
      DEALER_CODE: '',
      STORE_NAME: lead.DEALER_NAME,
      PRODUCT_DETAILS: [
        { COLOR: 'Ivory', QUANTITY_REQUIREMENT: 2, ORDERED_WIDTH: 600, MISC_ID_B1: '' },
        { MISTAKE_HEAD: 'Transit', ISSUES: 'Damaged', ACTUAL_DEPTH: 0 },
      ],
    });
    expect((await backend.lastSent('createnotification')).body).toMatchObject({
      LAST_ACTION_PERFORMED: 'Misc Ordered',
      NOTIFICATION_SENT_TO_DESIGNATION: 'DESIGNER',
    });
    await app.step('Past Miscellaneous Order').click();
    await expect(orders(app)).toContainText([/Shutter, Panel.*ILF_CREATED/]);
    await orders(app).click();
    await expect(app.screen.getByRole('listitem')).toContainText([
      /Product_1_/,
      /Product_1_/,
      /Product_2_corner-/,
    ]);
    await expect(app.button('Submit Order')).toBeHidden();
    await expect(app.button('Edit Product 1')).toHaveCount(0);
  });
});

test('a service order asks whether it is chargeable, and is listed apart', async ({ app, backend }) => {
  const { lead, first } = await openForm(app, backend, { from: 'service' });
  await first.attach('hinge.png');
  await app.field('Dealer').check();
  await expect(app.button('Submit')).toBeDisabled();
  await app.field('Yes').check();
  await app.button('Submit').click();
  await app.answer(CREATED, 'OK');
  await app.expectScreen('DashboardPage');
  expect((await backend.lastSent('add_miscorderdetails')).body).toMatchObject({
    DEALER_CODE: 'DL001',
    CLIENT_ADDRESS: '',
  });

  await app.openLead('MiscOrderListPage', lead);
  await expect(app.screen).toContainText('No misc orders yet.');
  await app.openLead('MiscOrderListPage', lead, { from: 'service' });
  await orders(app).click();
  await expect(app.screen).toContainText(/Chargable\?\s*Yes/);
});

test('a refusal keeps the cards, and an order stays stored whatever becomes of its evidence', async ({
  app,
  backend,
}) => {
  const { first } = await openForm(app, backend);
  backend.failNext('zivav_logger');
  await first.attach('gap.png');
  await app.field('Client').check();
  backend.refuseNext('add_miscorderdetails', 'The site is locked');
  await app.button('Submit').click();
  await app.expectToast('The site is locked');
  await expect(first.field('Color')).toBeEnabled();
  expect(backend.sent('createnotification')).toEqual([]);

  backend.failNext('addComment', 'No room for comments');
  backend.failNext('createnotification');
  await app.button('Submit').click();
  await app.expectToast('The order is stored, but its evidence is not. No room for comments');
  await app.answer(CREATED, 'OK');
  await app.expectScreen('DashboardPage');
  await expect(app.screen).toContainText('gap.png was not sent.');
  await app.button('Try again to send').click();
  await expect(app.screen).not.toContainText('was not sent');
  await backend.lastSent('addComment', 2);
  const operations = ['add_miscorderdetails', 'addComment', 'createnotification'];
  expect(operations.map((name) => backend.sent(name).length)).toEqual([2, 2, 1]);
  expect(backend.sent('add_miscorderdetails')[1]?.body).toMatchObject({ CLIENT_ADDRESS: 'N/A' });
});

for (const [operation, address] of [
  ['getPaymentDetails', 'Client'],
  ['get_site', 'Dealer'],
] as const) {
  test(`"Submit" waits for an answer to ${operation}`, async ({ app, backend }) => {
    backend.failNext(operation);
    const { first } = await openForm(app, backend);
    await first.attach('gap.png');
    await app.field(address).check();
    await expect(app.button('Submit')).toBeDisabled();
    await app.button('Try again').click();
    await expect(app.button('Submit')).toBeEnabled();
  });
}

test('a slow upload joins its own card, although another was deleted', async ({ app, backend }) => {
  const { first } = await openForm(app, backend);
  await app.button('Add Product').click();
  await app.button('Add Product').click();
  const second = new ProductCard(app, 2);
  await second.toggle();
  const arrive = backend.holdNext('files');
  await second.choose('late.png');
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await app.button('Delete Product 1').click();
  arrive();
  await app.answer('1 Document Added Successfully.', 'OK');
  await expect(first.files).toContainText(['late']);
});

test('evidence is named after the place that its product has in the order', async ({ app, backend }) => {
  const { lead, first } = await openForm(app, backend);
  await app.button('Add Product').click();
  const second = new ProductCard(app, 2);
  await second.fill('Panel');
  await second.attach('corner.png');
  await app.button('Delete Product 1').click();
  await expect(first.files).toContainText(['Product_2_corner']);
  await app.field('Dealer').check();
  await app.button('Submit').click();
  await app.answer(CREATED, 'OK');
  const { COMMENT_DETAILS } = (await backend.lastSent('addComment')).body as {
    COMMENT_DETAILS: CommentDetails;
  };
  expect(COMMENT_DETAILS.ATTACHMENT_URL).toEqual([expect.stringContaining('Product_1_corner')]);
  expect(COMMENT_DETAILS.BLOCK_ID).toBe(lead.SITE_ID);
});

test('an order waits for its uploads, and stands as it is once it is on its way', async ({
  app,
  backend,
}) => {
  const { first } = await openForm(app, backend);
  await first.attach('gap.png');
  await app.field('Dealer').check();
  const uploaded = backend.holdNext('files');
  await first.choose('late.png');
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await expect(app.button('Submit')).toBeDisabled();
  uploaded();
  await app.answer('1 Document Added Successfully.', 'OK');

  const stored = backend.holdNext('add_miscorderdetails');
  await app.button('Submit').click();
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await expect(first.field('Color')).toBeDisabled();
  await expect(app.screen.getByRole('button', { name: /Remove|Add Product|Choose/ })).toHaveCount(0);
  await app.leaveUnsent();
  await app.expectScreen('DashboardPage');
  backend.failNext('addComment', 'No room for comments');
  stored();
  await app.expectToast('The order is stored, but its evidence is not. No room for comments');
});

test('an order gets its evidence, although its site moves on meanwhile', async ({ app, backend }) => {
  const { lead, first } = await openForm(app, backend);
  await first.attach('gap.png');
  await app.field('Dealer').check();
  const stored = backend.holdNext('add_miscorderdetails');
  backend.failNext('addComment', 'No room for comments');
  await app.button('Submit').click();
  await backend.lastSent('add_miscorderdetails');
  changeLead(backend.store, backend.user('SUPERVISOR'), lead.SITE_ID, { CURRENT_STAGE: 'SITE_CLOSURE' });
  stored();
  await app.expectToast('No room for comments');
  await app.answer(CREATED, 'OK');
  await app.button('Try again to send').click();
  await app.idle();
  expect(backend.sent('add_miscorderdetails')).toHaveLength(1);
  expect(backend.sent('addComment')).toHaveLength(2);
});

test('an order that may be stored stays as it was sent', async ({ app, backend }) => {
  const { first } = await openForm(app, backend);
  await first.attach('gap.png');
  await app.field('Dealer').check();
  await withoutReply(app, backend, 'add_miscorderdetails', async () => {
    await app.button('Submit').click();
    await app.expectToast('It may have been saved');
  });
  await expect(app.field('Dealer')).toBeDisabled();
});

test('the same products are ordered again only when the user says so', async ({ app, backend }) => {
  const { lead, first } = await openForm(app, backend);
  const submit = async () => {
    await first.attach('gap.png');
    await app.field('Dealer').check();
    await app.button('Submit').click();
  };
  await submit();
  await app.answer(CREATED, 'OK');
  await app.openLead('CreateMiscOrderPage', lead);
  await first.fill('Shutter');
  await submit();
  await app.answer('Do you want to order them again?', 'NO');
  await expect(first.field('Color')).toBeEnabled();
  await app.button('Submit').click();
  await app.answer('Do you want to order them again?', 'YES');
  await app.answer(CREATED, 'OK');
  expect(backend.sent('add_miscorderdetails')).toHaveLength(2);
});

test('odd mistake heads spoil none of the others', async ({ app, backend }) => {
  backend.answerNext('zivav_dropdown?categoryType=MISC_ORDER_MISTAKE', {
    USER_DATA: [
      { value: 7, subCategory: '' },
      { value: null },
      { value: 'Factory', subCategory: [null, { value: 'Wrong size', message: null }] },
    ],
  });
  const { first } = await openForm(app, backend);
  await first.field('Mistake Head').selectOption('7');
  await expect(first.field('Sub-Category').locator('option')).toHaveText(['Select Sub-Category']);
});

test('evidence that arrives late shows in the order that was opened again', async ({ app, backend }) => {
  const lead = site(backend);
  seedMiscOrder(backend.store, lead, 'ILF_REFFERED_BACK');
  await app.signIn('SUPERVISOR');
  await app.openLead('MiscOrderListPage', lead);
  await orders(app).click();
  await expect(new ProductCard(app, 1).card).toBeVisible();
  await app.settle();
  const arrive = backend.holdNext('files');
  await chooseFiles(app.button('Choose files'), pictureFile('one.png'), pictureFile('two.png'));
  const files = app.screen.getByRole('listitem');
  await expect(files).toHaveCount(2);
  await app.pressBack();
  await app.button('Back').click();
  await orders(app).click();
  await expect(files).toHaveCount(2);
  arrive();
  await app.expectToast("2 Document's Added Successfully.");
  await expect(files).toHaveCount(3);
});

test('the past orders are searched, also with one that has no products', async ({ app, backend }) => {
  const lead = site(backend);
  seedMiscOrder(backend.store, lead, 'DROPPED');
  seedMiscOrder(backend.store, lead, 'ILF_CREATED', { PRODUCT_DETAILS: [] });
  const { MISC_ORDER_ID, SO_NO } = seedMiscOrder(backend.store, lead, 'SO_NUMBER_GENERATED');
  await app.signIn('SUPERVISOR');
  backend.failNext('getMiscOrder');
  await app.openLead('MiscOrderListPage', lead);
  await app.button('Try again').click();
  await expect(orders(app)).toContainText(['Reason: The part was found', '', 'Base shutter']);
  await app.field('Search').fill('so_number');
  await expect(orders(app)).toHaveCount(1);
  await expect(orders(app)).toContainText(String(MISC_ORDER_ID));
  await orders(app).click();
  expect(await linkOpenedBy(app.button(`Download So No-${SO_NO}`))).toContain('packing-list');
  await app.button('Back').click();
  await expect(app.field('Search')).toHaveValue('so_number');
  await expect(orders(app)).toHaveCount(1);
});

test('a referred order is corrected by the supervisor only, and a refusal loses nothing', async ({
  app,
  backend,
}) => {
  const lead = site(backend);
  seedMiscOrder(backend.store, lead, 'ILF_REFFERED_BACK');
  const open = async (designation: string) => {
    await app.signIn(designation);
    await app.openLead('MiscOrderListPage', lead);
    await orders(app).click();
    await new ProductCard(app, 1).toggle();
  };
  await open('DNO');
  await expect(app.screen.getByRole('button', { name: /Edit|Choose|photo|Submit/ })).toHaveCount(0);

  await app.page.evaluate(() => localStorage.clear());
  await open('SUPERVISOR');
  backend.failNext('zivav_logger');
  await expect(app.screen).toContainText('Referred back : Please add a picture of the damaged shutter');
  await expect(app.button('Submit Order')).toBeDisabled();
  // A tap on the locked button only makes the screen read the order again, which hasn't changed.
  await app.button('Submit Order').click({ force: true });
  await app.idle();
  await chooseFiles(app.button('Choose files'), pictureFile('close up.png'));
  await expect(app.screen.getByRole('listitem')).toContainText(['Product_1', 'close up']);
  expect((await backend.lastSent('ADD_COMMENT2')).body).toMatchObject({
    COMMENT_DETAILS: {
      COMMENT_TAG: ['#INSTALLATION', '#KITCHEN', '#MISC_ORDER_IMAGE'],
      PEOPLE_TAG: ['P1002', lead.CUST_ID, lead.CUSTOMER_NAME],
    },
  });

  const card = new ProductCard(app, 1);
  await expect(app.button('Submit Order')).toBeEnabled();
  await card.switchEditing();
  await card.field('Width', 'Received In SO').fill('-4');
  await app.button('Submit Order').click();
  await app.answer('Please Enter Received Width For Product 1', 'OK');
  await card.field('Width', 'Received In SO').fill('');
  backend.refuseNext('edit_miscorderdetails', 'The order is locked');
  await app.button('Submit Order').click();
  await app.answer('You have made changes to the form.', 'YES');
  await app.expectToast('The order is locked');
  await expect(card.field('Width', 'Received In SO')).toHaveValue('0.0');
});
