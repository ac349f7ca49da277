import { format } from 'date-fns';
import { ok } from '../../backend/area.ts';
import { day } from '../../backend/dates.ts';
import type { App } from '../support/app.ts';
import { expect, inBothForms, test } from '../support/test.ts';

const ONGOING = 'ongoing_siteslist';
const TAKE_ACTION = 'supervisor_takeaction';

async function openCategory(app: App, designation: string, param: string): Promise<void> {
  await app.signIn(designation);
  await app.open('DashboardLeadListPage', { param });
}

const TABLES = [
  ['DESIGNER', 'hota', ONGOING, ['Source of Lead', 'DSS', 'Actions']],
  ['DNO', 'ol_pending', ONGOING, ['Source of Lead', 'DSS']],
  ['DNO', 'SITE_CROSSED_30DAYS', TAKE_ACTION, ['Source of Lead', 'DSS']],
  ['SUPERVISOR', 'MISCELLANEOUS', TAKE_ACTION, ['Finish Type', 'DSS', 'Actions']],
  [
    'SUPERVISOR',
    'NEXT_3DAYS_CARPENTER_VISIT',
    TAKE_ACTION,
    ['Visit Date', 'Carpender Assigned', 'DSS', 'Actions'],
  ],
  ['SUPERVISOR', 'UNPLANNED_SITE', TAKE_ACTION, ['DSS', 'Assign a Carpenter', 'Target SLA', 'Actions']],
] as const;

const NAMES = ['Site ID', 'Current Stage', 'Client Name', 'SQ Name'];
/** The headings by which the tables differ. A table can have others too, which aren't compared. */
const HEADINGS = [...new Set(TABLES.flatMap(([, , , headings]) => headings))];

for (const [designation, categoryType, operation, headings] of TABLES) {
  test(`the table of ${categoryType} for a ${designation}`, async ({ app, backend, list }) => {
    await openCategory(app, designation, categoryType);
    await expect(list.rows.first()).toBeVisible();
    const userId = backend.user(designation).USERNAME;
    expect((await backend.lastSent(operation)).query).toEqual({
      userId,
      dealerCode: 'DL001',
      categoryType,
      limit: '50',
      offset: '0',
    });
    const shown = await list.labels(list.rows.first(), [...NAMES, ...HEADINGS]);
    expect(shown).toEqual([...NAMES, ...headings]);
  });
}

test("a table that scrolls sideways takes its links below the rows' icons", async ({ app, list }) => {
  await app.page.setViewportSize({ width: 620, height: 844 });
  await openCategory(app, 'SUPERVISOR', 'UNPLANNED_SITE');
  const row = list.rows.first();
  const heart = (await row.getByRole('button', { name: /favourites/ }).boundingBox())!;
  const day = (await row.getByRole('button', { name: /^\d\d-\d\d-\d{4}$/ }).boundingBox())!;
  await app.screen.locator('app-lead-table').evaluate((table, by) => table.scrollBy(by, 0), day.x - heart.x);
  await app.page.mouse.click(heart.x + heart.width / 2, heart.y + heart.height / 2);
  await app.expectToast('Lead added to favorite list.');
});

