import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { DateStepComponent } from '@components/admin/date-step/date-step.component';
import { dcDecider } from '@services/admin/design/dc-decision';
import { screenCloser } from '@services/navigation/screen-hooks';
import { textOf } from '@services/values/held';
/** Asks by when the design centre is to deliver, and hands the site over to it. */
let DcValidationSubmitPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-dc-validation-submit',
            imports: [DateStepComponent],
            template: `
    <app-date-step
      heading="Delivery Date"
      question="When do you want the DC to deliver your request ?"
      label="Delivery date"
      earliest="2018-01-01"
      latest=""
      [subheading]="textOf(param2().CUSTOMER_NAME)"
      (picked)="updateNow($event)"
    />
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DcValidationSubmitPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DcValidationSubmitPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        /** What the design centre is asked for; it may be empty. */
        param1 = input.required();
        param2 = input.required();
        /** The kitchen-ready date. */
        param3 = input.required();
        decide = dcDecider(this.param2);
        close = screenCloser();
        textOf = textOf;
        updateNow(DC_DELIVERY_DATE) {
            // Unlike the other steps, this one sends these dates as they came, "null" too.
            const { SCHEDULED_DATE, FOLLOWUP_DATE, UPDATION_DATE } = this.param2();
            const sets = {
                ...{ SCHEDULED_DATE, FOLLOWUP_DATE, UPDATION_DATE, OWNER: 'DC', OWNER_GROUP: 'DC' },
                ...{ KITCHEN_READY_DATE: this.param3(), DC_DELIVERY_DATE, DC_VALIDATION_REQUIREMENTS: this.param1() },
            };
            void this.decide({
                step: { activity: 'DC_VALIDATION', form: 'workflow', agent: 'site', sets, values: 'texts' },
                look: { loader: 'Updating Site...' },
                success: 'You have submitted to DC',
                leave: this.close,
            });
        }
    };
    return DcValidationSubmitPage = _classThis;
})();
export { DcValidationSubmitPage };
