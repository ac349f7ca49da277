import { test as base, expect } from '@playwright/test';
import { startBackend } from '../../backend/server.ts';
import { App } from './app.ts';
import { Backend } from './backend.ts';
import { LeadList } from './lead-list.ts';
import { SiteList } from './site-list.ts';

export { expect };

export type Platform = 'browser' | 'android' | 'ios';

interface Fixtures {
  /** `test.use({ platform: 'android' })` gives the phone form. */
  platform: Platform;
  /** The app's settings, as in `settings.js`. */
  settings: object;
  /** Screens, menu and overlays move as they do for a person. Off, for speed, unless a test is about that. */
  animated: boolean;
  backend: Backend;
  app: App;
  list: LeadList;
  sites: SiteList;
  /** Somebody signs in to the field app on a device of their own, works, and leaves. */
  turnOf: (designation: string, platform: Platform, work: (app: App) => Promise<void>) => Promise<void>;
}

const TEST_SETTINGS = { automation: true, prefetchScreens: false };

const viewportOf = (platform: Platform) =>
  platform === 'browser' ? { width: 1440, height: 900 } : { width: 390, height: 844 };

async function useApp(app: App, platform: Platform, use: (app: App) => Promise<void>): Promise<void> {
  const errors: string[] = [];
  app.page.on('pageerror', (error) => errors.push(error.message));
  // Angular catches what is thrown in the app, and logs it under this word.
  app.page.on('console', (message) => /^ERROR /.test(message.text()) && errors.push(message.text()));
  if (platform !== 'browser') {
    await app.page.addInitScript(
      (name) => Object.assign(window, { CapacitorCustomPlatform: { name, plugins: {} } }),
      platform,
    );
  }
  await use(app);
  expect(errors, 'errors in the page').toEqual([]);
}

/** Every test gets its own back end, and fails on a call that it doesn't know or on an error in the page. */
export const test = base.extend<Fixtures>({
  platform: ['browser', { option: true }],
  settings: [{}, { option: true }],
  animated: [!!process.env.ANIMATED, { option: true }],
  viewport: ({ platform }, use) => use(viewportOf(platform)),
  hasTouch: ({ platform }, use) => use(platform !== 'browser'),

  backend: async ({ settings }, use) => {
    const running = await startBackend({
      settings: { ...TEST_SETTINGS, ...settings },
    });
    await use(new Backend(running));
    running.stop();
    expect(running.traffic.faults, 'calls that the back end could not answer').toEqual([]);
  },

  app: ({ page, backend, platform, animated }, use) =>
    useApp(new App(page, backend, animated), platform, use),

  turnOf: ({ browser, backend, animated, settings }, use) =>
    use(async (designation, platform, work) => {
      const page = await browser.newPage({
        viewport: viewportOf(platform),
        hasTouch: platform !== 'browser',
      });
      // The back end serves the settings of one build only.
      if ('isAdminApp' in settings) {
        const body = `window.zivavSettings = ${JSON.stringify(TEST_SETTINGS)};`;
        await page.route('**/settings.js', (route) =>
          route.fulfill({ contentType: 'text/javascript', body }),
        );
      }
      await useApp(new App(page, backend, animated), platform, async (app) => {
        await app.signIn(designation);
        await work(app);
        await app.idle();
      });
      await page.close();
    }),

  list: ({ app }, use) => use(new LeadList(app)),
  sites: ({ app }, use) => use(new SiteList(app)),
});

/** Runs the same tests in a browser and on a phone. */
export function inBothForms(tests: (isPhone: boolean) => void): void {
  for (const platform of ['browser', 'android'] as const) {
    test.describe(platform === 'browser' ? 'in a browser' : 'on a phone', () => {
      test.use({ platform });
      tests(platform !== 'browser');
    });
  }
}

/** Runs a file's tests in the administrator build. They sign in with `app.signInAsAdmin`. */
export function inAdminBuild(): void {
  test.use({ settings: { isAdminApp: 1 } });
}
