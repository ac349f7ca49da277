// Designations are compared as exact texts, mostly in these groups.
export const DESIGNERS = ['DESIGNER', 'ZOREZ_DESIGNER', 'OLD_ZAZA_DESIGNER'] as const;
export const BRAND_DESIGNERS = ['ZOREZ_DESIGNER', 'OLD_ZAZA_DESIGNER'] as const;
export const SUPERVISORS = ['SUPERVISOR', 'OLD_ZAZA_SUPERVISOR'] as const;
export const DNO_USERS = ['DNO', 'D&O'] as const;
export const ADMINS = ['ADMIN'] as const;

/** The owner groups that take a lead over from its dealer, as people read them. */
export const TEAMS: Partial<Record<string, string>> = {
  DC: 'the design centre',
  TC: 'the tech-check desk',
  OL: 'the order-logging desk',
  'D&O': 'the D&O team',
};

export function isOneOf(designation: string | undefined, group: readonly string[]): boolean {
  return designation !== undefined && group.includes(designation);
}

/** The last word of a designation, as `OWNER_GROUP` names it: "OLD_ZAZA_DESIGNER" gives "DESIGNER". */
export function groupOf(designation: string): string {
  return designation.slice(designation.lastIndexOf('_') + 1);
}
