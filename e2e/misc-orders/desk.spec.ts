import { unzipSync } from 'fflate';
import { readFile } from 'node:fs/promises';
import { addProject } from '../../backend/areas/design/design-projects.ts';
import { seedOtherDocument } from '../../backend/areas/desks/seed.ts';
import { closingOn } from '../../backend/areas/installation/seed.ts';
import { seedSiteWork, WORK_OF } from '../../backend/areas/installation/site-work.ts';
import { storedOrders } from '../../backend/areas/misc-orders/order-store.ts';
import { seedMiscOrder } from '../../backend/areas/misc-orders/seed.ts';
import { day } from '../../backend/dates.ts';
import { samplePicture } from '../../backend/seed/drawings.ts';
import { seedImageList } from '../../backend/seed/pictures.ts';
import type { MiscOrderState } from '../../src/services/records/misc-orders/misc-order.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { DeskTable } from '../support/desk-table.ts';
import { PlannerFrame } from '../support/planner.ts';
import { ProductCard } from '../support/product-card.ts';
import { expect, inBothForms, test } from '../support/test.ts';

const UPDATED = 'MISCELLANEOUS DETAIL UPDATED SUCCESSFULLY';
const EDIT = 'edit_miscorderdetails';

function ordered(backend: Backend, state: MiscOrderState, more = {}) {
  const fields = { INSTALLATION_PHASE: 'INSTALLATION_PHASE_2', ...closingOn(day(3)) };
  const lead = backend.addLead({ CURRENT_STAGE: 'INSTALLATION', ...fields });
  seedSiteWork(backend.store, lead, WORK_OF.phaseTwo);
  return { lead, order: seedMiscOrder(backend.store, lead, state, more) };
}

async function signInAs(app: App, designation: string): Promise<void> {
  await app.page.evaluate(() => localStorage.clear());
  await app.signIn(designation);
}

async function openAtDesk(app: App, siteId: string): Promise<void> {
  await app.signIn('MISC_ORDER_LOGGER');
  await new DeskTable(app).open(siteId);
}

async function giveReason(app: App, title: string, reason: string): Promise<void> {
  await app.field('Reason', app.dialog).fill(reason);
  await app.button('Submit', app.dialog.filter({ hasText: title })).click();
}

const notices = (backend: Backend, action: string) =>
  backend.store.notifications
    .slice(-3)
    .filter((one) => one.LAST_ACTION_PERFORMED === action && one.AGENT_CODE === 'DL001')
    .map((one) =>
      `${one.NOTIFICATION_SENT_TO_DESIGNATION} ${one.NOTIFICATION_TYPE} ${one.NOTIFICATION_REMARK}`.trim(),
    )
    .sort();

