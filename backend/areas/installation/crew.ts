import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import type { Store } from '../../store/store.ts';
import { visitPlans } from '../planner/visit-plans.ts';

/** The carpenters who were planned for a site, each beside his helper, if he has one. */
export function crewOf(store: Store, { SITE_ID }: LeadInfo): LeadInfo['INSTALLATION_CARPENTER_LIST'] {
  const visits = visitPlans(store).filter(
    (visit) => visit.SITE_ID === SITE_ID && visit.VISIT_TYPE === 'CARPENTER_VISIT',
  );
  const crew = [...new Map(visits.map((visit) => [String(visit.CARPENTER_ID), visit])).values()];
  return {
    CarpenterList: crew.map((visit) => ({ ID: visit.CARPENTER_ID, NAME: visit.CARPENTER_ASSIGNED ?? '' })),
    HelperList: crew.map((visit) => ({ NAME: visit.HELPER_ASSIGNED ?? '' })),
  };
}
