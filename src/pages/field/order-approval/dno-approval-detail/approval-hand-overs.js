import { inject } from '@angular/core';
import { FinalizedProjects } from '@services/design-platform/finalized-projects';
import { HandOverConsent } from '@services/design-platform/hand-over-consent';
import { Dialogs } from '@services/feedback/dialogs';
import { screenCloser } from '@services/navigation/screen-hooks';
import { Notifications } from '@services/records/home/notifications';
import { Queries } from '@services/records/queries/queries';
import { DesignerDesignation } from '@components/leads/designer-designation';
import { Workflows } from '@services/records/leads/workflows';
/** The two ways in which an approver is done with a lead. Both close the screen. Create it in the screen's class. */
export class ApprovalHandOvers {
    detail;
    submit;
    queries = inject(Queries);
    workflows = inject(Workflows);
    notifications = inject(Notifications);
    finalized = inject(FinalizedProjects);
    consent = inject(HandOverConsent);
    dialogs = inject(Dialogs);
    closeScreen = screenCloser();
    /** Offered again after a step that didn't go through. */
    remark = '';
    designer = new DesignerDesignation();
    constructor(detail, submit) {
        this.detail = detail;
        this.submit = submit;
    }
    async confirmBackToDesigner(lead) {
        if (this.submit.resume())
            return;
        const wantsTo = await this.dialogs.open({
            title: 'Send site back to designer?',
            inputs: [
                { name: 'remarks', label: 'Remarks', placeholder: 'Please enter remarks', value: this.remark },
            ],
            buttons: [
                { text: 'NO' },
                { text: 'YES', result: true, handler: (typed) => (this.remark = (typed['remarks'] ?? '').trim()) },
            ],
        });
        if (!wantsTo || this.detail.hasMovedOn())
            return;
        await this.submit({
            checks: [[!!this.remark, 'Remark is mandatory while sending site back to designer!']],
            confirm: 'You are transferring control to Designer. Do you want to do that ? ',
            send: (once) => this.sendQuery(lead, this.remark, once),
            success: 'Site is moved back to designer',
            done: () => this.closeScreen(),
        });
    }
    async confirmLogOrder(lead, updateOf) {
        if (this.submit.resume())
            return;
        const consents = await this.consent.ask(this.finalized.findProject(lead), {
            consequence: " and the site's control will be transferred to Ho Tech Check Team",
            question: 'Do you want to send the site to Ho Tech Check Team?',
        });
        if (!consents || this.detail.hasMovedOn())
            return;
        await this.submit({
            send: async () => {
                await this.detail.step(updateOf);
                await this.notify({ ...lead, CURRENT_STAGE: 'HO_TECH_CHECK' }, 'Others', 'D&O Approved the Site');
            },
            success: 'Site is moved to Ho Tech Check team.',
            done: () => this.closeScreen(),
        });
    }
    async sendQuery(lead, remark, once) {
        // Not again on a second try, which would mark the first try's query as read.
        await once('read', () => this.queries.updateQueryStatus(lead.SITE_ID));
        await this.finalized.unlockForDesigner(lead);
        const query = { text: remark, to: this.designer.sendToDesignation() };
        await once(`query ${remark}`, () => this.queries.addComment(lead, query));
        await this.workflows.handOver(lead, { activity: 'QUERIES' });
        void this.notify(lead, 'Query', 'DNO has referred back to designer', remark);
    }
    notify(lead, type, action, remark = '') {
        return this.notifications.announce(lead, {
            NOTIFICATION_SENT_TO_DESIGNATION: this.designer.sendToDesignation(),
            LAST_ACTION_PERFORMED: action,
            NOTIFICATION_REMARK: remark,
            NOTIFICATION_TYPE: type,
            SITE_ID: Number(lead.SITE_ID),
        });
    }
}