inBothForms(() => {
  test('an order is referred back, resubmitted, frozen and submitted', async ({ app, backend }) => {
    test.slow();
    const { lead, order } = ordered(backend, 'ILF_CREATED');
    const desk = new DeskTable(app);
    await app.signIn('MISC_ORDER_LOGGER');
    await app.button(lead.SITE_ID).click();
    await app.answer('Do you want to attempt the site?', 'YES');
    await expect(new ProductCard(app, 1).card).toBeVisible();
    await app.button('Refer back to supervisior').click();
    await giveReason(app, 'Refer Back Reason !', 'Which colour?');
    await app.answer(UPDATED, 'OK');
    await app.expectScreen('MiscOrderDeskListPage');
    await expect(desk.row(lead.SITE_ID)).toHaveCount(0);
    expect(order.ATTEMPTED_BY).toBe(backend.user('MISC_ORDER_LOGGER').USERNAME);
    expect(notices(backend, 'Misc Order Reffered Back')).toEqual(
      ['DESIGNER Others', 'DNO Others', 'SUPERVISOR Focused'].map((to) => `${to} Which colour?`),
    );

    await signInAs(app, 'SUPERVISOR');
    await app.openLead('MiscOrderListPage', lead);
    await app.screen.getByRole('article').filter({ hasText: 'Reason: Which colour?' }).click();
    const card = new ProductCard(app, 1);
    await card.toggle();
    await card.switchEditing();
    await card.field('Color').fill('Sage');
    await app.button('Submit Order').click();
    await app.answer('You have made changes to the form.', 'YES');
    await expect(app.screen.getByRole('article')).toContainText('ILF_REVERTED');

    await signInAs(app, 'MISC_ORDER_LOGGER');
    await expect(desk.row(lead.SITE_ID)).toHaveClass('msg-received');
    for (const [action, outcome, notice] of [
      ['Freeze order', 'has freezed in 2 days', 'ILF Freezed'],
      ['Submit order', 'was closed in 2 days', 'SO Number Generated'],
    ] as const) {
      await desk.open(lead.SITE_ID);
      await card.toggle();
      await expect(card.field('Color')).toHaveValue('Sage');
      await app.button(action).click();
      await app.answer('You have made no changes to the form.', 'Yes');
      await app.answer(outcome, 'OK');
      await app.expectScreen('MiscOrderDeskListPage');
      await app.settle();
      expect(notices(backend, notice)).toEqual(['DESIGNER Others', 'DNO Others', 'SUPERVISOR Others']);
    }
    await expect(desk.row(lead.SITE_ID)).toHaveCount(0);
    await desk.search.fill(lead.SITE_ID);
    await expect(desk.row(lead.SITE_ID)).toHaveClass('msg-not-received');
    await expect(desk.row(lead.SITE_ID)).toContainText(/SO_NUMBER_GENERATED\s*Divya Shetty/);

    await signInAs(app, 'SUPERVISOR');
    await app.openLead('InstallationStageDetailPage', lead);
    await expect(app.button('Initiate Site Closure')).toBeEnabled();
  });
});

test('the dashboard counts a site from its new order until that is dropped', async ({ app, backend }) => {
  test.slow();
  storedOrders(backend.store).length = 0;
  const lead = backend.addLead({ CURRENT_STAGE: 'IN_SERVICE' });
  await app.signIn('SUPERVISOR');
  await expect(app.button('Miscellaneous (0)')).toBeVisible();
  await app.openLead('CreateMiscOrderPage', lead, { from: 'service' });
  const card = new ProductCard(app, 1);
  await card.fill('Hinge');
  await card.attach('hinge.png');
  await app.field('No').check();
  await app.field('Dealer').check();
  await app.button('Submit').click();
  await app.answer('Captured Successfully', 'OK');
  await app.button('Miscellaneous (1)').click();
  await expect(app.screen).toContainText(lead.SITE_ID);

  await signInAs(app, 'MISC_ORDER_LOGGER');
  await app.button(lead.SITE_ID).click();
  await app.answer('attempt the site?', 'YES');
  await expect(card.card).toBeVisible();
  await app.button('Drop order').click();
  await giveReason(app, 'Drop Reason !', 'Found it');
  await app.answer(UPDATED, 'OK');
  await signInAs(app, 'SUPERVISOR');
  await expect(app.button('Miscellaneous (0)')).toBeVisible();
});

test('the list starts newest first, and a cleared search ends a sort', async ({ app, backend }) => {
  storedOrders(backend.store).length = 0;
  const [older, newer, submitted] = [
    ordered(backend, 'ILF_CREATED', { daysAgo: 5 }),
    ordered(backend, 'ILF_FREEZED', { daysAgo: 0 }),
    ordered(backend, 'SO_NUMBER_GENERATED'),
    ordered(backend, 'DROPPED'),
  ].map(({ lead }) => lead.SITE_ID) as [string, string, string];
  const desk = new DeskTable(app);
  await app.signIn('MISC_ORDER_LOGGER');
  await expect(desk.column('Days Gone')).toHaveText(['-', '5']);
  await desk.sortBy('Issue Log Date');
  await expect(desk.column('Site Id')).toHaveText([older, newer]);
  await desk.search.fill('rohit');
  await expect(desk.column('Site Id')).toHaveText([older, newer, submitted]);
  await desk.search.fill(' ');
  await expect(desk.column('Site Id')).toHaveText([newer, older]);

  await app.button(older).click();
  await app.answer('attempt the site?', 'NO');
  expect(backend.sent('getMiscSite')).toHaveLength(1);
});

