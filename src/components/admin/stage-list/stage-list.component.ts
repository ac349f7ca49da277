import { Component, computed, inject, input, signal } from '@angular/core';
import { BackRules } from '@services/admin/back-rules';
import { NotificationLookups } from '@services/admin/notifications/notification-lookups';
import { olderRequest } from '@services/admin/requests/older-request';
import { hasLeftStage } from '@services/admin/sites/site-changes';
import { siteQuery } from '@services/admin/sites/site-query';
import { site } from '@services/admin/sites/site-reader';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { AppEvents } from '@services/events/app-events';
import { Dialogs } from '@services/feedback/dialogs';
import { onBack } from '@services/navigation/back-button';
import { followWrites } from '@services/navigation/follow-writes';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { concerns, onLeadStored } from '@services/records/leads/lead-changes';
import { rowsOf } from '@services/requests/answers';
import { GetCreatedLeadsProvider } from '@services/requests/older/small-providers';
import { AdminUser } from '@services/session/admin-user';
import { LEADS } from '@services/writes/changes';
import { PageHeaderComponent } from '../../ui/page-header/page-header.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { RefreshableComponent } from '../../ui/state/refreshable.component';
import { lostLeadMarker } from '../lost-lead/lost-lead';
import { type Tone, toneOf } from '../site-list/card-look';
import { FloatingMenuComponent } from '../site-list/floating-menu.component';
import { ListSearchComponent } from '../site-list/list-search.component';
import { ListToolsComponent } from '../site-list/list-tools.component';
import { SiteCardsComponent } from '../site-list/site-cards.component';
import { SiteSelection } from '../site-list/site-selection';
import type { StageListSettings } from './stage-list-settings';

const FOR_OTHERS = 'Only designers and the D&O team see the sites of this stage.';

/** All sites of one stage, in the administrator build. Each stage's screen embeds it with its settings. */
@Component({
  selector: 'app-admin-stage-list',
  imports: [
    FloatingMenuComponent,
    ListSearchComponent,
    ListToolsComponent,
    LoadFailedComponent,
    PageHeaderComponent,
    RefreshableComponent,
    SiteCardsComponent,
  ],
  templateUrl: './stage-list.component.html',
  styles: ':host { display: contents; }',
})
export class StageListComponent {
  readonly settings = input.required<StageListSettings>();
  /** The caller's name. Only "NotificationPage" counts: it opens the search with the site `fromSiteId`. */
  readonly fromPage = input<string>();
  readonly fromSiteId = input<string | number>();

  private readonly request = olderRequest();
  private readonly lookups = inject(GetCreatedLeadsProvider);
  private readonly notifications = inject(NotificationLookups);
  private readonly user = inject(AdminUser);
  private readonly events = inject(AppEvents);
  private readonly dialogs = inject(Dialogs);
  private readonly backRules = inject(BackRules);
  private readonly markLost = lostLeadMarker();
  private loads = 0;

  protected readonly FOR_OTHERS = FOR_OTHERS;
  protected readonly ownGroup = computed(() => {
    const { ownGroup } = this.settings();
    return typeof ownGroup === 'string' ? ownGroup : ownGroup[this.user.DESIGNATION()];
  });

  protected readonly navigation = inject(Navigation);
  protected readonly list = new SiteSelection();
  protected readonly hasFailed = signal(false);
  protected readonly toneOf = (site: SiteRecord) => toneOf(site, this.ownGroup(), this.settings().card);

  constructor() {
    onScreenEnter(() => this.getNewQuery());
    followWrites(LEADS, () => this.getNewQuery());
    onBack(() => this.goBack());
    // A site that has left the stage disappears at once, since the list can't always be read again.
    onLeadStored((change) =>
      this.list.leaveOut(
        (site) => concerns(change, site) && hasLeftStage(site, { ...site, ...(change as SiteRecord) }),
      ),
    );
  }

  /** Reads the list. Only the latest load counts, and if it fails, the cards stay as they were. */
  protected async getNewQuery(): Promise<void> {
    const load = ++this.loads;
    const { counts } = this.settings();
    this.hasFailed.set(false);
    try {
      const [newQueries, sites] = await Promise.all([
        counts ? this.notifications.queryCounts() : undefined,
        this.getLeads(),
      ]);
      if (load !== this.loads) return;
      const pinnedTo = this.fromPage() === 'NotificationPage' ? String(this.fromSiteId() ?? '') : undefined;
      this.list.take(
        sites.map((site) => ({ ...site, NEW_QUERIES: newQueries?.get(String(site.SITE_ID)) ?? 0 })),
        pinnedTo,
      );
    } catch {
      if (load === this.loads) this.hasFailed.set(true);
    }
  }

  protected openQueryPage(site: SiteRecord, tone: Tone): void {
    const { pendingAlert, queriesFrom = '' } = this.settings();
    if (tone === 'grey' && pendingAlert) void this.dialogs.notice(pendingAlert);
    else void this.navigation.push('QueriesPage', { param1: site, param2: queriesFrom });
  }

  protected async toggle(site: SiteRecord, tap: Event): Promise<void> {
    const { lost, needs } = this.settings();
    const { done, ...texts } = lost;
    if (!(await this.markLost(site, tap, { ...texts, needs }))) return;
    void this.dialogs.notice(done);
  }

  private async getLeads(): Promise<SiteRecord[]> {
    const { request, stage, needs, waitsForList } = this.settings();
    this.events.refreshMenuCounter();
    const query = siteQuery.ofStage(this.user.USERID(), stage);
    const look = {
      loader: 'Getting Leads...',
      failure: 'Site fetching failed !',
      ...(waitsForList && { limit: 0 }),
      needs,
    };
    return rowsOf(site)(await this.request(this.lookups[request], query, look));
  }

  private goBack(): void {
    const { back } = this.settings();
    if (back === 'nothing') return;
    if (back === 'logOff') void this.backRules.exitApp();
    else if ('opens' in back) void this.navigation.returnTo(back.opens);
    else void this.backRules.askForHome(back.asksFor);
  }
}
