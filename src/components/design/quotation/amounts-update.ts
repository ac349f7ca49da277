import type { LeadInfo } from '@services/records/leads/lead';
import {
  buildUpdate,
  type LeadUpdateRequest,
  QUOTATION_UPDATE_KEYS,
} from '@services/records/leads/lead-update';
import { keptAmount } from '@services/values/amounts';
import { amountFields, type Amounts } from './amounts';

const KEYS = QUOTATION_UPDATE_KEYS.filter((key) => key !== 'DESIGNER_EMP_CODE' && key !== 'PCODE');

/** The update that saves a booked kitchen's amounts. `own` holds what a stage sends differently. */
export function amountsUpdate(
  lead: LeadInfo,
  amounts: Amounts,
  userId: string,
  own: LeadUpdateRequest = {},
): LeadUpdateRequest {
  const update = buildUpdate(lead, KEYS, {
    ...amountFields(amounts, lead),
    ADVANCE_AMOUNT_RECEIVED: keptAmount(lead.ADVANCE_AMOUNT_RECEIVED),
    TYPE_OF_SITE: lead.TYPE_OF_SITE ?? '',
    LAST_UPDATED_BY: userId,
    LAST_UPDATE_ACTIVITY: 'QUOTE_AMOUNT_UPDATED',
    LOST_REASON: '',
  });
  return { ...update, ...own };
}
