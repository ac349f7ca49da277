// Takes the README's pictures, of the seeded data.
import { chromium } from '@playwright/test';
import { startBackend } from '../backend/server.ts';
import { App } from '../e2e/support/app.ts';
import { Backend } from '../e2e/support/backend.ts';
import { LeadList } from '../e2e/support/lead-list.ts';
import { findBrowser } from './find-browser.ts';

const BROWSER = { width: 1200, height: 780 };
const PHONE = { width: 390, height: 780 };

const browser = await chromium.launch({ executablePath: findBrowser() });

async function picture(
  name: string,
  viewport: typeof PHONE,
  walk: (app: App) => Promise<void>,
  settings = {},
) {
  const running = await startBackend({ settings });
  const page = await browser.newPage({ viewport });
  if (viewport === PHONE)
    await page.addInitScript(() =>
      Object.assign(window, { CapacitorCustomPlatform: { name: 'android', plugins: {} } }),
    );
  const app = new App(page, new Backend(running));
  await walk(app);
  await page.mouse.move(0, 0);
  await app.idle();
  await page.screenshot({ path: `docs/pictures/${name}.png` });
  await page.close();
  running.stop();
}

await picture('dashboard', BROWSER, (app) => app.signIn('DESIGNER'));

await picture('site-visit', PHONE, async (app) => {
  await app.signIn('DESIGNER');
  await app.openFromMenu('Site Visit');
  await new LeadList(app).rows.first().locator('.open').click();
  await app.expectScreen('SiteVisitDetailPage');
});

await picture('administrator', PHONE, (app) => app.signInAsAdmin(), { isAdminApp: 1 });

await browser.close();
