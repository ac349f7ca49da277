import type {
  NotificationItem,
  NotificationRecord,
} from '../../../src/services/records/home/notification.ts';
import { groupOf } from '../../../src/services/session/designations.ts';
import { type Area, type Handler, ok } from '../../area.ts';
import { moment } from '../../dates.ts';
import { sampleNotifications } from '../../seed/notifications.ts';
import { findLead } from '../../store/leads.ts';
import { type Store, type StoredNotification, table } from '../../store/store.ts';

const listeners = table(() => new Set<ReadableStreamDefaultController<Uint8Array>>());

/** Plays the push service: sends a message to every open app, and says how many there were. */
export function sendPush(store: Store, message: { data: object; coldstart?: boolean }): number {
  for (const app of listeners(store)) app.enqueue(Buffer.from(`data: ${JSON.stringify(message)}\n\n`));
  return listeners(store).size;
}

export function addNotification(
  store: Store,
  record: NotificationRecord,
  CREATED_AT = moment(),
): StoredNotification {
  const stored = {
    ...record,
    SITE_ID: String(record.SITE_ID),
    AGENT_CODE: record.NOTIFICATON_SENT_TO,
    NOTIFICATION_ID: String(9001 + store.notifications.length),
    NOTIFICATION_VIEWED: 'UNREAD',
    CREATED_AT,
  };
  store.notifications.push(stored);
  return stored;
}

/**
 * The group that a notification is for. Steps name it in several ways, such as "DNO" and "D&O", or
 * "SUPERVISOR" and "OLD_ZAZA_SUPERVISOR".
 */
export const audienceOf = (designation: string) => groupOf(designation).replace('DNO', 'D&O');

function asListed(store: Store, stored: StoredNotification): NotificationItem {
  const { NOTIFICATION_ID, NOTIFICATION_VIEWED, SITE_ID, AGENT_CODE, CREATED_AT } = stored;
  const remark = stored.NOTIFICATION_REMARK ? ` - ${stored.NOTIFICATION_REMARK}` : '';
  return {
    NOTIFICATION_ID,
    NOTIFICATION_VIEWED,
    SITE_ID,
    AGENT_CODE,
    CREATED_AT,
    NOTIFY_MESSAGE: `${stored.CUSTOMER_NAME} (${SITE_ID}): ${stored.LAST_ACTION_PERFORMED}${remark}`,
    CURRENT_STAGE: findLead(store, SITE_ID)?.CURRENT_STAGE ?? stored.CURRENT_STAGE,
  };
}

const create: Handler = ({ store, body }) =>
  ok(addNotification(store, body as NotificationRecord).NOTIFICATION_ID);

export const notifications: Area = {
  operations: {
    'POST /api/main/createnotification': create,
    'POST /api/main/createNotification': create,

    'GET /api/main/notification_list': ({ store, user, query }) => {
      const dealers = query.dealerCode === 'All' ? user.dealers : [query.dealerCode];
      const USER_MESSAGE = store.notifications
        .filter((one) => audienceOf(one.NOTIFICATION_SENT_TO_DESIGNATION) === audienceOf(user.DESIGNATION))
        .filter((one) => dealers.includes(one.AGENT_CODE))
        .map((one) => asListed(store, one))
        .reverse();
      return ok('', { USER_MESSAGE });
    },

    'GET /api/main/notification_readed': ({ store, query }) => {
      const found = store.notifications.find(
        ({ NOTIFICATION_ID }) => NOTIFICATION_ID === query.notificationId,
      );
      if (found) found.NOTIFICATION_VIEWED = 'READ';
      return ok();
    },

    'GET /api/push': ({ store }) => {
      let app: ReadableStreamDefaultController<Uint8Array>;
      const events = new ReadableStream<Uint8Array>({
        start(controller) {
          listeners(store).add((app = controller));
          app.enqueue(Buffer.from(': listening\n\n'));
        },
        cancel: () => void listeners(store).delete(app),
      });
      return new Response(events, { headers: { 'Content-Type': 'text/event-stream' } });
    },

    'POST /api/push': ({ store, body }) => ok(sendPush(store, body as { data: object })),
  },

  seed(store) {
    for (const { record, at, isRead } of sampleNotifications(store)) {
      const stored = addNotification(store, record, at);
      if (isRead) stored.NOTIFICATION_VIEWED = 'READ';
    }
  },
};
