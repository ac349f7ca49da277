import { inject, Injectable } from '@angular/core';
import type { ApiResponse } from '../../requests/replies';
import { Changes } from '../../writes/changes';
import { onlyOne, type Presence } from '../../writes/only-one';
import { type Write, Writes } from '../../writes/writes';
import type { LeadInfo } from './lead';
import { Leads, type SeenLead } from './leads';
import { ANY_PLACE, type RestsOn } from './place';

type SingleRecord<Stored> = Pick<Write<ApiResponse, void>, 'kind' | 'entries' | 'send'> &
  Presence<Stored> & { restsOn?: RestsOn };

/**
 * Stores records that a lead has only once, such as its delivery. If somebody has stored one meanwhile, the
 * write is turned down.
 */
@Injectable({ providedIn: 'root' })
export class SingleRecords {
  private readonly leads = inject(Leads);
  private readonly writes = inject(Writes);
  private readonly changes = inject(Changes);

  /**
   * Stores a record. Rejects with `RECORDED_MEANWHILE` when there is one already, and also when what it
   * `restsOn` is no longer as the user has `seen` it.
   */
  add<Stored>(
    seen: LeadInfo,
    { kind, entries, send, restsOn, ...presence }: SingleRecord<Stored>,
  ): Promise<ApiResponse> {
    return this.writes.write(seen.SITE_ID, { kind, entries, send, ...this.checks(seen, presence, restsOn) });
  }

  /** The same checks, for a write that another service sends. */
  checks<Stored>(seen: SeenLead, presence: Presence<Stored>, restsOn = ANY_PLACE) {
    return onlyOne(this.changes, seen.SITE_ID, () => this.leads.stillWhere(seen, restsOn), presence);
  }
}
