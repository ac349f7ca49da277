import { concerns, onLeadStored } from '../../records/leads/lead-changes';
import type { SiteRecord } from './site-record';

/**
 * Calls the `listener` after each stored update of the site, with the update's activity and the members that
 * it has set. This ends with the calling component.
 */
export function onSiteStored(site: () => SiteRecord, listener: (change: SiteRecord) => unknown): void {
  onLeadStored((change) => concerns(change, site()) && listener(change as SiteRecord));
}

/** Whether a later copy of a site is in another stage, or has been lost since. */
export const hasLeftStage = (before: SiteRecord, after: SiteRecord) =>
  after.CURRENT_STAGE !== before.CURRENT_STAGE || (after.STATUS === 'LOST' && before.STATUS !== 'LOST');

/** Whether a change hands a site over, or takes it out of its stage. */
export const takesAway = (change: SiteRecord, site: SiteRecord) =>
  'OWNER_GROUP' in change || hasLeftStage(site, { ...site, ...change });

export const MOVED_ON_NOTICE = "This site has moved on and can't be changed here.";
