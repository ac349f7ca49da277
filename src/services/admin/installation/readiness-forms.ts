import { inject, Injectable } from '@angular/core';
import { formQuestions, groupType, isSameForm } from '../../records/installation/site-readiness';
import { ANY_PLACE } from '../../records/leads/place';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { paramValueLists } from '../../requests/param-value';
import { list, optional, record, text, type ValueOf } from '../../requests/reader';
import { textOf } from '../../values/held';
import { olderRequest, olderWrite, type RequestLook } from '../requests/older-request';
import type { SiteRecord } from '../sites/site-record';
import { Sites } from '../sites/sites';

/** A group of questions, or the marker that a visit to the evidence adds: no questions, but the site's id. */
const section = record({ type: optional(groupType), formQuestions, SITE_ID: optional(text) });

export type ReadinessSection = ValueOf<typeof section>;

export const readinessSections = list(section);

const form = record({ PROJECT_TYPE: text, FORM_OPTIONS: readinessSections });

interface ReadinessRecord {
  FORM_OPTIONS: ReadinessSection[];
}

const FETCHING_FORM: RequestLook = {
  loader: 'Fetching Site Readiness Form...',
  failure: 'Site Readiness Form fetching failed !',
};

/** Reads and stores the site readiness form. After a failure, each operation shows an alert and rejects. */
@Injectable({ providedIn: 'root' })
export class ReadinessForms {
  private readonly request = olderRequest();
  private readonly store = olderWrite();
  private readonly sites = inject(Sites);
  private readonly api = inject(LoginApiProvider);

  /** Reads the site's stored form. Gives nothing if there is none. */
  async getSiteReadinessFormData(
    { AGENT_CODE, SITE_ID }: SiteRecord,
    look: RequestLook = FETCHING_FORM,
  ): Promise<ReadinessSection[] | undefined> {
    const query = { AGENT_CODE, ...paramValueLists({ SITE_ID }) };
    const options = { ...look, mayBeNone: true, answer: list(form) };
    return (await this.request(this.api.getSiteReadinessForm, query, options))[0]?.FORM_OPTIONS;
  }

  /** Stores the site's form, which `recordOf` makes from the stored answers, so that a colleague's stay. */
  async save(site: SiteRecord, recordOf: (stored?: ReadinessSection[]) => ReadinessRecord): Promise<void> {
    const stored = () => this.getSiteReadinessFormData(site, {});
    await this.store<ReadinessRecord>(
      site.SITE_ID,
      {
        kind: 'readiness form',
        operation: this.api.addSiteReadinessForm,
        entries: recordOf(),
        another: 'replaces',
        before: async () => {
          const [now] = await Promise.all([stored(), this.sites.stillWhere(site, ANY_PLACE)]);
          return recordOf(now);
        },
        bodyOf: (merged) => merged,
        find: async () => {
          const now = await stored();
          // The form is stored if the user's answers are in it. A colleague may have changed others since.
          return !!now && isSameForm({ FORM_OPTIONS: now }, recordOf(now));
        },
      },
      {
        loader: 'Updating Site Readiness Form...',
        limit: 40_000,
        failure: 'Site readiness form failed to update. Please try again.',
      },
    );
  }

  /** Reads the questions for the site's project type. Gives nothing if there are none for any type. */
  async getSiteReadinessMasterData(site: SiteRecord): Promise<ReadinessSection[] | undefined> {
    const PROJECT_TYPE = textOf(site.PROJECT_TYPE).toUpperCase();
    const query = { PROJECT_TYPE, MANDATORY_YES: '', MANDATORY_FIELD: '' };
    const master = await this.request(this.api.getSiteReadinessMaster, query, {
      loader: 'Fetching Site Readiness Master...',
      failure: 'Site Readiness Master fetching failed !',
      mayBeNone: true,
      answer: list(form),
    });
    const own = master.find((row) => row.PROJECT_TYPE.toUpperCase() === PROJECT_TYPE);
    return master.length ? (own?.FORM_OPTIONS ?? []) : undefined;
  }
}
