import { expect, inBothForms, test } from '../support/test.ts';

test('a notification opens its lead once it has been marked read', async ({ app, backend }) => {
  await app.signIn('SUPERVISOR');
  await app.button('Notifications').click();
  const newest = app.screen.locator('ion-content').getByRole('button').first();
  await expect(newest).toContainText(/Unread.*ILF Freezed/);

  backend.failNext('notification_readed', 'Not marked');
  await newest.click();
  await app.expectToast('Not marked');
  await app.expectScreen('NotificationListPage');

  await newest.click();
  await app.expectScreen('InstallationStageDetailPage');
  await app.button('Back').click();
  await expect(newest).toContainText('ILF Freezed');
  await expect(newest).not.toContainText('Unread');

  await newest.click();
  await app.expectScreen('InstallationStageDetailPage');
  expect(backend.sent('notification_readed')).toHaveLength(2);

  backend.failNext('notification_list', 'Busy');
  await app.button('Back').click();
  await app.expectToast('Busy');
  await expect(newest).toContainText('ILF Freezed');
});

inBothForms(() => {
  test('of hundreds of notifications only those near are drawn, and the last one opens', async ({
    app,
    backend,
    list,
  }) => {
    const { store } = backend;
    const [latest] = store.notifications.filter(
      (one) => one.NOTIFICATION_SENT_TO_DESIGNATION === 'SUPERVISOR',
    );
    store.notifications = Array.from({ length: 400 }, (_, index) => ({
      ...latest!,
      NOTIFICATION_ID: String(index),
      NOTIFICATION_VIEWED: 'UNREAD',
      LAST_ACTION_PERFORMED: `Step ${index}.`,
    }));
    await app.signIn('SUPERVISOR');
    await app.open('NotificationListPage');
    const rows = app.screen.locator('ion-content').getByRole('button');
    await expect(rows.first()).toContainText('Step 399.');
    await list.expectLength(400);
    expect(await rows.count()).toBeLessThan(100);
    await list.scrollToEnd();
    await rows.filter({ hasText: 'Step 0.' }).click();
    expect((await backend.lastSent('notification_readed')).query).toEqual({ notificationId: '0' });
  });
});

test("the browser's own search finds any of hundreds of notifications", async ({ app, backend }) => {
  const { store } = backend;
  const [latest] = store.notifications.filter((one) => one.NOTIFICATION_SENT_TO_DESIGNATION === 'SUPERVISOR');
  store.notifications = Array.from({ length: 400 }, (_, index) => ({
    ...latest!,
    LAST_ACTION_PERFORMED: `Step ${index}.`,
  }));
  await app.signIn('SUPERVISOR');
  await app.open('NotificationListPage');
  await app.page.keyboard.press('Control+f');
  await expect(app.screen.getByText('Step 7.')).toBeAttached();
});

test('without notifications the screen says so', async ({ app, backend }) => {
  backend.store.notifications = [];
  await app.signIn('DNO');
  await app.button('Notifications').click();
  await expect(app.screen).toContainText('No notifications yet.');
  expect((await backend.lastSent('notification_list')).query).toEqual({
    userId: 'P1003',
    dealerCode: 'DL001',
  });
});
