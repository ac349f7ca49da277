import type { LeadInfo } from '@services/records/leads/lead';
import type { PlannedVisitRow, VisitPlanParam } from '@services/records/planner/visit-plan';
import { compareDates, shownDay } from '@services/values/dates';
import { rowsContaining } from '@services/values/sorting';

/** A lead that the search offers for a new visit. */
export type SiteRow = LeadInfo & { VISIT_TYPE: '' };

export type VisitCard = PlannedVisitRow & { visitTime?: string; InstallationPhase?: string };

export type PlannerRow = SiteRow | VisitCard;

/** The day of a visit as "YYYY-MM-DD", without the time that the service may put behind it. */
export const dayOf = (row: PlannerRow) => (row.VISIT_TYPE ? (row.VISIT_DATE_FROM ?? '').slice(0, 10) : '');

/** Whether a visit can still be changed. A past one can't. */
export const showeditIcon = (row: PlannerRow) => compareDates(dayOf(row));

/**
 * Finds the rows that aren't past and have the text in their SQ name. If there are none, it looks in the
 * customers' names, and then in the site ids.
 */
export function searchRows(rows: readonly PlannerRow[], text: string): PlannerRow[] {
  const open = rows.filter(showeditIcon);
  const fields = ['SQ_NAME', 'CUSTOMER_NAME', 'SITE_ID'] as const;
  return fields.map((field) => rowsContaining(open, [field], text)).find((found) => found.length) ?? [];
}

/** What the form for a visit starts with. The day is the selected one, even if the visit has another. */
export function visitPlanParam(row: PlannerRow, selected: Date): VisitPlanParam {
  const visit = row.VISIT_TYPE ? row : undefined;
  return {
    name: row.SQ_NAME ?? '',
    siteId: row.SITE_ID,
    date: shownDay(selected),
    iosDate: selected.toISOString(),
    visitType: row.VISIT_TYPE,
    visitId: visit?.VISIT_ID ?? 0,
    carpenderAssigned: visit?.CARPENTER_ASSIGNED,
    carpenderAssignedId: visit?.CARPENTER_ID,
    selfVisitTime: row.VISIT_TYPE === 'CARPENTER_VISIT' ? '' : (visit?.visitTime ?? ''),
    selectedList: row,
  };
}
