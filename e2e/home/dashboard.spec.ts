import { ok } from '../../backend/area.ts';
import { sendPush } from '../../backend/areas/home/notifications.ts';
import { PASSWORD } from '../../backend/seed/users.ts';
import { storedTexts } from '../support/storage.ts';
import { expect, inBothForms, test } from '../support/test.ts';

const SEARCH = 'get_dashboard_search';

for (const [designation, operation, headings, counters] of [
  ['DESIGNER', 'zivav_dashboard', ['Ongoing Sites', 'Goals', 'Sites In Stages'], 11],
  ['OLD_ZAZA_DESIGNER', 'zivav_dashboard', ['Ongoing Sites', 'Goals'], 5],
  ['SUPERVISOR', 'supervisor_dashboard', ['Take Action', "Your KPI's", 'Sites In Stages'], 12],
  ['DNO', 'dno_dashboard', ['Ongoing Sites', 'Goals', 'Sites In Stages'], 16],
] as const) {
  test(`each counter of a ${designation} equals the list that it opens`, async ({ app, backend }) => {
    test.slow();
    await app.signIn(designation);
    await expect(app.screen.getByRole('heading', { level: 2 })).toHaveText(headings);
    await expect(app.button('Create Lead')).toHaveCount(Number(designation.endsWith('DESIGNER')));
    const userId = backend.user(designation).USERNAME;
    expect((await backend.lastSent(operation)).query).toEqual({ userId, dealerCode: 'DL001' });

    const cards = app.screen.locator('app-card-set').getByRole('button');
    await expect(cards).toHaveCount(counters);
    for (const card of await cards.all()) {
      const [, count] = /(\d+)\)?\s*$/.exec(await card.innerText()) ?? [];
      await card.click();
      const pages = app.screen.getByRole('navigation', { name: 'Pages' });
      if (count === '0') await expect(app.screen).toContainText('No Data Found');
      else await expect(pages.locator('p')).toHaveText(new RegExp(` of ${count}$`));
      await app.settle();
      await app.pressBack();
      await app.expectScreen('DashboardPage');
      await app.settle();
    }
  });
}

test('the figures follow a change, and outlast a failed reload', async ({ app, backend }) => {
  await app.signIn('SUPERVISOR');
  const dispatched = backend.store.leads.filter(
    (lead) => lead.CURRENT_STAGE === 'DISPATCH' && lead.AGENT_CODE === 'DL001',
  ).length;
  await expect(app.button(`Dispatched (${dispatched})`)).toBeVisible();

  await app.button('Notifications').click();
  await app.expectScreen('NotificationListPage');
  backend.addLead({ CURRENT_STAGE: 'DISPATCH' });
  await app.button('Back').click();
  await expect(app.button(`Dispatched (${dispatched + 1})`)).toBeVisible();

  await app.open('NotificationListPage');
  backend.refuseNext('supervisor_dashboard', 'Busy');
  await app.button('Back').click();
  await expect(app.screen).toContainText('These figures may be out of date');
  await expect(app.button(`Dispatched (${dispatched + 1})`)).toBeVisible();
  await app.button('Try again').click();
  await expect(app.screen).not.toContainText('out of date');
});

test('a first load that fails says nothing, and can be tried again', async ({ app, backend, list }) => {
  backend.failNext('zivav_dashboard', 'Busy');
  backend.answerNext(
    'zivav_dashboard',
    ok({ ongoingSite_Count: {}, site_in_Stages_Count: null, YTD_Goals_Count: [] }),
  );
  // The service counts no leads as null.
  backend.answerNext('zivav_dashboard', ok({ ongoingSite_Count: { Hot_Count: null } }));
  await app.signIn('DESIGNER');
  await expect(app.button('Try again')).toBeVisible();
  await expect(list.searchBox).toHaveCount(0);
  await expect(app.page.getByText('Busy')).toHaveCount(0);

  await app.button('Try again').click();
  await backend.lastSent('zivav_dashboard', 2);
  await app.settle();
  await app.button('Try again').click();
  await expect(app.button('Hot Leads 0')).toBeVisible();
});

