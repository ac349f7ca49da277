import { day, moment } from '../../../backend/dates.ts';
import type { Stage } from '../../../src/services/records/leads/lead.ts';
import type { Backend } from '../../support/backend.ts';
import { expect, inBothForms, test } from '../../support/test.ts';

const LIST = 'get_sitestatus';

/** Replaces all leads by these, in this order. The first is the newest. */
function onlyLeads(backend: Backend, CURRENT_STAGE: Stage, names: string[]) {
  const leads = names
    .map((CUSTOMER_NAME, age) => ({ CURRENT_STAGE, CUSTOMER_NAME, CREATION_DATE: moment(-age) }))
    .reverse()
    .map((fields) => backend.addLead(fields));
  backend.store.leads.length = leads.length;
  return leads.reverse();
}

const clients = (count: number) => Array.from({ length: count }, (_, index) => `Client ${1001 + index}`);
const containing = (...names: string[]) => names.map((name) => new RegExp(name));
const offsets = (backend: Backend) => backend.sent(LIST).map(({ body }) => body.OFFSET);

inBothForms((isPhone) => {
  test('tab and switch narrow the list, and outlast a visit to another screen', async ({
    app,
    backend,
    list,
  }) => {
    const late = { CURRENT_STAGE: 'DESIGN', TARGET_SLA_DATE: day(-1) } as const;
    const mine = backend.addLead(late);
    const colleagues = backend.addLead({ ...late, CREATED_BY: 'P1019' });
    const inTime = backend.addLead({ CURRENT_STAGE: 'DESIGN' });
    await app.signIn('DESIGNER');
    await app.open('DesignListPage');
    await expect(list.row(inTime.SITE_ID)).toBeVisible();

    await app.tab('OverDue').click();
    await expect(list.rows.first()).toContainText(mine.SITE_ID);
    await app.screen.getByRole('switch').click();
    await expect(list.rows.first()).toContainText(colleagues.SITE_ID);

    await list.search(mine.SITE_ID);
    await expect(list.rows).toHaveCount(1);
    expect((await backend.lastSent('search')).query.targetLead).toBe('overdue');
    await app.button('Notifications').click();
    await app.expectScreen('NotificationListPage');
    await app.button('Back').click();
    await expect(list.rows.first()).toContainText(colleagues.SITE_ID);
    await expect(list.searchBox).toHaveValue('');
    expect((await backend.lastSent(LIST)).body).toMatchObject({ TARGET_LEAD: 'OVERDUE', MY_LEADS: 'OFF' });
  });

  test('the sort popover orders the loaded rows', async ({ app, backend, list }) => {
    onlyLeads(backend, 'DISPATCH', ['Meena', 'Zoya', 'anil']);
    await app.signIn('SUPERVISOR');
    await app.open('DispatchListPage');

    await list.sortBy('Name');
    await expect(list.rows).toHaveText(containing('anil', 'Meena', 'Zoya'));
    await list.sortBy('Creation Date');
    await expect(list.rows).toHaveText(containing('Meena', 'Zoya', 'anil'));
  });

  test('several hundred leads can be paged through to the end', async ({ app, backend, list }) => {
    onlyLeads(backend, 'DISPATCH', clients(320));
    await app.signIn('SUPERVISOR');
    await app.open('DispatchListPage');

    for (let shown = 50; shown < 320; shown += 50) {
      if (isPhone) await list.expectLength(shown);
      else await expect(list.rows.last()).toContainText(`Client ${1000 + shown}`);
      await list.nextPage();
    }
    await list.expectLength(isPhone ? 320 : 20);
    await list.scrollToEnd();
    await expect(list.rows.last()).toContainText('Client 1320');
    expect(await list.rows.count(), 'rows in the page').toBeLessThan(40);
    if (isPhone) {
      await expect(app.screen).toContainText('No More Data Available...');
    } else {
      await expect(app.button('Next page')).toBeDisabled();
    }
    expect(offsets(backend)).toEqual([0, 50, 100, 150, 200, 250, 300, ...(isPhone ? [350] : [])]);
  });

  test('the service list searches the rows that it has loaded', async ({ app, backend, list }) => {
    const [, second] = onlyLeads(backend, 'IN_SERVICE', clients(60));
    await app.signIn('SUPERVISOR');
    await app.open('ServiceListPage');
    await expect(list.rows).toHaveCount(50);
    await expect(app.tab('All')).toHaveCount(0);
    await app.swipe('left');

    await list.search(second!.CRM_LEAD_NUMBER.toLowerCase());
    await expect(list.rows).toHaveText(containing('Client 1002'));
    await list.search('CLIENT 1055');
    await expect(app.screen).toContainText('No Data Found');

    await app.button(isPhone ? 'Load more' : 'Next page').click();
    await expect(app.screen).not.toContainText('No Data Found');
    await expect(list.rows).toHaveText(containing('Client 1055'));
    expect(offsets(backend).slice(0, 2)).toEqual([0, 50]);
    expect(backend.sent('search')).toEqual([]);
  });

  for (const first of ['search', 'page'])
    test(`a ${first} that answers first leaves a search and the next page in agreement`, async ({
      app,
      backend,
      list,
    }) => {
      const { SITE_ID } = onlyLeads(backend, 'DISPATCH', clients(120))[109]!;
      await app.signIn('SUPERVISOR');
      await app.open('DispatchListPage');
      const releases = [backend.holdNext('search')];
      await list.search('client 1110');
      await backend.lastSent('search');
      await app.pressBack();
      releases.push(backend.holdNext(LIST));
      await list.nextPage();
      await backend.lastSent(LIST, 2);
      for (const release of first === 'search' ? releases : releases.reverse()) {
        const answered = app.page.waitForResponse(/search|get_sitestatus/);
        release();
        await answered;
      }
      await app.idle();
      await expect(list.rows).toHaveText(containing('Client 1110'));

      await list.act(SITE_ID, 'Add to favourites');
      await expect(app.button('Remove from favourites', list.row(SITE_ID))).toBeVisible();
      await app.idle();
      await expect(list.rows).toHaveText(containing('Client 1110'));
    });

  test('nothing is said to be missing while the search for it hangs', async ({ app, backend, list }) => {
    onlyLeads(backend, 'DISPATCH', clients(120));
    await app.signIn('SUPERVISOR');
    await app.open('DispatchListPage');
    const release = backend.holdNext('search');
    await list.search('client 1110');
    await backend.lastSent('search');
    await app.pressBack();
    await list.nextPage();
    await backend.lastSent(LIST, 2);
    await app.settle();
    await expect(list.rows.first()).toBeVisible();
    release();
    await expect(list.rows).toHaveText(containing('Client 1110'));
  });

  test('a search that fails shows no other leads, also when a heart has had it made again', async ({
    app,
    backend,
    list,
  }) => {
    const [first] = onlyLeads(backend, 'DISPATCH', clients(60));
    await app.signIn('SUPERVISOR');
    await app.open('DispatchListPage');
    const release = backend.holdNext('search');
    await list.search('client 1055');
    await backend.lastSent('search');
    await app.pressBack();
    backend.failNext('search', 'The service is busy');
    await list.act(first!.SITE_ID, 'Add to favourites');
    await backend.lastSent('search', 2);
    release();
    await expect(app.button('Try again')).toBeVisible();
    await expect(list.rows).toHaveCount(0);
  });

  test('a list that failed says so, and loads at the next try', async ({ app, backend, list }) => {
    await app.signIn('SUPERVISOR');
    backend.failNext(LIST, 'The service is busy');
    await app.open('DispatchListPage');
    await app.expectToast('The service is busy');
    await expect(app.screen).not.toContainText('No Data Found');
    await app.button('Try again').click();
    await expect(list.rows.first()).toBeVisible();
  });
});

