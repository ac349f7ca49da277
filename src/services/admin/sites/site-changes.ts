import { concerns, onLeadStored } from '../../records/leads/lead-changes';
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

/** Whether a later copy of a site is in another stage, or has been lost since. */
export const hasLeftStage = (before: SiteRecord, after: SiteRecord) =>
  after.CURRENT_STAGE !== before.CURRENT_STAGE || (after.STATUS === 'LOST' && before.STATUS !== 'LOST');

/** Whether a change hands a site over, or takes it out of its stage. */
export const takesAway = (change: SiteChange, site: SiteRecord) =>
  'OWNER_GROUP' in change || hasLeftStage(site, afterStep(site, change));

export const MOVED_ON_NOTICE = "This site has moved on and can't be changed here.";
