import type { DeskSiteRow } from '../../../src/services/records/desks/desk-site.ts';
import { BRAND } from '../../../src/services/records/design/design-project.ts';
import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import { type Area, type Handler, ok } from '../../area.ts';
import { DEALERS } from '../../seed/users.ts';
import { selectLeads } from '../../store/leads.ts';
import type { Store } from '../../store/store.ts';
import type { User } from '../../store/users.ts';
import { seedDesks } from './seed.ts';

export interface Desk {
  group: string;
  manager: string;
  members: string[];
}

const DESIGN_CENTRE: Desk = { group: 'DC', manager: 'DC_MANAGER', members: ['DC_DESIGNER'] };
const TECH_CHECK: Desk = { group: 'TC', manager: 'TECH_CHECK_MANAGER', members: ['TECH_CHECK_EXECUTIVE'] };

function deskRow(store: Store, lead: LeadInfo): DeskSiteRow {
  const designer = store.users.find((user) => user.USERNAME === lead.LAST_UPDATED_BY_DESIGNER);
  return {
    FIRST_NAME: designer?.FIRST_NAME,
    LAST_NAME: designer?.LAST_NAME,
    STORE_NAME: DEALERS[lead.AGENT_CODE]?.name,
    VERTICAL: lead.SOURCE_OF_LEAD === BRAND ? BRAND : 'RETAIL',
    ...lead,
  };
}

/** What a desk holds, in whatever stage: all of it for its manager, and for a member what was assigned. */
export function deskRows(store: Store, user: User, { group, manager }: Desk): DeskSiteRow[] {
  return selectLeads(store, user, {})
    .filter((lead) => lead.OWNER_GROUP === group)
    .filter((lead) => user.DESIGNATION === manager || lead.OWNER === user.USERNAME)
    .map((lead) => deskRow(store, lead));
}

export function deskMembers({ manager, members }: Desk): Handler {
  return ({ store }) =>
    ok({
      MASTER: store.users
        .filter(({ DESIGNATION }) => [manager, ...members].includes(DESIGNATION))
        .map(({ USERNAME, FIRST_NAME, LAST_NAME }) => ({ USERNAME, FIRST_NAME, LAST_NAME })),
    });
}

export const desks: Area = {
  operations: {
    'POST /api/main/getSiteDC': ({ store, user }) => ok(deskRows(store, user, DESIGN_CENTRE)),
    'POST /api/main/getSiteTC': ({ store, user }) => ok(deskRows(store, user, TECH_CHECK)),
    'GET /api/main/dc_auth': deskMembers(DESIGN_CENTRE),
    'POST /api/main/HoTech_authorization': deskMembers(TECH_CHECK),
  },
  seed: seedDesks,
};
