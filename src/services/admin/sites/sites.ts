import { inject, Injectable } from '@angular/core';
import { ANY_PLACE, isOwnStep, type RestsOn, whyMoved } from '../../records/leads/place';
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

/** Makes a step from the site as it is stored right before, for a step whose values depend on that. */
export type StepOn = (site: SiteRecord) => SiteStep;

/** The site as it is stored right before a step, and the step that was made for it. */
interface Basis {
  site: SiteRecord;
  step: SiteStep;
}

/** What a colleague has stored since, and a step would take back although the user has changed nothing. */
function changedSince(seen: SiteRecord, site: SiteRecord, { sets = {}, shown }: SiteStep): SiteUpdateRecord {
  const differs = (name: string, one: object, other: object) =>
    !isAlike(siteReader.fields[name], valueIn(one, name), valueIn(other, name));
  const changes = Object.keys(sets).filter((name) => differs(name, sets, site));
  if (changes.some((name) => differs(name, sets, { ...seen, ...shown }))) return {};
  const newer = changes
    .filter((name) => differs(name, site, seen))
    .map((name) => [name, valueIn(site, name) as Held]);
  // If the colleague has only emptied these members, there is nothing to confirm.
  return newer.some(([, value]) => !isAbsent(value)) ? (Object.fromEntries(newer) as SiteUpdateRecord) : {};
}

/** Reads and updates single sites. Each operation rejects as `olderRequest` does. */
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
   * What was stored when the user answered NO to a question about a colleague's entry, by the site as the
   * screen shows it. The user knows that entry now, so the next tap sends the user's own without asking.
   */
  private readonly known = new WeakMap<SiteRecord, SiteRecord>();

  /** Reads the site as it is stored now. Gives nothing if the service doesn't know it. */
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
   * Stores a step on a site, and gives the site as the step has left it. The service keeps the whole site
   * that it is sent, so the body is made from the site as it is stored right before. The step is turned down
   * once the site has moved on since it was `seen`. `look` names only what differs from `UPDATING_SITES`.
   */
  async update(seen: SiteRecord, step: SiteStep | StepOn, look?: RequestOptions): Promise<SiteRecord> {
    const stepOn = (site: SiteRecord) => (typeof step === 'function' ? step(site) : step);
    const bodyOf = ({ site, step }: Basis) => siteUpdate(asItCame(site), this.user.stored(), step);
    const outcome = ({ site, step: { activity, body, sets } }: Basis) => ({
      ...(body === 'lost' && { STATUS: 'LOST' }),
      ...sets,
      SITE_ID: site.SITE_ID,
      LAST_UPDATE_ACTIVITY: activity,
    });
    let basis: Basis = { site: seen, step: stepOn(asItCame(seen)) };
    const moved = (): SiteRecord => ({ ...basis.site, ...outcome(basis) });
    await this.store<Basis>(
      seen.SITE_ID,
      {
        kind: 'lead',
        operation: this.operationOf(basis.step.body),
        entries: changeBy(siteReader, bodyOf(basis), seen),
        another: 'replaces',
        before: async (attempt) => (basis = await this.basisOf(seen, stepOn, attempt)),
        bodyOf,
        find: async (before) => {
          const now = await this.current(seen);
          const steps = async () =>
            (await this.history(before.site)).flatMap((part) => Object.values(part).flat());
          return isStepStored(siteReader, bodyOf(before), before.site, now, steps);
        },
        outcome,
        whenStored: () => basis.step.tell?.(moved()),
      },
      { ...UPDATING_SITES, ...look },
    );
    return moved();
  }

  /**
   * Reads the site for a write that is right only while the site is where the user has `seen` it. If it has
   * moved on, this rejects, and the screens read it again. `activity` is that of the step to which the write
   * belongs.
   */
  async stillWhere(seen: SiteRecord, restsOn?: RestsOn, activity?: string): Promise<SiteRecord> {
    const site = await this.justRead.of(seen, () => this.current(seen), restsOn?.length === 0);
    const reason = whyMoved(seen, site, this.user.PCode(), restsOn, activity);
    if (!reason) return site;
    // Older forms never read their site again, so this tells their view that nothing can be saved any more.
    this.views.workingOn(seen.SITE_ID).get(OpenView).isOver.set(true);
    return this.changes.turnDown(reason, seen.SITE_ID, LEADS);
  }

  /** The checks for what a site has only once: `store(id, { …, ...sites.onlyOne(…) })`. */
  onlyOne<Stored>(seen: SiteRecord, presence: Presence<Stored>, restsOn = ANY_PLACE) {
    return onlyOne(this.changes, seen.SITE_ID, () => this.stillWhere(seen, restsOn), presence);
  }

  /**
   * Reads the site and makes the step for it. Rejects if the step's `gate` fails. Asks the user before the
   * step replaces something that the screen hasn't shown.
   */
  private async basisOf(seen: SiteRecord, stepOn: StepOn, { ask, isCorrection }: Attempt): Promise<Basis> {
    const { activity, body, restsOn, gate, question } = stepOn(seen);
    const { SITE_ID, CURRENT_STAGE } = seen;
    const history = gate && this.history(seen);
    // A failure of this read counts below, where its answer is awaited.
    history?.catch(() => undefined);
    // The pending amount follows the move to dispatch, but is sent with the stage from before that move.
    const site =
      body === 'dispatch' && CURRENT_STAGE !== 'DISPATCH'
        ? { ...(await this.stillWhere({ SITE_ID, CURRENT_STAGE: 'DISPATCH' })), CURRENT_STAGE }
        : await this.stillWhere(seen, restsOn, activity);
    // The last step on the site is the user's own first try, which this one corrects. Its values are no news
    // to the user, and the gate may have closed only because of it.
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

  private operationOf(body: SiteStep['body']): OlderStoring {
    if (body === 'test') return this.updates.updateSiteNow1;
    if (body === 'dispatch') return this.updates.updateDispatch;
    return body === 'workflow' ? this.api.workFlowController : this.updates.updateSiteNow;
  }
}
