import { format } from 'date-fns';
import { visitPlans } from '../../backend/areas/planner/visit-plans.ts';
import { day } from '../../backend/dates.ts';
import type { App } from '../support/app.ts';
import { expect, inBothForms, test } from '../support/test.ts';

const cards = (app: App, text?: string) => app.screen.getByRole('listitem').filter({ hasText: text });
const noon = (daysFromNow: number) => new Date(`${day(daysFromNow)}T12:00`);
const dayButton = (app: App, daysFromNow: number) =>
  app.screen.getByRole('button', { name: format(noon(daysFromNow), ', MMMM d, yyyy') });

async function openPlanner(app: App): Promise<void> {
  await app.signIn('SUPERVISOR');
  await app.openFromMenu('My Planner');
  await expect(cards(app)).toHaveCount(5);
  await app.settle();
}

/** Selects a day. The planner has to show the current week. */
async function selectDay(app: App, daysFromNow: number): Promise<void> {
  const weekday = new Date().getDay() + daysFromNow;
  if (weekday < 0 || weekday > 6) await app.button(weekday < 0 ? 'Previous week' : 'Next week').click();
  await dayButton(app, daysFromNow).click();
}

inBothForms(() => {
  test("a day's visits are merged into cards, and a card is deleted whole", async ({ app, backend }) => {
    await openPlanner(app);
    await expect(cards(app)).toHaveText([
      /First Half.*SELF_VISIT/,
      /Second Half.*SELF_VISIT/,
      /Ramesh Suthar.*Installation Phase 1\s*Full Day/,
      /Salim Ansari.*Installation Phase 2\s*Slot 1 & 2/,
      /Salim Ansari.*Service\s*Slot 4/,
    ]);

    const question = `Are you sure you want to delete Ramesh Suthar visit on ${format(noon(0), 'dd-MM-yyyy')}`;
    await app.button('Delete', cards(app, 'Full Day')).click();
    await app.answer(question, 'Cancel');
    await app.button('Delete', cards(app, 'Full Day')).click();
    await app.answer(question, 'Delete');

    await expect(cards(app)).toHaveCount(4);
    await expect(cards(app, 'Ramesh Suthar')).toHaveCount(0);
    expect(backend.sent('delete_planner').map(({ body }) => body)).toEqual([
      {
        SITE_ID: expect.any(String),
        CARPENTER_ID: expect.anything(),
        VISIT_DATE_FROM: day(),
        VISIT_TYPE: 'CARPENTER_VISIT',
        VISIT_ID: expect.anything(),
      },
    ]);
  });

  test('the search finds the sites of the dealer that was switched to', async ({ app, backend, list }) => {
    backend.addLead({ CURRENT_STAGE: 'DISPATCH', AGENT_CODE: 'DL002', SQ_NAME: 'Zubin Contractor-Wardrobe' });
    await openPlanner(app);
    await app.button('Menu').click();
    await app.menu.getByRole('combobox').selectOption('DL002');
    expect((await backend.lastSent('get_siteforvisit', 2)).body.AGENT_CODE).toBe('DL002');
    await app.settle();
    await list.searchBox.fill('zubin');
    await expect(cards(app)).toHaveText([/Zubin Contractor-Wardrobe/]);
  });

  test('of hundreds of sites that a letter finds only those near are drawn', async ({
    app,
    backend,
    list,
  }) => {
    for (let sites = 0; sites < 300; sites++)
      backend.addLead({ CURRENT_STAGE: 'INSTALLATION', SQ_NAME: `Zubin ${sites}` });
    await openPlanner(app);
    await list.searchBox.fill('zubin');
    await list.expectLength(300);
    expect(await cards(app).count()).toBeLessThan(100);
    await list.scrollToEnd();
    await cards(app).last().click();
    await app.expectScreen('VisitPlanPage');
  });

  test('a site from the search starts a visit on the selected day', async ({ app, backend, list }) => {
    backend.addLead({ CURRENT_STAGE: 'DISPATCH', SQ_NAME: 'Zubin Contractor-Wardrobe' });
    backend.addLead({ CURRENT_STAGE: 'DESIGN', SQ_NAME: 'Zubin Contractor-Vanity' });
    await openPlanner(app);
    await selectDay(app, 1);
    await list.searchBox.fill('zubin');
    await expect(cards(app)).toHaveText([/Zubin Contractor-Wardrobe.*Dispatch/]);
    await cards(app).click();

    await app.expectScreen('VisitPlanPage');
    await expect(app.screen.getByRole('banner')).toHaveText(/Zubin Contractor\s*Wardrobe/);
    await expect(app.screen.getByText(`Date (${format(noon(1), 'dd-MMM-yyyy')})`)).toBeVisible();

    await app.button('Back').click();
    await backend.lastSent('getvisit_planned', 2);
    await expect(list.searchBox).toHaveValue('');
    await expect(cards(app)).toHaveText([/Slot 1 & 2 & 3/]);
  });
});

