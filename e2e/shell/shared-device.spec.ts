import { PASSWORD } from '../../backend/seed/users.ts';
import { App } from '../support/app.ts';
import { storedTexts } from '../support/storage.ts';
import { expect, test } from '../support/test.ts';

test('the eye shows what was typed, never the remembered password', async ({ app }) => {
  const password = app.field('Password');
  await app.signIn('TECH_CHECK_MANAGER');

  // Back leads from a desk to the form as it was left. After a reload, the form is filled from the store.
  for (const comeBack of [() => app.pressBack(), () => app.page.reload()]) {
    await comeBack();
    await expect(password).toHaveValue(PASSWORD);
    await app.button('Show password').click();
    await expect(password).toHaveValue('');
    await app.page.keyboard.type('mine');
    await expect(password).toHaveValue('mine');
    await expect(password).toHaveAttribute('type', 'text');
  }

  await app.page.reload();
  await expect(password).toHaveValue(PASSWORD);
  await password.press('End');
  await password.press('x');
  await expect(password).toHaveValue('x');

  // Safari drops a typed text if its field is emptied meanwhile, so the app has to enter the text itself.
  await app.page.reload();
  await expect(password).toHaveValue(PASSWORD);
  const init = { data: 'y', cancelable: true };
  await password.evaluate(
    (field, change) => field.dispatchEvent(new InputEvent('beforeinput', change)),
    init,
  );
  await expect(password).toHaveValue('y');

  await app.page.reload();
  await expect(password).toHaveValue(PASSWORD);
  await app.button('Login').click();
  await app.expectScreen('TcDeskListPage');
});

test.describe('a reinstalled app', () => {
  test.use({ platform: 'ios' });

  test('offers nothing of the previous owner, whose secrets an iPhone has kept', async ({ app }) => {
    await app.signIn('DESIGNER');
    await app.idle();
    await app.page.evaluate(() => localStorage.clear());
    await app.page.reload();
    await expect.poll(async () => (await storedTexts(app.page)).join()).not.toContain('secret=');
    await expect(app.field('User ID')).toHaveValue('');
    await expect(app.field('Password')).toHaveValue('');
  });
});

for (const isAdminApp of [0, 1]) {
  test.describe(isAdminApp ? 'two tabs of the administrator build' : 'two tabs', () => {
    test.use({ settings: { isAdminApp } });

    test('have one user between them', async ({ app, backend }) => {
      const other = new App(await app.page.context().newPage(), backend);
      await app.signIn('ADMIN');
      await other.signIn('ADMIN');
      await expect(app.screen).not.toHaveAttribute('data-screen', 'LoginPage');

      await other.button('Menu').click();
      await other.button('Logout', other.menu).click();
      await other.answer('Are you sure you want to logout?', 'YES');
      await app.expectScreen('LoginPage');
      await expect(app.page.locator('[data-screen]')).toHaveCount(1);
      await expect(app.field('Password')).toHaveValue('');

      // Waits without a time limit, since the sign-in below can take long.
      const startsAnew = other.page.waitForEvent('load', { timeout: 0 });
      await app.signIn('ADMIN');
      await startsAnew;
      await other.submitLogin(backend.user('SUPERVISOR').USERNAME, PASSWORD);
      await app.expectScreen('LoginPage');
    });
  });
}

test('markup that slips into the page runs nothing', async ({ app }) => {
  await app.start();
  const hasRun = await app.page.evaluate(() => {
    document.body.insertAdjacentHTML('beforeend', '<img src="data:," onerror="this.title = 1">');
    const image = document.body.lastElementChild as HTMLImageElement;
    return new Promise((resolve) => image.addEventListener('error', () => resolve(!!image.title)));
  });
  expect(hasRun).toBe(false);
});
