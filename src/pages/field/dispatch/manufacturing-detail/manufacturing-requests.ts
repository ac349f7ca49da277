import type { LeadInfo } from '@services/records/leads/lead';
import { buildUpdate, orEmpty, QUOTATION_UPDATE_KEYS } from '@services/records/leads/lead-update';

const DISPATCH_KEYS = QUOTATION_UPDATE_KEYS.filter((key) => key !== 'DESIGNER_EMP_CODE');
const SAVE_KEYS = DISPATCH_KEYS.filter(
  (key) => key !== 'CREATED_BY' && key !== 'OWNER_GROUP' && key !== 'PCODE',
);

export function followUpSave(lead: LeadInfo, followUpDate: string, userId: string) {
  return buildUpdate(lead, SAVE_KEYS, {
    LAST_UPDATE_ACTIVITY: 'FOLLOWUP_DATE_UPDATE',
    LAST_UPDATED_BY: userId,
    FOLLOWUP_DATE: followUpDate,
    TECH_SITE_CHECK_DATE: '',
    LOST_REASON: '',
  });
}

export function dispatchMove(lead: LeadInfo, userId: string) {
  return buildUpdate(lead, DISPATCH_KEYS, {
    CURRENT_STAGE: 'DISPATCH',
    LAST_UPDATE_ACTIVITY: 'INITIATE_DISPATCH',
    OWNER_GROUP: 'DESIGNER',
    LAST_UPDATED_BY: userId,
    PCODE: userId,
    LOST_REASON: '',
    ...orEmpty(lead, 'CREATED_BY', 'TYPE_OF_CONSTRUCTION', 'TYPE_OF_SITE', 'KITCHEN_SIZE'),
  });
}
