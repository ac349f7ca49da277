import { inject, Injectable } from '@angular/core';
import type { NotificationRecord } from '../../records/home/notification';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import type { OlderOperation } from '../../requests/older/operations';
import { rows } from '../../requests/replies';
import { AdminUser, type StoredUser } from '../../session/admin-user';
import { environment } from '../../settings/environment';
import { olderRequest } from '../requests/older-request';

type NotificationType = NotificationRecord['NOTIFICATION_TYPE'];

export interface NotificationRow extends NotificationRecord {
  NOTIFICATION_ID: string | number;
  WHEN_NOTIFICATION_SENT?: string;
}

interface QueryCount {
  SITE_ID: string | number;
  NEW_QUERY?: string | number;
}

/** A notification left blank but for its reader and its type. */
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

/** What is waiting for the user's designation. The reads tell their failure, and reject. */
@Injectable({ providedIn: 'root' })
export class NotificationLookups {
  private readonly request = olderRequest();
  private readonly api = inject(LoginApiProvider);
  private readonly user = inject(AdminUser);

  list(type: NotificationType): Promise<NotificationRow[]> {
    return this.read(this.api.getNotification, type);
  }

  /** The number of new queries, by site id. Of two rows for one site the first counts. */
  async queryCounts(): Promise<Map<string, number>> {
    const counts = await this.read<QueryCount>(this.api.getNotificationCount, 'Query');
    return new Map(counts.toReversed().map((row) => [String(row.SITE_ID), Number(row.NEW_QUERY) || 0]));
  }

  /** Resolves with whether the mark was stored. Nobody asked for it, so a failure stays silent. */
  markRead(NOTIFICATION_ID: string | number, loader: string): Promise<boolean> {
    const mark = { NOTIFICATION_ID, NOTIFICATION_STATUS: 'Read', UPDATED_BY: this.user.PCode() };
    return this.request(this.api.notificationUpdateForRead, mark, { loader, needs: 'SUCCESS' }).then(
      () => true,
      () => false,
    );
  }

  private async read<Row extends object>(operation: OlderOperation, type: NotificationType): Promise<Row[]> {
    const reply = await this.request<Row[]>(operation, notificationQuery(this.user.stored(), type), {
      loader: 'Fetching Notifications...',
      failure: 'Notification fetching failed !',
      needs: 'SUCCESS',
    });
    return rows(reply);
  }
}
