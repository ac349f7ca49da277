export const PENDING_WITH_DC = 'Site is pending with DC.You cannot make any changes now.';
/** By the activity that leads to it. */
const DC_STATES = {
    DC_APPROVED: 'DC APPROVED',
    QUERIES: 'QUERY RAISED BY DC',
    DC_REFER_BACK: 'REFERRED BACK BY DC',
    BY_PASS_DC: 'BYPASS DC DONE',
    DC_VALIDATION: 'SUBMITTED TO DC',
};
/** The latest of the centre's activities counts, whatever was saved after it. */
export function dcStateOf(designHistory) {
    const states = new Map(Object.entries(DC_STATES));
    return designHistory.flatMap((step) => states.get(step?.LAST_UPDATE_ACTIVITY) ?? []).at(-1) ?? '';
}
/** A state that is not known yet holds the booking back. */
export const isValidationCompleted = (state) => state === '' || state === 'DC APPROVED' || state === 'BYPASS DC DONE';
/** Why a form stays closed in this state, if it does. */
export function dcRefusal(state, form) {
    if (state === 'BYPASS DC DONE')
        return 'Site is already updated as "Bypass DC done"';
    if (state !== 'DC APPROVED')
        return undefined;
    return form === 'DcValidationPage' ? 'Site is already approved by DC.' : 'Site is already approved by DC';
}
