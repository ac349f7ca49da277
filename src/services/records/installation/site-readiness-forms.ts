import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { paramValueLists } from '../../requests/param-value';
import { accepted, noneIfRefused, rows } from '../../requests/replies';
import type { CommentRecord } from '../documents/comment';
import { Comments } from '../documents/comments';
import type { LeadInfo } from '../leads/lead';
import { Leads } from '../leads/leads';
import { Writes } from '../../writes/writes';
import {
  mergeAnswers,
  READINESS_EVIDENCE,
  isSameForm,
  type ReadinessForm,
  type ReadinessGroup,
  type SiteReadinessRecord,
  soundGroups,
} from './site-readiness';

type MasterRow = Pick<SiteReadinessRecord, 'PROJECT_TYPE' | 'FORM_OPTIONS'>;

@Injectable({ providedIn: 'root' })
export class SiteReadinessForms {
  private readonly http = inject(HttpHelper);
  private readonly comments = inject(Comments);
  private readonly leads = inject(Leads);
  private readonly writes = inject(Writes);

  /** The site's saved form, if it has one. A refusal rejects: a new form would replace the saved one unseen. */
  async checkSiteReadiness(SITE_ID: string, AGENT_CODE: string): Promise<ReadinessForm | undefined> {
    const query = { AGENT_CODE, ...paramValueLists({ SITE_ID }) };
    const [saved] = rows(
      accepted(await this.http.postMethod<ReadinessForm[]>(ApiEndpoints.getSiteRediness, query)),
    );
    return saved && { FORM_OPTIONS: soundGroups(saved.FORM_OPTIONS), REMARKS: saved.REMARKS ?? '' };
  }

  /** The questions of a project type. Gives nothing when the master is empty altogether. */
  async checkSiteReadyMaster(PROJECT_TYPE: string): Promise<ReadinessGroup[] | undefined> {
    const query = { PROJECT_TYPE, MANDATORY_YES: '', MANDATORY_FIELD: '' };
    const master = rows(await this.http.postMethod<MasterRow[]>(ApiEndpoints.getSiteReadyMaster, query));
    const own = master.find((row) => String(row.PROJECT_TYPE).toLowerCase() === PROJECT_TYPE.toLowerCase());
    return master.length ? soundGroups(own?.FORM_OPTIONS) : undefined;
  }

  evidence(BLOCK_ID: string, projectType: string): Promise<CommentRecord[]> {
    return this.comments
      .findComments({ BLOCK_ID, COMMENT_TITLE: READINESS_EVIDENCE.title, COMMENT_BODY: projectType })
      .catch(noneIfRefused);
  }

  /** Replaces the site's form. What was changed since it was `read` goes onto the answers that are stored by then. */
  save(lead: LeadInfo, record: SiteReadinessRecord, read: ReadinessForm): Promise<ReadinessForm> {
    const stored = () => this.checkSiteReadiness(lead.SITE_ID, lead.AGENT_CODE);
    return this.writes.write(lead.SITE_ID, {
      kind: 'readiness form',
      record,
      replaces: true,
      before: async () => {
        await this.leads.stillWhere(lead);
        const now = await stored();
        return { ...record, ...(now && mergeAnswers(record, read, now)) };
      },
      send: async (turn, merged) => {
        accepted(await this.http.postMethod(ApiEndpoints.postSiteReadiness, merged, turn));
        return merged;
      },
      find: async (merged) => {
        const now = await stored();
        return now && isSameForm(now, merged) ? merged : undefined;
      },
    });
  }
}
