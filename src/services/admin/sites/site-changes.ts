import { onLeadStored } from '../../records/lead-changes';
import type { SiteRecord } from './site-record';

/** What a step has stored on a site: its activity, and the members that it set. */
export type SiteChange = SiteRecord;

/** Hears of each update that `Sites` has stored, for as long as the calling component lives. */
export function onSiteStored(listener: (change: SiteChange) => unknown): void {
  onLeadStored((change) => listener(change as SiteChange));
}
