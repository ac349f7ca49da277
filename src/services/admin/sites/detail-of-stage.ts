import { inject } from '@angular/core';
import { Navigation, type ScreenTaking } from '../../navigation/navigation';
import { screenShowing } from '../../navigation/screen-hooks';
import { hasLeftStage } from './site-changes';
import type { SiteRecord } from './site-record';
import { Sites } from './sites';

type DetailName = ScreenTaking<{ param1: SiteRecord }>;

/** The detail screens that sales people work with, by the stage of their sites. */
export const DETAIL_OF_STAGE = new Map<unknown, DetailName>([
  ['LEAD_CREATION', 'LeadcapturedetailPage'],
  ['SITE_VISIT', 'SitevisitdetailPage'],
  ['DESIGN', 'DesigndetailviewPage'],
  ['BOOK_KITCHEN', 'BookkitchendetailPage'],
  ['ORDER_LOG', 'ManufacturedetailPage'],
]);

/** How long Back waits for the site to be read, in milliseconds. */
const PATIENCE = 1000;

/**
 * Gives the function with which the device's Back opens a site's detail again. If the site has left the
 * detail's stage, perhaps by a colleague's step, Back skips that detail. If the site can't be read in time,
 * Back opens the screen below.
 */
export function detailReopener(site: () => SiteRecord): (detail: DetailName) => Promise<void> {
  const navigation = inject(Navigation);
  const sites = inject(Sites);
  const isShowing = screenShowing();
  return async (detail) => {
    const param1 = site();
    if (DETAIL_OF_STAGE.get(param1.CURRENT_STAGE) !== detail) return navigation.popPast(detail);

    const late = new Promise<undefined>((resolve) => setTimeout(resolve, PATIENCE));
    const now = await Promise.race([sites.reload(param1).catch(() => undefined), late]);
    if (!isShowing() || navigation.isOpening) return;
    if (!now) await navigation.pop();
    else if (hasLeftStage(param1, now)) await navigation.popPast(detail);
    else await navigation.openAnew(detail, { param1 });
  };
}
