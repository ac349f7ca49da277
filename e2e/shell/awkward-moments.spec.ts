import { ok } from '../../backend/area.ts';
import { sendPush } from '../../backend/areas/home/notifications.ts';
import { day } from '../../backend/dates.ts';
import { PASSWORD } from '../../backend/seed/users.ts';
import type { App } from '../support/app.ts';
import { storedTexts } from '../support/storage.ts';
import { expect, test } from '../support/test.ts';

const LOGOUT = 'Are you sure you want to logout?';
const NOT_LOADED = 'This screen could not be loaded.';
const CHUNKS = '**/chunk-*.js';
const PUSH = {
  data: { CURRENT_STAGE: 'CLOSED', SITE_ID: '240090', AGENT_CODE: 'DL002', NOTIFICATION_ID: '77' },
  coldstart: false,
};

/** Checks which screens are on the stack, from the lowest to the topmost. */
async function expectStack({ page }: App, ...names: string[]): Promise<void> {
  const read = (screens: HTMLElement[]) => screens.map((screen) => screen.dataset.screen);
  await expect.poll(() => page.locator('[data-screen]').evaluateAll(read)).toEqual(names);
}

/** Makes all downloads hang until the returned function is called. */
async function holdDownloads({ page }: App): Promise<() => void> {
  const { promise, resolve } = Promise.withResolvers<void>();
  await page.route(CHUNKS, (route) => promise.then(() => route.continue()));
  return resolve;
}

/** Lets a held call through, and waits until the app has its reply. */
async function deliver({ page }: App, release: () => void, path: string): Promise<void> {
  const finished = page.waitForEvent('requestfinished', (request) => request.url().includes(path));
  release();
  await finished;
}

test.describe('while things move on a phone', () => {
  test.use({ platform: 'android', animated: true });

  test('two quick presses of Back never pass by the dashboard', async ({ app }) => {
    await app.signIn('DESIGNER');
    await app.open('NotificationListPage');
    await app.page.evaluate(() => [1, 2].forEach(() => document.dispatchEvent(new Event('backbutton'))));
    await expectStack(app, 'LoginPage', 'DashboardPage');

    await app.open('MyFavouritesPage');
    await expectStack(app, 'LoginPage', 'DashboardPage', 'MyFavouritesPage');
  });

  test('the menu takes one tap, also while it slides in', async ({ app }) => {
    await app.signIn('DESIGNER');
    await expect(app.menu).toContainText('My Planner');
    await app.menu.evaluate((menu) => {
      const tap = (title: string) =>
        [...menu.querySelectorAll('button')].find((entry) => entry.textContent.includes(title))?.click();
      menu.addEventListener('ionWillOpen', () => setTimeout(() => ['Dashboard', 'My Planner'].forEach(tap)));
    });
    await app.button('Menu').click();

    await expectStack(app, 'LoginPage', 'DashboardPage', 'DashboardPage');
    await expect(app.menu).not.toHaveClass(/show-menu/);
  });

  test('a push message waits while a question is open', async ({ app, backend }) => {
    await app.signIn('DESIGNER');
    await app.openLead('LeadCaptureDetailPage', backend.addLead());
    await app.pickDate('Follow-up Date', day(1));
    await app.button('Back').click();
    await expect(app.dialog).toBeVisible();

    await expect.poll(() => sendPush(backend.store, PUSH)).toBe(1);
    await app.expectToast('There is news about this lead.');
    await app.answer('Do you want to discard the changes?', 'YES');
    await expectStack(app, 'LoginPage', 'DashboardPage');
    await app.button('Open', app.toasts).click();
    await expectStack(app, 'LoginPage', 'DashboardPage', 'ManufacturingDetailPage');
  });
});

test.describe('while things move in a browser', () => {
  test.use({ animated: true });

  test('what lies below a field that was left empty stays under the press', async ({ app }) => {
    const { mouse } = app.page;
    await app.signIn();
    await app.open('CreateLeadPage');
    await app.idle();
    await app.field('Client Number').focus();
    const below = (await app.button('Open calendar').boundingBox())!;
    await mouse.move(below.x + below.width / 2, below.y + 10);
    await mouse.down();
    await app.page.waitForTimeout(100);
    await mouse.up();
    await expect(app.overlay).toBeVisible();
  });
});

test.describe('downloads', () => {
  test('a failed one says so, and works at the next try', async ({ app }) => {
    await app.signIn('DESIGNER');
    await app.openFromMenu('Lead Capture');
    await app.expectScreen('LeadCaptureListPage');
    await app.page.route(CHUNKS, (route) => route.abort());

    await app.button('Sort').click();
    await app.expectToast(NOT_LOADED);
    await app.openFromMenu('My Planner');
    await app.button('Menu').click();
    await expect(app.menu.locator('[aria-current]')).toContainText('Lead Capture');

    await app.page.unroute(CHUNKS);
    await app.button('My Planner', app.menu).click();
    await app.expectScreen('MyPlannerWeekPage');
  });

  test('a slow screen stays shut when another was chosen meanwhile', async ({ app }) => {
    await app.signIn('DESIGNER');
    const release = await holdDownloads(app);
    await app.openFromMenu('My Planner');
    await app.openFromMenu('Dashboard');
    await expectStack(app, 'LoginPage', 'DashboardPage', 'DashboardPage');

    release();
    await app.open('MyFavouritesPage');
    await app.open('MyPlannerWeekPage');
    await expectStack(
      app,
      'LoginPage',
      'DashboardPage',
      'DashboardPage',
      'MyFavouritesPage',
      'MyPlannerWeekPage',
    );
  });

  test('a slow popover opens once, however often it was asked for', async ({ app }) => {
    await app.signIn('RM');
    const release = await holdDownloads(app);
    await app.button('Sort').dblclick();
    release();
    await expect(app.overlay).toContainText('Creation Date');
    await expect(app.page.locator('ion-popover')).toHaveCount(1);
  });
});

