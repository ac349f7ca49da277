/** Amounts come as numbers or as numeric texts, and empty until they are known. */
export type Amount = number | string;

export type Stage =
  | 'LEAD_CREATION'
  | 'SITE_VISIT'
  | 'DESIGN'
  | 'BOOK_KITCHEN'
  | 'D&O_APPROVAL'
  | 'HO_TECH_CHECK'
  | 'ORDER_LOGGING'
  | 'ORDER_LOG'
  | 'DISPATCH'
  | 'INSTALLATION'
  | 'INSTALLATION_PHASE_1'
  | 'INSTALLATION_PHASE_2'
  | 'SITE_CLOSURE'
  | 'IN_SERVICE'
  | 'CLOSED'
  | 'CLOSED_SERVICE';

/** The parameters of every lead detail screen. */
export interface LeadNavParams {
  leadId: string;
  /** The dealer that owns the lead, which need not be the user's working dealer. */
  dealerCode: string;
}

export const leadParamsOf = (lead: LeadInfo): LeadNavParams => ({
  leadId: lead.SITE_ID,
  dealerCode: lead.AGENT_CODE,
});

/**
 * A kitchen project, also called a site. A field that is absent, null or empty counts as empty.
 * Dates ending in `_FORMATED` feed the date fields; the plain ones are sent back as they came.
 */
export interface LeadInfo {
  // Identity, ownership and workflow.
  SITE_ID: string;
  AGENT_CODE: string;
  /** The customer's ten-digit mobile number. */
  CUST_ID: string;
  CURRENT_STAGE: Stage;
  CRM_LEAD_NUMBER?: string;
  SQ_NAME?: string;
  STATUS?: string;
  /** The dealer code, or "OL", "TC" or "DC" while a desk holds the lead. */
  OWNER?: string;
  OWNER_GROUP?: string;
  LAST_UPDATE_ACTIVITY?: string;
  LAST_UPDATED_BY?: string;
  LAST_UPDATED_BY_DESIGNER?: string;
  CREATED_BY?: string;
  CREATION_DATE?: string;
  UPDATION_DATE?: string;
  LOST_REASON?: string;

  // Customer.
  CUSTOMER_NAME?: string;
  BILLING_NAME?: string;
  MOBILE_NUMBER_PRIMARY?: string;
  EMAIL?: string;
  ALTERNATE_EMAIL?: string;
  CUSTOMER_AGE?: number | string;
  CUSTOMER_OCCUPATION?: string;
  ADDRESS?: string;
  BILLING_ADDRESS?: string;
  PROJECT_PRIORITY?: string;
  SOURCE_OF_LEAD?: string;
  AID_ARCHITECT_NAME?: string;
  AID_TESSRAPRO_ID?: string;
  /** Set on fast-track leads. */
  IS_QUENTA?: boolean;
  DEALER_NAME?: string;
  DEALER_ADDRESS?: string;
  DEALER_MOBILE?: string;
  DEALER_GST_NO?: string;

  // Lead capture and site visit.
  CUSTOMER_STORE_VISIT_DATE_FORMATED?: string;
  CUSTOMER_CALLING_DATE_FORMATED?: string;
  CUST_CALLING_REMARKS?: string;
  SCHEDULED_DATE?: string;
  SCHEDULED_DATE_FORMATED?: string;
  FOLLOWUP_DATE?: string;
  FOLLOWUP_DATE_FORMATED?: string;
  ISM_DATE_FORMATED?: string;
  /** False is an answer; only empty means not asked yet. */
  LAYOUT_RECEIVED?: boolean | string;
  TYPE_OF_CONSTRUCTION?: string;
  TYPE_OF_SITE?: string;
  MONEY_COLLECTED_YN?: string;
  CANSHOWRECEIPT?: string;
  COMPLETE_SITE_ADDRESS_YN?: string;
  COMPLETE_SITE_ADDRESS?: string;
  COMPLETE_SITE_ADDRESS_LOCATION_URL?: string;

