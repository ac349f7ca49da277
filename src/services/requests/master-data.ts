import { inject, Injectable, type WritableSignal } from '@angular/core';
import { answerOf, payloadOf } from './answers';
import { ApiEndpoints } from './api-endpoints';
import { HttpHelper } from './http-helper';
import { type Kind, id, list, needed, optional, record, text, valueIn, type ValueOf } from './reader';
import { confirmed, noneIfRefused } from './replies';

const row = record({ ID: optional(id), VALUE: needed(text) });

export type MasterRow = ValueOf<typeof row>;

/** A row of a drop-down list. Some lists name its text differently, as `LOST_REASON`, or hold only texts. */
export const masterRow: Kind<MasterRow> = {
  read(came) {
    if (typeof came !== 'object' || !came) return row.read({ VALUE: came });
    const named = Object.keys(came).find((name) => /(VALUE|NAME|REASON)$/i.test(name));
    return row.read('VALUE' in came || !named ? came : { ...came, VALUE: valueIn(came, named) });
  },
};

/** As `masterRow`, but reads only the text of the row. */
export const option: Kind<string> = { read: (came) => masterRow.read(came)?.VALUE };

/** The texts of a drop-down list. One that can't be read is empty, and has a `retry` that reads it again. */
export type Options<Row = string> = Row[] & { retry?: () => Promise<Options<Row>> };

/** Never rejects: after a failure the screen goes on, and `SelectComponent` offers to try again. */
export async function optionsFrom(read: () => Promise<MasterRow[]>): Promise<Options> {
  try {
    return (await read()).map((row) => row.VALUE);
  } catch (failure) {
    console.warn('A list of options could not be loaded', failure);
    return Object.assign([], { retry: () => optionsFrom(read) });
  }
}

/** Reads the lists that drop-downs offer. */
@Injectable({ providedIn: 'root' })
export class MasterData {
  private readonly http = inject(HttpHelper);

  masterList(category: string, subCategoryType?: string): Promise<MasterRow[]> {
    return this.masterListOf(masterRow, category, subCategoryType);
  }

  /** For the few lists whose rows hold more than a text. */
  masterListOf<Row>(row: Kind<Row>, category: string, subCategoryType?: string): Promise<Row[]> {
    return this.http
      .getMethod(ApiEndpoints.getDropDown(category, { subCategoryType }))
      .then(answerOf(list(row)))
      .catch(noneIfRefused);
  }

  options(category: string, subCategoryType?: string): Promise<Options> {
    return optionsFrom(() => this.masterList(category, subCategoryType));
  }

  /** The reasons for visiting a site. A refusal rejects too: without a reason, nobody could plan a visit. */
  async visitReasons(): Promise<string[]> {
    const reasons = answerOf(list(masterRow))(
      confirmed(await this.http.getMethod(ApiEndpoints.getVisitReason)),
    );
    return reasons.map(({ VALUE }) => VALUE);
  }

  /** The sources of a lead, which the lead-management service keeps. */
  leadSources({ needsSuccess = false } = {}): Promise<Options> {
    const request = { APP_NAME: 'ZIVAV', MASTER_NAME: 'LEAD_SOURCE_SYSTEM' };
    return optionsFrom(async () => {
      const reply = await this.http.postMethodLeadMgmt(request);
      if (needsSuccess && reply?.RESPONSE_MESSAGE !== 'SUCCESS')
        throw new Error('The lead sources were refused');
      return payloadOf(reply?.DATA, list(masterRow));
    });
  }

  /** Loads several lists by their category. A list that could not be read keeps its earlier options. */
  async fill(lists: Record<string, WritableSignal<string[]>>, subCategoryType?: string): Promise<void> {
    const fillOne = async ([category, list]: [string, WritableSignal<string[]>]) => {
      const options = await this.options(category, subCategoryType);
      if (!options.retry || !list().length) list.set(options);
    };
    await Promise.all(Object.entries(lists).map(fillOne));
  }
}
