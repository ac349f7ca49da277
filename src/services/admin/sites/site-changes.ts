import { DestroyRef, inject } from '@angular/core';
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
