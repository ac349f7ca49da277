import type {
  VisitPlanRecord,
  VisitPlanRow,
} from '../../../../src/services/admin/planner/visit-plan-record.ts';
import type { LeadInfo } from '../../../../src/services/records/leads/lead.ts';
import type { PlannedVisitRow } from '../../../../src/services/records/planner/visit-plan.ts';
import { findLead } from '../../../store/leads.ts';
import type { Store } from '../../../store/store.ts';
import { roster } from '../../carpenters/roster.ts';
import { namesOf, nextVisitId, visitPlans } from '../../planner/visit-plans.ts';

const asDay = (text: string) => text.slice(0, 10).replaceAll('/', '-');

/** Stores a visit as one row, even if it takes several days. */
export function addVisit(store: Store, plan: VisitPlanRecord): void {
  const { SUPERVISOR_VISIT_REASON, CARPENTER_VISIT_REASON, ...kept } = plan;
  const VISIT_DATE = asDay(plan.VISIT_DATE_FROM);
  visitPlans(store).push({
    ...kept,
    ...namesOf(store, String(plan.SITE_ID)),
    VISIT_ID: nextVisitId(store),
    VISIT_DATE_FROM: VISIT_DATE,
    VISIT_DATE_TO: asDay(plan.VISIT_DATE_TO),
    SUPERVISIOR_VISIT_DONE: SUPERVISOR_VISIT_REASON.split(',')
      .filter(Boolean)
      .map((NAME) => ({ NAME, VISIT_DATE })),
    CARPENTER_VISIT_DONE: CARPENTER_VISIT_REASON ? [{ NAME: CARPENTER_VISIT_REASON }] : [],
  });
}

export function visitRow(store: Store, visit: PlannedVisitRow): VisitPlanRow {
  const site = findLead(store, visit.SITE_ID);
  const carpenter = roster(store).find((row) => row.CARPENTER_ID === Number(visit.CARPENTER_ID));
  return {
    ...visit,
    CUSTOMER_NAME: site?.CUSTOMER_NAME ?? '',
    SQ_NAME: site?.SQ_NAME ?? '',
    ADDRESS: site?.ADDRESS ?? '',
    CURRENT_STAGE: site?.CURRENT_STAGE ?? '',
    CARPENTER_ASSIGNED: visit.CARPENTER_ASSIGNED ?? '',
    CARPENTER_MOBILE: carpenter?.CARPENTER_MOBILE ?? '',
    SUPERVISIOR_VISIT_DONE: visit.SUPERVISIOR_VISIT_DONE ?? [],
    CARPENTER_VISIT_DONE: (visit.CARPENTER_VISIT_DONE ?? []).map(({ NAME }) => ({
      NAME,
      VISIT_DATE: visit.VISIT_DATE_FROM,
    })),
  };
}

/** The members about visits that "GET_SITE_FOR_VISITS" adds to a site's row. */
export function visitFacts(store: Store, site: LeadInfo) {
  const visits = visitPlans(store).filter(({ SITE_ID }) => SITE_ID === site.SITE_ID);
  const ofCarpenters = visits.filter(({ VISIT_TYPE }) => VISIT_TYPE === 'CARPENTER_VISIT');
  return {
    DESIGNER_NAME: site.DSS_NAME ?? '',
    CARPENTER_NAME: ofCarpenters.at(-1)?.CARPENTER_ASSIGNED ?? '',
    // The day on which the carpenter's work started.
    VISIT_DATE: ofCarpenters[0]?.VISIT_DATE_FROM ?? '',
    SUPERVISIOR_VISIT_DONE: visits
      .flatMap((visit) => visit.SUPERVISIOR_VISIT_DONE ?? [])
      .map(({ NAME, VISIT_DATE }) => ({ NAME, VISIT_DATE_FROM: VISIT_DATE })),
  };
}
