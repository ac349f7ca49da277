import type { Option } from '@components/ui/form/select.component';
import type { VisitPlanRow, VisitSchedule } from '@services/admin/planner/visit-plan-record';
import type { CarpenterRecord } from '@services/records/carpenters/carpenter';
import type { Check } from '@services/writes/submitter';

export const MISC_INSTALLATION = 'Miscellaneous Installation';
export const CARPENTER_VISIT_REASONS = ['Kitchen / Wardrobe Installation', MISC_INSTALLATION];

export interface CarpenterVisit extends VisitSchedule {
  carpenter: CarpenterRecord | undefined;
  /** In the order in which they were ticked. */
  helpers: string[];
  visitReason: string;
}

export const visitChecks = (visit: CarpenterVisit): Check[] => [
  [!!visit.carpenter, 'Select Carpenter to be assigned..!!'],
  [visit.helpers.length > 0, 'Select atleast one Helper..!!'],
  [!!visit.visitReason, 'Select atleast one reason of visit..!!'],
  [!!visit.fromDate, 'From Date is mandatory'],
  [!!visit.toDate, 'To Date is mandatory'],
  [!!visit.fromTime, 'Select your Start Time..!!'],
  [!!visit.toTime, 'Select your End Time..!!'],
  [visit.fromDate <= visit.toDate, 'From Date canot be after To Date'],
];

/** The carpenters to choose from. The phone number tells apart those with the same name, or with none. */
export function carpenterOptions(carpenters: readonly CarpenterRecord[]): Option[] {
  return carpenters.map(({ CARPENTER_ID, CARPENTER_NAME: name, CARPENTER_MOBILE }) => {
    const isUnique = name && carpenters.filter(({ CARPENTER_NAME }) => CARPENTER_NAME === name).length === 1;
    return { value: String(CARPENTER_ID), label: isUnique ? name : `${name} (${CARPENTER_MOBILE})`.trim() };
  });
}

/** The planned visits that fall on the chosen days, each only once, sorted by the first of these days. */
export function showVisits(
  planned: readonly VisitPlanRow[],
  fromDate: string,
  toDate: string,
): VisitPlanRow[] {
  if (!fromDate) return [];
  const holdsFirst = (row: VisitPlanRow) => row.VISIT_DATE_FROM <= fromDate && fromDate <= row.VISIT_DATE_TO;
  if (!toDate)
    return planned.filter((row) => holdsFirst(row) || row.VISIT_DATE_FROM === fromDate || !row.VISIT_DATE_TO);

  const firstDay = (row: VisitPlanRow) =>
    [holdsFirst(row) ? fromDate : '', row.VISIT_DATE_FROM, row.VISIT_DATE_TO]
      .sort()
      .find((day) => day >= fromDate && day <= toDate) ?? '';
  return planned
    .filter(firstDay)
    .sort((one, other) => firstDay(one).localeCompare(firstDay(other)))
    .filter(
      (row, index, all) =>
        !row.VISIT_ID || all.findIndex(({ VISIT_ID }) => VISIT_ID === row.VISIT_ID) === index,
    );
}
