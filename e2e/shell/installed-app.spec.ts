import type { Page } from '@playwright/test';
import { pictureFile, PictureList } from '../support/files.ts';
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

    test('sends a photo in a size and a format that everybody can open', async ({ app, backend, page }) => {
      const { buffer } = pictureFile('photo.png', 6000, 4000);
      await page.route('**/photo.heic', (route) =>
        route.fulfill({ body: buffer, contentType: 'image/heic' }),
      );
      await page.addInitScript(() => {
        window.phone.answers['Camera.takePhoto'] = () => ({ webPath: '/photo.heic' });
      });
      await app.signIn('DESIGNER');
      await app.openLead('LeadCaptureDetailPage', backend.addLead());
      const list = new PictureList(app, 'Reference Images');
      await app.button('Take a photo', list.card).click();
      await expect(list.tile('-photo-').locator('img')).toHaveJSProperty('naturalWidth', 5016);
      expect((await backend.lastSent('files')).body.fileData).toMatchObject({
        name: 'photo.jpg',
        type: 'image/jpeg',
      });
    });
  });
}
