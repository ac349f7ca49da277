import { seedCarpenterWork } from '../../../backend/areas/admin/planner/seed.ts';
import { roster } from '../../../backend/areas/carpenters/roster.ts';
import { day } from '../../../backend/dates.ts';
import { expect, inAdminBuild, inBothForms, test } from '../../support/test.ts';
import { VisitPlanner } from '../../support/visit-planner.ts';

inAdminBuild();

const PLANNED = 'Visit has been planned for Carpenter Successfully';
const SMS = 'SEND_SITE_DETAILS_AS_SMS';
const thisMonth = (number: number) => `${day().slice(0, 8)}${number}`;

inBothForms(() => {
  test('a visit of several days is planned, announced and marked', async ({ app, backend }) => {
    const site = backend.addSite({ CURRENT_STAGE: 'INSTALLATION', CUSTOMER_NAME: 'Usha Menon' });
    // The first carpenter of the list gets the same name as the third one, whom the test chooses.
    Object.assign(roster(backend.store)[0]!, { CARPENTER_NAME: 'Dinesh Vishwakarma' });
    const mobile = roster(backend.store)[2]!.CARPENTER_MOBILE;
    const planner = new VisitPlanner(app);
    await app.signInAsAdmin({}, 'SUPERVISOR');
    await app.openFromMenu('My Carpenter');
    await app.step('Schedule Carpenter Visit').click();
    await app.settle();
    await planner.turnToNextMonth();
    await planner.day(14).click();
    await app.button('Plan a visit').click();
    await app.expectScreen('CreatecarpentervisitPage');
    await expect(app.screen).toContainText('Search for the site');
    await planner.chooseSite(site);

    await planner.pick('Carpenter', 'Salim Ansari');
    await expect(app.screen).toContainText('No Helper has been assigned for this Carpenter');
    await app.button('Submit').click();
    await app.answer('Select atleast one Helper..!!', 'OK');
    await planner.pick('Carpenter', `Dinesh Vishwakarma (${mobile})`);
    await app.field('Sonu Prajapati').check();
    await app.field('Raju Kamble').check();
    await planner.pick('Reason of Visit', 'Miscellaneous Installation');
    await app.field('To Date').fill((await app.field('From Date').inputValue()).replace('14', '17'));
    await planner.enterTimes('09:05', '18:00');
    await app.button('Clear search').click();
    await planner.submitAndConfirm();
    await app.answer(PLANNED, 'Ok');

    expect((await backend.lastSent('CREATE_VISIT_PLANNER')).body).toMatchObject({
      SITE_ID: Number(site.SITE_ID),
      VISIT_TYPE: 'CARPENTER_VISIT',
      CREATED_BY: 'P1002',
      CARPENTER_ID: 303,
      HELPER_ASSIGNED: 'Sonu Prajapati,Raju Kamble',
      VISIT_DATE_TO: expect.stringMatching(/^\d{4}\/\d\d\/17 00:00:00$/),
    });
    expect((await backend.lastSent('createNotification')).body).toMatchObject({
      NOTIFICATION_SENT_FROM_DESIGNATION: 'SUPERVISOR',
      NOTIFICATION_SENT_TO_DESIGNATION: 'DNO',
      LAST_ACTION_PERFORMED: 'Carpenter assigned to a Site',
    });
    expect((await backend.lastSent(SMS)).body).toMatchObject({
      ACTION: 'MISCELLANEOUS_CARPENTER_ASSIGNED',
      CARPENTER_MOBILE_NUMBER: mobile,
      MISCELLANEOUS_INSTALLATION_PLANNED_START_DATE_TIME: expect.stringMatching(/\/14 09:05:00$/),
    });

    await app.expectScreen('CarpentervisitplannerPage');
    await expect(app.page.locator('[data-screen=CreatecarpentervisitPage]')).toHaveCount(0);
    await app.settle();
    await planner.turnToNextMonth();
    await expect(planner.day(14)).toHaveAccessibleName(/has visits/);
    await expect(planner.day(15)).not.toHaveAccessibleName(/has visits/);
    await planner.day(17).click();
    await expect(planner.cards.filter({ hasText: 'Usha Menon' })).toContainText(
      'Carpenter: Dinesh Vishwakarma',
    );
  });
});

