import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input, linkedSignal } from '@angular/core';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { CHARGES } from '@components/payments/charges';
import { PaymentFieldsComponent } from '@components/payments/payment-fields.component';
import { PaymentForm } from '@components/payments/payment-form';
import { submitter } from '@services/feedback/submitter';
import { screenCloser } from '@services/navigation/screen-hooks';
import { SitePayments } from '@services/records/payments/site-payments';
import { UserService } from '@services/session/user.service';
/** Records the site-visit charge; the only way to one that is paid after it was declared as not collected. */
let SiteVisitChargesPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-site-visit-charges',
            imports: [ChoiceComponent, FieldComponent, FormPageComponent, PaymentFieldsComponent],
            templateUrl: './site-visit-charges.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteVisitChargesPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteVisitChargesPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        currentStage = input.required();
        moneyCollected = input();
        payments = inject(SitePayments);
        back = screenCloser();
        submit = submitter();
        user = inject(UserService);
        charge = CHARGES.SITE_VISIT;
        enableForm = ['Yes', 'No'];
        selectedField = linkedSignal(() => !this.moneyCollected() || this.moneyCollected() === 'YES' ? 'Yes' : 'No');
        entry = new PaymentForm({ disabled: () => this.selectedField() === 'No' });
        radioChange(choice) {
            this.selectedField.set(choice);
            this.entry.clear();
        }
        onSubmit() {
            const target = {
                leadId: this.leadId(),
                dealerCode: this.dealerCode(),
                currentStage: this.currentStage(),
            };
            const payment = this.selectedField() === 'Yes' ? this.entry.prepare() : undefined;
            void this.submit({
                form: payment && this.entry.chargeForm,
                send: () => this.payments.updateSitePayment(target, payment),
                toast: 'Site visit charges has been updated successfully',
                done: this.back,
            });
        }
    };
    return SiteVisitChargesPage = _classThis;
})();
export { SiteVisitChargesPage };
