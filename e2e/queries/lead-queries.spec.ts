import { projects } from '../../backend/areas/design/design-projects.ts';
import { seedApproval } from '../../backend/areas/order-approval/approvals.ts';
import { seedQueriedLead, seedReassignments } from '../../backend/areas/queries/sample-threads.ts';
import { seedQueries } from '../../backend/areas/queries/seed.ts';
import { seedComment } from '../../backend/seed/comments.ts';
import type { LeadInfo } from '../../src/services/records/leads/lead.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { chooseFiles, pictureFile } from '../support/files.ts';
import { QueryThread } from '../support/query-thread.ts';
import { expect, inBothForms, test } from '../support/test.ts';

const CONSENT = 'you are giving your consent';
const RAISED = 'Queries Raised Successfully !';

const designOf = ({ store }: Backend, lead: LeadInfo) =>
  projects(store).find(({ customerId }) => customerId === lead.SITE_ID)!;

async function openThread(app: App, from: string, leadInfo: LeadInfo): Promise<QueryThread> {
  await app.open('LeadQueriesPage', { from, leadInfo });
  return new QueryThread(app);
}

async function attachPicture(app: App): Promise<void> {
  await app.button('Attach pictures').click();
  await chooseFiles(app.button('Gallery', app.overlay), pictureFile('beam.png'));
  await expect(app.screen.locator('app-message-input app-document-tile')).toHaveCount(1);
}

inBothForms(() => {
  test('a designer reads a new query and answers it with a picture', async ({ app, backend, list }) => {
    const lead = seedQueriedLead(backend.store, { CURRENT_STAGE: 'HO_TECH_CHECK' });
    seedReassignments(backend.store, lead, 'TC', ['P1017', 'P1018']);
    const thread = new QueryThread(app);
    await app.signIn('DESIGNER');
    await app.open('HoTechCheckListPage');

    await list.act(lead.SITE_ID, 'Queries (new)');
    await expect(thread.received).toHaveText([/confirm the clear height.*Lakshmi Nair/]);
    await backend.lastSent('UPDATE_QUERY_STATUS_COMMENT');
    await app.settle();
    await app.button('Back').click();
    await list.act(lead.SITE_ID, 'Queries');

    await attachPicture(app);
    await thread.send('  2140 mm under the beam. ');
    await app.answer('will be transferred to Ho Tech Check team and', 'YES');
    await expect(thread.sent.locator('app-document-tile')).toHaveCount(1);
    await app.answer(RAISED, 'OK');
    await app.expectScreen('HoTechCheckListPage');
    // The user's own query doesn't count as new, so the icon is not "Queries (new)".
    await expect(app.button('Queries', list.row(lead.SITE_ID))).toBeVisible();

    expect(backend.lead(lead.SITE_ID)).toMatchObject({ OWNER: 'P1018', OWNER_GROUP: 'TC' });
    expect(designOf(backend, lead).isLocked).toBe(true);
    expect((await backend.lastSent('createnotification')).body).toMatchObject({
      SITE_ID: Number(lead.SITE_ID),
      LAST_ACTION_PERFORMED: 'Raised a Query',
      NOTIFICATION_TYPE: 'Query',
      NOTIFICATION_REMARK: '2140 mm under the beam.',
      NOTIFICATION_SENT_TO_DESIGNATION: 'TC',
    });
    expect((await backend.lastSent('ADD_COMMENT2')).body.COMMENT_DETAILS).toMatchObject({
      COMMENT_BODY: '2140 mm under the beam.',
      COMMENT_TAG: ['#HO_TECH_CHECK', '#KITCHEN', '#QUERIES'],
      COMMNENTED_BY: 'DL001',
      PEOPLE_TAG: ['DL001', lead.CUST_ID, lead.CUSTOMER_NAME],
      QUERY_STATUS: 'New',
      NOTIFICATION_ID: backend.store.notifications.at(-1)?.NOTIFICATION_ID,
      NOTIFICATION_SENT_TO_DESIGNATION: 'TC',
    });
  });

  test('a D&O user gives the lead back to its designer, unlocked', async ({ app, backend }) => {
    const withDno = { CURRENT_STAGE: 'D&O_APPROVAL', OWNER: 'D&O', OWNER_GROUP: 'D&O' } as const;
    const lead = seedQueriedLead(backend.store, { ...withDno, CREATED_BY: 'P1008' });
    designOf(backend, lead).isLocked = true;
    await app.signIn('DNO');
    const thread = await openThread(app, 'doapproval', { ...lead });

    backend.refuseNext('getDesignation', 'No such user exist');
    await thread.send('Please attach the approval.');
    await app.answer('You are transfering control to designer.', 'YES');
    await app.answer('Either No such user exist', 'OK');
    expect(backend.sent('create_workflow')).toEqual([]);

    backend.refuseNext('create_workflow', 'The site is blocked');
    await thread.send();
    await app.answer('You are transfering control to designer.', 'YES');
    await app.expectToast('The site is blocked');
    expect(designOf(backend, lead).isLocked).toBe(true);

    await thread.send();
    await app.answer(RAISED, 'OK');
    expect(backend.lead(lead.SITE_ID)).toMatchObject({ OWNER: 'DL001', OWNER_GROUP: 'DESIGNER' });
    expect(designOf(backend, lead).isLocked).toBe(false);
    expect((await backend.lastSent('createnotification')).body).toMatchObject({
      NOTIFICATION_SENT_FROM_DESIGNATION: 'D&O',
      NOTIFICATION_SENT_TO_DESIGNATION: 'OLD_ZAZA_DESIGNER',
    });
  });
});

