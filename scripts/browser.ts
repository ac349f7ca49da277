// Makes sure that the browser tests have a browser.
import { findBrowser, findOnPath } from './find-browser.ts';
import { run } from './run.ts';

if (!findBrowser() && findOnPath('apt-get') && process.getuid?.() === 0) {
  run('apt-get update -qq && apt-get install -y -qq chromium-headless-shell fonts-roboto-unhinted', {
    DEBIAN_FRONTEND: 'noninteractive',
  });
}

if (!findBrowser()) {
  console.error(
    'The browser tests need Chromium or Chrome. Install one (on Debian: sudo apt-get install ' +
      'chromium-headless-shell), or set CHROMIUM_PATH to its executable.',
  );
  process.exit(1);
}
