import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { techCheckRequestStep } from '@services/admin/book-kitchen/booking-steps';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { UPDATING_SITES } from '@services/admin/sites/site-looks';
import { Sites } from '@services/admin/sites/sites';
import { screenReplacer } from '@services/navigation/screen-hooks';
import { textOf } from '@services/values/held';
let HoTechCheckRequestPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-ho-tech-check-request',
            imports: [EmptyStateComponent, FormPageComponent],
            template: `
    <app-form-page
      class="short"
      heading="Request tech check"
      [subheading]="textOf(param1().CUSTOMER_NAME)"
      (submitted)="requestTechCheckAgain()"
    >
      <app-empty-state
        icon="techCheck"
        text="The request for tech check is not raised Click the below button to raise the request"
      />
      <button actions class="button primary">Raise request</button>
    </app-form-page>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var HoTechCheckRequestPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            HoTechCheckRequestPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        sites = inject(Sites);
        submit = olderSubmitter();
        giveWayTo = screenReplacer();
        textOf = textOf;
        requestTechCheckAgain() {
            const site = this.param1();
            void this.submit({
                send: () => this.sites.update(site, techCheckRequestStep(site), UPDATING_SITES),
                done: () => this.giveWayTo('BookkitchendetailPage', { param1: site }),
            });
        }
    };
    return HoTechCheckRequestPage = _classThis;
})();
export { HoTechCheckRequestPage };
