import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { FormField } from '@angular/forms/signals';
import { today } from '@services/values/dates';
import { UnitTypeComponent } from '../leads/detail-frame/lead-marks';
import { FactComponent } from '../ui/cards/fact.component';
import { DateFieldComponent } from '../ui/form/date-field.component';
import { FieldComponent } from '../ui/form/field.component';
/** The first card of the installation and closure details. Its content stands beside the heading. */
let ClosureDateComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-closure-date',
            imports: [DateFieldComponent, FactComponent, FieldComponent, FormField, UnitTypeComponent],
            host: { class: 'card' },
            template: `
    <div class="heading-row">
      <h2>{{ heading() }}</h2>
      <ng-content />
    </div>
    <div class="fields">
      <app-field label="Expected Closure Date" [mandatory]="true">
        <app-date-field [earliest]="minDate" [formField]="date().field" />
      </app-field>
    </div>
    <app-unit-type [lead]="lead()" />
    <p appFact="Finish Type : " [value]="lead().FINISH_TYPE"></p>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ClosureDateComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ClosureDateComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        heading = input.required();
        date = input.required();
        lead = input.required();
        minDate = today();
    };
    return ClosureDateComponent = _classThis;
})();
export { ClosureDateComponent };
