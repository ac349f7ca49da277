import { seedNotification } from '../../../backend/areas/admin/sites/seed.ts';
import { expect, inAdminBuild, inBothForms, test } from '../../support/test.ts';

inAdminBuild();

inBothForms(() => {
  test('"Others" marks its rows, and a "Focused" card opens its list on the site', async ({
    app,
    backend,
    sites,
  }) => {
    const site = backend.addSite({ CURRENT_STAGE: 'DISPATCH' });
    const neighbour = backend.addSite({ CURRENT_STAGE: 'DISPATCH' });
    const focused = seedNotification(backend.store, site);
    const other = seedNotification(backend.store, site, 'SUPERVISOR', { NOTIFICATION_TYPE: 'Others' });
    await app.signInAsAdmin();
    await app.open('NotificationPage');
    await app.idle();
    const card = app.screen.getByRole('article').filter({ hasText: site.SITE_ID });

    await app.tab('Others').click();
    await expect(card).not.toContainText('Unread');
    await expect(card.getByRole('button')).toHaveCount(0);
    expect([other.NOTIFICATION_VIEWED, focused.NOTIFICATION_VIEWED]).toEqual(['READ', 'UNREAD']);

    await app.open('SiteSearchPage');
    await app.page.evaluate('zivavNavigation.pop()');
    await expect(app.tab('Focused')).toHaveAttribute('aria-selected', 'true');
    await expect(card).toContainText('Unread');
    await sites.followNotification(site.SITE_ID);
    await app.expectScreen('DispatchPage');
    await expect(sites.card(site.SITE_ID)).toContainText(`Dealer Code: ${site.AGENT_CODE}`);
    expect((await backend.lastSent('notificationUpdateForRead')).body).toEqual({
      NOTIFICATION_ID: Number(focused.NOTIFICATION_ID),
      NOTIFICATION_STATUS: 'Read',
      UPDATED_BY: 'P1010',
    });

    await sites.search(neighbour.SITE_ID);
    await expect(sites.card(neighbour.SITE_ID)).toBeVisible();
    await expect(sites.card(site.SITE_ID)).toHaveCount(0);
    await app.button('Search bar').click();
    await expect(sites.cards.nth(5)).toBeAttached();
  });
});

test('a notification leads to where its site is now', async ({ app, backend, sites }) => {
  const site = backend.addSite({ CURRENT_STAGE: 'DESIGN' });
  seedNotification(backend.store, site);
  const stored = backend.lead(site.SITE_ID)!;
  const open = async (now: Partial<typeof stored>) => {
    Object.assign(stored, now);
    await app.open('NotificationPage');
    await app.idle();
    await app.button(`Open ${site.SITE_ID}`).first().click();
  };
  await app.signInAsAdmin();
  await open({ CURRENT_STAGE: 'BOOK_KITCHEN' });
  await app.expectScreen('BookkitchenPage');
  await expect(sites.card(site.SITE_ID)).toBeVisible();
  await open({ CURRENT_STAGE: 'SITE_VISIT' });
  await app.expectScreen('SitevisitdetailPage');
  await open({ CURRENT_STAGE: 'CLOSED' });
  await app.expectToast('This site has moved on to "Closed".');
  await open({ CURRENT_STAGE: 'DESIGN', STATUS: 'LOST' });
  await app.expectToast('This site has been lost.');
});

test('a notification finds a lead that the home list is too long for', async ({ app, backend, sites }) => {
  const lead = backend.store.leads.findLast(
    ({ CURRENT_STAGE, STATUS }) => CURRENT_STAGE === 'LEAD_CREATION' && STATUS !== 'LOST',
  )!;
  seedNotification(backend.store, lead);
  await app.signInAsAdmin();
  await app.idle();
  await sites.search(lead.SITE_ID);
  await expect(app.screen).toContainText('No Data Found');
  await app.open('NotificationPage');
  await sites.followNotification(lead.SITE_ID);
  await app.expectScreen('LeadcapturePage');
  await expect(sites.card(lead.SITE_ID)).toBeVisible();
});

test('a failed load is told, and a failed read mark stops nothing', async ({ app, backend, sites }) => {
  const site = backend.addSite({ CURRENT_STAGE: 'INSTALLATION' });
  seedNotification(backend.store, site);
  await app.signInAsAdmin();
  backend.failNext('getNotification');
  await app.open('NotificationPage');
  await app.answer('Notification fetching failed !', 'OK');
  expect(backend.sent('getNotification')).toHaveLength(1);

  await app.button('Try again').click();
  backend.failNext('notificationUpdateForRead');
  await sites.followNotification(site.SITE_ID);
  await app.expectScreen('InstallationPage');
  await expect(app.dialog).toHaveCount(0);
});

test('what was tapped and then given up with Back opens no more', async ({ app, backend }) => {
  const site = backend.addSite({ CURRENT_STAGE: 'DESIGN' });
  seedNotification(backend.store, site);
  await app.signInAsAdmin();
  await app.open('NotificationPage');
  await app.idle();
  const tap = () => app.button(`Open ${site.SITE_ID}`).first().click();
  const answer = backend.holdNext('getSite');
  await tap();
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await expect(app.loader).toBeHidden();
  answer();
  await app.idle();
  await app.expectScreen('NotificationPage');
  await tap();
  await app.expectScreen('DesignPage');
});