  // Design, quotation, booking and payments.
  PROJECT_TYPE?: string;
  SITE_TYPE?: string;
  FINISH_TYPE?: string;
  FINISH_TYPE_OTHER?: string;
  KITCHEN_SIZE?: string;
  KITCHEN_READY_DATE?: string;
  KITCHEN_READY_DATE_FORMATED?: string;
  BOOKING_AMOUNT?: Amount;
  INSTALLATION_AMOUNT?: Amount;
  TOTAL_SITE_VALUE?: Amount;
  MONEY_RECEIVED?: Amount;
  ADVANCE_AMOUNT_RECEIVED?: Amount;
  ADVANCE_AMOUNT_COLLECTED_YN?: string;
  RM_PLANNING_YN?: string;
  /** The finalized design. */
  PROJECT_ID?: string;
  BOOK_KITCHEN_DATE?: string;
  TECH_SITE_CHECK_DATE?: string;
  TYPE_OF_ORDER?: string;
  TYPE_OF_CATALOUGE?: string;
  ETO_ORDER_TYPE?: string;
  STD_NONSTD?: string;
  SCHEME_1?: string;
  SCHEME_2?: string;
  COLLECTION_TYPE?: string;
  SUBMISSION_TYPE?: string;
  REMARKS?: string;
  DC_VALIDATION_REQUIREMENTS?: string;
  /** When the design centre got the lead. */
  RECEIVED_DATE_TIME?: string;
  DC_REFERBACK_REMARKS?: string;
  HO_TECH_REJECTED_REASON?: string;
  SENT_TO_PLANNING_TEAM?: boolean;
  APPROVED_BY_DESIGNATION?: string;
  HO_TECH_APPROVED_BY?: string;
  HO_TECH_FIRST_NAME?: string;
  HO_TECH_LAST_NAME?: string;
  MULTIPLIER?: number;
  ZOREZ_UNIT_TYPE?: string;
  ZOREZ_MRP?: Amount;
  ZOREZ_SO_DISCOUNT?: Amount;
  ZOREZ_SO_FINAL_AMOUNT?: Amount;
  LOG_ZOREZ_ORDER_FLAG?: number;
  S4_SQ_NO?: string;
  UTR_NUMBER?: string;
  BANK_NAME?: string;
  PAYMENT_DATE?: string;

  // Orders, dispatch, installation and closure.
  SO_NUMBER?: string;
  SO_NO?: string;
  PO_NUMBER?: string;
  EXPECTED_READY_DATE?: string;
  ACTUAL_READY_DATE?: string;
  DISPATCH_DATE?: string;
  DISPATCH_DATE_FORMATED?: string;
  DC_DELIVERY_DATE?: string;
  INVOICE_DATE?: string;
  INVOICE_NUMBER?: string;
  DOCKET_NUMBER?: string;
  COURIER_NAME?: string;
  MEMO_DATE?: string;
  MEMO_NUMBER?: string;
  INSTALLATION_PHASE?: string;
  INSTALLATION_CARPENTER_LIST?: {
    CarpenterList?: { ID?: number | string; NAME: string }[];
    HelperList?: { NAME: string }[];
  };
  EXPECTED_CLOSURE_DATE?: string;
  EXPECTED_CLOSURE_DATE_FORMATTED?: string;

  // Target SLA.
  TARGET_SLA_DATE?: string;
  TARGET_SLA_REASON?: string;
  SLA_OVERDUE?: string;

  // In list rows.
  DSS_NAME?: string;
  MY_FAVOURITES?: number;
  NEW_QUERIES?: number;
  LAST_UPDATED_BY_DESIGNER_DESIGNATION?: string;
}

/** One picture or file in a lead's list of a kind. */
export interface LeadImageEntry {
  IMAGE_PATH: string;
  IMAGE_CAPTION: string;
  /** "YYYY-MM-DD HH:mm:ss", local time. */
  UPLOADED_DATE: string;
  latitude: string;
  longitude: string;
}
