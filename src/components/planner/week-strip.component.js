import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, model, output } from '@angular/core';
import { CalenderService } from '@services/values/calender.service';
import { sameDay, writeDate } from '@services/values/dates';
import { IconButtonComponent } from '../ui/icon/icon-button.component';
/** The seven days of a week to choose from. Turning to another week chooses nothing. */
let WeekStripComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-week-strip',
            imports: [IconButtonComponent],
            styleUrl: './week-strip.component.css',
            host: { '[class.headed]': 'heading()' },
            template: `
    <div class="week-row">
      <button appIconButton="previous" label="Previous week" (click)="getPreviousWeekDates()"></button>
      <h2 aria-live="polite">{{ heading() ?? label() }}</h2>
      <button appIconButton="next" label="Next week" (click)="getNextWeekDates()"></button>
    </div>
    <div class="days">
      @for (day of week(); track $index) {
        <button
          type="button"
          [attr.aria-label]="day.day + ' ' + day.date + ', ' + writeDate(day.datetime, 'MMMM d, yyyy')"
          [attr.aria-pressed]="sameDay(day.datetime, selected())"
          (click)="picked.emit(day.datetime)"
        >
          <span>{{ day.day }}</span>&ngsp;
          <strong>{{ day.date }}</strong>
        </button>
      }
    </div>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var WeekStripComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            WeekStripComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        week = model.required();
        selected = input();
        /** In place of the week's span, and always above the days. `--days-indent` lines those up with a grid below. */
        heading = input();
        /** The tapped day, at noon. */
        picked = output();
        calender = inject(CalenderService);
        sameDay = sameDay;
        writeDate = writeDate;
        label = computed(() => {
            const { 0: first, 6: last } = this.week();
            const weekDays = first.month === last.month ? first.date : `${first.date}  ${first.month}`;
            return `${weekDays} - ${last.date}  ${last.month}`;
        });
        getPreviousWeekDates() {
            this.week.update((week) => this.calender.getPreviousWeek(week[0].datetime));
        }
        getNextWeekDates() {
            this.week.update((week) => this.calender.getNextWeek(week[6].datetime));
        }
    };
    return WeekStripComponent = _classThis;
})();
export { WeekStripComponent };
