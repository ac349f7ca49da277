import { CARPENTER_SLOTS, slotOf, SLOTS, takesSlot, } from '@services/records/planner/visit-plan-times';
import { shownDay, today } from '@services/values/dates';
export const INSTALLATION = 'Installation';
const MISCELLANEOUS = 'Miscelleneous';
export const VISIT_REASONS = [INSTALLATION, MISCELLANEOUS, 'Service'];
export const PHASES = ['Phase 1', 'Phase 2'];
export const SLOT_LABELS = {
    'Slot 1': '1st Slot',
    'Slot 2': '2nd Slot',
    'Slot 3': '3rd Slot',
    'Slot 4': '4th Slot',
};
export const sameSlot = (one, other) => one.day === other?.day && one.slot === other.slot;
/** "05-Mar-2024 (2nd Slot)" */
export const slotName = ({ day, slot }) => `${shownDay(day)} (${SLOT_LABELS[slot]})`;
/** A helper without a name can't be chosen. */
export const helpersOf = (carpenter) => [...new Set(carpenter.HELPER_ASSIGNED.map((helper) => helper.HELPER_NAME))].filter(Boolean);
const isOwn = (visit, { siteId, userId }) => visit.SITE_ID === String(siteId) && visit.SUPERVISOR_ID === String(userId);
/** What is booked in a slot, and whether this planner may change it. */
export function slotState(carpenter, { day, slot }, planner) {
    const visits = carpenter.CARPENTER_VISIT_DONE.filter((visit) => visit.VISIT_DATE_FROM === day && takesSlot(visit, slot));
    const isLocked = day < today() || visits.some((visit) => !isOwn(visit, planner));
    const mark = !visits.length
        ? 'available'
        : isLocked
            ? 'taken'
            : 'user-checked';
    return { isLocked, mark };
}
/** The administrator build's "Miscellaneous Installation" is no installation of a kitchen. */
const getSelectedName = (reason) => reason === 'Miscellaneous Installation'
    ? MISCELLANEOUS
    : (VISIT_REASONS.find((name) => reason.includes(name)) ?? '');
const phasesOf = (reason) => reason.includes(INSTALLATION) ? PHASES.filter((phase) => reason.includes(phase)) : [];
/** "Installation Phase 1 & Phase 2". A booked visit without a full reason keeps what it has. */
export function getCarpenderVisitreason({ selectedReason, phases, reason }) {
    if (!selectedReason || (selectedReason === INSTALLATION && !phases.length))
        return reason;
    if (selectedReason !== INSTALLATION)
        return selectedReason;
    return `${INSTALLATION} ${PHASES.filter((phase) => phases.includes(phase)).join(' & ')}`;
}
/** The planner's coming slots of this carpenter, earliest first. A visit that lies in no single slot is left out. */
export function bookedRows(carpenter, planner) {
    const coming = carpenter.CARPENTER_VISIT_DONE.filter((visit) => isOwn(visit, planner) && visit.VISIT_DATE_FROM >= today());
    const days = [...new Set(coming.map((visit) => visit.VISIT_DATE_FROM))].sort();
    return days.flatMap((day) => SLOTS.flatMap((slot) => {
        const visit = coming.find((one) => one.VISIT_DATE_FROM === day && slotOf(one) === slot);
        if (!visit)
            return [];
        const { NAME: reason, HELPER_ASSIGNED: selectedHelper } = visit;
        const choices = { selectedReason: getSelectedName(reason), selectedHelper, phases: phasesOf(reason) };
        return { day, slot, reason, ...choices, isNew: false };
    }));
}
/** A plan's rows over what is `booked` by now: in the slots that somebody has changed, they stay as they are. */
export function rowsOnto(booked, rows, changed) {
    const typed = rows.filter((row) => changed.some((slot) => sameSlot(slot, row)));
    const standing = booked.flatMap((row) => changed.some((slot) => sameSlot(slot, row)) ? (typed.find((other) => sameSlot(other, row)) ?? []) : row);
    return [...standing, ...typed.filter((row) => !standing.includes(row))];
}
/** Starts from the plan's first row: from its reason, if that is on offer, its helper and its stored phases. */
export function newRow(at, first, offered) {
    const { selectedReason = '', selectedHelper = '', reason = '' } = first ?? {};
    return {
        ...{ ...at, reason, selectedHelper, phases: phasesOf(reason), isNew: true },
        selectedReason: offered.includes(selectedReason) ? selectedReason : '',
    };
}
/** What a row still needs before it can be sent. */
export function missingIn(row, carpenter) {
    if (!row.selectedReason)
        return 'Reason';
    if (!row.selectedHelper && helpersOf(carpenter).length)
        return 'Helper';
    return row.selectedReason === INSTALLATION && !row.phases.length ? 'Phases' : undefined;
}
export function visitOf(row, carpenter) {
    return {
        CARPENTER_ASSIGNED: carpenter.CARPENTER_NAME,
        CARPENTER_VISIT_REASON: getCarpenderVisitreason(row),
        HELPER_ASSIGNED: row.selectedHelper,
        VISIT_DATE_FROM: row.day,
        VISIT_DATE_TO: row.day,
        ...CARPENTER_SLOTS[row.slot],
    };
}
