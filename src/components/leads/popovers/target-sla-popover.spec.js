import { today } from '@services/values/dates';
import { expect, it, vi } from 'vitest';
import { seedLead } from "../../../../backend/seed/leads.js";
import { TestApp } from '../../../testing/test-app';
import { TargetSlaPopoverComponent } from './target-sla-popover.component';
it('an unplanned site gets its new target with one of the fixed reasons', async () => {
    const app = await TestApp.signedIn();
    const lead = seedLead(app.store, {
        CURRENT_STAGE: 'INSTALLATION',
        TARGET_SLA_DATE: today(),
        TARGET_SLA_REASON: 'An earlier reason',
        SLA_OVERDUE: 'YES',
    });
    const closed = app.overlays.present(TargetSlaPopoverComponent, {
        kind: 'popover',
        label: 'Target',
        inputs: { data: { lead, from: 'unplanned-sites' } },
    });
    const done = await vi.waitUntil(() => document.querySelector('.primary'));
    await vi.waitUntil(() => document.querySelector('[type=radio]'));
    expect(done.disabled).toBe(true);
    document.querySelector('[type=radio]').click();
    await vi.waitUntil(() => !done.disabled);
    done.click();
    await closed;
    expect(app.lastSent('update_site')?.body).toMatchObject({
        TARGET_SLA_REMARKS: 'Material Unavailability',
        SLA_TYPE: 'UNPLANNED_TARGET_SLA',
    });
});
