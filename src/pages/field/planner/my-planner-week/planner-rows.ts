import type { LeadInfo } from '@services/records/leads/lead';
import type { PlannedVisitRow, VisitPlanParam } from '@services/records/planner/visit-plan';
import { compareDates, shownDay } from '@services/values/dates';
import { rowsContaining } from '@services/values/sorting';

/** A lead that the search offers for a new visit. */
export type SiteRow = LeadInfo & { VISIT_TYPE: '' };

export type VisitCard = PlannedVisitRow & { visitTime?: string; InstallationPhase?: string };

export type PlannerRow = SiteRow | VisitCard;

/** "YYYY-MM-DD", whatever the service puts behind it. */
export const dayOf = (row: PlannerRow) => (row.VISIT_TYPE ? (row.VISIT_DATE_FROM ?? '').slice(0, 10) : '');

/** A visit that is past can't be changed any more. */
export const showeditIcon = (row: PlannerRow) => compareDates(dayOf(row));

/** What is not past and has the text in its SQ name; failing that in its customer's name, then in its site id. */
export function searchRows(rows: readonly PlannerRow[], text: string): PlannerRow[] {
  const open = rows.filter(showeditIcon);
  const fields = ['SQ_NAME', 'CUSTOMER_NAME', 'SITE_ID'] as const;
  return fields.map((field) => rowsContaining(open, [field], text)).find((found) => found.length) ?? [];
}

/** The form starts from the day that is selected on the strip, which need not be the visit's own. */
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