test.describe('above the keyboard of a small phone', () => {
  test.use({ platform: 'android', viewport: { width: 360, height: 340 } });

  test('only the sites near sight are drawn, too', async ({ app, backend, list }) => {
    for (let sites = 0; sites < 300; sites++)
      backend.addLead({ CURRENT_STAGE: 'INSTALLATION', SQ_NAME: `Zubin ${sites}` });
    await openPlanner(app);
    await list.searchBox.fill('zubin');
    await list.expectLength(300);
    await list.scrollToEnd();
    expect(await cards(app).count()).toBeLessThan(100);
    await cards(app).last().click();
    await app.expectScreen('VisitPlanPage');
  });
});

test('a visit that stays on its day is not said to move, also where that comes with a time', async ({
  app,
  backend,
}) => {
  const moment = `${day()} 00:00:00`;
  for (const visit of visitPlans(backend.store))
    if (visit.VISIT_DATE_FROM === day())
      Object.assign(visit, { VISIT_DATE_FROM: moment, VISIT_DATE_TO: moment });
  await openPlanner(app);
  await app.button('Edit', cards(app, 'First Half')).click();
  await expect(app.field('First Half')).toBeChecked();
  await expect(app.screen).not.toContainText('This visit is planned for');
});

test('editing a visit hands over its plan and its half of the day', async ({ app, backend }) => {
  const visit = visitPlans(backend.store).find((row) => row.VISIT_DATE_FROM === day());
  await openPlanner(app);
  await app.button('Edit', cards(app, 'First Half')).click();
  await expect(app.field('First Half')).toBeChecked();
  await app.button('Submit').click();
  expect((await backend.lastSent('create_visitplanner')).body).toMatchObject({
    VISIT_ID: visit?.VISIT_ID,
    VISIT_TYPE: 'SELF_VISIT',
    SUPERVISOR_VISIT_REASON: 'Site Readiness Check',
  });
});

test("another week keeps the day's cards, and a past visit can't be changed", async ({ app }) => {
  await openPlanner(app);
  await app.button('Next week').click();
  await expect(dayButton(app, 7)).toBeVisible();
  await expect(app.screen.getByRole('button', { pressed: true })).toHaveCount(0);
  await expect(cards(app)).toHaveCount(5);

  await app.button('Previous week').click();
  await selectDay(app, -1);
  await expect(cards(app)).toHaveCount(1);
  await expect(cards(app).getByRole('button')).toHaveAccessibleName('Call');
});

test('what a colleague has planned is found by the search only', async ({ app, backend, list }) => {
  const lead = backend.addLead({ SQ_NAME: 'Zubin Contractor-Wardrobe' });
  const plans = visitPlans(backend.store);
  const own = plans.find((row) => row.VISIT_DATE_FROM === day())!;
  plans.push({ ...own, SITE_ID: lead.SITE_ID, CREATED_BY: 'P1009' });
  await openPlanner(app);

  await list.searchBox.fill('zubin');
  await expect(cards(app)).toHaveText([new RegExp(`Zubin.*${format(noon(0), 'dd-MMM-yyyy')}`)]);
  await dayButton(app, 0).click();
  await expect(cards(app)).toHaveCount(5);
});

for (const mishap of ['refuseNext', 'failNext'] as const) {
  test(`a deletion that doesn't go through says why (${mishap})`, async ({ app, backend }) => {
    await openPlanner(app);
    backend[mishap]('delete_planner', 'VISIT_HAS_STARTED');
    await app.button('Delete', cards(app, 'Slot 4')).click();
    await app.answer('Are you sure', 'Delete');
    await app.answer('VISIT HAS STARTED', 'OK');
    await expect(cards(app)).toHaveCount(5);
  });
}

