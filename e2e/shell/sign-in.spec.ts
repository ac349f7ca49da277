import { ok } from '../../backend/area.ts';
import { PASSWORD } from '../../backend/seed/users.ts';
import type { Backend } from '../support/backend.ts';
import { storedTexts } from '../support/storage.ts';
import { expect, inBothForms, test } from '../support/test.ts';

const DEALERS = 'zivav_dropdown?categoryType=DealerList';

const FIRST_SCREENS = {
  DashboardPage: ['DESIGNER', 'SUPERVISOR', 'OLD_ZAZA_SUPERVISOR', 'DNO', 'D&O', 'OLD_ZAZA_DESIGNER'],
  LeadCaptureListPage: ['ADMIN', 'ZOREZ_DESIGNER', 'RM'],
  CvtLeadsListPage: ['ZOREZ_CVT'],
  OlDeskListPage: ['MANAGER_OPERATIONS', 'ORDER_LOGGING_EXECUTIVE', 'SR.ORDER_LOGGING_EXECUTIVE'],
  MiscOrderDeskListPage: ['MISC_ORDER_LOGGER'],
  DcDeskListPage: ['DC_MANAGER', 'DC_DESIGNER'],
  TcDeskListPage: ['TECH_CHECK_MANAGER', 'TECH_CHECK_EXECUTIVE'],
};

for (const [screen, designations] of Object.entries(FIRST_SCREENS)) {
  for (const designation of designations) {
    test(`a ${designation} lands on ${screen}`, async ({ app, backend }) => {
      const isDesk = screen.includes('Desk');
      if (isDesk) backend.answerNext(DEALERS, ok({ DEALERS: [{ VALUE: '' }] }));
      await app.signIn(designation);
      await app.expectScreen(screen);
      if (isDesk) {
        await expect(app.menu).not.toHaveClass(/menu-enabled/);
        expect(backend.sent('zivav_dropdown?categoryType=AccessByRole')).toEqual([]);
      } else {
        await app.button('Menu').click();
        await expect(app.menu.getByRole('button', { name: /^(Lead Capture|Leads List) \d+$/ })).toBeVisible();
      }
    });
  }
}

inBothForms((isPhone) => {
  test('the chain carries the tidied user id, and no secret is stored in the clear', async ({
    app,
    backend,
  }) => {
    await app.start();
    await app.field('User ID').fill(' p1001 ');
    await app.field('User ID').press('Enter');
    await app.page.keyboard.type(`${PASSWORD} \n`);
    await app.expectScreen('DashboardPage');

    const credentials = btoa(`P1001@zivav.example:${PASSWORD}`);
    expect((await backend.lastSent('api/login')).headers.authorization).toBe(`Basic ${credentials}`);
    const tracking = (await backend.lastSent('APP_TRACKING')).body;
    expect(tracking).toMatchObject({ PCODE: 'P1001', APP_NAME: 'ZIVAV', DEALER_CODE: '' });
    expect(Object.values(tracking).filter((value) => typeof value !== 'string')).toEqual([]);
    expect((await backend.lastSent('zivav_authorization')).body).toEqual({
      AGENT_CODE: 'P1001',
      DEALER_CODE: 'DL001',
      DEVICE_TYPE: isPhone ? 'ANDROID' : 'WEB',
      DEVICE_TOKEN: '',
    });
    expect((await backend.lastSent('platform/login')).body).toEqual({
      username: 'P1001',
      password: PASSWORD,
    });

    const stored = (await storedTexts(app.page)).join();
    expect(stored).toContain('USERID=DL001');
    for (const secret of [PASSWORD, credentials]) expect(stored).not.toContain(secret);

    await app.page.reload();
    await expect(app.field('Password')).toHaveValue(PASSWORD);
  });
});

test('the form says what is missing', async ({ app, backend }) => {
  await app.start();
  await expect(app.button('Login')).toBeDisabled();
  await app.submitLogin('x', 'x');
  await app.answer('Either Username & password are not matching', 'OK');

  await app.submitLogin('', '');
  await app.answer('User Id missing...', 'OK');
  await app.submitLogin('P1001', '');
  await expect(app.dialog).toContainText('Password missing...');
  await expect(app.button('OK', app.dialog)).toBeFocused();
  expect(backend.sent('api/login')).toHaveLength(1);
});

