import { PASSWORD } from '../../backend/seed/users.ts';
import { expect, test } from '../support/test.ts';

const LOGOUT = 'Are you sure you want to logout?';

test.describe("the device's back button", () => {
  test.use({ platform: 'android' });

  test('closes the loader, then a question, and only then the screen', async ({ app, backend, list }) => {
    await app.signIn('DESIGNER');
    const release = backend.holdNext('getleadsite_list');
    await app.openFromMenu('Lead Capture');
    await expect(app.loader).toBeVisible();
    await app.pressBack();
    await app.settle();
    release();
    await expect(list.rows).toHaveCount(50);

    await app.pressBack();
    await app.expectScreen('DashboardPage');
    await app.settle();
    await app.pressBack();
    await expect(app.dialog).toContainText(LOGOUT);
    await app.pressBack();
    await expect(app.dialog).toHaveCount(0);
    expect(backend.sent('zivav_logout')).toEqual([]);
  });

  test("can't close an alert with a title", async ({ app }) => {
    await app.start();
    await app.submitLogin('P1001', 'wrong');
    await expect(app.dialog).toContainText('Login failed !');
    await app.pressBack();
    await app.answer('Login failed !', 'OK');
  });

  test('asks on the login screen after a logout, and only there', async ({ app }) => {
    await app.signIn('DESIGNER');
    await app.pressBack();
    await app.answer(LOGOUT, 'YES');
    await app.expectScreen('LoginPage');
    await app.pressBack();
    await app.answer('Do you really want to log off ?', 'NO');

    await app.submitLogin('P1001', PASSWORD);
    await app.expectScreen('DashboardPage');
    await app.open('LeadCaptureListPage');
    await app.pressBack();
    await app.expectScreen('DashboardPage');
  });
});

test("Escape and the header's arrow close the loader of a request that hangs, and a line still names it", async ({
  app,
  backend,
  list,
}) => {
  const { SITE_ID } = backend.addLead();
  await app.signIn('DESIGNER');
  await app.openFromMenu('Lead Capture');
  await app.idle();
  const release = backend.holdNext('get_site');
  await list.open(SITE_ID);
  await expect(app.loader).toBeVisible();
  await app.page.keyboard.press('Escape');
  await app.settle();
  await app.expectScreen('LeadCaptureDetailPage');
  const goesOn = app.page.locator('app-feedback-outlet').getByText('Please wait...');
  await expect(goesOn).toBeVisible();
  release();
  await app.idle();
  await expect(goesOn).toHaveCount(0);
  await app.button('Back').click();

  backend.holdNext('get_site');
  await list.open(SITE_ID);
  await expect(app.loader).toBeVisible();
  const { x, y } = (await app.button('Back').boundingBox())!;
  for (const screen of ['LeadCaptureDetailPage', 'LeadCaptureListPage']) {
    await app.page.mouse.click(x + 10, y + 10);
    await app.settle();
    await app.expectScreen(screen);
  }
  await expect(goesOn).toHaveCount(0);
});

test("a browser's Back goes from screen to screen, not out of the app", async ({ app, backend }) => {
  await app.signIn('RM');
  await app.openLead('LeadCaptureDetailPage', backend.addLead());

  for (const screen of ['LeadCaptureListPage', 'LoginPage']) {
    await app.settle();
    await app.page.waitForFunction(() => history.state === 'app');
    await app.page.goBack();
    await app.expectScreen(screen);
  }
});
