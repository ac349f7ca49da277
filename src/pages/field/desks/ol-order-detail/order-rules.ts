import type { OrderTypeFacts } from '@services/design-platform/quotations/erp-orders';
import { BRAND } from '@services/records/design/design-project';
import type { OlDeskRow } from '@services/records/desks/ol-order';
import type { HistoryByStage } from '@services/records/leads/site-history';
import type { Needs } from '@services/values/needs';

const isVerified = (order: OlDeskRow) =>
  !!order.B1_QUOTATION_SUBMISSION_STATUS || !!order.SEND_TO_S4_SUBMISSION_STATUS;

const awaitsBrand = (order: OlDeskRow) =>
  order.SOURCE_OF_LEAD === BRAND && !Number(order.LOG_ZOREZ_ORDER_FLAG);

/** What the initiation of an order needs, except for the SO document. */
export const needsForOrder = (order: OlDeskRow): Needs => ({
  'sales order': order.SO_NUMBER,
  'verified quotation': isVerified(order),
  'the logged ZOREZ order': !awaitsBrand(order),
});

/** What the order still waits for from others. */
export function openPoints(order: OlDeskRow, isQuotationRequested: boolean): string[] {
  const points: [isOpen: boolean, note: string][] = [
    [!order.SO_NUMBER, 'The sales order has not been generated yet.'],
    [isQuotationRequested && !isVerified(order), 'The quotation request is waiting for verification.'],
    [awaitsBrand(order), 'The ZOREZ order has not been logged yet.'],
  ];
  return points.filter(([isOpen]) => isOpen).map(([, note]) => note);
}

/**
 * What S4 has to know about an order. The brand, the company's own stores and displays have no dealer there,
 * so the CRM number takes the place of the dealer code.
 */
export function s4Facts(order: OlDeskRow): OrderTypeFacts & { dealerCode: string } {
  const [vertical, projectType] = [order.VERTICAL, order.PROJECT_TYPE].map((text) =>
    String(text).toLowerCase(),
  );
  const isCompanyOwnedStore = vertical === 'aid' || vertical === 'retail';
  const isComponentsDisplay = !isCompanyOwnedStore && [vertical, projectType].includes('components display');
  const isDisplay = !isComponentsDisplay && vertical === 'display';
  const hasNoDealer =
    order.SOURCE_OF_LEAD === BRAND || isCompanyOwnedStore || isComponentsDisplay || isDisplay;
  return {
    sourceOfLead: order.SOURCE_OF_LEAD,
    etoOrderType: order.ETO_ORDER_TYPE === 'N/A' ? '' : (order.ETO_ORDER_TYPE ?? ''),
    isCompanyOwnedStore,
    isComponentsDisplay,
    isDisplay,
    appDistribution: order.PROJECT_APP_DISTRIBUTION ?? '',
    dealerCode: hasNoDealer ? order.CRM_LEAD_NUMBER : order.AGENT_CODE,
  };
}

/** The days of booking and logging. The approval of the tech check, if there was one, counts as logging. */
export function keyDates(history: HistoryByStage) {
  const dateOf = (stage: string, activity: string) =>
    history[stage]?.findLast((step) => step?.LAST_UPDATE_ACTIVITY === activity)?.UPDATION_DATE;
  return {
    bookingDate: dateOf('BOOK_KITCHEN', 'KITCHEN_BOOKING'),
    orderLoggingDate:
      dateOf('HO_TECH_CHECK', 'HO_TECHCHECK_REQUEST_APPROVED') || dateOf('ORDER_LOGGING', 'LOG_ORDER'),
  };
}
