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

/** A list of carpenters follows this: `followWrites(CARPENTERS, …)`. */
export const CARPENTERS = 'carpenters';

export const KNOWN_CARPENTER = 'Carpenter Detail Already Exist.';

export const hasId = (carpenter: CarpenterRecord, id: CarpenterId | undefined) =>
  String(carpenter.CARPENTER_ID) === String(id);

/** Reads the roster of carpenters and adds to it. For its lists, a refusal means that there are no rows. */
@Injectable({ providedIn: 'root' })
export class Carpenters {
  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);
  private readonly writes = inject(Writes);

  async select(filter: Partial<CarpenterQuery>): Promise<CarpenterRecord[]> {
    const query = { ...ANY_CARPENTER, ...filter };
    return rowsOf(carpenter)(await this.http.postMethod(ApiEndpoints.selectCarpenters, query));
  }

  /** Finds carpenters by name or number, also those who are not offered for a lead. */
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

  /** Finds the carpenter with this number, in any user's roster. Rejects when that fails. */
  async withNumber(CARPENTER_MOBILE: string): Promise<CarpenterRecord | undefined> {
    return (await this.require({ CARPENTER_MOBILE }))[0];
  }

  /**
   * Reads a carpenter again, with the visits that are booked with him by now. The list for the lead may not
   * have him, as not everybody who can be found is offered there. Then he is searched for.
   */
  async renewed(seen: CarpenterRecord, SITE_ID: string): Promise<CarpenterRecord> {
    const isHe = (other: CarpenterRecord) => hasId(other, seen.CARPENTER_ID);
    const offered = (await this.require({ SITE_ID })).find(isHe);
    return offered ?? (await this.found(seen.CARPENTER_MOBILE || seen.CARPENTER_NAME)).find(isHe) ?? seen;
  }

  /** Registers a carpenter, if his number is new. Gives his id, under which the ID proofs are stored. */
  add(added: NewCarpenter): Promise<CarpenterId> {
    const stored = () => this.withNumber(added.CARPENTER_MOBILE);
    return this.writes.write(CARPENTERS, {
      kind: `carpenter ${added.CARPENTER_MOBILE}`,
      entries: added,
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

  /** As `select`, but rejects when the service refuses, since a write rests on the answer. */
  private async require(filter: Partial<CarpenterQuery>): Promise<CarpenterRecord[]> {
    const query = { ...ANY_CARPENTER, ...filter };
    return answerOrNone(list(carpenter), this.http.postMethod(ApiEndpoints.selectCarpenters, query));
  }
}
