import type { VisitTimes } from './visit-plan';

const between = (from: string, to: string): VisitTimes => ({
  VISIT_TIME_FROM: `${from}:00`,
  VISIT_TIME_TO: `${to}:00`,
});

/** The times at which a supervisor can visit a site. */
export const HALF_DAYS = {
  'First Half': between('09:00', '13:00'),
  'Second Half': between('14:00', '18:00'),
  'Full Day': between('09:00', '18:00'),
};

/** The times at which a carpenter can visit a site. */
export const CARPENTER_SLOTS = {
  'Slot 1': between('09:00', '11:00'),
  'Slot 2': between('11:00', '13:00'),
  'Slot 3': between('14:00', '16:00'),
  'Slot 4': between('16:00', '18:00'),
};

/** The times of a visit in one half of a day, or in both. Both halves are one visit, not two. */
export function halfDayTimes(halves: { first: boolean; second: boolean }): VisitTimes {
  if (halves.first && halves.second) return HALF_DAYS['Full Day'];
  return HALF_DAYS[halves.first ? 'First Half' : 'Second Half'];
}

/** The name that a table has for exactly these times. */
export function nameOfTimes(table: Record<string, VisitTimes>, visit: VisitTimes): string | undefined {
  return Object.entries(table).find(
    ([, times]) =>
      times.VISIT_TIME_FROM === visit.VISIT_TIME_FROM && times.VISIT_TIME_TO === visit.VISIT_TIME_TO,
  )?.[0];
}

export type Slot = keyof typeof CARPENTER_SLOTS;

export const SLOTS = Object.keys(CARPENTER_SLOTS) as Slot[];

/** The slot that a visit lies in, if it lies in a single one. The lunch hour belongs to the second slot. */
export function slotOf({ VISIT_TIME_FROM: from, VISIT_TIME_TO: to }: VisitTimes): Slot | undefined {
  if (from < '11:00:00' && to <= '11:00:00') return 'Slot 1';
  if (from >= '11:00:00' && to < '14:00:00') return 'Slot 2';
  if (from >= '14:00:00' && to <= '16:00:00') return 'Slot 3';
  return from >= '16:00:00' && to > '16:00:00' ? 'Slot 4' : undefined;
}

/** Whether a visit takes up a slot. A visit of the whole day takes up all four. */
export function takesSlot(visit: VisitTimes, slot: Slot): boolean {
  return (visit.VISIT_TIME_FROM < '11:00:00' && visit.VISIT_TIME_TO > '16:00:00') || slotOf(visit) === slot;
}
