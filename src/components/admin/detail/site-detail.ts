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

/** The alert on most details for a user who doesn't own the site. */
export const NOT_THE_OWNER = 'Hi, this site is pending with DC. You cannot make any changes to this site.';

/** Stands in place of the last step, on a screen that offers it only to the site's owner. */
export const OTHER_OWNER = 'This site belongs to somebody else, who takes its next step.';

interface SiteDetailSettings {
  /** The screen's name, which it passes to the screens that it opens. */
  name: string;
  /** The screen's `param1`. */
  site: Signal<SiteRecord>;
  /** The stages in which a site can be changed here; in others it is only shown. Unless given, all count. */
  stages?: readonly string[];
  /** The loader's text while the site is read. Without it there is no loader. */
  siteLoader?: string;
  /** The loader's text while the history is read. Without it the screen has no history. */
  historyLoader?: string;
  /** What counts as success for these two reads. */
  needs?: RequestOptions['needs'];
  /**
   * How the user's `USERID` must compare with the site's `OWNER`, and the title of the alert for anybody
   * else. With `ofViews`, only some things to look at are the owner's; everybody may take the steps.
   */
  ownership?: { test: 'equals' | 'contains'; alert?: string; ofViews?: true };
  /** Who may open the discussion notes. Without it the frame has no such row. */
  notes?: 'everybody' | 'owner';
  /** Who may open the queries from the header. Without it, the header has no such button. */
  queries?: 'everybody' | 'owner';
}

/**
 * The site of a stage's detail screen, or of a form about a site. It starts with `param1`, and reads the
 * site, its history, and whatever the screen adds each time the screen is entered. Create it in the screen's
 * class and pass it to `<app-site-detail-frame>`:
 *
 *     protected readonly detail = new SiteDetail({ name: 'SitevisitdetailPage', site: this.param1, … });
 *     protected readonly form = this.detail.readNext((site) => this.forms.of(site));
 *
 *     <button appStepRow="…" [lookup]="form" [done]="!!form.value()" (click)="detail.asOwner(() => open())">
 *
 * An update sends the whole site, so a button that leads to one waits for `siteRead`, or for a later read.
 * After an update everything is read again, unless the site was moved or handed over: then a screen that
 * stays open must call `reload`.
 */
export class SiteDetail {
  private readonly sites = inject(Sites);
  private readonly user = inject(AdminUser);
  private readonly dialogs = inject(Dialogs);
  private readonly view = inject(OpenView);
  private readonly navigation = inject(Navigation);
  /** Reads again before it refuses a step. If the site has moved on, the screen itself says so. */
  private readonly looksAgain = gatekeeper((reason) => this.hasMovedOn() || this.dialogs.notice(reason));
  private readonly chain = new ReadChain();
  private readonly besides: ReadChain[] = [];
  private readonly moveStored = signal(false);
  private readonly lastRead = signal<SiteRecord | undefined>(undefined);
  private loads = 0;

  /** The site's read since the screen was entered. It also fails if the service doesn't know the site. */
  readonly siteRead: Read<SiteRecord> = this.chain.add(() => this.readSite());
  /** The read of the site's history. See `rowsOf`. */
  readonly history: Read<SiteHistoryBundle> = this.chain.add(() => this.readHistory());
  /** All reads of the screen as one. */
  readonly everything: Retriable = {
    state: () => allOf(this.chain, ...this.besides).state(),
    retry: () => allOf(this.chain, ...this.besides).retry(),
  };

  /** The site as it was last read. Until then, this is `param1`. */
  readonly site: Signal<SiteRecord> = computed(() => this.lastRead() ?? this.settings.site());
  /** Whether the site is lost or in another stage, or was moved or handed over since it was read. */
  readonly hasMovedOn = computed(() => {
    const site = this.site();
    const isElsewhere = this.settings.stages?.includes(site.CURRENT_STAGE ?? '') === false;
    return this.moveStored() || site.STATUS === 'LOST' || isElsewhere;
  });
  /** Whether an update may be made from `site`: its read has answered, and it has not moved on. */
  readonly mayUpdate = computed(() => this.siteRead.state() === 'answered' && !this.hasMovedOn());
  /** Whether the user owns the site. On a screen without an ownership test, everybody does. */
  readonly isOwner = computed(() => {
    const [test, user, owner] = [this.settings.ownership?.test, this.user.USERID(), this.site().OWNER ?? ''];
    return !test || (test === 'equals' ? user === owner : user.includes(owner));
  });

  constructor(readonly settings: SiteDetailSettings) {
    this.view.setHasMoved(this.hasMovedOn);
    onScreenEnter(() => this.reload());
    onSiteStored(this.site, (change) => {
      const site = this.site();
      if (PLACE.some((member) => member in change && change[member] !== site[member]))
        this.moveStored.set(true);
    });
    followWrites(this.site, () => !this.hasMovedOn() && this.reload());
  }

  /**
   * Adds a read for this screen. It counts as answered only once the site, the history and the reads added
   * before it are answered too. It must reject when it fails, and then the reads after it count as failed
   * too.
   */
  readNext<Value>(read: (site: SiteRecord) => Promise<Value>): Read<Value> {
    return this.chain.add(() => read(this.site()));
  }

  /** Adds a read that doesn't depend on the others. If it fails, they don't. */
  readBeside<Value>(read: (site: SiteRecord) => Promise<Value>): Read<Value> {
    const chain = new ReadChain();
    this.besides.push(chain);
    return chain.add(() => read(this.site()));
  }

  /** Reads everything again, as when the screen is entered. Never rejects. */
  async reload(): Promise<void> {
    this.loads++;
    await Promise.all([this.chain, ...this.besides].map((chain) => chain.run()));
  }

  /** The history rows of a stage, oldest first; none until `history` has answered. */
  rowsOf(stage: HistoryStage): SiteRecord[] {
    return historyRows(this.history.value(), stage);
  }

  /**
   * Whether a step may be taken. If a check fails, everything is read again first, since a colleague may have
   * done what is missing. If it still fails, its message is the title of an alert.
   */
  async passes(gates: () => readonly Check[]): Promise<boolean> {
    const refusal = () => firstFailure(gates());
    const whole = { ...this.everything, retry: () => this.reload() };
    return !refusal() || ((await this.looksAgain(whole, refusal)) && !this.hasMovedOn());
  }

  /** Takes a step that only the site's owner may take. Anybody else sees the alert. */
  async asOwner(step: () => unknown, alert = this.settings.ownership?.alert ?? NOT_THE_OWNER): Promise<void> {
    if (await this.passes(() => [[this.isOwner(), alert]])) await step();
  }

  openAsOwner(screen: ScreenTaking<{ param1: SiteRecord }>): void {
    void this.asOwner(() => this.navigation.push(screen, { param1: this.site() }));
  }

  /** What most screens expect from a detail: the site as `param1`, and the detail's name as `param2`. */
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
   * Opens the queries. A new one sends the whole site, so if the site can't be updated, this leaves out the
   * detail's name. Then the user can only read the queries.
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
