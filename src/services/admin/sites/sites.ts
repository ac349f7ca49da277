import { inject, Injectable } from '@angular/core';
import { isOwnStep, type RestsOn, whyMoved } from '../../records/leads/place';
import { changeBy, isStepStored } from '../../records/leads/stored-step';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import type { OlderStoring } from '../../requests/older/operations';
import { GetCreatedLeadsProvider, UpdateSiteProvider } from '../../requests/older/small-providers';
import { asItCame, isAlike, list, valueIn } from '../../requests/reader';
import { AdminUser } from '../../session/admin-user';
import { shownDay } from '../../values/dates';
import { type Held, isAbsent, textOf } from '../../values/held';
import { OpenView } from '../../views/open-view';
import { OpenViews } from '../../views/open-views';
import { Changes, LEADS } from '../../writes/changes';
import { JustRead } from '../../writes/just-read';
import { onlyOne, type Presence } from '../../writes/only-one';
import { firstFailure } from '../../writes/submitter';
import type { Attempt } from '../../writes/writes';
import { olderRequest, olderWrite, type RequestOptions } from '../requests/older-request';
import { historyRows } from './site-history';
import { UPDATING_SITES } from './site-looks';
import { siteQuery } from './site-query';
import { site as siteReader, siteHistory } from './site-reader';
import type { SiteHistoryBundle, SiteRecord } from './site-record';
import { confirmationOf, type SiteStep, siteUpdate, type SiteUpdateRecord } from './site-update';

type Gate = NonNullable<SiteStep['gate']>;

/** For a step that takes more from the site than its own values. */
export type StepOn = (site: SiteRecord) => SiteStep;

/** The site as it is stored right before a step, and the step on that. */
interface Basis {
  site: SiteRecord;
  step: SiteStep;
}

/** What a step would change back, although it sets nothing but what the person has `seen`. */
function changedSince(seen: SiteRecord, site: SiteRecord, { sets = {}, shown }: SiteStep): SiteUpdateRecord {
  const differs = (name: string, one: object, other: object) =>
    !isAlike(siteReader.fields[name], valueIn(one, name), valueIn(other, name));
  const changes = Object.keys(sets).filter((name) => differs(name, sets, site));
  if (changes.some((name) => differs(name, sets, { ...seen, ...shown }))) return {};
  const newer = changes
    .filter((name) => differs(name, site, seen))
    .map((name) => [name, valueIn(site, name) as Held]);
  // Where all has only been emptied, there is nothing to confirm.
  return newer.some(([, value]) => !isAbsent(value)) ? (Object.fromEntries(newer) as SiteUpdateRecord) : {};
}

/** One site's lookups and updates. All reject as `olderRequest` does. */
@Injectable({ providedIn: 'root' })
export class Sites {
  private readonly request = olderRequest();
  private readonly user = inject(AdminUser);
  private readonly lookups = inject(GetCreatedLeadsProvider);
  private readonly updates = inject(UpdateSiteProvider);
  private readonly api = inject(LoginApiProvider);
  private readonly changes = inject(Changes);
  private readonly views = inject(OpenViews);
  private readonly store = olderWrite();
  private readonly justRead = new JustRead<SiteRecord>();
  /**
   * Of a site that a screen still shows as it was `seen`: what was stored when the person answered NO to a colleague's entry.
   * They know of that by then, so the next tap asks nothing, and sends their own.
   */
  private readonly known = new WeakMap<SiteRecord, SiteRecord>();

  /** The site as it is stored now; nothing when the service doesn't know it. */
  async reload(site: SiteRecord, look?: RequestOptions): Promise<SiteRecord | undefined> {
    const query = siteQuery.one(this.user.USERID(), site);
    const read = () => this.request(this.lookups.getSiteNow, query, { ...look, answer: list(siteReader) });
    return (await this.changes.latest(site.SITE_ID, read))[0];
  }

  history(site: SiteRecord, look?: RequestOptions): Promise<SiteHistoryBundle> {
    const query = siteQuery.history(this.user.USERID(), site);
    return this.request(this.updates.getHistory, query, { ...look, answer: siteHistory });
  }

