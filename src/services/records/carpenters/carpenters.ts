import { inject, Injectable } from '@angular/core';
import { answerOf, rowsOf } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { id, needed } from '../../requests/reader';
import { UserService } from '../../session/user.service';
import {
  carpenter,
  type CarpenterId,
  type CarpenterQuery,
  type CarpenterRecord,
  type NewCarpenter,
} from './carpenter';

export const ANY_CARPENTER: CarpenterQuery = {
  CARPENTER_ADDRESS: '',
  CARPENTER_EMAIL: '',
  CARPENTER_ID: 0,
  CARPENTER_JOINING_DATE: '',
  CARPENTER_MOBILE: '',
  CARPENTER_NAME: '',
  CARPENTER_TYPE: '',
  CREATED_BY: '',
};

/** The roster of carpenters. To its reads, a refusal means no rows. */
@Injectable({ providedIn: 'root' })
export class Carpenters {
  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);

  async select(filter: Partial<CarpenterQuery>): Promise<CarpenterRecord[]> {
    const query = { ...ANY_CARPENTER, ...filter };
    return rowsOf(carpenter)(await this.http.postMethod(ApiEndpoints.selectCarpenters, query));
  }

  /** By name or number, beyond those on offer for a lead. */
  async search(searchValue: string): Promise<CarpenterRecord[]> {
    const path = ApiEndpoints.searchCarpenters({
      agentCode: this.user.DEALER_CODE(),
      userId: this.user.USERNAME(),
      searchValue,
    });
    return rowsOf(carpenter)(await this.http.getMethod(path));
  }

  /** Gives the new id, under which the proofs are filed. Rejects when there is none. */
  async add(added: NewCarpenter): Promise<CarpenterId> {
    return answerOf(needed(id))(await this.http.postMethod(ApiEndpoints.postCarpenter, added));
  }
}
