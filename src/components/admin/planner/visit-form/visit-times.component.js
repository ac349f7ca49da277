import { __esDecorate, __runInitializers } from "tslib";
import { Component, input, model } from '@angular/core';
import { FieldComponent } from '../../../ui/form/field.component';
import { VisitCardComponent } from '../visit-card.component';
/** A visit's start and end as "HH:mm", above the visits that are planned for its days already. */
let VisitTimesComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-visit-times',
            imports: [FieldComponent, VisitCardComponent],
            styles: ':host { display: contents; } app-visit-card { background: var(--surface-hover); }',
            template: `
    <div class="pair">
      <app-field label="From:" [mandatory]="true">
        <input #start type="time" placeholder="hh:mm a" [value]="from()" (change)="from.set(start.value)" />
      </app-field>
      <app-field label="To:" [mandatory]="true">
        <input #end type="time" placeholder="hh:mm a" [value]="to()" (change)="to.set(end.value)" />
      </app-field>
    </div>
    @if (planned().length) {
      <p class="field-label">Already planned</p>
    }
    @for (visit of planned(); track $index) {
      <app-visit-card [row]="visit" [lines]="lines()" />
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var VisitTimesComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            VisitTimesComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        from = model('');
        to = model('');
        planned = input.required();
        lines = input.required();
    };
    return VisitTimesComponent = _classThis;
})();
export { VisitTimesComponent };
