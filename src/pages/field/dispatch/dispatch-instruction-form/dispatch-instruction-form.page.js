import { __esDecorate, __runInitializers } from "tslib";
import { Component, effect, inject, input, untracked, viewChild } from '@angular/core';
import { InstructionFormComponent, } from '@components/dispatch/instruction-form.component';
import { Loader } from '@services/feedback/loader';
import { PaymentRecords } from '@services/records/book-kitchen/payment-records';
import { Dispatches } from '@services/records/dispatch/dispatches';
import { Notifications } from '@services/records/home/notifications';
import { DesignerDesignation } from '@components/leads/designer-designation';
import { Lookup } from '@services/requests/lookup';
/** The instruction that the dispatch waits for. It is written onto the lead's 30% payment row. */
let DispatchInstructionFormPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-dispatch-instruction-form',
            imports: [InstructionFormComponent],
            template: '<app-instruction-form [leadId]="leadId()" [dealerCode]="dealerCode()" [settings]="settings" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DispatchInstructionFormPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DispatchInstructionFormPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        payments = inject(PaymentRecords);
        notifications = inject(Notifications);
        dispatches = inject(Dispatches);
        loader = inject(Loader);
        form = viewChild(InstructionFormComponent);
        designer = new DesignerDesignation();
        paymentInfo = new Lookup();
        settings = {
            heading: 'Dispatch Instruction',
            confirm: 'Are you sure to submit the dispatch instruction details filled? Once form submitted cannot be changed.',
            success: 'Dispatch Instruction Data Captured Successfully.',
            needs: this.paymentInfo,
            checkDate: () => this.paymentInfo.value()?.CHEQUE_DATE,
            send: (lead, instruction) => this.save(lead, instruction),
        };
        constructor() {
            effect(() => {
                const designerId = this.form()?.lead()?.LAST_UPDATED_BY_DESIGNER;
                void untracked(() => this.designer.fetchSendToDesignation(designerId));
            });
        }
        ngOnInit() {
            void this.paymentInfo.load(async () => {
                const [row] = await this.loader.during(this.payments.getPaymentInfo(this.leadId(), '30%'));
                // Written without a row's id, the instruction would be stored as a payment of nothing.
                if (!row?.ID)
                    throw new Error('The site has no 30% payment');
                return row;
            });
        }
        async save(lead, instruction) {
            await this.dispatches.addInstruction(lead, this.paymentInfo.value()?.ID, instruction);
            void this.notifications.announce(lead, {
                LAST_ACTION_PERFORMED: 'Dispatch Instruction request created',
                NOTIFICATION_SENT_FROM_DESIGNATION: 'SUPERVISOR',
                NOTIFICATION_SENT_TO_DESIGNATION: this.designer.sendToDesignation(),
            });
        }
    };
    return DispatchInstructionFormPage = _classThis;
})();
export { DispatchInstructionFormPage };
