import { describe, expect, it } from 'vitest';
import { seedOrder } from "../../../../backend/areas/order-approval/order-desk-seed.js";
import { TestApp } from '../../../testing/test-app';
import { Desks } from './desks';
describe('what the desk enters of an order', () => {
    async function start() {
        const app = await TestApp.signedIn('ORDER_LOGGING_EXECUTIVE');
        const { lead } = seedOrder(app.store, { OWNER: 'P1012' });
        return { app, lead, seen: { ...lead }, desks: app.get(Desks) };
    }
    it("leaves a colleague's newer entries alone, also on a later page", async () => {
        const { app, lead, seen, desks } = await start();
        for (let count = 0; count < 50; count++)
            seedOrder(app.store, { OWNER: 'P1012' });
        Object.assign(lead, { ZOREZ_PO_DATE_FORMATED: '2026-01-02', B1_QUOTATION_SUBMISSION_STATUS: true });
        await desks.updateOrder(seen, { OL_OVERDUE_DATE_FORMATED: '2026-01-05' });
        expect(app.lastSent('ol_update_site')?.body).toMatchObject({
            OL_OVERDUE_DATE: '2026-01-05',
            ZOREZ_PO_DATE: '2026-01-02',
            B1_QUOTATION_SUBMISSION_STATUS: true,
        });
    });
    it('is not stored when the order has left the desk, nor when the desk could not be read', async () => {
        const { app, lead, seen, desks } = await start();
        const save = () => desks.updateOrder(seen, { OL_OVERDUE_DATE_FORMATED: '2026-01-05' });
        app.answerNext('getSiteOL', { SUCCESS: 0, USER_DATA: 'The desk is closed' });
        await expect(save()).rejects.toMatchObject({ error: { USER_DATA: 'The desk is closed' } });
        Object.assign(lead, { CURRENT_STAGE: 'ORDER_LOG', OWNER_GROUP: 'DESIGNER' });
        await expect(save()).rejects.toMatchObject({
            error: { USER_DATA: 'This lead has moved on. Your entry was not saved.' },
        });
        expect(app.traffic.sent('ol_update_site')).toEqual([]);
    });
});