test("a deletion isn't called failed where only the planner can't be read again", async ({
  app,
  backend,
}) => {
  await openPlanner(app);
  backend.traffic.interceptNext('delete_planner', (proceed) => {
    for (const read of ['getvisit_planned', 'get_siteforvisit']) backend.failNext(read, '', 504);
    return proceed();
  });
  await app.button('Delete', cards(app, 'Slot 4')).click();
  await app.answer('Are you sure', 'Delete');
  await app.answer('Your planner could not be loaded.', 'OK');
  await expect(app.dialog).toHaveCount(0);
});

test("visits that can't be loaded don't look like a free day", async ({ app, backend }) => {
  await app.signIn('SUPERVISOR');
  backend.failNext('getvisit_planned', 'PLANNER_IS_DOWN');
  await app.open('MyPlannerWeekPage');
  await app.answer('PLANNER IS DOWN', 'OK');
  await app.button('Try again').click();
  await expect(cards(app)).toHaveCount(5);
});

test('a supervisor without any visit is told so', async ({ app, backend }) => {
  await app.signIn('SUPERVISOR');
  backend.refuseNext('getvisit_planned', 'NO DATA FOUND');
  await app.open('MyPlannerWeekPage');
  await expect(app.screen).toContainText('No visits are planned for this day.');
});

test("sites that can't be loaded don't look like a search without results", async ({
  app,
  backend,
  list,
}) => {
  await app.signIn('SUPERVISOR');
  backend.failNext('get_siteforvisit', 'SITES_ARE_DOWN');
  await app.open('MyPlannerWeekPage');
  await app.answer('SITES ARE DOWN', 'OK');
  await list.searchBox.fill('nobody at all');
  await expect(app.screen).toContainText('so only planned visits are found');
  await expect(app.screen).not.toContainText('No Data Found');
  await app.button('Try again').click();
  await expect(app.screen).toContainText('No Data Found');
});

test('a planner that stood open overnight plans for the new day, and never for a past one', async ({
  app,
  backend,
  list,
}) => {
  backend.addLead({ CURRENT_STAGE: 'DISPATCH', SQ_NAME: 'Zubin Contractor-Wardrobe' });
  await openPlanner(app);
  await app.leaveOvernight();
  await expect(dayButton(app, 1)).toHaveAttribute('aria-pressed', 'true');
  await list.searchBox.fill('zubin');
  await app.button('Plan a visit').click();
  await app.field('First Half').check();
  await app.field('Select Reason Of Visit').selectOption('Others');
  await app.button('Submit').click();
  await app.answer('Visit has been planned', 'OK');
  const sent = backend.sent('create_visitplanner');
  expect(sent.map(({ body }) => body.CARPENTER_VISIT_DONE)).toEqual([
    [expect.objectContaining({ VISIT_DATE_FROM: `${day(1).replaceAll('-', '/')} 00:00:00` })],
  ]);

  await app.expectScreen('MyPlannerWeekPage');
  if (noon(1).getDay() === 0) await app.button('Previous week').click();
  await dayButton(app, 0).click();
  await list.searchBox.fill('zubin contractor');
  await app.button('Plan a visit').click();
  await expect(app.screen).toContainText('This day is past');
  await app.field('First Half').check();
  await app.field('Select Reason Of Visit').selectOption('Others');
  await app.button('Submit').click();
  await expect(app.toasts).toContainText('This day is past');
  expect(sent).toHaveLength(1);
});

test('a visit that was found on another day says that it moves', async ({ app, backend, list }) => {
  const lead = backend.addLead({ SQ_NAME: 'Zubin Contractor-Wardrobe' });
  const plans = visitPlans(backend.store);
  const own = plans.find((row) => row.VISIT_DATE_FROM === day())!;
  plans.push({ ...own, SITE_ID: lead.SITE_ID, VISIT_DATE_FROM: day(3), VISIT_DATE_TO: day(3) });
  await openPlanner(app);
  await list.searchBox.fill('zubin');
  await expect(app.button('Edit')).toHaveCount(1);
  await app.button('Edit').click();
  const [from, to] = [3, 0].map((days) => format(noon(days), 'dd-MMM-yyyy'));
  await expect(app.screen).toContainText(`This visit is planned for ${from}. "Submit" moves it to ${to}.`);
  await app.button('Back').click();
  await expect(list.searchBox).toHaveValue('');
  await app.button('Edit', cards(app, 'First Half')).click();
  await expect(app.field('First Half')).toBeChecked();
  await expect(app.screen).not.toContainText('moves it');
});
