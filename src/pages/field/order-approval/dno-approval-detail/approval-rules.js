import { BRAND } from '@services/records/design/design-project';
const ENGINEERED_TO_ORDER = ['ETO_ORDER_AS_PER_DRAWING', 'ETO_ORDER_FROM_2020'];
/** The service writes "no" in several ways. A flag that it doesn't send holds nothing back. */
const isCleared = (flag) => flag === 0 || flag === '0' || flag === false || flag === '';
export const isSet = (flag) => !!flag && !isCleared(flag);
export const isWithDesigner = (lead) => lead.OWNER_GROUP === 'DESIGNER';
export const isSmallOrder = (lead) => lead.PROJECT_TYPE === 'Small Order';
export const needsPlanning = (lead) => !isSmallOrder(lead) && !ENGINEERED_TO_ORDER.includes(lead.ETO_ORDER_TYPE ?? '');
/** The brand's own system has yet to create the order. */
export const awaitsBrandOrder = (lead) => lead.SOURCE_OF_LEAD === BRAND && isCleared(lead.LOG_ZOREZ_ORDER_FLAG);
export function mayGoToTechCheck(lead, collectionType, sentToPlanningTeam) {
    const awaitsPlanning = needsPlanning(lead) && isCleared(sentToPlanningTeam);
    return !!collectionType && !isWithDesigner(lead) && !awaitsBrandOrder(lead) && !awaitsPlanning;
}
