import { inject, Injectable } from '@angular/core';
import { type ApiResponse, FOUND, RECORDED_MEANWHILE, refusal } from '../../requests/replies';
import { type Write, Writes } from '../../writes/writes';
import type { LeadInfo } from './lead';
import { Leads } from './leads';

interface Presence<Stored> {
  /** Reads what the lead has of this kind. */
  stored: () => Promise<Stored | undefined>;
  /** Whether what is stored after a write without an answer is what was sent. Absent where that can't be told. */
  isOurs?: (stored: Stored) => boolean;
}

type SingleRecord<Stored> = Pick<Write<ApiResponse, void>, 'kind' | 'record' | 'send'> & Presence<Stored>;

/** Stores what a lead has only once, such as its delivery: not if there is one by then, whoever has recorded it. */
@Injectable({ providedIn: 'root' })
export class SingleRecords {
  private readonly leads = inject(Leads);
  private readonly writes = inject(Writes);

  /** Rejects with `RECORDED_MEANWHILE` when there is one, and when the lead is no longer where it was `seen`. */
  add<Stored>(
    seen: LeadInfo,
    { kind, record, send, ...presence }: SingleRecord<Stored>,
  ): Promise<ApiResponse> {
    return this.writes.write(seen.SITE_ID, { kind, record, send, ...this.checks(seen, presence) });
  }

  /** The same for a write that another service makes. */
  checks<Stored>(seen: LeadInfo, { stored, isOurs }: Presence<Stored>) {
    const before = async () => {
      await this.leads.stillWhere(seen);
      if ((await stored()) === undefined) return;
      this.writes.changed(seen.SITE_ID);
      throw refusal(RECORDED_MEANWHILE);
    };
    if (!isOurs) return { before };
    const find = async () => {
      const found = await stored();
      return found !== undefined && isOurs(found) ? FOUND : undefined;
    };
    return { before, find };
  }
}
