import { no } from '../../../backend/area.ts';
import { expect, inAdminBuild, inBothForms, test } from '../../support/test.ts';

inAdminBuild();

inBothForms(() => {
  test('the side menu names the user, opens its areas and logs out', async ({ app, backend }) => {
    await app.signInAsAdmin();
    await app.button('Menu').click();
    await expect(app.menu).toContainText('P1010');
    await expect(app.menu).not.toContainText('Dealer Code');
    await app.button('Services And Complaints', app.menu).click();
    await app.expectScreen('ServicesPage');
    await app.idle();

    await app.button('Menu').click();
    await app.button('Logout', app.menu).click();
    await app.answer('Are you sure you want to logout?', 'YES');
    await app.expectScreen('LoginPage');
    await expect(app.menu).not.toHaveClass(/menu-enabled/);
    expect(JSON.stringify(await backend.lastSent('zivav_logout'))).toContain('P1010');
  });
});

test("the arrow closes a screen; only the device's Back runs its rule, and the stack doesn't grow", async ({
  app,
  backend,
}) => {
  const param1 = backend.addSite({ CURRENT_STAGE: 'LEAD_CREATION' });
  await app.signInAsAdmin();
  await app.open('AllLeadsPage');
  await app.open('LeadcapturedetailPage', { param1 });
  await app.button('Back').click();
  await app.expectScreen('AllLeadsPage');

  await app.open('LeadcapturedetailPage', { param1 });
  await app.idle();
  await app.pressBack();
  await app.expectScreen('LeadcapturePage');
  await expect(app.page.locator('[data-screen]')).toHaveCount(2);
});

test('a failure without a reply says what kind it was, and a reply after the logout reaches nobody', async ({
  app,
  backend,
}) => {
  const param1 = backend.addSite({ CURRENT_STAGE: 'ORDER_LOG' });
  await app.signInAsAdmin();
  await app.page.route('**/getSite', (route) => route.abort(), { times: 1 });
  await app.open('OrderdetailPage', { param1 });
  await app.answer(/Site details fetching failed !\s*No connection/, 'OK');

  const late = Promise.withResolvers<Response>();
  backend.traffic.interceptNext('getSite', () => late.promise);
  await app.button('Try again').click();
  await backend.lastSent('getSite');
  await app.button('Back').click();
  await app.button('Menu').click();
  await app.button('Logout', app.menu).click();
  await app.answer('Are you sure you want to logout?', 'YES');
  await app.expectScreen('LoginPage');
  late.resolve(Response.json(no('Too late')));
  await app.idle();
  await expect(app.dialog).toHaveCount(0);
});

test("a browser's Back runs the rules, and logging off there ends at the login", async ({ app }) => {
  await app.signInAsAdmin();
  await app.openFromMenu('My Sites');
  await app.expectScreen('SiteSearchPage');
  await app.page.evaluate(() => history.back());
  await app.answer('Do you want to go to Home ?', 'YES');
  await app.expectScreen('DispatchPage');
  await app.idle();
  await app.page.evaluate(() => history.back());
  await app.answer('Do you really want to log off ?', 'YES');
  await app.expectScreen('LoginPage');
  await expect(app.page.locator('[data-screen]')).toHaveCount(1);
});

test('the side menu leads to every area, and first to the stages in the order of the work', async ({
  app,
  backend,
}) => {
  await app.signInAsAdmin();
  const entries = app.menu.getByRole('button');
  await app.button('Menu').click();
  // prettier-ignore
  const titles = [
    'Lead Capture', 'Site Visit', 'Design', 'Book Kitchen', 'D&O Approval', 'Order Logging', 'Manufacturing',
    'Dispatch', 'Installations', 'Site Closure', 'Services And Complaints',
    'Misc Ordering', 'My Sites', 'My Carpenter', 'Notifications', 'Logout',
  ];
  await expect(entries).toHaveText(titles);
  await expect(app.menu).toBeFocused();
  await app.menu.press('Escape');

  // While a list's read hangs, only the menu leads out of the list, so it has to open despite the loader.
  const release = backend.holdNext('getSiteStatus');
  await app.openFromMenu('Design');
  await expect(app.loader).toBeVisible();
  const { x, y } = (await app.button('Menu').boundingBox())!;
  await app.page.mouse.click(x + 10, y + 10);
  await app.menu.getByText('Dispatch', { exact: true }).click();
  await app.expectScreen('DispatchPage');
  release();
  await app.idle();

  for (const title of titles.slice(0, -1)) {
    await app.openFromMenu(title);
    await expect(app.screen.getByRole('heading', { level: 1 })).toHaveText(title);
    await app.idle();
  }
});

test('the arrow leads back from what the carpenter menu opens', async ({ app }) => {
  await app.signInAsAdmin();
  await app.openFromMenu('My Carpenter');
  for (const row of ['Schedule Carpenter Visit', 'Manage Carpenter', 'Share Site Details']) {
    await app.step(row).click();
    await expect(app.screen).not.toHaveAttribute('data-screen', 'MainCarpenterPage');
    await app.idle();
    await app.button('Back').click();
    await app.expectScreen('MainCarpenterPage');
  }
});

test('an alert gives the reason in words, and failures of one cause share one', async ({ app, backend }) => {
  const site = backend.addSite({ CURRENT_STAGE: 'DESIGN' });
  await app.signInAsAdmin();
  const alert = async (text: string[]) => {
    await expect(app.dialog.locator('.message > *')).toHaveText(text);
    await app.button('OK', app.dialog).click();
    await expect(app.dialog).toHaveCount(0);
  };

  backend.refuseNext('getSite', 'This site is with the design centre');
  await app.open('DesigndetailviewPage', { param1: site });
  await alert(['Site details fetching failed !', 'This site is with the design centre']);

  backend.answerNext('getSite', { SUCCESS: '0', RESPONSE_MESSAGE: 'FAILED', USER_DATA: [site] });
  await app.button('Try again').first().click();
  await alert(['Site details fetching failed !', 'Something went wrong. Please try again.']);

  const isCall = (url: URL) => url.pathname.startsWith('/api/');
  await app.page.route(isCall, (route) => route.abort());
  await app.open('DesigndetailviewPage', { param1: site });
  await alert([
    'Site details fetching failed !',
    'Site history fetching failed !',
    'Images fetching failed !',
    'No connection. Please check your network and try again.',
  ]);
  await app.page.unroute(isCall);
});
