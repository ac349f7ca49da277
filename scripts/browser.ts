// Makes sure that the browser tests have a Chromium that starts: the machine's own, Debian's or Playwright's.
import { chromium } from '@playwright/test';
import { spawnSync } from 'node:child_process';
import { findBrowser, findOnPath } from './find-browser.ts';

const FROM_DEBIAN =
  'apt-get update -qq && apt-get install -y -qq chromium-headless-shell fonts-roboto-unhinted';
const FROM_PLAYWRIGHT = 'playwright install --only-shell chromium';

async function starts(): Promise<boolean> {
  const browser = await chromium.launch({ executablePath: findBrowser() }).catch(() => undefined);
  await browser?.close();
  return !!browser;
}

if (!(await starts())) {
  const mayInstall = findOnPath('apt-get') && process.getuid?.() === 0;
  const command = mayInstall ? `(${FROM_DEBIAN}) || ${FROM_PLAYWRIGHT} --with-deps` : FROM_PLAYWRIGHT;
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  spawnSync(command, { shell: true, stdio: 'inherit', env });
  if (!(await starts())) {
    console.error(
      '\nThe browser tests need a Chromium that starts. Set CHROMIUM_PATH to its executable, or install the ' +
        'libraries that it lacks: sudo npx playwright install-deps chromium',
    );
    process.exit(1);
  }
}
