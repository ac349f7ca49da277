import type { Page } from '@playwright/test';
import { execFileSync } from 'node:child_process';
import { cpSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { seedComment } from '../../backend/seed/comments.ts';
import { seedImageList } from '../../backend/seed/pictures.ts';
import { leadWithPlans, openDesigns } from '../design/lead-designs.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { DesignCards } from '../support/design-cards.ts';
import { pictureFile, PictureList } from '../support/files.ts';
import { installedOn } from '../support/phone.ts';
import { expect, test } from '../support/test.ts';

test.use({ viewport: { width: 390, height: 844 }, hasTouch: true, settings: { pushSenderID: '1' } });

/** The names of the calls to the phone that match, in their order. */
const asked = (page: Page, names: RegExp) =>
  page.evaluate(
    (wanted) => window.phone.calls.map(({ name }) => name).filter((name) => wanted.test(name)),
    names,
  );

const optionsOf = (page: Page, name: string) =>
  page.evaluate(
    (wanted) => window.phone.calls.filter((call) => call.name === wanted).map(({ options }) => options),
    name,
  );

async function downloadNotes(app: App, backend: Backend): Promise<string> {
  const lead = backend.addLead();
  seedComment(backend.store, lead, { COMMENT_BODY: 'Prefers walnut' });
  await app.signIn('DESIGNER');
  await app.openLead('LeadCaptureDetailPage', lead);
  await app.tab('Add Note').click();
  await app.button('Download notes').click();
  await app.expectToast('File downloaded successfully');
  return `${lead.SITE_ID}_Discussion_Notes`;
}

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

    test('saves a file and opens it', async ({ app, backend, page }) => {
      const name = await downloadNotes(app, backend);
      const path = phone === 'android' ? `Download/${name}.pdf` : `${name}.pdf`;
      expect(await optionsOf(page, 'Filesystem.writeFile')).toMatchObject([{ path }]);
      await expect
        .poll(() => optionsOf(page, 'FileViewer.openDocumentFromLocalPath'))
        .toEqual([{ path: `file:///${path}` }]);
    });
  });
}

test.describe('on Android', () => {
  test.beforeEach(({ page }) => page.addInitScript(installedOn('android')));

  test('asks for the notifications once the place has been answered, but has the token before', async ({
    app,
    page,
  }) => {
    await page.addInitScript(() => {
      window.phone.answers['Geolocation.getCurrentPosition'] = () =>
        new Promise((answer) => setTimeout(answer, 1000, { coords: { latitude: 18.5, longitude: 73.8 } }));
    });
    await app.start();
    await expect.poll(() => asked(page, /requestPermissions/)).toHaveLength(1);
    expect(await asked(page, /getToken|Geolocation|requestPermissions/)).toEqual([
      'Geolocation.getCurrentPosition',
      'FirebaseMessaging.getToken',
      'FirebaseMessaging.requestPermissions',
    ]);
  });

  test('a file that an earlier installation has written is kept, and the new one saved beside it', async ({
    app,
    backend,
    page,
  }) => {
    await page.addInitScript(() => {
      window.phone.answers['Filesystem.writeFile'] = ({ path = '' }) => {
        if (path.endsWith('_Notes.pdf'))
          throw Object.assign(new Error('EACCES'), { code: 'OS-PLUG-FILE-0013' });
        return { uri: `file:///${path}` };
      };
    });
    const name = await downloadNotes(app, backend);
    expect((await optionsOf(page, 'Filesystem.writeFile')).at(-1)?.path).toMatch(
      new RegExp(`^Download/${name} \\d+\\.pdf$`),
    );
  });

  test('a large file crosses to the phone in pieces', async ({ app, backend, page }) => {
    const renders = new DesignCards(app);
    await openDesigns(app, leadWithPlans(backend, 1));
    await renders.press('Plan 1', 'View 2D elevation images and 3D renders');
    await page.route('**/*dummy=*', (route) => route.fulfill({ body: Buffer.alloc(4_000_000) }));
    await app.button('Download All', app.overlay).click();
    await app.expectToast('File downloaded successfully');
    const pieces = await page.evaluate(() =>
      window.phone.calls.flatMap(({ name, options: { path, data } }) =>
        name.startsWith('Filesystem.') && data ? [[name, path, atob(data as string).length]] : [],
      ),
    );
    const path = expect.stringMatching(/^Download\/.*\.zip$/) as unknown;
    expect(pieces).toEqual([
      ['Filesystem.writeFile', path, 6_000_000],
      ['Filesystem.appendFile', path, 6_000_000],
      ['Filesystem.appendFile', path, expect.any(Number)],
    ]);
  });
});

test('on an iPhone stored files open in its browser', async ({ app, backend, page }) => {
  await page.addInitScript(installedOn('ios'));
  const lead = backend.addLead();
  seedImageList(backend.store, lead, 'LEAD_CREATION', ['floor-plan']);
  await app.signIn('DESIGNER');
  await app.openLead('LeadCaptureDetailPage', lead);
  await new PictureList(app, 'Reference Images').tile('floor-plan').click();
  await page.evaluate(() => {
    window.open = (...options) => (window.phone.calls.push({ name: 'open', options: { ...options } }), null);
  });
  await app.button('Download', app.overlay).click();
  // After a tap has ended, the iPhone's web view opens no other window. So the file opens without one.
  await expect.poll(() => optionsOf(page, 'open')).toMatchObject([{ 1: '_self' }]);
});

test('the phone projects can have the identity of an app that is in the stores', () => {
  const folder = mkdtempSync(join(tmpdir(), 'phone-'));
  try {
    const isLeftOut = /^(node_modules|android|ios|test-results|[.].*)$/;
    for (const name of readdirSync('.'))
      if (!isLeftOut.test(name)) cpSync(name, join(folder, name), { recursive: true });
    symlinkSync(resolve('node_modules'), join(folder, 'node_modules'), 'junction');
    const config = join(folder, 'capacitor.config.json');
    writeFileSync(config, readFileSync(config, 'utf8').replace('com.zivav.app', 'com.example.kitchens'));
    execFileSync(process.execPath, ['scripts/phone.ts', 'android'], { cwd: folder, stdio: 'pipe' });
    const activity = join(folder, 'android/app/src/main/java/com/example/kitchens/MainActivity.java');
    expect(readFileSync(activity, 'utf8')).toContain('google.message_id');
  } finally {
    rmSync(folder, { recursive: true });
  }
});
