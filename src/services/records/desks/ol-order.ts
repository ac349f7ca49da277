import type { ValueOf } from '../../requests/reader';
import type { olDeskOrder } from './desk-site';

export type OlDeskRow = ValueOf<typeof olDeskOrder>;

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
