import { BLANK_VISIT } from '../../records/planner/visit-plan.ts';
import { isoDay } from '../../requests/day-reader.ts';
import { id, list, optional, record, text, type ValueOf } from '../../requests/reader.ts';

export type VisitKind = 'SITE_VISIT' | 'CARPENTER_VISIT';

/** One reason of a visit, with the visit's day. */
const done = record({ NAME: text, VISIT_DATE: isoDay });
export type VisitDone = ValueOf<typeof done>;

/** A planned visit as it is read, with its site's names. Days are "YYYY-MM-DD". */
export const visit = record({
  VISIT_ID: optional(id),
  SITE_ID: text,
  CUSTOMER_NAME: text,
  SQ_NAME: text,
  ADDRESS: text,
  CURRENT_STAGE: text,
  VISIT_DATE_FROM: isoDay,
  VISIT_DATE_TO: isoDay,
  VISIT_TIME_FROM: text,
  VISIT_TIME_TO: text,
  CARPENTER_ASSIGNED: text,
  HELPER_ASSIGNED: optional(text),
  CARPENTER_MOBILE: text,
  SUPERVISOR_VISIT_REASON: optional(text),
  CARPENTER_VISIT_REASON: optional(text),
  SUPERVISIOR_VISIT_DONE: list(done),
  CARPENTER_VISIT_DONE: list(done),
});
export type VisitPlanRow = ValueOf<typeof visit>;

/** The body of `GetSiteVisits`: the visits of one site, or those that one user has planned. */
export function visitQuery(VISIT_TYPE: VisitKind, of: { siteId?: string | number; createdBy?: string }) {
  const SITE_ID = Number(of.siteId ?? 0);
  return { VISIT_ID: 0, ...BLANK_VISIT, SITE_ID, VISIT_TYPE, CREATED_BY: of.createdBy ?? '', UPDATED_BY: '' };
}

/** When a visit takes place, as the form's fields hold it: days as "YYYY-MM-DD", and times as "HH:mm". */
export interface VisitSchedule {
  fromDate: string;
  toDate: string;
  fromTime: string;
  toTime: string;
}

export const slashedDay = (day: string) => day.replaceAll('-', '/');
export const withSeconds = (time: string) => `${time.slice(0, 5)}:00`;

/**
 * The body that creates a visit. `sets` are the reasons and, for a carpenter's visit, who comes. Several
 * reasons or helpers are joined by ",".
 */
export function visitPlanRecord(
  VISIT_TYPE: VisitKind,
  plan: VisitSchedule & { siteId: string; userId: string },
  sets: Partial<Omit<typeof BLANK_VISIT, 'VISIT_TYPE'>>,
) {
  return {
    ...BLANK_VISIT,
    SITE_ID: Number(plan.siteId),
    SUPERVISOR_ID: plan.userId,
    VISIT_TYPE,
    VISIT_DATE_FROM: `${slashedDay(plan.fromDate)} 00:00:00`,
    VISIT_DATE_TO: `${slashedDay(plan.toDate)} 00:00:00`,
    VISIT_TIME_FROM: withSeconds(plan.fromTime),
    VISIT_TIME_TO: withSeconds(plan.toTime),
    CREATED_BY: plan.userId,
    ...sets,
  };
}

export type VisitPlanRecord = ReturnType<typeof visitPlanRecord>;
