import { amountFields } from '@components/design/quotation/amounts';
import type { LeadInfo } from '@services/records/leads/lead';
import {
  buildUpdate,
  orEmpty,
  QUOTATION_UPDATE_KEYS,
  RM_UPDATE_KEYS,
  sqNameOf,
} from '@services/records/leads/lead-update';
import { keptAmount } from '@services/values/amounts';
import { backEndDate, backEndMoment, convertCurrentDate, today } from '@services/values/dates';
import { getLastUpdateActivity, type Quotation } from './quotation';

/** Who sends an update, and for which dealer. */
export interface Sender {
  userId: string;
  dealerCode: string;
}

const BOOKING_KEYS = QUOTATION_UPDATE_KEYS.filter(
  (key) => key !== 'DESIGNER_EMP_CODE' && key !== 'PCODE',
).flatMap((key) => (key === 'SITE_TYPE' ? ([key, 'SOURCE_OF_LEAD'] as const) : [key]));

function quotedValues(lead: LeadInfo, { projectType, amounts }: Quotation, { userId }: Sender) {
  return {
    ...amountFields(amounts, lead),
    PROJECT_TYPE: projectType,
    SQ_NAME: sqNameOf(lead, projectType),
    LAST_UPDATED_BY: userId,
    LOST_REASON: '',
  };
}

function designerValues(lead: LeadInfo, quotation: Quotation, sender: Sender) {
  return {
    ...quotedValues(lead, quotation, sender),
    PROJECT_TYPE: quotation.projectType.trim(),
    TYPE_OF_ORDER: quotation.selectedOrder,
    KITCHEN_READY_DATE: quotation.readyDate,
    // These leads skip the site visit and the design stage, which would have recorded the following values.
    FOLLOWUP_DATE: backEndDate(lead.FOLLOWUP_DATE_FORMATED) || today(),
    ...(lead.FINISH_TYPE_OTHER === '' && { FINISH_TYPE_OTHER: 'Others' }),
    TECH_SITE_CHECK_DATE: backEndMoment(new Date()),
    TYPE_OF_CONSTRUCTION: 'New Construction',
    TYPE_OF_SITE: 'Flat',
    KITCHEN_SIZE: 1,
    TYPE_OF_CATALOUGE: 'Vrn Sliding',
  };
}

/** Unlike the other updates here, this one names the lead's own dealer instead of the sender's. */
export function designerSave(lead: LeadInfo, quotation: Quotation, sender: Sender) {
  return buildUpdate(lead, QUOTATION_UPDATE_KEYS, {
    ...designerValues(lead, quotation, sender),
    BOOK_KITCHEN_DATE: '',
    ...orEmpty(lead, 'CREATED_BY'),
    DESIGNER_EMP_CODE: '',
    FINISH_TYPE: 'Others',
    LAST_UPDATE_ACTIVITY: getLastUpdateActivity(quotation, lead),
    OWNER_GROUP: 'DESIGNER',
    PCODE: sender.userId,
    SCHEDULED_DATE: backEndDate(lead.SCHEDULED_DATE_FORMATED),
  });
}

export function booking(lead: LeadInfo, quotation: Quotation, sender: Sender) {
  return buildUpdate(lead, BOOKING_KEYS, {
    ...designerValues(lead, quotation, sender),
    ADVANCE_AMOUNT_RECEIVED: keptAmount(lead.ADVANCE_AMOUNT_RECEIVED),
    AGENT_CODE: sender.dealerCode,
    BOOK_KITCHEN_DATE: convertCurrentDate(),
    CURRENT_STAGE: 'D&O_APPROVAL',
    LAST_UPDATE_ACTIVITY: 'INITIATE D&O_APPROVAL',
    OWNER: 'D&O',
    OWNER_GROUP: 'D&O',
  });
}

const RM_STEPS = {
  save: { LAST_UPDATE_ACTIVITY: 'QUOTATION_AMOUNT_UPDATION' },
  close: { LAST_UPDATE_ACTIVITY: 'SITE_CLOSED', CURRENT_STAGE: 'CLOSED' },
};

export function rmUpdate(lead: LeadInfo, quotation: Quotation, sender: Sender, step: keyof typeof RM_STEPS) {
  return buildUpdate(lead, RM_UPDATE_KEYS, {
    ...quotedValues(lead, quotation, sender),
    ...RM_STEPS[step],
    AGENT_CODE: sender.dealerCode,
    REMARKS: '',
  });
}
