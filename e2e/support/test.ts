import { test as base, expect } from '@playwright/test';
import type { Server } from 'node:http';
import { listen, serveBackend } from '../../backend/server.ts';
import { App } from './app.ts';
import { Backend } from './backend.ts';
import { LeadList } from './lead-list.ts';
import { SiteList } from './site-list.ts';
import { type Platform, Tabs } from './tabs.ts';

export { expect };
export type { Platform };

interface Fixtures {
  /** With `test.use({ platform: 'android' })`, the app is shown as on a phone. */
  platform: Platform;
  /** The app's settings, as in `settings.js`. */
  settings: object;
  /** Whether screens, menu and overlays move as they do for a user. Without that, tests are faster. */
  animated: boolean;
  backend: Backend;
  app: App;
  list: LeadList;
  sites: SiteList;
  /** Signs in to the field app on another device as this designation, does the work there, and leaves. */
  turnOf: (designation: string, platform: Platform, work: (app: App) => Promise<void>) => Promise<void>;
}

interface WorkerFixtures {
  /**
   * The server that the back ends of a worker's tests use in turn. As its address stays the same, the browser
   * can use its cached files of the app.
   */
  server: Server;
  tabs: Tabs;
}

const TEST_SETTINGS = { automation: true, prefetchScreens: false };

const viewportOf = (platform: Platform) =>
  platform === 'browser' ? { width: 1440, height: 900 } : { width: 390, height: 844 };

async function useApp(app: App, use: (app: App) => Promise<void>): Promise<void> {
  const errors: string[] = [];
  app.page.on('pageerror', (error) => errors.push(error.message));
  // Angular catches what is thrown in the app, and logs it under this word.
  app.page.on('console', (message) => /^ERROR /.test(message.text()) && errors.push(message.text()));
  await use(app);
  expect(errors, 'errors in the page').toEqual([]);
}

/** Every test gets its own back end, and fails on a call that it doesn't know or on an error in the page. */
export const test = base.extend<Fixtures, WorkerFixtures>({
  platform: ['browser', { option: true }],
  settings: [{}, { option: true }],
  animated: [!!process.env.ANIMATED, { option: true }],
  viewport: ({ platform }, use) => use(viewportOf(platform)),
  hasTouch: ({ platform }, use) => use(platform !== 'browser'),

  server: [
    // Playwright reads from the braces that this needs no other fixture.
    // eslint-disable-next-line no-empty-pattern
    async ({}, use) => {
      const server = await listen();
      await use(server);
      server.close();
    },
    { scope: 'worker' },
  ],
  tabs: [({ browser }, use) => use(new Tabs(browser)), { scope: 'worker' }],

  backend: async ({ server, settings }, use) => {
    const running = serveBackend(server, { settings: { ...TEST_SETTINGS, ...settings } });
    await use(new Backend(running));
    running.stop();
    expect(running.traffic.faults, 'calls that the back end could not answer').toEqual([]);
  },

  page: async (
    {
      tabs,
      backend,
      platform,
      animated,
      colorScheme,
      geolocation,
      hasTouch,
      locale,
      permissions,
      reducedMotion,
      timezoneId,
      viewport,
    },
    use,
    testInfo,
  ) => {
    const options = {
      colorScheme,
      geolocation,
      hasTouch,
      locale,
      permissions,
      reducedMotion,
      timezoneId,
      viewport,
    };
    const tab = await tabs.open({ platform, animated, ...options });
    await use(tab.page);
    // After a failure, the page stays as it is, so that Playwright can take a picture of it.
    if (testInfo.status === 'passed') await tabs.leave(tab, backend.url);
  },

  app: ({ page, backend, animated }, use) => useApp(new App(page, backend, animated), use),

  turnOf: ({ tabs, backend, animated, settings }, use) =>
    use(async (designation, platform, work) => {
      const hasTouch = platform !== 'browser';
      const tab = await tabs.open({ platform, animated, viewport: viewportOf(platform), hasTouch });
      const { page } = tab;
      // The back end serves the settings of the administrator build, so the field app's are set here.
      if ('isAdminApp' in settings) {
        const body = `window.zivavSettings = ${JSON.stringify(TEST_SETTINGS)};`;
        await page.route('**/settings.js', (route) =>
          route.fulfill({ contentType: 'text/javascript', body }),
        );
      }
      await useApp(new App(page, backend, animated), async (app) => {
        await app.signIn(designation);
        await work(app);
        await app.idle();
      });
      await tabs.leave(tab, backend.url);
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
