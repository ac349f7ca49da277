import { BRAND } from '@services/records/design/design-project';
import type { LeadInfo } from '@services/records/leads/lead';
import type { Needs } from '@services/values/needs';

const ENGINEERED_TO_ORDER = ['ETO_ORDER_AS_PER_DRAWING', 'ETO_ORDER_FROM_2020'];

/** The service writes "no" in several ways. A flag that it doesn't send holds nothing back. */
const isCleared = (flag: unknown) => flag === 0 || flag === '0' || flag === false || flag === '';

export const isSet = (flag: unknown) => !!flag && !isCleared(flag);

export const isWithDesigner = (lead: LeadInfo) => lead.OWNER_GROUP === 'DESIGNER';

export const isSmallOrder = (lead: LeadInfo) => lead.PROJECT_TYPE === 'Small Order';

export const needsPlanning = (lead: LeadInfo) =>
  !isSmallOrder(lead) && !ENGINEERED_TO_ORDER.includes(lead.ETO_ORDER_TYPE ?? '');

/** The brand's own system has yet to create the order. */
export const awaitsBrandOrder = (lead: LeadInfo) =>
  lead.SOURCE_OF_LEAD === BRAND && isCleared(lead.LOG_ZOREZ_ORDER_FLAG);

export function needsForTechCheck(
  lead: LeadInfo,
  collectionType: string,
  sentToPlanningTeam: unknown,
): Needs {
  return {
    'the lead back from its designer': !isWithDesigner(lead),
    'collection type': collectionType,
    'design details sent to planning': !needsPlanning(lead) || !isCleared(sentToPlanningTeam),
    'the order in the brand’s system': !awaitsBrandOrder(lead),
  };
}
