import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { closeOnceDecided } from '@services/admin/design/dc-decision';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
import { textOf } from '@services/values/held';
/** Whether a design goes to the design centre for validation, or past it. */
let DcChoicePage = (() => {
    let _classDecorators = [Component({
            selector: 'page-dc-choice',
            imports: [FormPageComponent, StepRowComponent],
            template: `
    <app-form-page class="short" heading="Validation" [subheading]="textOf(param1().CUSTOMER_NAME)">
      <button
        appStepRow="Validate by DC"
        note="The design centre takes the site over until it refers the design back."
        (click)="validateDc()"
      ></button>
      <button
        appStepRow="Bypass DC"
        note="The design goes on without the design centre."
        (click)="byPassDC()"
      ></button>
    </app-form-page>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DcChoicePage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DcChoicePage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        navigation = inject(Navigation);
        textOf = textOf;
        constructor() {
            onBack(() => this.navigation.openAnew('DesigndetailviewPage', { param1: this.param1() }));
            closeOnceDecided(this.param1);
        }
        validateDc() {
            void this.navigation.push('DcValidationRequestPage', { param1: this.param1() });
        }
        byPassDC() {
            void this.navigation.push('DcBypassPage', { param1: this.param1() });
        }
    };
    return DcChoicePage = _classThis;
})();
export { DcChoicePage };
