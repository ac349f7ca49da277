import { format, subMinutes } from 'date-fns';
import { stateOf } from "../../src/services/records/misc-orders/misc-order.js";
import { ordersOfSite } from "../areas/misc-orders/order-store.js";
import { nameOf } from "../store/users.js";
/** Oldest first; each is about another lead of its stage, or with a misc order in its state. */
// prettier-ignore
const NEWS = [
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
/** The last few days' notifications at the first dealer. */
export function sampleNotifications(store) {
    const untold = store.leads.filter((lead) => lead.AGENT_CODE === 'DL001');
    return NEWS.flatMap(([where, from, to, action, remark = ''], index) => {
        const lead = untold.find(({ CURRENT_STAGE, SITE_ID }) => CURRENT_STAGE === where || ordersOfSite(store, SITE_ID).some((order) => stateOf(order) === where));
        const author = store.users.find(({ DESIGNATION }) => DESIGNATION === from);
        if (!lead || !author)
            return [];
        untold.splice(untold.indexOf(lead), 1);
        const record = {
            SITE_ID: lead.SITE_ID,
            CURRENT_STAGE: lead.CURRENT_STAGE,
            CUSTOMER_NAME: lead.CUSTOMER_NAME ?? '',
            APP_NAME: 'ZIVAV',
            NOTIFICATION_SENT_FROM_DESIGNATION: from,
            NOTIFICATION_SENT_FROM_ID: author.USERNAME,
            NOTIFICATION_SENT_FROM_NAME: nameOf(author),
            NOTIFICATION_SENT_TO_DESIGNATION: to,
            NOTIFICATON_SENT_TO: lead.AGENT_CODE,
            LAST_ACTION_PERFORMED: action,
            NOTIFICATION_REMARK: remark,
            WHEN_NOTIFICATION_READ: '',
            NOTIFICATION_STATUS: 'New',
            NOTIFICATION_TYPE: 'Focused',
            CREATED_BY: author.USERNAME,
        };
        const age = NEWS.length - index;
        const at = format(subMinutes(new Date(), age * MINUTES_APART), 'yyyy-MM-dd HH:mm:ss');
        return { record, at, isRead: age > STILL_UNREAD };
    });
}