test('Enter searches from three characters on', async ({ app, backend, list }) => {
  await app.signIn('DNO');
  await app.open('DnoApprovalListPage');

  await list.searchBox.fill(' ab ');
  await expect(app.button('Search')).toBeDisabled();
  await list.searchBox.press('Enter');
  await app.expectToast('Please enter atleast 3 characters to search.!');

  await list.searchBox.fill(' a&b ');
  await list.searchBox.press('Enter');
  await expect(app.screen).toContainText('No Data Found');
  expect(backend.sent('search').map(({ url }) => url.split('?')[1])).toEqual([
    'agentCode=DL001&userId=P1003&searchValue=a%26b&currentStage=D%26O_APPROVAL&targetLead=',
  ]);
});

test('beside the switch only the button searches', async ({ app, backend, list }) => {
  await app.signIn('DESIGNER');
  await app.open('DesignListPage');
  await list.searchBox.fill('by key');
  await list.searchBox.press('Enter');
  await list.search('by button');
  await expect(app.screen).toContainText('No Data Found');
  expect(backend.sent('search').map(({ query }) => query.searchValue)).toEqual(['by button']);
});

test('a search shows all its matches, and clearing it returns to the page', async ({
  app,
  backend,
  list,
}) => {
  onlyLeads(backend, 'DISPATCH', clients(120));
  await app.signIn('SUPERVISOR');
  await app.open('DispatchListPage');
  await app.button('Page 3').click();
  await expect(list.rows).toHaveCount(20);

  await list.search('client');
  await list.expectLength(120);
  await expect(app.button('Page 1')).toHaveCount(0);
  await list.searchBox.press('ControlOrMeta+a');
  await list.searchBox.press('Backspace');
  await expect(list.rows).toHaveCount(20);
  await expect(app.button('Page 3')).toHaveAttribute('aria-current', 'page');
});

