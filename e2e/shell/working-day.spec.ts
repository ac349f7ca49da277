import type { Route } from '@playwright/test';
import { expect, test } from '../support/test.ts';

test('the stack keeps the login, the first screen and the last six', async ({ app }) => {
  const areas = [
    'SiteVisitListPage',
    'DesignListPage',
    'DispatchListPage',
    'ServiceListPage',
    'MyFavouritesPage',
  ];
  const opened = [...areas, ...areas];
  await app.signIn('DESIGNER');
  for (const area of opened) await app.open(area);
  await expect(app.page.locator('[data-screen]')).toHaveCount(8);

  for (const below of [...opened.slice(-6, -1).reverse(), 'DashboardPage']) {
    await app.settle();
    await app.pressBack();
    await app.expectScreen(below);
  }
});

test.describe('after the sign-in', () => {
  test.use({ settings: { prefetchScreens: true } });

  test('screens and popovers open without a download, and the heavy libraries stay away', async ({
    app,
    backend,
    list,
  }) => {
    const { SITE_ID } = backend.addLead({ CURRENT_STAGE: 'SITE_VISIT' });
    const downloads: Promise<string>[] = [];
    app.page.on(
      'response',
      (response) => response.url().includes('/chunk-') && downloads.push(response.text()),
    );
    await app.signIn('DESIGNER');
    const has = (text: string) => async () =>
      (await Promise.all(downloads)).some((code) => code.includes(text));
    await expect.poll(has('app-move-to-lost-modal'), { timeout: 30_000 }).toBe(true);
    await expect.poll(has('app-sort-popover'), { timeout: 30_000 }).toBe(true);
    await app.page.route('**/chunk-*', (route) => route.abort());

    await app.openFromMenu('Site Visit');
    // A detail has been drawn out of sight beforehand. Only its icons are left, and it has read nothing.
    await expect(app.page.locator('ion-app > [inert] app-icon').first()).toBeAttached();
    await expect(app.page.locator('page-site-visit-detail')).toHaveCount(0);
    expect(backend.sent('get_site')).toHaveLength(0);

    await list.sortBy('Name');
    await list.open(SITE_ID);
    await expect(app.button('Initiate Design')).toBeVisible();
    expect(await has('putTotalPages')()).toBe(false);
    expect(await has('leaflet-pane')()).toBe(false);
  });

  test('a download that hangs holds up the others for a while only', async ({ app, backend }) => {
    const { USERNAME, password } = backend.user('DESIGNER');
    const answerFigures = backend.holdNext('zivav_dashboard');
    await app.start();
    await app.page.clock.install();
    await app.submitLogin(USERNAME, password);
    await backend.lastSent('zivav_dashboard');
    let [isHanging, hasLast] = [false, false];
    await app.page.route('**/chunk-*', async (route) => {
      const response = await route.fetch();
      const code = await response.text();
      hasLast ||= code.includes('app-sort-popover');
      // The list behind the figures is fetched before the screens of other areas.
      if (code.includes('page-dashboard-lead-list')) isHanging = true;
      else await route.fulfill({ response });
    });
    answerFigures();
    const passMinute = async () => {
      if (isHanging) await app.page.clock.fastForward('01:00');
      return hasLast;
    };
    await expect.poll(passMinute, { timeout: 30_000 }).toBe(true);
    await app.page.unrouteAll({ behavior: 'ignoreErrors' });
  });

  test('while the line is down only the first few are asked for, and the others later', async ({
    app,
    backend,
  }) => {
    const { USERNAME, password } = backend.user('DESIGNER');
    const answerFigures = backend.holdNext('zivav_dashboard');
    await app.start();
    await app.submitLogin(USERNAME, password);
    await backend.lastSent('zivav_dashboard');
    const lost: string[] = [];
    const lose = (route: Route) => (lost.push(route.request().url()), route.abort());
    // Only downloads of screens fail, since the code that fetches them ahead may itself still be on its way.
    await app.page.route('**/chunk-*', async (route) => {
      const response = await route.fetch();
      if (/selectors:\[\[.page-/.test(await response.text())) await lose(route);
      else await route.fulfill({ response });
    });
    await app.page.route(`${backend.url}/`, lose);
    answerFigures();
    await expect.poll(() => lost).toContain(`${backend.url}/`);
    expect(lost.length).toBeLessThan(6);

    let later = 0;
    app.page.on('request', (request) => (later += Number(request.url().includes('/chunk-'))));
    await app.page.unrouteAll({ behavior: 'ignoreErrors' });
    await expect.poll(() => later, { timeout: 30_000 }).toBeGreaterThan(20);
  });
});
