import { inject, Injectable } from '@angular/core';
import { answerOrNone } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { paramValueLists } from '../../requests/param-value';
import { list } from '../../requests/reader';
import { accepted, nonEmpty } from '../../requests/replies';
import { Writes } from '../../writes/writes';
import type { CommentRecord } from '../documents/comment';
import { Comments } from '../documents/comments';
import type { LeadInfo } from '../leads/lead';
import { type LeadField, prefilled } from '../leads/lead-form';
import { Leads } from '../leads/leads';
import { ANY_PLACE } from '../leads/place';
import {
  READINESS_EVIDENCE,
  isSameForm,
  mergeAnswers,
  type ReadinessForm,
  readinessForm,
  type ReadinessGroup,
  readinessMaster,
  type SiteReadinessRecord,
} from './site-readiness';

const EMPTY: ReadinessForm = { FORM_OPTIONS: [], REMARKS: '' };

/**
 * How a `Draft` reads and merges the form. Only these two members count: a stored form has more, such as the
 * time of its last save.
 */
export const READINESS: LeadField<ReadinessForm, never, ReadinessForm> = {
  ...prefilled(
    ({ FORM_OPTIONS, REMARKS }: ReadinessForm = EMPTY) => ({ FORM_OPTIONS, REMARKS }),
    mergeAnswers,
  ),
  same: isSameForm,
};

@Injectable({ providedIn: 'root' })
export class SiteReadinessForms {
  private readonly http = inject(HttpHelper);
  private readonly comments = inject(Comments);
  private readonly leads = inject(Leads);
  private readonly writes = inject(Writes);

  /** Reads the site's saved form, if any. Rejects when that fails, since a new form would replace it. */
  async checkSiteReadiness(SITE_ID: string, AGENT_CODE: string): Promise<ReadinessForm | undefined> {
    const query = { AGENT_CODE, ...paramValueLists({ SITE_ID }) };
    const reply = this.http.postMethod(ApiEndpoints.getSiteRediness, query);
    return (await answerOrNone(list(readinessForm), reply))[0];
  }

  /** Reads the questions for a project type. Gives nothing when the master data has none for any type. */
  async checkSiteReadyMaster(PROJECT_TYPE: string): Promise<ReadinessGroup[] | undefined> {
    const query = { PROJECT_TYPE, MANDATORY_YES: '', MANDATORY_FIELD: '' };
    const reply = this.http.postMethod(ApiEndpoints.getSiteReadyMaster, query);
    const master = await answerOrNone(list(readinessMaster), reply);
    const own = master.find((row) => row.PROJECT_TYPE.toLowerCase() === PROJECT_TYPE.toLowerCase());
    return master.length ? (own?.FORM_OPTIONS ?? []) : undefined;
  }

  evidence(BLOCK_ID: string, projectType: string): Promise<CommentRecord[]> {
    const COMMENT_TITLE = READINESS_EVIDENCE.title;
    return this.comments.findComments({ BLOCK_ID, COMMENT_TITLE, COMMENT_BODY: projectType });
  }

  /**
   * Stores the site's form. `recordOf` makes it from the form that is stored by then, which keeps a
   * colleague's answers.
   */
  save(
    lead: LeadInfo,
    recordOf: (stored?: ReadinessForm) => SiteReadinessRecord,
  ): Promise<SiteReadinessRecord> {
    const stored = () => this.checkSiteReadiness(lead.SITE_ID, lead.AGENT_CODE);
    return this.writes.write(lead.SITE_ID, {
      kind: 'readiness form',
      entries: recordOf(),
      another: 'replaces',
      before: async () => {
        const [now] = await Promise.all([stored(), this.leads.stillWhere(lead, ANY_PLACE)]);
        return recordOf(now);
      },
      send: async (turn, merged) => {
        accepted(nonEmpty(await this.http.postMethod(ApiEndpoints.postSiteReadiness, merged, turn)));
        return merged;
      },
      find: async () => {
        const now = await stored();
        // A colleague may have changed other answers since.
        const record = recordOf(now);
        return now && isSameForm(now, record) ? record : undefined;
      },
    });
  }
}
