import { __esDecorate, __runInitializers } from "tslib";
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { disabled, form, FormField } from '@angular/forms/signals';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { LeadDetail, MAY_EDIT } from '@components/leads/detail-frame/lead-detail';
import { FastTrackComponent, UnitTypeComponent } from '@components/leads/detail-frame/lead-marks';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { DispatchMemoComponent } from '@components/dispatch/dispatch-memo.component';
import { OrderBlockComponent } from '@components/dispatch/order-block.component';
import { FactComponent } from '@components/ui/cards/fact.component';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { submitter } from '@services/feedback/submitter';
import { screenMover } from '@services/navigation/screen-hooks';
import { THIRTY_PERCENT_KINDS } from '@services/records/book-kitchen/payment-details';
import { PaymentRecords } from '@services/records/book-kitchen/payment-records';
import { Notifications } from '@services/records/home/notifications';
import { DesignerDesignation } from '@components/leads/designer-designation';
import { DESIGNERS, SUPERVISORS } from '@services/session/designations';
import { day, leadForm } from '@services/records/leads/lead-form';
import { UserService } from '@services/session/user.service';
import { today } from '@services/values/dates';
import { ManufacturingGates } from './manufacturing-gates';
import { dispatchMove, followUpSave } from './manufacturing-requests';
import { ManufacturingRoutes } from './manufacturing-routes';
const PAYMENT_ROWS = [
    { from: 'dealer', name: 'Debit From Dealer' },
    { from: 'customer', name: 'Customer/Dealer Paid To Zivav' },
];
const FOLLOW_UP = leadForm({ followUpDate: day('FOLLOWUP_DATE', 'FOLLOWUP_DATE_FORMATED') });
/** A lead while its kitchen is made: the designer records the 30% payment, and the supervisor has it dispatched. */
let ManufacturingDetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-manufacturing-detail',
            imports: [
                DateFieldComponent,
                DetailFrameComponent,
                DispatchMemoComponent,
                FactComponent,
                FastTrackComponent,
                FieldComponent,
                FormField,
                IconComponent,
                LoadFailedComponent,
                NgTemplateOutlet,
                OrderBlockComponent,
                StepRowComponent,
                UnitTypeComponent,
            ],
            templateUrl: './manufacturing-detail.page.html',
            styles: `
    .card {
      align-content: center;
    }

    .link {
      justify-self: start;
      margin-block: calc(-1 * var(--space-2));
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ManufacturingDetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ManufacturingDetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        payments = inject(PaymentRecords);
        notifications = inject(Notifications);
        submit = submitter();
        moveOnTo = screenMover();
        designer = new DesignerDesignation();
        user = inject(UserService);
        isDesigner = this.user.isOneOf(DESIGNERS);
        isSupervisor = this.user.isOneOf(SUPERVISORS);
        /** The older channel has neither payment nor instructions nor readiness form. */
        skipsGates = this.user.isOneOf(['OLD_ZAZA_SUPERVISOR']);
        maySave = this.isDesigner || this.user.ISADMIN();
        mayDispatch = this.isSupervisor || this.user.ISADMIN();
        detail = new LeadDetail({
            leadId: this.leadId,
            dealerCode: this.dealerCode,
            stages: ['ORDER_LOG'],
            mayEdit: MAY_EDIT.everybody,
            customerFields: 'names',
            loaded: (lead) => this.designer.fetchSendToDesignation(lead.LAST_UPDATED_BY_DESIGNER),
        });
        gates = new ManufacturingGates(this.leadId, this.dealerCode, this.detail.lead);
        routes = new ManufacturingRoutes(this.gates);
        paymentRows = PAYMENT_ROWS;
        salesOrderNo = computed(() => this.detail.lead()?.SO_NUMBER?.replaceAll('|', ', '));
        minDate = today();
        followUp = this.detail.draft(FOLLOW_UP);
        form = form(this.followUp.entries, (path) => disabled(path, { when: () => this.detail.disableField() }));
        /** True while "Initiate Dispatch" must stay disabled. */
        enableBtn() {
            return !this.mayDispatch || !(this.skipsGates || this.gates.areMet());
        }
        generateReceipt(lead) {
            void this.payments.generateReceipt(lead.SITE_ID, THIRTY_PERCENT_KINDS.customer);
        }
        designerSave() {
            void this.submit({
                send: () => this.detail.step((lead) => followUpSave(lead, this.followUp.onto(lead).followUpDate, this.user.USERNAME())),
                toast: 'Data Saved Successfully.',
            });
        }
        confirmSubmitAlert(lead) {
            void this.submit({
                confirm: 'Do you want to move this site to dispatch stage?',
                send: () => this.supervisorSubmit(lead),
                success: 'The lead has been moved to dispatch stage.',
                done: () => this.moveOnTo('DispatchListPage'),
            });
        }
        async supervisorSubmit(lead) {
            await this.detail.step((current) => dispatchMove(current, this.user.USERNAME()));
            const to = (NOTIFICATION_SENT_TO_DESIGNATION) => ({
                NOTIFICATION_SENT_TO_DESIGNATION,
                NOTIFICATION_SENT_FROM_DESIGNATION: 'SUPERVISOR',
                LAST_ACTION_PERFORMED: 'Site moved from Manufacturing to Dispatch',
                CURRENT_STAGE: 'DISPATCH',
                SITE_ID: Number(lead.SITE_ID),
            });
            void this.notifications.announce(lead, to(this.designer.sendToDesignation()), to('D&O'));
        }
    };
    return ManufacturingDetailPage = _classThis;
})();
export { ManufacturingDetailPage };
