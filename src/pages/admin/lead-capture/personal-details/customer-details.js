import { isAbsent, textOf } from '@services/values/held';
const isName = (text) => !isAbsent(text.trim()) && text.trim() !== 'undefined';
export const nameChecks = ({ SQ_NAME, BILLING_NAME }) => [
    [isName(SQ_NAME), "SQ_Name can't be empty"],
    [isName(BILLING_NAME), "Billing Name can't be empty"],
];
export function customerUpdateRecord(site, names) {
    const { AGENT_CODE, CUST_ID, SITE_ID, CRM_LEAD_NUMBER } = site;
    const [SQ_NAME, BILLING_NAME] = [names.SQ_NAME.trim(), names.BILLING_NAME.trim()];
    return { AGENT_CODE, CUST_ID, SITE_ID, SQ_NAME, BILLING_NAME, CRM_LEAD_NUMBER };
}
/** The service says "none yet" with the empty text, or with the number 0. */
export const crmText = (id) => id === '' || id === 0 ? 'N/A' : textOf(id);
