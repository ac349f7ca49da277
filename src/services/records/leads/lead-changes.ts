import { follow, LEADS } from '../../writes/changes';
import type { LeadInfo } from './lead';
import { leadPart } from './lead-reader';

/** The members that a write has stored on a lead. */
export type LeadChange = Partial<LeadInfo>;

/** The members that tell where a lead is, and who has it. */
const PLACE = ['CURRENT_STAGE', 'INSTALLATION_PHASE', 'OWNER_GROUP'] as const;

export const isLost = (lead: { STATUS?: unknown }) => lead.STATUS === 'LOST';

/** Whether a change is about this lead. Some requests send the id as a number. */
export const concerns = (change: { SITE_ID?: unknown }, lead: { SITE_ID?: unknown }) =>
  String(change.SITE_ID) === String(lead.SITE_ID);

/** Whether the change takes the lead to another stage, phase or team, or out of the workflow. */
export function moves(change: LeadChange, lead: LeadInfo): boolean {
  return isLost(change) || PLACE.some((field) => !!change[field] && change[field] !== lead[field]);
}

/** Tells the listener what each write has changed on a lead, for as long as the calling component lives. */
export function onLeadStored(listener: (change: LeadChange) => unknown): void {
  // Updates hold the members as the service spells them, but screens need them as the reader gives them.
  follow({ about: () => LEADS, takeIn: (outcome) => listener(leadPart.read(outcome) ?? outcome) });
}
