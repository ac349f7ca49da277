import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input, linkedSignal } from '@angular/core';
import { FormField } from '@angular/forms/signals';
import { AmountDirective } from '../../ui/form/amount.directive';
import { FieldComponent } from '../../ui/form/field.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { checkQuotationFieldInputs, getTotal } from './amounts';
import { RupeesPipe } from '../../ui/values/value-pipes';
/** The quoted amounts: the saved ones once there are any, and their inputs before that and behind the pencil. */
let QuotationAmountsComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-quotation-amounts',
            imports: [AmountDirective, FieldComponent, FormField, IconButtonComponent, RupeesPipe],
            templateUrl: './quotation-amounts.component.html',
            host: { class: 'card' },
            styles: `
    .heading-row {
      min-height: var(--touch);
      margin-block: calc(-1 * var(--space-2));
    }

    .total dd,
    .quoted {
      color: var(--accent);
      font-size: var(--text-title);
      font-weight: 600;
    }

    .fields > .total {
      align-self: center;
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var QuotationAmountsComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            QuotationAmountsComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        lead = input.required();
        amounts = input.required();
        /** Whether this user gets from saved amounts to their inputs. */
        hasPencil = input(true);
        /** The saved quotation as the one line "Rs.… Quoted", in place of its three amounts. */
        asQuotedLine = input(false);
        typed = computed(() => this.amounts()().value());
        totalAmount = computed(() => Number(this.lead().TOTAL_SITE_VALUE ?? 0));
        enteredTotal = computed(() => getTotal(this.typed()));
        hasEmptyAmount = computed(() => checkQuotationFieldInputs(this.typed()));
        /** Every load of the lead decides it anew, also when the total has stayed the same. */
        showInputs = linkedSignal({ source: this.lead, computation: () => !this.totalAmount() });
        editAmountClicked() {
            this.showInputs.update((shown) => !shown);
        }
    };
    return QuotationAmountsComponent = _classThis;
})();
export { QuotationAmountsComponent };
