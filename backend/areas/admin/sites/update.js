import { changeLead } from "../../../store/leads.js";
/** `AGENT_CODE` names the sender in most steps, not the site's dealer. */
const NEVER_TAKEN = ['APP_ID', 'APP_VERSION', 'PCODE', 'AGENT_CODE'];
const TAKEN_WHEN_EMPTY = ['OWNER', 'FINISH_TYPE_OTHER'];
/** Steps send days with dashes, with slashes, or as eight or fourteen digits. They are kept with dashes. */
const asDay = (text) => text.replace(/^(\d{4})\/?(\d\d)\/?(\d\d)(\d{6})?$/, '$1-$2-$3');
/** Takes a whole-record update of the administrator build, in any of its forms: an empty member keeps what is stored. */
export function updateSite(store, user, record) {
    const changes = {};
    for (const [member, value] of Object.entries(record)) {
        if (NEVER_TAKEN.includes(member))
            continue;
        if (value === '' || value === 'null' || value === null) {
            if (TAKEN_WHEN_EMPTY.includes(member))
                changes[member] = '';
        }
        else
            changes[member] = member.endsWith('_DATE') && typeof value === 'string' ? asDay(value) : value;
    }
    return changeLead(store, user, record.SITE_ID, changes);
}
