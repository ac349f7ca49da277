import { format } from 'date-fns';
import { seedCarpenterWork } from '../../backend/areas/admin/planner/seed.ts';
import { seedCarpenterVisit } from '../../backend/areas/carpenters/seed.ts';
import { visitPlans } from '../../backend/areas/planner/visit-plans.ts';
import { day } from '../../backend/dates.ts';
import type { LeadInfo } from '../../src/services/records/leads/lead.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { expect, inBothForms, test } from '../support/test.ts';

const QUESTION = 'Do you want to plan this visit for carpenter?';
const GURMEET = 'Gurmeet Singh';
const JOSEPH = 'Joseph Fernandes';

/** Monday and Tuesday of the next week, as days from today. */
const MONDAY = 8 - new Date().getDay();
const TUESDAY = MONDAY + 1;

const written = (daysFromNow: number, pattern = 'dd-MMM-yyyy') =>
  format(`${day(daysFromNow)}T12:00`, pattern);
const slot = (daysFromNow: number, ordinal: string) => `${written(daysFromNow)} (${ordinal} Slot)`;
const card = (app: App, name: string) => app.screen.getByRole('region', { name });
const box = (app: App, name: string, daysFromNow: number, ordinal: string) =>
  app.field(slot(daysFromNow, ordinal), card(app, name));
async function nextWeek(app: App, name: string): Promise<void> {
  await app.button('Next week', card(app, name)).click();
  await app.settle();
}
const plannerCards = (app: App, lead: LeadInfo) =>
  app.screen.getByRole('listitem').filter({ hasText: lead.SQ_NAME });
const newSite = (backend: Backend) =>
  backend.addLead({ CURRENT_STAGE: 'INSTALLATION', SQ_NAME: 'Zubin Contractor-Kitchen' });

const stored = (backend: Backend, lead: LeadInfo) =>
  visitPlans(backend.store)
    .filter((row) => row.SITE_ID === lead.SITE_ID)
    .map((row) => {
      const reasons = [...(row.CARPENTER_VISIT_DONE ?? []), ...(row.SUPERVISIOR_VISIT_DONE ?? [])];
      const hours = `${row.VISIT_TIME_FROM.slice(0, 2)}-${row.VISIT_TIME_TO.slice(0, 2)}`;
      return [Number(row.CARPENTER_ID), row.VISIT_DATE_FROM, hours, reasons[0]?.NAME];
    });

async function submit(app: App): Promise<void> {
  await app.button('Submit').click();
  await app.answer(QUESTION, 'YES');
}

async function openPlannerOnMonday(app: App): Promise<void> {
  await app.signIn('SUPERVISOR');
  await app.openFromMenu('My Planner');
  await app.button('Next week').click();
  await app.screen.getByRole('button', { name: written(MONDAY, ', MMMM d, yyyy') }).click();
}

