import type { App } from '../support/app.ts';
import { expect, type Platform, test } from '../support/test.ts';
import * as fitting from './fitting.ts';
import { lookBack } from './look-back.ts';
import * as sale from './sale.ts';

type Turn = [who: string, on: Platform, work: (app: App, siteId: string) => Promise<void>];

const TURNS: Turn[] = [
  ['DESIGNER', 'android', sale.visitSite],
  ['DESIGNER', 'browser', sale.drawDesign],
  ['DC_MANAGER', 'browser', sale.assignTo('Tanvi Sawant')],
  ['DC_DESIGNER', 'browser', sale.validateDesign],
  ['DESIGNER', 'android', sale.bookKitchen],
  ['SUPERVISOR', 'android', sale.checkSite],
  ['DESIGNER', 'browser', sale.settleBooking],
  ['DNO', 'browser', sale.approveBooking],
  ['TECH_CHECK_MANAGER', 'browser', sale.assignTo('Lakshmi Nair')],
  ['TECH_CHECK_EXECUTIVE', 'browser', sale.raiseQuery],
  ['DESIGNER', 'android', sale.answerQuery],
  ['TECH_CHECK_EXECUTIVE', 'browser', sale.approveOrder],
  ['DESIGNER', 'android', sale.paySeventyPercent],
  ['MANAGER_OPERATIONS', 'browser', sale.assignTo('Sneha Pillai')],
  ['ORDER_LOGGING_EXECUTIVE', 'browser', sale.logOrder],
  ['DESIGNER', 'android', sale.payThirtyPercent],
  ['SUPERVISOR', 'android', fitting.dispatch],
  ['SUPERVISOR', 'android', fitting.takeDelivery],
  ['SUPERVISOR', 'android', fitting.install],
  ['MISC_ORDER_LOGGER', 'browser', fitting.submitMiscOrder],
  ['SUPERVISOR', 'android', fitting.closeSite],
  ['SUPERVISOR', 'browser', lookBack],
];

// Other tests start from a lead that was prepared for them. This one has only what the screens stored.
test('one kitchen goes from its enquiry to its closure', async ({ turnOf, backend }) => {
  test.setTimeout(10 * 60_000);
  let siteId = '';
  await turnOf('DESIGNER', 'android', async (app) => void (siteId = await sale.createLead(app)));
  for (const [who, on, work] of TURNS)
    await test.step(`${who}: ${work.name || 'assign'}`, () => turnOf(who, on, (app) => work(app, siteId)));

  expect(backend.lead(siteId)).toMatchObject({
    CURRENT_STAGE: 'CLOSED',
    CUSTOMER_NAME: sale.CUSTOMER,
  });
  expect(Number(backend.lead(siteId)?.TOTAL_SITE_VALUE)).toBe(315000);
});
