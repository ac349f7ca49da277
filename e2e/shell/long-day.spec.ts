import { PASSWORD } from '../../backend/seed/users.ts';
import { App } from '../support/app.ts';
import { pictureFile, PictureList } from '../support/files.ts';
import { expect, test } from '../support/test.ts';

const LOGOUT = 'Are you sure you want to logout?';
const LOSS = 'Something has not been sent yet, and may be lost.';
const AGAIN = 'Your password has changed or run out.';

/** Presses Back once no loader or toast is open, since Back would close that first. */
async function leaveFor(app: App, screen: string): Promise<void> {
  await app.settle();
  await expect(app.toasts).toBeEmpty();
  await app.pressBack();
  await app.expectScreen(screen);
}

test.describe('a password that has changed elsewhere', () => {
  test('leads to a new sign-in, after which what was typed is saved', async ({ app, backend }) => {
    const user = backend.user('DESIGNER');
    const lead = backend.addLead();
    await app.signIn('DESIGNER');
    await app.openLead('LeadCaptureDetailPage', lead);
    await app.tab('Add Note').click();
    await app.button('Write a note').click();
    await app.field('Note').fill('Kept');
    user.password = 'another';
    await app.button('Send').click();

    await expect(app.dialog).toContainText(AGAIN);
    await app.field('Password', app.dialog).fill('wrong');
    await app.button('Login', app.dialog).click();
    await app.answer('Login failed !', 'OK');
    await app.field('Password', app.dialog).fill('another');
    await app.button('Login', app.dialog).click();
    await app.expectToast('You are signed in again. This has not been saved yet');
    await app.button('Send').click();
    await expect(app.screen.getByRole('article')).toContainText('Kept');

    // Several reads fail because of the new password. They share one question, and then go on by themselves.
    user.password = 'a third';
    await leaveFor(app, 'DashboardPage');
    await app.field('Password', app.dialog).fill('a third');
    await app.button('Login', app.dialog).click();
    await app.openFromMenu('Site Visit');
    await expect(app.screen.locator('tbody tr').first()).toBeVisible();
    await expect(app.dialog).toHaveCount(0);
  });

  test('lets the user go', async ({ app, backend }) => {
    const user = backend.user('DESIGNER');
    for (const viaQuestion of [false, true]) {
      await app.signIn('DESIGNER');
      await app.idle();
      user.password = `${user.password}!`;
      if (viaQuestion) {
        await app.openFromMenu('Site Visit');
        await app.button('Log Out', app.dialog).click();
      } else {
        await app.button('Menu').click();
        await app.button('Logout', app.menu).click();
      }
      await app.answer(LOGOUT, 'YES');
      await app.expectScreen('LoginPage');
      await expect(app.field('User ID')).toHaveValue('');
      await expect(app.overlay).toHaveCount(0);
    }
  });

  test('lets go whoever was about to log out, and asks the next user', async ({ app, backend }) => {
    const user = backend.user('DESIGNER');
    const logOut = async () => {
      await app.button('Menu').click();
      await app.button('Logout', app.menu).click();
    };
    /** Changes the password, and lets a read that was held back find out. */
    const changePassword = async (answerRead: () => void) => {
      user.password = `${user.password}!`;
      answerRead();
      await expect(app.dialog).toContainText(AGAIN);
    };

    for (const isOnItsWay of [false, true]) {
      await app.signIn('DESIGNER');
      await app.idle();
      const answerRead = backend.holdNext('get_sitestatus');
      await app.openFromMenu('Site Visit');
      await backend.lastSent('get_sitestatus');
      await expect(app.loader).toBeVisible();
      await app.pressBack();
      await logOut();
      if (isOnItsWay) {
        const endLogout = backend.holdNext('zivav_logout');
        await app.answer(LOGOUT, 'YES');
        await expect(app.loader).toBeVisible();
        await changePassword(answerRead);
        endLogout();
      } else {
        await changePassword(answerRead);
        await app.button('Log Out', app.dialog).click();
        await expect(app.dialog).toContainText(LOGOUT);
        await app.button('YES', app.dialog).click();
      }
      await app.expectScreen('LoginPage');
      await expect(app.dialog).toHaveCount(0);
    }

    await app.submitLogin(user.USERNAME, user.password);
    await app.expectScreen('DashboardPage');
    await app.idle();
    user.password = 'another';
    await app.openFromMenu('Site Visit');
    await expect(app.dialog).toContainText(AGAIN);
  });

  test('outweighs a logout on its way, once somebody has signed in again', async ({ app, backend }) => {
    const user = backend.user('DESIGNER');
    await app.signIn('DESIGNER');
    await app.idle();
    const answerRead = backend.holdNext('get_sitestatus');
    await app.openFromMenu('Site Visit');
    await backend.lastSent('get_sitestatus');
    await expect(app.loader).toBeVisible();
    await app.pressBack();
    const endLogout = backend.holdNext('zivav_logout');
    await app.button('Menu').click();
    await app.button('Logout', app.menu).click();
    await app.answer(LOGOUT, 'YES');
    await backend.lastSent('zivav_logout');
    user.password = 'another';
    answerRead();
    await app.field('Password', app.dialog).fill('another');
    await app.button('Login', app.dialog).click();
    await app.expectToast('You have not been logged out.');
    endLogout();
    await app.idle();
    await app.expectScreen('SiteVisitListPage');
  });
});

