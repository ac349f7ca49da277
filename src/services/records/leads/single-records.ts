import { inject, Injectable } from '@angular/core';
import type { ApiResponse } from '../../requests/replies';
import { Changes } from '../../writes/changes';
import { onlyOne, type Presence } from '../../writes/only-one';
import { type Write, Writes } from '../../writes/writes';
import type { LeadInfo } from './lead';
import { Leads, type SeenLead } from './leads';
import type { RestsOn } from './place';

type SingleRecord<Stored> = Pick<Write<ApiResponse, void>, 'kind' | 'record' | 'send'> &
  Presence<Stored> & { restsOn?: RestsOn };

/** Stores what a lead has only once, such as its delivery: not if there is one by then, whoever has recorded it. */
@Injectable({ providedIn: 'root' })
export class SingleRecords {
  private readonly leads = inject(Leads);
  private readonly writes = inject(Writes);
  private readonly changes = inject(Changes);

  /** Rejects with `RECORDED_MEANWHILE` when there is one, and when what it `restsOn` is no longer as it was `seen`. */
  add<Stored>(
    seen: LeadInfo,
    { kind, record, send, restsOn, ...presence }: SingleRecord<Stored>,
  ): Promise<ApiResponse> {
    return this.writes.write(seen.SITE_ID, { kind, record, send, ...this.checks(seen, presence, restsOn) });
  }

  /** The same for a write that another service makes. */
  checks<Stored>(seen: SeenLead, presence: Presence<Stored>, restsOn: RestsOn = []) {
    return onlyOne(this.changes, seen.SITE_ID, () => this.leads.stillWhere(seen, restsOn), presence);
  }
}
