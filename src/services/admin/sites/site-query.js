import { paramValueLists } from '../../requests/param-value';
function query(AGENT_CODE, filter) {
    const texts = Object.entries(filter).map(([member, value]) => [member, String(value ?? '')]);
    return { AGENT_CODE, ...paramValueLists(Object.fromEntries(texts)) };
}
/** The bodies of the site lookups. `dealer` is the stored `USERID`. */
export const siteQuery = {
    one: (dealer, { SITE_ID }) => query(dealer, { AGENT_CODE: dealer, SITE_ID }),
    all: (dealer) => query(dealer, { AGENT_CODE: dealer }),
    /** The sites for visits take several stages, joined by ",". */
    ofStage: (dealer, CURRENT_STAGE) => ({
        ...query(dealer, { AGENT_CODE: dealer, CURRENT_STAGE }),
        CURRENT_STAGE,
    }),
    /** The day as "YYYYMMDD". */
    onDay: (dealer, day) => query(dealer, { SCHEDULED_DATE: day, FOLLOWUP_DATE: day }),
    history: (dealer, { SITE_ID, CUST_ID }) => query(dealer, { SITE_ID, CUST_ID }),
    requirementForm: (dealer, { SITE_ID }) => query(dealer, { SITE_ID }),
};
// prettier-ignore
const SEARCHED = [
    'AGENT_CODE', 'SITE_ID', 'MOBILE_NUMBER_PRIMARY', 'CUSTOMER_NAME', 'EMAIL', 'BILLING_NAME', 'BILLING_ADDRESS',
    'ADDRESS', 'PROJECT_TYPE', 'SITE_TYPE', 'CURRENT_STAGE', 'OWNER', 'CRM_LEAD_NUMBER', 'LAST_UPDATE_ACTIVITY',
    'TOTAL_SITE_VALUE', 'MONEY_RECEIVED', 'LAST_UPDATED_BY', 'CREATED_BY', 'PCODE', 'SQ_NAME', 'SQ_ID',
    'ADVANCE_AMOUNT_RECEIVED', 'REMARKS', 'SOURCE_OF_LEAD', 'BUDGET', 'IBNUMBER',
];
/** The service compares names in lower case. */
export function siteSearch(AGENT_CODE, member, text) {
    const empty = Object.fromEntries(SEARCHED.map((name) => [name, '']));
    return { ...empty, AGENT_CODE, [member]: member.endsWith('_NAME') ? text.toLowerCase() : text };
}