test.describe('in the administrator build', () => {
  test.use({ settings: { isAdminApp: 1 } });

  test('a list goes on after the new sign-in', async ({ app, backend, sites }) => {
    const { SITE_ID } = backend.addSite({ CURRENT_STAGE: 'SITE_VISIT' });
    await app.signInAsAdmin();
    backend.user('ADMIN').password = 'another';
    await app.open('SiteVisitSitesPage');
    await expect(app.dialog).toContainText(AGAIN);
    await app.field('Password', app.dialog).fill('another');
    await app.button('Login', app.dialog).click();
    await expect(sites.card(SITE_ID)).toBeVisible();
  });
});

test('what the last user has left unsent goes when another signs in, and not before', async ({
  app,
  backend,
}) => {
  await app.signIn('RM');
  await app.openLead('LeadCaptureDetailPage', backend.addLead({ OWNER_GROUP: 'RM' }));
  backend.failNext('files');
  await new PictureList(app, 'Reference Images').choose(pictureFile('room.png'));
  await expect(app.screen).toContainText('room.png was not sent.');

  const signInAgain = async (userId: string) => {
    await leaveFor(app, 'LeadCaptureListPage');
    await leaveFor(app, 'LoginPage');
    await app.submitLogin(userId, PASSWORD);
    await expect(app.screen).not.toHaveAttribute('data-screen', 'LoginPage');
    await app.settle();
  };
  const held = backend.holdNext('files');
  await new PictureList(app, 'Reference Images').choose(pictureFile('hob.png'));
  await backend.lastSent('files', 2);
  await app.pressBack();
  await signInAgain(backend.user('RM').USERNAME);
  await expect(app.screen).toContainText('room.png was not sent.');
  held();
  await expect.poll(() => backend.sent('POST image_uploaded').length).toBe(1);

  await app.open('MyFavouritesPage');
  await signInAgain('P1001');
  await expect(app.screen).not.toContainText('not sent.');
  await app.settle();
  await app.pressBack();
  await expect(app.dialog).toContainText(LOGOUT);
  await expect(app.dialog).not.toContainText(LOSS);
});

test('a mistyped sign-in in another tab leaves the first one alone', async ({ app, backend }) => {
  await app.signIn('DESIGNER');
  const other = new App(await app.page.context().newPage(), backend);
  await other.start();
  await other.submitLogin('P1002', 'mistyped');
  await other.answer('Login failed !', 'OK');
  await app.openFromMenu('Site Visit');
  await app.expectScreen('SiteVisitListPage');
  await other.page.reload();
  await expect(other.field('User ID')).toHaveValue('P1001');
  await expect(other.field('Password')).toHaveValue(PASSWORD);
});

test('twenty photos go three at a time, also with the next try, of which a logout warns', async ({
  app,
  backend,
}) => {
  await app.signIn('DESIGNER');
  await app.openLead('LeadCaptureDetailPage', backend.addLead());
  const held = [0, 1, 2].map(() => backend.holdNext('files'));
  for (let count = 0; count < 5; count++) backend.failNext('files');
  const photos = Array.from({ length: 20 }, (_, index) => pictureFile(`${index}.png`));
  await new PictureList(app, 'Reference Images').choose(...photos);
  await backend.lastSent('files', 3);
  await app.page.waitForTimeout(300);
  expect(backend.sent('files')).toHaveLength(3);
  for (const release of held) release();
  await app.expectToast('5 of 20 files could not be uploaded.');
  await expect(app.screen).toContainText('5 files were not sent.');
  await expect(app.toasts).toBeEmpty();

  const arrive = backend.holdNext('files');
  await app.button('Try again to send').click();
  await backend.lastSent('files', 25);
  await app.pressBack();
  await leaveFor(app, 'DashboardPage');
  await app.settle();
  await app.pressBack();
  await app.answer(LOSS, 'NO');
  arrive();
  await expect.poll(() => backend.sent('POST image_uploaded').length).toBe(2);
});

test('a new version of the app is told to whoever needs a part of the old one', async ({ app, backend }) => {
  await app.signIn('MANAGER_OPERATIONS');
  await app.page.route('**/*.js', (route) => route.fulfill({ status: 404 }));
  await app.page.route(`${backend.url}/`, (route) =>
    route.fulfill({ body: '<app-root></app-root><script src="main-ANOTHER.js"></script>' }),
  );
  await app.button('Download Current Page As Excel').click();
  await app.answer('There is a new version of the app. Please reload the page', 'Later');
  // Opens the reports, since the detail of a row may already have been downloaded.
  await app.page.evaluate(() => {
    interface Automation {
      zivavNavigation: { push(name: string): Promise<void> };
    }
    void (window as unknown as Automation).zivavNavigation.push('ReportsPage');
  });
  await expect(app.dialog).toContainText('There is a new version of the app.');
  await app.page.unrouteAll();
  await app.button('Reload', app.dialog).click();
  await app.expectScreen('LoginPage');
});

test('a part of the app that Firefox has given up comes with a reload', async ({ app }) => {
  await app.signIn('MANAGER_OPERATIONS');
  const body = "throw new TypeError('error loading dynamically imported module')";
  await app.page.route('**/chunk-*', (route) => route.fulfill({ contentType: 'text/javascript', body }));
  await app.button('Download Current Page As Excel').click();
  await app.answer('A part of the app could not be loaded. Please reload the page', 'Later');
});