  /**
   * Records a step. The service keeps the whole site that it is sent, so that is made from the site as it is stored by
   * then; a step that takes more from the site than its own values is a function of it. Nothing is sent once the site
   * is no longer where the person has `seen` it. A step that sets nothing but what was seen confirms what is stored by then,
   * and asks before if that is something else. The `look` names only what differs from `UPDATING_SITES`. Resolves with the
   * site as the step has left it.
   */
  async update(seen: SiteRecord, step: SiteStep | StepOn, look?: RequestOptions): Promise<SiteRecord> {
    const stepOn = (site: SiteRecord) => (typeof step === 'function' ? step(site) : step);
    const bodyOf = ({ site, step }: Basis) => siteUpdate(asItCame(site), this.user.stored(), step);
    const leaves = ({ site, step: { activity, form, sets } }: Basis) => ({
      ...(form === 'lost' && { STATUS: 'LOST' }),
      ...sets,
      SITE_ID: site.SITE_ID,
      LAST_UPDATE_ACTIVITY: activity,
    });
    let basis: Basis = { site: seen, step: stepOn(asItCame(seen)) };
    const moved = (): SiteRecord => ({ ...basis.site, ...leaves(basis) });
    await this.store<Basis>(
      seen.SITE_ID,
      {
        kind: 'lead',
        operation: this.operationOf(basis.step.form),
        record: changeBy(siteReader, bodyOf(basis), seen),
        another: 'replaces',
        before: async (attempt) => (basis = await this.basisOf(seen, stepOn, attempt)),
        bodyOf,
        find: async (before) => {
          const now = await this.current(seen);
          const steps = async () =>
            (await this.history(before.site)).flatMap((part) => Object.values(part).flat());
          return isStepStored(siteReader, bodyOf(before), before.site, now, steps);
        },
        leaves,
        whenStored: () => basis.step.tell?.(moved()),
      },
      { ...UPDATING_SITES, ...look },
    );
    return moved();
  }

  /**
   * The site as it is stored now, for a write that rests on where the person has `seen` it. Rejects when it has moved on,
   * and has the screens show that. `activity` is that of the step to which the write belongs.
   */
  async stillWhere(seen: SiteRecord, restsOn?: RestsOn, activity?: string): Promise<SiteRecord> {
    const site = await this.justRead.of(seen, () => this.current(seen), restsOn?.length === 0);
    const reason = whyMoved(seen, site, this.user.PCode(), restsOn, activity);
    if (!reason) return site;
    // The older forms never read their site again.
    this.views.workingOn(seen.SITE_ID).get(OpenView).isOver.set(true);
    return this.changes.turnDown(reason, seen.SITE_ID, LEADS);
  }

  /** The checks of a write that makes something of which a site has only one: `store(id, { …, ...sites.onlyOne(…) })`. */
  onlyOne<Stored>(seen: SiteRecord, presence: Presence<Stored>, restsOn: RestsOn = []) {
    return onlyOne(this.changes, seen.SITE_ID, () => this.stillWhere(seen, restsOn), presence);
  }

  /** Reads the site for a step, which a shut gate turns down. Asks before the step replaces what the person can't have seen. */
  private async basisOf(seen: SiteRecord, stepOn: StepOn, { ask, isCorrection }: Attempt): Promise<Basis> {
    const { activity, form, restsOn, gate, question } = stepOn(seen);
    const { SITE_ID, CURRENT_STAGE } = seen;
    const history = gate && this.history(seen);
    // Its failure is told below.
    history?.catch(() => undefined);
    // The pending amount follows the move to dispatch, and is sent with the stage from before it.
    const site =
      form === 'dispatch' && CURRENT_STAGE !== 'DISPATCH'
        ? { ...(await this.stillWhere({ SITE_ID, CURRENT_STAGE: 'DISPATCH' })), CURRENT_STAGE }
        : await this.stillWhere(seen, restsOn, activity);
    // What this corrects is the person's own first try. That can have shut the gate, and is no news.
    const isOwn = isCorrection && isOwnStep(site, activity, this.user.PCode());
    if (history && !isOwn) this.pass(gate, await history, site);
    const came = asItCame(site);
    const step = stepOn(came);
    const newer = isOwn ? {} : changedSince(this.known.get(seen) ?? seen, came, step);
    const texts = Object.entries(newer)
      .map(([name, value]) => (name.includes('DATE') ? shownDay(`${value}`) : textOf(value)))
      .filter(Boolean);
    const asked = confirmationOf(texts) ?? question?.(site);
    if (asked)
      await ask(asked).catch((no: unknown) => {
        this.known.set(seen, site);
        throw no;
      });
    return { site, step: { ...step, sets: { ...step.sets, ...newer } } };
  }

  private pass([stage, checks]: Gate, history: SiteHistoryBundle, site: SiteRecord): void {
    const reason = firstFailure(checks(historyRows(history, stage), site));
    if (reason) this.changes.turnDown(reason, site.SITE_ID, LEADS);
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