test('the last page goes with its only lead', async ({ app, backend, list }) => {
  const { SITE_ID } = onlyLeads(backend, 'DESIGN', clients(51))[50]!;
  await app.signIn('DESIGNER');
  await app.open('DesignListPage');
  await app.button('Page 2').click();
  await list.moveToLost(SITE_ID, 'Duplicate lead', 'Entered twice');
  await expect(list.rows).toHaveCount(50);
  await expect(app.button('Page 1')).toHaveAttribute('aria-current', 'page');
});

for (const [screen, CURRENT_STAGE, searched] of [
  ['DispatchListPage', 'DISPATCH', 'search'],
  ['ServiceListPage', 'IN_SERVICE', LIST],
] as const)
  test(`${screen}: a search that failed is tried again with the text that stands in the box by then`, async ({
    app,
    backend,
    list,
  }) => {
    const [wanted, other] = [1, 2].map(() => backend.addLead({ CURRENT_STAGE }));
    await app.signIn('SUPERVISOR');
    backend.failNext(searched, 'The service is busy');
    await app.open(screen);
    await list.search(other!.SITE_ID);
    await expect(app.button('Try again')).toBeVisible();
    await list.searchBox.fill(wanted!.SITE_ID);
    await app.button('Try again').click();
    await expect(list.row(wanted!.SITE_ID)).toBeVisible();
    await expect(list.rows).toHaveCount(1);
  });

test('"Try again" searches for no fewer than three characters either', async ({ app, backend, list }) => {
  const { SITE_ID } = backend.addLead({ CURRENT_STAGE: 'DISPATCH' });
  await app.signIn('SUPERVISOR');
  backend.failNext('search', 'The service is busy');
  await app.open('DispatchListPage');
  await list.search(SITE_ID);
  await expect(app.button('Try again')).toBeVisible();
  await list.searchBox.fill(SITE_ID.slice(0, 2));
  await app.button('Try again').click();
  await expect(list.row(SITE_ID)).toBeVisible();
  expect((await backend.lastSent('search', 2)).query).toMatchObject({ searchValue: SITE_ID });
});

test('each column sorts up and down in turn, also across an empty result', async ({ app, backend, list }) => {
  onlyLeads(backend, 'LEAD_CREATION', ['Flat 10', 'Flat 11', 'flat 9']);
  await app.signIn('DESIGNER');
  await app.open('LeadCaptureListPage');

  await app.button('Client Name').click();
  await expect(list.rows).toHaveText(containing('flat 9', 'Flat 10', 'Flat 11'));
  await app.button('Created On').click();
  await expect(list.rows).toHaveText(containing('flat 9', 'Flat 11', 'Flat 10'));

  await list.search('nobody');
  await expect(list.rows).toHaveCount(0);
  await app.button('Clear search').click();
  await app.button('Client Name').click();
  await expect(list.rows).toHaveText(containing('Flat 11', 'Flat 10', 'flat 9'));
});

