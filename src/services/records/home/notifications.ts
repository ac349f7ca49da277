import { inject, Injectable } from '@angular/core';
import { Toasts } from '../../feedback/toasts';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { list } from '../../requests/reader';
import { accepted, type ApiResponse } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import type { LeadInfo } from '../leads/lead';
import { notification, type NotificationItem, type NotificationRecord } from './notification';

type NotifiedLead = Pick<LeadInfo, 'SITE_ID' | 'AGENT_CODE' | 'CURRENT_STAGE' | 'CUSTOMER_NAME'>;

/** Who is told what about a step, and members that differ from the usual ones. */
type NotifiedStep = Pick<NotificationRecord, 'NOTIFICATION_SENT_TO_DESIGNATION' | 'LAST_ACTION_PERFORMED'> &
  Partial<NotificationRecord>;

/** Notifies people of each other's steps. After a stored step, call `announce`, which can't make it fail. */
@Injectable({ providedIn: 'root' })
export class Notifications {
  static readonly isOfEachView = true;

  private readonly http = inject(HttpHelper);
  private readonly toasts = inject(Toasts);
  private readonly user = inject(UserService);

  /**
   * Stores a "Focused" notification about the lead, unless the step names another type. The reply has its id
   * in `USER_DATA`. Rejects when it is refused.
   */
  async create(lead: NotifiedLead, step: NotifiedStep): Promise<ApiResponse> {
    const { NOTIFICATION_SENT_TO_DESIGNATION, LAST_ACTION_PERFORMED, ...others } = step;
    const record: NotificationRecord = {
      SITE_ID: lead.SITE_ID,
      CURRENT_STAGE: lead.CURRENT_STAGE,
      CUSTOMER_NAME: lead.CUSTOMER_NAME,
      APP_NAME: ApiEndpoints.appName,
      NOTIFICATION_SENT_FROM_DESIGNATION: this.user.DESIGNATION(),
      NOTIFICATION_SENT_FROM_ID: this.user.USERNAME(),
      NOTIFICATION_SENT_FROM_NAME: this.user.fullName(),
      NOTIFICATION_SENT_TO_DESIGNATION,
      NOTIFICATON_SENT_TO: lead.AGENT_CODE,
      LAST_ACTION_PERFORMED,
      NOTIFICATION_REMARK: '',
      WHEN_NOTIFICATION_READ: '',
      NOTIFICATION_STATUS: 'New',
      NOTIFICATION_TYPE: 'Focused',
      CREATED_BY: this.user.USERNAME(),
      ...others,
    };
    return accepted(await this.http.postMethod(ApiEndpoints.createNotification, record));
  }

  /** Notifies others of a stored step. Never rejects: if that fails, a toast tells the user. */
  announce(lead: NotifiedLead, ...steps: NotifiedStep[]): Promise<void> {
    return this.toasts.tellUnlessNotified(...steps.map((step) => this.create(lead, step)));
  }

  /** Rejects when the request fails. */
  async list(reader: { userId: string; dealerCode: string }): Promise<NotificationItem[]> {
    const path = ApiEndpoints.getNotificationList(reader);
    const reply = await this.http.getMethod(path);
    return list(notification).read(reply?.USER_MESSAGE) ?? [];
  }

  /** Marks a notification as read. Rejects only when the request fails, whatever the reply says. */
  async markRead(notificationId: string): Promise<void> {
    await this.http.getMethod(ApiEndpoints.readNotification(notificationId));
  }

  /** As `markRead`, but only logs a failure. For push messages, whose lead opens in any case. */
  makeRead(notificationId: string): void {
    this.markRead(notificationId).catch(() => console.warn('A notification could not be marked read'));
  }
}
