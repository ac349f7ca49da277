import type { Stage } from '../../../../src/services/records/leads/lead.ts';
import { type Area, no, ok } from '../../../area.ts';
import { findLead } from '../../../store/leads.ts';
import type { Store, StoredNotification } from '../../../store/store.ts';
import { audienceOf } from '../../home/notifications.ts';
import { seedNotification } from '../sites/seed.ts';

function asListed(store: Store, { NOTIFICATION_VIEWED, CREATED_AT, ...stored }: StoredNotification) {
  return {
    ...stored,
    CURRENT_STAGE: findLead(store, stored.SITE_ID)?.CURRENT_STAGE ?? stored.CURRENT_STAGE,
    WHEN_NOTIFICATION_SENT: CREATED_AT,
    NOTIFICATION_STATUS: NOTIFICATION_VIEWED === 'UNREAD' ? 'New' : 'Read',
  };
}

/**
 * Sample notifications, oldest first, each about the newest site of its stage at the second dealer. Those
 * about the booking, the approval and the order logging are seeded in their own areas.
 */
const NEWS: [stage: Stage, type: 'Focused' | 'Others', action: string, remark?: string][] = [
  ['SITE_CLOSURE', 'Focused', 'Site moved from Installation to Closure'],
  ['INSTALLATION', 'Focused', 'Site moved from Dispatch to Installation', 'The carpenter starts on Monday'],
  ['DISPATCH', 'Focused', 'Site moved from Manufacturing to Dispatch'],
  ['ORDER_LOG', 'Focused', 'Order Logged by the OL Team'],
  ['DESIGN', 'Focused', 'Site moved from Site Visit to Design'],
  ['LEAD_CREATION', 'Focused', 'New lead captured', 'Call after 6 pm'],
  ['CLOSED', 'Others', 'Site moved from Closure to Closed'],
  ['INSTALLATION', 'Others', 'Site visit planned', 'Material checking'],
  ['DISPATCH', 'Others', 'Dispatch Instruction request created'],
];

export const notificationCentre: Area = {
  operations: {
    'POST /api/main/getNotification': ({ store, user, body }) => {
      const query = body as Record<'NOTIFICATION_TYPE' | 'NOTIFICATION_SENT_TO_DESIGNATION', string> &
        Record<'NOTIFICATON_SENT_TO', string>;
      const dealers = query.NOTIFICATON_SENT_TO ? query.NOTIFICATON_SENT_TO.split(',') : user.dealers;
      const reader = audienceOf(query.NOTIFICATION_SENT_TO_DESIGNATION);
      const found = store.notifications
        .filter((one) => one.NOTIFICATION_TYPE === query.NOTIFICATION_TYPE)
        // No step sends a notification to "ADMIN", so an administrator sees those for all designations. An
        // administrator's own steps name no dealer, so the site's dealer decides.
        .filter((one) => reader === 'ADMIN' || audienceOf(one.NOTIFICATION_SENT_TO_DESIGNATION) === reader)
        .filter((one) => dealers.includes(findLead(store, one.SITE_ID)?.AGENT_CODE ?? one.AGENT_CODE));
      return ok(found.map((one) => asListed(store, one)).reverse());
    },

    'POST /api/main/notificationUpdateForRead': ({ store, body }) => {
      const id = String((body as { NOTIFICATION_ID: string | number }).NOTIFICATION_ID);
      const found = store.notifications.find(({ NOTIFICATION_ID }) => NOTIFICATION_ID === id);
      if (!found) return no('No such notification exist');
      found.NOTIFICATION_VIEWED = 'READ';
      return ok('Notification updated successfully');
    },
  },

  seed(store) {
    for (const [stage, NOTIFICATION_TYPE, LAST_ACTION_PERFORMED, NOTIFICATION_REMARK = ''] of NEWS) {
      const site = store.leads.find((lead) => lead.CURRENT_STAGE === stage && lead.AGENT_CODE === 'DL002');
      if (site)
        seedNotification(store, site, 'DESIGNER', {
          NOTIFICATION_TYPE,
          LAST_ACTION_PERFORMED,
          NOTIFICATION_REMARK,
        });
    }
  },
};
