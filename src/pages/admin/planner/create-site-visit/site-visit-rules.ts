import type { VisitCaller } from '@components/admin/planner/visit-form-opener';
import type { SiteRecord } from '@services/admin/sites/site-record';
import type { SiteStep } from '@services/admin/sites/site-update';
import { writeDate } from '@services/values/dates';

/** For each detail: the stage whose sites the form offers, and the screen that follows a planned visit. */
export const CALLERS = {
  BookkitchendetailPage: { stage: 'BOOK_KITCHEN', screen: 'BookkitchendetailPage' },
  DispatchDetailView: { stage: 'DISPATCH', screen: 'DispatchdetailviewPage' },
  InstallationdetailPage: { stage: 'INSTALLATION', screen: 'InstallationdetailPage' },
  SiteclosureformPage: { stage: 'SITE_CLOSURE', screen: 'SiteclosureformPage' },
} as const satisfies Record<VisitCaller, object>;

/** The reasons for a visit. One is done if a visit to the site has exactly this name. */
export function checklistOf(reasons: readonly string[], site: SiteRecord | undefined) {
  const visits = Array.isArray(site?.SUPERVISIOR_VISIT_DONE) ? site.SUPERVISIOR_VISIT_DONE : [];
  return reasons.map((name) => {
    const done = visits.findLast((visit) => visit?.NAME === name);
    return {
      name,
      isDone: !!done,
      label: done ? `${name} - ${writeDate(done.VISIT_DATE_FROM, 'dd/MMM')}` : name,
    };
  });
}

export const siteCheckStep = (site: SiteRecord, day: string): SiteStep => ({
  activity: 'SITE_CHECK_CONFIRM_BY_SUPERVISOR',
  body: 'test',
  agent: 'site',
  sets: { TECH_SITE_CHECK_DATE: day, BOOK_KITCHEN_DATE: site.BOOK_KITCHEN_DATE },
  values: 'texts',
});
