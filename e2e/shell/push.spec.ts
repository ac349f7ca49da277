import { sendPush } from '../../backend/areas/home/notifications.ts';
import { PASSWORD } from '../../backend/seed/users.ts';
import type { Backend } from '../support/backend.ts';
import { storedTexts } from '../support/storage.ts';
import { expect, test } from '../support/test.ts';

const data = { CURRENT_STAGE: 'ORDER_LOG', SITE_ID: '240090', AGENT_CODE: 'DL002', NOTIFICATION_ID: '77' };
const LEAD = { leadId: '240090', dealerCode: 'DL002' };

/** Sends the message as soon as the app listens. */
const push = (backend: Backend, message: Parameters<typeof sendPush>[1]) =>
  expect.poll(() => sendPush(backend.store, message)).toBe(1);

test('a message opens its lead once, also after a logout', async ({ app, backend }) => {
  await app.signIn('DESIGNER');
  await app.pressBack();
  await app.answer('Are you sure you want to logout?', 'YES');
  await app.submitLogin('P1002', PASSWORD);
  await app.expectScreen('DashboardPage');

  await push(backend, { data, coldstart: false });
  await app.expectScreen('ManufacturingDetailPage', LEAD);
  expect((await backend.lastSent('notification_readed')).query).toEqual({ notificationId: '77' });
  expect(backend.sent('notification_readed')).toHaveLength(1);
});

for (const coldstart of [true, undefined, false]) {
  test(`a message whose cold-start flag is ${coldstart} waits for the sign-in`, async ({ app, backend }) => {
    await app.start();
    await push(backend, { data, coldstart });

    await expect
      .poll(async () => (await storedTexts(app.page)).join())
      .toContain(JSON.stringify({ message: data }));
    await app.expectScreen('LoginPage');

    await app.submitLogin('P1005', PASSWORD);
    await app.expectScreen('ManufacturingDetailPage', LEAD);
    expect((await storedTexts(app.page)).join()).not.toContain('NOTIFICATION_ID');
  });
}

test('a message that waits for one user is not opened for another', async ({ app, backend }) => {
  await app.signIn('DESIGNER');
  await app.page.reload();
  await app.expectScreen('LoginPage');
  await push(backend, { data, coldstart: false });
  await app.submitLogin('P1002', PASSWORD);
  await app.expectScreen('DashboardPage');
  await app.settle();
  await app.expectScreen('DashboardPage');
  expect((await storedTexts(app.page)).join()).not.toContain('NOTIFICATION_ID');
});

test('a message leads to where its lead is now', async ({ app, backend }) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'BOOK_KITCHEN' });
  const { SITE_ID, AGENT_CODE } = lead;
  await app.signIn('DESIGNER');
  await push(backend, { data: { ...data, SITE_ID, AGENT_CODE }, coldstart: false });
  await app.expectScreen('KitchenBookingDetailPage', { leadId: SITE_ID, dealerCode: AGENT_CODE });
});

for (const [designation, stage, desk, screen] of [
  ['DC_DESIGNER', 'DESIGN', 'DC', 'DcProjectDetailPage'],
  ['TECH_CHECK_MANAGER', 'HO_TECH_CHECK', 'TC', 'TcOrderDetailPage'],
  ['MANAGER_OPERATIONS', 'ORDER_LOGGING', 'OL', 'OlOrderDetailPage'],
] as const)
  test(`a message to ${designation} opens what lies on the own desk there`, async ({ app, backend }) => {
    const { USERNAME: OWNER } = backend.user(designation);
    const { SITE_ID, AGENT_CODE } = backend.addLead({ CURRENT_STAGE: stage, OWNER_GROUP: desk, OWNER });
    await app.signIn(designation);
    await push(backend, { data: { ...data, SITE_ID, AGENT_CODE }, coldstart: false });
    await app.expectScreen(screen);
    await expect(app.screen).toContainText(SITE_ID);
  });

const NEWS = 'There is news about this lead.';

