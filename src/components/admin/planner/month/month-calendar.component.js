import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input, model } from '@angular/core';
import { today, writeDate } from '@services/values/dates';
import { IconButtonComponent } from '../../../ui/icon/icon-button.component';
/** A planner's month: one button for each of its days, with a dot on those that have a visit. */
let MonthCalendarComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-month-calendar',
            imports: [IconButtonComponent],
            host: { class: 'card', role: 'group', 'aria-label': 'Calendar' },
            styleUrl: './month-calendar.component.css',
            template: `
    @let month = calendar().month;
    <header>
      <button appIconButton="previous" label="Previous month" (click)="month.goToLastMonth()"></button>
      <h2 aria-live="polite">{{ month.currentMonth() }} {{ month.currentYear() }}</h2>
      <button appIconButton="next" label="Next month" (click)="month.goToNextMonth()"></button>
    </header>
    <div class="days">
      @for (weekday of weekdays; track weekday) {
        <span class="field-label" aria-hidden="true">{{ weekday }}</span>
      }
      @for (number of month.grid().daysInLastMonth; track number) {
        <button type="button" disabled aria-hidden="true">{{ number }}</button>
      }
      @for (cell of cells(); track cell.number) {
        <button
          type="button"
          [class]="cell.mark"
          [attr.aria-label]="cell.label"
          [attr.aria-pressed]="cell.day === selected()"
          [attr.aria-current]="cell.day === today ? 'date' : null"
          (click)="selected.set(cell.day)"
        >
          {{ cell.number }}
        </button>
      }
      @for (number of month.grid().daysInNextMonth; track number) {
        <button type="button" disabled aria-hidden="true">{{ number }}</button>
      }
    </div>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var MonthCalendarComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            MonthCalendarComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        calendar = input.required();
        /** "YYYY-MM-DD" */
        selected = model('');
        weekdays = ['SU', 'MO', 'TU', 'WE', 'TH', 'FR', 'SA'];
        today = today();
        cells = computed(() => {
            const calendar = this.calendar();
            return calendar.month.grid().daysInThisMonth.map((number) => {
                const day = calendar.month.dayOf(number);
                const mark = calendar.addDateClass(number);
                return { number, day, mark, label: writeDate(day, 'MMMM d, yyyy') + (mark ? ', has visits' : '') };
            });
        });
    };
    return MonthCalendarComponent = _classThis;
})();
export { MonthCalendarComponent };
