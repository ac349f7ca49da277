import type { Page } from '@playwright/test';
import { installedOn } from '../support/phone.ts';
import { expect, test } from '../support/test.ts';

test.use({ viewport: { width: 390, height: 844 }, hasTouch: true, settings: { pushSenderID: '1' } });

/** The names of the calls that match, in their order. */
const asked = (page: Page, names: RegExp) =>
  page.evaluate(
    (wanted) => window.phone.calls.map(({ name }) => name).filter((name) => wanted.test(name)),
    names,
  );

for (const phone of ['android', 'ios'] as const) {
  test.describe(`installed on ${phone}`, () => {
    test.beforeEach(({ page }) => page.addInitScript(installedOn(phone)));

    test('signs in with its push token, and leaves by the back button', async ({ app, backend, page }) => {
      await app.start();
      await app.expectScreen('LoginPage');
      await app.pressBack();
      await expect.poll(() => asked(page, /exitApp/)).toEqual(['App.exitApp']);
      await app.signIn('DESIGNER');
      expect((await backend.lastSent('zivav_authorization')).body).toMatchObject({
        DEVICE_TYPE: phone.toUpperCase(),
        DEVICE_TOKEN: 'push-token',
      });
      expect(await asked(page, /SplashScreen/)).toContain('SplashScreen.hide');
    });
  });
}
