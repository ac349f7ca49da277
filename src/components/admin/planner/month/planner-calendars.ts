import { computed, signal } from '@angular/core';
import type { VisitPlanRow } from '@services/admin/planner/visit-plan-record';
import { backEndDate } from '@services/values/dates';
import { addDays, parseISO } from 'date-fns';
import { CalendarModel } from './calendar-model';

/** The last of the eight days that a planner lists. */
export const lastDayOfSpan = (first: string) => backEndDate(addDays(parseISO(first), 7));

/** A planner's month. Each visit marks some days, and is listed if one of these is in the listed span. */
export abstract class PlannerCalendar {
  private readonly selectedDates = signal<readonly VisitPlanRow[]>([]);
  private readonly marked = computed(() => new Set(this.selectedDates().flatMap((row) => this.daysOf(row))));

  readonly month = new CalendarModel();

  protected abstract daysOf(visit: VisitPlanRow): string[];

  setSelectedDates(visits: readonly VisitPlanRow[]): void {
    this.selectedDates.set(visits);
  }

  addDateClass(number: number): 'red-hightlist' | undefined {
    return this.marked().has(this.month.dayOf(number)) ? 'red-hightlist' : undefined;
  }

  visitsOfSpan(first: string): VisitPlanRow[] {
    const last = lastDayOfSpan(first);
    return this.selectedDates().filter((row) => this.daysOf(row).some((day) => day >= first && day <= last));
  }
}

export class SiteVisitPlannerCalendar extends PlannerCalendar {
  protected daysOf(visit: VisitPlanRow): string[] {
    return [visit.VISIT_DATE_FROM];
  }
}

/** Marks the first and the last day of a visit, but none between them. */
export class CarpenterPlannerCalendar extends PlannerCalendar {
  protected daysOf(visit: VisitPlanRow): string[] {
    return [visit.VISIT_DATE_FROM, visit.VISIT_DATE_TO];
  }
}
