import { inject, Injectable } from '@angular/core';
import { answerOf, answerOrNone, rowsOf } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { id, list, needed } from '../../requests/reader';
import { noneIfRefused, refusal } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import { Writes } from '../../writes/writes';
import {
  ANY_CARPENTER,
  carpenter,
  type CarpenterId,
  type CarpenterQuery,
  type CarpenterRecord,
  type NewCarpenter,
} from './carpenter';

/** What shows the roster follows this. */
export const CARPENTERS = 'carpenters';

export const KNOWN_CARPENTER = 'Carpenter Detail Already Exist.';

export const hasId = (carpenter: CarpenterRecord, id: CarpenterId | undefined) =>
  String(carpenter.CARPENTER_ID) === String(id);

/** The roster of carpenters. To its lists, a refusal means no rows. */
@Injectable({ providedIn: 'root' })
export class Carpenters {
  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);
  private readonly writes = inject(Writes);

  async select(filter: Partial<CarpenterQuery>): Promise<CarpenterRecord[]> {
    const query = { ...ANY_CARPENTER, ...filter };
    return rowsOf(carpenter)(await this.http.postMethod(ApiEndpoints.selectCarpenters, query));
  }

  /** By name or number, beyond those on offer for a lead. */
  search(searchValue: string): Promise<CarpenterRecord[]> {
    return this.found(searchValue).catch(noneIfRefused);
  }

  private found(searchValue: string): Promise<CarpenterRecord[]> {
    const path = ApiEndpoints.searchCarpenters({
      agentCode: this.user.DEALER_CODE(),
      userId: this.user.USERNAME(),
      searchValue,
    });
    return answerOrNone(list(carpenter), this.http.getMethod(path));
  }

  /** Whoever has this number, in whichever roster. Rejects when that can't be told. */
  async withNumber(CARPENTER_MOBILE: string): Promise<CarpenterRecord | undefined> {
    return (await this.require({ CARPENTER_MOBILE }))[0];
  }

  /** A carpenter with his visits by now, for a plan for this lead. Not all that a search finds are on offer for it. */
  async renewed(seen: CarpenterRecord, SITE_ID: string): Promise<CarpenterRecord> {
    const isHe = (other: CarpenterRecord) => hasId(other, seen.CARPENTER_ID);
    const offered = (await this.require({ SITE_ID })).find(isHe);
    return offered ?? (await this.found(seen.CARPENTER_MOBILE || seen.CARPENTER_NAME)).find(isHe) ?? seen;
  }

  /** Gives the new id, under which the proofs are filed. A number belongs to one carpenter. */
  add(added: NewCarpenter): Promise<CarpenterId> {
    const stored = () => this.withNumber(added.CARPENTER_MOBILE);
    return this.writes.write(CARPENTERS, {
      kind: `carpenter ${added.CARPENTER_MOBILE}`,
      record: added,
      before: async () => {
        if (await stored()) throw refusal(KNOWN_CARPENTER);
      },
      send: async (turn) =>
        answerOf(needed(id))(await this.http.postMethod(ApiEndpoints.postCarpenter, added, turn)),
      find: async () => {
        const found = await stored();
        return found?.CREATED_BY === added.CREATED_BY ? found.CARPENTER_ID : undefined;
      },
    });
  }

  /** What a write rests on. */
  private async require(filter: Partial<CarpenterQuery>): Promise<CarpenterRecord[]> {
    const query = { ...ANY_CARPENTER, ...filter };
    return answerOrNone(list(carpenter), this.http.postMethod(ApiEndpoints.selectCarpenters, query));
  }
}
