import { seedApproval, WITH_DESIGNER } from '../../backend/areas/order-approval/approvals.ts';
import { day } from '../../backend/dates.ts';
import { changeLead } from '../../backend/store/leads.ts';
import type { App } from '../support/app.ts';
import { withoutReply } from '../support/lost-reply.ts';
import { expect, inBothForms, test } from '../support/test.ts';

const PASS_ON = 'Ho Tech Check';
const CONSENT = 'Do you want to send the site to Ho Tech Check Team?';
const PASSED_ON = 'Site is moved to Ho Tech Check team.';
const PROMPT = 'Send site back to designer?';
const TRANSFER = 'You are transferring control to Designer.';

async function returnWith(app: App, remark?: string): Promise<void> {
  await app.button('Back To Designer').click();
  if (remark !== undefined) await app.page.getByPlaceholder('Please enter remarks').fill(remark);
  await app.answer(PROMPT, 'YES');
}

inBothForms(() => {
  test('an approver completes a lead and passes it to the tech check', async ({ app, backend, list }) => {
    const { lead } = seedApproval(backend.store, {
      SOURCE_OF_LEAD: 'A-ID / A-ID Lead',
      CREATED_BY: 'P1008',
      ...({ TYPE_OF_SITE: null } as object),
    });
    await app.signIn('DNO');
    await app.openFromMenu('D&O Approval');
    await list.open(lead.SITE_ID);
    await app.expectScreen('DnoApprovalDetailPage');

    await app.field('AID ARCHITECT NAME').fill('Meera Kapoor');
    await app.field('N/A').check();
    await app.button('Submit ETO Order Type').click();
    await app.expectToast('ETO order type Updated Successfully.');
    await app.button('Update AID Details').click();
    await app.expectToast('AID Details Updated Successfully.');
    await app.settle();
    await app.field('Collection Type').selectOption('Classic');
    await expect(app.button(PASS_ON)).toBeDisabled();
    await app.button('Send').click();
    await expect(app.screen.getByText('Sent', { exact: true })).toBeVisible();
    await app.field('Collection Type').selectOption('Luxury');
    await app.button(PASS_ON).click();
    await app.answer(CONSENT, 'YES');
    await app.answer(PASSED_ON, 'OK');

    await app.expectScreen('DnoApprovalListPage');
    await expect(app.screen).not.toContainText(lead.SITE_ID);
    expect(backend.lead(lead.SITE_ID)).toMatchObject({
      CURRENT_STAGE: 'HO_TECH_CHECK',
      OWNER: 'TC',
      OWNER_GROUP: 'TC',
      COLLECTION_TYPE: 'Luxury',
      AID_ARCHITECT_NAME: 'Meera Kapoor',
      ETO_ORDER_TYPE: 'N/A',
      KITCHEN_READY_DATE: day(40),
      TOTAL_SITE_VALUE: lead.TOTAL_SITE_VALUE,
      DNO_EMP_CODE: backend.user('DNO').USERNAME,
    });
    expect((await backend.lastSent('update_site')).body).toMatchObject({ TYPE_OF_SITE: null });
    expect((await backend.lastSent('createnotification')).body).toMatchObject({
      SITE_ID: Number(lead.SITE_ID),
      CURRENT_STAGE: 'HO_TECH_CHECK',
      NOTIFICATION_SENT_TO_DESIGNATION: lead.LAST_UPDATED_BY_DESIGNER_DESIGNATION,
      LAST_ACTION_PERFORMED: 'D&O Approved the Site',
    });
  });

  test('a designer corrects a returned lead, but not with a mistyped amount', async ({ app, backend }) => {
    const { lead } = seedApproval(backend.store, WITH_DESIGNER);
    await app.signIn();
    await app.openLead('DnoApprovalDetailPage', lead);
    await app.pickDate('Kitchen Ready Date', day(20));
    await app.pressBack();
    await app.answer('Do you want to discard the changes?', 'NO');
    await app.button('Edit amounts').click();
    await app.field('Material Amount').fill('12x');
    await app.button('Save').click();
    await app.expectToast('Please Enter Valid Amount.');
    expect(backend.sent('update_site')).toEqual([]);

    await app.field('Material Amount').fill('1000.5');
    await app.field('Installation Amount').fill('');
    await app.button('Save').click();
    await expect(app.screen).toContainText('₹ 1,000.50 Quoted');
    expect(backend.lead(lead.SITE_ID)).toMatchObject({
      KITCHEN_READY_DATE: day(20),
      OWNER_GROUP: 'DESIGNER',
    });
  });

  test('an order is saved only when the desk has handed it back', async ({ app, backend }) => {
    const atDesk = seedApproval(backend.store, { CURRENT_STAGE: 'ORDER_LOGGING' }).lead;
    const { lead } = seedApproval(backend.store, { CURRENT_STAGE: 'ORDER_LOGGING', ...WITH_DESIGNER });
    await app.signIn('OLD_ZAZA_DESIGNER');
    await app.openLead('OrderLoggingDetailPage', atDesk);
    await expect(app.button('Save')).toBeHidden();
    await expect(app.button('Edit amounts')).toBeHidden();
    await app.pressBack();

    await app.openLead('OrderLoggingDetailPage', lead);
    await app.button('Edit amounts').click();
    await app.field('Material Amount').fill('200000');
    await app.field('Installation Amount').fill('5000');
    await app.button('Save').click();
    await expect(app.screen).toContainText('₹ 2,05,000 Quoted');
    await expect(app.button('Log Order')).toBeHidden();
  });
});

