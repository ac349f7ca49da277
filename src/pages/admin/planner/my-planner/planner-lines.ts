import type { VisitDone, VisitPlanRow } from '@services/admin/planner/visit-plan-record';

export interface OngoingSite extends Pick<VisitPlanRow, 'SQ_NAME' | 'CURRENT_STAGE'> {
  last?: VisitDone;
  next?: VisitDone;
}

export interface OngoingCarpenter extends VisitPlanRow {
  activity?: VisitDone;
}

/** One line for each site: its first planned visit, and the last one planned for a later day. */
export function ongoingSites(visits: readonly VisitPlanRow[]): OngoingSite[] {
  const sites = new Map<string, OngoingSite>();
  for (const { SITE_ID, SQ_NAME, CURRENT_STAGE, SUPERVISIOR_VISIT_DONE: done } of visits) {
    const known = sites.get(String(SITE_ID));
    const next = known && done.findLast(({ VISIT_DATE }) => VISIT_DATE > (known.last?.VISIT_DATE ?? ''));
    if (!known || next)
      sites.set(String(SITE_ID), { SQ_NAME, CURRENT_STAGE, last: known ? known.last : done[0], next });
  }
  return [...sites.values()];
}

/** One line for each site with a visit that ends today or later: the last one that names an activity. */
export function ongoingCarpenter(visits: readonly VisitPlanRow[], today: string): OngoingCarpenter[] {
  const sites = new Map<string, OngoingCarpenter>();
  for (const visit of visits.filter(({ VISIT_DATE_TO }) => VISIT_DATE_TO >= today)) {
    const isKnown = sites.has(String(visit.SITE_ID));
    const activity = visit.CARPENTER_VISIT_DONE.at(isKnown ? -1 : 0);
    if (!isKnown || activity) sites.set(String(visit.SITE_ID), { ...visit, activity });
  }
  return [...sites.values()];
}