test("only the chosen site's people are told, and a failed message stores no second visit", async ({
  app,
  backend,
}) => {
  const first = backend.addSite({ CURRENT_STAGE: 'DISPATCH' });
  const second = backend.addSite({ CURRENT_STAGE: 'DISPATCH', CUSTOMER_NAME: 'Usha Menon' });
  const planner = new VisitPlanner(app);
  await app.signInAsAdmin({}, 'SUPERVISOR');
  const answerFirst = backend.holdNext('getSite');
  await app.open('CreatecarpentervisitPage', {
    param1: first,
    fromPage: 'DispatchDetailView',
    siteId: Number(first.SITE_ID),
    passDateArray: [{ DATE: thisMonth(10) }],
    siteVisitPlan: [],
  });
  await backend.lastSent('getSite');
  await planner.pick('Carpenter', 'Ramesh Suthar');
  await app.field('Mukesh Jangid').check();
  await planner.pick('Reason of Visit', 'Kitchen / Wardrobe Installation');
  await app.pickDate('To Date', thisMonth(11));
  await planner.enterTimes();

  backend.refuseNext('getSite', 'Not now');
  await planner.chooseSite(second);
  await app.answer('Site details fetching failed !', 'OK');
  answerFirst();
  await app.idle();
  backend.refuseNext('getSite', 'Not now');
  await planner.submitAndConfirm();
  await app.answer('Site details fetching failed !', 'OK');
  expect(backend.sent('CREATE_VISIT_PLANNER')).toEqual([]);

  backend.refuseNext('createNotification', 'Not now');
  await planner.submitAndConfirm();
  await app.expectToast('Notification Sending failed !');
  await app.answer(PLANNED, 'Ok');
  await app.expectScreen('DispatchdetailviewPage');
  expect(backend.sent('CREATE_VISIT_PLANNER')).toHaveLength(1);
  const { body } = await backend.lastSent(SMS);
  expect(body).toMatchObject({ ACTION: 'CARPENTER_ASSIGNED', CUSTOMER_NAME: 'Usha Menon' });
  expect(body.SMS_DETAILS).toContainEqual(
    expect.objectContaining({ SENT_TO_MOBILE: second.MOBILE_NUMBER_PRIMARY }),
  );
});

test("a site's details are shared once it has a carpenter", async ({ app, backend }) => {
  backend.addSite({ CURRENT_STAGE: 'DISPATCH', CUSTOMER_NAME: 'Zoya Unplanned' });
  const site = backend.addSite({
    CURRENT_STAGE: 'INSTALLATION',
    CUSTOMER_NAME: 'Zoya Menon',
    SOURCE_OF_LEAD: '',
  });
  seedCarpenterWork(backend.store, site);
  const share = (name: string) =>
    app.button('Share', app.screen.getByRole('article').filter({ hasText: name })).click();
  await app.signInAsAdmin({}, 'SUPERVISOR');
  await app.openFromMenu('My Carpenter');
  await app.step('Share Site Details').click();
  await app.expectScreen('CarpenterSitesPage');
  await app.button('Search bar').click();
  await app.screen.getByRole('searchbox').fill('zoya');
  await share('Zoya Unplanned');
  await app.answer('No Carpenter has been assigned for this site', 'OK');

  await share('Zoya Menon');
  const window = app.page.locator('page-share-carpenter-modal');
  await app.button('Submit', window).click();
  await app.answer('Please select to be shared with option', 'Ok');
  await app.field('Dealer', window).check();
  await app.field('Phone Number', window).fill('9812345670');
  backend.refuseNext('SHARE_DETAILS_AS_SMS', 'No credit');
  await app.button('Submit', window).click();
  await app.answer('SMS sending failed !', 'OK');
  await app.button('Submit', window).click();
  await app.answer('Site details has been shared successfully !!', 'Ok');
  await app.expectScreen('CarpentervisitplannerPage');
  expect((await backend.lastSent('SHARE_DETAILS_AS_SMS', 2)).body).toEqual({
    MESSAGE:
      `Sharing Site Details: <br> Site ID: ${site.SITE_ID}<br> Customer Name: Zoya Menon<br> Project Type: Modular` +
      '<br> Source Of Lead: <br> Carpenter Name: Dinesh Vishwakarma',
    MOBILE_NUMBER: '9812345670',
    SITE_ID: site.SITE_ID,
    CUST_ID: site.CUST_ID,
  });
});

test('the dispatch detail shows its carpenter, even when the reply comes after the form was left', async ({
  app,
  backend,
}) => {
  const site = backend.addSite({ CURRENT_STAGE: 'DISPATCH' });
  const planner = new VisitPlanner(app);
  await app.signInAsAdmin({}, 'SUPERVISOR');
  await app.open('DispatchdetailviewPage', { param1: site });
  await app.step('Assign Carpenter').click();
  await app.expectScreen('CreatecarpentervisitPage');
  await planner.pick('Carpenter', 'Ramesh Suthar');
  await app.field('Mukesh Jangid').check();
  await planner.pick('Reason of Visit', 'Kitchen / Wardrobe Installation');
  await app.pickDate('From Date', thisMonth(10));
  await app.pickDate('To Date', thisMonth(11));
  await planner.enterTimes();
  const answer = backend.holdNext('CREATE_VISIT_PLANNER');
  await planner.submitAndConfirm();
  await backend.lastSent('CREATE_VISIT_PLANNER');
  await app.pressBack();
  await app.settle();
  await expect(app.field('Mukesh Jangid')).toBeDisabled();
  await app.leaveUnsent(() => app.pressBack());
  await app.expectScreen('DispatchdetailviewPage');

  answer();
  await app.answer(PLANNED, 'Ok');
  await expect(app.step('Assign Carpenter')).toContainText('Ramesh Suthar');
});

test('a visit that is planned in the morning starts that day, though its form was opened the day before', async ({
  app,
  backend,
}) => {
  const site = backend.addSite({ CURRENT_STAGE: 'DISPATCH' });
  await app.signInAsAdmin({}, 'SUPERVISOR');
  await app.open('CarpentervisitplannerPage');
  await app.button('Plan a visit').click();
  await new VisitPlanner(app).chooseSite(site);
  const date = app.field('From Date');
  const evening = await date.inputValue();
  await app.leaveOvernight();
  await expect(date).not.toHaveValue(evening);
});
