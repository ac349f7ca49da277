import { day } from '../../../backend/dates.ts';
import { changeLead } from '../../../backend/store/leads.ts';
import type { App } from '../../support/app.ts';
import type { Backend } from '../../support/backend.ts';
import { expect, inBothForms, test } from '../../support/test.ts';

const SAVE = 'PUT update_site';

async function openTarget(
  app: App,
  backend: Backend,
  designation: string,
  lead: Parameters<Backend['addLead']>[0],
) {
  const added = backend.addLead(lead);
  await app.signIn(designation);
  await app.openLead('LeadCaptureDetailPage', added);
  await app.screen.getByRole('button', { name: 'Target SLA' }).click();
  const popover = app.page.locator('app-target-sla-popover');
  return {
    SITE_ID: added.SITE_ID,
    popover,
    reason: app.field('Enter Reason', popover),
    done: app.button('Done', popover),
  };
}

inBothForms(() => {
  test('an overdue target is set anew, from today on and with a reason', async ({ app, backend }) => {
    const { SITE_ID, popover, reason, done } = await openTarget(app, backend, 'DESIGNER', {
      TARGET_SLA_DATE: day(-2),
    });
    await done.click();
    await app.expectToast('SLA date cannot be past date');

    await app.pickDate('Target SLA', day(), popover);
    await reason.fill('  ');
    await done.click();
    await expect(popover).toContainText('Please Enter Reason.');
    await expect(done).toBeDisabled();

    await reason.fill(' Client is abroad ');
    await done.click();
    await app.expectToast('Data Updated Successfully');
    await expect(popover).toHaveCount(0);
    await expect(app.screen).toContainText(day().split('-').reverse().join('-'));
    expect(backend.sent(SAVE).map(({ body }) => body)).toEqual([
      {
        SITE_ID,
        TARGET_SLA_DATE: day(),
        TARGET_SLA_REMARKS: 'Client is abroad',
        CURRENT_STAGE: 'LEAD_CREATION',
        SLA_TYPE: 'TARGET_SLA',
      },
    ]);
  });
});

test("a target that wasn't saved stays open for another try", async ({ app, backend }) => {
  const { popover, done } = await openTarget(app, backend, 'DESIGNER', { TARGET_SLA_DATE: day(-2) });
  await app.pickDate('Target SLA', day(2), popover);
  backend.refuseNext(SAVE, 'The site is locked');
  backend.failNext(SAVE, 'The service is busy');

  await done.click();
  await backend.lastSent(SAVE);
  await app.settle();
  await done.click();
  await app.expectToast('The service is busy');
  await expect(app.toasts).not.toContainText('Successfully');
  await expect(done).toBeEnabled();
});

test('a target that has not passed can only be read', async ({ app, backend }) => {
  const { popover, reason, done } = await openTarget(app, backend, 'DESIGNER', {
    TARGET_SLA_REASON: 'Agreed',
  });
  await expect(reason).toHaveValue('Agreed');
  for (const control of [app.field('Target SLA', popover), reason]) await expect(control).toBeDisabled();
  await expect(done).toBeHidden();
  await expect(popover).toContainText('Only a target that has passed can be set anew.');
  await app.button('Cancel', popover).click();
  await expect(popover).toHaveCount(0);
});

for (const [CURRENT_STAGE, mayChange] of [
  ['DESIGN', false],
  ['D&O_APPROVAL', true],
] as const) {
  test(`D&O users ${mayChange ? 'can' : "can't"} change the target in ${CURRENT_STAGE}`, async ({
    app,
    backend,
  }) => {
    const { reason, done } = await openTarget(app, backend, 'DNO', {
      CURRENT_STAGE,
      TARGET_SLA_DATE: day(-2),
    });
    await expect(reason).toBeVisible();
    await expect(done).toBeVisible({ visible: mayChange });
  });
}

test('a target for a stage that the lead has left is not stored', async ({ app, backend }) => {
  const lead = backend.addLead({ TARGET_SLA_DATE: day(-1), SLA_OVERDUE: 'YES' });
  await app.signIn('DESIGNER');
  await app.openPopover('openTargetPopover', undefined, { lead: { ...lead } });
  const popover = app.page.locator('app-target-sla-popover');
  await app.pickDate('Target SLA', day(2), popover);
  await app.field('Enter Reason', popover).fill('Late');
  changeLead(backend.store, backend.user('ADMIN'), lead.SITE_ID, { CURRENT_STAGE: 'DESIGN' });
  await app.button('Done', popover).click();
  await expect(app.page.locator('body')).toContainText('This lead has moved on');
  expect(backend.sent('PUT update_site')).toEqual([]);
});
