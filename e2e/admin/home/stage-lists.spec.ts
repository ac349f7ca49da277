import { seedQueries } from '../../../backend/areas/queries/seed.ts';
import { day } from '../../../backend/dates.ts';
import type { Stage } from '../../../src/services/records/leads/lead.ts';
import { expect, inAdminBuild, inBothForms, test } from '../../support/test.ts';

inAdminBuild();

const NEW_QUERY = [{ text: 'Which hob?', from: 'DNO', to: 'DESIGNER', isNew: true }];

inBothForms(() => {
  test('the home list is searched and sorted, and a card acts on its own lead', async ({
    app,
    backend,
    sites,
  }) => {
    const first = backend.addSite({ CUSTOMER_NAME: 'Aabha Listwala', COLOR_CODE: 'RED' });
    const last = backend.addSite({ CUSTOMER_NAME: 'Zubin Listwala', MOBILE_NUMBER_PRIMARY: '9822045671' });
    const held = backend.addSite({ CUSTOMER_NAME: 'Held Listwala', OWNER_GROUP: 'DC' });
    await app.signInAsAdmin();
    await app.pressBack();
    await expect(sites.cards.first()).toContainText(last.SITE_ID);
    await expect(sites.card(held.SITE_ID)).toHaveCount(0);
    await expect(sites.card(first.SITE_ID)).toHaveAttribute('data-tone', 'red');

    await sites.search('+91 98220 45671');
    await expect(sites.cards).toContainText(['Zubin']);
    await sites.sortBy('Name');
    await sites.search('LISTWALA');
    await expect(sites.cards).toContainText(['Aabha', 'Zubin']);
    await expect(sites.cards).toHaveCount(2);

    await sites.moveToLost(first.SITE_ID, 'Budget too high');
    await app.answer('Lead moved to lost successfully !', 'OK');
    expect((await backend.lastSent('UPDATE_SITE')).body).toMatchObject({
      SITE_ID: first.SITE_ID,
      AGENT_CODE: 'DL002',
      LAST_UPDATE_ACTIVITY: 'LOST_STATUS_UPDATE',
      LAST_UPDATED_BY: 'P1010',
      STATUS: 'LOST',
      LOST_REASON: 'Budget too high',
      REMARKS: '',
    });
    await expect(sites.searchBox).toHaveValue('LISTWALA');
    await expect(sites.cards).toHaveCount(1);

    await app.button('Lead actions').click();
    await app.button('View All Leads').click();
    await app.expectScreen('AllLeadsPage');
    await expect(sites.card(last.SITE_ID)).toBeVisible();
    expect(await sites.cards.count(), 'cards drawn of some two hundred').toBeLessThan(80);
    await app.settle();
    await app.pressBack();
    await app.expectScreen('LeadcapturePage');
    await sites.open(last.SITE_ID);
    await app.expectScreen('LeadcapturedetailPage');
    await app.idle();
    await app.pressBack();
    await expect(sites.searchBox).toHaveValue('LISTWALA');
  });
});

test('the lost dialog keeps its entries until the loss is stored', async ({ app, backend, sites }) => {
  const site = backend.addSite();
  await app.signInAsAdmin();
  const dialog = await sites.offerLost(site.SITE_ID);
  const ok = app.button('Ok', dialog);
  await ok.click();
  await app.answer('Lost reason is mandatory', 'OK');
  await dialog.getByRole('combobox').selectOption('Others');
  await ok.click();
  await app.answer('Remarks is mandatory', 'OK');
  expect(backend.sent('UPDATE_SITE')).toEqual([]);

  await app.field('Remarks', dialog).fill('Moved abroad');
  backend.refuseNext('UPDATE_SITE', 'The site is locked');
  await ok.click();
  await app.answer(/Site updation failed !.*The site is locked/, 'OK');
  await expect(app.field('Remarks', dialog)).toHaveValue('Moved abroad');

  // The reply comes after the dialog was left, and the list can't be read again.
  const release = backend.holdNext('UPDATE_SITE');
  backend.failNext('getTop100Site');
  await ok.click();
  await backend.lastSent('UPDATE_SITE', 2);
  await app.pressBack();
  await app.leaveUnsent(() => app.button('Close', dialog).click());
  await expect(dialog).toHaveCount(0);
  release();
  await app.answer('Site fetching failed !', 'OK');
  await app.answer('Lead moved to lost successfully !', 'OK');
  await expect(sites.card(site.SITE_ID)).toHaveCount(0);
  expect(backend.lead(site.SITE_ID)).toMatchObject({ STATUS: 'LOST', REMARKS: 'Moved abroad' });
});

