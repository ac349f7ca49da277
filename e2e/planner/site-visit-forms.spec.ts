import { format } from 'date-fns';
import { visitPlans } from '../../backend/areas/planner/visit-plans.ts';
import { day } from '../../backend/dates.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { withoutReply } from '../support/lost-reply.ts';
import { expect, inBothForms, test } from '../support/test.ts';

const SUCCESS = 'Visit has been planned for this site successfully.';
const shown = (date: string) => format(new Date(`${date}T12:00`), 'dd-MM-yyyy');

async function fillIn(app: App, boxes: string[], date = day(1)): Promise<void> {
  for (const box of boxes) await app.field(box).check();
  await app.field('Schedule Site Visit Date').fill(shown(date));
  await app.field('Schedule Site Visit Date').blur();
}

async function submit(app: App): Promise<void> {
  await app.button('Submit').click();
  await app.answer('Do you want to plan this visit?', 'YES');
}

async function openForm(app: App, backend: Backend, screen: 'PlanSiteVisitPage' | 'SiteCheckVisitPage') {
  const lead = backend.addLead({
    CURRENT_STAGE: screen === 'PlanSiteVisitPage' ? 'DISPATCH' : 'BOOK_KITCHEN',
  });
  await app.signIn('SUPERVISOR');
  await app.openLead(screen, lead);
  if (screen === 'PlanSiteVisitPage') await app.button('Select Reason').click();
  return lead;
}

inBothForms(() => {
  test("a planned site visit shows in the week, and its reasons can't be planned again", async ({
    app,
    backend,
  }) => {
    const lead = await openForm(app, backend, 'PlanSiteVisitPage');
    await fillIn(app, ['Others', 'Handover', 'First Half', 'Second Half'], day(-1));
    await app.field('Other reason').fill(' Loose hinge ');
    await expect(app.button('Submit')).toBeDisabled();
    await app.pickDate('Schedule Site Visit Date', day());
    await submit(app);
    await app.answer(SUCCESS, 'OK');
    await app.expectScreen('DashboardPage');

    const asked = Object.keys((await backend.lastSent('getvisit_planned')).body);
    expect(asked, 'the order that the service knows').toEqual(asked.toSorted());
    expect((await backend.lastSent('create_visitplanner')).body).toEqual({
      CARPENTER_ID: 0,
      CARPENTER_VISIT_REASON: '',
      CREATED_BY: 'P1002',
      SITE_ID: lead.SITE_ID,
      SUPERVISOR_ID: 'P1002',
      VISIT_TYPE: 'SITE_VISIT',
      SUPERVISOR_VISIT_REASON: 'Handover,Loose hinge',
      CARPENTER_VISIT_DONE: [
        {
          CARPENTER_ASSIGNED: '',
          HELPER_ASSIGNED: '',
          VISIT_DATE_FROM: day(),
          VISIT_DATE_TO: day(),
          VISIT_TIME_FROM: '09:00:00',
          VISIT_TIME_TO: '18:00:00',
        },
      ],
    });
    await app.open('MyPlannerWeekPage');
    await expect(app.screen.getByRole('listitem').filter({ hasText: lead.SITE_ID })).toContainText(
      'Full Day',
    );

    await app.openLead('PlanSiteVisitPage', lead);
    await expect(app.screen.getByRole('cell')).toHaveText([
      'Handover',
      shown(day()),
      'Loose hinge',
      shown(day()),
    ]);
    await app.button('Handover').click();
    await expect(app.field('Handover')).toBeDisabled();
    await fillIn(app, ['First Half']);
    await submit(app);
    await app.expectToast('Please select atleast one reason');
    expect(backend.sent('create_visitplanner')).toHaveLength(1);
  });
});

test('a form that stood open overnight plans nothing for the day before', async ({ app, backend }) => {
  await openForm(app, backend, 'PlanSiteVisitPage');
  await fillIn(app, ['Handover', 'First Half'], day());
  await app.leaveOvernight();
  await submit(app);
  await app.expectToast('This day is past.');
  expect(backend.sent('create_visitplanner')).toEqual([]);
});

for (const designation of ['DESIGNER', 'D&O']) {
  test(`a ${designation} can only look at the plan`, async ({ app, backend }) => {
    const planned = visitPlans(backend.store).find(({ VISIT_TYPE }) => VISIT_TYPE === 'SITE_VISIT')!;
    await app.signIn(designation);
    await app.openLead('PlanSiteVisitPage', backend.lead(planned.SITE_ID)!);
    await expect(app.button('Site Readiness Check')).toBeDisabled();
    await expect(app.field('Schedule Site Visit Date')).toBeDisabled();
    await expect(app.field('First Half')).toBeDisabled();
    await expect(app.button('Submit')).toHaveCount(0);
  });
}

