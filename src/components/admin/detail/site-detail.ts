import { computed, inject, type Signal, signal } from '@angular/core';
import type { RequestOptions } from '@services/admin/requests/older-request';
import { type Read, ReadChain } from '@services/admin/requests/read-chain';
import { askToShare } from '@services/admin/sites/share-options';
import { onSiteStored } from '@services/admin/sites/site-changes';
import { historyParams, historyRows } from '@services/admin/sites/site-history';
import { FETCHING_HISTORY, FETCHING_SITE } from '@services/admin/sites/site-looks';
import type { HistoryStage, SiteHistoryBundle, SiteRecord } from '@services/admin/sites/site-record';
import { Sites } from '@services/admin/sites/sites';
import { Dialogs } from '@services/feedback/dialogs';
import { gatekeeper } from '@services/feedback/gatekeeper';
import { followWrites } from '@services/navigation/follow-writes';
import { Navigation, type ScreenTaking } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { allOf, type Retriable } from '@services/requests/lookup';
import { AdminUser } from '@services/session/admin-user';
import { OpenView } from '@services/views/open-view';
import { type Check, firstFailure } from '@services/writes/submitter';

const PLACE = ['CURRENT_STAGE', 'OWNER', 'OWNER_GROUP', 'STATUS'] as const;

/** What most details tell somebody who doesn't own the site. */
export const NOT_THE_OWNER = 'Hi, this site is pending with DC. You cannot make any changes to this site.';

/** In place of the last step, where the screen offers that to the owner only. */
export const OTHER_OWNER = 'This site belongs to somebody else, who takes its next step.';

interface SiteDetailSettings {
  /** The name that the screen gives to those that it opens. */
  name: string;
  /** The screen's `param1`. */
  site: Signal<SiteRecord>;
  /** The stages that the screen works on; a site in another one is only shown. Without them, any stage. */
  stages?: readonly string[];
  /** The loader's text while the site is read. Without it there is no loader. */
  siteLoader?: string;
  /** The loader's text while the history is read. Without it the screen has no history. */
  historyLoader?: string;
  /** What the two replies need. */
  needs?: RequestOptions['needs'];
  /**
   * How the stored `USERID` must compare with the site's `OWNER`, and the title of the alert for anybody else. With
   * `ofViews` that is only for some things to look at: the steps are everybody's.
   */
  ownership?: { test: 'equals' | 'contains'; alert?: string; ofViews?: true };
  /** Who may open the discussion notes. Without it the frame has no such row. */
  notes?: 'everybody' | 'owner';
  /** The same for the queries, which the header opens. */
  queries?: 'everybody' | 'owner';
}

/**
 * The site of a stage's detail screen, or of a form about it. It shows `param1` at once; each entry reads the site, its
 * history, and what the screen has added. Create it in the screen's class and hand it to `<app-site-detail-frame>`:
 *
 *     protected readonly detail = new SiteDetail({ name: 'SitevisitdetailPage', site: this.param1, … });
 *     protected readonly form = this.detail.readNext((site) => this.forms.of(site));
 *
 *     <button appStepRow="…" [lookup]="form" [done]="!!form.value()" (click)="detail.asOwner(() => open())">
 *
 * An update sends the whole site, so a control that leads to one waits for `siteRead`, or for a read after it.
 * After an update that is no move or hand-over it reloads by itself; after those, `reload` is the screen's affair.
 */
export class SiteDetail {
  private readonly sites = inject(Sites);
  private readonly user = inject(AdminUser);
  private readonly dialogs = inject(Dialogs);
  private readonly view = inject(OpenView);
  private readonly navigation = inject(Navigation);
  /** That the site has moved on is said by the screen itself. */
  private readonly looksAgain = gatekeeper((reason) => this.hasMovedOn() || this.dialogs.notice(reason));
  private readonly chain = new ReadChain();
  private readonly besides: ReadChain[] = [];
  private readonly moveStored = signal(false);
  private readonly lastRead = signal<SiteRecord | undefined>(undefined);
  private loads = 0;

  /** This entry's reload of the site. It has failed, too, when the service no longer knows the site. */
  readonly siteRead: Read<SiteRecord> = this.chain.add(() => this.readSite());
  /** This entry's history. See `rowsOf`. */
  readonly history: Read<SiteHistoryBundle> = this.chain.add(() => this.readHistory());
  /** All reads of this entry as one. */
  readonly everything: Retriable = {
    state: () => allOf(this.chain, ...this.besides).state(),
    retry: () => allOf(this.chain, ...this.besides).retry(),
  };

