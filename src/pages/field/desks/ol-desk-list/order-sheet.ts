import { personName } from '@services/records/desks/desk-site';
import type { OlDeskRow } from '@services/records/desks/ol-order';

/** An order as a row of the Excel file. The keys are the headings, and dates stay as they are stored. */
export const sheetRow = (order: OlDeskRow) => ({
  SITE_ID: order.SITE_ID,
  CRM_ID: order.CRM_LEAD_NUMBER,
  CUSTOMER_NAME: order.CUSTOMER_NAME,
  SQ_NAME: order.SQ_NAME,
  DEALER_CODE: order.AGENT_CODE,
  DESIGNER_NAME: personName(order),
  STD_NON_STD: order.STD_NONSTD || '-',
  VERTICAL: order.VERTICAL || '-',
  EXPECTED_SITE_READY_DATE: order.KITCHEN_READY_DATE || '-',
  ORDER_RECEIVED_DATE: order.ORDER_RECEIVED_DATE || '-',
});