test('a return needs a remark, and a second try neither repeats nor hides its query', async ({
  app,
  backend,
}) => {
  const { lead, design } = seedApproval(backend.store);
  await app.signIn('DNO');
  await app.openLead('DnoApprovalDetailPage', lead);
  await returnWith(app, '  ');
  await app.expectToast('Remark is mandatory while sending site back to designer!');
  expect(design.isLocked).toBe(true);

  backend.failNext('UPDATE_QUERY_STATUS_COMMENT');
  backend.failNext('create_workflow', 'The workflow is busy');
  await returnWith(app, ' The hob is too near the sink ');
  await app.answer(TRANSFER, 'YES');
  await app.expectToast('The workflow is busy');
  await expect.poll(() => design.isLocked).toBe(true);
  await returnWith(app);
  await app.answer(TRANSFER, 'YES');
  await app.answer('Site is moved back to designer', 'OK');

  expect(design.isLocked).toBeFalsy();
  expect(backend.lead(lead.SITE_ID)).toMatchObject({ CURRENT_STAGE: 'D&O_APPROVAL', ...WITH_DESIGNER });
  const queries = backend.store.comments
    .map(({ COMMENT_DETAILS }) => COMMENT_DETAILS)
    .filter((comment) => comment?.BLOCK_ID === lead.SITE_ID);
  expect(queries).toMatchObject([{ COMMENT_BODY: 'The hob is too near the sink', QUERY_STATUS: 'New' }]);
  expect((await backend.lastSent('createnotification')).body).toMatchObject({ NOTIFICATION_TYPE: 'Query' });

  await app.openLead('DnoApprovalDetailPage', lead);
  await expect(app.button('Back To Designer')).toBeHidden();
});

test('a remark that is corrected after the return got no answer says that the first one has gone out', async ({
  app,
  backend,
}) => {
  const { lead } = seedApproval(backend.store);
  await app.signIn('DNO');
  await app.openLead('DnoApprovalDetailPage', lead);
  await withoutReply(app, backend, 'create_workflow', async () => {
    await returnWith(app, 'Too wide');
    await app.answer(TRANSFER, 'YES');
    await app.expectToast('It may have been saved');
  });
  await returnWith(app, 'Too narrow');
  await app.answer(TRANSFER, 'YES');
  await app.expectToast('This had been saved before you changed it.');
});

test('a rejected order says why, and leads to the answer that hands it back', async ({ app, backend }) => {
  const { lead } = seedApproval(backend.store, { CURRENT_STAGE: 'ORDER_LOGGING', ...WITH_DESIGNER });
  changeLead(backend.store, backend.user('ADMIN'), lead.SITE_ID, {
    LAST_UPDATE_ACTIVITY: 'LOG_ORDER_REQUEST_REJECTED',
    OL_REJECTED_REASON: 'The tall unit is missing',
  });
  await app.signIn();
  await app.openLead('OrderLoggingDetailPage', lead);
  await expect(app.screen).toContainText('has rejected this order: The tall unit is missing');
  await app.button('Answer').click();
  await app.expectScreen('LeadQueriesPage');
  await expect(app.screen.getByRole('textbox')).toBeVisible();
});