test('each refusal has its own text, and leaves the form usable', async ({ app, backend }) => {
  const refusals: [(backend: Backend) => void, string][] = [
    [(it) => it.refuseNext(DEALERS, 'Old app version'), 'please clear your cache.!!'],
    [(it) => it.refuseNext(DEALERS, 'No such user exist'), 'The Username specified does not exist.'],
    [(it) => it.refuseNext(DEALERS, 'No dealers specified'), 'No Dealers mapped'],
    [(it) => it.answerNext(DEALERS, ok({ DEALERS: [] })), 'No Dealers mapped'],
    [(it) => it.refuseNext(DEALERS, 'Something else'), 'Authorization failed !'],
    [(it) => it.failNext(DEALERS, 'Old app version'), 'please update the app from store.'],
    [(it) => it.failNext(DEALERS, 'NO_DEALER'), 'App Access Denied'],
    [(it) => it.refuseNext('APP_TRACKING', ''), 'Tracking failed !!!'],
    [
      (it) => it.refuseNext('zivav_authorization', 'Old app version'),
      'please update your app from playstore.',
    ],
    [
      (it) => it.refuseNext('zivav_authorization', 'Something else'),
      'You are not authorized to use this app.',
    ],
  ];
  await app.start();
  for (const [arrange, text] of refusals) {
    arrange(backend);
    await app.submitLogin('P1001', PASSWORD);
    await app.answer(text, 'OK');
  }

  await app.page.context().setOffline(true);
  await app.button('Login').click();
  await app.expectToast('No connection.');
  await app.page.context().setOffline(false);

  backend.failNext('zivav_authorization', 'Down for maintenance');
  await app.button('Login').click();
  await app.expectToast('Down for maintenance');

  for (const operation of [DEALERS, 'zivav_authorization']) {
    backend.answerNext(operation, null);
    await app.button('Login').click();
    await app.expectToast('Something went wrong. Please try again.');
  }

  // Only "no network" and "wrong password" end the sign-in at its first call.
  backend.failNext('api/login', '', 500);
  await app.button('Login').click();
  await app.expectScreen('DashboardPage');
});

test('the dealers and the tracking don’t wait for each other', async ({ app, backend }) => {
  const releases = [DEALERS, 'APP_TRACKING'].map((operation) => backend.holdNext(operation));
  await app.start();
  await app.submitLogin('P1001', PASSWORD);
  await Promise.all([backend.lastSent(DEALERS), backend.lastSent('APP_TRACKING')]);
  expect(backend.sent('zivav_authorization')).toEqual([]);
  for (const release of releases) release();
  await app.expectScreen('DashboardPage');
});

test('an unknown designation stays on the login screen', async ({ app, backend }) => {
  backend.user('DESIGNER').DESIGNATION = 'designer';
  await app.start();
  await app.submitLogin('P1001', PASSWORD);
  await backend.lastSent('platform/login');
  await app.settle();
  await app.expectScreen('LoginPage');
});

test.describe('the administrator build', () => {
  test.use({ settings: { isAdminApp: 1, APP_VERSION: '2.3.2' } });

  test('skips dealer lookup and authorization', async ({ app, backend }) => {
    await app.start();
    await expect(app.screen).toContainText('Testing Application');
    await app.submitLogin('P1010', PASSWORD);

    await app.expectScreen('LeadcapturePage', { param1: '', param2: '' });
    expect(backend.sent('APP_TRACKING')).toHaveLength(1);
    expect([...backend.sent(DEALERS), ...backend.sent('zivav_authorization')]).toEqual([]);
    expect((await storedTexts(app.page)).join()).toContain('DESIGNATION=ADMIN');
  });
});

test('two screens have an address', async ({ app }) => {
  await app.start('#/query-wf');
  await app.expectScreen('QueryWfPage');
  await expect(app.screen).toHaveText('queryWF');
});
