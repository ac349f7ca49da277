import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input, signal } from '@angular/core';
import { KitchenReadyStepComponent } from '@components/admin/design/kitchen-ready-step.component';
import { closeOnceDecided } from '@services/admin/design/dc-decision';
import { REQUIREMENT_GROUPS, requirementText, toggled, } from '@services/admin/design/dc-requirements';
import { Navigation } from '@services/navigation/navigation';
/** What the design centre is asked for, and by when the site is ready. The next screen sends it. */
let DcValidationRequestPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-dc-validation-request',
            imports: [KitchenReadyStepComponent],
            template: `
    <app-kitchen-ready-step
      heading="Validation by DC"
      submitText="Submit to DC"
      missingText="Kitchen ready date not selected !"
      [site]="param1()"
      (picked)="showDeliverDate($event)"
    >
      <div class="side-by-side">
        @for (group of groups; track group) {
          <section class="card" role="group" [attr.aria-label]="group.heading">
            <h2>{{ group.heading }}</h2>
            <div>
              @for (item of group.items; track item) {
                <label class="option">
                  <input
                    type="checkbox"
                    [checked]="ticked().includes(item)"
                    (change)="showCheckUncehck(item)"
                  />
                  {{ item.label }}
                </label>
              }
            </div>
          </section>
        }
      </div>
    </app-kitchen-ready-step>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DcValidationRequestPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DcValidationRequestPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        navigation = inject(Navigation);
        groups = REQUIREMENT_GROUPS;
        ticked = signal([]);
        constructor() {
            closeOnceDecided(this.param1);
        }
        showCheckUncehck(item) {
            this.ticked.update((ticked) => toggled(ticked, item));
        }
        showDeliverDate(readyDate) {
            const params = { param1: requirementText(this.ticked()), param2: this.param1(), param3: readyDate };
            void this.navigation.push('DcValidationSubmitPage', params);
        }
    };
    return DcValidationRequestPage = _classThis;
})();
export { DcValidationRequestPage };
