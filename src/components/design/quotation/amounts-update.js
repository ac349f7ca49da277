import { buildUpdate, QUOTATION_UPDATE_KEYS, } from '@services/records/leads/lead-update';
import { amountFields } from './amounts';
const KEYS = QUOTATION_UPDATE_KEYS.filter((key) => key !== 'DESIGNER_EMP_CODE' && key !== 'PCODE');
/** Saves the amounts of a booked kitchen. Each stage names the fields that it sends otherwise. */
export function amountsUpdate(lead, amounts, userId, own = {}) {
    const update = buildUpdate(lead, KEYS, {
        ...amountFields(amounts),
        ADVANCE_AMOUNT_RECEIVED: Number(lead.ADVANCE_AMOUNT_RECEIVED ?? 0),
        FOLLOWUP_DATE: lead.FOLLOWUP_DATE ?? '',
        SCHEDULED_DATE: lead.SCHEDULED_DATE ?? '',
        TECH_SITE_CHECK_DATE: lead.TECH_SITE_CHECK_DATE ?? '',
        TYPE_OF_SITE: String(lead.TYPE_OF_SITE ?? ''),
        LAST_UPDATED_BY: userId,
        LAST_UPDATE_ACTIVITY: 'QUOTE_AMOUNT_UPDATED',
        LOST_REASON: '',
    });
    return { ...update, ...own };
}
