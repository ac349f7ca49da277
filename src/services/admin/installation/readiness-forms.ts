import { inject, Injectable } from '@angular/core';
import { formQuestions, groupType } from '../../records/installation/site-readiness';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { paramValueLists } from '../../requests/param-value';
import { list, optional, record, text, type ValueOf } from '../../requests/reader';
import { textOf } from '../../values/held';
import { olderRequest } from '../requests/older-request';
import type { SiteRecord } from '../sites/site-record';

/** A group of questions, or the marker that a visit to the evidence leaves: no questions, and the site's id. */
const section = record({ type: optional(groupType), formQuestions, SITE_ID: optional(text) });

export type ReadinessSection = ValueOf<typeof section>;

export const readinessSections = list(section);

const form = record({ PROJECT_TYPE: text, FORM_OPTIONS: readinessSections });

/** The lookups of the site readiness form. Each shows its loader, tells its failure and rejects. */
@Injectable({ providedIn: 'root' })
export class ReadinessForms {
  private readonly request = olderRequest();
  private readonly api = inject(LoginApiProvider);

  /** The site's stored form; nothing when it has none. */
  async getSiteReadinessFormData({
    AGENT_CODE,
    SITE_ID,
  }: SiteRecord): Promise<ReadinessSection[] | undefined> {
    const query = { AGENT_CODE, ...paramValueLists({ SITE_ID }) };
    const [stored] = await this.request(this.api.getSiteReadinessForm, query, {
      loader: 'Fetching Site Readiness Form...',
      failure: 'Site Readiness Form fetching failed !',
      answer: list(form),
    });
    return stored?.FORM_OPTIONS;
  }

  /** The questions of the site's project type; nothing when the master is empty altogether. */
  async getSiteReadinessMasterData(site: SiteRecord): Promise<ReadinessSection[] | undefined> {
    const PROJECT_TYPE = textOf(site.PROJECT_TYPE).toUpperCase();
    const query = { PROJECT_TYPE, MANDATORY_YES: '', MANDATORY_FIELD: '' };
    const master = await this.request(this.api.getSiteReadinessMaster, query, {
      loader: 'Fetching Site Readiness Master...',
      failure: 'Site Readiness Master fetching failed !',
      answer: list(form),
    });
    const own = master.find((row) => row.PROJECT_TYPE.toUpperCase() === PROJECT_TYPE);
    return master.length ? (own?.FORM_OPTIONS ?? []) : undefined;
  }
}
