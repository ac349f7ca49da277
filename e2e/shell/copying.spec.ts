import type { Locator } from '@playwright/test';
import { expect, inAdminBuild, test } from '../support/test.ts';

// The size of an office laptop with a touch screen.
test.use({ viewport: { width: 1366, height: 641 }, hasTouch: true });

/** Selects an element's text with the mouse. */
async function drawOver(element: Locator, text: string): Promise<void> {
  await element.scrollIntoViewIfNeeded();
  const { left, right, y } = await element.evaluate((node) => {
    const range = document.createRange();
    range.selectNodeContents(node);
    const { left, right, top, bottom } = range.getBoundingClientRect();
    return { left, right, y: (top + bottom) / 2 };
  });
  const { mouse } = element.page();
  await mouse.move(left + 1, y);
  await mouse.down();
  await mouse.move(right, y, { steps: 8 });
  await mouse.up();
  expect(await element.evaluate(() => String(getSelection()))).toBe(text);
}

test('what somebody draws over in a row can be copied, and opens nothing', async ({ app, backend, list }) => {
  const { SITE_ID } = backend.addLead({ CURRENT_STAGE: 'DESIGN', CUSTOMER_NAME: 'Meena' });
  await app.signIn('DESIGNER');
  await app.open('DesignListPage');
  await drawOver(list.row(SITE_ID).getByText('Meena', { exact: true }), 'Meena');
  await drawOver(list.row(SITE_ID).getByRole('button', { name: SITE_ID }), SITE_ID);
  await app.idle();
  await app.expectScreen('DesignListPage');
  await list.row(SITE_ID).getByRole('button', { name: SITE_ID }).press('Enter');
  await app.expectScreen('DesignDetailPage');
});

test.describe("in a phone's browser", () => {
  test.use({ viewport: { width: 390, height: 844 } });

  test("so can a card's values", async ({ app, backend, list }) => {
    const { SITE_ID } = backend.addLead({ CURRENT_STAGE: 'DESIGN' });
    await app.signIn('DESIGNER');
    await app.open('DesignListPage');
    const value = list.row(SITE_ID).getByText(SITE_ID);
    await drawOver(value, SITE_ID);
    await app.idle();
    await app.expectScreen('DesignListPage');
    await value.click();
    await app.expectScreen('DesignDetailPage');
  });
});

test('a click that slips from one line of a text to the next opens its row', async ({
  app,
  backend,
  list,
}) => {
  const SQ_NAME = 'Meena Kumari Venkatesan-Modular Kitchen in the second flat';
  const { SITE_ID } = backend.addLead({ CURRENT_STAGE: 'DESIGN', SQ_NAME });
  await app.signIn('DESIGNER');
  await app.page.setViewportSize({ width: 900, height: 641 });
  await app.open('DesignListPage');
  const { x, y } = await list
    .row(SITE_ID)
    .getByText(SQ_NAME)
    .evaluate((cell) => {
      const range = document.createRange();
      range.selectNodeContents(cell);
      const { left, bottom } = range.getClientRects()[0] ?? new DOMRect();
      return { x: left + 30, y: bottom };
    });
  await app.page.mouse.move(x, y);
  await app.page.mouse.down();
  await app.page.mouse.move(x, y + 4);
  expect(await app.page.evaluate(() => String(getSelection()))).toMatch(/.{9}/);
  await app.page.mouse.up();
  await app.expectScreen('DesignDetailPage');
});

test('a click of a mouse that is still moving opens its row', async ({ app, backend, list }) => {
  const { SITE_ID } = backend.addLead({ CURRENT_STAGE: 'DESIGN', CUSTOMER_NAME: 'Meena' });
  await app.signIn('DESIGNER');
  await app.open('DesignListPage');
  const { x, y, height } = (await list.row(SITE_ID).getByRole('button', { name: SITE_ID }).boundingBox())!;
  await app.page.mouse.move(x + 2, y + height / 2);
  await app.page.mouse.down();
  await app.page.mouse.move(x + 14, y + height / 2);
  expect(await app.page.evaluate(() => String(getSelection()))).not.toBe('');
  await app.page.mouse.up();
  await app.expectScreen('DesignDetailPage');
});

test("so can a value at the left edge, which doesn't pull the menu out", async ({ app, backend }) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'DESIGN' });
  await app.signIn('DESIGNER');
  await app.openLead('DesignDetailPage', lead);
  await app.tab('View Details').click();
  await drawOver(app.screen.getByRole('definition').getByText(lead.SITE_ID), lead.SITE_ID);
  await expect(app.menu).toBeHidden();
});

test.describe('in the administrator build', () => {
  inAdminBuild();
  // With a touch screen, this browser reports the finger as the main pointer, not the mouse.
  test.use({ hasTouch: false });

  test("a card's values can be copied, and a click on them opens its site", async ({
    app,
    backend,
    sites,
  }) => {
    const { SITE_ID } = backend.addLead({ CURRENT_STAGE: 'DESIGN' });
    await app.signInAsAdmin();
    await app.open('DesignPage');
    const value = sites.card(SITE_ID).getByText(SITE_ID, { exact: true });
    await drawOver(value, SITE_ID);
    await app.idle();
    await app.expectScreen('DesignPage');
    await value.click();
    await app.expectScreen('DesigndetailviewPage');
  });

  test('a mouse that slides off an icon opens nothing', async ({ app, backend, sites }) => {
    const { SITE_ID } = backend.addLead({ CURRENT_STAGE: 'DESIGN' });
    await app.signInAsAdmin();
    await app.open('DesignPage');
    const icon = app.button('More', sites.card(SITE_ID));
    await icon.hover();
    await app.page.mouse.down();
    await sites.card(SITE_ID).getByText(SITE_ID, { exact: true }).hover();
    await app.page.mouse.up();
    await app.idle();
    await app.expectScreen('DesignPage');
    await sites.open(SITE_ID);
    await app.expectScreen('DesigndetailviewPage');
  });
});
