import { anyDay } from '../../requests/day-reader';
import {
  amount,
  flag,
  id,
  type Kind,
  type Known,
  places,
  number,
  optional,
  record,
  text,
} from '../../requests/reader';
import type { LeadInfo, Stage } from './lead';

/** Any text counts as a stage, so that a lead in a stage that the app doesn't know can still be shown. */
const stage = text as Kind<Stage>;

/** Whether the layout was received. False is an answer; only an empty value means that nobody has asked. */
const layoutAnswer: Kind<boolean | string> = {
  read: (value) => (typeof value === 'boolean' ? value : text.read(value)),
};

const NO = /^\s*(0*(\.0*)?|false|no?)\s*$/i;

/**
 * Whether something was done. Any value that isn't a kind of "no" means yes. If the service says nothing, the
 * member stays absent.
 */
const isTaken: Kind<boolean> = {
  read(value) {
    const written = value === '' ? 'no' : text.read(value);
    return written === undefined ? undefined : !NO.test(written);
  },
  plain: (value) => String(isTaken.read(value) ?? ''),
};
const orderFlag: Kind<number> = {
  read: (value) => {
    const taken = isTaken.read(value);
    return taken === undefined ? undefined : Number(taken);
  },
};

/** Carpenters and their helpers are paired by their position in the two lists, so empty places are kept. */
const crew = places(record({ ID: optional(id), NAME: text }), { NAME: '' });

/**
 * The members of a lead, also for the readers of rows that have further members. Those that aren't optional
 * go into new records. So they are always there, if need be empty.
 */
