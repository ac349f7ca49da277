import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { LoadedLead } from '../leads/loaded-lead';
import { FormPageComponent } from '../ui/form/form-page.component';
import { ValueListComponent } from '../ui/cards/value-list.component';
/** A screen that loads a lead once and shows some of its values. */
let LeadValuesComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-lead-values',
            imports: [FormPageComponent, ValueListComponent],
            template: `
    @let lead = leadInfo.lead();
    <app-form-page class="short" [heading]="heading()" [subheading]="lead?.SQ_NAME" [needs]="leadInfo">
      @if (lead) {
        <app-value-list [values]="pick()(lead)" />
      }
    </app-form-page>
  `,
            styles: ':host { display: contents; }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var LeadValuesComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            LeadValuesComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        heading = input.required();
        pick = input.required();
        loader = inject(Loader);
        leadInfo = new LoadedLead(this.leadId, this.dealerCode);
        ngOnInit() {
            void this.loader.during(this.leadInfo.load());
        }
    };
    return LeadValuesComponent = _classThis;
})();
export { LeadValuesComponent };
