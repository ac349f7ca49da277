import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { FormField } from '@angular/forms/signals';
import { today } from '@services/values/dates';
import { AmountDirective } from '../ui/form/amount.directive';
import { DateFieldComponent } from '../ui/form/date-field.component';
import { FieldComponent } from '../ui/form/field.component';
import { RupeesPipe } from '../ui/values/value-pipes';
/** The fields of a collected payment, and the usual amounts to tap. */
let PaymentFieldsComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-payment-fields',
            imports: [AmountDirective, DateFieldComponent, FieldComponent, FormField, RupeesPipe],
            templateUrl: './payment-fields.component.html',
            host: { class: 'fields' },
            styles: `
    .amounts {
      display: flex;
      gap: var(--space-2);
      margin-top: var(--space-2);
    }

    .button {
      flex: 1;
      padding: 0;
      border-radius: var(--touch);
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PaymentFieldsComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PaymentFieldsComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        entry = input.required();
        amountArray = input([]);
        referenceLabel = input('Enter UTR/Cheque No./Cash');
        amountLabel = input('Amount');
        today = today();
        selectAmount(amount) {
            this.entry().chargeForm.amount().value.set(amount);
        }
    };
    return PaymentFieldsComponent = _classThis;
})();
export { PaymentFieldsComponent };