test('an administrator gets the search alone', async ({ app, backend, list }) => {
  const lead = backend.addLead({ AGENT_CODE: 'DL002' });
  await app.signIn('ADMIN');
  await app.openFromMenu('Dashboard');
  await app.expectScreen('DashboardPage');
  await expect(app.screen.getByRole('heading', { level: 2 })).toHaveCount(0);
  await expect(app.button('Create Lead')).toHaveCount(0);

  await list.search(lead.SITE_ID);
  await expect(list.rows).toHaveCount(1);
  expect(['zivav', 'supervisor', 'dno'].flatMap((set) => backend.sent(`${set}_dashboard`))).toEqual([]);
});

test('the search needs three characters, and its end brings the cards back', async ({
  app,
  backend,
  list,
}) => {
  const lead = backend.addLead({ CUSTOMER_NAME: 'Mehra & Sons', CUST_ID: '9000011111' });
  await app.signIn('DESIGNER');

  await list.searchBox.fill(' Me ');
  await list.searchBox.press('Enter');
  await app.expectToast('Please enter atleast 3 characters to search.!');
  await expect(app.button('Search')).toBeDisabled();
  expect(backend.sent(SEARCH)).toEqual([]);

  for (const text of [' mehra & ', '9000011111', lead.SITE_ID]) {
    await list.searchBox.fill('nobody');
    await list.searchBox.press('Enter');
    await expect(app.screen).toContainText('No Data Found');
    await list.search(text);
    await expect(list.rows).toHaveText([/Mehra & Sons/]);
  }
  await expect(app.button('Create Lead')).toHaveCount(0);

  backend.refuseNext(SEARCH, 'No record found');
  await list.search('mehra');
  await expect(app.screen).toContainText('No Data Found');

  backend.failNext(SEARCH, 'Search is down');
  await list.search('mehra');
  await app.expectToast('Search is down');
  await expect(list.rows).toHaveCount(0);
  await expect(app.screen).not.toContainText(/No Data Found|Hot Leads/);

  await list.searchBox.fill(' ');
  await expect(app.screen).toContainText('Hot Leads');
});

inBothForms((isPhone) => {
  test('a designer opens a result, comes back to it, and loses another', async ({ app, backend, list }) => {
    const early = backend.addLead({ CUSTOMER_NAME: 'Zubin Early', CURRENT_STAGE: 'DESIGN' });
    const late = backend.addLead({ CUSTOMER_NAME: 'Zubin Late', CURRENT_STAGE: 'DISPATCH' });
    const closed = backend.addLead({ CUSTOMER_NAME: 'Zubin Closed', CURRENT_STAGE: 'CLOSED' });
    await app.signIn('DESIGNER');
    await list.search('zubin');
    await expect(list.row(late.SITE_ID)).toContainText('Dispatch');
    await expect(app.button('Chat', list.row(late.SITE_ID))).toHaveCount(Number(isPhone));
    for (const { SITE_ID } of [late, closed])
      await expect(app.button('Move to lost', list.row(SITE_ID))).toHaveCount(0);

    await list.open(late.SITE_ID);
    await app.expectScreen('DispatchDetailPage');
    await app.button('Back').click();
    await expect(list.rows).toHaveCount(3);

    await list.act(early.SITE_ID, 'Move to lost');
    await app.field('Select Reason', app.overlay).selectOption('Project postponed');
    await app.field('Remarks', app.overlay).fill('Next year');
    await app.button('Submit', app.overlay).click();
    await expect(list.rows).toHaveText([/Zubin Closed/, /Zubin Late/]);
  });
});

test('a message that launched the app opens its lead once, even if it stays unread', async ({
  app,
  backend,
}) => {
  const { SITE_ID, AGENT_CODE, CURRENT_STAGE } = backend.addLead({ CURRENT_STAGE: 'IN_SERVICE' });
  const data = { SITE_ID, AGENT_CODE, CURRENT_STAGE, NOTIFICATION_ID: '77' };
  const stored = async () => (await storedTexts(app.page)).join();
  await app.start();
  await expect.poll(() => sendPush(backend.store, { data, coldstart: true })).toBe(1);
  await expect.poll(stored).toContain('NOTIFICATION_ID');

  backend.failNext('notification_readed', 'Not marked');
  await app.submitLogin('P1001', PASSWORD);
  // While the app runs, a message about this stage opens the default view instead.
  await app.expectScreen('ServiceDetailPage');
  expect((await backend.lastSent('notification_readed')).query).toEqual({ notificationId: '77' });
  await expect.poll(stored).not.toContain('NOTIFICATION_ID');

  await app.button('Back').click();
  await expect(app.screen).toContainText('Hot Leads');
});
