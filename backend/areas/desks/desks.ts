import { BRAND } from '../../../src/services/records/design/design-project.ts';
import type { DeskSiteRow } from '../../../src/services/records/desks/desk-site.ts';
import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import { type Desk, DESK_MEMBERS, isOneOf } from '../../../src/services/session/designations.ts';
import { type Area, type Handler, ok } from '../../area.ts';
import { DEALERS } from '../../seed/users.ts';
import { selectLeads } from '../../store/leads.ts';
import type { Store } from '../../store/store.ts';
import type { User } from '../../store/users.ts';
import { seedDesks } from './seed.ts';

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

/** The leads of a desk, in any stage. Its manager gets all of them, and a member only the assigned ones. */
export function deskRows(store: Store, user: User, desk: Desk): DeskSiteRow[] {
  const [manager] = DESK_MEMBERS[desk];
  return selectLeads(store, user, {})
    .filter((lead) => lead.OWNER_GROUP === desk)
    .filter((lead) => user.DESIGNATION === manager || lead.OWNER === user.USERNAME)
    .map((lead) => deskRow(store, lead));
}

export function deskMembers(desk: Desk): Handler {
  return ({ store }) =>
    ok({
      MASTER: store.users
        .filter(({ DESIGNATION }) => isOneOf(DESIGNATION, DESK_MEMBERS[desk]))
        .map(({ USERNAME, FIRST_NAME, LAST_NAME }) => ({ USERNAME, FIRST_NAME, LAST_NAME })),
    });
}

export const desks: Area = {
  operations: {
    'POST /api/main/getSiteDC': ({ store, user }) => ok(deskRows(store, user, 'DC')),
    'POST /api/main/getSiteTC': ({ store, user }) => ok(deskRows(store, user, 'TC')),
    'GET /api/main/dc_auth': deskMembers('DC'),
    'POST /api/main/HoTech_authorization': deskMembers('TC'),
  },
  seed: seedDesks,
};
