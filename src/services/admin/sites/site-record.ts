import type { Held } from '../../values/held';

// prettier-ignore
export const SITE_TEXTS = [
  'CUST_ID', 'AGENT_CODE', 'CUSTOMER_NAME', 'MOBILE_NUMBER_PRIMARY', 'EMAIL', 'ADDRESS', 'BILLING_NAME', 'SQ_NAME',
  'SQ_ID', 'CRM_LEAD_NUMBER', 'SOURCE_OF_LEAD', 'IBNUMBER', 'BUDGET', 'CREATED_BY', 'PROJECT_TYPE', 'SITE_TYPE',
  'CURRENT_STAGE', 'LAST_UPDATE_ACTIVITY', 'OWNER', 'OWNER_GROUP', 'STATUS', 'LOST_REASON', 'FINISH_TYPE',
  'FINISH_TYPE_OTHER', 'DC_VALIDATION_REQUIREMENTS', 'SO_NUMBER', 'PO_NUMBER', 'PENDING_AMOUNT_FLAG',
  'INVOICE_NUMBER', 'DOCKET_NUMBER', 'COURIER_NAME', 'PACKING_LIST', 'MEMO_NUMBER', 'MONEY_COLLECTED_YN',
] as const;

// prettier-ignore
export const SITE_DATES = [
  'CREATION_DATE', 'UPDATION_DATE', 'SCHEDULED_DATE', 'FOLLOWUP_DATE', 'BOOK_KITCHEN_DATE', 'TECH_SITE_CHECK_DATE',
  'KITCHEN_READY_DATE', 'EXPECTED_CLOSURE_DATE', 'DC_DELIVERY_DATE', 'SO_DUE_DATE', 'EXPECTED_READY_DATE',
  'ACTUAL_READY_DATE', 'CONFIRMED_READY_DATE', 'DISPATCH_DATE', 'INVOICE_DATE', 'MEMO_DATE',
] as const;
export type SiteDate = (typeof SITE_DATES)[number];

/** The dates' companions for display. The service spells the ending in both ways. */
// prettier-ignore
export const SHOWN_DATES = [
  'UPDATION_DATE_FORMATED', 'SCHEDULED_DATE_FORMATED', 'FOLLOWUP_DATE_FORMATED', 'DISPATCH_DATE_FORMATED',
  'TECH_SITE_CHECK_DATE_FORMATED', 'KITCHEN_READY_DATE_FORMATED', 'CONFIRMED_READY_DATE_FORMATED',
  'EXPECTED_CLOSURE_DATE_FORMATTED', 'USABLE_DATE_FORMATTED', 'JOB_COMPLETION_DATE_FORMATTED',
] as const;

type Text = (typeof SITE_TEXTS | typeof SITE_DATES | typeof SHOWN_DATES)[number];
// prettier-ignore
type Amount = 'TOTAL_SITE_VALUE' | 'BOOKING_AMOUNT' | 'INSTALLATION_AMOUNT' | 'MONEY_RECEIVED' | 'ADVANCE_AMOUNT_RECEIVED';

/** One site as the older operations give it. Screens hand it on as `param1`; show its members through `textOf`. */
export interface SiteRecord extends Partial<Record<Text, string | null>>, Partial<Record<Amount, Held>> {
  SITE_ID: string;
  /** In lists: "NO COLOR", "RED", "YELLOW" or "GREEN". */
  COLOR_CODE?: string;
  /** Added by the lists: the number of unread queries. */
  NEW_QUERIES?: number | string;
  /** Only among the sites for visits. */
  CARPENTER_NAME?: string | null;
  DESIGNER_NAME?: string | null;
  VISIT_DATE?: string | null;
  SUPERVISIOR_VISIT_DONE?: { NAME?: string; VISIT_DATE?: string; VISIT_DATE_FROM?: string }[];
}

/** The stages of a site's history, each at its position in the reply. */
// prettier-ignore
export const HISTORY_STAGES = [
  'LEAD_CREATION', 'SITE_VISIT', 'DESIGN', 'BOOK_KITCHEN', 'ORDER_LOGGING', 'MANUFACTURE', 'DISPATCH', 'INSTALLATION',
  'SITE_CLOSURE', 'COMPLAINTS',
] as const;

export type HistoryStage = (typeof HISTORY_STAGES)[number];

/** Each position holds one stage's rows under that stage's name. A row is the site as it stood after one step. */
export type SiteHistoryBundle = Partial<Record<HistoryStage, SiteRecord[]>>[];
