import { DestroyRef, inject, Injectable } from '@angular/core';
import { Writes } from '../../writes/writes';
import type { LeadInfo } from './lead';
import { leadPart } from './lead-reader';

/** What a write has stored on a lead. */
export type LeadChange = Partial<LeadInfo>;

/** What lists or counts leads follows this: `followWrites(() => LEADS, …)`. Any of them can join or leave a list. */
export const LEADS = 'leads';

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

/** Tells whatever shows a lead of each write to it, at the moment when that is stored. */
@Injectable({ providedIn: 'root' })
export class LeadChanges {
  private readonly writes = inject(Writes);

  readonly listeners = new Set<(change: LeadChange) => unknown>();

  stored(change: LeadChange): void {
    // An update sends members as they came, and the screens take these in.
    const sound = leadPart.read(change) ?? change;
    for (const listener of this.listeners) listener(sound);
    if (change.SITE_ID) this.writes.changed(change.SITE_ID);
    this.writes.changed(LEADS);
  }
}

/** Listens for as long as the calling component lives. */
export function onLeadStored(listener: (change: LeadChange) => unknown): void {
  const { listeners } = inject(LeadChanges);
  listeners.add(listener);
  inject(DestroyRef).onDestroy(() => listeners.delete(listener));
}
