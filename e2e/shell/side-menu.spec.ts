import { day } from '../../backend/dates.ts';
import { PASSWORD } from '../../backend/seed/users.ts';
import { pictureFile, PictureList } from '../support/files.ts';
import { storedTexts } from '../support/storage.ts';
import { expect, inBothForms, test } from '../support/test.ts';

const LOGOUT = 'Are you sure you want to logout?';

inBothForms((isPhone) => {
  test('a dealer switch changes the counters and opens the area anew', async ({ app, backend, list }) => {
    const { length } = backend.store.leads.filter(
      (lead) => lead.AGENT_CODE === 'DL002' && lead.CURRENT_STAGE === 'LEAD_CREATION',
    );
    await app.signIn('DESIGNER');
    await app.openFromMenu('Lead Capture');
    await expect(list.rows).toHaveCount(50);
    await app.openFromMenu('Site Visit');
    await app.expectScreen('SiteVisitListPage');
    await app.settle();
    await app.pressBack();
    await app.expectScreen('LeadCaptureListPage');

    await app.button('Menu').click();
    const dealer = app.menu.getByRole('combobox', { name: 'Dealer Code' });
    await dealer.selectOption('DL002 - Nandi Home Studio');
    await expect(list.rows).toHaveCount(length);

    await app.button('Menu').click();
    await expect(app.button(`Lead Capture ${length}`, app.menu)).toHaveAttribute('aria-current', 'page');
    await expect(dealer).toHaveValue('DL002');
  });

  test('an administrator searches for the dealer', async ({ app, backend }) => {
    await app.signIn('ADMIN');
    await app.button('Menu').click();
    await app.menu.getByText('Dealer Code').click();
    await expect(app.button('Submit', app.overlay)).toBeEnabled();

    // Most people tap into the box although it already has the focus, and some right-click there to paste.
    await expect(app.overlay.getByRole('combobox')).toBeFocused();
    await app.overlay.getByRole('combobox').click({ button: isPhone ? 'left' : 'right' });
    await app.page.keyboard.type('nandi');
    await expect(app.button('Submit', app.overlay)).toBeDisabled();
    await expect(app.overlay.getByRole('option')).toHaveText(['DL002 - Nandi Home Studio']);
    await app.overlay.getByRole('option').click();
    await app.button('Submit', app.overlay).click();

    expect((await backend.lastSent('getleadsite_list', 2)).body.AGENT_CODE).toBe('DL002');
  });
});

test('after a dealer switch and Back, a screen opens what belongs to its own dealer', async ({
  app,
  backend,
}) => {
  await app.signIn('DESIGNER');
  await app.openFromMenu('Lead Capture');
  await app.settle();
  await app.button('Menu').click();
  await app.menu.getByRole('combobox').selectOption('DL002');
  await expect(app.page.locator('app-stage-list')).toHaveCount(2);
  for (const screen of ['LeadCaptureListPage', 'DashboardPage']) {
    await app.settle();
    await app.pressBack();
    await app.expectScreen(screen);
  }
  await expect(app.screen).toContainText('Shree Modular Kitchens');

  await app.screen.getByRole('button', { name: /^Lead Capture/ }).click();
  await app.expectScreen('LeadCaptureListPage');
  await app.idle();
  expect((await backend.lastSent('getleadsite_list')).body.AGENT_CODE).toBe('DL001');
  await app.button('Menu').click();
  await expect(app.menu.getByRole('combobox')).toHaveValue('DL001');
  await app.menu.getByText('Dashboard').click();
  await app.button('Create Lead').click();
  await expect(app.field('Dealer Code')).toHaveValue('DL001');
});

test("a late refresh of the counters doesn't undo a dealer switch", async ({ app, backend }) => {
  await app.signIn('DESIGNER');
  const dealer = app.menu.getByRole('combobox');
  const switchTo = async (code: string, screens: number) => {
    await app.button('Menu').click();
    await dealer.selectOption(code);
    await expect(app.page.locator('[data-screen=DashboardPage]')).toHaveCount(screens);
  };
  const release = backend.holdNext('zivav_authorization');
  await switchTo('DL002', 2);
  await switchTo('DL003', 3);
  await app.button('Menu').click();
  await expect(app.button('Lead Capture 1', app.menu)).toBeVisible();

  const lateReply = app.page.waitForEvent('requestfinished', (request) =>
    request.url().endsWith('authorization'),
  );
  release();
  await lateReply;
  await app.menu.getByText('Lead Capture').click();
  expect((await backend.lastSent('getleadsite_list')).body.AGENT_CODE).toBe('DL003');
});

