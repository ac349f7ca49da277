import { seedManufacture } from '../../backend/areas/admin/dispatch/seed.ts';
import { seedNotification } from '../../backend/areas/admin/sites/seed.ts';
import { ORDER_STEPS, seedOrder } from '../../backend/areas/dispatch/seed.ts';
import { day } from '../../backend/dates.ts';
import { leadWithPlans, openDesigns } from '../design/lead-designs.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { expect, inAdminBuild, test } from '../support/test.ts';

/** Puts the app into the background for so many seconds. */
async function lookElsewhere({ page }: App, seconds: number): Promise<void> {
  const setHidden = (hidden: boolean) =>
    page.evaluate((value) => {
      Object.defineProperty(document, 'hidden', { configurable: true, value });
      document.dispatchEvent(new Event('visibilitychange'));
    }, hidden);
  await setHidden(true);
  await page.clock.fastForward(seconds * 1000);
  await setHidden(false);
}

test('a screen reads itself anew after a while in the back, and keeps what was typed', async ({
  app,
  backend,
}) => {
  const lead = backend.addLead();
  await app.signIn('DESIGNER');
  await app.openLead('LeadCaptureDetailPage', lead);
  await app.pickDate('Follow-up Date', day(3));
  const picked = await app.field('Follow-up Date').inputValue();
  await app.idle();
  await app.page.clock.install();
  const before = backend.sent('get_site').length;
  for (let count = 1; count <= 5; count++) await lookElsewhere(app, 20);
  expect(backend.sent('get_site')).toHaveLength(before);

  backend.lead(lead.SITE_ID)!.CUSTOMER_NAME = 'Renamed';
  await lookElsewhere(app, 120);
  await expect(app.screen.getByRole('heading', { name: 'Renamed' })).toBeVisible();
  await expect(app.field('Follow-up Date')).toHaveValue(picked);
});

test('what is missing for a step is looked at again before it is refused', async ({ app, backend }) => {
  const [paid, instructed] = [
    seedOrder(backend.store, ['readiness']),
    seedOrder(backend.store, ['readiness']),
  ];
  await app.signIn('SUPERVISOR');
  await app.openLead('ManufacturingDetailPage', paid);
  await expect(app.screen).toContainText('The designer has yet to record it.');
  ORDER_STEPS.payment(backend.store, paid);
  await app.step('Dispatch Instruction').click();
  await app.expectScreen('DispatchInstructionFormPage');

  await app.openLead('ManufacturingDetailPage', instructed);
  await expect(app.screen).toContainText('Still needed for the dispatch: 30% payment, dispatch instruction.');
  ORDER_STEPS.instruction(backend.store, instructed);
  await app.button('Initiate Dispatch').click({ force: true });
  await expect(app.button('Initiate Dispatch')).toBeEnabled();
});

test('designs open as soon as the design centre has given their lead back', async ({ app, backend }) => {
  const lead = leadWithPlans(backend, 1, { OWNER_GROUP: 'DC', OWNER: 'DC' });
  const cards = await openDesigns(app, lead);
  await cards.press('Plan 1', 'Delete design');
  await app.expectToast('Site is pending with DC.');
  Object.assign(backend.lead(lead.SITE_ID)!, { OWNER_GROUP: 'DESIGNER', OWNER: lead.AGENT_CODE });
  await cards.press('Plan 1', 'Delete design');
  await app.answer('Design Name - Plan 1', 'YES');
});

test.describe('in the administrator build', () => {
  inAdminBuild();

  /** Returns to the app after two minutes. The site is then read again, without a loader over the screen. */
  async function comeBack(app: App, backend: Backend): Promise<void> {
    await app.idle();
    await app.page.clock.install();
    const release = backend.holdNext('SITE_HISTORY');
    await lookElsewhere(app, 120);
    await backend.lastSent('SITE_HISTORY', 2);
    await expect(app.loader).toHaveCount(0);
    release();
  }

  test('whoever comes back to a form types on while it is read again', async ({ app, backend }) => {
    const param1 = backend.addSite({ CURRENT_STAGE: 'INSTALLATION' });
    await app.signInAsAdmin();
    await app.open('MiscorderingdetailPage', { param1 });
    await comeBack(app, backend);
  });

  test('a gate that refuses has looked again first', async ({ app, backend }) => {
    const site = seedManufacture(backend.store, ['readiness']);
    await app.signInAsAdmin({ DESIGNATION: 'SUPERVISOR' });
    await app.open('ManufacturedetailPage', { param1: site });
    await app.idle();
    await app.button('Initiate Dispatch').click();
    await app.answer('Hi, Please collect 30% payment before Initiating to Dispatch.', 'OK');
    ORDER_STEPS.instruction(backend.store, site);
    await app.button('Initiate Dispatch').click();
    await app.answer('Are you sure to want to move site to Dispatch stage ?', 'No');
  });

  for (const [name, screen, closed, opened, button, opens] of [
    [
      'a follow-up date',
      'LeadcapturedetailPage',
      { CURRENT_STAGE: 'LEAD_CREATION', FOLLOWUP_DATE: '' },
      { FOLLOWUP_DATE: day(2) },
      'Schedule Site Visit',
      'ScheduleSiteVisitPage',
    ],
    [
      'a returned order',
      'DnoSiteDetailPage',
      { CURRENT_STAGE: 'D&O_APPROVAL', OWNER_GROUP: 'D&O' },
      { OWNER_GROUP: 'DESIGNER' },
      'Kitchen Ready date',
      'SendForDnoApprovalPage',
    ],
  ] as [string, string, object, object, string, string][])
    test(`${name} opens its step at once`, async ({ app, backend }) => {
      const param1 = backend.addSite(closed);
      await app.signInAsAdmin({ DESIGNATION: 'DESIGNER' });
      await app.open(screen, { param1 });
      await app.idle();
      Object.assign(backend.lead(param1.SITE_ID)!, opened);
      await app.screen.getByRole('button', { name: button }).click();
      await app.expectScreen(opens);
    });

  test('whoever comes back sees the notifications that have come', async ({ app, backend }) => {
    const site = backend.addSite();
    await app.signInAsAdmin();
    await app.open('NotificationPage');
    await app.idle();
    await app.page.clock.install();
    seedNotification(backend.store, site);
    await lookElsewhere(app, 120);
    await expect(app.button(`Open ${site.SITE_ID}`)).toBeVisible();
  });

  test('what is read again unasked covers nothing, and tells a failure on its screen alone', async ({
    app,
    backend,
  }) => {
    await app.signInAsAdmin();
    await app.open('DesigndetailviewPage', { param1: backend.addSite({ CURRENT_STAGE: 'DESIGN' }) });
    await comeBack(app, backend);
    await expect(app.step('Validation')).toBeVisible();

    backend.failNext('SITE_HISTORY');
    await lookElsewhere(app, 120);
    await expect(app.screen).toContainText('Some of its steps could not be loaded.');
    await expect(app.dialog).toHaveCount(0);
  });
});
