import { totalWith } from '@components/design/quotation/amounts';
import type { LeadInfo } from '@services/records/leads/lead';
import { buildUpdate, orEmpty, QUOTATION_UPDATE_KEYS } from '@services/records/leads/lead-update';
import { keptAmount } from '@services/values/amounts';
import { convertCurrentDate } from '@services/values/dates';
import { DESIGN, type Design, getLastUpdateActivity } from './design';

function designValues(lead: LeadInfo, design: Design, userId: string) {
  return {
    ...DESIGN.send(design),
    TOTAL_SITE_VALUE: totalWith(design.amounts, lead),
    ADVANCE_AMOUNT_RECEIVED: keptAmount(lead.ADVANCE_AMOUNT_RECEIVED),
    ...orEmpty(lead, 'CREATED_BY'),
    TYPE_OF_SITE: lead.TYPE_OF_SITE ?? '',
    LAST_UPDATED_BY: userId,
    PCODE: userId,
    OWNER_GROUP: 'DESIGNER',
    LOST_REASON: '',
    TECH_SITE_CHECK_DATE: '',
  };
}

export function designSave(lead: LeadInfo, design: Design, userId: string) {
  return buildUpdate(lead, QUOTATION_UPDATE_KEYS, {
    ...designValues(lead, design, userId),
    LAST_UPDATE_ACTIVITY: getLastUpdateActivity(design, lead),
    BOOK_KITCHEN_DATE: '',
    DESIGNER_EMP_CODE: '',
  });
}

export function kitchenBooking(lead: LeadInfo, design: Design, userId: string) {
  return buildUpdate(lead, QUOTATION_UPDATE_KEYS, {
    ...designValues(lead, design, userId),
    CURRENT_STAGE: 'BOOK_KITCHEN',
    LAST_UPDATE_ACTIVITY: 'KITCHEN_BOOKING',
    BOOK_KITCHEN_DATE: convertCurrentDate(),
    DESIGNER_EMP_CODE: userId,
  });
}
