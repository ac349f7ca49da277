import { inject } from '@angular/core';
import { Navigation, type ScreenTaking } from '../../navigation/navigation';
import { screenCloser } from '../../navigation/screen-hooks';
import { isSameSite, onSiteStored } from './site-changes';
import type { SiteRecord } from './site-record';

type DetailName = ScreenTaking<{ param1: SiteRecord }>;

/** The detail screens that sales people work with, by the stage of their sites. */
export const DETAIL_OF_STAGE = new Map<unknown, DetailName>([
  ['LEAD_CREATION', 'LeadcapturedetailPage'],
  ['SITE_VISIT', 'SitevisitdetailPage'],
  ['DESIGN', 'DesigndetailviewPage'],
  ['BOOK_KITCHEN', 'BookkitchendetailPage'],
  ['ORDER_LOG', 'ManufacturedetailPage'],
]);

/**
 * Gives the function with which the device's Back opens a detail anew. Once the site has left the detail's stage, it
 * goes to the screen below.
 */
export function detailReopener(site: () => SiteRecord): (detail: DetailName) => Promise<void> {
  const navigation = inject(Navigation);
  const close = screenCloser();
  let movedTo: string | null | undefined;
  onSiteStored((change) => isSameSite(change, site()) && (movedTo = change.CURRENT_STAGE ?? movedTo));
  return (detail) =>
    DETAIL_OF_STAGE.get(movedTo ?? site().CURRENT_STAGE) === detail
      ? navigation.openAnew(detail, { param1: site() })
      : close();
}
