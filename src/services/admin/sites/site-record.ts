import { anyDay } from '../../requests/day-reader.ts';
import { amount, each, list, optional, record, type RecordOf, text } from '../../requests/reader.ts';

// prettier-ignore
const dates = each(optional(anyDay),
  'CREATION_DATE', 'UPDATION_DATE', 'SCHEDULED_DATE', 'FOLLOWUP_DATE', 'BOOK_KITCHEN_DATE', 'TECH_SITE_CHECK_DATE',
  'KITCHEN_READY_DATE', 'EXPECTED_CLOSURE_DATE', 'DC_DELIVERY_DATE', 'SO_DUE_DATE', 'EXPECTED_READY_DATE',
  'ACTUAL_READY_DATE', 'CONFIRMED_READY_DATE', 'DISPATCH_DATE', 'INVOICE_DATE', 'MEMO_DATE',
);
export type SiteDate = keyof typeof dates;

// prettier-ignore
export const siteFields = {
  SITE_ID: text,
  ...each(optional(text),
    'CUST_ID', 'AGENT_CODE', 'CUSTOMER_NAME', 'MOBILE_NUMBER_PRIMARY', 'EMAIL', 'ADDRESS', 'BILLING_NAME', 'SQ_NAME',
    'SQ_ID', 'SOURCE_OF_LEAD', 'IBNUMBER', 'BUDGET', 'CREATED_BY', 'PROJECT_TYPE', 'SITE_TYPE',
    'CURRENT_STAGE', 'LAST_UPDATE_ACTIVITY', 'OWNER', 'OWNER_GROUP', 'STATUS', 'LOST_REASON', 'FINISH_TYPE',
    'FINISH_TYPE_OTHER', 'DC_VALIDATION_REQUIREMENTS', 'SO_NUMBER', 'PO_NUMBER', 'PENDING_AMOUNT_FLAG',
    'INVOICE_NUMBER', 'DOCKET_NUMBER', 'COURIER_NAME', 'PACKING_LIST', 'MEMO_NUMBER', 'MONEY_COLLECTED_YN',
  ),
  /** A zero means that there is none yet, as an empty text does. */
  CRM_LEAD_NUMBER: optional({ ...text, read: (value) => (value === 0 || value === '0' ? '' : text.read(value)) }),
  ...dates,
  // The same dates, spelt for display, so any text is kept. The service uses both endings of the names.
  ...each(optional(anyDay),
    'UPDATION_DATE_FORMATED', 'SCHEDULED_DATE_FORMATED', 'FOLLOWUP_DATE_FORMATED', 'DISPATCH_DATE_FORMATED',
    'TECH_SITE_CHECK_DATE_FORMATED', 'KITCHEN_READY_DATE_FORMATED', 'CONFIRMED_READY_DATE_FORMATED',
    'EXPECTED_CLOSURE_DATE_FORMATTED', 'USABLE_DATE_FORMATTED', 'JOB_COMPLETION_DATE_FORMATTED',
  ),
  ...each(optional(amount),
    'TOTAL_SITE_VALUE', 'BOOKING_AMOUNT', 'INSTALLATION_AMOUNT', 'MONEY_RECEIVED', 'ADVANCE_AMOUNT_RECEIVED',
  ),
  /** In lists: "NO COLOR", "RED", "YELLOW" or "GREEN". */
  COLOR_CODE: optional(text),
  // Only the sites that a visit form offers have these.
  ...each(optional(text), 'CARPENTER_NAME', 'DESIGNER_NAME'),
  VISIT_DATE: optional(anyDay),
  SUPERVISIOR_VISIT_DONE: optional(list(record(each(optional(text), 'NAME', 'VISIT_DATE', 'VISIT_DATE_FROM')))),
};

type Fields = RecordOf<typeof siteFields>;

/**
 * One site as the older operations give it, or as it is sent back to them: then a member can be null. Screens
 * pass it on as `param1`, and show its members through `textOf`.
 */
export type SiteRecord = {
  [Name in keyof Fields]: Fields[Name] | (Name extends 'SITE_ID' ? never : null);
} & {
  /** Added by the lists: the number of unread queries. */
  NEW_QUERIES?: number | string;
};

/** The stages of a site's history, each at its position in the reply. */
// prettier-ignore
export const HISTORY_STAGES = [
  'LEAD_CREATION', 'SITE_VISIT', 'DESIGN', 'BOOK_KITCHEN', 'ORDER_LOGGING', 'MANUFACTURE', 'DISPATCH', 'INSTALLATION',
  'SITE_CLOSURE', 'COMPLAINTS',
] as const;

export type HistoryStage = (typeof HISTORY_STAGES)[number];

/** Each position holds one stage's rows, under its name. A row is the site as it was after one step. */
export type SiteHistoryBundle = Partial<Record<HistoryStage, SiteRecord[]>>[];
