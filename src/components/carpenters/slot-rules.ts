import type { CarpenterRecord, CarpenterVisitEntry } from '@services/records/carpenters/carpenter';
import type { VisitRow } from '@services/records/planner/visit-plan';
import {
  CARPENTER_SLOTS,
  type Slot,
  slotOf,
  SLOTS,
  takesSlot,
} from '@services/records/planner/visit-plan-times';
import { shownDay, today } from '@services/values/dates';

export const INSTALLATION = 'Installation';
const MISCELLANEOUS = 'Miscelleneous';
export const VISIT_REASONS = [INSTALLATION, MISCELLANEOUS, 'Service'];
export const PHASES = ['Phase 1', 'Phase 2'];

export const SLOT_LABELS: Record<Slot, string> = {
  'Slot 1': '1st Slot',
  'Slot 2': '2nd Slot',
  'Slot 3': '3rd Slot',
  'Slot 4': '4th Slot',
};

/** The user who plans the visits, and the lead that they are for. */
export interface Planner {
  siteId: string;
  userId: string;
}

export interface DaySlot {
  /** "YYYY-MM-DD" */
  day: string;
  slot: Slot;
}

/** One slot of a plan. */
export interface VisitReasonRow extends DaySlot {
  selectedReason: string;
  selectedHelper: string;
  phases: readonly string[];
  /** The reason text of the booked visit from which this row was made or copied. */
  reason: string;
  /** Whether the slot was ticked on this screen and isn't booked yet. */
  isNew: boolean;
}

export const sameSlot = (one: DaySlot, other?: DaySlot) => one.day === other?.day && one.slot === other.slot;

/** "05-Mar-2024 (2nd Slot)" */
export const slotName = ({ day, slot }: DaySlot) => `${shownDay(day)} (${SLOT_LABELS[slot]})`;

/** The names of a carpenter's helpers. A helper without a name can't be chosen. */
export const helpersOf = (carpenter: CarpenterRecord) =>
  [...new Set(carpenter.HELPER_ASSIGNED.map((helper) => helper.HELPER_NAME))].filter(Boolean);

const isOwn = (visit: CarpenterVisitEntry, { siteId, userId }: Planner) =>
  visit.SITE_ID === String(siteId) && visit.SUPERVISOR_ID === String(userId);

/** What is booked in a slot, and whether this planner may change it. */
export function slotState(carpenter: CarpenterRecord, { day, slot }: DaySlot, planner: Planner) {
  const visits = carpenter.CARPENTER_VISIT_DONE.filter(
    (visit) => visit.VISIT_DATE_FROM === day && takesSlot(visit, slot),
  );
  const isLocked = day < today() || visits.some((visit) => !isOwn(visit, planner));
  const mark: 'available' | 'taken' | 'user-checked' = !visits.length
    ? 'available'
    : isLocked
      ? 'taken'
      : 'user-checked';
  return { isLocked, mark };
}

/**
 * The choice that a reason text belongs to. The administrator build's "Miscellaneous Installation" doesn't
 * count as an installation.
 */
const getSelectedName = (reason: string) =>
  reason === 'Miscellaneous Installation'
    ? MISCELLANEOUS
    : (VISIT_REASONS.find((name) => reason.includes(name)) ?? '');

const phasesOf = (reason: string) =>
  reason.includes(INSTALLATION) ? PHASES.filter((phase) => reason.includes(phase)) : [];

/** The text to send, such as "Installation Phase 1 & Phase 2". An incomplete choice keeps the stored one. */
export function getCarpenderVisitreason({ selectedReason, phases, reason }: VisitReasonRow): string {
  if (!selectedReason || (selectedReason === INSTALLATION && !phases.length)) return reason;
  if (selectedReason !== INSTALLATION) return selectedReason;
  return `${INSTALLATION} ${PHASES.filter((phase) => phases.includes(phase)).join(' & ')}`;
}

/**
 * The slots that this planner has booked with the carpenter from today on, earliest first. A visit that
 * doesn't match a single slot is left out.
 */
export function bookedRows(carpenter: CarpenterRecord, planner: Planner): VisitReasonRow[] {
  const coming = carpenter.CARPENTER_VISIT_DONE.filter(
    (visit) => isOwn(visit, planner) && visit.VISIT_DATE_FROM >= today(),
  );
  const days = [...new Set(coming.map((visit) => visit.VISIT_DATE_FROM))].sort();
  return days.flatMap((day) =>
    SLOTS.flatMap((slot) => {
      const visit = coming.find((one) => one.VISIT_DATE_FROM === day && slotOf(one) === slot);
      if (!visit) return [];
      const { NAME: reason, HELPER_ASSIGNED: selectedHelper } = visit;
      const choices = { selectedReason: getSelectedName(reason), selectedHelper, phases: phasesOf(reason) };
      return { day, slot, reason, ...choices, isNew: false };
    }),
  );
}

/** The plan's rows, merged with what is `booked` by now. Only the `changed` slots stay as in the plan. */
export function rowsOnto(
  booked: VisitReasonRow[],
  rows: VisitReasonRow[],
  changed: readonly DaySlot[],
): VisitReasonRow[] {
  const typed = rows.filter((row) => changed.some((slot) => sameSlot(slot, row)));
  const standing = booked.flatMap((row) =>
    changed.some((slot) => sameSlot(slot, row)) ? (typed.find((other) => sameSlot(other, row)) ?? []) : row,
  );
  return [...standing, ...typed.filter((row) => !standing.includes(row))];
}

/**
 * The row of a slot that was just ticked. It copies the helper, the phases and the reason of the plan's
 * `first` row, but the reason only if it is on offer.
 */
export function newRow(
  at: DaySlot,
  first: VisitReasonRow | undefined,
  offered: readonly string[],
): VisitReasonRow {
  const { selectedReason = '', selectedHelper = '', reason = '' } = first ?? {};
  return {
    ...at,
    reason,
    selectedHelper,
    phases: phasesOf(reason),
    isNew: true,
    selectedReason: offered.includes(selectedReason) ? selectedReason : '',
  };
}

/** What a row still needs before it can be sent. */
export function missingIn(row: VisitReasonRow, carpenter: CarpenterRecord): string | undefined {
  if (!row.selectedReason) return 'Reason';
  if (!row.selectedHelper && helpersOf(carpenter).length) return 'Helper';
  return row.selectedReason === INSTALLATION && !row.phases.length ? 'Phases' : undefined;
}

export function visitOf(row: VisitReasonRow, carpenter: CarpenterRecord): VisitRow {
  return {
    CARPENTER_ASSIGNED: carpenter.CARPENTER_NAME,
    CARPENTER_VISIT_REASON: getCarpenderVisitreason(row),
    HELPER_ASSIGNED: row.selectedHelper,
    VISIT_DATE_FROM: row.day,
    VISIT_DATE_TO: row.day,
    ...CARPENTER_SLOTS[row.slot],
  };
}