test('a loss keeps a step that was stored while its dialog was open', async ({ app, backend, sites }) => {
  const site = backend.addSite();
  await app.signInAsAdmin();
  await app.open('FollowUpDatePage', { param1: site, param2: 'LeadcapturedetailPage' });
  const release = backend.holdNext('UPDATE_SITE');
  await app.pickDate('Date', day(9));
  await app.button('Submit').click();
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await app.leaveUnsent();
  await app.expectScreen('LeadcapturePage');

  const dialog = await sites.offerLost(site.SITE_ID);
  await dialog.getByRole('combobox').selectOption({ index: 1 });
  release();
  await app.idle();
  await app.button('Ok', dialog).click();
  expect((await backend.lastSent('UPDATE_SITE', 2)).body).toMatchObject({
    STATUS: 'LOST',
    FOLLOWUP_DATE: backend.sent('UPDATE_SITE')[0]?.body['FOLLOWUP_DATE'],
  });
});

test('a failed count shows no list, and only the latest load counts', async ({ app, backend, sites }) => {
  const site = backend.addSite({ CURRENT_STAGE: 'DESIGN' });
  await app.signInAsAdmin();
  backend.refuseNext('getNotificationCount', 'Not now');
  await app.open('DesignPage');
  await app.answer(/Notification fetching failed !.*Not now/, 'OK');
  await app.idle();
  await expect(sites.card(site.SITE_ID)).toHaveCount(0);

  const { promise: late, resolve: release } = Promise.withResolvers<void>();
  backend.traffic.interceptNext('getSiteStatus', () =>
    late.then(() => Response.json({ RESPONSE_MESSAGE: 'OK', USER_DATA: [] })),
  );
  await app.button('Try again').click();
  await backend.lastSent('getSiteStatus', 2);
  await app.pressBack();
  await app.screen.locator('ion-refresher').dispatchEvent('ionRefresh');
  await expect(sites.card(site.SITE_ID)).toBeVisible();
  release();
  await app.idle();
  await expect(sites.card(site.SITE_ID)).toBeVisible();
});

const HOME = 'Do you want to go to Home ?';

// prettier-ignore
const LISTS: [list: string, stage: Stage, detail: string, icons: string, onGrey: string, home?: string][] = [
  ['SiteVisitSitesPage', 'SITE_VISIT', 'SitevisitdetailPage', 'More,New queries,Call', 'no card', 'NotificationPage'],
  ['DesignPage', 'DESIGN', 'DesigndetailviewPage', 'More,Queries (new),Call', 'queries', 'LeadcapturePage'],
  ['BookkitchenPage', 'BOOK_KITCHEN', 'BookkitchendetailPage', 'More,Queries (new),Call', 'Techcheck or Order', 'LeadcapturePage'],
  ['DnoSitesPage', 'D&O_APPROVAL', 'DnoSiteDetailPage', 'Queries (new),Call', 'with D&O Team', 'LeadcapturePage'],
  ['OlSitesPage', 'ORDER_LOGGING', 'OlSiteDetailPage', 'Queries (new),Call', 'with Order Logging Team', 'LeadcapturePage'],
  ['ManufacturePage', 'ORDER_LOG', 'ManufacturedetailPage', 'More,New queries,Call', 'no card', 'NotificationPage'],
  ['DispatchPage', 'DISPATCH', 'DispatchdetailviewPage', 'More,Queries (new),Call', 'queries'],
  ['InstallationPage', 'INSTALLATION', 'InstallationdetailPage', 'More,Queries (new),Call', 'queries', 'NotificationPage'],
  ['SiteclosurePage', 'SITE_CLOSURE', 'SiteclosureformPage', 'More,Queries (new),Call', 'queries', 'NotificationPage'],
  ['MiscorderingPage', 'DESIGN', 'MiscorderingdetailPage', 'More,Queries,Call', 'queries', 'NotificationPage'],
  ['ServicesPage', 'IN_SERVICE', 'ServicesandfeedbackPage', 'More,Queries,Call', 'queries', 'NotificationPage'],
];

