import { addProject, projects } from '../../backend/areas/design/design-projects.ts';
import { expireTokens } from '../../backend/areas/design/platform-tokens.ts';
import { NEED_MAPPING } from '../../backend/seed/need-mapping.ts';
import { changeLead } from '../../backend/store/leads.ts';
import type { LeadInfo } from '../../src/services/records/leads/lead.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { frameOf, openFrame, PlannerFrame } from '../support/planner.ts';
import { expect, test } from '../support/test.ts';

const CREATE = 'POST api/projects';

const designsOf = (backend: Backend, { SITE_ID }: LeadInfo) =>
  projects(backend.store).filter(({ customerId }) => customerId === SITE_ID);

test('a new design is created once, however soon it is saved again, and closes only after its BOM', async ({
  app,
  backend,
}) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'DESIGN' });
  const planner = await openFrame(app, lead, { projectAppDistribution: 'KaviNestil' });
  const release = backend.holdNext(CREATE);
  await planner.press('Save');
  await backend.lastSent(CREATE);
  await app.pressBack();
  await planner.press('Save');
  await planner.page.getByRole('button', { name: 'Close', exact: true }).dispatchEvent('click');

  release();
  const { body } = await backend.lastSent('quotation/parameter');
  expect(body).toMatchObject({ event: 'ProjectInfoGenerated' });
  expect(backend.sent(CREATE)).toHaveLength(1);
  expect(designsOf(backend, lead)).toMatchObject([{ name: 'New kitchen', appDistribution: 'KaviNestil' }]);
  await planner.press('Close');
  await app.expectScreen('DashboardPage');
});

test('a long day in the planner costs no design', async ({ app, backend }) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'DESIGN' });
  const planner = await openFrame(app, lead);
  await backend.lastSent('platform/login');
  expireTokens(backend.store, 'access');
  await planner.press('Let the token expire');
  await expect(planner.status).toHaveText('The token was renewed');
  expireTokens(backend.store, 'access');
  await planner.press('Save');
  await expect(planner.status).toHaveText('Saved');
  expect(designsOf(backend, lead)).toHaveLength(1);
  expect(await app.toasts.innerText()).toBe('');
});

test('a design that could not be recorded is dropped only when the user says so', async ({
  app,
  backend,
}) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'DESIGN' });
  const planner = await openFrame(app, lead);
  const question = 'Whatever has not been saved will be lost.';
  await app.pressBack();
  await app.answer(question, 'NO');
  for (const [tries, button] of ['Close', 'Close at once'].entries()) {
    backend.answerNext(CREATE, { status: false });
    await planner.press('Save');
    await backend.lastSent(CREATE, tries + 1);
    await app.idle();
    await app.expectToast('Unable to save design,Please try again later.!!');
    await planner.press(button);
    await app.answer(question, 'NO');
  }
  backend.failNext('quotation/bom', 'The plan is too large');
  await planner.press('Save');
  await app.expectToast('The plan is too large');
  await planner.press('Close');
  await app.answer(question, 'NO');

  await planner.press('Save');
  await backend.lastSent('quotation/parameter');
  await app.idle();
  await planner.press('Close');
  await app.expectScreen('DashboardPage');
});

test('a planner that does not load can be closed or tried again', async ({ app, backend }) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'DESIGN' });
  await app.signIn('DESIGNER');
  await app.idle();
  await app.page.clock.install();
  const late = app.screen.getByRole('alert');
  for (const way of ['Close', 'Try again']) {
    backend.holdNext('GET platform/planner');
    await app.open('PlannerFramePage', frameOf(lead));
    await app.page.clock.fastForward(20_000);
    await expect(late).toHaveCount(0);
    await app.page.clock.fastForward(10_000);
    await expect(late).toContainText("The planner hasn't opened yet.");
    await app.button(way, late).click();
    if (way === 'Close') await app.expectScreen('DashboardPage');
  }
  await new PlannerFrame(app).setup();
  await app.page.clock.fastForward(30_000);
  await expect(late).toHaveCount(0);
});

test('a locked design saves nothing, and only the frame is heard', async ({ app, backend }) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'DESIGN' });
  const { id } = addProject(backend.store, lead, { name: 'Sea view' });
  const design = {
    comingFrom: 'lead_existingProject',
    projectID: id,
    isProjectLocked: true,
    isFullHomeDesign: true,
  };
  const planner = await openFrame(app, lead, design);
  await expect(planner.status).toHaveText('Signed in to NestilTest');
  await expect(planner.page.getByLabel('Design name')).toHaveValue('Sea view');
  await app.page.evaluate(() => postMessage({ event: 'ConfiguratorClosed' }, '*'));
  await planner.press('Save');
  await app.answer('Project is locked.', 'OK');
  expect(await planner.page.getByRole('note').innerText()).toContain('"disableSave": true');

  backend.failNext('techcheck');
  await planner.press('Need help');
  await expect(app.overlay).toContainText('BU_600');
  await expect(app.overlay).not.toContainText('No errors');
  await app.button('Try again', app.overlay).click();
  await expect(app.overlay).toContainText(/1\. Base units.*Sink unit 900.*a\. The sink.*b\. A filler/);
  expect((await backend.lastSent('bom/zivav')).query).toEqual({});
});

test('the help for a design that is not saved asks the platform nothing', async ({ app, backend }) => {
  const planner = await openFrame(app, backend.addLead());
  await planner.press('Need help');
  await expect(app.overlay).toContainText('Please save the design first.');
  expect(backend.sent('techcheck')).toEqual([]);
});

