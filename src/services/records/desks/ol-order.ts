import { anyDay } from '../../requests/day-reader';
import { flag, optional, record, text, type ValueOf } from '../../requests/reader';
import { deskFields } from './desk-site';

/** An order at the order-logging desk. The ERP answers late, so read the list again to see its answers. */
export const olDeskOrder = record({
  ...deskFields,
  APP_ID: optional(text),
  APP_VERSION: optional(text),
  ORDER_RECEIVED_DATE: optional(text),
  PROJECT_APP_DISTRIBUTION: optional(text),
  OL_OVERDUE_DATE_FORMATED: optional(anyDay),
  ZOREZ_PO_DATE_FORMATED: optional(anyDay),
  SAP_B1_QUOTATION_NO: optional(text),
  /** Whether the ERP has verified `SAP_B1_QUOTATION_NO`. */
  B1_QUOTATION_SUBMISSION_STATUS: optional(flag),
  SEND_TO_S4_CLICKED: optional(flag),
  /** Whether SAP S/4 has created the quotation. */
  SEND_TO_S4_SUBMISSION_STATUS: optional(flag),
  S4_SQ_RESPONSE_MESSAGE: optional(text),
});

export type OlDeskRow = ValueOf<typeof olDeskOrder>;

/** The members of an order that the desk itself enters. */
export type OlEntries = Pick<
  OlDeskRow,
  'OL_OVERDUE_DATE_FORMATED' | 'ZOREZ_PO_DATE_FORMATED' | 'SAP_B1_QUOTATION_NO' | 'SEND_TO_S4_CLICKED'
>;
