import { __esDecorate, __runInitializers } from "tslib";
import { Component, input, output } from '@angular/core';
import { lastDayOfYear } from '@services/values/dates';
import { textOf } from '@services/values/held';
import { DateStepComponent } from '../date-step/date-step.component';
/** A screen on the way to the design centre, or past it: the note on the documents, its content, and the ready date. */
let KitchenReadyStepComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-kitchen-ready-step',
            imports: [DateStepComponent],
            template: `
    <app-date-step
      question="By when will be the site ready for installation of your Kitchen/Wardrobe ?"
      label="Kitchen ready date"
      [heading]="heading()"
      [subheading]="textOf(site().CUSTOMER_NAME)"
      [submitText]="submitText()"
      [missingText]="missingText()"
      [latest]="maxDate"
      (picked)="picked.emit($event)"
    >
      <section class="notice">
        <h2>Note</h2>
        <p>
          Please make sure that you have uploaded the relevant documents in the Documents segment before
          confirming this request.
        </p>
      </section>
      <ng-content />
    </app-date-step>
  `,
            styles: ':host { display: contents; }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var KitchenReadyStepComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            KitchenReadyStepComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        site = input.required();
        heading = input.required();
        submitText = input.required();
        missingText = input.required();
        picked = output();
        textOf = textOf;
        maxDate = lastDayOfYear(2);
    };
    return KitchenReadyStepComponent = _classThis;
})();
export { KitchenReadyStepComponent };
