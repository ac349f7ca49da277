import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { ValueListComponent } from '@components/ui/cards/value-list.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
import { dayText } from '@services/values/dates';
import { textOf } from '@services/values/held';
const factsOf = (site) => [
    ['Invoice date', dayText(site.INVOICE_DATE, 'name')],
    ['Invoice number', textOf(site.INVOICE_NUMBER)],
    ['Dispatch date', dayText(site.DISPATCH_DATE_FORMATED, 'name')],
    ['Docket number', textOf(site.DOCKET_NUMBER)],
    ['Courier name', textOf(site.COURIER_NAME)],
];
/** How a site's order left the factory. */
let DispatchDetailsPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-dispatch-facts',
            imports: [FormPageComponent, ValueListComponent],
            template: `
    <app-form-page
      class="short"
      heading="Dispatch Details"
      [subheading]="param1().CUSTOMER_NAME ?? undefined"
    >
      <app-value-list [values]="facts()" />
    </app-form-page>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DispatchDetailsPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DispatchDetailsPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        facts = computed(() => factsOf(this.param1()));
        constructor() {
            const navigation = inject(Navigation);
            onBack(() => navigation.openAnew('ManufacturedetailPage', { param1: this.param1() }));
        }
    };
    return DispatchDetailsPage = _classThis;
})();
export { DispatchDetailsPage };
