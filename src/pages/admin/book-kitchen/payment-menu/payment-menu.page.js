import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { Navigation } from '@services/navigation/navigation';
import { textOf } from '@services/values/held';
let PaymentCollectionMenuPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-payment-menu',
            imports: [FormPageComponent, StepRowComponent],
            template: `
    <app-form-page class="short" heading="Payment Collection " [subheading]="textOf(param1().CUSTOMER_NAME)">
      <div class="side-by-side">
        <button appStepRow="Customer To Dealer" (click)="navigateToCustomerToDealerPcPage()"></button>
        <button appStepRow="Dealer to Zivav" (click)="navigateToDealerToZivavPcPage()"></button>
      </div>
    </app-form-page>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PaymentCollectionMenuPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PaymentCollectionMenuPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        navigation = inject(Navigation);
        textOf = textOf;
        navigateToCustomerToDealerPcPage() {
            void this.navigation.push('CustomerToDealerPaymentPage', { param1: this.param1() });
        }
        navigateToDealerToZivavPcPage() {
            void this.navigation.push('DealerPaymentPage', { param1: this.param1() });
        }
    };
    return PaymentCollectionMenuPage = _classThis;
})();
export { PaymentCollectionMenuPage };