test('the site check is planned, also for a typed day that is past, and confirmed', async ({
  app,
  backend,
}) => {
  const lead = await openForm(app, backend, 'SiteCheckVisitPage');
  await fillIn(app, ['Any Other Reason', 'RORI Marking', 'Second Half'], day(-2));
  await app.field('Other reason').fill('Gas line');
  await submit(app);
  await app.answer(SUCCESS, 'OK');

  expect((await backend.lastSent('create_visitplanner')).body).toMatchObject({
    SUPERVISOR_VISIT_REASON: 'RORI Marking,Gas line',
    CARPENTER_VISIT_DONE: [
      { VISIT_DATE_FROM: day(-2), VISIT_TIME_FROM: '14:00:00', VISIT_TIME_TO: '18:00:00' },
    ],
  });
  expect(backend.store.history.at(-1)).toMatchObject({
    SITE_ID: lead.SITE_ID,
    CURRENT_STAGE: 'BOOK_KITCHEN',
    BOOKING_AMOUNT: lead.BOOKING_AMOUNT,
    LAST_UPDATED_BY: 'P1002',
    LAST_UPDATE_ACTIVITY: 'SITE_CHECK_CONFIRM_BY_SUPERVISOR',
    TECH_SITE_CHECK_DATE: expect.stringMatching(`^${day(-2)} \\d\\d:\\d\\d:\\d\\d$`),
  });
});

for (const [screen, reason] of [
  ['PlanSiteVisitPage', 'Handover'],
  ['SiteCheckVisitPage', 'RORI Marking'],
] as const) {
  test(`a refused plan is no success, and can be sent again (${screen})`, async ({ app, backend }) => {
    await openForm(app, backend, screen);
    await fillIn(app, [reason, 'First Half']);
    backend.refuseNext('create_visitplanner', 'SLOT_TAKEN');
    await submit(app);
    await backend.lastSent('create_visitplanner');
    await app.settle();
    expect(backend.sent('test_update')).toEqual([]);

    await submit(app);
    await app.answer(SUCCESS, 'OK');
    const [refused, repeated] = backend.sent('create_visitplanner');
    expect(repeated?.body).toEqual(refused?.body);
  });
}

test("the site check needs its lead, and a failed update of it doesn't plan twice", async ({
  app,
  backend,
}) => {
  backend.failNext('get_site');
  await openForm(app, backend, 'SiteCheckVisitPage');
  await fillIn(app, ['Final Measurement', 'First Half']);
  await expect(app.screen.getByRole('alert')).toContainText('This lead could not be loaded.');
  await expect(app.button('Submit')).toBeDisabled();

  await app.button('Try again').click();
  backend.refuseNext('test_update', 'The site is locked');
  await submit(app);
  await app.expectToast('The site is locked');
  await expect(app.field('Final Measurement')).toBeChecked();
  await expect(app.screen).toContainText('the site check is not confirmed yet');
  await expect(app.field('Schedule Site Visit Date')).toBeDisabled();

  await submit(app);
  await app.answer(SUCCESS, 'OK');
  expect(backend.sent('test_update')).toHaveLength(2);
  expect(backend.sent('create_visitplanner')).toHaveLength(1);
});

test('a plan that was stored late is told as the part of its step that it is', async ({ app, backend }) => {
  await openForm(app, backend, 'SiteCheckVisitPage');
  await fillIn(app, ['RORI Marking', 'First Half']);
  await app.page.clock.install();
  let store = () => Promise.resolve<unknown>(undefined);
  backend.traffic.interceptNext('create_visitplanner', (proceed) => {
    store = proceed;
    return new Response('<h1>Bad Gateway</h1>', { status: 502 });
  });
  await submit(app);
  await app.expectToast('Something went wrong');
  await store();
  await app.page.clock.fastForward(20_000);
  await app.expectToast(
    'A part of your step on "Create New Site Visit" has been saved after all. Please take it again',
  );

  await submit(app);
  await app.answer(SUCCESS, 'OK');
  expect(backend.sent('create_visitplanner')).toHaveLength(1);
});

test('a site check confirms the day of its plan, also where that was stored without a reply', async ({
  app,
  backend,
}) => {
  const lead = await openForm(app, backend, 'SiteCheckVisitPage');
  await fillIn(app, ['RORI Marking', 'First Half']);
  await withoutReply(app, backend, 'create_visitplanner', async () => {
    await submit(app);
    await app.expectToast('It may have been saved');
  });
  await expect(app.field('Schedule Site Visit Date')).toBeDisabled();
  await submit(app);
  await app.answer(SUCCESS, 'OK');
  expect(backend.lead(lead.SITE_ID)?.TECH_SITE_CHECK_DATE).toContain(day(1));
  expect(backend.sent('create_visitplanner')).toHaveLength(1);
});

test('a visit that was stored without a reply is not planned for a second day', async ({ app, backend }) => {
  await openForm(app, backend, 'PlanSiteVisitPage');
  await fillIn(app, ['Handover', 'First Half']);
  await withoutReply(app, backend, 'create_visitplanner', () => submit(app));
  await fillIn(app, [], day(2));
  await submit(app);
  await app.expectToast('This had been saved before you changed it.');
  expect(backend.sent('create_visitplanner')).toHaveLength(1);
});