inBothForms((isPhone) => {
  test('the search looks through the loaded rows, until a lead has been opened', async ({
    app,
    backend,
    list,
  }) => {
    const lead = backend.addLead({
      CURRENT_STAGE: 'HO_TECH_CHECK',
      BOOK_KITCHEN_DATE: day(-20),
      CRM_LEAD_NUMBER: 'CRM-Q7',
    });
    await openCategory(app, 'DESIGNER', 'ol_pending');
    await expect(list.row(lead.SITE_ID)).toBeVisible();
    const all = await list.length;
    await expect(list.row(lead.SITE_ID).getByText('Ho Tech Check')).toHaveCount(isPhone ? 0 : 1);

    await list.searchBox.fill('nobody');
    await expect(app.screen).toContainText('No Data Found');
    await list.searchBox.fill(' q7');
    await expect(list.rows).toHaveCount(1);

    await list.open(lead.SITE_ID);
    await app.expectScreen('LeadDefaultDetailPage');
    await app.button('Back').click();
    await list.expectLength(all);
    await expect(list.searchBox).toHaveValue('');
  });

  test('after a change on the second page, no rows go missing', async ({ app, backend, list }) => {
    const site = () => backend.addLead({ CURRENT_STAGE: 'INSTALLATION' });
    const [onSecondPage = site()] = Array.from({ length: 51 }, site);
    await openCategory(app, 'SUPERVISOR', 'SITE_CROSSED_30DAYS');
    await expect(list.rows).toHaveCount(50);
    await list.nextPage();
    await expect(list.row(onSecondPage.SITE_ID)).toBeAttached();
    await list.searchBox.fill(onSecondPage.SITE_ID);
    await app.settle();

    const before = backend.sent(TAKE_ACTION).length;
    await list.act(onSecondPage.SITE_ID, 'Add to favourites');
    expect((await backend.lastSent(TAKE_ACTION, before + 1)).query.offset).toBe(isPhone ? '0' : '50');
    if (isPhone) await app.button('Load more').click();
    await expect(app.button('Remove from favourites', list.row(onSecondPage.SITE_ID))).toBeVisible();
    await expect(list.rows).toHaveCount(1);
  });

  test('paging goes on as before once a search is cleared', async ({ app, backend, list }) => {
    const site = () => backend.addLead({ CURRENT_STAGE: 'INSTALLATION' });
    const [onSecondPage = site()] = Array.from({ length: 51 }, site);
    await openCategory(app, 'SUPERVISOR', 'SITE_CROSSED_30DAYS');
    await expect(list.rows).toHaveCount(50);
    await list.searchBox.fill(onSecondPage.SITE_ID);
    await expect(app.screen).toContainText('No Data Found');

    await app.button('Clear search').click();
    await expect(list.rows).toHaveCount(50);
    await list.nextPage();
    await expect(list.row(onSecondPage.SITE_ID)).toBeAttached();
  });

  test('an unplanned site gets a target date or a carpenter, and does not open', async ({
    app,
    backend,
    list,
  }) => {
    const lead = backend.addLead({ CURRENT_STAGE: 'INSTALLATION', TARGET_SLA_DATE: '2024-03-05' });
    await openCategory(app, 'SUPERVISOR', 'UNPLANNED_SITE');
    const row = list.row(lead.SITE_ID);
    const overdueMark = isPhone
      ? row.getByText('SLA OVERDUE')
      : row.getByRole('img', { name: 'SLA overdue' });
    await expect(overdueMark).toBeVisible();
    await row.getByText(lead.SITE_ID).click();

    await row.getByRole('button', { name: '05-03-2024' }).click();
    await app.overlay.getByLabel('Manpower Unavailability').check();
    await app.pickDate('Target SLA', day(2), app.overlay);
    await app.button('Done', app.overlay).click();
    await expect(overdueMark).toHaveCount(0);
    expect((await backend.lastSent('PUT update_site')).body).toMatchObject({
      SITE_ID: lead.SITE_ID,
      SLA_TYPE: 'UNPLANNED_TARGET_SLA',
    });

    await list.act(lead.SITE_ID, isPhone ? 'Assign a Carpenter' : 'Assign');
    await app.expectScreen('AssignCarpenterPage');
    expect((await backend.lastSent('select_carpenter')).body).toMatchObject({ SITE_ID: lead.SITE_ID });
  });

  if (isPhone)
    test('an empty first page is followed by the next on a phone', async ({ app, backend, list }) => {
      const lead = backend.addLead({ CURRENT_STAGE: 'INSTALLATION' });
      backend.answerNext(TAKE_ACTION, ok([], { TOTAL_LEAD_COUNT: 51 }));
      backend.failNext(TAKE_ACTION);
      backend.answerNext(TAKE_ACTION, ok([lead], { TOTAL_LEAD_COUNT: 51 }));
      await openCategory(app, 'SUPERVISOR', 'SITE_CROSSED_30DAYS');
      await app.button('Load more').click();
      await expect(list.row(lead.SITE_ID)).toBeVisible();
      const asked = backend.sent(TAKE_ACTION).map(({ query }) => query.offset);
      expect(asked.slice(0, 3)).toEqual(['0', '50', '50']);
    });

  test("a carpenter's name opens the visit plan, not the lead", async ({ app, backend, list }) => {
    const lead = backend.addLead({ CURRENT_STAGE: 'INSTALLATION' });
    const row = { ...lead, VISIT_DATE_FROM: day(1), CARPENTER_ID: 303, CARPENTER_ASSIGNED: 'Babu Mistry' };
    backend.answerNext(TAKE_ACTION, ok([row], { TOTAL_LEAD_COUNT: 1 }));
    await openCategory(app, 'SUPERVISOR', 'NEXT_3DAYS_CARPENTER_VISIT');

    await list.act(lead.SITE_ID, 'Babu Mistry');
    const date = format(`${row.VISIT_DATE_FROM}T12:00`, 'dd-MMM-yyyy');
    await app.expectScreen('VisitPlanPage');
    const first = app.screen.getByRole('region').first();
    await expect(first).toContainText('Dinesh Vishwakarma');
    await expect(app.field(`${date} (1st Slot)`, first)).toBeEnabled();
    await app.button('Back').click();
    await app.expectScreen('DashboardLeadListPage');
  });
});
