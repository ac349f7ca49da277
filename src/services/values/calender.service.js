import { __esDecorate, __runInitializers } from "tslib";
import { Injectable } from '@angular/core';
import { addDays, addWeeks, setHours, startOfWeek } from 'date-fns';
function calendarDay(datetime) {
    return {
        date: datetime.getDate(),
        day: datetime.toLocaleDateString(undefined, { weekday: 'short' }),
        month: datetime.toLocaleDateString(undefined, { month: 'short' }),
        year: datetime.getFullYear(),
        datetime,
    };
}
/** The week that holds a date, and the weeks beside it. */
let CalenderService = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CalenderService = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CalenderService = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        getCurrentWeek(date) {
            const sunday = setHours(startOfWeek(date, { weekStartsOn: 0 }), 12);
            return Array.from({ length: 7 }, (_, weekday) => calendarDay(addDays(sunday, weekday)));
        }
        getNextWeek(date) {
            return this.getCurrentWeek(addWeeks(date, 1));
        }
        getPreviousWeek(date) {
            return this.getCurrentWeek(addWeeks(date, -1));
        }
    };
    return CalenderService = _classThis;
})();
export { CalenderService };
