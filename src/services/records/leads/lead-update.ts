import { ApiEndpoints } from '../../requests/api-endpoints';
import { asItCame } from '../../requests/reader';
import type { LeadInfo } from './lead';

/** The whole record of a lead, as a step sends it back. `LAST_UPDATE_ACTIVITY` names the step. */
export type LeadUpdateRequest = Record<string, unknown>;

type AppField = 'APP_ID' | 'APP_VERSION';

/** The keys whose values can come neither from the lead nor from the app, so the step must give them. */
type StepField<Key> = Exclude<Key, keyof LeadInfo | AppField>;

/** Fields that the service wants as the empty text, rather than absent, when the lead has no value. */
const EMPTY_WHEN_ABSENT: readonly string[] = [
  'CREATION_DATE',
  'EXPECTED_CLOSURE_DATE',
  'FOLLOWUP_DATE',
  'KITCHEN_READY_DATE',
  'SCHEDULED_DATE',
  'TECH_SITE_CHECK_DATE',
  'UPDATION_DATE',
];

/**
 * Makes an update with exactly these keys, in this order. Values that the `step` doesn't give come from the
 * lead. A value without a key doesn't compile, since it would not be sent, but reported as saved. The service
 * takes an absent key for "unchanged", so never spread a whole lead into a body.
 */
export function buildUpdate<const Key extends string, Step extends object>(
  lead: LeadInfo,
  orderedKeys: readonly Key[],
  step: Step &
    Record<StepField<Key>, unknown> &
    Record<Exclude<keyof Step, Key>, { 'Add this key to the list of keys, or it is not sent': never }>,
): LeadUpdateRequest {
  if (!lead.SITE_ID) throw new Error('A lead must be loaded before it is updated');
  const values: LeadUpdateRequest = {
    ...asItCame(lead),
    APP_ID: ApiEndpoints.appName,
    APP_VERSION: ApiEndpoints.appVersion,
    ...step,
  };
  return Object.fromEntries(
    orderedKeys.map((key) => [key, EMPTY_WHEN_ABSENT.includes(key) ? (values[key] ?? '') : values[key]]),
  );
}

/** Members of the lead, for a step that sends an empty text when the lead has no value. */
export function orEmpty<Member extends keyof LeadInfo>(lead: LeadInfo, ...members: Member[]) {
  const came = asItCame(lead);
  return Object.fromEntries(members.map((member) => [member, came[member] ?? ''])) as Record<Member, unknown>;
}

/** The name of a lead, which changes with its project type. */
export const sqNameOf = (lead: LeadInfo, projectType: string): string =>
  projectType === lead.PROJECT_TYPE ? asItCame(lead).SQ_NAME : `${lead.CUSTOMER_NAME}-${projectType}`;

/** What a designer sends with a quotation, at first contact or in the design stage. */
// prettier-ignore
export const QUOTATION_UPDATE_KEYS = [
  'ADVANCE_AMOUNT_RECEIVED', 'AGENT_CODE', 'APP_ID', 'APP_VERSION', 'BOOKING_AMOUNT', 'BOOK_KITCHEN_DATE',
  'CREATED_BY', 'CREATION_DATE', 'CRM_LEAD_NUMBER', 'CURRENT_STAGE', 'CUST_ID', 'DESIGNER_EMP_CODE',
  'EXPECTED_CLOSURE_DATE', 'FINISH_TYPE', 'FINISH_TYPE_OTHER', 'FOLLOWUP_DATE', 'INSTALLATION_AMOUNT',
  'KITCHEN_READY_DATE', 'LAST_UPDATED_BY', 'LAST_UPDATE_ACTIVITY', 'LOST_REASON', 'MONEY_RECEIVED', 'OWNER',
  'OWNER_GROUP', 'PCODE', 'PROJECT_TYPE', 'SCHEDULED_DATE', 'SITE_ID', 'SITE_TYPE', 'SQ_NAME', 'STATUS',
  'TECH_SITE_CHECK_DATE', 'TOTAL_SITE_VALUE', 'UPDATION_DATE', 'TYPE_OF_CONSTRUCTION', 'TYPE_OF_SITE',
  'KITCHEN_SIZE', 'TARGET_SLA_DATE', 'TARGET_SLA_REASON', 'TYPE_OF_ORDER', 'TYPE_OF_CATALOUGE',
] as const;

/** The keys of a PUT request for a hand-over or a site check. Of the amounts, it has only the total. */
// prettier-ignore
export const HAND_OVER_UPDATE_KEYS = [
  'ADVANCE_AMOUNT_RECEIVED', 'AGENT_CODE', 'APP_ID', 'APP_VERSION', 'BOOK_KITCHEN_DATE', 'CREATION_DATE',
  'CRM_LEAD_NUMBER', 'CURRENT_STAGE', 'CUST_ID', 'EXPECTED_CLOSURE_DATE', 'FINISH_TYPE', 'FINISH_TYPE_OTHER',
  'FOLLOWUP_DATE', 'KITCHEN_READY_DATE', 'LAST_UPDATED_BY', 'LAST_UPDATE_ACTIVITY', 'LOST_REASON', 'MONEY_RECEIVED',
  'OWNER', 'OWNER_GROUP', 'PROJECT_TYPE', 'SCHEDULED_DATE', 'SITE_ID', 'SITE_TYPE', 'SQ_NAME', 'STATUS',
  'TECH_SITE_CHECK_DATE', 'TOTAL_SITE_VALUE', 'UPDATION_DATE',
] as const;

/** The short record that RM users send for all their steps. */
// prettier-ignore
export const RM_UPDATE_KEYS = [
  'AGENT_CODE', 'APP_ID', 'APP_VERSION', 'BOOKING_AMOUNT', 'CURRENT_STAGE', 'CUST_ID', 'INSTALLATION_AMOUNT',
  'LAST_UPDATED_BY', 'LAST_UPDATE_ACTIVITY', 'LOST_REASON', 'PROJECT_TYPE', 'REMARKS', 'SITE_ID', 'SQ_NAME',
  'STATUS', 'TOTAL_SITE_VALUE',
] as const;