test('orders stand newest first however their days are written', async ({ app, backend }) => {
  storedOrders(backend.store).length = 0;
  const sites = ['31-01-2026 10:00:00', '05-03-2026 10:00:00', 'Jan 5, 2027, 10:00:00 AM'].map(
    (CREATED_AT) => {
      const { lead, order } = ordered(backend, 'ILF_CREATED');
      Object.assign(order.PRODUCT[0]!, { CREATED_AT });
      return lead.SITE_ID;
    },
  );
  await app.signIn('MISC_ORDER_LOGGER');
  await expect(new DeskTable(app).column('Site Id')).toHaveText(sites.reverse());
});

test('a refused drop keeps its reason, and a stored one closes the order whatever follows', async ({
  app,
  backend,
}) => {
  const { lead, order } = ordered(backend, 'ILF_FREEZED');
  await openAtDesk(app, lead.SITE_ID);
  await app.field('Yes').check();
  backend.refuseNext(EDIT, 'The order is locked');
  await app.button('Drop order').click();
  await giveReason(app, 'Drop Reason !', 'Found it');
  await app.expectToast('The order is locked');
  await expect(app.field('Reason', app.dialog)).toHaveValue('Found it');
  expect(backend.sent('createnotification')).toEqual([]);

  backend.failNext('createnotification');
  await app.answer('Drop Reason !', 'Submit');
  await app.expectToast('the others could not be notified');
  await expect(app.dialog).toContainText(UPDATED);
  await app.tapOutside();
  await app.expectScreen('MiscOrderDeskListPage');
  expect(order).toMatchObject({
    IS_THROUGH_QUERY: 'YES',
    PRODUCT: [{ CURRENT_STATUS: 'DROPPED', DROP_REASON: 'Found it' }],
  });
});

test('nothing is sent without a card, or with one that fails', async ({ app, backend }) => {
  const { lead, order } = ordered(backend, 'ILF_REVERTED');
  backend.failNext('getMiscOrder');
  await openAtDesk(app, lead.SITE_ID);
  await app.button('Drop order').click();
  await app.answer('Please Add Atleast One Product', 'Submit');
  await app.button('Try again').click();

  const card = new ProductCard(app, 1);
  await card.switchEditing();
  await card.field('Qty').fill('0');
  await app.tab('Documents Zip').click();
  await app.button('Back').click();
  await app.answer('discard the changes', 'NO');
  await app.tab('Project Details').click();
  await app.button('Save Details').click();
  await app.answer('Please Enter Quantity For Product 1', 'Submit');
  await app.answer('Please Check', 'Cancel');
  expect(backend.sent(EDIT)).toEqual([]);

  await card.field('Qty').fill('4');
  await app.button('Save Details').click();
  await app.answer('Product Details updated', 'OK');
  expect(order.PRODUCT).toMatchObject([{ QUANTITY_REQUIREMENT: 4, CURRENT_STATUS: 'ILF_REVERTED' }]);
  expect(backend.sent('createnotification')).toEqual([]);
});

