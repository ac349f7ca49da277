import { inject, Injectable } from '@angular/core';
import { answerOf, noneIfNotFound, rowsOf } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { list } from '../../requests/reader';
import { accepted, type ApiResponse, FOUND } from '../../requests/replies';
import { Writes } from '../../writes/writes';
import type { LeadInfo } from '../leads/lead';
import { concerns, LeadChanges } from '../leads/lead-changes';
import { lead } from '../leads/lead-reader';

/** Favourites are kept for each user and working dealer, whichever dealer the lead belongs to. */
interface Keeper {
  userId: string;
  agentCode: string;
}

@Injectable({ providedIn: 'root' })
export class Favourites {
  private readonly http = inject(HttpHelper);
  private readonly changes = inject(LeadChanges);
  private readonly writes = inject(Writes);

  /** Rejects when the request fails. */
  async of(keeper: Keeper): Promise<LeadInfo[]> {
    return rowsOf(lead)(await this.read(keeper));
  }

  /** Adds a lead to the favourites, or removes it from them. */
  mark({ userId, agentCode }: Keeper, { SITE_ID }: LeadInfo, FAVOURITES_TF: boolean): Promise<ApiResponse> {
    const record = { FAVOURITES_TF, SITE_ID, AGENT_CODE: agentCode, USER_ID: userId };
    const stored = (reply: ApiResponse) => {
      this.changes.stored({ SITE_ID, MY_FAVOURITES: Number(FAVOURITES_TF) });
      return reply;
    };
    return this.writes.write(SITE_ID, {
      kind: 'favourite',
      record,
      another: 'replaces',
      send: async (turn) =>
        stored(accepted(await this.http.putMethod(ApiEndpoints.addFavorite, record, turn))),
      find: async () => {
        const marked = await this.read({ userId, agentCode })
          .then(answerOf(list(lead)))
          .catch(noneIfNotFound);
        return marked.some((row) => concerns(row, record)) === FAVOURITES_TF ? stored(FOUND) : undefined;
      },
    });
  }

  private read(keeper: Keeper): Promise<ApiResponse> {
    return this.http.getMethod(ApiEndpoints.getFavourites(keeper));
  }
}
