import { inject } from '@angular/core';
import { PlannedVisits } from '@services/admin/planner/planned-visits';
import { Toasts } from '@services/feedback/toasts';
import { Navigation } from '@services/navigation/navigation';
import { screenShowing } from '@services/navigation/screen-hooks';
/**
 * Gives a detail screen the function that looks up the user's planned visits and then opens the form for a visit to
 * its site: `planVisit(site)` for a supervisor's, `planVisit(site, 'CARPENTER_VISIT')` for a carpenter's.
 */
export function visitFormOpener(fromPage) {
    const planned = inject(PlannedVisits);
    const navigation = inject(Navigation);
    const toasts = inject(Toasts);
    const isShowing = screenShowing();
    return async (site, kind = 'SITE_VISIT') => {
        const siteVisitPlan = await planned
            .ofUser(kind, { loader: 'Please Wait while Loading...', limit: 0 })
            .catch((failure) => toasts.showFailure(failure));
        if (!siteVisitPlan || !isShowing())
            return;
        const params = { param1: site, fromPage, passDateArray: [], siteVisitPlan, siteId: Number(site.SITE_ID) };
        await navigation.push(kind === 'SITE_VISIT' ? 'CreatesitevisitPage' : 'CreatecarpentervisitPage', params);
    };
}