test.describe("in a phone's browser", () => {
  test.use({ viewport: { width: 390, height: 844 }, hasTouch: true });

  test('leads show as cards, with the icons and the page numbers of a browser', async ({
    app,
    backend,
    list,
  }) => {
    const [first] = onlyLeads(backend, 'DESIGN', clients(60));
    await app.signIn('DESIGNER');
    await app.open('DesignListPage');
    const cards = app.screen.locator('app-lead-cards article');
    await expect(cards.first()).toContainText('Client 1001');
    expect(await list.icons(first!.SITE_ID)).toContain('View designs');
    await list.nextPage();
    await expect(cards.first()).toContainText('Client 1051');
  });

  test('a chat leaves the list open', async ({ app, backend, list }) => {
    const { SITE_ID } = backend.addLead({ CURRENT_STAGE: 'DISPATCH', CUST_ID: 'unknown' });
    await app.signIn('SUPERVISOR');
    await app.open('DispatchListPage');
    await list.act(SITE_ID, 'Chat');
    await app.expectToast('Invalid Mobile Number!');
    await app.expectScreen('DispatchListPage');
  });
});

test.describe('on a phone', () => {
  test.use({ platform: 'android' });

  test('a swipe changes the tab, also for an administrator, who has no tab bar', async ({
    app,
    backend,
    list,
  }) => {
    const late = backend.addLead({ CURRENT_STAGE: 'DESIGN', TARGET_SLA_DATE: day(-1) });
    const soon = backend.addLead({ CURRENT_STAGE: 'DESIGN', TARGET_SLA_DATE: day(1) });
    await app.signIn('ADMIN');
    await app.open('DesignListPage');
    await expect(app.tab('All')).toHaveCount(0);

    for (const [direction, first] of [
      ['left', late],
      ['left', soon],
      ['left', soon],
      ['right', late],
    ] as const) {
      await app.swipe(direction);
      await expect(list.rows.first()).toContainText(first.SITE_ID);
    }
    const firstPages = backend.sent(LIST).filter(({ body }) => body.OFFSET === 0);
    expect(firstPages.map(({ body }) => body.TARGET_LEAD)).toEqual([
      undefined,
      'OVERDUE',
      'NEXT_3_DAYS',
      'OVERDUE',
    ]);
  });

  test("first rows that don't fill the screen end the list, and a pull starts it anew", async ({
    app,
    backend,
    list,
  }) => {
    const [first] = onlyLeads(backend, 'DISPATCH', ['Meena']);
    await app.signIn('SUPERVISOR');
    await app.open('DispatchListPage');
    await expect(app.screen).toContainText('No More Data Available...');
    await app.settle();

    backend.addLead({ CURRENT_STAGE: 'DISPATCH', CUSTOMER_NAME: 'Zoya', SITE_ID: `${first!.SITE_ID}1` });
    await list.pullToRefresh();
    await expect(list.rows).toHaveText(containing('Zoya', 'Meena'));
    await expect.poll(() => offsets(backend)).toEqual([0, 50, 0, 50]);
  });

  test('a refusal in place of a further page ends the list', async ({ app, backend, list }) => {
    onlyLeads(backend, 'DISPATCH', clients(50));
    await app.signIn('SUPERVISOR');
    await app.open('DispatchListPage');
    await expect(list.rows).toHaveCount(50);

    backend.refuseNext(LIST, 'No record found');
    await list.nextPage();
    await expect(app.screen).toContainText('No More Data Available...');
    await expect(list.rows).toHaveCount(50);
  });

  test("the chat icon in a card's body also opens the lead", async ({ app, backend, list }) => {
    const { SITE_ID } = backend.addLead({ CURRENT_STAGE: 'DISPATCH', CUST_ID: 'unknown' });
    await app.signIn('SUPERVISOR');
    await app.open('DispatchListPage');
    await list.act(SITE_ID, 'Chat');
    await app.expectToast('Invalid Mobile Number!');
    await app.expectScreen('DispatchDetailPage');
  });
});
