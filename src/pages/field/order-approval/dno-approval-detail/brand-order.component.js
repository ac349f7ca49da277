import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input } from '@angular/core';
import { awaitsBrandOrder } from './approval-rules';
/** The sales order of a lead of the brand, which the brand's own system creates. */
let BrandOrderComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-brand-order',
            host: { class: 'card', role: 'region', 'aria-label': 'Sales Order' },
            template: `
    <h2>Sales Order</h2>
    <dl class="facts">
      @for (figure of figures(); track figure[0]) {
        <div>
          <dt>{{ figure[0] }} :</dt>
          <dd>{{ figure[1] === '' || figure[1] === 0 ? '-' : figure[1] }}</dd>
        </div>
      }
    </dl>
    @if (isPending()) {
      <p class="notice">Site is pending for Order creation on KALTO. Kindly reach out to RIVEK.!!</p>
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var BrandOrderComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            BrandOrderComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        lead = input.required();
        isPending = computed(() => awaitsBrandOrder(this.lead()));
        figures = computed(() => {
            const lead = this.lead();
            return Object.entries({
                'SO DISCOUNT': lead.ZOREZ_SO_DISCOUNT,
                'SO FINAL AMOUNT': lead.ZOREZ_SO_FINAL_AMOUNT,
                MRP: lead.ZOREZ_MRP,
                'CUSTOMER INB/CRM ID': lead.CRM_LEAD_NUMBER,
            });
        });
    };
    return BrandOrderComponent = _classThis;
})();
export { BrandOrderComponent };
