import type { DeskSiteRow } from './desk-site';

/** An order at the order-logging desk. The ERP's answers show in it at a later load of the list. */
export interface OlDeskRow extends DeskSiteRow {
  APP_ID?: string;
  APP_VERSION?: string;
  ORDER_RECEIVED_DATE?: string;
  PROJECT_APP_DISTRIBUTION?: string;
  OL_OVERDUE_DATE_FORMATED?: string;
  ZOREZ_PO_DATE_FORMATED?: string;
  SAP_B1_QUOTATION_NO?: string;
  /** The ERP has verified that number. */
  B1_QUOTATION_SUBMISSION_STATUS?: boolean;
  SEND_TO_S4_CLICKED?: boolean;
  /** S4 has created the quotation. */
  SEND_TO_S4_SUBMISSION_STATUS?: boolean;
  S4_SQ_RESPONSE_MESSAGE?: string;
}

/** What the desk itself records of an order. */
export type OlEntries = Pick<
  OlDeskRow,
  'OL_OVERDUE_DATE_FORMATED' | 'ZOREZ_PO_DATE_FORMATED' | 'SAP_B1_QUOTATION_NO' | 'SEND_TO_S4_CLICKED'
>;

/** Whichever entry is saved, all of them are sent. */
export interface OlSiteUpdateRequest {
  APP_ID: string;
  APP_VERSION: string;
  OL_OVERDUE_DATE: string;
  ZOREZ_PO_DATE: string;
  SAP_B1_QUOTATION_NO: string;
  B1_QUOTATION_SUBMISSION_STATUS: boolean;
  SEND_TO_S4_CLICKED: boolean;
  SEND_TO_S4_SUBMISSION_STATUS: boolean;
  SITE_ID: string;
}
