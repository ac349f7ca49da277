import { day, id, list, needed, optional, record, text } from "../../requests/reader.js";
const workItem = record({
    /** Counted from 1. */
    POSITION_OF_WORK: id,
    /** Its name, by which a done item is paired with the sequence. */
    WORK_DONE: needed(text),
    WORK_DATE: optional(day),
    TYPE_OF_SITE: optional(text),
});
export const workItems = list(workItem);
/** The router opens a lead under installation by the name of its phase too. */
export const INSTALLATION_STAGES = ['INSTALLATION', 'INSTALLATION_PHASE_1', 'INSTALLATION_PHASE_2'];
export const MATERIAL_CHECK = 'Material Checking Done';
export const KITCHEN_USABLE = 'Kitchen Usable';
/** These may be dated out of turn, and never hold a site back. */
export const ANY_TIME_WORK = ['Appliance Installation', 'Miscellaneous Installation', 'Props Installation'];
/** A done row that the sequence doesn't name counts for nothing. */
export function setSiteWorkDetails(master, doneRows) {
    const doneRowOf = (item) => doneRows.find((row) => row.WORK_DONE === item.WORK_DONE);
    const done = master.flatMap((item) => doneRowOf(item) ?? []);
    const pending = master.filter((item) => !doneRowOf(item));
    const isDone = (position) => done.some((row) => Number(row.POSITION_OF_WORK) === position);
    return {
        done,
        pending,
        materialCheckFlag: isDone(1),
        baseUnitCheckFlag: isDone(2),
        workDetailsPendingFlag: pending.some((item) => !ANY_TIME_WORK.includes(item.WORK_DONE)),
    };
}
const WITH_BASE_UNITS = ['modular', 'components display', 'display shutter'];
/** Whether the work allows the move to phase 2. */
export function isPhaseOneDone(work, projectType = '') {
    return (work.materialCheckFlag && (work.baseUnitCheckFlag || !WITH_BASE_UNITS.includes(projectType.toLowerCase())));
}
/** The last position that may be dated. A civil project may have its base units in phase 1, but needn't. */
export function lastOpenPosition(phase, projectType = '') {
    if (phase !== 'INSTALLATION_PHASE_1')
        return Infinity;
    return [...WITH_BASE_UNITS, 'civil'].includes(projectType.toLowerCase()) ? 2 : 1;
}
/** Work is dated in turn: the first pending item, and each one whose forerunner has been given a day. */
export function canFill(item, pending, isDated) {
    const isForerunner = (other) => Number(other.POSITION_OF_WORK) + 1 === Number(item.POSITION_OF_WORK);
    return (item === pending[0] ||
        ANY_TIME_WORK.includes(item.WORK_DONE) ||
        pending.filter(isForerunner).some(isDated));
}
