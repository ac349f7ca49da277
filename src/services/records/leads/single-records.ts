import { inject, Injectable } from '@angular/core';
import { type ApiResponse, RECORDED_MEANWHILE, refusal } from '../../requests/replies';
import type { Turn } from '../../requests/write-path';
import { Writes } from '../../writes/writes';
import type { LeadInfo } from './lead';
import { Leads } from './leads';

interface SingleRecord<Stored> {
  kind: string;
  record: unknown;
  /** Reads what the lead has of this kind. */
  stored: () => Promise<Stored | undefined>;
  send: (turn: Turn) => Promise<ApiResponse>;
  /** Whether what is stored after a write without an answer is what was sent. Absent where that can't be told. */
  isOurs?: (stored: Stored) => boolean;
}

/** Stores what a lead has only once, such as its delivery: not if there is one by then, whoever has recorded it. */
@Injectable({ providedIn: 'root' })
export class SingleRecords {
  private readonly leads = inject(Leads);
  private readonly writes = inject(Writes);

  /** Rejects with `RECORDED_MEANWHILE` when there is one, and when the lead is no longer where it was `seen`. */
  add<Stored>(
    seen: LeadInfo,
    { kind, record, stored, send, isOurs }: SingleRecord<Stored>,
  ): Promise<ApiResponse> {
    return this.writes.write(seen.SITE_ID, {
      kind,
      record,
      before: async () => {
        await this.leads.stillWhere(seen);
        if ((await stored()) === undefined) return;
        this.writes.changed(seen.SITE_ID);
        throw refusal(RECORDED_MEANWHILE);
      },
      send,
      find:
        isOurs &&
        (async () => {
          const found = await stored();
          return found !== undefined && isOurs(found) ? { SUCCESS: 1, USER_DATA: undefined } : undefined;
        }),
    });
  }
}
