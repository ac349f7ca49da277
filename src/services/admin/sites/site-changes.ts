import { DestroyRef, inject } from '@angular/core';
import { screenCloser, screenShowing } from '../../navigation/screen-hooks';
import { concerns, LeadChanges, onLeadStored } from '../../records/leads/lead-changes';
import type { SiteRecord } from './site-record';

/** What a step has stored on a site: its activity, and the members that it set. */
export type SiteChange = SiteRecord;

/** Hears of each update that `Sites` has stored, for as long as the calling component lives. */
export function onSiteStored(listener: (change: SiteChange) => unknown): void {
  onLeadStored((change) => listener(change as SiteChange));
}

/** A copy of a site with a change taken in. The lost update reads two dates from their companions, so those follow. */
export const afterStep = (site: SiteRecord, change: SiteChange): SiteRecord => ({
  ...site,
  ...change,
  SITE_ID: site.SITE_ID,
  SCHEDULED_DATE_FORMATED: change.SCHEDULED_DATE ?? site.SCHEDULED_DATE_FORMATED,
  FOLLOWUP_DATE_FORMATED: change.FOLLOWUP_DATE ?? site.FOLLOWUP_DATE_FORMATED,
  EXPECTED_CLOSURE_DATE_FORMATTED: change.EXPECTED_CLOSURE_DATE ?? site.EXPECTED_CLOSURE_DATE_FORMATTED,
});

export const isSameSite: (one: SiteRecord, other: SiteRecord) => boolean = concerns;

/**
 * Takes the caller's screen off the stack as soon as one of these activities is stored on its site, also when that
 * reply comes late: what the screen asks for has been decided.
 */
export function closeOnceStored(site: () => SiteRecord, activities: string[], stays = () => false): void {
  const close = screenCloser();
  onSiteStored(({ SITE_ID, LAST_UPDATE_ACTIVITY }) => {
    if (SITE_ID === site().SITE_ID && activities.includes(LAST_UPDATE_ACTIVITY ?? '') && !stays())
      void close();
  });
}

/** Whether a later copy of a site is in another stage, or has been lost since. */
export const hasLeftStage = (before: SiteRecord, after: SiteRecord) =>
  after.CURRENT_STAGE !== before.CURRENT_STAGE || (after.STATUS === 'LOST' && before.STATUS !== 'LOST');

export const MOVED_ON = "This site has moved on and can't be changed here.";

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