test('whoever types is only told of a message, and opens it with a tap', async ({ app, backend }) => {
  await app.signIn('DESIGNER');
  await app.openLead('LeadCaptureDetailPage', backend.addLead());
  await app.tab('Add Note').click();
  await app.button('Write a note').click();
  await app.field('Note').pressSequentially('No plumbin');
  await push(backend, { data, coldstart: false });
  await app.expectToast(NEWS);
  await expect(app.toasts).toContainText(`${backend.lead('240090')!.CUSTOMER_NAME} (240090)`);
  await app.page.keyboard.type('g plan');
  await expect(app.field('Note')).toHaveValue('No plumbing plan');
  expect(backend.sent('notification_readed')).toEqual([]);

  await app.button('Open', app.toasts).click();
  await app.expectScreen('ManufacturingDetailPage', LEAD);
  await expect(app.toasts).not.toContainText(NEWS);
  expect(backend.sent('notification_readed')).toHaveLength(1);
  await app.button('Back').click();
  await expect(app.field('Note')).toHaveValue('No plumbing plan');
});

test('no window stands above the lead of a message', async ({ app, backend }) => {
  await app.signIn('DESIGNER');
  await app.openFromMenu('Lead Capture');
  await app.button('Sort').click();
  await expect(app.overlay).toBeVisible();
  await push(backend, { data, coldstart: false });
  await app.expectToast(NEWS);
  await app.expectScreen('LeadCaptureListPage');

  await app.button('Open', app.toasts).click();
  await app.expectScreen('ManufacturingDetailPage', LEAD);
  await expect(app.overlay).toHaveCount(0);
});

test('an offer opens no second copy of a lead that was found in a list meanwhile', async ({
  app,
  backend,
}) => {
  const lead = backend.addLead();
  const { SITE_ID, AGENT_CODE } = lead;
  await app.signIn('DESIGNER');
  await app.screen.getByRole('searchbox').fill('Asha');
  await push(backend, { data: { ...data, SITE_ID, AGENT_CODE }, coldstart: false });
  await app.expectToast(NEWS);
  await app.openLead('LeadCaptureDetailPage', lead);
  backend.lead(SITE_ID)!.CUSTOMER_NAME = 'Renamed';
  await app.button('Open', app.toasts).click();
  await expect(app.screen.getByRole('heading', { name: 'Renamed' })).toBeVisible();
  await expect(app.page.locator('[data-screen=LeadCaptureDetailPage]')).toHaveCount(1);
});

test('an offer ends with its user', async ({ app, backend }) => {
  await app.signIn('DESIGNER');
  await app.screen.getByRole('searchbox').fill('Asha');
  await push(backend, { data, coldstart: false });
  await app.expectToast(NEWS);
  await app.button('Not now', app.toasts).click();
  await expect(app.toasts).not.toContainText(NEWS);

  await push(backend, { data, coldstart: false });
  await app.expectToast(NEWS);
  await app.pressBack();
  await app.pressBack();
  await app.answer('Are you sure you want to logout?', 'YES');
  await app.expectScreen('LoginPage');
  await expect(app.toasts).not.toContainText(NEWS);
});

test('a message about the lead on the screen has that read anew', async ({ app, backend }) => {
  const lead = backend.addLead();
  const { SITE_ID, AGENT_CODE } = lead;
  await app.signIn('DESIGNER');
  await app.openLead('LeadCaptureDetailPage', lead);
  await app.tab('Add Note').click();
  await app.button('Write a note').click();
  await app.field('Note').fill('No plumbing plan');
  backend.lead(SITE_ID)!.CUSTOMER_NAME = 'Renamed';
  await push(backend, { data: { ...data, SITE_ID: Number(SITE_ID), AGENT_CODE }, coldstart: false });

  await expect(app.screen.getByRole('heading', { name: 'Renamed' })).toBeVisible();
  await expect(app.page.locator('[data-screen=LeadCaptureDetailPage]')).toHaveCount(1);
  await expect(app.field('Note')).toHaveValue('No plumbing plan');
});

test.describe('on iOS', () => {
  test.use({ platform: 'ios' });

  test('the values come under prefixed keys', async ({ app, backend }) => {
    await app.signIn('DESIGNER');
    const prefixed = Object.entries(data).map(([key, value]) => [`gcm.notification.${key}`, value] as const);
    await push(backend, { data: Object.fromEntries(prefixed) });
    await app.expectScreen('ManufacturingDetailPage', LEAD);
  });
});