export const leadFields = {
  // Identity, ownership and workflow.
  SITE_ID: text,
  AGENT_CODE: text,
  /** The customer's ten-digit mobile number. */
  CUST_ID: text,
  CURRENT_STAGE: stage,
  CRM_LEAD_NUMBER: text,
  SQ_NAME: text,
  STATUS: optional(text),
  /** Who has the lead: a dealer code, a team such as "DC" or "D&O", or the user id of a desk's member. */
  OWNER: optional(text),
  OWNER_GROUP: optional(text),
  LAST_UPDATE_ACTIVITY: optional(text),
  LAST_UPDATED_BY: optional(text),
  LAST_UPDATED_BY_DESIGNER: optional(text),
  CREATED_BY: optional(text),
  CREATION_DATE: optional(anyDay),
  UPDATION_DATE: optional(anyDay),
  LOST_REASON: optional(text),

  // Customer.
  CUSTOMER_NAME: text,
  BILLING_NAME: text,
  MOBILE_NUMBER_PRIMARY: optional(text),
  EMAIL: text,
  ALTERNATE_EMAIL: text,
  CUSTOMER_AGE: optional(id),
  CUSTOMER_OCCUPATION: optional(text),
  ADDRESS: text,
  BILLING_ADDRESS: optional(text),
  PROJECT_PRIORITY: optional(text),
  SOURCE_OF_LEAD: optional(text),
  AID_ARCHITECT_NAME: optional(text),
  AID_TESSRAPRO_ID: optional(text),
  /** Set on fast-track leads. */
  IS_QUENTA: optional(flag),
  DEALER_NAME: text,
  DEALER_ADDRESS: text,
  DEALER_MOBILE: text,
  DEALER_GST_NO: text,

  // Lead capture and site visit.
  CUSTOMER_STORE_VISIT_DATE_FORMATED: optional(anyDay),
  CUSTOMER_CALLING_DATE_FORMATED: optional(anyDay),
  CUST_CALLING_REMARKS: optional(text),
  SCHEDULED_DATE: optional(anyDay),
  SCHEDULED_DATE_FORMATED: optional(anyDay),
  FOLLOWUP_DATE: optional(anyDay),
  FOLLOWUP_DATE_FORMATED: optional(anyDay),
  ISM_DATE_FORMATED: optional(anyDay),
  LAYOUT_RECEIVED: optional(layoutAnswer),
  TYPE_OF_CONSTRUCTION: optional(text),
  TYPE_OF_SITE: optional(text),
  MONEY_COLLECTED_YN: optional(text),
  CANSHOWRECEIPT: optional(text),
  COMPLETE_SITE_ADDRESS_YN: optional(text),
  COMPLETE_SITE_ADDRESS: optional(text),
  COMPLETE_SITE_ADDRESS_LOCATION_URL: optional(text),

  // Design, quotation, booking and payments.
  PROJECT_TYPE: text,
  SITE_TYPE: text,
  FINISH_TYPE: optional(text),
  FINISH_TYPE_OTHER: optional(text),
  KITCHEN_SIZE: optional(text),
  KITCHEN_READY_DATE: optional(anyDay),
  KITCHEN_READY_DATE_FORMATED: optional(anyDay),
  BOOKING_AMOUNT: optional(amount),
  INSTALLATION_AMOUNT: optional(amount),
  TOTAL_SITE_VALUE: optional(amount),
  MONEY_RECEIVED: optional(amount),
  ADVANCE_AMOUNT_RECEIVED: optional(amount),
  ADVANCE_AMOUNT_COLLECTED_YN: optional(text),
  RM_PLANNING_YN: optional(text),
  /** The finalized design. */
  PROJECT_ID: optional(text),
  BOOK_KITCHEN_DATE: optional(anyDay),
  TECH_SITE_CHECK_DATE: optional(anyDay),
  TYPE_OF_ORDER: optional(text),
  TYPE_OF_CATALOUGE: optional(text),
  ETO_ORDER_TYPE: optional(text),
  STD_NONSTD: optional(text),
  SCHEME_1: optional(text),
  SCHEME_2: optional(text),
  COLLECTION_TYPE: optional(text),
  SUBMISSION_TYPE: optional(text),
  REMARKS: optional(text),
  DC_VALIDATION_REQUIREMENTS: optional(text),
  /** When the design centre got the lead. */
  RECEIVED_DATE_TIME: optional(anyDay),
  DC_REFERBACK_REMARKS: optional(text),
  HO_TECH_REJECTED_REASON: optional(text),
  OL_REJECTED_REASON: optional(text),
  SENT_TO_PLANNING_TEAM: optional(isTaken),
  APPROVED_BY_DESIGNATION: optional(text),
  HO_TECH_APPROVED_BY: optional(text),
  HO_TECH_FIRST_NAME: optional(text),
  HO_TECH_LAST_NAME: optional(text),
  MULTIPLIER: optional(number),
  ZOREZ_UNIT_TYPE: optional(text),
  ZOREZ_MRP: optional(amount),
  ZOREZ_SO_DISCOUNT: optional(amount),
  ZOREZ_SO_FINAL_AMOUNT: optional(amount),
  LOG_ZOREZ_ORDER_FLAG: optional(orderFlag),
  S4_SQ_NO: optional(text),
  UTR_NUMBER: optional(text),
  BANK_NAME: optional(text),
  PAYMENT_DATE: optional(anyDay),

  // Orders, dispatch, installation and closure.
  SO_NUMBER: optional(text),
  SO_NO: optional(text),
  PO_NUMBER: optional(text),
  EXPECTED_READY_DATE: optional(anyDay),
  ACTUAL_READY_DATE: optional(anyDay),
  DISPATCH_DATE: optional(anyDay),
  DISPATCH_DATE_FORMATED: optional(anyDay),
  DC_DELIVERY_DATE: optional(anyDay),
  INVOICE_DATE: optional(anyDay),
  INVOICE_NUMBER: optional(text),
  DOCKET_NUMBER: optional(text),
  COURIER_NAME: optional(text),
  MEMO_DATE: optional(anyDay),
  MEMO_NUMBER: optional(text),
  INSTALLATION_PHASE: optional(text),
  INSTALLATION_CARPENTER_LIST: optional(
    record({
      CarpenterList: optional(crew),
      HelperList: optional(crew),
    }),
  ),
  EXPECTED_CLOSURE_DATE: optional(anyDay),
  EXPECTED_CLOSURE_DATE_FORMATTED: optional(anyDay),

  // Target SLA.
  TARGET_SLA_DATE: optional(anyDay),
  TARGET_SLA_REASON: optional(text),
  SLA_OVERDUE: optional(text),

  // In list rows.
  DSS_NAME: optional(text),
  MY_FAVOURITES: optional(number),
  NEW_QUERIES: optional(number),
  LAST_UPDATED_BY_DESIGNER_DESIGNATION: optional(text),
};

export const lead: Kind<LeadInfo> & Known = record(leadFields);

/** Reads some members of a lead, as an update has sent them. */
export const leadPart: Kind<Partial<LeadInfo>> = record(
  Object.fromEntries(
    Object.entries(leadFields).map(([name, field]) => [name, optional(field as Kind<unknown>)]),
  ),
);
