import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { Navigation } from '@services/navigation/navigation';
let MiscOrderingMenuPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-miscorderingmenu',
            imports: [FormPageComponent, StepRowComponent],
            template: `
    <app-form-page
      class="short"
      heading="Miscellaneous Order"
      [subheading]="param1().CUSTOMER_NAME ?? undefined"
    >
      <div class="side-by-side">
        <button appStepRow="New Miscellaneous Order" (click)="newMiscOrder()"></button>
        <button appStepRow="Past Miscellaneous Order" (click)="postMiscOrder()"></button>
      </div>
    </app-form-page>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var MiscOrderingMenuPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            MiscOrderingMenuPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        /** The caller's name, which gives a new order its stage. */
        param2 = input();
        navigation = inject(Navigation);
        newMiscOrder() {
            void this.navigation.push('MiscorderingdetailPage', { param1: this.param1(), param2: this.param2() });
        }
        postMiscOrder() {
            void this.navigation.push('MiscOrdersOfSitePage', { param1: this.param1() });
        }
    };
    return MiscOrderingMenuPage = _classThis;
})();
export { MiscOrderingMenuPage };
