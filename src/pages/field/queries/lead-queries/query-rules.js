import { designerOf } from '@services/records/leads/workflow-record';
import { DESIGNERS, groupOf, isOneOf } from '@services/session/designations';
/** Who must answer, by the list that opened the thread. From any other it can only be read. */
export const TEAMS = {
    design: { group: 'DC', label: 'DC team', historyStage: 'DESIGN' },
    doapproval: { group: 'D&O', label: 'D&O' },
    hoTechCheck: { group: 'TC', label: 'Ho Tech Check team', historyStage: 'HO_TECH_CHECK' },
    orderlogging: { group: 'OL', label: 'Order Logging team', historyStage: 'ORDER_LOGGING' },
};
/** A query goes back to the member who had the lead last; the D&O approval's own goes to the designer. */
export function targetOf(team, lead, history, isDno) {
    const { group, label, historyStage = '' } = team;
    if (group === 'D&O' && isDno)
        return { holder: designerOf(lead), label: 'designer' };
    const member = history[historyStage]?.findLast((row) => row?.LAST_UPDATE_ACTIVITY === `${group}_RE-ASSIGNMENT`)?.OWNER;
    return { holder: { OWNER: member || group, OWNER_GROUP: group }, label };
}
const CLOSED_TO_ADMINS = ['DC', 'OL', 'DNO', 'D&O'];
export function mayWrite(designation, isAdmin, ownerGroup) {
    if (isAdmin)
        return !isOneOf(ownerGroup, CLOSED_TO_ADMINS);
    return designation === ownerGroup || groupOf(designation) === ownerGroup;
}
/** A thread has two sides: the designers, and everybody else. */
export const isOwnSide = (viewer, addressee) => isOneOf(viewer, DESIGNERS) !== isOneOf(addressee, DESIGNERS);
/** Past the design stage, a design is locked when its designer gives the lead away, and else unlocked. */
export function lockChange(lead, isLocked) {
    const mustBeLocked = lead.OWNER_GROUP === 'DESIGNER';
    if (lead.CURRENT_STAGE === 'DESIGN' || mustBeLocked === !!Number(isLocked))
        return undefined;
    return mustBeLocked ? 'lock' : 'unlock';
}
