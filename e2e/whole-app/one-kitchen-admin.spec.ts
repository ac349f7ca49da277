import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { expect, inAdminBuild, test } from '../support/test.ts';
import * as admin from './admin-turns.ts';
import * as sale from './sale.ts';

inAdminBuild();

type Work = (app: App, siteId: string, backend: Backend) => Promise<void>;
type Turn = [who: string, where: 'admin build' | 'field app', work: Work];

const TURNS: Turn[] = [
  ['ADMIN', 'admin build', admin.scheduleVisit],
  ['ADMIN', 'admin build', admin.visitSite],
  ['DESIGNER', 'field app', admin.drawDesign],
  ['ADMIN', 'admin build', admin.bookKitchen],
  ['DESIGNER', 'admin build', admin.settleBooking],
  ['SUPERVISOR', 'admin build', admin.checkSite],
  ['DESIGNER', 'admin build', admin.sendForApproval],
  ['DNO', 'admin build', admin.approveBooking],
  ['MANAGER_OPERATIONS', 'field app', sale.assignTo('Sneha Pillai')],
  ['ORDER_LOGGING_EXECUTIVE', 'field app', sale.logOrder],
  ['SUPERVISOR', 'admin build', admin.registerCarpenter],
  ['DESIGNER', 'admin build', admin.payThirtyPercent],
  ['SUPERVISOR', 'admin build', admin.sendKitchen],
  ['SUPERVISOR', 'admin build', admin.takeDelivery],
  ['SUPERVISOR', 'admin build', admin.install],
  ['SUPERVISOR', 'admin build', admin.closeSite],
];

// P1010 stays signed in all the time. Before each turn, the designation that its steps need is stored.
test('one kitchen goes through the administrator build to its closure', async ({ app, turnOf, backend }) => {
  test.setTimeout(15 * 60_000);
  // The order-logging desk makes the dealer code the site's owner, and only the owner sees the later footers.
  await app.signInAsAdmin({ USERID: 'DL001' });
  const siteId = await admin.createLead(app);
  for (const [DESIGNATION, where, work] of TURNS) {
    await test.step(`${DESIGNATION}: ${work.name || 'assign'}`, async () => {
      if (where === 'field app') return turnOf(DESIGNATION, 'browser', (own) => work(own, siteId, backend));
      await app.store({ DESIGNATION });
      await work(app, siteId, backend);
      await app.idle();
    });
  }

  expect(backend.lead(siteId)).toMatchObject({ CURRENT_STAGE: 'CLOSED', CUSTOMER_NAME: 'Asha Rao' });
  expect(Number(backend.lead(siteId)?.TOTAL_SITE_VALUE)).toBe(315000);
});
