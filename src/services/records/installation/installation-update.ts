import { asItCame } from '../../requests/reader';
import { backEndDate } from '../../values/dates';
import type { LeadInfo } from '../leads/lead';
import { buildUpdate, type LeadUpdateRequest, orEmpty } from '../leads/lead-update';
import { CUSTOMER_APPROVAL } from './job-otps';

// prettier-ignore
const KEYS = [
  'ADVANCE_AMOUNT_RECEIVED', 'AGENT_CODE', 'APP_ID', 'APP_VERSION', 'BOOKING_AMOUNT', 'BOOK_KITCHEN_DATE',
  'CREATED_BY', 'CREATION_DATE', 'CRM_LEAD_NUMBER', 'CURRENT_STAGE', 'CUST_ID', 'EXPECTED_CLOSURE_DATE',
  'FINISH_TYPE', 'FINISH_TYPE_OTHER', 'FOLLOWUP_DATE', 'INSTALLATION_AMOUNT', 'KITCHEN_READY_DATE',
  'LAST_UPDATED_BY', 'LAST_UPDATE_ACTIVITY', 'LOST_REASON', 'MONEY_RECEIVED', 'OWNER', 'OWNER_GROUP', 'PCODE',
  'PROJECT_TYPE', 'SCHEDULED_DATE', 'SITE_ID', 'SITE_TYPE', 'SQ_NAME', 'STATUS', 'TECH_SITE_CHECK_DATE',
  'TOTAL_SITE_VALUE', 'UPDATION_DATE', 'TYPE_OF_CONSTRUCTION', 'TYPE_OF_SITE', 'KITCHEN_SIZE', 'TARGET_SLA_DATE',
  'TARGET_SLA_REASON', 'INSTALLATION_PHASE',
] as const;

/** The values that a step sends in place of the usual ones. A key that is `undefined` isn't sent at all. */
export type InstallationStep = Partial<Record<(typeof KEYS)[number], unknown>> & {
  LAST_UPDATE_ACTIVITY: string | undefined;
};

/** The body of a lead's update, from the dispatch on. It has an `OWNER_GROUP` only if the step gives one. */
export function installationUpdate(
  lead: LeadInfo,
  userId: string,
  step: InstallationStep,
): LeadUpdateRequest {
  return buildUpdate(lead, KEYS, {
    ...orEmpty(lead, 'CREATED_BY', 'TYPE_OF_CONSTRUCTION', 'TYPE_OF_SITE', 'KITCHEN_SIZE'),
    EXPECTED_CLOSURE_DATE: lead.EXPECTED_CLOSURE_DATE_FORMATTED ?? '',
    LAST_UPDATED_BY: userId,
    PCODE: userId,
    LOST_REASON: '',
    OWNER_GROUP: undefined,
    ...step,
  });
}

/** The update that records the customer's approval of the job by a one-time password. */
export const approvalUpdate = (lead: LeadInfo, userId: string) =>
  installationUpdate(lead, userId, {
    LAST_UPDATE_ACTIVITY: CUSTOMER_APPROVAL,
    EXPECTED_CLOSURE_DATE: asItCame(lead).EXPECTED_CLOSURE_DATE,
  });

export const deliveryUpdate = (lead: LeadInfo, userId: string) =>
  installationUpdate(lead, userId, {
    LAST_UPDATE_ACTIVITY: 'TAKE_DELIVERY_FORM_SUBMITTED',
    EXPECTED_CLOSURE_DATE: backEndDate(lead.EXPECTED_CLOSURE_DATE_FORMATTED),
    PCODE: undefined,
    INSTALLATION_PHASE: undefined,
  });

/**
 * The update for the site-readiness form. Unlike the updates for later forms, it has the order's type and
 * catalogue, and neither creator nor phase.
 */
export function readinessUpdate(lead: LeadInfo, userId: string): LeadUpdateRequest {
  const came = asItCame(lead);
  const update = installationUpdate(lead, userId, {
    LAST_UPDATE_ACTIVITY: 'SITE_READINESS_FORM_SUBMITTED',
    EXPECTED_CLOSURE_DATE: came.EXPECTED_CLOSURE_DATE,
    TYPE_OF_CONSTRUCTION: came.TYPE_OF_CONSTRUCTION,
    TYPE_OF_SITE: came.TYPE_OF_SITE,
    KITCHEN_SIZE: came.KITCHEN_SIZE,
    CREATED_BY: undefined,
    PCODE: undefined,
    INSTALLATION_PHASE: undefined,
  });
  return { ...update, TYPE_OF_ORDER: came.TYPE_OF_ORDER, TYPE_OF_CATALOUGE: came.TYPE_OF_CATALOUGE };
}
