import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { type ApiResponse, noneIfRefused } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import type { CommentRecord } from '../documents/comment';
import { Comments } from '../documents/comments';
import type { LeadInfo } from '../leads/lead';
import { QUERY_KIND, type QueryStatusUpdate } from './query';

interface NewQuery {
  text: string;
  /** The designation that must answer. */
  to: string;
  links?: string[];
  /** The author's code: the signed-in user's id unless given. */
  by?: string;
  notificationId?: string | number;
}

/** Reads and stores a lead's queries. `<app-query-thread>` shows them, and a `QueryRaiser` raises one. */
@Injectable({ providedIn: 'root' })
export class Queries {
  private readonly http = inject(HttpHelper);
  private readonly comments = inject(Comments);
  private readonly user = inject(UserService);

  /**
   * Reads the questions to other teams and their answers, oldest first. Those of the administrator build name
   * no author.
   */
  getQueryList(BLOCK_ID: string): Promise<CommentRecord[]> {
    const filter = { BLOCK_ID, PAGE_TITLE: QUERY_KIND.PAGE_TITLE };
    return this.comments.findComments(filter).catch(noneIfRefused);
  }

  /** Marks all of the lead's queries read. It never rejects, but says whether the request got through. */
  async updateQueryStatus(BLOCK_ID: string): Promise<boolean> {
    const { appName: APP_ID, appVersion: APP_VERSION } = ApiEndpoints;
    const update: QueryStatusUpdate = {
      COMMENT_DETAILS: { APP_ID, APP_VERSION, BLOCK_ID, ...QUERY_KIND, QUERY_STATUS: 'Read' },
    };
    try {
      await this.http.postMethodFrontLine(ApiEndpoints.updateQueryStatus, update);
      return true;
    } catch {
      console.warn('The queries could not be marked read');
      return false;
    }
  }

  /**
   * Stores a query. Rejects when it is refused and, for one that precedes its hand-over, when the lead is no
   * longer where it was `seen`.
   */
  addComment(lead: LeadInfo, query: NewQuery, seen?: LeadInfo): Promise<ApiResponse> {
    const { text, to, links, by = this.user.USERNAME(), notificationId } = query;
    const comment = this.comments.newComment(lead, {
      title: QUERY_KIND.COMMENT_TITLE,
      page: QUERY_KIND.PAGE_TITLE,
      body: text.trim(),
      links,
      by,
      tags: ['#QUERIES'],
      more: {
        PEOPLE_TAG: [by, lead.CUST_ID, lead.CUSTOMER_NAME],
        QUERY_STATUS: 'New',
        NOTIFICATION_ID: notificationId,
        NOTIFICATION_SENT_TO_DESIGNATION: to,
      },
    });
    return this.comments.add(comment, { kind: 'query', seen });
  }
}
