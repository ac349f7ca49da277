import { Component, computed, inject, signal } from '@angular/core';
import { MANY_ROWS } from '@components/leads/lead-list/row-block';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { type Tab, TabBarComponent } from '@components/ui/segments/tab-bar.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { RefreshableComponent } from '@components/ui/state/refreshable.component';
import { BackRules } from '@services/admin/back-rules';
import {
  NotificationLookups,
  type NotificationRow,
} from '@services/admin/notifications/notification-lookups';
import { DETAIL_OF_STAGE } from '@services/admin/sites/detail-of-stage';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Sites } from '@services/admin/sites/sites';
import { AppEvents } from '@services/events/app-events';
import { Toasts } from '@services/feedback/toasts';
import { onBack } from '@services/navigation/back-button';
import { followWrites, OTHERS } from '@services/navigation/follow-writes';
import { Navigation, type ScreenTaking } from '@services/navigation/navigation';
import { onScreenEnter, tapReader } from '@services/navigation/screen-hooks';
import type { Stage } from '@services/records/leads/lead';
import { isLost } from '@services/records/leads/lead-changes';
import { stageName } from '@services/records/leads/stage-names';
import { allOf, Lookup } from '@services/requests/lookup';
import { textOf } from '@services/values/held';
import { NotificationCardComponent } from './notification-card.component';

type Kind = 'Focused' | 'Others';

const LIST_OF_STAGE = new Map<string, ScreenTaking<{ param1: string; param2: string | number }>>([
  ['LEAD_CREATION', 'LeadcapturePage'],
  ['DESIGN', 'DesignPage'],
  ['BOOK_KITCHEN', 'BookkitchenPage'],
  ['D&O_APPROVAL', 'DnoSitesPage'],
  ['ORDER_LOGGING', 'OlSitesPage'],
  ['ORDER_LOG', 'ManufacturePage'],
  ['DISPATCH', 'DispatchPage'],
  ['INSTALLATION', 'InstallationPage'],
  ['SITE_CLOSURE', 'SiteclosurePage'],
]);

const isNew = (row: NotificationRow) => row.NOTIFICATION_STATUS === 'New';

/** The notification centre. */
@Component({
  selector: 'page-notification',
  imports: [
    EmptyStateComponent,
    LoadFailedComponent,
    MANY_ROWS,
    NotificationCardComponent,
    PageHeaderComponent,
    RefreshableComponent,
    TabBarComponent,
  ],
  templateUrl: './notifications.page.html',
})
export class NotificationPage {
  private readonly notifications = inject(NotificationLookups);
  private readonly navigation = inject(Navigation);
  private readonly sites = inject(Sites);
  private readonly toasts = inject(Toasts);
  private readonly events = inject(AppEvents);
  private readonly forTap = tapReader();
  private readonly lists = {
    Focused: new Lookup<NotificationRow[]>(),
    Others: new Lookup<NotificationRow[]>(),
  };

  protected readonly tabs: Tab<Kind>[] = [
    { value: 'Focused', label: 'Focused' },
    { value: 'Others', label: 'Others' },
  ];
  protected readonly tab = signal<Kind>('Focused');
  protected readonly list = computed(() => this.lists[this.tab()]);
  /** "Others" is read only after "Focused", so a failure of "Focused" counts for both. */
  protected readonly hasFailed = computed(() => allOf(this.lists.Focused, this.list()).state() === 'failed');

  constructor() {
    const backRules = inject(BackRules);
    onBack(() => backRules.exitApp());
    onScreenEnter(() => {
      this.tab.set('Focused');
      return this.getNotificationFocused();
    });
    followWrites(OTHERS, () => this.getNotificationFocused());
  }

  protected async getNotificationFocused(): Promise<void> {
    this.events.refreshMenuCounter();
    if (await this.load('Focused')) await this.load('Others');
  }

  protected async DocType(kind: Kind): Promise<void> {
    this.tab.set(kind);
    if (kind !== 'Others') return;
    const unread = this.lists.Others.shown()?.filter(isNew) ?? [];
    const marks = unread.map((row) => this.notifications.markRead(row.NOTIFICATION_ID));
    if ((await Promise.all(marks)).includes(true)) await this.load('Others');
  }

  protected async openSiteDetails(row: NotificationRow): Promise<void> {
    if (isNew(row)) void this.notifications.markRead(Number(row.NOTIFICATION_ID));
    const seen = { SITE_ID: row.SITE_ID, CURRENT_STAGE: row.CURRENT_STAGE as Stage };
    const reading = this.sites.reload(seen, { loader: 'Getting Leads...' });
    await this.openWhereItIs((await this.forTap(reading).catch(() => undefined)) ?? seen);
  }

  /** Opens the site in its present stage, since it can have moved on or been lost meanwhile. */
  private async openWhereItIs(site: SiteRecord): Promise<void> {
    const stage = textOf(site.CURRENT_STAGE);
    const list = LIST_OF_STAGE.get(stage);
    const detail = DETAIL_OF_STAGE.get(stage);
    if (isLost(site)) this.toasts.showToast('This site has been lost.');
    else if (list) await this.navigation.push(list, { param1: 'NotificationPage', param2: site.SITE_ID });
    else if (detail) await this.navigation.push(detail, { param1: site });
    else this.toasts.showToast(`This site has moved on to "${stageName(stage as Stage)}".`);
  }

  private load(kind: Kind): Promise<unknown> {
    const isShown = ({ NOTIFICATION_TYPE: type, NOTIFICATION_STATUS: status }: NotificationRow) =>
      type === kind && ['New', 'Read'].includes(status);
    return this.lists[kind].renew(async () => (await this.notifications.list(kind)).filter(isShown));
  }
}
