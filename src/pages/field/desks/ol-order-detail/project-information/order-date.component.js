import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input, linkedSignal, output } from '@angular/core';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { backEndDate, today } from '@services/values/dates';
/** A past day of an order, with the button that saves it. */
let OrderDateComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-order-date',
            imports: [DateFieldComponent, FieldComponent],
            template: `
    <app-field [label]="label()">
      <app-date-field #date format="short-month" [latest]="maxDate" [disabled]="disabled()" [(value)]="day" />
    </app-field>
    <button
      type="button"
      class="button"
      [attr.aria-label]="'Save ' + label()"
      [disabled]="disabled() || !!date.problem() || day() === storedDay()"
      (click)="saved.emit(day())"
    >
      Save
    </button>
  `,
            styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr) auto;
      align-items: end;
      gap: var(--space-2);
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var OrderDateComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            OrderDateComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        label = input.required();
        stored = input();
        disabled = input(false);
        saved = output();
        maxDate = today();
        storedDay = computed(() => backEndDate(this.stored()));
        day = linkedSignal(() => this.storedDay());
    };
    return OrderDateComponent = _classThis;
})();
export { OrderDateComponent };