inBothForms((isPhone) => {
  test('an unplanned site gets a carpenter, whose slots are then locked on other leads', async ({
    app,
    backend,
    list,
  }) => {
    const other = backend.addLead({ CURRENT_STAGE: 'DISPATCH' });
    const lead = newSite(backend);
    await app.signIn('SUPERVISOR');
    await app.open('DashboardLeadListPage', { param: 'UNPLANNED_SITE' });
    await list.act(lead.SITE_ID, isPhone ? 'Assign a Carpenter' : 'Assign');
    await app.expectScreen('AssignCarpenterPage');
    await submit(app);
    await app.expectToast('Please select the Date');

    await nextWeek(app, GURMEET);
    await box(app, GURMEET, MONDAY, '1st').check();
    await expect(app.screen.getByRole('region')).toHaveCount(1);
    for (const [missing, give] of [
      ['Reason', () => app.field('Visit Reason').selectOption('Installation')],
      ['Helper', () => app.field('Select Helper').selectOption('Balwant Rai')],
      ['Phases', () => app.field('Phase 2').check()],
    ] as const) {
      await submit(app);
      await app.answer(`Please Select ${missing} for ${slot(MONDAY, '1st')}`, 'OK');
      await give();
    }
    await expect(app.screen.locator('.required')).toHaveText(['Visit Reason', 'Select Helper', 'Phases']);
    await box(app, GURMEET, TUESDAY, '3rd').check();
    await app.button(slot(TUESDAY, '3rd')).click();
    await expect(app.field('Visit Reason')).toHaveCount(1);
    await expect(app.field('Phase 2')).not.toBeChecked();
    await app.field('Visit Reason').selectOption('Service');

    backend.refuseNext('create_visitplanner', 'Carpenter_is_already_booked');
    await submit(app);
    await app.answer('Carpenter is already booked', 'OK');
    await submit(app);
    await app.answer('Visit has been planned successfully.', 'OK');
    expect(stored(backend, lead)).toEqual([
      [304, day(MONDAY), '09-11', 'Installation Phase 2'],
      [304, day(TUESDAY), '14-16', 'Service'],
    ]);
    await app.expectScreen('DashboardLeadListPage');
    await expect(app.screen.getByText(lead.SITE_ID)).toHaveCount(0);

    await app.openLead('AssignCarpenterPage', other, { from: 'service', carpenderAssignedId: 304 });
    await expect(app.screen.getByRole('region').first()).toContainText(GURMEET);
    await nextWeek(app, GURMEET);
    await expect(box(app, GURMEET, MONDAY, '1st')).toBeDisabled();
    await box(app, GURMEET, MONDAY, '2nd').check();
    await expect(app.field('Visit Reason').locator('option:enabled')).toHaveText(['Service']);

    seedCarpenterVisit(backend.store, lead, { daysFromNow: MONDAY, slot: 'Slot 2' });
    await app.field('Visit Reason').selectOption('Service');
    await app.field('Select Helper').selectOption('Balwant Rai');
    await submit(app);
    await app.answer('Carpenter is already booked', 'OK');
  });

  test("an edited plan doubles nothing, and one day's card is deleted alone", async ({ app, backend }) => {
    const lead = newSite(backend);
    for (const daysFromNow of [-1, MONDAY, TUESDAY]) seedCarpenterVisit(backend.store, lead, { daysFromNow });
    await openPlannerOnMonday(app);
    await app.button('Edit', plannerCards(app, lead)).click();
    await box(app, GURMEET, MONDAY, '1st').uncheck();
    await box(app, GURMEET, MONDAY, '4th').check();
    await app.button('Submit').click();
    await expect(app.dialog).toContainText('Visit has been planned for Carpenter Successfully');
    await app.tapOutside();
    await app.expectScreen('MyPlannerWeekPage');
    await expect(plannerCards(app, lead)).toHaveText([/Slot 4/]);

    await app.button('Delete', plannerCards(app, lead)).click();
    await app.answer('Are you sure', 'Delete');
    await expect(plannerCards(app, lead)).toHaveCount(0);
    expect(stored(backend, lead).map(([, date]) => date)).toEqual([day(-1), day(TUESDAY)]);
  });

  test('an own visit is planned for a found site, and changed', async ({ app, backend, list }) => {
    const lead = newSite(backend);
    await openPlannerOnMonday(app);
    await list.searchBox.fill('zubin');
    await plannerCards(app, lead).click();
    await app.button('Submit').click();
    await app.expectToast('Please select All the fields');
    await app.field('Select Reason Of Visit').selectOption('Others');
    await app.field('Other reason').fill('Plumbing, tiles');
    await app.button('Submit').click();
    await app.expectToast('Please select Period');
    await app.field('Second Half').check();
    await app.button('Submit').click();
    await app.answer('Visit has been planned for Self Successfully', 'OK');
    expect(stored(backend, lead)).toEqual([[0, day(MONDAY), '14-18', 'Others,Plumbing, tiles']]);

    await app.expectScreen('MyPlannerWeekPage');
    await app.button('Edit', plannerCards(app, lead)).click();
    await expect(app.field('Other reason')).toHaveValue('Plumbing, tiles');
    await expect(app.screen.getByRole('radio')).toHaveCount(1);
    await app.field('First Half').check();
    await app.field('Select Reason Of Visit').selectOption('Handover');
    await app.button('Submit').click();
    await app.answer('Successfully', 'OK');
    expect(stored(backend, lead)).toEqual([[0, day(MONDAY), '09-18', 'Handover']]);
  });
});

