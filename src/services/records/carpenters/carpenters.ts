import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { accepted, type ApiResponse, rows } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import type { CarpenterId, CarpenterQuery, CarpenterRecord, NewCarpenter } from './carpenter';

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

const text = (value: string | number | null | undefined) => String(value ?? '');
const list = <Row>(value: Row[] | undefined) => (Array.isArray(value) ? value.filter(Boolean) : []);

/** Rows of the administrator build can lack their names and their lists. */
export function soundCarpenter(row: CarpenterRecord): CarpenterRecord {
  return {
    ...row,
    CARPENTER_NAME: text(row.CARPENTER_NAME),
    CARPENTER_MOBILE: text(row.CARPENTER_MOBILE),
    CARPENTER_ADDRESS: text(row.CARPENTER_ADDRESS),
    CARPENTER_EMAIL: text(row.CARPENTER_EMAIL),
    CARPENTER_TYPE: text(row.CARPENTER_TYPE),
    HELPER_ASSIGNED: list(row.HELPER_ASSIGNED).map((helper) => ({
      ...helper,
      HELPER_NAME: text(helper.HELPER_NAME),
      HELPER_MOBILE: text(helper.HELPER_MOBILE),
      HELPER_IMAGE: list(helper.HELPER_IMAGE),
    })),
    CARPENTER_VISIT_DONE: list(row.CARPENTER_VISIT_DONE).map((visit) => ({
      ...visit,
      SITE_ID: text(visit.SITE_ID),
      SUPERVISOR_ID: text(visit.SUPERVISOR_ID),
      VISIT_DATE_FROM: text(visit.VISIT_DATE_FROM).slice(0, 10),
      NAME: text(visit.NAME),
      HELPER_ASSIGNED: text(visit.HELPER_ASSIGNED),
    })),
  };
}

/** The roster of carpenters. To its reads, a refusal means no rows. */
@Injectable({ providedIn: 'root' })
export class Carpenters {
  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);

  async select(filter: Partial<CarpenterQuery>): Promise<CarpenterRecord[]> {
    const query = { ...ANY_CARPENTER, ...filter };
    const reply = await this.http.postMethod<CarpenterRecord[]>(ApiEndpoints.selectCarpenters, query);
    return rows(reply).map(soundCarpenter);
  }

  /** By name or number, beyond those on offer for a lead. */
  async search(searchValue: string): Promise<CarpenterRecord[]> {
    const path = ApiEndpoints.searchCarpenters({
      agentCode: this.user.DEALER_CODE(),
      userId: this.user.USERNAME(),
      searchValue,
    });
    return rows(await this.http.getMethod<CarpenterRecord[]>(path)).map(soundCarpenter);
  }

  /** The reply holds the new id. Rejects when it is refused. */
  async add(carpenter: NewCarpenter): Promise<ApiResponse<CarpenterId>> {
    return accepted(await this.http.postMethod<CarpenterId>(ApiEndpoints.postCarpenter, carpenter));
  }
}
