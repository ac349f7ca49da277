import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input, model } from '@angular/core';
import { lastDayOfYear } from '@services/values/dates';
import { DateFieldComponent } from '../../../ui/form/date-field.component';
import { FieldComponent } from '../../../ui/form/field.component';
/** A marked day of the visit and carpenter forms: from a 31 December some years back to that three years ahead. */
let DayFieldComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-day-field',
            imports: [DateFieldComponent, FieldComponent],
            template: `
    <app-field [label]="label()" [mandatory]="true">
      <app-date-field
        format="slashes"
        [placeholder]="placeholder()"
        [earliest]="minDate()"
        [latest]="maxDate"
        [(value)]="value"
      />
    </app-field>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DayFieldComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DayFieldComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        label = input.required();
        value = model('');
        placeholder = input('DD/MM/YYYY');
        yearsBack = input(3);
        minDate = computed(() => lastDayOfYear(-this.yearsBack()));
        maxDate = lastDayOfYear(3);
    };
    return DayFieldComponent = _classThis;
})();
export { DayFieldComponent };
