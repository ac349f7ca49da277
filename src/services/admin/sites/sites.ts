import { inject, Injectable } from '@angular/core';
import { OpenView } from '../../feedback/open-view';
import { OpenViews } from '../../feedback/open-views';
import { firstFailure } from '../../feedback/submitter';
import { LeadChanges, LEADS } from '../../records/leads/lead-changes';
import { type RestsOn, whyMoved } from '../../records/leads/place';
import { changeBy, isStepStored } from '../../records/leads/stored-step';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import type { OlderStoring } from '../../requests/older/operations';
import { GetCreatedLeadsProvider, UpdateSiteProvider } from '../../requests/older/small-providers';
import { asItCame, list } from '../../requests/reader';
import { FOUND } from '../../requests/replies';
import { AdminUser } from '../../session/admin-user';
import { onlyOne, type Presence } from '../../writes/only-one';
import { CANT_TELL, Writes } from '../../writes/writes';
import { olderRequest, olderWrite, type RequestOptions } from '../requests/older-request';
import { historyRows } from './site-history';
import { siteQuery } from './site-query';
import { site as siteReader, siteHistory } from './site-reader';
import type { SiteHistoryBundle, SiteRecord } from './site-record';
import { type SiteStep, siteUpdate } from './site-update';

/** For a step that takes more from the site than its own values. */
export type StepOn = (site: SiteRecord) => SiteStep;

/** One site's lookups and updates. All reject as `olderRequest` does. */
@Injectable({ providedIn: 'root' })
export class Sites {
  private readonly request = olderRequest();
  private readonly user = inject(AdminUser);
  private readonly lookups = inject(GetCreatedLeadsProvider);
  private readonly updates = inject(UpdateSiteProvider);
  private readonly api = inject(LoginApiProvider);
  private readonly changes = inject(LeadChanges);
  private readonly writes = inject(Writes);
  private readonly views = inject(OpenViews);
  private readonly store = olderWrite();

  /** The site as it is stored now; nothing when the service doesn't know it. */
  async reload(site: SiteRecord, look?: RequestOptions): Promise<SiteRecord | undefined> {
    const query = siteQuery.one(this.user.USERID(), site);
    const read = () => this.request(this.lookups.getSiteNow, query, { ...look, answer: list(siteReader) });
    return (await this.writes.latest(site.SITE_ID, read))[0];
  }

  history(site: SiteRecord, look?: RequestOptions): Promise<SiteHistoryBundle> {
    const query = siteQuery.history(this.user.USERID(), site);
    return this.request(this.updates.getHistory, query, { ...look, answer: siteHistory });
  }

  /**
   * Records a step. The service keeps the whole site that it is sent, so that is made from the site as it is stored by
   * then; a step that takes more from the site than its own values is a function of it. Nothing is sent once the site
   * is no longer where the person has `seen` it. Resolves with the site as the step has left it. `late` gets that when
   * this has failed without an answer, and the step turns out to be stored.
   */
  async update(
    seen: SiteRecord,
    step: SiteStep | StepOn,
    look?: RequestOptions,
    late?: (moved: SiteRecord) => unknown,
  ): Promise<SiteRecord> {
    const stepOn = (site: SiteRecord) => (typeof step === 'function' ? step(site) : step);
    const bodyOf = (read: SiteRecord) => {
      const site = asItCame(read);
      return siteUpdate(site, this.user.stored(), stepOn(site));
    };
    const { form, restsOn, gate, question } = stepOn(seen);
    let site = seen;
    const stored = () => {
      const { activity, sets } = stepOn(site);
      const change = {
        ...(form === 'lost' && { STATUS: 'LOST' }),
        ...sets,
        SITE_ID: site.SITE_ID,
        LAST_UPDATE_ACTIVITY: activity,
      };
      this.changes.stored(change);
      return { ...site, ...change };
    };
    await this.store<SiteRecord>(
      seen.SITE_ID,
      {
        kind: 'lead',
        operation: this.operationOf(form),
        record: changeBy(siteReader, bodyOf(seen), seen),
        another: 'replaces',
        before: async ({ ask }) => {
          const { SITE_ID, CURRENT_STAGE } = seen;
          // The pending amount follows the move to dispatch, and is sent with the stage from before it.
          if (form === 'dispatch' && CURRENT_STAGE !== 'DISPATCH')
            site = { ...(await this.stillWhere({ SITE_ID, CURRENT_STAGE: 'DISPATCH' })), CURRENT_STAGE };
          else site = await this.stillWhere(seen, restsOn);
          if (gate) await this.passes(gate, site);
          const asked = question?.(site);
          if (asked) await ask(asked);
          return site;
        },
        bodyOf,
        find: async (before) => {
          const now = await this.current(seen);
          const steps = async () =>
            (await this.history(before)).flatMap((part) => Object.values(part).flat());
          const isStored = await isStepStored(siteReader, bodyOf(before), before, now, steps);
          if (!isStored) return isStored === false ? undefined : CANT_TELL;
          return FOUND;
        },
        late: late && (() => late(stored())),
      },
      look,
    );
    return stored();
  }

  /**
   * The site as it is stored now, for a write that rests on where the person has `seen` it. Rejects when it has moved on,
   * and has the screens show that.
   */
  async stillWhere(seen: SiteRecord, restsOn?: RestsOn): Promise<SiteRecord> {
    const site = await this.current(seen);
    const reason = whyMoved(seen, site, this.user.PCode(), restsOn);
    if (!reason) return site;
    // The older forms never read their site again.
    this.views.workingOn(seen.SITE_ID).get(OpenView).isOver = true;
    return this.writes.turnDown(`${reason} Your entry was not saved.`, seen.SITE_ID, LEADS);
  }

  /** The checks of a write that makes something of which a site has only one: `store(id, { …, ...sites.onlyOne(…) })`. */
  onlyOne<Stored>(seen: SiteRecord, presence: Presence<Stored>, restsOn: RestsOn = []) {
    return onlyOne(this.writes, seen.SITE_ID, () => this.stillWhere(seen, restsOn), presence);
  }

  private async passes([stage, checks]: NonNullable<SiteStep['gate']>, site: SiteRecord): Promise<void> {
    const reason = firstFailure(checks(historyRows(await this.history(site), stage), site));
    if (reason) this.writes.turnDown(reason, site.SITE_ID, LEADS);
  }

  private async current(site: SiteRecord): Promise<SiteRecord> {
    const read = await this.reload(site);
    if (!read) throw new Error('No such site');
    return read;
  }

  private operationOf(form: SiteStep['form']): OlderStoring {
    if (form === 'test') return this.updates.updateSiteNow1;
    if (form === 'dispatch') return this.updates.updateDispatch;
    return form === 'workflow' ? this.api.workFlowController : this.updates.updateSiteNow;
  }
}
