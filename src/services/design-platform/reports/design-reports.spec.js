import { describe, expect, it } from 'vitest';
import { TestApp } from '../../../testing/test-app';
import { StoredLinks } from '../../files/stored-links';
import { DesignReports } from './design-reports';
async function start() {
    const app = await TestApp.signedIn();
    return { app, reports: app.get(DesignReports), id: app.addDesign().project.id };
}
describe("a design's pictures", () => {
    it('are those that have a link, and the links open', async () => {
        const { app, reports, id } = await start();
        const media = await reports.download2DElevationAnd3DRenders(id);
        expect(media.map(({ typeMediaID }) => typeMediaID)).toEqual([2, 2, 2, 4]);
        expect((await fetch(media[0].url)).headers.get('content-type')).toBe('image/png');
        app.answerNext('media', { status: true, media: [{ url: '' }, {}, media[1]] });
        expect(await reports.download2DElevationAnd3DRenders(id)).toEqual([media[1]]);
        app.answerNext('media', { status: false, media });
        expect(await reports.download2DElevationAnd3DRenders(id)).toEqual([]);
    });
    it('count as 2D plans by their name or their type', async () => {
        const { app, reports, id } = await start();
        const render = { name: 'HQ rendering', typeMediaID: 2, url: 'a' };
        const plans = [
            { ...render, name: '2D plans' },
            { ...render, typeMediaID: '4' },
        ];
        app.answerNext('media', { status: true, media: [render, ...plans] });
        expect(await reports.get2DPlans(id)).toEqual(plans);
        app.answerNext('media', { status: true, media: [render] });
        expect(await reports.get2DPlans(id)).toEqual([]);
        app.failNext('media');
        await expect(reports.get2DPlans(id)).rejects.toMatchObject({ error: { message: 'Out of order' } });
        expect(app.toasts).toEqual([
            'Please generate 2D plans for the given design.!!',
            'Unable to download 2D plans for the given design,Please try again later!',
        ]);
    });
});
describe('the 2D report', () => {
    it('names the lead only for the BOM of a full home', async () => {
        const { app, reports, id } = await start();
        expect(await reports.get2DReportBOM(id, false, '7')).toHaveLength(5);
        app.answerNext('bom/zivav', { status: false, products: [] });
        expect(await reports.get2DReportBOM(id, true, '7')).toBeNull();
        const queries = app.traffic.sent('bom/zivav').map(({ query }) => query);
        expect(queries).toEqual([{}, { isZOREZLead: 'true', customerId: '7' }]);
    });
    it("carries the designer's whole name into its PDF", async () => {
        const { app, reports, id } = await start();
        const link = await reports.get2DReportPdf(id, false, '7', 'Rao & Sons #2');
        expect(await (await fetch(app.get(StoredLinks).gatewayLink(link ?? ''))).text()).toContain('Site 7, designed by Rao & Sons #2');
        app.answerNext('zivav/pdf', { status: true });
        expect(await reports.get2DReportPdf(id, false, '7', '')).toBeNull();
    });
});
