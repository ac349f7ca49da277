import { format, subMinutes } from 'date-fns';
import type { NotificationRecord } from '../../src/services/records/home/notification.ts';
import type { LeadInfo, Stage } from '../../src/services/records/leads/lead.ts';
import type { MiscOrderState } from '../../src/services/records/misc-orders/misc-order.ts';
import { ordersOfSite, stateOf } from '../areas/misc-orders/order-store.ts';
import type { Store } from '../store/store.ts';
import { nameOf, type User } from '../store/users.ts';

/**
 * Sample notifications, oldest first. Each is about another lead, which is in this stage or has a misc order
 * in this state.
 */
// prettier-ignore
const NEWS: [where: Stage | MiscOrderState, from: string, to: string, action: string, remark?: string][] = [
  ['CLOSED', 'SUPERVISOR', 'DESIGNER', 'Site moved from Closure to Closed'],
  ['CLOSED', 'SUPERVISOR', 'DNO', 'Site moved from Closure to Closed'],
  ['ILF_REVERTED', 'SUPERVISOR', 'DESIGNER', 'Misc Ordered'],
  ['SO_NUMBER_GENERATED', 'MISC_ORDER_LOGGER', 'SUPERVISOR', 'SO Number Generated'],
  ['DISPATCH', 'SUPERVISOR', 'D&O', 'Site moved from Manufacturing to Dispatch'],
  ['ILF_CREATED', 'SUPERVISOR', 'DESIGNER', 'Misc Ordered'],
  ['ORDER_LOG', 'ORDER_LOGGING_EXECUTIVE', 'DESIGNER', 'Order Logged by the OL Team'],
  ['ILF_REFFERED_BACK', 'MISC_ORDER_LOGGER', 'SUPERVISOR', 'Misc Order Reffered Back', 'Please add a picture of the damaged shutter'],
  ['D&O_APPROVAL', 'DESIGNER', 'DNO', 'Site sent for D&O Approval'],
  ['HO_TECH_CHECK', 'DNO', 'DESIGNER', 'D&O Approved the Site'],
  ['ILF_FREEZED', 'MISC_ORDER_LOGGER', 'SUPERVISOR', 'ILF Freezed'],
  ['D&O_APPROVAL', 'DESIGNER', 'DNO', 'Site sent for D&O Approval'],
  ['ORDER_LOGGING', 'ORDER_LOGGING_EXECUTIVE', 'DESIGNER', 'Query raised by OL Team', 'The hob cut-out differs from the drawing'],
];

const MINUTES_APART = 467;
const STILL_UNREAD = 6;

/** A notification from a user about a lead, for the people of another designation. */
export function notificationBy(
  author: User,
  lead: LeadInfo,
  given: Partial<NotificationRecord>,
): NotificationRecord {
  return {
    SITE_ID: lead.SITE_ID,
    CURRENT_STAGE: lead.CURRENT_STAGE,
    CUSTOMER_NAME: lead.CUSTOMER_NAME ?? '',
    APP_NAME: 'ZIVAV',
    NOTIFICATION_SENT_FROM_DESIGNATION: author.DESIGNATION,
    NOTIFICATION_SENT_FROM_ID: author.USERNAME,
    NOTIFICATION_SENT_FROM_NAME: nameOf(author),
    NOTIFICATION_SENT_TO_DESIGNATION: 'DESIGNER',
    NOTIFICATON_SENT_TO: lead.AGENT_CODE,
    LAST_ACTION_PERFORMED: 'Site is waiting for its next step',
    NOTIFICATION_REMARK: '',
    WHEN_NOTIFICATION_READ: '',
    NOTIFICATION_STATUS: 'New',
    NOTIFICATION_TYPE: 'Focused',
    CREATED_BY: author.USERNAME,
    ...given,
  };
}

/** The last few days' notifications at the first dealer. */
export function sampleNotifications(store: Store) {
  const untold = store.leads.filter((lead) => lead.AGENT_CODE === 'DL001');
  return NEWS.flatMap(([where, from, to, action, remark = ''], index) => {
    const lead = untold.find(
      ({ CURRENT_STAGE, SITE_ID }) =>
        CURRENT_STAGE === where || ordersOfSite(store, SITE_ID).some((order) => stateOf(order) === where),
    );
    const author = store.users.find(({ DESIGNATION }) => DESIGNATION === from);
    if (!lead || !author) return [];
    untold.splice(untold.indexOf(lead), 1);
    const record = notificationBy(author, lead, {
      NOTIFICATION_SENT_TO_DESIGNATION: to,
      LAST_ACTION_PERFORMED: action,
      NOTIFICATION_REMARK: remark,
    });
    const age = NEWS.length - index;
    const at = format(subMinutes(new Date(), age * MINUTES_APART), 'yyyy-MM-dd HH:mm:ss');
    return { record, at, isRead: age > STILL_UNREAD };
  });
}
