import { inject } from '@angular/core';
import { PlannedVisits } from '@services/admin/planner/planned-visits';
import type { VisitKind } from '@services/admin/planner/visit-plan-record';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Toasts } from '@services/feedback/toasts';
import { Navigation } from '@services/navigation/navigation';
import { screenShowing } from '@services/navigation/screen-hooks';

/** The names under which the details open the visit forms. */
export type VisitCaller =
  'BookkitchendetailPage' | 'DispatchDetailView' | 'InstallationdetailPage' | 'SiteclosureformPage';

/**
 * Gives a detail screen the function that looks up the user's planned visits and then opens the form for a visit to
 * its site: `planVisit(site)` for a supervisor's, `planVisit(site, 'CARPENTER_VISIT')` for a carpenter's.
 */
export function visitFormOpener(
  fromPage: VisitCaller,
): (site: SiteRecord, kind?: VisitKind) => Promise<void> {
  const planned = inject(PlannedVisits);
  const navigation = inject(Navigation);
  const toasts = inject(Toasts);
  const isShowing = screenShowing();

  return async (site, kind = 'SITE_VISIT') => {
    const siteVisitPlan = await planned
      .ofUser(kind, { loader: 'Please Wait while Loading...', limit: 0 })
      .catch((failure: unknown) => toasts.showFailure(failure));
    if (!siteVisitPlan || !isShowing()) return;
    const params = { param1: site, fromPage, passDateArray: [], siteVisitPlan, siteId: Number(site.SITE_ID) };
    await navigation.push(kind === 'SITE_VISIT' ? 'CreatesitevisitPage' : 'CreatecarpentervisitPage', params);
  };
}
