import type { VisitPlanParam, VisitPlanRequest } from '@services/records/planner/visit-plan';
import { halfDayTimes } from '@services/records/planner/visit-plan-times';
import { backEndDate } from '@services/values/dates';
import { parse } from 'date-fns';

export const OTHERS = 'Others';

interface SelfVisit {
  halves: { first: boolean; second: boolean };
  selectedReasons: string;
  otherReason: string;
}

/** The day that the screen was opened for, as "YYYY-MM-DD". */
export const dayOf = ({ date }: VisitPlanParam) => backEndDate(parse(date, 'dd-MMM-yyyy', new Date()));

export const isSelfVisit = ({ visitType }: VisitPlanParam) =>
  visitType === 'SELF_VISIT' || visitType === 'SITE_VISIT';

/** The stored visit, or an empty one. A typed reason is stored as "Others," followed by its text. */
export function selfVisitOf(param: VisitPlanParam): SelfVisit {
  const time = isSelfVisit(param) ? param.selfVisitTime : '';
  const takes = (half: string) => time === half || time === 'Full Day';
  const stored = String(param.selectedList.SUPERVISIOR_VISIT_DONE?.[0]?.NAME ?? '');
  const isTyped = stored.startsWith(`${OTHERS},`);
  return {
    halves: { first: takes('First Half'), second: takes('Second Half') },
    selectedReasons: isTyped ? OTHERS : stored,
    otherReason: isTyped ? stored.slice(OTHERS.length + 1) : '',
  };
}

export function selfVisitRequest(visit: SelfVisit, param: VisitPlanParam, userId: string): VisitPlanRequest {
  const { halves, selectedReasons, otherReason } = visit;
  const date = `${dayOf(param).replaceAll('-', '/')} 00:00:00`;
  return {
    SITE_ID: param.siteId,
    VISIT_ID: param.visitId,
    SUPERVISOR_ID: userId,
    VISIT_TYPE: 'SELF_VISIT',
    SUPERVISOR_VISIT_REASON: selectedReasons === OTHERS ? `${OTHERS},${otherReason}` : selectedReasons,
    CARPENTER_VISIT_DONE: [
      {
        CARPENTER_ASSIGNED: '',
        HELPER_ASSIGNED: '',
        VISIT_DATE_FROM: date,
        VISIT_DATE_TO: date,
        ...halfDayTimes(halves),
      },
    ],
    CREATED_BY: userId,
  };
}
