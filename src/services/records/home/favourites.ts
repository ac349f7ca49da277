import { inject, Injectable } from '@angular/core';
import { answerOrNone, rowsOf } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { list } from '../../requests/reader';
import { type ApiResponse } from '../../requests/replies';
import { Writes } from '../../writes/writes';
import type { LeadInfo } from '../leads/lead';
import { concerns } from '../leads/lead-changes';
import { lead } from '../leads/lead-reader';

/** Whose favourites they are. A user has a list for each working dealer, also with leads of other dealers. */
interface Keeper {
  userId: string;
  agentCode: string;
}

@Injectable({ providedIn: 'root' })
export class Favourites {
  private readonly http = inject(HttpHelper);
  private readonly writes = inject(Writes);

  /** Rejects when the request fails. */
  async of(keeper: Keeper): Promise<LeadInfo[]> {
    return rowsOf(lead)(await this.read(keeper));
  }

  /** Adds a lead to the favourites, or removes it from them. */
  mark({ userId, agentCode }: Keeper, { SITE_ID }: LeadInfo, FAVOURITES_TF: boolean): Promise<ApiResponse> {
    const record = { FAVOURITES_TF, SITE_ID, AGENT_CODE: agentCode, USER_ID: userId };
    return this.writes.write(SITE_ID, {
      kind: 'favourite',
      entries: record,
      another: 'replaces',
      send: (turn) => this.http.putMethod(ApiEndpoints.addFavorite, record, turn),
      find: async () => {
        const marked = await answerOrNone(list(lead), this.read({ userId, agentCode }));
        return marked.some((row) => concerns(row, record)) === FAVOURITES_TF;
      },
      outcome: () => ({ SITE_ID, MY_FAVOURITES: Number(FAVOURITES_TF) }),
    });
  }

  private read(keeper: Keeper): Promise<ApiResponse> {
    return this.http.getMethod(ApiEndpoints.getFavourites(keeper));
  }
}
