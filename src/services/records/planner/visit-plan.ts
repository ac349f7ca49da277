import { day } from '../../requests/day-reader.ts';
import { id, type Kind, list, number, optional, record, text, type ValueOf } from '../../requests/reader.ts';

/** A supervisor's visit is a `SITE_VISIT` when planned from a lead, a `SELF_VISIT` when from the planner. */
export type VisitType = 'SITE_VISIT' | 'SELF_VISIT' | 'CARPENTER_VISIT';

/** "HH:mm:ss" */
export interface VisitTimes {
  VISIT_TIME_FROM: string;
  VISIT_TIME_TO: string;
}

/** A visit: one stretch of time on one day. */
export interface VisitRow extends VisitTimes {
  CARPENTER_ASSIGNED: string;
  /** Only for a carpenter's visit. */
  CARPENTER_VISIT_REASON?: string;
  HELPER_ASSIGNED: string;
  /** "YYYY-MM-DD"; a self visit sends "YYYY/MM/DD 00:00:00". */
  VISIT_DATE_FROM: string;
  VISIT_DATE_TO: string;
}

/** One plan for one lead. */
export interface VisitPlanRequest {
  /** Only for a self visit: the plan to change, or 0 for a new one. */
  VISIT_ID?: number;
  SITE_ID: string;
  SUPERVISOR_ID: string;
  CARPENTER_ID?: number | string;
  VISIT_TYPE: VisitType;
  /** One reason or several, joined by ",". */
  SUPERVISOR_VISIT_REASON: string;
  CARPENTER_VISIT_REASON?: string;
  /** The visits of every kind of plan, despite its name. */
  CARPENTER_VISIT_DONE: VisitRow[];
  CREATED_BY: string;
}

/** The members of a plan, all empty. In a query, an empty value stands for any value. */
export const BLANK_VISIT = {
  SITE_ID: 0,
  SUPERVISOR_ID: '',
  CARPENTER_ID: 0,
  VISIT_TYPE: '',
  SUPERVISOR_VISIT_REASON: '',
  CARPENTER_VISIT_REASON: '',
  CARPENTER_ASSIGNED: '',
  HELPER_ASSIGNED: '',
  VISIT_DATE_FROM: '',
  VISIT_DATE_TO: '',
  VISIT_TIME_FROM: '',
  VISIT_TIME_TO: '',
};

const names = {
  SITE_ID: text,
  SQ_NAME: optional(text),
  CUSTOMER_NAME: optional(text),
  MOBILE_NUMBER_PRIMARY: optional(text),
};

export const plannedVisit = record({
  ...names,
  VISIT_TIME_FROM: text,
  VISIT_TIME_TO: text,
  VISIT_ID: optional(number),
  VISIT_TYPE: text as Kind<VisitType>,
  CARPENTER_ID: optional(id),
  CARPENTER_ASSIGNED: optional(text),
  HELPER_ASSIGNED: optional(text),
  SUPERVISOR_ID: text,
  CREATED_BY: text,
  /** Both begin with "YYYY-MM-DD". */
  VISIT_DATE_FROM: day,
  VISIT_DATE_TO: day,
  /** The reasons of a supervisor's visit. */
  SUPERVISIOR_VISIT_DONE: optional(list(record({ NAME: text, VISIT_DATE: day }))),
  /** The reasons of a carpenter's visit. */
  CARPENTER_VISIT_DONE: optional(list(record({ NAME: text }))),
});

/** Whether two visits have the same reasons. Several reasons can also come as one text, joined by ",". */
export const areSameReasons = (one: readonly string[], other: readonly string[]) => {
  const [sorted, others] = [one, other].map((reasons) =>
    reasons.join().split(',').filter(Boolean).sort().join(),
  );
  return sorted === others;
};

/** A stored visit. A carpenter's plan has a row for each of its slots. */
export type PlannedVisitRow = ValueOf<typeof plannedVisit>;

/** The members that identify a planned visit, and that show whether somebody has changed it. */
export type SeenVisit = Partial<
  Pick<
    PlannedVisitRow,
    | 'VISIT_ID'
    | 'CARPENTER_ID'
    | 'VISIT_DATE_FROM'
    | 'VISIT_TIME_FROM'
    | 'VISIT_TIME_TO'
    | 'SUPERVISIOR_VISIT_DONE'
  >
>;

/** The parameter `param` of `VisitPlanPage`. */
export interface VisitPlanParam {
  /** The lead's `SQ_NAME`. */
  name: string;
  siteId: string;
  /** "DD-MMM-YYYY": the day that the form starts from. */
  date: string;
  iosDate: string;
  /** Empty for a lead that has no plan yet. */
  visitType?: VisitType | '';
  /** 0 when there is none. */
  visitId: number;
  carpenderAssigned?: string;
  carpenderAssignedId?: number | string;
  /** "First Half", "Second Half", "Full Day" or empty. */
  selfVisitTime?: string;
  /** The row that the form was opened from: a planned visit or a lead. */
  selectedList: Pick<PlannedVisitRow, keyof typeof names> & SeenVisit;
}
