import { DestroyRef, inject } from '@angular/core';
import { screenShowing } from '../../navigation/screen-hooks';
import { LeadChanges, onLeadStored } from '../../records/lead-changes';
import type { SiteRecord } from './site-record';

/** What a step has stored on a site: its activity, and the members that it set. */
export type SiteChange = SiteRecord;

/** Hears of each update that `Sites` has stored, for as long as the calling component lives. */
export function onSiteStored(listener: (change: SiteChange) => unknown): void {
  onLeadStored((change) => listener(change as SiteChange));
}

/**
 * Gives the function to call once something has been filed under a site, such as a form or a picture. A detail reads
 * those on entry, which is too early for a reply that comes after the caller's screen was left: it then reads anew.
 */
export function lateFilingTeller(): (SITE_ID: string) => void {
  const screen = inject(DestroyRef);
  const changes = inject(LeadChanges);
  return (SITE_ID) => void (screen.destroyed && changes.stored({ SITE_ID }));
}

/** Hears of such a filing under the site, for a screen other than its detail, and only while that is showing. */
export function onLateFiling(siteId: () => unknown, listener: () => unknown): void {
  const isShowing = screenShowing();
  onSiteStored(({ SITE_ID, LAST_UPDATE_ACTIVITY }) => {
    if (!LAST_UPDATE_ACTIVITY && isShowing() && String(SITE_ID) === String(siteId())) listener();
  });
}