for (const [screen, CURRENT_STAGE, returned] of [
  ['DesignDetailPage', 'DESIGN', 'The design centre has a query.'],
  ['DnoApprovalDetailPage', 'D&O_APPROVAL', 'The D&O team has returned this order.'],
  ['HoTechCheckDetailPage', 'HO_TECH_CHECK', 'The tech-check team has returned this order.'],
] as const)
  test(`a designer can answer what has been returned in ${CURRENT_STAGE}`, async ({ app, backend }) => {
    const { lead } = seedApproval(backend.store, { CURRENT_STAGE, ...WITH_DESIGNER });
    changeLead(backend.store, backend.user('ADMIN'), lead.SITE_ID, { LAST_UPDATE_ACTIVITY: 'QUERIES' });
    await app.signIn();
    await app.openLead(screen, lead);
    await expect(app.screen).toContainText(returned);
    await app.button('Answer').click();
    await app.expectScreen('LeadQueriesPage');
    await expect(app.screen.getByRole('textbox')).toBeVisible();
  });

test('what the tech check has rejected says why', async ({ app, backend }) => {
  const { lead } = seedApproval(backend.store, { CURRENT_STAGE: 'HO_TECH_CHECK' });
  changeLead(backend.store, backend.user('TECH_CHECK_EXECUTIVE'), lead.SITE_ID, {
    ...WITH_DESIGNER,
    LAST_UPDATE_ACTIVITY: 'HO_TECHCHECK_REQUEST_REJECTED',
    HO_TECH_REJECTED_REASON: 'A filler is missing',
  });
  await app.signIn();
  await app.openLead('HoTechCheckDetailPage', lead);
  await expect(app.screen).toContainText(
    'The tech-check team has rejected this order: "A filler is missing".',
  );
});

test('a refused upload holds the lead back; a failed notification does not', async ({ app, backend }) => {
  const { lead } = seedApproval(backend.store, { COLLECTION_TYPE: 'Classic' });
  await app.signIn('DNO');
  await app.openLead('DnoApprovalDetailPage', lead);
  backend.answerNext(lead.SITE_ID, { status: 0, message: 'Planning is closed' });
  await app.button('Send').click();
  await app.expectToast('Planning is closed');
  backend.refuseNext('update_zivav_lead', 'The site is busy');
  await app.button('Send').click();
  await app.expectToast('The site is busy');
  backend.refuseNext('update_zivav_lead', '');
  await app.button('Send').click();
  await app.expectToast('Failed to send design details sent to planning team.Please try again later.');
  await expect(app.button(PASS_ON)).toBeDisabled();
  await app.button('Send').click();

  backend.failNext('createnotification');
  await app.button(PASS_ON).click();
  await app.answer(CONSENT, 'YES');
  await app.expectToast('Saved, but the others could not be notified.');
  await app.answer(PASSED_ON, 'OK');
  await app.openLead('DnoApprovalDetailPage', lead);
  await expect(app.screen).toContainText('This lead has moved on');
  await expect(app.button(PASS_ON)).toBeHidden();
});

test('an ETO order type that nobody has touched stays as a colleague has chosen it', async ({
  app,
  backend,
}) => {
  const { SITE_ID } = seedApproval(backend.store, { ETO_ORDER_TYPE: 'ETO_ORDER_FROM_2020' }).lead;
  const lead = backend.lead(SITE_ID)!;
  await app.signIn('DNO');
  await app.openLead('DnoApprovalDetailPage', lead);
  await expect(app.field('ETO ORDER FROM 2020')).toBeChecked();
  lead.ETO_ORDER_TYPE = 'ETO_ORDER_AS_PER_DRAWING';
  await app.button('Submit ETO Order Type').click();
  await app.expectToast('ETO order type Updated Successfully.');
  expect(lead.ETO_ORDER_TYPE).toBe('ETO_ORDER_AS_PER_DRAWING');
  await expect(app.field('ETO ORDER AS PER DRAWING')).toBeChecked();
});

test('a hand-over waits for the save of a card whose loader was closed', async ({ app, backend }) => {
  const { lead } = seedApproval(backend.store);
  await app.signIn('DNO');
  await app.openLead('DnoApprovalDetailPage', lead);
  await app.idle();
  const release = backend.holdNext('update_zivav_lead');
  await app.button('Submit ETO Order Type').click();
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await app.button('Back To Designer').click();
  await expect(app.loader).toBeVisible();
  await expect(app.dialog).toHaveCount(0);

  release();
  await app.expectToast('ETO order type Updated Successfully.');
  await app.button('Back To Designer').click();
  await expect(app.dialog).toContainText(PROMPT);
});
