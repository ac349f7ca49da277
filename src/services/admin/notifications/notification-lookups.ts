import { inject, Injectable } from '@angular/core';
import type { NotificationRecord } from '../../records/home/notification';
import { rowsOf } from '../../requests/answers';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import type { OlderOperation } from '../../requests/older/operations';
import { id, type Kind, number, optional, record, text, type ValueOf } from '../../requests/reader';
import { AdminUser, type StoredUser } from '../../session/admin-user';
import { environment } from '../../settings/environment';
import { olderRequest } from '../requests/older-request';

type NotificationType = NotificationRecord['NOTIFICATION_TYPE'];

const notification = record({
  NOTIFICATION_ID: id,
  SITE_ID: text,
  CURRENT_STAGE: text,
  CUSTOMER_NAME: text,
  LAST_ACTION_PERFORMED: text,
  NOTIFICATION_REMARK: text,
  NOTIFICATION_SENT_FROM_ID: text,
  NOTIFICATION_SENT_FROM_DESIGNATION: text,
  NOTIFICATION_STATUS: text,
  NOTIFICATION_TYPE: text as Kind<NotificationType>,
  WHEN_NOTIFICATION_SENT: optional(text),
});

export type NotificationRow = ValueOf<typeof notification>;

const queryCount = record({ SITE_ID: text, NEW_QUERY: number });

/** Asks for the user's notifications of one type: by a notification in which only these two are filled. */
function notificationQuery(user: StoredUser, NOTIFICATION_TYPE: NotificationType) {
  return {
    NOTIFICATION_ID: 0,
    SITE_ID: 0,
    CURRENT_STAGE: '',
    CUSTOMER_NAME: '',
    APP_NAME: environment.APP_NAME,
    NOTIFICATION_SENT_FROM_DESIGNATION: '',
    NOTIFICATION_SENT_FROM_ID: '',
    NOTIFICATION_SENT_FROM_NAME: '',
    NOTIFICATION_SENT_TO_DESIGNATION: user.DESIGNATION,
    NOTIFICATON_SENT_TO: user.DEALER_CODE,
    LAST_ACTION_PERFORMED: '',
    NOTIFICATION_REMARK: '',
    WHEN_NOTIFICATION_SENT: '',
    WHEN_NOTIFICATION_READ: '',
    NOTIFICATION_STATUS: '',
    NOTIFICATION_TYPE,
    CREATED_BY: '',
    UPDATED_BY: '',
  };
}

/** Reads the notifications for the user's designation. A read that fails shows an alert and rejects. */
@Injectable({ providedIn: 'root' })
export class NotificationLookups {
  private readonly request = olderRequest();
  private readonly api = inject(LoginApiProvider);
  private readonly user = inject(AdminUser);

  list(type: NotificationType): Promise<NotificationRow[]> {
    return this.read(notification, this.api.getNotification, type);
  }

  /** The number of new queries, by site id. If a site has two rows, the first counts. */
  async queryCounts(): Promise<Map<string, number>> {
    const counts = await this.read(queryCount, this.api.getNotificationCount, 'Query');
    return new Map(counts.toReversed().map((row) => [row.SITE_ID, row.NEW_QUERY]));
  }

  /** Tells whether the mark is stored. It shows no loader and no alert, as the user hasn't asked for it. */
  markRead(NOTIFICATION_ID: string | number): Promise<boolean> {
    const mark = { NOTIFICATION_ID, NOTIFICATION_STATUS: 'Read', UPDATED_BY: this.user.PCode() };
    return this.request(this.api.notificationUpdateForRead, mark, { needs: 'SUCCESS' }).then(
      () => true,
      () => false,
    );
  }

  private async read<Row>(row: Kind<Row>, operation: OlderOperation, type: NotificationType): Promise<Row[]> {
    const reply = await this.request(operation, notificationQuery(this.user.stored(), type), {
      loader: 'Fetching Notifications...',
      failure: 'Notification fetching failed !',
      needs: 'SUCCESS',
    });
    return rowsOf(row)(reply);
  }
}
