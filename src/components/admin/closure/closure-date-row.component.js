import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { expectedDateExist, lastClosureDate } from '@services/admin/closure/closure-date';
import { Navigation } from '@services/navigation/navigation';
import { StepRowComponent } from '../../leads/detail-frame/step-row.component';
/** The "To Do" row that leads to the expected closure date. It waits for the history, or a second date would get through. */
let ClosureDateRowComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-closure-date-row',
            imports: [StepRowComponent],
            template: `
    <button
      appStepRow="Expected Closure Date"
      [lookup]="detail().history"
      [done]="isSet()"
      [note]="isSet() ? date() : undefined"
      (click)="navigateToExpectedClosureDate()"
    ></button>
  `,
            styles: ':host { display: grid; }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ClosureDateRowComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ClosureDateRowComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        detail = input.required();
        /** The part of the history in which the date must stand. */
        stage = input.required();
        /** The name by which the date screen knows the detail, if not the detail's own. */
        caller = input();
        navigation = inject(Navigation);
        steps = computed(() => this.detail().rowsOf(this.stage()));
        isSet = computed(() => expectedDateExist(this.steps(), this.detail().site()));
        date = computed(() => lastClosureDate(this.steps())?.EXPECTED_CLOSURE_DATE);
        navigateToExpectedClosureDate() {
            const { param1, param2 } = this.detail().params();
            const [param3, param4, param5, param6, , param7, param8, param9, param10, param11] = this.detail().history.value() ?? [];
            void this.navigation.push('ExpectedClosureDatePage', {
                ...{ param1, param2: this.caller() ?? param2, param3, param4, param5, param6 },
                ...{ param7, param8, param9, param10, param11 },
            });
        }
    };
    return ClosureDateRowComponent = _classThis;
})();
export { ClosureDateRowComponent };
