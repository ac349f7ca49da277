import { DestroyRef, inject, Injectable } from '@angular/core';
import type { LeadInfo } from './lead';

/** What a write has stored on a lead. */
export type LeadChange = Partial<LeadInfo>;

const PLACE = ['CURRENT_STAGE', 'INSTALLATION_PHASE', 'OWNER_GROUP'] as const;

export const isLost = (lead: LeadChange) => lead.STATUS === 'LOST';

/** Some bodies carry the id as a number. */
export const concerns = (change: { SITE_ID?: unknown }, lead: { SITE_ID?: unknown }) =>
  String(change.SITE_ID) === String(lead.SITE_ID);

/** Whether the change takes the lead to another stage, phase or team, or out of the workflow. */
export function moves(change: LeadChange, lead: LeadInfo): boolean {
  return isLost(change) || PLACE.some((field) => !!change[field] && change[field] !== lead[field]);
}

/** Tells whatever shows a lead of each write to it, at the moment when that is stored. */
@Injectable({ providedIn: 'root' })
export class LeadChanges {
  readonly listeners = new Set<(change: LeadChange) => unknown>();

  stored(change: LeadChange): void {
    for (const listener of this.listeners) listener(change);
  }
}

/** Listens for as long as the calling component lives. */
export function onLeadStored(listener: (change: LeadChange) => unknown): void {
  const { listeners } = inject(LeadChanges);
  listeners.add(listener);
  inject(DestroyRef).onDestroy(() => listeners.delete(listener));
}
