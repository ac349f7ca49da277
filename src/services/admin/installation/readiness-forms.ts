import { inject, Injectable } from '@angular/core';
import {
  type ReadinessGroup,
  type ReadinessQuestion,
  soundGroups,
} from '../../records/installation/site-readiness';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { paramValueLists } from '../../requests/param-value';
import { rows } from '../../requests/replies';
import { textOf } from '../../values/held';
import { olderRequest } from '../requests/older-request';
import type { SiteRecord } from '../sites/site-record';

/** A group of questions, or the marker that a visit to the evidence leaves: no questions, and the site's id. */
export interface ReadinessSection {
  type?: ReadinessGroup['type'];
  formQuestions: ReadinessQuestion[];
  SITE_ID?: string;
}

interface FormRow {
  PROJECT_TYPE?: string;
  FORM_OPTIONS?: ReadinessSection[];
}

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
    const reply = await this.request<FormRow[]>(this.api.getSiteReadinessForm, query, {
      loader: 'Fetching Site Readiness Form...',
      failure: 'Site Readiness Form fetching failed !',
    });
    const [stored] = rows(reply);
    return stored && soundGroups(stored.FORM_OPTIONS);
  }

  /** The questions of the site's project type; nothing when the master is empty altogether. */
  async getSiteReadinessMasterData(site: SiteRecord): Promise<ReadinessSection[] | undefined> {
    const PROJECT_TYPE = textOf(site.PROJECT_TYPE).toUpperCase();
    const query = { PROJECT_TYPE, MANDATORY_YES: '', MANDATORY_FIELD: '' };
    const reply = await this.request<FormRow[]>(this.api.getSiteReadinessMaster, query, {
      loader: 'Fetching Site Readiness Master...',
      failure: 'Site Readiness Master fetching failed !',
    });
    const master = rows(reply);
    const own = master.find((row) => textOf(row.PROJECT_TYPE).toUpperCase() === PROJECT_TYPE);
    return master.length ? soundGroups(own?.FORM_OPTIONS) : undefined;
  }
}
