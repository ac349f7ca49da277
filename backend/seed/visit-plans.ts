import { CARPENTER_SLOTS, HALF_DAYS } from '../../src/services/records/planner/visit-plan-times.ts';
import type { VisitPlanRequest, VisitType } from '../../src/services/records/planner/visit-plan.ts';
import { day } from '../dates.ts';
import type { Store } from '../store/store.ts';

const SUPERVISOR = 'P1002';

const CARPENTERS = [
  { CARPENTER_ID: 301, name: 'Ramesh Suthar', helper: 'Mukesh Jangid' },
  { CARPENTER_ID: 302, name: 'Salim Ansari', helper: '' },
] as const;

const on = (daysFromNow: number) => ({ VISIT_DATE_FROM: day(daysFromNow), VISIT_DATE_TO: day(daysFromNow) });

function ownVisit(VISIT_TYPE: VisitType, daysFromNow: number, half: keyof typeof HALF_DAYS, reason: string) {
  const visit = { CARPENTER_ASSIGNED: '', HELPER_ASSIGNED: '', ...on(daysFromNow), ...HALF_DAYS[half] };
  return { VISIT_TYPE, SUPERVISOR_VISIT_REASON: reason, CARPENTER_VISIT_DONE: [visit] };
}

function carpenterVisit(who: 0 | 1, daysFromNow: number, slots: (1 | 2 | 3 | 4)[], reason: string) {
  const { CARPENTER_ID, name, helper } = CARPENTERS[who];
  return {
    VISIT_TYPE: 'CARPENTER_VISIT' as const,
    CARPENTER_ID,
    SUPERVISOR_VISIT_REASON: '',
    CARPENTER_VISIT_DONE: slots.map((slot) => ({
      CARPENTER_ASSIGNED: name,
      CARPENTER_VISIT_REASON: reason,
      HELPER_ASSIGNED: helper,
      ...on(daysFromNow),
      ...CARPENTER_SLOTS[`Slot ${slot}`],
    })),
  };
}

/** The visits that the supervisor has planned around today, each at another site under installation. */
function supervisorsPlans(store: Store): VisitPlanRequest[] {
  const sites = store.leads.filter(
    (lead) => lead.CURRENT_STAGE === 'INSTALLATION' && lead.AGENT_CODE === 'DL001',
  );
  return [
    ownVisit('SITE_VISIT', -3, 'Full Day', 'Site Readiness Check'),
    carpenterVisit(0, -2, [1, 2, 3, 4], 'Installation Phase 1'),
    ownVisit('SELF_VISIT', -1, 'Second Half', 'Installation Review'),
    ownVisit('SITE_VISIT', 0, 'First Half', 'Site Readiness Check'),
    ownVisit('SELF_VISIT', 0, 'Second Half', 'Installation Review'),
    carpenterVisit(0, 0, [1, 2, 3, 4], 'Installation Phase 1'),
    carpenterVisit(1, 0, [1, 2], 'Installation Phase 2'),
    carpenterVisit(1, 0, [4], 'Service'),
    carpenterVisit(0, 1, [1, 2, 3], 'Installation Phase 1'),
    ownVisit('SITE_VISIT', 2, 'Full Day', 'Installation Review,Handover'),
    carpenterVisit(1, 3, [3, 4], 'Miscelleneous'),
  ].flatMap((plan, index) => {
    const site = sites[index];
    return site ? { ...plan, SITE_ID: site.SITE_ID, SUPERVISOR_ID: SUPERVISOR, CREATED_BY: SUPERVISOR } : [];
  });
}

/**
 * The other users with a planner, and the stage of the site that each visits. They do so today, since the
 * week that the planner shows may end tonight.
 */
const OTHERS = { P1001: 'DESIGN', P1008: 'SITE_VISIT', P1009: 'ORDER_LOG' };

export function samplePlans(store: Store): VisitPlanRequest[] {
  const others = Object.entries(OTHERS).flatMap(([userId, stage]) => {
    const site = store.leads.findLast((lead) => lead.CURRENT_STAGE === stage && lead.AGENT_CODE === 'DL001');
    const visit = ownVisit('SELF_VISIT', 0, 'First Half', 'Complaint');
    return site ? { ...visit, SITE_ID: site.SITE_ID, SUPERVISOR_ID: userId, CREATED_BY: userId } : [];
  });
  return [...supervisorsPlans(store), ...others];
}
