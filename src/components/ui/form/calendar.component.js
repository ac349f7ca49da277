import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { OverlayRef } from '@services/feedback/overlays';
import { backEndDate, readDate, today, writeDate } from '@services/values/dates';
import { addDays, addMonths, eachDayOfInterval, endOfMonth, startOfMonth } from 'date-fns';
import { IconButtonComponent } from '../icon/icon-button.component';
export function isWithin(day, { earliest, latest }) {
    return day >= earliest && (!latest || day <= latest);
}
/** The month view of the date field. It closes with the day picked, or with the empty text for none. */
let CalendarComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-calendar',
            imports: [IconButtonComponent],
            templateUrl: './calendar.component.html',
            styleUrl: './calendar.component.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CalendarComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CalendarComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        selected = input.required();
        range = input.required();
        format = input.required();
        overlay = inject(OverlayRef);
        weekdays = ['Su', 'Mo', 'Tu', 'We', 'Th', 'Fr', 'Sa'];
        today = today();
        firstOfMonth = linkedSignal(() => {
            const { earliest, latest } = this.range();
            const candidates = [this.selected(), this.today, earliest, latest];
            return startOfMonth(readDate(candidates.find((day) => day && isWithin(day, this.range()))) ?? new Date());
        });
        month = computed(() => {
            const { monthYearLabel, monthYearA11yLabel, dateA11yLabel } = this.format().display;
            const { earliest, latest } = this.range();
            const [start, end] = [this.firstOfMonth(), endOfMonth(this.firstOfMonth())];
            return {
                heading: writeDate(start, monthYearLabel),
                name: writeDate(start, monthYearA11yLabel),
                firstColumn: start.getDay() + 1,
                hasPrevious: backEndDate(addDays(start, -1)) >= earliest,
                hasNext: !latest || backEndDate(end) < latest,
                days: eachDayOfInterval({ start, end }).map((date) => ({
                    value: backEndDate(date),
                    number: date.getDate(),
                    name: writeDate(date, dateA11yLabel),
                    allowed: isWithin(backEndDate(date), this.range()),
                })),
            };
        });
        turn(months) {
            this.firstOfMonth.update((first) => addMonths(first, months));
        }
    };
    return CalendarComponent = _classThis;
})();
export { CalendarComponent };