test('the logout leaves nothing of the last user behind', async ({ app, backend }) => {
  await app.signIn('DESIGNER');
  await app.openFromMenu('Lead Capture');
  await app.expectScreen('LeadCaptureListPage');

  backend.failNext('zivav_logout', 'Try again later');
  for (const fails of [true, false]) {
    await app.button('Menu').click();
    await app.button('Logout', app.menu).click();
    await app.answer(LOGOUT, 'YES');
    if (fails) await app.expectToast('Try again later');
    await app.expectScreen(fails ? 'LeadCaptureListPage' : 'LoginPage');
  }

  expect((await backend.lastSent('zivav_logout')).query).toEqual({
    userId: 'P1001',
    deviceType: 'WEB',
    deviceToken: '',
  });
  await expect(app.page.locator('[data-screen]')).toHaveCount(1);
  await expect(app.menu).not.toHaveClass(/menu-enabled/);
  await expect(app.menu).not.toContainText(/Ananya|Lead Capture/);
  expect(await storedTexts(app.page)).toEqual([]);
  await expect(app.field('User ID')).toHaveValue('');
  await expect(app.field('Password')).toHaveValue('');

  await app.submitLogin('P1005', PASSWORD);
  await app.button('Menu').click();
  await expect(app.menu.getByRole('button')).toHaveText([/Lead Capture/, /Reports/, /Logout/]);
});

test("a desk's logout sends nothing, and keeps only the user id for the form", async ({ app, backend }) => {
  await app.signIn('TECH_CHECK_MANAGER');
  await app.button('Profile').click();
  await expect(app.overlay).toContainText('Designation : TECH CHECK MANAGER');
  await app.button('Log Out', app.overlay).click();
  await app.answer(LOGOUT, 'YES');

  await expect(app.field('User ID')).toHaveValue('P1017');
  await expect(app.field('Password')).toHaveValue('');
  await expect(app.overlay).toHaveCount(0);
  expect(backend.sent('zivav_logout')).toEqual([]);
  const stored = (await storedTexts(app.page)).join();
  expect(stored).toContain('USERNAME=P1017');
  expect(stored).not.toMatch(/DESIGNATION=|secret=/);
});

test("the next user doesn't inherit the design-platform tokens of one who never logged out", async ({
  app,
  backend,
}) => {
  const secrets = async () => (await storedTexts(app.page)).filter((text) => text.startsWith('secret='));
  await app.signIn('DC_MANAGER');
  await expect.poll(secrets).toHaveLength(4);
  await app.page.reload();
  await expect(app.field('Password')).toHaveValue(PASSWORD);

  backend.failNext('platform/login');
  await app.submitLogin('P1001', PASSWORD);
  await app.expectToast('Error fetching access token');
  expect(await secrets(), 'credentials and password only').toHaveLength(2);
});

test('a refused role access can be asked for again', async ({ app, backend }) => {
  backend.refuseNext('zivav_dropdown?categoryType=AccessByRole', 'Busy');
  await app.signIn('DESIGNER');
  await app.button('Menu').click();
  await app.button('Try again', app.menu).click();
  await expect(app.menu).toContainText('Lead Capture');
});

test('a logout says when a file or a step is still on its way', async ({ app, backend }) => {
  const warning = 'Something has not been sent yet, and may be lost.';
  const sendPicture = () => new PictureList(app, 'Reference Images').choose(pictureFile('room.png'));
  const save = async () => {
    await app.pickDate('Site Visit Date', day(5));
    await app.button('Save').click();
  };
  await app.signIn('DESIGNER');
  for (const [operation, send, answer] of [
    ['POST image_uploaded', sendPicture, 'NO'],
    ['update_site', save, 'YES'],
  ] as const) {
    await app.openLead('LeadCaptureDetailPage', backend.addLead());
    const arrive = backend.holdNext(operation);
    await send();
    await backend.lastSent(operation);
    for (const screen of ['LeadCaptureDetailPage', 'DashboardPage']) {
      await app.pressBack();
      if (send === save && screen === 'DashboardPage') await app.answer('A step is still on its way', 'YES');
      await app.expectScreen(screen);
    }
    await app.settle();
    await app.pressBack();
    await app.answer(warning, answer);
    if (answer === 'YES') break;
    arrive();
    await app.idle();
  }

  await app.submitLogin('P1001', PASSWORD);
  await app.expectScreen('DashboardPage');
  await app.settle();
  await app.pressBack();
  await expect(app.dialog).toContainText(LOGOUT);
  await expect(app.dialog).not.toContainText(warning);
});
