import { anyDay } from '../../requests/day-reader';
import {
  amount,
  byName,
  filled,
  type Kind,
  type Known,
  list,
  optional,
  places,
  record,
  text,
} from '../../requests/reader';
import type { SiteHistoryBundle, SiteRecord } from './site-record';

const each = <Name extends string>(kind: Kind<string>, names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, optional(kind)])) as Record<
    Name,
    ReturnType<typeof optional<string>>
  >;
const texts = <Name extends string>(...names: Name[]) => each(text, names);
const days = <Name extends string>(...names: Name[]) => each(anyDay, names);

// prettier-ignore
export const site: Kind<SiteRecord> & Known = record({
  SITE_ID: text,
  ...texts(
    'CUST_ID', 'AGENT_CODE', 'CUSTOMER_NAME', 'MOBILE_NUMBER_PRIMARY', 'EMAIL', 'ADDRESS', 'BILLING_NAME', 'SQ_NAME',
    'SQ_ID', 'CRM_LEAD_NUMBER', 'SOURCE_OF_LEAD', 'IBNUMBER', 'BUDGET', 'CREATED_BY', 'PROJECT_TYPE', 'SITE_TYPE',
    'CURRENT_STAGE', 'LAST_UPDATE_ACTIVITY', 'OWNER', 'OWNER_GROUP', 'STATUS', 'LOST_REASON', 'FINISH_TYPE',
    'FINISH_TYPE_OTHER', 'DC_VALIDATION_REQUIREMENTS', 'SO_NUMBER', 'PO_NUMBER', 'PENDING_AMOUNT_FLAG',
    'INVOICE_NUMBER', 'DOCKET_NUMBER', 'COURIER_NAME', 'PACKING_LIST', 'MEMO_NUMBER', 'COLOR_CODE', 'CARPENTER_NAME',
    'DESIGNER_NAME', 'MONEY_COLLECTED_YN',
  ),
  // Some are written for display, so any text is kept.
  ...days(
    'CREATION_DATE', 'UPDATION_DATE', 'SCHEDULED_DATE', 'FOLLOWUP_DATE', 'BOOK_KITCHEN_DATE', 'TECH_SITE_CHECK_DATE',
    'KITCHEN_READY_DATE', 'EXPECTED_CLOSURE_DATE', 'DC_DELIVERY_DATE', 'SO_DUE_DATE', 'EXPECTED_READY_DATE',
    'ACTUAL_READY_DATE', 'CONFIRMED_READY_DATE', 'DISPATCH_DATE', 'INVOICE_DATE', 'MEMO_DATE',
    'UPDATION_DATE_FORMATED', 'SCHEDULED_DATE_FORMATED', 'FOLLOWUP_DATE_FORMATED', 'DISPATCH_DATE_FORMATED',
    'TECH_SITE_CHECK_DATE_FORMATED', 'KITCHEN_READY_DATE_FORMATED', 'CONFIRMED_READY_DATE_FORMATED',
    'EXPECTED_CLOSURE_DATE_FORMATTED', 'USABLE_DATE_FORMATTED', 'JOB_COMPLETION_DATE_FORMATTED', 'VISIT_DATE',
  ),
  TOTAL_SITE_VALUE: optional(amount),
  BOOKING_AMOUNT: optional(amount),
  INSTALLATION_AMOUNT: optional(amount),
  MONEY_RECEIVED: optional(amount),
  ADVANCE_AMOUNT_RECEIVED: optional(amount),
  SUPERVISIOR_VISIT_DONE: optional(list(record(texts('NAME', 'VISIT_DATE', 'VISIT_DATE_FROM')))),
});

const part = byName(list(site));

/** It has a part for every stage, each at its position, so a history without any is no answer. */
export const siteHistory: Kind<SiteHistoryBundle> = {
  read: (value) => filled(part).read(value) && places(part, {}).read(value),
};
