/** The members that a plan leaves empty unless it sets them. */
export const BLANK_VISIT = {
    SUPERVISOR_ID: '',
    CARPENTER_ID: 0,
    SUPERVISOR_VISIT_REASON: '',
    CARPENTER_VISIT_REASON: '',
    CARPENTER_ASSIGNED: '',
    HELPER_ASSIGNED: '',
    VISIT_DATE_FROM: '',
    VISIT_DATE_TO: '',
    VISIT_TIME_FROM: '',
    VISIT_TIME_TO: '',
};
/** The body of `GetSiteVisits`: the visits of one site, or those that one user has planned. */
export function visitQuery(VISIT_TYPE, of) {
    const SITE_ID = Number(of.siteId ?? 0);
    return { ...BLANK_VISIT, VISIT_ID: 0, SITE_ID, VISIT_TYPE, CREATED_BY: of.createdBy ?? '', UPDATED_BY: '' };
}
export const slashedDay = (day) => day.replaceAll('-', '/');
export const withSeconds = (time) => `${time.slice(0, 5)}:00`;
/** The body that creates a visit. `sets` are the reasons and, for a carpenter's visit, who comes. */
export function visitPlanRecord(VISIT_TYPE, plan, sets) {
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
