import { computed, signal } from '@angular/core';
import { backEndDate } from '@services/values/dates';
import { addDays, parseISO } from 'date-fns';
import { CalendarModel } from './calendar-model';
/** The last of the eight days that a planner lists. */
export const lastDayOfSpan = (first) => backEndDate(addDays(parseISO(first), 7));
/** A month with the marks of its visits. The days that a visit marks also bring it into the list. */
export class PlannerCalendar {
    selectedDates = signal([]);
    marked = computed(() => new Set(this.selectedDates().flatMap((row) => this.daysOf(row))));
    month;
    constructor(date = new Date()) {
        this.month = new CalendarModel(date);
    }
    setSelectedDates(visits) {
        this.selectedDates.set(visits);
    }
    addDateClass(number) {
        return this.marked().has(this.month.dayOf(number)) ? 'red-hightlist' : undefined;
    }
    visitsOfSpan(first) {
        const last = lastDayOfSpan(first);
        return this.selectedDates().filter((row) => this.daysOf(row).some((day) => day >= first && day <= last));
    }
}
export class SiteVisitPlannerCalendar extends PlannerCalendar {
    daysOf(visit) {
        return [backEndDate(visit.VISIT_DATE_FROM)];
    }
}
/** The days between a visit's first and last are not marked. */
export class CarpenterPlannerCalendar extends PlannerCalendar {
    daysOf(visit) {
        return [backEndDate(visit.VISIT_DATE_FROM), backEndDate(visit.VISIT_DATE_TO)];
    }
}