test.describe('a logout', () => {
  test("keeps the last user's late replies from the next one", async ({ app, backend }) => {
    const releaseTokens = backend.holdNext('platform/login');
    const { promise: held, resolve: releaseAccess } = Promise.withResolvers<void>();
    backend.traffic.interceptNext('zivav_dropdown?categoryType=AccessByRole', () =>
      held.then(() => Response.json(ok({ DESIGN: 'All' }))),
    );
    await app.signIn('DESIGNER');
    await app.pressBack();
    await app.answer(LOGOUT, 'YES');
    await app.expectScreen('LoginPage');

    await deliver(app, releaseTokens, 'platform/login');
    await app.field('User ID').click();
    expect(await storedTexts(app.page)).toEqual([]);

    await app.submitLogin('P1005', PASSWORD);
    await expect(app.menu).toContainText('Lead Capture');
    await deliver(app, releaseAccess, 'AccessByRole');
    await app.button('Menu').click();
    await expect(app.menu.getByRole('button')).toHaveText([/Lead Capture/, /Reports/, /Logout/]);
  });

  test('that hangs is given up with Back, and takes nothing along later', async ({ app, backend }) => {
    await app.signIn('DESIGNER');
    const release = backend.holdNext('zivav_logout');
    await app.pressBack();
    await app.answer(LOGOUT, 'YES');
    await backend.lastSent('zivav_logout');
    await app.pressBack();
    await app.expectToast('You have not been logged out.');
    await app.openLead('LeadCaptureDetailPage', backend.addLead());
    await app.tab('Add Note').click();
    await app.button('Write a note').click();
    await app.field('Note').fill('Kept');

    release();
    await app.idle();
    await app.button('Send').click();
    await expect(app.screen.getByRole('article')).toContainText('Kept');
    await app.button('Back').click();
    await app.button('Menu').click();
    await app.button('Logout', app.menu).click();
    await app.answer(LOGOUT, 'YES');
    await expectStack(app, 'LoginPage');
  });

  test('leads to the login, whatever a last tap opens as that comes', async ({ app }) => {
    await app.signIn('TECH_CHECK_MANAGER');
    await app.page.evaluate(() => {
      interface Automation {
        zivavNavigation: { startOver(): Promise<void>; push(name: string): Promise<void> };
      }
      const { zivavNavigation } = window as unknown as Automation;
      void zivavNavigation.startOver();
      void zivavNavigation.push('NotificationListPage');
    });
    await app.idle();
    await expectStack(app, 'LoginPage');
  });
});

test.describe('a swipe', () => {
  test.use({ platform: 'android' });

  test('from the left edge opens the side menu, and leaves the tab alone', async ({ app }) => {
    await app.signIn('RM');
    await app.tab('Next 3 Days').click();
    await expect(app.tab('Next 3 Days')).toHaveAttribute('aria-selected', 'true');
    await app.swipe('right', 10);
    await expect(app.menu).toHaveClass(/show-menu/);
    await app.pressBack();
    await app.swipe('right');
    await expect(app.tab('OverDue')).toHaveAttribute('aria-selected', 'true');
  });

  test("moves the menu once it ends, as one that the phone takes for Back doesn't", async ({ app, page }) => {
    await app.signIn('DESIGNER');
    await app.open('LeadCaptureListPage');
    const device = await page.context().newCDPSession(page);
    const touch = (
      type: 'touchStart' | 'touchMove' | 'touchEnd' | 'touchCancel',
      ...touchPoints: { x: number; y: number }[]
    ) => device.send('Input.dispatchTouchEvent', { type, touchPoints });
    const swipe = (from: number, to: number, end: 'touchEnd' | 'touchCancel') =>
      Promise.all([
        touch('touchStart', { x: from, y: 400 }),
        touch('touchMove', { x: to, y: 400 }),
        touch(end),
      ]);
    // As soon as the phone recognizes its own gesture for Back, it cancels the touch for the app.
    const swipeBack = async (from: number, to: number) => {
      await swipe(from, to, 'touchCancel');
      await page.waitForTimeout(400);
      await app.pressBack();
    };

    await swipe(2, 200, 'touchEnd');
    await expect(app.menu).toHaveClass(/show-menu/);
    await swipe(380, 200, 'touchEnd');
    await expect(app.menu).not.toHaveClass(/show-menu/);

    await app.button('Menu').click();
    await swipeBack(388, 360);
    await expect(app.menu).not.toHaveClass(/show-menu/);
    await app.expectScreen('LeadCaptureListPage');
    await swipeBack(2, 30);
    await app.expectScreen('DashboardPage');
    await expect(app.menu).not.toHaveClass(/show-menu/);
  });
});
