import { test as base, expect } from '@playwright/test';
import { startBackend } from '../../backend/server.ts';
import { App } from './app.ts';
import { Backend } from './backend.ts';
import { LeadList } from './lead-list.ts';

export { expect };

interface Fixtures {
  /** `test.use({ platform: 'android' })` gives the phone form. */
  platform: 'browser' | 'android' | 'ios';
  /** The app's settings, as in `settings.js`. */
  settings: object;
  /** Screens, menu and overlays move as they do for a person. Off, for speed, unless a test is about that. */
  animated: boolean;
  backend: Backend;
  app: App;
  list: LeadList;
}

/** Every test gets its own back end, and fails on a call that it doesn't know or on an error in the page. */
export const test = base.extend<Fixtures>({
  platform: ['browser', { option: true }],
  settings: [{}, { option: true }],
  animated: [!!process.env.ANIMATED, { option: true }],
  viewport: ({ platform }, use) =>
    use(platform === 'browser' ? { width: 1440, height: 900 } : { width: 390, height: 844 }),
  hasTouch: ({ platform }, use) => use(platform !== 'browser'),

  backend: async ({ settings }, use) => {
    const running = await startBackend({
      settings: { automation: true, prefetchScreens: false, ...settings },
    });
    await use(new Backend(running));
    running.stop();
    expect(running.traffic.faults, 'calls that the back end could not answer').toEqual([]);
  },

  app: async ({ page, backend, platform, animated }, use) => {
    const errors: string[] = [];
    page.on('pageerror', (error) => errors.push(error.message));
    // Angular catches what is thrown in the app, and logs it under this word.
    page.on('console', (message) => /^ERROR /.test(message.text()) && errors.push(message.text()));
    if (platform !== 'browser') {
      await page.addInitScript(
        (name) => Object.assign(window, { CapacitorCustomPlatform: { name, plugins: {} } }),
        platform,
      );
    }
    await use(new App(page, backend, animated));
    expect(errors, 'errors in the page').toEqual([]);
  },

  list: ({ app }, use) => use(new LeadList(app)),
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