test("a plan is one carpenter's: it neither carries nor cancels another's slots", async ({
  app,
  backend,
  list,
}) => {
  const lead = newSite(backend);
  seedCarpenterVisit(backend.store, lead, { daysFromNow: MONDAY });
  seedCarpenterVisit(backend.store, lead, { daysFromNow: MONDAY, withHelper: false });
  await openPlannerOnMonday(app);
  await list.searchBox.fill('zubin');
  await app.button('Plan a visit').click();
  await app.field('Carpenter').check();
  await box(app, GURMEET, TUESDAY, '2nd').check();
  await list.searchBox.fill('nobody');
  await app.button('Clear search').click();
  await box(app, JOSEPH, MONDAY, '1st').uncheck();

  await app.field('Self').check();
  await app.field('Carpenter').check();
  await expect(box(app, JOSEPH, MONDAY, '1st')).not.toBeChecked();
  await expect(box(app, GURMEET, TUESDAY, '2nd')).not.toBeChecked();
  await app.button('Submit').click();
  await app.answer('Successfully', 'OK');
  expect(stored(backend, lead)).toEqual([[304, day(MONDAY), '09-11', 'Installation Phase 1']]);
});

test('two plans for one carpenter, made side by side, keep all slots', async ({ app, backend }) => {
  const lead = newSite(backend);
  seedCarpenterVisit(backend.store, lead, { daysFromNow: MONDAY });
  await app.signIn('SUPERVISOR');
  await app.openLead('AssignCarpenterPage', lead);
  await nextWeek(app, GURMEET);
  await box(app, GURMEET, MONDAY, '3rd').check();

  // Meanwhile, a visit is booked from another device.
  seedCarpenterVisit(backend.store, lead, { daysFromNow: TUESDAY });
  const release = backend.holdNext('create_visitplanner');
  await submit(app);
  await backend.lastSent('create_visitplanner');
  await app.pressBack();
  await expect(box(app, GURMEET, MONDAY, '3rd')).toBeDisabled();
  await app.leaveUnsent();
  await app.openLead('AssignCarpenterPage', lead);
  await nextWeek(app, GURMEET);
  await box(app, GURMEET, TUESDAY, '4th').check();
  release();
  await app.answer('Visit has been planned successfully.', 'OK');
  await expect(box(app, GURMEET, MONDAY, '3rd')).toBeChecked();
  await expect(box(app, GURMEET, TUESDAY, '4th')).toBeChecked();
  await submit(app);
  await app.answer('Visit has been planned successfully.', 'OK');
  expect(stored(backend, lead).map(([, date, hours]) => `${date} ${hours}`)).toEqual([
    `${day(MONDAY)} 09-11`,
    `${day(MONDAY)} 14-16`,
    `${day(TUESDAY)} 09-11`,
    `${day(TUESDAY)} 16-18`,
  ]);
});

test('when the last tick is taken back, all carpenters show again', async ({ app, backend }) => {
  await app.signIn('SUPERVISOR');
  await app.openLead('AssignCarpenterPage', newSite(backend));
  const cards = app.screen.getByRole('region');
  await expect(cards).toHaveCount(5);
  await nextWeek(app, GURMEET);
  await box(app, GURMEET, MONDAY, '1st').check();
  await expect(cards).toHaveCount(1);
  await box(app, GURMEET, MONDAY, '1st').uncheck();
  await expect(cards).toHaveCount(5);
});

test("a carpenter's only visit is cancelled before another one is assigned in his place", async ({
  app,
  backend,
}) => {
  const lead = newSite(backend);
  seedCarpenterVisit(backend.store, lead, { daysFromNow: MONDAY });
  await app.signIn('SUPERVISOR');
  await app.openLead('AssignCarpenterPage', lead);
  await nextWeek(app, GURMEET);
  await box(app, GURMEET, MONDAY, '1st').uncheck();
  await expect(app.screen.getByRole('region')).toHaveCount(1);
  await app.button('Back').click();
  await app.answer('discard the changes?', 'NO');
  await submit(app);
  await app.answer('Visit has been planned successfully.', 'OK');
  expect(stored(backend, lead)).toEqual([]);
});

