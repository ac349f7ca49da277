// Designations are compared as exact texts, mostly in these groups.
export const DESIGNERS = ['DESIGNER', 'ZOREZ_DESIGNER', 'OLD_ZAZA_DESIGNER'] as const;
export const BRAND_DESIGNERS = ['ZOREZ_DESIGNER', 'OLD_ZAZA_DESIGNER'] as const;
export const SUPERVISORS = ['SUPERVISOR', 'OLD_ZAZA_SUPERVISOR'] as const;
export const DNO_USERS = ['DNO', 'D&O'] as const;
export const ADMINS = ['ADMIN'] as const;

/** Who works at the desks, by the owner group of their leads. The manager comes first. */
export const DESK_MEMBERS = {
  DC: ['DC_MANAGER', 'DC_DESIGNER'],
  TC: ['TECH_CHECK_MANAGER', 'TECH_CHECK_EXECUTIVE'],
  OL: ['MANAGER_OPERATIONS', 'ORDER_LOGGING_EXECUTIVE', 'SR.ORDER_LOGGING_EXECUTIVE'],
} as const;

export type Desk = keyof typeof DESK_MEMBERS;

/** The owner groups that take a lead over from its dealer, as people read them. */
export const TEAMS: Partial<Record<string, string>> = {
  DC: 'the design centre',
  TC: 'the tech-check desk',
  OL: 'the order-logging desk',
  'D&O': 'the D&O team',
};

/** Who can hold a lead, by its owner group, as people read it. */
export const HOLDERS: typeof TEAMS = {
  ...TEAMS,
  DESIGNER: 'its designer',
  SUPERVISOR: 'its supervisor',
  RM: 'its RM',
  SERVICE: 'the service team',
};

export function isOneOf(designation: string | undefined, group: readonly string[]): boolean {
  return designation !== undefined && group.includes(designation);
}

export const deskOf = (designation: string) =>
  (Object.keys(DESK_MEMBERS) as Desk[]).find((desk) => isOneOf(designation, DESK_MEMBERS[desk]));

/** The last word of a designation, as `OWNER_GROUP` names it: "OLD_ZAZA_DESIGNER" gives "DESIGNER". */
export function groupOf(designation: string): string {
  return designation.slice(designation.lastIndexOf('_') + 1);
}
