import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { submitter } from '@services/feedback/submitter';
import { PopoverService } from '@services/navigation/popover.service';
import { paymentParamsOf } from '@services/records/payments/payment';
import { SitePayments } from '@services/records/payments/site-payments';
import { UserService } from '@services/session/user.service';
import { IconComponent } from '../ui/icon/icon.component';
import { CHARGES } from './charges';
import { RupeesPipe } from '../ui/values/value-pipes';
/** Asks once whether a stage's charge was collected, records the answer, and then offers the receipt. */
let ChargeQuestionComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-charge-question',
            imports: [IconComponent, RupeesPipe],
            templateUrl: './charge-question.component.html',
            styleUrl: './charge-question.component.css',
            host: { class: 'card', role: 'region', '[attr.aria-label]': 'charge().heading' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ChargeQuestionComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ChargeQuestionComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        lead = input.required();
        stage = input.required();
        disabled = input(false);
        /** The host's say before an answer is taken. */
        mayAnswer = input(() => Promise.resolve(true));
        payments = inject(SitePayments);
        popovers = inject(PopoverService);
        dialogs = inject(Dialogs);
        user = inject(UserService);
        submit = submitter();
        choices = [
            { label: 'Yes', value: 'YES' },
            { label: 'No', value: 'NO' },
        ];
        charge = computed(() => CHARGES[this.stage()]);
        answer = computed(() => this.lead()[this.charge().answerField]);
        disableChargeUpdate = computed(() => this.disabled() || !!this.answer());
        offersReceipt = computed(() => this.answer() === 'YES' &&
            this.lead().CANSHOWRECEIPT === 'YES' &&
            (this.charge().receiptForDno || !this.user.ISDNO()));
        async handleChargeCollectionDiscardAlert(answer) {
            if (await this.mayAnswer()())
                await this.handleChargeCollected(answer);
        }
        generateReceipt() {
            void this.payments.generateReceipt({
                SITE_ID: this.lead().SITE_ID,
                USER_ID: this.user.USERNAME(),
                CURRENT_STAGE: this.lead().CURRENT_STAGE,
                PAYMENT_TOWARDS_TYPE: this.charge().receiptType,
            });
        }
        async handleChargeCollected(answer) {
            const params = paymentParamsOf(this.lead());
            if (answer === 'YES')
                return void (await this.popovers.openAmountPopover(params));
            const { declineNotice, updatedToast } = this.charge();
            const buttons = [{ text: 'CANCEL' }, { text: 'OK', result: true }];
            if (await this.dialogs.open({ message: declineNotice, buttons, cssClass: 'success-alert' }))
                await this.submit({ send: () => this.payments.updateSitePayment(params), toast: updatedToast });
        }
    };
    return ChargeQuestionComponent = _classThis;
})();
export { ChargeQuestionComponent };
