import { seedKrf } from '../../../backend/areas/admin/design/krf.ts';
import { seedVisitPictures } from '../../../backend/areas/admin/site-visit/seed.ts';
import { day } from '../../../backend/dates.ts';
import { chooseFiles, pictureFile } from '../../support/files.ts';
import { expect, inAdminBuild, inBothForms, test } from '../../support/test.ts';

inAdminBuild();

const CURRENT_STAGE = 'SITE_VISIT';

inBothForms(() => {
  test('a wardrobe goes through its visit to the design', async ({ app, backend }) => {
    const site = backend.addSite({
      CURRENT_STAGE,
      PROJECT_TYPE: 'Wardrobe',
      FOLLOWUP_DATE: day(1),
      MONEY_RECEIVED: 'null',
    });
    seedVisitPictures(backend.store, site);
    await app.signInAsAdmin();
    await app.open('SitevisitdetailPage', { param1: site });
    await expect(app.step('Upload kitchen measurements')).toContainText('Completed');
    await expect(app.step('Collect Site visit charges')).toContainText('Pending');
    await expect(app.screen).not.toContainText('Kitchen requirement form');
    await app.button('Initiate Design').click();
    await app.answer('Hi, Please update the follow-up date !', 'OK');
    const isOld = app.screen.getByText('Not confirmed for this stage until it is saved again');
    await expect(isOld).toBeVisible();
    await app.button('Reschedule').click();
    await app.button('Submit').click();
    await expect(app.step('Collect Site visit charges')).toContainText('Pending');
    await expect(isOld).toBeHidden();

    await app.step('Collect Site visit charges').click();
    await expect(app.button('Back')).toBeVisible();
    await app.field('Rs').fill('-5');
    await app.button('Submit').click();
    await app.answer('Please Enter Valid Amount.', 'OK');
    await app.field('Rs').fill('0');
    await app.button('Submit').click();
    await app.answer('Do you want to record an amount of 0 ?', 'No');
    await app.field('Rs').fill('750.50');
    await app.button('Submit').click();
    await app.step('Collect Site visit charges').click();
    await app.answer(/already been entered !.*₹ 750.50 collected/, 'OK');

    await app.button('Initiate Design').click();
    backend.refuseNext('UPDATE_SITE', 'Locked');
    await app.button('Yes', app.dialog).click();
    await app.answer(/Site updation failed !\s*Locked/, 'OK');
    await app.answer('Do you want to move this lead to Design stage ?', 'Yes');
    await app.answer('The lead has been moved to Design stage', 'Ok');
    await app.expectScreen('DesignPage');
    expect((await backend.lastSent('UPDATE_SITE')).body).toMatchObject({
      CURRENT_STAGE: 'DESIGN',
      AGENT_CODE: site.AGENT_CODE,
      MONEY_RECEIVED: '750.5',
      FOLLOWUP_DATE: day(1),
    });
  });
});

test('the gate and the charges wait for what they depend on', async ({ app, backend }) => {
  const site = backend.addSite({ CURRENT_STAGE, MONEY_RECEIVED: 0 }, ['FOLLOWUP_DATE_UPDATE']);
  seedKrf(backend.store, site, { OTHER: [] });
  await app.signInAsAdmin();
  backend.failNext('SITE_HISTORY', 'Down', 500);
  backend.failNext('GET_COMMENT2', 'Down', 500);
  await app.open('SitevisitdetailPage', { param1: site });
  await app.answer('Site history fetching failed !', 'OK');
  await expect(app.button('Initiate Design')).toBeDisabled();
  await expect(app.button('View')).toHaveCount(0);

  await app.step('Collect Site visit charges').click();
  await expect(app.step('Kitchen requirement form')).toContainText('Pending');
  await app.expectScreen('SitevisitdetailPage');
  await expect(app.button('Initiate Design')).toBeDisabled();

  await app.button('Try again').click();
  await expect(app.step('Collect Site visit charges')).toContainText('Pending');
  await app.button('Initiate Design').click();
  await app.answer('KRF is mandatory !', 'OK');
});

