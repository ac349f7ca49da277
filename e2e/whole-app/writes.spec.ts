import { changeLead } from '../../backend/store/leads.ts';
import { day } from '../../backend/dates.ts';
import { expect, test } from '../support/test.ts';
import { WRITES } from './writes.ts';

for (const [name, { make, operation, count, says, ...kind }] of Object.entries(WRITES)) {
  test.describe(name, () => {
    test('is stored once, though its reply is lost and the person taps again', async ({ app, backend }) => {
      const { lead, tap } = await make(app, backend);
      const network = app.page.context();
      backend.traffic.interceptNext(operation, async (proceed) => {
        await proceed();
        await network.setOffline(true);
        return new Response('<h1>Bad Gateway</h1>', { status: 502 });
      });
      await tap();
      if (kind.alerts) await app.answer('It may have been saved', 'OK');
      else await app.expectToast('It may have been saved');
      await app.settle();
      await network.setOffline(false);
      expect(count(backend, lead)).toBe(1);

      await tap();
      if (kind.asks) await app.answer('Do you want to send it again?', 'NO');
      else await expect(app.page.locator('body')).toContainText(says);
      expect(count(backend, lead)).toBe(1);
      expect(backend.sent(operation)).toHaveLength(1);
    });

    if (kind.hasNoLead) return;
    test('outlasts a quicker step on the same lead', async ({ app, backend }) => {
      const { lead, tap } = await make(app, backend);
      const release = backend.holdNext(operation);
      await tap();
      await backend.lastSent(operation);
      await app.pressBack();
      await app.settle();

      const target = { ...backend.lead(lead.SITE_ID), TARGET_SLA_DATE: day(-1), SLA_OVERDUE: 'YES' };
      await app.openPopover('openTargetPopover', undefined, { lead: target });
      const popover = app.page.locator('app-target-sla-popover');
      await app.pickDate('Target SLA', day(2), popover);
      await app.field('Enter Reason', popover).fill('Late');
      await app.button('Done', popover).click();
      await expect(app.loader).toBeVisible();
      release();
      await app.expectToast(kind.moves ? 'This lead has moved on' : 'Data Updated Successfully');
      expect(count(backend, lead)).toBe(1);
      expect(backend.lead(lead.SITE_ID)?.TARGET_SLA_DATE === day(2)).toBe(!kind.moves);
    });

    if (kind.restsOnNothing) return;
    test('is not stored once a colleague has moved the lead', async ({ app, backend }) => {
      const { lead, tap } = await make(app, backend);
      changeLead(backend.store, backend.user('ADMIN'), lead.SITE_ID, {
        CURRENT_STAGE: 'ORDER_LOG',
        OWNER: 'D&O',
        OWNER_GROUP: 'D&O',
        LAST_UPDATE_ACTIVITY: 'INITIATE_ORDER',
      });
      await tap();
      await expect(app.page.locator('body')).toContainText('This lead has moved on');
      expect(backend.sent(operation)).toEqual([]);
    });
  });
}
