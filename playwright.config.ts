import { defineConfig } from '@playwright/test';
import { moveClock } from './e2e/support/clock.ts';
import { findBrowser } from './scripts/find-browser.ts';

// Tests depend on the day and the weekday, so each run starts on the same morning, or at
// `NOW=2027-04-14T01:30`. The worker processes get the difference to the real time from `CLOCK`.
process.env.TZ ??= 'Asia/Kolkata';
process.env.CLOCK ??= String(Date.parse(process.env.NOW ?? '2026-12-29T10:00') - Date.now());
moveClock(Number(process.env.CLOCK));

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  workers: process.env.WORKERS ? Number(process.env.WORKERS) : '60%',
  forbidOnly: !!process.env.CI,
  timeout: 60_000,
  expect: { timeout: 10_000 },
  reporter: process.env.CI ? 'dot' : 'list',
  use: {
    launchOptions: { executablePath: findBrowser() },
    actionTimeout: 15_000,
    locale: 'en-IN',
    screenshot: 'only-on-failure',
  },
});
