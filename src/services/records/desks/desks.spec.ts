import { describe, expect, it } from 'vitest';
import { seedOrder } from '../../../../backend/areas/order-approval/order-desk-seed.ts';
import { TestApp } from '../../../testing/test-app';
import { Desks } from './desks';

describe('what the desk enters of an order', () => {
  async function start() {
    const app = await TestApp.signedIn('ORDER_LOGGING_EXECUTIVE');
    const { lead } = seedOrder(app.store, { OWNER: 'P1012' });
    return { app, lead, seen: { ...lead }, desks: app.get(Desks) };
  }

  it("leaves a colleague's newer entries alone, and reads them at once, however full the desk is", async () => {
    const { app, lead, seen, desks } = await start();
    for (let count = 0; count < 300; count++) seedOrder(app.store, { OWNER: 'P1012' });
    Object.assign(lead, { ZOREZ_PO_DATE_FORMATED: '2026-01-02', B1_QUOTATION_SUBMISSION_STATUS: true });
    await desks.updateOrder(seen, { OL_OVERDUE_DATE_FORMATED: '2026-01-05' });
    expect(app.lastSent('ol_update_site')?.body).toMatchObject({
      OL_OVERDUE_DATE: '2026-01-05',
      ZOREZ_PO_DATE: '2026-01-02',
      B1_QUOTATION_SUBMISSION_STATUS: true,
    });
    expect(app.traffic.sent('getSiteOL')).toHaveLength(1);
  });

  it('is stored also when the service gives fewer orders than it is asked for', async () => {
    const { app, lead, seen, desks } = await start();
    const others = [seedOrder(app.store).lead, seedOrder(app.store).lead];
    for (const orders of [others, [seen]])
      app.answerNext('getSiteOL', { SUCCESS: 1, USER_DATA: orders, TOTAL_LEAD_COUNT: 3 });
    await desks.updateOrder(seen, { OL_OVERDUE_DATE_FORMATED: '2026-01-05' });
    expect(app.lastSent('getSiteOL')?.body).toMatchObject({ OFFSET: 2 });
    expect(lead).toMatchObject({ OL_OVERDUE_DATE_FORMATED: '2026-01-05' });
  });

  it('is not stored when the order has left the desk, nor when the desk could not be read', async () => {
    const { app, lead, seen, desks } = await start();
    const save = () => desks.updateOrder(seen, { OL_OVERDUE_DATE_FORMATED: '2026-01-05' });
    app.answerNext('getSiteOL', { SUCCESS: 0, USER_DATA: 'The desk is closed' });
    await expect(save()).rejects.toMatchObject({ error: { USER_DATA: 'The desk is closed' } });
    Object.assign(lead, { CURRENT_STAGE: 'ORDER_LOG', OWNER_GROUP: 'DESIGNER' });
    await expect(save()).rejects.toMatchObject({
      error: { USER_DATA: 'This lead has moved on. It is in "Manufacturing" now. Your entry was not saved.' },
    });
    expect(app.traffic.sent('ol_update_site')).toEqual([]);
  });
});
