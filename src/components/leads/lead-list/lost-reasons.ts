import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { MasterData, type MasterRow, optionsFrom } from '@services/requests/master-data';

/** The reasons that the move-to-lost modal offers. Each list that can lose a lead provides its own. */
@Injectable()
export class LostReasons {
  private readonly http = inject(HttpHelper);
  private readonly masterData = inject(MasterData);

  dropdownList: string[] = [];

  /** After a failure the reasons loaded before stay. */
  async getLostLeadDropDown({ forRm = false } = {}): Promise<void> {
    const reasons = await optionsFrom(async () =>
      forRm
        ? this.masterData.masterList('RM_LOST_REASON')
        : ((await this.http.getMethod<unknown, { data?: MasterRow[] }>(ApiEndpoints.lostLeadDropDown)).data ??
          []),
    );
    if (!reasons.retry || !this.dropdownList.length) this.dropdownList = reasons;
  }
}