test('a plan whose form was left before the reply shows in the planner', async ({ app, backend }) => {
  const lead = newSite(backend);
  seedCarpenterVisit(backend.store, lead, { daysFromNow: MONDAY });
  await openPlannerOnMonday(app);
  await app.button('Edit', plannerCards(app, lead)).click();
  await box(app, GURMEET, MONDAY, '4th').check();
  const release = backend.holdNext('create_visitplanner');
  await app.button('Submit').click();
  await backend.lastSent('create_visitplanner');
  await app.pressBack();
  await app.settle();
  await app.leaveUnsent();
  await app.expectScreen('MyPlannerWeekPage');
  await app.settle();
  release();
  await app.answer('Successfully', 'OK');
  await expect(plannerCards(app, lead)).toHaveText([/Slot 1 & 4/]);
});

test('the carpenters can be loaded again, and the search finds those who are not on offer', async ({
  app,
  backend,
  list,
}) => {
  await app.signIn('SUPERVISOR');
  backend.failNext('select_carpenter');
  await app.openLead('AssignCarpenterPage', newSite(backend));
  await app.button('Try again').click();
  await expect(card(app, GURMEET)).toBeVisible();
  await list.searchBox.fill('imran');
  await expect(app.screen.getByText('No carpenter found')).toBeVisible();
  await app.button('Search').click();
  await expect(app.screen.getByRole('region').first()).toContainText('Imran Shaikh');
  await list.searchBox.fill('nobody');
  await app.button('Search').click();
  await app.expectToast('No such carpenter found!');
});

test("the administrator build's visit of several days keeps them all when a slot is added", async ({
  app,
  backend,
}) => {
  const lead = newSite(backend);
  seedCarpenterWork(backend.store, lead, {
    carpenterId: 304,
    by: 'P1002',
    daysFromNow: MONDAY,
    days: 2,
    times: ['16:30', '18:00'],
  });
  Object.assign(visitPlans(backend.store).at(-1)!, {
    CARPENTER_VISIT_DONE: [{ NAME: 'Miscellaneous Installation' }],
  });
  await openPlannerOnMonday(app);
  await expect(plannerCards(app, lead)).toContainText('Miscellaneous Installation');
  await app.button('Edit', plannerCards(app, lead)).click();
  await expect(box(app, GURMEET, TUESDAY, '4th')).toBeChecked();
  await box(app, GURMEET, TUESDAY, '3rd').check();
  await app.button('Submit').click();
  await app.answer('Visit has been planned for Carpenter Successfully', 'OK');
  expect(stored(backend, lead)).toEqual([
    [304, day(MONDAY), '16-18', 'Miscelleneous'],
    [304, day(TUESDAY), '16-18', 'Miscelleneous'],
    [304, day(TUESDAY), '14-16', 'Miscelleneous'],
  ]);
});

test('a plan that outlives its form reaches the dispatch detail', async ({ app, backend }) => {
  await app.signIn('SUPERVISOR');
  await app.openLead('DispatchDetailPage', backend.addLead({ CURRENT_STAGE: 'DISPATCH' }));
  await app.step('Assign a Carpenter').click();
  await nextWeek(app, GURMEET);
  await box(app, GURMEET, MONDAY, '1st').check();
  await app.field('Visit Reason').selectOption('Installation');
  await app.field('Select Helper').selectOption('Balwant Rai');
  await app.field('Phase 2').check();
  const store = backend.holdNext('create_visitplanner');
  await submit(app);
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await app.leaveUnsent();
  await expect(app.step('Assign a Carpenter')).toContainText('Pending');
  store();
  await expect(app.step('Assign a Carpenter')).toContainText(`Carpenter Assigned : ${GURMEET}`);
});
