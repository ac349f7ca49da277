import { follow, LEADS } from '../../writes/changes';
import type { LeadInfo } from './lead';
import { leadPart } from './lead-reader';

/** What a write has stored on a lead. */
export type LeadChange = Partial<LeadInfo>;

/** Where a lead stands, and with whom. */
const PLACE = ['CURRENT_STAGE', 'INSTALLATION_PHASE', 'OWNER_GROUP'] as const;

export const isLost = (lead: { STATUS?: unknown }) => lead.STATUS === 'LOST';

/** Some bodies carry the id as a number. */
export const concerns = (change: { SITE_ID?: unknown }, lead: { SITE_ID?: unknown }) =>
  String(change.SITE_ID) === String(lead.SITE_ID);

/** Whether the change takes the lead to another stage, phase or team, or out of the workflow. */
export function moves(change: LeadChange, lead: LeadInfo): boolean {
  return isLost(change) || PLACE.some((field) => !!change[field] && change[field] !== lead[field]);
}

/** Hears at once what each write has left on a lead, for as long as the calling component lives. */
export function onLeadStored(listener: (change: LeadChange) => unknown): void {
  // An update sends members as they came, and the screens take these in.
  follow({ about: () => LEADS, takeIn: (left) => listener(leadPart.read(left) ?? left) });
}
