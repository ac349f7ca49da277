import { format } from 'date-fns';
import { seedCarpenterWork, seedSupervisorVisit } from '../../../backend/areas/admin/planner/seed.ts';
import { day } from '../../../backend/dates.ts';
import { withoutReply } from '../../support/lost-reply.ts';
import { expect, inAdminBuild, inBothForms, test } from '../../support/test.ts';
import { VisitPlanner } from '../../support/visit-planner.ts';

inAdminBuild();

const PLANNED = 'Visit has been planned for this Site Successfully';
const shown = (date: string, pattern: string) => format(new Date(`${date}T12:00`), pattern);

inBothForms(() => {
  test('a visit is planned from My Planner, and shows in both planners', async ({ app, backend }) => {
    const site = backend.addSite({ CURRENT_STAGE: 'ORDER_LOG', CUSTOMER_NAME: 'Usha Menon' });
    seedSupervisorVisit(backend.store, site, ['ISM'], { daysFromNow: -40 });
    const planner = new VisitPlanner(app);
    const date = `${day().slice(0, 8)}15`;
    await app.signInAsAdmin();
    await app.open('MyPlannerPage');
    await app.step('Plan New Site Visit').click();
    await planner.day(15).click();
    await app.button('Plan a visit').click();
    await app.expectScreen('CreatesitevisitPage');

    await planner.chooseSite(site);
    await expect(app.field(`ISM - ${shown(day(-40), 'dd/MMM')}`)).toBeDisabled();
    await app.button('Submit').click();
    await app.answer('Select atleast one reason of visit..!!', 'OK');
    for (const reason of ['QC', 'Travel', 'RORI Check', 'Travel']) await app.field(reason).click();
    await app.button('Any other reason, click here ?').click();
    await app.field('Add reason here:').fill('Granite');
    await app.button('Submit').click();
    await app.answer('Select your Start Time..!!', 'OK');
    await planner.enterTimes();
    await app.button('Clear search').click();

    backend.refuseNext('CREATE_VISIT_PLANNER', 'Busy');
    await planner.submitAndConfirm();
    await app.answer(/ERROR : Busy/, 'OK');
    // The service refuses in this way if a site has no visits.
    backend.refuseNext('GET_VISIT_PLANNED', 'NO DATA FOUND');
    await planner.submitAndConfirm();
    await app.answer(PLANNED, 'Ok');
    const midnight = `${shown(date, 'yyyy/MM/dd')} 00:00:00`;
    expect((await backend.lastSent('CREATE_VISIT_PLANNER')).body).toEqual({
      SITE_ID: Number(site.SITE_ID),
      SUPERVISOR_ID: 'P1010',
      CREATED_BY: 'P1010',
      CARPENTER_ID: 0,
      VISIT_TYPE: 'SITE_VISIT',
      SUPERVISOR_VISIT_REASON: 'QC,RORI Check,Granite',
      CARPENTER_VISIT_REASON: '',
      CARPENTER_ASSIGNED: '',
      HELPER_ASSIGNED: '',
      VISIT_DATE_FROM: midnight,
      VISIT_DATE_TO: midnight,
      VISIT_TIME_FROM: '14:30:00',
      VISIT_TIME_TO: '15:00:00',
    });

    await app.expectScreen('SitevisitplannerPage');
    await expect(planner.day(15)).toHaveAccessibleName(/has visits/);
    await planner.day(8).click();
    await expect(app.screen).toContainText(`Site Visits for: 08-${shown(date, 'MMM')} to 15-`);
    await expect(planner.cards.filter({ hasText: 'Usha Menon' })).toContainText(
      'Time: 2:30:00 PM - 3:00:00 PM',
    );
    await app.open('MyPlannerPage');
    await expect(app.screen.locator('tr', { hasText: 'Usha Menon' })).toContainText(/ISM.*15-.*Granite/s);
  });
});

test('of hundreds of sites that a letter finds only those near are drawn', async ({ app, backend, list }) => {
  for (let sites = 0; sites < 300; sites++)
    backend.addSite({ CURRENT_STAGE: 'DISPATCH', CUSTOMER_NAME: `Zubin ${sites}` });
  const planner = new VisitPlanner(app);
  await app.signInAsAdmin();
  await app.open('SitevisitplannerPage');
  await app.button('Plan a visit').click();
  await app.screen.getByRole('searchbox').fill('zubin');
  await list.expectLength(300);
  expect(await planner.cards.count()).toBeLessThan(100);
  await list.scrollToEnd();
  await app.button('Select').last().click();
  await expect(app.field('QC')).toBeVisible();
});

