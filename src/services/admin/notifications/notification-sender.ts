import { inject, Injectable } from '@angular/core';
import { Toasts } from '../../feedback/toasts';
import type { NotificationRecord } from '../../records/home/notification';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { id, needed } from '../../requests/reader';
import { AdminUser, fullName, type StoredUser } from '../../session/admin-user';
import { environment } from '../../settings/environment';
import { textOf } from '../../values/held';
import { olderRequest } from '../requests/older-request';
import type { SiteRecord } from '../sites/site-record';

/** What a step tells the people of another designation at the site's dealer. */
export interface Notice {
  from: string;
  to: string;
  type: NotificationRecord['NOTIFICATION_TYPE'];
  text: string;
  /** The text of the query, if the notification is about one. */
  remark?: string;
  /** The stage that the notification names. Without it, that is the site's own. */
  stage?: string;
}

const NOT_SENT = 'Notification Sending failed !';

export function notificationRecord(site: SiteRecord, user: StoredUser, notice: Notice): NotificationRecord {
  return {
    SITE_ID: Number(site.SITE_ID),
    CURRENT_STAGE: notice.stage ?? textOf(site.CURRENT_STAGE),
    CUSTOMER_NAME: site.CUSTOMER_NAME ?? '',
    APP_NAME: environment.APP_NAME,
    NOTIFICATION_SENT_FROM_DESIGNATION: notice.from,
    NOTIFICATION_SENT_FROM_ID: user.PCode,
    NOTIFICATION_SENT_FROM_NAME: fullName(user),
    NOTIFICATION_SENT_TO_DESIGNATION: notice.to,
    NOTIFICATON_SENT_TO: site.AGENT_CODE ?? '',
    LAST_ACTION_PERFORMED: notice.text,
    NOTIFICATION_REMARK: notice.remark ?? '',
    WHEN_NOTIFICATION_READ: '',
    NOTIFICATION_STATUS: 'New',
    NOTIFICATION_TYPE: notice.type,
    CREATED_BY: user.PCode,
  };
}

@Injectable({ providedIn: 'root' })
export class NotificationSender {
  private readonly request = olderRequest();
  private readonly api = inject(LoginApiProvider);
  private readonly user = inject(AdminUser);
  private readonly toasts = inject(Toasts);

  /** Sends a notification, for a step that needs its id and ends without it. A failure shows an alert. */
  send(site: SiteRecord, notice: Notice): Promise<string | number> {
    const look = { loader: 'Sending Notification...', failure: NOT_SENT, answer: needed(id) };
    return this.request(this.api.createNotification, this.recordOf(site, notice), look);
  }

  /** Tells others of a stored step, while the user goes on. Never rejects: a failure only shows a toast. */
  async announce(site: SiteRecord, notice: Omit<Notice, 'to'> & { to: string | string[] }): Promise<void> {
    const toasts = this.toasts.of(site.SITE_ID);
    const sent = await Promise.allSettled(
      [notice.to]
        .flat()
        .map((to) => this.request(this.api.createNotification, this.recordOf(site, { ...notice, to }))),
    );
    if (sent.some(({ status }) => status === 'rejected')) toasts.showToast(NOT_SENT);
  }

  private recordOf(site: SiteRecord, notice: Notice): NotificationRecord {
    return notificationRecord(site, this.user.stored(), notice);
  }
}
