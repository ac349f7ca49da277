// Designations are compared as exact texts, mostly in these groups.
export const DESIGNERS = ['DESIGNER', 'ZOREZ_DESIGNER', 'OLD_ZAZA_DESIGNER'];
export const BRAND_DESIGNERS = ['ZOREZ_DESIGNER', 'OLD_ZAZA_DESIGNER'];
export const SUPERVISORS = ['SUPERVISOR', 'OLD_ZAZA_SUPERVISOR'];
export const DNO_USERS = ['DNO', 'D&O'];
export const ADMINS = ['ADMIN'];
export function isOneOf(designation, group) {
    return designation !== undefined && group.includes(designation);
}
/** The last word of a designation, as `OWNER_GROUP` names it: "OLD_ZAZA_DESIGNER" gives "DESIGNER". */
export function groupOf(designation) {
    return designation.slice(designation.lastIndexOf('_') + 1);
}