test('an answer that never arrives is told as a failure, and the order stays open', async ({
  app,
  backend,
}) => {
  const { lead, order } = ordered(backend, 'ILF_FREEZED');
  await openAtDesk(app, lead.SITE_ID);
  await expect(new ProductCard(app, 1).card).toBeVisible();
  await app.field('Yes').check();
  backend.traffic.interceptNext(EDIT, () => new Response('<h1>Bad Gateway</h1>', { status: 502 }));
  await app.button('Save Details').click();
  await app.expectToast('Something went wrong.');
  await app.expectScreen('MiscOrderDeskDetailPage');
  await expect(app.field('Yes')).toBeChecked();

  // This time the save is stored, but its reply is lost.
  backend.traffic.interceptNext(EDIT, async (proceed) => {
    await proceed();
    return new Response('<h1>Bad Gateway</h1>', { status: 502 });
  });
  await app.button('Save Details').click();
  await app.answer('Product Details updated', 'OK');
  expect(order.IS_THROUGH_QUERY).toBe('YES');
});

test('a late reply closes the order from another tab too', async ({ app, backend }) => {
  const { lead } = ordered(backend, 'ILF_FREEZED');
  await openAtDesk(app, lead.SITE_ID);
  const arrive = backend.holdNext(EDIT);
  await app.button('Submit order').click();
  await app.answer('no changes', 'Yes');
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await app.tab('Documents Zip').click();
  arrive();
  await app.answer('was closed in', 'OK');
  await app.expectScreen('MiscOrderDeskListPage');
});

test('a late reply bars the steps of the order that was opened again', async ({ app, backend }) => {
  const { lead } = ordered(backend, 'ILF_FREEZED');
  await openAtDesk(app, lead.SITE_ID);
  const card = new ProductCard(app, 1).card;
  await expect(card).toBeVisible();
  const arrive = backend.holdNext(EDIT);
  await app.button('Submit order').click();
  await app.answer('no changes', 'Yes');
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await app.button('Back').click();
  await new DeskTable(app).open(lead.SITE_ID);
  const product = new ProductCard(app, 1);
  await product.switchEditing();
  await expect(product.field('Qty')).toBeEnabled();
  arrive();
  await app.answer('was closed in', 'OK');
  await expect(app.screen).toContainText('This order has been updated.');
  await expect(app.button('Drop order')).toBeHidden();
  await expect(product.field('Qty')).toBeDisabled();
});

test('the tabs show the evidence of this order, and the zip that of the whole site', async ({
  app,
  backend,
}) => {
  const { lead, order } = ordered(backend, 'ILF_FREEZED');
  seedMiscOrder(backend.store, lead, 'DROPPED');
  seedImageList(backend.store, lead, 'SITE_VISIT_SITE_CONDITION', [
    { name: 'wall.jfif', bytes: samplePicture('bare-room') },
  ]);
  seedOtherDocument(backend.store, lead, 'points.pdf');
  addProject(backend.store, lead, { isFinalized: true });
  await openAtDesk(app, lead.SITE_ID);
  const tiles = app.screen.locator('app-document-tile');
  await app.tab('View All Documents').click();
  await expect(tiles).toContainText([`order-${order.MISC_ORDER_ID}`]);
  await expect(tiles).toHaveCount(1);
  await app.tab('Site measurement images').click();
  await expect(tiles.locator('img.picture')).toBeVisible();
  await expect(tiles.getByRole('button', { name: /^Open/ })).toBeDisabled();
  await app.tab('OL documents').click();
  await expect(tiles).toContainText(['points.pdf']);
  await app.tab('Capture reference image').click();
  await expect(app.screen).toContainText('No Data Found.');
  await app.tab('Project').click();
  await app.button('Download quotation').click();
  await app.expectToast('You do not have the authorization to generate quotation PDF.!!');

  await app.tab('Documents Zip').click();
  const [download] = await Promise.all([
    app.page.waitForEvent('download'),
    app.button('Download All Documents As Zip').click(),
  ]);
  expect(download.suggestedFilename()).toBe(`SiteID-${lead.SITE_ID}-Documents.zip`);
  expect(Object.keys(unzipSync(await readFile(await download.path())))).toHaveLength(4);

  await app.tab('View All Documents').click();
  await app.tab('Project').click();
  await app.button('View project in 3D').click();
  await new PlannerFrame(app).draw('With a filler');
});
