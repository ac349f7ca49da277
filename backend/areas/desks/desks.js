import { BRAND } from "../../../src/services/records/design/design-project.js";
import { ok } from "../../area.js";
import { DEALERS } from "../../seed/users.js";
import { selectLeads } from "../../store/leads.js";
import { seedDesks } from "./seed.js";
const DESIGN_CENTRE = { group: 'DC', manager: 'DC_MANAGER', members: ['DC_DESIGNER'] };
const TECH_CHECK = { group: 'TC', manager: 'TECH_CHECK_MANAGER', members: ['TECH_CHECK_EXECUTIVE'] };
function deskRow(store, lead) {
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
export function deskRows(store, user, { group, manager }) {
    return selectLeads(store, user, {})
        .filter((lead) => lead.OWNER_GROUP === group)
        .filter((lead) => user.DESIGNATION === manager || lead.OWNER === user.USERNAME)
        .map((lead) => deskRow(store, lead));
}
export function deskMembers({ manager, members }) {
    return ({ store }) => ok({
        MASTER: store.users
            .filter(({ DESIGNATION }) => [manager, ...members].includes(DESIGNATION))
            .map(({ USERNAME, FIRST_NAME, LAST_NAME }) => ({ USERNAME, FIRST_NAME, LAST_NAME })),
    });
}
export const desks = {
    operations: {
        'POST /api/main/getSiteDC': ({ store, user }) => ok(deskRows(store, user, DESIGN_CENTRE)),
        'POST /api/main/getSiteTC': ({ store, user }) => ok(deskRows(store, user, TECH_CHECK)),
        'GET /api/main/dc_auth': deskMembers(DESIGN_CENTRE),
        'POST /api/main/HoTech_authorization': deskMembers(TECH_CHECK),
    },
    seed: seedDesks,
};
