import { closingOn } from '../../backend/areas/installation/seed.ts';
import { seedSiteWork, WORK_OF } from '../../backend/areas/installation/site-work.ts';
import { seedMiscOrder } from '../../backend/areas/misc-orders/seed.ts';
import { day } from '../../backend/dates.ts';
import type { LeadInfo } from '../../src/services/records/leads/lead.ts';
import type { Backend } from '../support/backend.ts';
import { expect, inBothForms, test } from '../support/test.ts';
import { dateWork } from './forms.ts';

const DETAIL = 'InstallationStageDetailPage';
const CLOSURE = 'Initiate Site Closure';

/** Adds a site in phase 2 that is ready to be moved to site closure, unless `fields` say otherwise. */
function finishedSite(backend: Backend, fields: Partial<LeadInfo> = {}): LeadInfo {
  const lead = backend.addLead({
    CURRENT_STAGE: 'INSTALLATION',
    INSTALLATION_PHASE: 'INSTALLATION_PHASE_2',
    ...closingOn(day(3)),
    ...fields,
  });
  seedSiteWork(backend.store, lead, WORK_OF.phaseTwo);
  return lead;
}

inBothForms(() => {
  test('a supervisor takes a site through both phases', async ({ app, backend, list }) => {
    const { SITE_ID } = backend.addLead({ CURRENT_STAGE: 'INSTALLATION', PROJECT_TYPE: 'Modular' });
    await app.signIn('SUPERVISOR');
    await app.openFromMenu('Installation Phase 1');
    await list.open(SITE_ID);
    await app.step('New Miscellaneous Order').click();
    await app.answer('Please select material check date to create new misc order.', 'OK');

    await app.pickDate('Expected Closure Date', day(9));
    await dateWork(app, 'Material Checking Done');
    await expect(app.step('Site Work')).toContainText('Pending');
    await expect(app.button('Initiate Phase 2')).toBeDisabled();
    await dateWork(app, 'Base Unit Installation');
    await app.button('Initiate Phase 2').click();
    await app.answer('move this site to installation phase 2 stage?', 'YES');
    await app.answer('The lead has been moved to installation phase 2 stage.', 'OK');
    expect((await backend.lastSent('update_site')).body).toMatchObject({
      CURRENT_STAGE: 'INSTALLATION',
      INSTALLATION_PHASE: 'INSTALLATION_PHASE_2',
      LAST_UPDATE_ACTIVITY: 'TAKE_DELIVERY',
      EXPECTED_CLOSURE_DATE: day(9),
      OWNER_GROUP: 'DESIGNER',
      FOLLOWUP_DATE: '',
    });

    await app.expectScreen('InstallationPhaseTwoListPage');
    await list.open(SITE_ID);
    await expect(app.step('Site Work')).toContainText('Pending');
    await expect(app.button(CLOSURE)).toBeDisabled();
    await dateWork(app, 'Wall Unit Installation', 'Counter Top Fixing', 'Kitchen Usable');
    await app.button(CLOSURE).click();
    await app.answer('move this site to site closure stage?', 'YES');
    await app.answer('The lead has been moved to site closure stage.', 'OK');
    await app.expectScreen('SiteClosureListPage');
    await expect(list.row(SITE_ID)).toBeVisible();
  });
});

test('work is dated in turn and by phase, and a cleared day saves nothing', async ({ app, backend }) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'INSTALLATION', PROJECT_TYPE: 'Civil' });
  await app.signIn('SUPERVISOR');
  await app.openLead('SiteWorkDetailsPage', lead);
  await expect(app.field('Base Unit Installation')).toBeDisabled();
  await app.pickDate('Material Checking Done', day(-2));
  await expect(app.field('Base Unit Installation')).toBeEnabled();
  await expect(app.field('Appliance Installation')).toBeDisabled();

  backend.refuseNext('create_siteworkdetails', 'The site is locked');
  await app.button('Save').click();
  await app.expectToast('The site is locked');
  expect((await backend.lastSent('create_siteworkdetails')).body).toMatchObject({
    SITE_ID: Number(lead.SITE_ID),
    WORK_DONE_LIST: [
      { POSITION_OF_WORK: 1, TYPE_OF_SITE: 'Civil', WORK_DATE: expect.stringMatching(`^${day(-2)} \\d\\d:`) },
    ],
  });
  await app.field('Material Checking Done').fill('');
  await app.field('Material Checking Done').blur();
  await expect(app.button('Save')).toBeDisabled();
});

for (const operation of ['getsiteworkmaster', 'getsiteworkdeatils', 'getMiscOrder']) {
  test(`the closure waits for an answer to ${operation}`, async ({ app, backend }) => {
    const lead = finishedSite(backend);
    await app.signIn('SUPERVISOR');
    backend.failNext(operation);
    await app.openLead(DETAIL, lead);
    const retry = app.screen.getByText('Try again').first();
    await expect(retry).toBeVisible();
    await expect(app.button(CLOSURE)).toBeDisabled();
    await retry.click();
    await expect(app.button(CLOSURE)).toBeEnabled();
  });
}

test('an open misc order or a past date holds the closure back', async ({ app, backend }) => {
  const [ordered, late] = [finishedSite(backend), finishedSite(backend, closingOn(day(-1)))];
  seedMiscOrder(backend.store, ordered, 'ILF_REFFERED_BACK');
  seedMiscOrder(backend.store, late, 'DROPPED');
  await app.signIn('SUPERVISOR');
  await app.openLead(DETAIL, ordered);
  await expect(app.screen).toContainText('A misc order is still open.');
  await expect(app.button(CLOSURE)).toBeDisabled();

  await app.button('Back').click();
  await app.expectScreen('DashboardPage');
  await app.openLead(DETAIL, late);
  await app.button(CLOSURE).click();
  await app.expectToast('Expected closure date cannot be past date.');
  expect(backend.sent('update_site')).toEqual([]);
});

for (const designation of ['DESIGNER', 'DNO']) {
  test(`a ${designation} only looks`, async ({ app, backend }) => {
    const lead = finishedSite(backend);
    await app.signIn(designation);
    await app.openLead(DETAIL, lead);
    await expect(app.field('Expected Closure Date')).toBeDisabled();
    await expect(app.step('New Miscellaneous Order')).toBeDisabled();
    await app.step('Site Work').click();
    await expect(app.field('Props Installation')).toBeDisabled();
    await expect(app.page.getByRole('button', { name: 'Save' })).toHaveCount(0);
  });
}

test("a lead of an RM user goes on after its closure date was saved, also on a colleague's device", async ({
  app,
  backend,
}) => {
  const lead = finishedSite(backend, { OWNER_GROUP: 'RM' });
  await app.signIn('SUPERVISOR');
  await app.openLead(DETAIL, lead);
  await app.pickDate('Expected Closure Date', day(5));
  await app.button('Save').click();
  await app.button(CLOSURE).click();
  await app.answer('move this site to site closure stage?', 'NO');

  Object.assign(backend.lead(lead.SITE_ID)!, { OWNER_GROUP: 'RM' });
  await app.openLead(DETAIL, lead);
  Object.assign(backend.lead(lead.SITE_ID)!, { OWNER_GROUP: 'DESIGNER' });
  await app.button(CLOSURE).click();
  await app.answer('move this site to site closure stage?', 'YES');
  await app.answer('The lead has been moved to site closure stage.', 'OK');
});