test('a site check whose update failed is not planned twice', async ({ app, backend }) => {
  const site = backend.addSite({ CURRENT_STAGE: 'BOOK_KITCHEN' });
  const planner = new VisitPlanner(app);
  await app.signInAsAdmin();
  await app.open('CreatesitevisitPage', {
    param1: site,
    fromPage: 'BookkitchendetailPage',
    siteId: Number(site.SITE_ID),
    passDateArray: [],
    siteVisitPlan: [],
  });
  await app.field('RORI marking').check();
  await app.button('Submit').click();
  await app.answer('Visit Date is mandatory', 'OK');
  await app.pickDate('Visit Date', day(2));
  await planner.enterTimes();
  backend.refuseNext('TestUpdate', 'Locked');
  await planner.submitAndConfirm();
  await app.answer('Site updation failed !', 'OK');
  await expect(app.field('Visit Date')).toBeDisabled();
  await expect(app.screen.getByRole('searchbox')).toBeDisabled();

  await app.button('Submit').click();
  await app.answer(PLANNED, 'Ok');
  await app.expectScreen('BookkitchendetailPage');
  expect(backend.sent('CREATE_VISIT_PLANNER')).toHaveLength(1);
  expect((await backend.lastSent('TestUpdate', 2)).body).toMatchObject({
    LAST_UPDATE_ACTIVITY: 'SITE_CHECK_CONFIRM_BY_SUPERVISOR',
    TECH_SITE_CHECK_DATE: day(2),
    AGENT_CODE: 'DL002',
  });
  await expect(app.page.locator('[data-screen=CreatesitevisitPage]')).toHaveCount(0);
});

test('a visit that may be stored stays as it was entered until the next try', async ({ app, backend }) => {
  const site = backend.addSite({ CURRENT_STAGE: 'DISPATCH' });
  const planner = new VisitPlanner(app);
  await app.signInAsAdmin();
  await app.open('SitevisitplannerPage');
  await app.button('Plan a visit').click();
  await planner.chooseSite(site);
  await app.field('QC').check();
  await planner.enterTimes();
  await withoutReply(app, backend, 'CREATE_VISIT_PLANNER', async () => {
    await planner.submitAndConfirm();
    await app.answer('It may have been saved', 'OK');
  });
  await expect(app.field('Visit Date')).toBeDisabled();
  await planner.submitAndConfirm();
  await app.answer(PLANNED, 'Ok');
  expect(backend.sent('CREATE_VISIT_PLANNER')).toHaveLength(1);
});

test('a read without an answer is never shown as no visits', async ({ app, backend }) => {
  const site = backend.addSite({ CURRENT_STAGE: 'DISPATCH', CUSTOMER_NAME: 'Usha Menon' });
  seedCarpenterWork(backend.store, site, { days: 2, carpenterId: 301 });
  await app.signInAsAdmin();
  backend.failNext('GET_SITE_FOR_VISITS', 'Down', 502);
  await app.open('MyPlannerPage');
  await expect(app.screen.locator('tr', { hasText: 'Usha Menon' })).toContainText('Ramesh Suthar');
  await app.button('Try again').click();
  await app.button('Plan Visit', app.screen.locator('tr', { hasText: site.SITE_ID })).click();
  await app.expectScreen('CreatecarpentervisitPage');
  await expect(app.screen.getByRole('banner')).toContainText('Usha Menon');

  backend.failNext('GET_VISIT_PLANNED', 'Down', 502);
  await app.open('SitevisitplannerPage');
  await app.answer('Down', 'OK');
  await expect(app.screen).not.toContainText('No Visits for');
  await app.button('Try again').click();
  await expect(app.screen).toContainText('Site Visits for');
  await app.pressBack();
  await app.answer('Do you want to go to Home ?', 'YES');
  await app.expectScreen('NotificationPage');
});

test('a visit whose reply comes after its form was left still shows in the planner', async ({
  app,
  backend,
}) => {
  const site = backend.addSite({ CURRENT_STAGE: 'DISPATCH', CUSTOMER_NAME: 'Usha Menon' });
  const planner = new VisitPlanner(app);
  await app.signInAsAdmin();
  await app.open('SitevisitplannerPage');
  await app.button('Plan a visit').click();
  await app.expectScreen('CreatesitevisitPage');
  await planner.chooseSite(site);
  await app.field('QC').check();
  await planner.enterTimes();
  const answer = backend.holdNext('CREATE_VISIT_PLANNER');
  await planner.submitAndConfirm();
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await app.settle();
  await expect(app.field('Visit Date')).toBeDisabled();
  await app.leaveUnsent(() => app.pressBack());
  await app.expectScreen('SitevisitplannerPage');

  answer();
  await app.answer(PLANNED, 'Ok');
  await expect(planner.cards.filter({ hasText: 'Usha Menon' })).toHaveCount(1);
});

test('a planner and its form that stood open overnight go on to the new day', async ({ app, backend }) => {
  const site = backend.addSite({ CURRENT_STAGE: 'ORDER_LOG' });
  const planner = new VisitPlanner(app);
  await app.signInAsAdmin();
  await app.open('SitevisitplannerPage');
  await app.button('Plan a visit').click();
  await planner.chooseSite(site);
  await app.leaveOvernight();
  await expect(app.field('Visit Date')).toHaveValue(shown(day(1), 'dd/MMM/yyyy'));
  await app.button('Back').click();
  await expect(planner.day(Number(day(1).slice(-2)))).toHaveAttribute('aria-pressed', 'true');
});
