import { Component, inject, signal } from '@angular/core';
import { IconComponent } from '@components/icon/icon.component';
import { PageHeaderComponent } from '@components/page-header/page-header.component';
import { EmptyStateComponent } from '@components/state/empty-state.component';
import { IonContent } from '@ionic/angular/ion-content';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { StageRouter } from '@services/navigation/stage-router';
import type { NotificationItem } from '@services/records/notification';
import { Notifications } from '@services/records/notifications';
import { UserService } from '@services/session/user.service';
import { convertTimeStamp } from '@services/values/dates';

/** What others have done on the dealer's leads. A tap marks a notification read and opens its lead. */
@Component({
  selector: 'page-notification-list',
  imports: [EmptyStateComponent, IconComponent, IonContent, PageHeaderComponent],
  templateUrl: './notification-list.page.html',
  styleUrl: './notification-list.page.css',
})
export class NotificationListPage {
  private readonly notifications = inject(Notifications);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly router = inject(StageRouter);
  private readonly user = inject(UserService);
  private readonly reader = { userId: this.user.USERNAME(), dealerCode: this.user.DEALER_CODE() };

  protected readonly convertTimeStamp = convertTimeStamp;
  /** Absent until the first load has ended. */
  protected readonly notificationList = signal<NotificationItem[] | undefined>(undefined);

  constructor() {
    onScreenEnter(() => this.getNotificationList());
  }

  protected isUnread(item: NotificationItem): boolean {
    return item.NOTIFICATION_VIEWED === 'UNREAD';
  }

  protected async makeRead(item: NotificationItem): Promise<void> {
    if (!this.isUnread(item) || (await this.loader.during(this.notifications.makeRead(item.NOTIFICATION_ID))))
      this.router.moveToSingleLead('notifications', item);
  }

  private async getNotificationList(): Promise<void> {
    try {
      this.notificationList.set(await this.loader.during(this.notifications.list(this.reader)));
    } catch (failure) {
      this.toasts.showFailure(failure);
      this.notificationList.update((shown) => shown ?? []);
    }
  }
}
