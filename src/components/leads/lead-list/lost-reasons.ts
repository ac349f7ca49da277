import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { payloadOf } from '@services/requests/answers';
import { MasterData, masterRow, optionsFrom } from '@services/requests/master-data';
import { list } from '@services/requests/reader';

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
        : payloadOf((await this.http.getMethod(ApiEndpoints.lostLeadDropDown))?.data, list(masterRow)),
    );
    if (!reasons.retry || !this.dropdownList.length) this.dropdownList = reasons;
  }
}
