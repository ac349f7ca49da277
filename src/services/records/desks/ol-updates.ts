import { asItCame } from '../../requests/reader';
import { keptAmount } from '../../values/amounts';
import { backEndDate } from '../../values/dates';
import { buildUpdate, type LeadUpdateRequest } from '../leads/lead-update';
import { designerOf } from '../leads/workflow-record';
import type { OlDeskRow, OlEntries } from './ol-order';

// prettier-ignore
const AMOUNT_KEYS = [
  'ADVANCE_AMOUNT_RECEIVED', 'AGENT_CODE', 'APP_ID', 'APP_VERSION', 'BOOKING_AMOUNT', 'BOOK_KITCHEN_DATE',
  'CREATION_DATE', 'CRM_LEAD_NUMBER', 'CURRENT_STAGE', 'CUST_ID', 'EXPECTED_CLOSURE_DATE', 'FINISH_TYPE',
  'FINISH_TYPE_OTHER', 'FOLLOWUP_DATE', 'INSTALLATION_AMOUNT', 'KITCHEN_READY_DATE', 'LAST_UPDATED_BY',
  'LAST_UPDATE_ACTIVITY', 'LOST_REASON', 'MONEY_RECEIVED', 'OWNER', 'PROJECT_TYPE', 'SCHEDULED_DATE', 'SITE_ID',
  'SITE_TYPE', 'SQ_NAME', 'STATUS', 'TECH_SITE_CHECK_DATE', 'TOTAL_SITE_VALUE', 'UPDATION_DATE', 'TYPE_OF_ORDER',
  'TYPE_OF_CATALOUGE',
] as const;

// prettier-ignore
const LEAVING_KEYS = [
  'APP_ID', 'APP_VERSION', 'SITE_ID', 'CUST_ID', 'AGENT_CODE', 'PROJECT_TYPE', 'SITE_TYPE', 'SCHEDULED_DATE',
  'FOLLOWUP_DATE', 'CURRENT_STAGE', 'OWNER', 'CRM_LEAD_NUMBER', 'LAST_UPDATE_ACTIVITY', 'BOOKING_AMOUNT',
  'INSTALLATION_AMOUNT', 'TOTAL_SITE_VALUE', 'MONEY_RECEIVED', 'CREATION_DATE', 'UPDATION_DATE', 'LAST_UPDATED_BY',
  'STATUS', 'BOOK_KITCHEN_DATE', 'TECH_SITE_CHECK_DATE', 'KITCHEN_READY_DATE', 'OWNER_GROUP', 'LOST_REASON',
  'EXPECTED_CLOSURE_DATE', 'SQ_NAME', 'FINISH_TYPE', 'FINISH_TYPE_OTHER',
] as const;

/** The app and its version, as the row has them. Writes that leave the order on the desk send them back. */
export const appOf = (order: OlDeskRow) => ({
  APP_ID: order.APP_ID ?? '',
  APP_VERSION: order.APP_VERSION ?? '',
});

/** The body that stores the desk's entries. The service needs all of them, even if only one has changed. */
export function olSiteUpdate(read: OlDeskRow) {
  const order = asItCame(read);
  return {
    ...appOf(order),
    OL_OVERDUE_DATE: backEndDate(order.OL_OVERDUE_DATE_FORMATED),
    ZOREZ_PO_DATE: backEndDate(order.ZOREZ_PO_DATE_FORMATED),
    SAP_B1_QUOTATION_NO: order.SAP_B1_QUOTATION_NO ?? '',
    B1_QUOTATION_SUBMISSION_STATUS: order.B1_QUOTATION_SUBMISSION_STATUS ?? false,
    SEND_TO_S4_CLICKED: order.SEND_TO_S4_CLICKED ?? false,
    SEND_TO_S4_SUBMISSION_STATUS: order.SEND_TO_S4_SUBMISSION_STATUS ?? false,
    SITE_ID: order.SITE_ID,
  };
}

export type OlSiteUpdateRequest = ReturnType<typeof olSiteUpdate>;

/** The entries that `olSiteUpdate` stores, by the names that they have in a row. */
export const entriesOf = (update: OlSiteUpdateRequest): Required<OlEntries> & { SITE_ID: string } => ({
  SITE_ID: update.SITE_ID,
  OL_OVERDUE_DATE_FORMATED: update.OL_OVERDUE_DATE,
  ZOREZ_PO_DATE_FORMATED: update.ZOREZ_PO_DATE,
  SAP_B1_QUOTATION_NO: update.SAP_B1_QUOTATION_NO,
  SEND_TO_S4_CLICKED: update.SEND_TO_S4_CLICKED,
});

/** The body that stores an order's amounts. `order` already has the new ones. */
export function olAmountUpdate(order: OlDeskRow, userId: string): LeadUpdateRequest {
  return buildUpdate(order, AMOUNT_KEYS, {
    ...appOf(order),
    ADVANCE_AMOUNT_RECEIVED: keptAmount(order.ADVANCE_AMOUNT_RECEIVED),
    LAST_UPDATED_BY: userId,
    LAST_UPDATE_ACTIVITY: 'QUOTATION_COLLECTED',
  });
}

export function initiation(order: OlDeskRow, userId: string): LeadUpdateRequest {
  return buildUpdate(order, LEAVING_KEYS, {
    ...designerOf(order),
    CURRENT_STAGE: 'ORDER_LOG',
    LAST_UPDATED_BY: userId,
    LAST_UPDATE_ACTIVITY: 'INITIATE_ORDER',
  });
}

export function rejection(order: OlDeskRow, userId: string, reason: string): LeadUpdateRequest {
  return buildUpdate(order, [...LEAVING_KEYS, 'OL_REJECTED_REASON'], {
    ...designerOf(order),
    LAST_UPDATED_BY: userId,
    LAST_UPDATE_ACTIVITY: 'LOG_ORDER_REQUEST_REJECTED',
    OL_REJECTED_REASON: reason,
  });
}
