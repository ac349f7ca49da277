import { BRAND } from '@services/records/design/design-project';
import type { LeadInfo } from '@services/records/leads/lead';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import type { Needs } from '@services/values/needs';

const ENGINEERED_TO_ORDER = ['ETO_ORDER_AS_PER_DRAWING', 'ETO_ORDER_FROM_2020'];

export const isWithDesigner = (lead: LeadInfo) => lead.OWNER_GROUP === 'DESIGNER';

export const needsPlanning = (lead: LeadInfo) =>
  !isProjectTypeSmall(lead) && !ENGINEERED_TO_ORDER.includes(lead.ETO_ORDER_TYPE ?? '');

/** Whether the brand's own system has yet to create the order. */
export const awaitsBrandOrder = (lead: LeadInfo) =>
  lead.SOURCE_OF_LEAD === BRAND && lead.LOG_ZOREZ_ORDER_FLAG === 0;

/** What the tech check needs. A flag that the service doesn't send counts as done. */
export function needsForTechCheck(
  lead: LeadInfo,
  collectionType: string,
  sentToPlanningTeam: boolean | undefined,
): Needs {
  return {
    'the lead back from its designer': !isWithDesigner(lead),
    'collection type': collectionType,
    'design details sent to planning': !needsPlanning(lead) || sentToPlanningTeam !== false,
    'the order in the brand’s system': !awaitsBrandOrder(lead),
  };
}
