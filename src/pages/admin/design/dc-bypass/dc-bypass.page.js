import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { KitchenReadyStepComponent } from '@components/admin/design/kitchen-ready-step.component';
import { dcDecider } from '@services/admin/design/dc-decision';
import { BOOKING_DATES } from '@services/admin/sites/site-update';
import { screenReplacer } from '@services/navigation/screen-hooks';
/** Lets a design go on without the design centre. */
let DcBypassPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-dc-bypass',
            imports: [KitchenReadyStepComponent],
            template: `
    <app-kitchen-ready-step
      heading="Bypass DC"
      submitText="Bypass DC"
      missingText="Kitchen ready Date not selected !"
      [site]="param1()"
      (picked)="bYPassDc($event)"
    >
      <ul class="card">
        <li>Design from scratch</li>
        <li>RORI drawing</li>
        <li>3D rendering</li>
      </ul>
    </app-kitchen-ready-step>
  `,
            styles: `
    ul {
      margin: 0;
      list-style-position: inside;
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DcBypassPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DcBypassPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        decide = dcDecider(this.param1);
        openAnew = screenReplacer();
        bYPassDc(KITCHEN_READY_DATE) {
            const sets = { CURRENT_STAGE: 'DESIGN', KITCHEN_READY_DATE };
            void this.decide({
                step: { activity: 'BY_PASS_DC', agent: 'user', sets, blanks: BOOKING_DATES, values: 'texts' },
                look: { failure: 'Bypass DC failed !' },
                success: 'You have bypassed DC',
                leave: () => this.openAnew('DesigndetailviewPage', { param1: this.param1() }),
            });
        }
    };
    return DcBypassPage = _classThis;
})();
export { DcBypassPage };
