import { Component, inject } from '@angular/core';
import { MANY_ROWS } from '@components/leads/lead-list/row-block';
import { IconComponent } from '@components/ui/icon/icon.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { ToldLookup } from '@components/ui/state/told-lookup';
import { IonContent } from '@ionic/angular/ion-content';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { followWrites, OTHERS } from '@services/navigation/follow-writes';
import { onScreenEnter, screenShowing } from '@services/navigation/screen-hooks';
import { NotifiedLeads } from '@services/openers/notified-leads';
import type { NotificationItem } from '@services/records/home/notification';
import { Notifications } from '@services/records/home/notifications';
import { UserService } from '@services/session/user.service';
import { convertTimeStamp } from '@services/values/dates';

/** What others have done on the dealer's leads. A tap marks a notification read and opens its lead. */
@Component({
  selector: 'page-notification-list',
  imports: [
    EmptyStateComponent,
    IconComponent,
    IonContent,
    LoadFailedComponent,
    MANY_ROWS,
    PageHeaderComponent,
  ],
  templateUrl: './notification-list.page.html',
  styleUrl: './notification-list.page.css',
})
export class NotificationListPage {
  private readonly notifications = inject(Notifications);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly isShowing = screenShowing();
  private readonly leads = inject(NotifiedLeads);
  private readonly user = inject(UserService);
  private readonly reader = { userId: this.user.USERNAME(), dealerCode: this.user.DEALER_CODE() };

  protected readonly convertTimeStamp = convertTimeStamp;
  protected readonly notificationList = new ToldLookup<NotificationItem[]>();

  constructor() {
    onScreenEnter(() => this.getNotificationList());
    followWrites(OTHERS, () => this.notificationList.retry());
  }

  protected isUnread(item: NotificationItem): boolean {
    return item.NOTIFICATION_VIEWED === 'UNREAD';
  }

  protected async makeRead(item: NotificationItem): Promise<void> {
    const isWanted = this.loader.untilClosed();
    try {
      if (this.isUnread(item)) await this.loader.during(this.notifications.markRead(item.NOTIFICATION_ID));
    } catch (failure) {
      return this.toasts.showFailure(failure);
    }
    if (this.isShowing() && isWanted()) await this.leads.open('notifications', item, this.isShowing);
  }

  protected getNotificationList(): Promise<unknown> {
    return this.loader.during(this.notificationList.renew(() => this.notifications.list(this.reader)));
  }
}