  /** The site as last read, and `param1` until then. */
  readonly site: Signal<SiteRecord> = computed(() => this.lastRead() ?? this.settings.site());
  /** The site is lost or in another stage, or a move or hand-over was stored since it was read. */
  readonly hasMovedOn = computed(() => {
    const site = this.site();
    const isElsewhere = this.settings.stages?.includes(site.CURRENT_STAGE ?? '') === false;
    return this.moveStored() || site.STATUS === 'LOST' || isElsewhere;
  });
  /** Whether an update may be built from `site`: this entry's reload has succeeded, and it has not moved on. */
  readonly mayUpdate = computed(() => this.siteRead.state() === 'answered' && !this.hasMovedOn());
  /** True on a screen without an ownership test. */
  readonly isOwner = computed(() => {
    const [test, user, owner] = [this.settings.ownership?.test, this.user.USERID(), this.site().OWNER ?? ''];
    return !test || (test === 'equals' ? user === owner : user.includes(owner));
  });

  constructor(readonly settings: SiteDetailSettings) {
    this.view.movesWith(this.hasMovedOn);
    onScreenEnter(() => this.reload());
    onSiteStored(this.site, (change) => {
      const site = this.site();
      if (PLACE.some((member) => member in change && change[member] !== site[member]))
        this.moveStored.set(true);
    });
    followWrites(this.site, () => !this.hasMovedOn() && this.reload());
  }

  /**
   * Adds a read of the screen's own, which counts as answered once the site, the history and those added before it have
   * been read too. It must reject when it fails; that also fails those after it.
   */
  readNext<Value>(read: (site: SiteRecord) => Promise<Value>): Read<Value> {
    return this.chain.add(() => read(this.site()));
  }

  /** Adds a read that rests on no other, and fails none. */
  readBeside<Value>(read: (site: SiteRecord) => Promise<Value>): Read<Value> {
    const chain = new ReadChain();
    this.besides.push(chain);
    return chain.add(() => read(this.site()));
  }

  /** Reads everything anew, as an entry does. Never rejects. */
  async reload(): Promise<void> {
    this.loads++;
    await Promise.all([this.chain, ...this.besides].map((chain) => chain.run()));
  }

  /** The history rows of a stage, oldest first; none until `history` has answered. */
  rowsOf(stage: HistoryStage): SiteRecord[] {
    return historyRows(this.history.value(), stage);
  }

  /**
   * Whether a step may be taken. A gate that seems closed is looked at again first, since a colleague may have opened it
   * meanwhile. If it still is, or that can't be read, its message is the title of an alert.
   */
  async passes(gates: () => readonly Check[]): Promise<boolean> {
    const refusal = () => firstFailure(gates());
    const whole = { ...this.everything, retry: () => this.reload() };
    return !refusal() || ((await this.looksAgain(whole, refusal)) && !this.hasMovedOn());
  }

  /** Takes a step that is only the site's owner's. */
  async asOwner(step: () => unknown, alert = this.settings.ownership?.alert ?? NOT_THE_OWNER): Promise<void> {
    if (await this.passes(() => [[this.isOwner(), alert]])) await step();
  }

  openAsOwner(screen: ScreenTaking<{ param1: SiteRecord }>): void {
    void this.asOwner(() => this.navigation.push(screen, { param1: this.site() }));
  }

  /** `param1` the site and `param2` the screen's name, as most screens opened from a detail take them. */
  params(): { param1: SiteRecord; param2: string } {
    return { param1: this.site(), param2: this.settings.name };
  }

  openShareOptions(): void {
    void askToShare(this.dialogs);
  }

  personalDetails(): void {
    void this.navigation.push('PersonalDetailsPage', this.params());
  }

  followUpdate(): void {
    if (this.mayUpdate()) void this.navigation.push('FollowUpDatePage', this.params());
  }

  addDiscussionNotes(): void {
    const open = () => this.navigation.push('DiscussionNotesPage', this.params());
    void (this.settings.notes === 'owner' ? this.asOwner(open) : open());
  }

  /**
   * A query sends the whole site, so unless that `mayUpdate` the screen doesn't name itself, and the queries can only be
   * read.
   */
  showQueries(more: { param3?: boolean } = {}): void {
    const params = () => (this.mayUpdate() ? { ...this.params(), ...more } : { param1: this.site() });
    const open = () => this.navigation.push('QueriesPage', params());
    void (this.settings.queries === 'owner' ? this.asOwner(open) : open());
  }

  taskHistoryView(): void {
    const history = this.history.value();
    if (history)
      void this.navigation.push('TaskHistoryPage', historyParams(this.settings.name, this.site(), history));
  }

  private async readSite(): Promise<SiteRecord> {
    const { site, siteLoader: loader, needs } = this.settings;
    const { loads } = this;
    const read = await this.sites.reload(site(), { ...FETCHING_SITE, loader, needs });
    if (!read) throw new Error('No such site');
    if (loads !== this.loads) return read;
    this.lastRead.set(read);
    this.moveStored.set(false);
    return read;
  }

  private async readHistory(): Promise<SiteHistoryBundle> {
    const { historyLoader: loader, needs } = this.settings;
    return loader ? this.sites.history(this.site(), { ...FETCHING_HISTORY, loader, needs }) : [];
  }
}