test('a D&O user can query a lead that no designer has worked on', async ({ app, backend }) => {
  const withDno = { CURRENT_STAGE: 'D&O_APPROVAL', OWNER: 'D&O', OWNER_GROUP: 'D&O' } as const;
  const lead = seedQueriedLead(backend.store, { ...withDno, LAST_UPDATED_BY_DESIGNER: '' });
  await app.signIn('DNO');
  await (await openThread(app, 'doapproval', { ...lead })).send('Please attach the approval.');
  await app.answer('You are transfering control to designer.', 'YES');
  await app.answer(RAISED, 'OK');
  expect((await backend.lastSent('createnotification')).body).toMatchObject({
    NOTIFICATION_SENT_TO_DESIGNATION: 'DESIGNER',
  });
});

for (const [from, CURRENT_STAGE, team, isLocked] of [
  ['design', 'DESIGN', 'DC', false],
  ['doapproval', 'D&O_APPROVAL', 'D&O', true],
  ['orderlogging', 'ORDER_LOGGING', 'OL', true],
] as const) {
  test(`a query from "${from}" goes to all of ${team}`, async ({ app, backend }) => {
    const lead = seedQueriedLead(backend.store, { CURRENT_STAGE });
    await app.signIn('DESIGNER');
    await (await openThread(app, from, { ...lead })).send('Done.');
    await app.answer(CONSENT, 'YES');
    await app.answer(RAISED, 'OK');

    expect(backend.lead(lead.SITE_ID)).toMatchObject({ OWNER: team, OWNER_GROUP: team });
    expect(designOf(backend, lead).isLocked).toBe(isLocked);
  });
}

for (const designation of ['SUPERVISOR', 'ADMIN']) {
  test(`${designation} only reads the thread of a later stage`, async ({ app, backend }) => {
    const lead = backend.addLead({ CURRENT_STAGE: 'DISPATCH' });
    seedQueries(backend.store, lead, [
      { from: 'DESIGNER', to: 'TC', text: 'See here', pictures: ['bare-room'] },
    ]);
    seedComment(backend.store, lead, {
      PAGE_TITLE: 'QUERIES',
      ATTACHMENT_URL: [''],
      COMMENTED_BY_USER: null,
    });
    await app.signIn(designation);
    backend.failNext('GET_COMMENT2');
    const thread = await openThread(app, 'dispatch', lead);
    await app.button('Try again').click();

    await expect(thread.messages).toHaveCount(2);
    await expect(thread.input).toHaveCount(0);
    await thread.messages.getByRole('button').click();
    await expect(app.overlay).toContainText('bare-room');
    expect([...backend.sent('UPDATE_QUERY_STATUS_COMMENT'), ...backend.sent('site_history')]).toEqual([]);
  });
}

test('nothing moves without the history, a text, a finalized design, consent and the lock', async ({
  app,
  backend,
}) => {
  const lead = seedQueriedLead(backend.store, { CURRENT_STAGE: 'ORDER_LOGGING' }, { finalized: false });
  await app.signIn('DESIGNER');
  backend.failNext('site_history', 'No history today');
  const thread = await openThread(app, 'orderlogging', { ...lead });
  await app.expectToast('No history today');
  await thread.send('  ');
  await backend.lastSent('site_history', 2);
  await app.expectToast('Please Enter Your Query.');
  await thread.send('It is the four-burner hob.');
  await app.expectToast('No finalized project found.');

  designOf(backend, lead).isFinalized = true;
  await thread.send();
  await app.answer(CONSENT, 'NO');
  backend.failNext('lock', 'The design is open in the planner');
  await thread.send();
  await app.answer(CONSENT, 'YES');
  await app.expectToast('The design is open in the planner');

  await expect(thread.input).toHaveValue('It is the four-burner hob.');
  expect(backend.sent('create_workflow')).toEqual([]);
});