test('the auto proposal narrows the layouts by the size, and sets the planner up with the finish on show', async ({
  app,
  backend,
}) => {
  const leadInfo = backend.addLead({ CURRENT_STAGE: 'DESIGN' });
  await app.signIn('DESIGNER');
  await app.open('AutoProposalPage', { leadInfo });
  const choose = async (...answers: string[]) => {
    for (const answer of answers) {
      await app.screen.locator('.title', { hasText: answer }).first().click();
      await app.button('Next').click();
    }
  };
  const back = app.screen.locator('footer').getByRole('button', { name: 'Back' });
  await choose(`9' x 8'`, 'L Kitchen');
  await back.click();
  await back.click();
  await choose(`16' x 14'`);
  await expect(app.screen.locator('.title')).toHaveText([
    'Straight with Island',
    'L with Island',
    'U with Island',
  ]);
  await expect(app.button('Next')).toBeDisabled();
  await choose('L with Island', 'Modern');

  await app.button('Matt').click();
  await app.button('MATT 2').click();
  backend.failNext('planner/token', 'Busy');
  await app.button('Generate Design').click();
  await app.expectToast('Busy');
  await app.screen.locator('app-page-header').getByRole('button', { name: 'Back' }).click();
  await app.answer('discard the changes', 'NO');
  await app.button('Generate Design').click();
  expect(await new PlannerFrame(app).setup()).toMatchObject({
    templateTags: [{ required: ['16x14', 'L with Island'] }],
    furnitureStyle: { door_material: 'BWR', doorFrontColor: 'MATT_NAVY' },
    designFromScratch: false,
  });
});

async function answerProposal(app: App, backend: Backend): Promise<LeadInfo> {
  const leadInfo = backend.addLead({ CURRENT_STAGE: 'SITE_VISIT' });
  await app.signIn('DESIGNER');
  await app.open('AutoProposalPage', { leadInfo });
  for (const answer of [`9' x 8'`, 'L Kitchen', 'Modern']) {
    await app.screen.locator('.title', { hasText: answer }).first().click();
    await app.button('Next').click();
  }
  return leadInfo;
}

test('an auto proposal warns of a lead that has moved while the planner failed to open', async ({
  app,
  backend,
}) => {
  const { SITE_ID } = await answerProposal(app, backend);
  const { promise: isHeld, resolve: fail } = Promise.withResolvers<void>();
  const busy = () => Response.json({ status: false, message: 'Busy' }, { status: 400 });
  backend.traffic.interceptNext('planner/token', () => isHeld.then(busy));
  const looked = app.page.waitForResponse(/get_site/);
  await app.button('Generate Design').click();
  await backend.lastSent('planner/token');
  await looked;
  changeLead(backend.store, backend.user('ADMIN'), SITE_ID, { CURRENT_STAGE: 'BOOK_KITCHEN' });
  fail();
  await app.expectToast('Busy');
  await app.idle();
  await app.button('Generate Design').click();
  await app.expectToast('This lead has moved on.');
});

test('an auto proposal goes on after the warning that its lead has moved, where designs may be added', async ({
  app,
  backend,
}) => {
  const leadInfo = await answerProposal(app, backend);
  const change = (fields: Partial<LeadInfo>) =>
    changeLead(backend.store, backend.user('ADMIN'), leadInfo.SITE_ID, fields);
  const refuses = async () => {
    await app.button('Generate Design').click();
    await app.expectToast('This lead has moved on.');
    await app.idle();
  };
  change({ CURRENT_STAGE: 'DESIGN', OWNER: 'DC', OWNER_GROUP: 'DC' });
  for (let tries = 0; tries < 2; tries++) await refuses();
  change({ CURRENT_STAGE: 'ORDER_LOG', OWNER: leadInfo.AGENT_CODE, OWNER_GROUP: 'DESIGNER' });
  for (let tries = 0; tries < 2; tries++) await refuses();
  change({ CURRENT_STAGE: 'BOOK_KITCHEN' });
  await refuses();
  await app.button('Generate Design').click();
  await new PlannerFrame(app).draw('Proposed');
  expect(designsOf(backend, leadInfo)).toMatchObject([{ name: 'Proposed' }]);
});

test('the guided mapping follows its rules to the planner', async ({ app, backend }) => {
  const leadInfo = backend.addLead({ CURRENT_STAGE: 'DESIGN' });
  await app.signIn('DC_DESIGNER');
  backend.failNext('needmapping');
  await app.open('NeedMappingPage', { leadInfo });
  await app.expectToast('Unable to fetch need mapping Questions');
  await app.button('Try again').click();
  await expect(app.screen).toContainText('01 - Pick a layout');
  await app.button('Straight').click();
  await expect(app.screen.locator('.answer')).toHaveText(['Compact', 'With a tall unit']);
  await app.button('Compact').click();
  await app.button('Veneer').click();

  backend.answerNext('planner/token', { status: true, token: '' });
  await app.button('Open Planner').click();
  await app.expectToast('Unable to open Planner');
  await app.button('Open Planner').click();
  await new PlannerFrame(app).draw('Mapped');
  expect(designsOf(backend, leadInfo)).toMatchObject([{ name: 'Mapped', appDistribution: 'Nestil' }]);
});

test('a rule of the guided mapping can narrow its first question', async ({ app, backend }) => {
  const leadInfo = backend.addLead({ CURRENT_STAGE: 'DESIGN' });
  const rule = { parentQuestionId: 0, parentAnswerId: null, childQuestionId: 1, answerId: 12 };
  await app.signIn('DC_DESIGNER');
  backend.answerNext('needmapping', { status: true, ...NEED_MAPPING, questionAnswerDependencies: [rule] });
  await app.open('NeedMappingPage', { leadInfo });
  await expect(app.screen.locator('.answer')).toHaveText(['L-shaped']);
});
