import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { FactRowComponent } from '@components/admin/detail/fact-row.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
/** Its texts are fixed, and its button has no operation behind it. */
let SiteCheckStubPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-site-check-stub',
            imports: [FactRowComponent, FormPageComponent],
            template: `
    <app-form-page class="short" heading="Tech again">
      <app-fact-row label="Request raised"><span class="muted">3 days ago</span></app-fact-row>
      <button actions type="button" class="button primary">Raise request again</button>
    </app-form-page>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteCheckStubPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteCheckStubPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        constructor() {
            const navigation = inject(Navigation);
            onBack(() => navigation.openAnew('HoTechCheckRequestPage', { param1: this.param1() }));
        }
    };
    return SiteCheckStubPage = _classThis;
})();
export { SiteCheckStubPage };
