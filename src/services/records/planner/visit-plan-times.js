const between = (from, to) => ({
    VISIT_TIME_FROM: `${from}:00`,
    VISIT_TIME_TO: `${to}:00`,
});
/** When a supervisor visits. */
export const HALF_DAYS = {
    'First Half': between('09:00', '13:00'),
    'Second Half': between('14:00', '18:00'),
    'Full Day': between('09:00', '18:00'),
};
/** When a carpenter visits. */
export const CARPENTER_SLOTS = {
    'Slot 1': between('09:00', '11:00'),
    'Slot 2': between('11:00', '13:00'),
    'Slot 3': between('14:00', '16:00'),
    'Slot 4': between('16:00', '18:00'),
};
/** Both halves make one visit, not two. */
export function halfDayTimes(halves) {
    if (halves.first && halves.second)
        return HALF_DAYS['Full Day'];
    return HALF_DAYS[halves.first ? 'First Half' : 'Second Half'];
}
/** The name that a table has for exactly these times. */
export function nameOfTimes(table, visit) {
    return Object.entries(table).find(([, times]) => times.VISIT_TIME_FROM === visit.VISIT_TIME_FROM && times.VISIT_TIME_TO === visit.VISIT_TIME_TO)?.[0];
}
export const SLOTS = Object.keys(CARPENTER_SLOTS);
/** The one slot that holds a visit, if any does. The second slot takes in the lunch hour. */
export function slotOf({ VISIT_TIME_FROM: from, VISIT_TIME_TO: to }) {
    if (from < '11:00:00' && to <= '11:00:00')
        return 'Slot 1';
    if (from >= '11:00:00' && to < '14:00:00')
        return 'Slot 2';
    if (from >= '14:00:00' && to <= '16:00:00')
        return 'Slot 3';
    return from >= '16:00:00' && to > '16:00:00' ? 'Slot 4' : undefined;
}
/** A visit of the whole day takes all four slots. */
export function takesSlot(visit, slot) {
    return (visit.VISIT_TIME_FROM < '11:00:00' && visit.VISIT_TIME_TO > '16:00:00') || slotOf(visit) === slot;
}
