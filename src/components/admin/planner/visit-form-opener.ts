import { inject } from '@angular/core';
import { PlannedVisits } from '@services/admin/planner/planned-visits';
import type { VisitKind } from '@services/admin/planner/visit-plan-record';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Toasts } from '@services/feedback/toasts';
import { Navigation } from '@services/navigation/navigation';
import { tapReader } from '@services/navigation/screen-hooks';

/** The names under which the details open the visit forms. */
export type VisitCaller =
  'BookkitchendetailPage' | 'DispatchDetailView' | 'InstallationdetailPage' | 'SiteclosureformPage';

/**
 * Gives a detail the function that opens the form for a visit to its site, with the user's planned visits:
 * `planVisit(site)` for a supervisor's visit, `planVisit(site, 'CARPENTER_VISIT')` for a carpenter's.
 */
export function visitFormOpener(
  fromPage: VisitCaller,
): (site: SiteRecord, kind?: VisitKind) => Promise<void> {
  const planned = inject(PlannedVisits);
  const navigation = inject(Navigation);
  const toasts = inject(Toasts);
  const forTap = tapReader();

  return async (site, kind = 'SITE_VISIT') => {
    const reading = planned.ofUser(kind, { loader: 'Please Wait while Loading...', limit: 0 });
    const siteVisitPlan = await forTap(reading).catch((failure: unknown) => toasts.showFailure(failure));
    if (!siteVisitPlan) return;
    const params = { param1: site, fromPage, passDateArray: [], siteVisitPlan, siteId: Number(site.SITE_ID) };
    await navigation.push(kind === 'SITE_VISIT' ? 'CreatesitevisitPage' : 'CreatecarpentervisitPage', params);
  };
}
