import { type Area, ok } from '../area.ts';
import { moment } from '../dates.ts';
import { type Store, type StoredNotification, table } from '../store/store.ts';

const listeners = table(() => new Set<ReadableStreamDefaultController<Uint8Array>>());

/** Plays the push service: sends a message to every open app, and says how many there were. */
export function sendPush(store: Store, message: { data: object; coldstart?: boolean }): number {
  for (const app of listeners(store)) app.enqueue(Buffer.from(`data: ${JSON.stringify(message)}\n\n`));
  return listeners(store).size;
}

export const notifications: Area = {
  operations: {
    'POST /api/main/createnotification': ({ store, body }) => {
      const NOTIFICATION_ID = String(9001 + store.notifications.length);
      const record = body as StoredNotification;
      store.notifications.push({
        ...record,
        NOTIFICATION_ID,
        NOTIFICATION_VIEWED: 'UNREAD',
        CREATED_AT: moment(),
      });
      return ok(NOTIFICATION_ID);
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
};
