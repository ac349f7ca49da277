import { expect, type Locator } from '@playwright/test';
import type { App } from '../support/app.ts';
import { DesignCards } from '../support/design-cards.ts';
import { linkOpenedBy } from '../support/files.ts';
import { openLead } from './sale.ts';

async function expectPictureOpens(app: App, within: Locator): Promise<void> {
  await within.locator('app-document-tile').getByRole('button', { name: /^Open/ }).click();
  await expect(app.overlay.locator('img').first()).toHaveJSProperty('naturalWidth', 40);
  await app.button('Close', app.overlay).click();
  await expect(app.overlay).toHaveCount(0);
}

async function expectFilesOpen(app: App, buttons: Locator): Promise<void> {
  await expect(buttons.first()).toBeVisible();
  for (const button of await buttons.all())
    await expect(await app.page.request.get(await linkOpenedBy(button))).toBeOK();
}

async function openGroup(app: App, name: string): Promise<Locator> {
  await app.button(name).click();
  return app.screen.getByRole('region', { name, exact: true });
}

/** Checks that the site history of the closed kitchen has every stage, and all files from the way there. */
export async function lookBack(app: App, siteId: string): Promise<void> {
  await openLead(app, siteId, 'My Favourites');
  await app.tab('Site History').click();

  for (const name of ['Capture Reference Images', 'Site Measurement Images'])
    await expectPictureOpens(app, await openGroup(app, name));
  for (const name of [
    'KRF Document',
    'Site Readiness',
    'Packing List',
    'Misc Packing List',
    'Misc Documents',
  ])
    await expectFilesOpen(app, (await openGroup(app, name)).getByRole('button', { name: /^Download/ }));

  await app.button('Documents').click();
  await expect(new DesignCards(app).all).toHaveText([/Island kitchen/]);
  await app.tab('OL Document').click();
  await expectFilesOpen(app, app.screen.getByRole('button', { name: /^Open/ }));
  await app.button('Back').click();

  await app.button('Site Closure Images').click();
  await app.expectScreen('ClosureImagesPage');
  for (const tab of ['INSIDE', 'OUTSIDE', 'WARRANTY CARD']) {
    await app.tab(tab).click();
    await app.idle();
    await expectPictureOpens(app, app.screen);
  }
  await app.button('Back').click();
  await app.button('Site Closure Documents').click();
  await app.expectScreen('ClosureDocumentsPage');
  await expectFilesOpen(app, app.screen.getByRole('button', { name: /^Open/ }));
  await app.button('Back').click();

  await app.tab('HISTORY').click();
  await expect(app.screen.getByRole('heading', { level: 2 })).toHaveText([
    'Site Visit',
    'Design',
    'Book Kitchen',
    'DNO',
    'Ho Tech Check',
    'Order Logging',
    'Manufacturing',
    'Dispatch',
    'Installation',
    'Site Closure',
  ]);
}
