import { inject } from '@angular/core';
import { checkAmounts } from '@components/design/quotation/amounts';
import { FinalizedProjects } from '@services/design-platform/finalized-projects';
import { AppEvents } from '@services/events/app-events';
import { submitter } from '@services/feedback/submitter';
import { screenCloser, screenMover } from '@services/navigation/screen-hooks';
import { Leads } from '@services/records/leads/leads';
import { Notifications } from '@services/records/home/notifications';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { UserService } from '@services/session/user.service';
import { compareDates } from '@services/values/dates';
import { booking, designerSave, rmUpdate } from './quotation-requests';
const checkDates = ({ readyDate }) => [
    [!!readyDate, 'Expected ready date cannot be empty.'],
    [compareDates(readyDate), 'Expected ready date cannot be past date.'],
];
/** The steps that write a quotation: a designer saves and books, an RM user saves and closes. */
export class QuotationSteps {
    detail;
    quotation;
    dealerCode;
    finalized = inject(FinalizedProjects);
    leads = inject(Leads);
    notifications = inject(Notifications);
    user = inject(UserService);
    moveOnTo = screenMover();
    closeScreen = screenCloser();
    events = inject(AppEvents);
    submit = submitter();
    constructor(detail, quotation, dealerCode) {
        this.detail = detail;
        this.quotation = quotation;
        this.dealerCode = dealerCode;
    }
    updateLeadToBookKitchen() {
        void this.submit({
            checks: checkAmounts(this.quotation.entries().amounts),
            loaderText: 'Updating Site...',
            send: () => this.detail.step((lead) => designerSave(lead, this.quotation.onto(lead), this.sender)),
            toast: 'Data Saved Successfully.',
        });
    }
    /** The design is locked first, so that D&O approves what was quoted. A small order needs no design. */
    bookNow(lead, design) {
        const checks = [
            ...checkDates(this.quotation.entries()),
            ...checkAmounts(this.quotation.entries().amounts),
        ];
        if (isProjectTypeSmall(lead)) {
            void this.updateLeadToDNOStage(lead, checks);
            return;
        }
        void this.submit({
            checks,
            confirm: [
                { strong: `Project Name : ${design.name ?? ''} is finalized.` },
                "You won't be able to change it later!",
                'Do you still want to Book Kitchen now?',
            ],
            loaderText: 'Verifying designs...',
            send: async () => {
                await this.leads.stillWhere(lead);
                return this.finalized.updateProjectEditingAccess('LOCK', lead.SITE_ID, design.sourceOfLead);
            },
            done: (isLocked) => isLocked && this.updateLeadToDNOStage(lead),
        });
    }
    saveSiteByRM() {
        void this.submit({
            checks: checkAmounts(this.quotation.entries().amounts),
            send: () => this.rmStep('save'),
            toast: 'Data Saved Successfully.',
        });
    }
    closeSiteByRM() {
        void this.submit({
            confirm: 'Do you want to close the site Now?',
            send: () => this.rmStep('close'),
            success: 'The lead has been closed successfully.',
            done: () => {
                this.events.refreshMenuCounter();
                return this.closeScreen();
            },
        });
    }
    rmStep(step) {
        return this.detail.step((lead) => rmUpdate(lead, this.quotation.onto(lead), this.sender, step), 'rm');
    }
    get sender() {
        return { userId: this.user.USERNAME(), dealerCode: this.dealerCode() };
    }
    updateLeadToDNOStage(lead, checks) {
        return this.submit({
            checks,
            loaderText: 'Booking Kitchen...',
            send: async () => {
                await this.detail.step((current) => booking(current, this.quotation.onto(current), this.sender));
                void this.notifications.announce(lead, {
                    CURRENT_STAGE: 'D&O_APPROVAL',
                    NOTIFICATION_SENT_TO_DESIGNATION: 'DNO',
                    LAST_ACTION_PERFORMED: 'Site sent for D&O Approval',
                });
            },
            success: 'The lead has been moved to D&O stage.',
            done: () => this.moveOnTo('DnoApprovalListPage'),
        });
    }
}
