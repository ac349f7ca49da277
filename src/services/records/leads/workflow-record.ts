import { ApiEndpoints } from '../../requests/api-endpoints';
import { asItCame } from '../../requests/reader';
import type { LeadInfo } from './lead';

// prettier-ignore
const FULL_FORM = [
  'AGENT_CODE', 'APP_ID', 'APP_VERSION', 'BOOK_KITCHEN_DATE', 'CREATION_DATE', 'CRM_LEAD_NUMBER', 'CURRENT_STAGE',
  'CUST_ID', 'DC_DELIVERY_DATE', 'DC_VALIDATION_REQUIREMENTS', 'FOLLOWUP_DATE', 'KITCHEN_READY_DATE',
  'LAST_UPDATED_BY', 'LAST_UPDATE_ACTIVITY', 'LOST_REASON', 'MONEY_RECEIVED', 'OWNER', 'OWNER_GROUP', 'PROJECT_TYPE',
  'SCHEDULED_DATE', 'SITE_ID', 'SITE_TYPE', 'STATUS', 'TOTAL_SITE_VALUE', 'UPDATION_DATE', 'HO_TECH_REJECTED_REASON',
  'SUBMISSION_TYPE', 'REMARKS', 'DC_REFERBACK_REMARKS',
] as const;

// prettier-ignore
const SHORT_FORM = [
  'SITE_ID', 'CUST_ID', 'AGENT_CODE', 'PROJECT_TYPE', 'SITE_TYPE', 'SCHEDULED_DATE', 'FOLLOWUP_DATE', 'CURRENT_STAGE',
  'OWNER', 'CRM_LEAD_NUMBER', 'LAST_UPDATE_ACTIVITY', 'TOTAL_SITE_VALUE', 'MONEY_RECEIVED', 'CREATION_DATE',
  'UPDATION_DATE', 'LAST_UPDATED_BY', 'STATUS', 'LOST_REASON', 'BOOK_KITCHEN_DATE', 'KITCHEN_READY_DATE',
  'DC_DELIVERY_DATE', 'OWNER_GROUP', 'DC_VALIDATION_REQUIREMENTS', 'SUBMISSION_TYPE', 'REMARKS',
] as const;

/** The record that hands a lead over. `OWNER` and `OWNER_GROUP` name who has it then. */
export type WorkflowRecord = Pick<LeadInfo, Extract<(typeof FULL_FORM)[number], keyof LeadInfo>> & {
  APP_ID?: string;
  APP_VERSION?: string;
};

/** Who holds a lead: a user id, a dealer code or a team's name, and the group. */
export type Holder = Required<Pick<LeadInfo, 'OWNER' | 'OWNER_GROUP'>>;

/** Every hand-over, with what it needs beside the lead. Reasons are sent as typed. */
export type HandOver =
  | { activity: 'DC_VALIDATION'; kitchenReadyDate: string; submissionType: string; remarks: string }
  | { activity: 'DC_RE-ASSIGNMENT' | 'TC_RE-ASSIGNMENT' | 'OL_RE-ASSIGNMENT'; member: string }
  | { activity: 'DC_REFER_BACK' | 'HO_TECHCHECK_REQUEST_REJECTED'; reason: string }
  | { activity: 'DC_APPROVED' | 'HO_TECHCHECK_REQUEST_APPROVED' | 'LOG_ORDER' }
  // A query goes to the designer unless `to` names somebody else. One from the order-logging desk keeps the
  // booking date.
  | { activity: 'QUERIES'; to?: Holder; keepsBookingDate?: boolean };

export const designerOf = (lead: LeadInfo): Holder => ({ OWNER: lead.AGENT_CODE, OWNER_GROUP: 'DESIGNER' });

export const wholeTeam = (team: 'DC' | 'TC' | 'OL' | 'D&O'): Holder => ({ OWNER: team, OWNER_GROUP: team });

function fieldsOf(step: HandOver, lead: LeadInfo): Partial<WorkflowRecord> {
  const { BOOK_KITCHEN_DATE } = lead;
  switch (step.activity) {
    case 'DC_VALIDATION':
      return {
        ...wholeTeam('DC'),
        KITCHEN_READY_DATE: step.kitchenReadyDate,
        SUBMISSION_TYPE: step.submissionType,
        REMARKS: step.remarks,
        DC_DELIVERY_DATE: '',
        DC_VALIDATION_REQUIREMENTS: '',
      };
    case 'DC_RE-ASSIGNMENT':
      return { OWNER: step.member, DC_REFERBACK_REMARKS: '' };
    case 'TC_RE-ASSIGNMENT':
    case 'OL_RE-ASSIGNMENT':
      return { OWNER: step.member };
    case 'DC_REFER_BACK':
      return { ...designerOf(lead), DC_REFERBACK_REMARKS: step.reason };
    case 'HO_TECHCHECK_REQUEST_REJECTED':
      return { ...designerOf(lead), HO_TECH_REJECTED_REASON: step.reason };
    case 'DC_APPROVED':
    case 'HO_TECHCHECK_REQUEST_APPROVED':
      return designerOf(lead);
    case 'LOG_ORDER':
      return { ...wholeTeam('OL'), CURRENT_STAGE: 'ORDER_LOGGING', BOOK_KITCHEN_DATE };
    case 'QUERIES':
      return { ...(step.to ?? designerOf(lead)), ...(step.keepsBookingDate && { BOOK_KITCHEN_DATE }) };
  }
}

/**
 * Makes the record of a hand-over from a lead or from a desk's row. The short form copies the row unchanged,
 * with its nulls.
 */
export function workflowRecord(read: LeadInfo, step: HandOver, userId: string): WorkflowRecord {
  const lead = asItCame(read);
  const isShort = step.activity === 'TC_RE-ASSIGNMENT' || step.activity === 'OL_RE-ASSIGNMENT';
  const values: WorkflowRecord = {
    ...lead,
    ...(!isShort && {
      APP_ID: ApiEndpoints.appName,
      APP_VERSION: ApiEndpoints.appVersion,
      BOOK_KITCHEN_DATE: '',
      LOST_REASON: '',
      KITCHEN_READY_DATE: lead.KITCHEN_READY_DATE ?? '',
      // An earlier reason is not sent again.
      DC_REFERBACK_REMARKS: undefined,
      HO_TECH_REJECTED_REASON: undefined,
    }),
    LAST_UPDATED_BY: userId,
    LAST_UPDATE_ACTIVITY: step.activity,
    ...fieldsOf(step, lead),
  };
  const keys = (isShort ? SHORT_FORM : FULL_FORM).filter((key) => values[key] !== undefined);
  return Object.fromEntries(keys.map((key) => [key, values[key]])) as WorkflowRecord;
}
