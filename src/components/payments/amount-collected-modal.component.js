import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { OverlayRef } from '@services/feedback/overlays';
import { submitter } from '@services/feedback/submitter';
import { SitePayments } from '@services/records/payments/site-payments';
import { confirmed } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { today } from '@services/values/dates';
import { IconButtonComponent } from '../ui/icon/icon-button.component';
import { chargeOf, CHARGES } from './charges';
import { PaymentFieldsComponent } from './payment-fields.component';
import { ByButtonOnlyDirective } from '../ui/form/by-button-only.directive';
import { PaymentForm } from './payment-form';
/** Records the charge of the lead's stage, right after the answer that it was collected. */
let AmountCollectedModalPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-amount-collected-modal',
            imports: [ByButtonOnlyDirective, IconButtonComponent, PaymentFieldsComponent],
            template: `
    <form appByButtonOnly class="sheet" novalidate (submit)="$event.preventDefault(); onSubmit()">
      <div class="heading-row">
        <h2>{{ charge()?.popoverPageTitle }}</h2>
        <button appIconButton="close" label="Close" (click)="close()"></button>
      </div>
      <app-payment-fields
        referenceLabel="UTR/Cheque No./Cash"
        [entry]="entry"
        [amountArray]="amountArray()"
      />
      @if (!user.ISDNO()) {
        <button type="submit" class="button primary" [disabled]="entry.chargeForm().invalid()">Submit</button>
      }
    </form>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var AmountCollectedModalPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            AmountCollectedModalPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        currentStage = input.required();
        /** Passed like to the charges screen, which alone needs it. */
        moneyCollected = input();
        overlay = inject(OverlayRef);
        payments = inject(SitePayments);
        submit = submitter();
        user = inject(UserService);
        entry = new PaymentForm({ bankOptional: true, firstDate: today() });
        charge = computed(() => chargeOf(this.currentStage()));
        amountArray = computed(() => (this.charge() ?? CHARGES.SITE_VISIT).amountArray);
        close() {
            this.overlay.close({ from: 'backdrop', value: 'Not Submitted' });
        }
        onSubmit() {
            const target = {
                leadId: this.leadId(),
                dealerCode: this.dealerCode(),
                currentStage: this.currentStage(),
            };
            const payment = this.entry.prepare();
            void this.submit({
                form: this.entry.chargeForm,
                send: () => this.payments.updateSitePayment(target, payment).then(confirmed),
                toast: this.charge()?.updatedToast,
                done: () => this.overlay.close({ from: 'submit', value: 'Submitted' }),
            });
        }
    };
    return AmountCollectedModalPage = _classThis;
})();
export { AmountCollectedModalPage };
