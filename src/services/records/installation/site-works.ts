import { inject, Injectable } from '@angular/core';
import { answerOf, answerOrNone } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import type { ApiResponse } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import { atThisTime } from '../../values/dates';
import type { LeadInfo } from '../leads/lead';
import { SingleRecords } from '../leads/single-records';
import { presenceOfWork, setSiteWorkDetails, type SiteWork, type SiteWorkItem, workItems } from './site-work';

@Injectable({ providedIn: 'root' })
export class SiteWorks {
  private readonly http = inject(HttpHelper);
  private readonly records = inject(SingleRecords);
  private readonly user = inject(UserService);

  /**
   * Reads which work is done and which is pending. Rejects also when the sequence can't be read: without it,
   * nothing would be pending.
   */
  async workOf(lead: LeadInfo): Promise<SiteWork> {
    const reads = [this.getSiteWorkMaster(lead), this.getSiteWorkDetails(lead)] as const;
    return setSiteWorkDetails(...(await Promise.all(reads)));
  }

  /** Reads the work that is done. Rejects when that fails: work that seems pending would be entered again. */
  getSiteWorkDetails(lead: LeadInfo): Promise<SiteWorkItem[]> {
    const request = this.http.postMethod(ApiEndpoints.getSiteWorkDetails, {
      WORK_ID: 0,
      SITE_ID: Number(lead.SITE_ID),
      POSITION_OF_WORK: 0,
      TYPE_OF_SITE: lead.PROJECT_TYPE,
      WORK_DONE: '',
      WORK_DATE: '',
      CREATED_BY: '',
      UPDATED_BY: '',
    });
    return answerOrNone(workItems, request);
  }

  /** Stores work as done. Rejects when some of it is done already, since each item is done only once. */
  save(lead: LeadInfo, items: SiteWorkItem[]): Promise<ApiResponse> {
    const record = {
      CREATED_BY: this.user.USERNAME(),
      SITE_ID: Number(lead.SITE_ID),
      WORK_DONE_LIST: items.map(({ POSITION_OF_WORK, WORK_DATE, WORK_DONE }) => ({
        POSITION_OF_WORK,
        TYPE_OF_SITE: lead.PROJECT_TYPE,
        WORK_DATE: atThisTime(WORK_DATE),
        WORK_DONE,
      })),
    };
    return this.records.add(lead, {
      kind: 'site work',
      entries: record,
      send: (turn) => this.http.postMethod(ApiEndpoints.createSiteWorkDetails, record, turn),
      ...presenceOfWork(items, () => this.getSiteWorkDetails(lead)),
    });
  }

  private getSiteWorkMaster({ PROJECT_TYPE: TYPE_OF_SITE }: LeadInfo): Promise<SiteWorkItem[]> {
    const query = { ID: 0, POSITION_OF_WORK: 0, TYPE_OF_SITE, WORK_DONE: '', CREATED_BY: '' };
    return this.http.postMethod(ApiEndpoints.getSiteWorkMaster, query).then(answerOf(workItems));
  }
}