test('a form, a picture and a move that are stored after Back still reach the detail', async ({
  app,
  backend,
}) => {
  const site = backend.addSite({ CURRENT_STAGE }, ['FOLLOWUP_DATE_UPDATE', 'COLLECT_SITE_VISIT_CHARGES']);
  seedKrf(backend.store, site, { OTHER: [{}] });
  const leaveBefore = async (operation: string, start: () => Promise<void>) => {
    const calls = backend.sent(operation).length;
    const answer = backend.holdNext(operation);
    await start();
    await backend.lastSent(operation, calls + 1);
    await app.pressBack();
    await app.settle();
    return answer;
  };
  await app.signInAsAdmin();
  await app.open('SitevisitdetailPage', { param1: site });

  await app.step('Kitchen requirement form').click();
  await app.tab('Other Options').click();
  await app.field('Other Requirements').fill('A wine rack');
  const save = await leaveBefore('ADD_KRF', () => app.button('Save').click());
  await app.leaveUnsent(() => app.pressBack());
  await expect(app.step('Kitchen requirement form')).toContainText('Pending');
  save();
  await app.answer('KRF saved successfully', 'OK');
  await expect(app.step('Kitchen requirement form')).toContainText('Completed');

  await app.step('Upload kitchen measurements').click();
  const record = backend.holdNext('ADD_COMMENT2');
  await chooseFiles(app.button('Upload'), pictureFile('wall.png'));
  await backend.lastSent('ADD_COMMENT2');
  await app.button('Back').click();
  await expect(app.step('Upload kitchen measurements')).toContainText('Pending');
  await app.settle();
  seedVisitPictures(backend.store, site);
  record();
  await expect(app.step('Upload kitchen measurements')).toContainText('Completed');

  await app.button('Initiate Design').click();
  const move = await leaveBefore('UPDATE_SITE', () => app.button('Yes', app.dialog).click());
  await app.button('No', app.dialog).click();
  move();
  await app.answer('The lead has been moved to Design stage', 'Ok');
  await app.expectScreen('DesignPage');
});

test('a site that the design centre holds opens no task', async ({ app, backend }) => {
  await app.signInAsAdmin();
  await app.open('SitevisitdetailPage', { param1: backend.addSite({ CURRENT_STAGE, OWNER: 'DC' }) });
  await expect(app.screen).toContainText('The steps of this site are with the design centre.');
  for (const row of [
    'Add discussion note',
    'Kitchen requirement form',
    'Collect Site visit charges',
    'Capture site condition Images',
  ]) {
    await app.step(row).click();
    await app.answer(/Hi, site is pending with DC/, 'OK');
  }
  await app.button('Initiate Design').click();
  await app.answer(/Hi, Site is pending with DC/, 'OK');
  await app.pressBack();
  await app.expectScreen('SiteVisitSitesPage');
});

test('the project type is confirmed with the SQ name that goes with it', async ({ app, backend }) => {
  const site = backend.addSite({ CURRENT_STAGE, SQ_NAME: 'Rao-Patil-Modular' });
  await app.signInAsAdmin();
  await app.open('ProjectTypePage', { param1: site });
  await app.button('Confirm Project Type').click();
  await app.answer('Do you want to confirm "Modular" as the Project Type?', 'No');
  await app.field('Project Type:').selectOption('Civil');
  await expect(app.field('SQ Name:')).toHaveValue('Rao-Patil-Civil');
  await app.button('Confirm Project Type').click();
  await app.answer('You have edited project type as "Civil".', 'Yes');
  await app.answer('Project type has been confirmed successfully !', 'Ok');
  await app.expectScreen('LeadcapturePage');
  expect(backend.sent('UPDATE_SITE')).toHaveLength(1);
  expect(backend.lead(site.SITE_ID)).toMatchObject({ PROJECT_TYPE: 'Civil', SQ_NAME: 'Rao-Patil-Civil' });

  await app.idle();
  await app.open('SiteCheckStubPage', { param1: site });
  await app.pressBack();
  await app.expectScreen('HoTechCheckRequestPage');
});

test('"Rs" stands before the charges, as before every amount', async ({ app, backend }) => {
  await app.signInAsAdmin();
  await app.open('CollectSiteVisitChargesPage', { param1: backend.addSite({ CURRENT_STAGE }) });
  const unit = (await app.screen.getByText('Rs', { exact: true }).boundingBox())!;
  const amount = (await app.field('Rs').boundingBox())!;
  expect(unit.x + unit.width).toBeLessThan(amount.x);
});