test("each stage's list has its own cards, detail and way home", async ({ app, backend, sites }) => {
  test.slow();
  await app.signInAsAdmin({ DESIGNATION: 'DESIGNER' });
  for (const [list, CURRENT_STAGE, detail, icons, onGrey, home] of LISTS) {
    await test.step(list, async () => {
      const own = backend.addSite({ CURRENT_STAGE });
      const held = backend.addSite({ CURRENT_STAGE, OWNER: 'TC', OWNER_GROUP: 'TC' });
      seedQueries(backend.store, own, NEW_QUERY);
      await app.open(list);
      await expect(sites.card(own.SITE_ID)).toBeVisible();
      const marks = sites.card(own.SITE_ID).locator('[aria-label]');
      expect(await marks.evaluateAll((all) => all.map((mark) => mark.ariaLabel).join())).toBe(icons);

      if (onGrey === 'no card') await expect(sites.card(held.SITE_ID)).toHaveCount(0);
      else await sites.act(held.SITE_ID, 'Queries');
      if (onGrey === 'queries') {
        await app.expectScreen('QueriesPage', {
          param1: expect.objectContaining({ SITE_ID: held.SITE_ID }),
          param2: list,
        });
        await app.idle();
        await app.button('Back').click();
      } else if (onGrey !== 'no card') await app.answer(onGrey, 'OK');

      await app.expectScreen(list);
      await app.idle();
      await app.pressBack();
      await app.answer(home ? HOME : 'Do you really want to log off ?', home ? 'YES' : 'NO');
      if (home) {
        await app.expectScreen(home);
        await app.open(list);
      }
      await sites.open(own.SITE_ID);
      await app.expectScreen(detail);
      await app.idle();
    });
  }
});

test('the D&O list draws by designation, and the services list keeps its search', async ({
  app,
  backend,
  sites,
}) => {
  const site = backend.addSite({
    CURRENT_STAGE: 'D&O_APPROVAL',
    OWNER: 'D&O',
    OWNER_GROUP: 'D&O',
    COLOR_CODE: 'GREEN',
  });
  const served = backend.addSite({ CURRENT_STAGE: 'IN_SERVICE', CUSTOMER_NAME: 'Asha Sevak' });
  const lost = backend.addSite({ CURRENT_STAGE: 'IN_SERVICE', CUSTOMER_NAME: 'Ravi Sevak' });
  await app.signInAsAdmin();
  await app.open('DnoSitesPage');
  await expect(app.screen).toContainText('Only designers and the D&O team see the sites of this stage.');
  await app.store({ DESIGNATION: 'DNO' });
  await expect(sites.card(site.SITE_ID)).toHaveAttribute('data-tone', 'green');

  await app.open('ServicesPage');
  await sites.search('sevak');
  await sites.moveToLost(lost.SITE_ID, 'Not reachable');
  await app.answer('Site updated successfully !', 'OK');
  await app.idle();
  await expect(sites.cards).toHaveText([new RegExp(served.SITE_ID)]);
  expect(backend.lead(lost.SITE_ID)).toMatchObject({ STATUS: 'LOST', CURRENT_STAGE: 'IN_SERVICE' });
});
