import type { Page } from '@playwright/test';
import { execFileSync } from 'node:child_process';
import { sendPush } from '../../backend/areas/home/notifications.ts';
import { PASSWORD } from '../../backend/seed/users.ts';
import { expect, test } from '../support/test.ts';

// The other tests also find modules whose import lacks the ending ".ts", but Node alone doesn't. So the files
// that the back end shares with the app need it.
test('the back end starts in Node alone', () => {
  const start = "await import('./backend/server.ts'); console.log('started'); process.exit()";
  const said = execFileSync(process.execPath, ['--input-type=module', '--eval', start], { env: {} });
  expect(String(said)).toContain('started');
});

test('for the administrator build, the terminal names only the two people who show all of it', () => {
  const greet = "(await import('./scripts/welcome.ts')).welcome('')";
  const said = execFileSync(process.execPath, ['--input-type=module', '--eval', greet, '--', '--admin']);
  expect(String(said).match(/P1\d{3}/g)).toEqual(['P1010', 'P1002']);
});

test.describe('what doesn’t load at the start is told and tried again', () => {
  test.use({ settings: { isAdminApp: 1 } });

  const lost: [string, (page: Page) => Promise<unknown>][] = [
    ['the settings', (page) => page.route('**/settings.js', (route) => route.abort(), { times: 1 })],
    [
      'a page in place of the settings',
      (page) => page.route('**/settings.js', (route) => route.fulfill({ body: '<html>' }), { times: 1 }),
    ],
    ['the app itself', (page) => page.route('**/main-*.js', (route) => route.abort(), { times: 1 })],
    [
      'the administrator build’s screens',
      (page) => page.route('**/chunk-*.js', (route) => route.abort(), { times: 1 }),
    ],
  ];
  for (const [name, lose] of lost) {
    test(name, async ({ page, backend }) => {
      await lose(page);
      await page.goto(backend.url);
      await expect(page.getByRole('alert')).toContainText('The app has not loaded yet.');
      await expect(page.getByRole('textbox')).toHaveCount(0);

      await page.getByLabel('User ID').fill('P1010');
      await page.getByLabel('Password', { exact: true }).fill('kitchen123');
      await page.getByRole('button', { name: 'Login' }).click();
      await expect(page.locator('[data-screen=LeadcapturePage]')).toBeVisible();
    });
  }
});

test('what nobody can ask for again is fetched until it comes', async ({ app, backend }) => {
  const lost = new Set<string>();
  await app.page.route(/(chunk|styles)-.*[.](js|css)$/, async (route) => {
    const reply = await route.fetch();
    const part = /app-side-menu|gcm[.]notification|--accent:/.exec(await reply.text())?.[0];
    if (!part || lost.has(part)) return route.fulfill({ response: reply });
    lost.add(part);
    return route.abort();
  });
  await app.start();
  await expect.poll(() => lost.size).toBe(3);
  await app.submitLogin('P1001', PASSWORD);
  await expect(app.menu).toBeAttached();
  await app.openFromMenu('Lead Capture');
  await app.expectScreen('LeadCaptureListPage');
  const sheets = () => app.page.evaluate(() => [...document.styleSheets].some(({ href }) => href));
  await expect.poll(sheets).toBe(true);
  await expect.poll(() => sendPush(backend.store, { data: {} })).toBe(1);
  // Some downloads may still be on their way, so errors of their routes are ignored.
  await app.page.unrouteAll({ behavior: 'ignoreErrors' });
});
