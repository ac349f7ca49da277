import { defineConfig } from '@playwright/test';
import { findBrowser } from './scripts/find-browser.ts';

// Tests count in days from today, so no run may pass midnight: it starts at ten in the morning, somewhere on Earth.
const east = ((46 - new Date().getUTCHours()) % 24) - 12;
process.env.TZ ??= `Etc/GMT${east > 0 ? '-' : '+'}${Math.abs(east)}`;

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