test('a retry goes on where it stopped, without asking again', async ({ app, backend }) => {
  const lead = seedQueriedLead(backend.store, { CURRENT_STAGE: 'ORDER_LOGGING' });
  const writes = [
    `${designOf(backend, lead).id}/lock`,
    'create_workflow',
    'createnotification',
    'ADD_COMMENT2',
  ];
  const counts = () => writes.map((write) => backend.sent(write).length);
  await app.signIn('DESIGNER');
  const thread = await openThread(app, 'orderlogging', { ...lead });
  for (const write of writes.slice(1)) backend.refuseNext(write, `${write} is closed`);

  await attachPicture(app);
  await thread.send('It is the four-burner hob.');
  await app.answer(CONSENT, 'YES');
  await app.expectToast('create_workflow is closed');
  expect(counts()).toEqual([1, 1, 0, 0]);
  expect(designOf(backend, lead).isLocked).toBe(false);

  await thread.send();
  await app.expectToast('createnotification is closed');
  await expect(app.screen.getByRole('alert')).toContainText('your query is not stored yet');
  await thread.send();
  await app.expectToast('ADD_COMMENT2 is closed');
  await thread.send();
  await app.answer(RAISED, 'OK');
  expect(counts()).toEqual([2, 2, 2, 2]);
  expect(backend.store.comments.at(-1)?.COMMENT_DETAILS.ATTACHMENT_URL).toHaveLength(1);
});

test('a query is also asked about when it is sent while the window for pictures still closes', async ({
  app,
  backend,
}) => {
  const lead = seedQueriedLead(backend.store, { CURRENT_STAGE: 'ORDER_LOGGING' });
  await app.signIn('DESIGNER');
  const thread = await openThread(app, 'orderlogging', { ...lead });
  await thread.input.fill('It is the four-burner hob.');
  await app.idle();
  await app.button('Attach pictures').click();
  const release = backend.holdNext('api/projects?isFinalized=1');
  await app.button('Send').dispatchEvent('click');
  await app.overlay.evaluate((popover) => (popover as unknown as { dismiss(): unknown }).dismiss());
  release();
  await app.answer(CONSENT, 'YES');
  await app.answer(RAISED, 'OK');
});

test.describe('used badly', () => {
  async function openOrder(app: App, backend: Backend) {
    const lead = seedQueriedLead(backend.store, { CURRENT_STAGE: 'ORDER_LOGGING' });
    await app.signIn('DESIGNER');
    return { lead, thread: await openThread(app, 'orderlogging', { ...lead }) };
  }

  test('Back asks before it drops a query whose lead has gone', async ({ app, backend }) => {
    const { thread } = await openOrder(app, backend);
    await app.page.route('**/ADD_COMMENT2', (request) => request.abort(), { times: 1 });
    await thread.send('It is the four-burner hob.');
    await app.answer(CONSENT, 'YES');
    await app.expectToast('No connection.');

    await app.button('Back').click();
    await app.answer('your query is not stored yet', 'NO');
    await thread.send();
    await app.answer(RAISED, 'OK');
    await expect(app.screen).not.toHaveAttribute('data-screen', 'LeadQueriesPage');
  });

  for (const write of ['lock', 'ADD_COMMENT2']) {
    test(`a second tap while "${write}" hangs only brings the loader back`, async ({ app, backend }) => {
      const { thread } = await openOrder(app, backend);
      const release = backend.holdNext(write);
      await thread.send('It is the four-burner hob.');
      await app.answer(CONSENT, 'YES');
      await backend.lastSent(write);
      await app.pressBack();
      await app.settle();
      await expect(app.screen.getByRole('alert')).toHaveCount(0);
      await app.button('Back').click();
      await app.answer('A step is still on its way', 'NO');

      await thread.send();
      await expect(app.loader).toBeVisible();
      release();
      await app.answer(RAISED, 'OK');
      await expect(app.dialog).toHaveCount(0);
      expect(backend.sent('create_workflow')).toHaveLength(1);
    });
  }

  test('a late design asks for no consent on another screen', async ({ app, backend }) => {
    const { thread } = await openOrder(app, backend);
    const { promise: released, resolve: release } = Promise.withResolvers<void>();
    await app.page.route(/isFinalized/, (request) => released.then(() => request.continue()));
    await thread.send('It is the four-burner hob.');
    await expect(app.loader).toBeVisible();
    await app.pressBack();
    await app.button('Back').click();
    await app.answer('Do you want to discard your query?', 'YES');
    await expect(app.screen).not.toHaveAttribute('data-screen', 'LeadQueriesPage');

    const answered = app.page.waitForResponse(/isFinalized/);
    release();
    await answered;
    await app.open('OrderLoggingListPage');
    await expect(app.dialog).toHaveCount(0);
  });

  test('a lead that has moved on meanwhile takes no query', async ({ app, backend }) => {
    const { lead } = seedApproval(backend.store, { SENT_TO_PLANNING_TEAM: true, COLLECTION_TYPE: 'Luxury' });
    await app.signIn('DNO');
    const thread = await openThread(app, 'doapproval', lead);
    await thread.input.fill('Who agreed to the discount?');
    // Opens the lead over its queries, as a push message does.
    await app.openLead('DnoApprovalDetailPage', lead);
    await app.button('Ho Tech Check').click();
    await app.answer(CONSENT, 'YES');
    await app.answer('Do you want to discard your query?', 'YES');
    await app.answer('Site is moved', 'OK');

    await app.expectScreen('LeadQueriesPage');
    await expect(app.screen).toContainText('This lead has moved on');
    await expect(app.screen.getByRole('definition')).toHaveText('Who agreed to the discount?');
    await expect(thread.input).toHaveCount(0);
  });
});
