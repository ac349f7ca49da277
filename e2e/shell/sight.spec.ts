import type { Locator } from '@playwright/test';
import { openVisit } from '../site-visit/visit.ts';
import { expect, inAdminBuild, test } from '../support/test.ts';

/** Whether an element can be seen: if its icon or the element itself is hidden, the picture has to change. */
async function isSeen(element: Locator): Promise<boolean> {
  const before = await element.screenshot();
  const mark = await element.evaluateHandle((node) => node.querySelector('app-icon') ?? node);
  await mark.evaluate((node: HTMLElement) => (node.style.visibility = 'hidden'));
  const page = element.page();
  const { x, y, width, height } = (await element.boundingBox())!;
  const after = await page.screenshot({ clip: { x, y, width, height } });
  await mark.evaluate((node: HTMLElement) => (node.style.visibility = ''));
  return !before.equals(after);
}

test('with a contrast theme, icons, the chosen tab, switches and the edge of a calendar are seen', async ({
  app,
  backend,
}) => {
  await app.page.emulateMedia({ forcedColors: 'active' });
  await openVisit(app, backend);
  expect(await isSeen(app.button('Back'))).toBe(true);
  const background = (tab: string) => app.tab(tab).evaluate((node) => getComputedStyle(node).backgroundColor);
  expect(await background('TO DO')).not.toBe(await background('Add Note'));

  await app.button('Open calendar').first().click();
  const edge = () =>
    app.overlay.evaluate(
      ({ shadowRoot }) => getComputedStyle(shadowRoot!.querySelector('[part=content]')!).borderTopStyle,
    );
  await expect.poll(edge).toBe('solid');
  await app.page.keyboard.press('Escape');

  await app.open('SiteVisitListPage');
  expect(await isSeen(app.field('My Leads'))).toBe(true);
});

test("the header's arrow stands at the same place above a wide and a narrow screen", async ({
  app,
  backend,
}) => {
  const lead = await openVisit(app, backend);
  const place = await app.button('Back').boundingBox();
  await app.openLead('PlanSiteVisitPage', lead);
  expect(await app.button('Back').boundingBox()).toEqual(place);
});

test.describe('in the administrator build', () => {
  inAdminBuild();

  test("so are a site's colour code, and which card has the keyboard", async ({ app, backend, sites }) => {
    const { SITE_ID } = backend.addSite({ COLOR_CODE: 'RED' });
    await app.signInAsAdmin();
    await app.page.emulateMedia({ forcedColors: 'active' });
    await app.open('AllLeadsPage');
    const card = sites.card(SITE_ID);
    const red = await card.screenshot();
    await card.evaluate((node) => (node.dataset['tone'] = 'white'));
    const white = await card.screenshot();
    expect(white.equals(red)).toBe(false);
    await card.getByRole('button').first().press('Shift+Tab');
    await app.page.keyboard.press('Tab');
    expect(white.equals(await card.screenshot())).toBe(false);
  });
});

// The window at a zoom of 400%, and a phone on its side with its keyboard open.
for (const [width, height] of [
  [320, 256],
  [844, 190],
] as const)
  test(`a form can be read and filled in within ${width} × ${height}`, async ({ app, backend }) => {
    await app.page.setViewportSize({ width, height });
    await openVisit(app, backend);
    await app.field('Customer Age').scrollIntoViewIfNeeded();
    await expect(app.button('Back')).not.toBeInViewport();
    await expect(app.button('Save')).not.toBeInViewport();
    await app.button('Save').click();
    await app.expectToast('Data Saved Successfully.');
  });

test.describe('on a phone', () => {
  test.use({ platform: 'android', viewport: { width: 360, height: 568 } });

  test('a keyboard that closes and a phone that is turned leave a screen where it was', async ({
    app,
    backend,
  }) => {
    const resize = (width: number, height: number) => app.page.setViewportSize({ width, height });
    await openVisit(app, backend);
    await resize(360, 300);
    const age = app.field('Customer Age');
    await age.fill('44');
    await resize(360, 568);
    await expect(age).toBeInViewport();

    await app.open('NotificationListPage');
    await resize(568, 360);
    await app.button('Back').click();
    await app.expectScreen('SiteVisitDetailPage');
    await expect(age).toBeInViewport();
    await resize(360, 568);
    await expect(age).toBeInViewport();
  });

  test('on its side, each tab begins at its top, and is found again as it was left', async ({
    app,
    backend,
  }) => {
    await app.page.setViewportSize({ width: 568, height: 360 });
    await openVisit(app, backend);
    const age = app.field('Customer Age');
    await age.scrollIntoViewIfNeeded();
    await app.swipe('left');
    await expect(app.tab('Add Note')).toBeInViewport();
    await app.swipe('right');
    await expect(age).toBeInViewport();
  });
});

test('the calendar and the side menu have room in a low window', async ({ app, backend }) => {
  await app.page.setViewportSize({ width: 320, height: 256 });
  await openVisit(app, backend);
  const date = app.field('Store Visit Date');
  await expect(date).not.toHaveValue('');
  await app.button('Open calendar').nth(1).click();
  await expect(app.page.locator('app-calendar')).toBeVisible();
  expect((await app.page.locator('app-calendar').boundingBox())!.height).toBeGreaterThan(200);
  await app.button('Clear', app.overlay).click();
  await expect(date).toHaveValue('');

  await app.open('DashboardPage');
  await app.button('Menu').click();
  await app.button('Logout', app.menu).scrollIntoViewIfNeeded();
  await expect(app.menu.getByText('User ID')).not.toBeInViewport();
});

test('a side menu that goes on below its edge shows a shade there', async ({ app }) => {
  await app.page.setViewportSize({ width: 360, height: 640 });
  await app.signIn('DESIGNER');
  await app.button('Menu').click();
  const entries = app.menu.locator('.entries');
  await expect(entries).toBeInViewport();
  const edge = async () => {
    const { x, y, height } = (await entries.boundingBox())!;
    return app.page.screenshot({ clip: { x, y: y + height - 10, width: 6, height: 10 } });
  };
  const before = await edge();
  await entries.evaluate((node) => node.scrollTo(0, node.scrollHeight));
  expect(before.equals(await edge())).toBe(false);
});
