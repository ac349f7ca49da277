import { format, subHours } from 'date-fns';
import { seedLead } from "../../../seed/leads.js";
import { DEALERS } from "../../../seed/users.js";
import { nameOf } from "../../../store/users.js";
import { addNotification } from "../../home/notifications.js";
const hoursAgo = (hours) => format(subHours(new Date(), hours), 'yyyy-MM-dd HH:mm:ss');
/**
 * Adds a site on which the administrator build may act, at the top of its list: unless told otherwise a "Modular"
 * lead at DL002 with the `OWNER` "" in the group "DESIGNER". Each step, oldest first, gives it one more history row in
 * its stage. A step's members go into that row only: the site stands as `fields` say.
 *
 * `seedSite(store, { CURRENT_STAGE: 'DESIGN' }, [{ LAST_UPDATE_ACTIVITY: 'DC_VALIDATION', OWNER: 'DC' }, 'DC_REFER_BACK'])`
 */
export function seedSite(store, fields = {}, steps = []) {
    const site = seedLead(store, {
        AGENT_CODE: 'DL002',
        OWNER: '',
        OWNER_GROUP: 'DESIGNER',
        PROJECT_TYPE: 'Modular',
        UPDATION_DATE: hoursAgo(steps.length + 1),
        ...fields,
    });
    Object.assign(store.customers.get(site.CUST_ID) ?? {}, { PINCODE: DEALERS[site.AGENT_CODE]?.pincode });
    steps.forEach((step, index) => {
        const row = typeof step === 'string' ? { LAST_UPDATE_ACTIVITY: step } : step;
        site.LAST_UPDATE_ACTIVITY = row.LAST_UPDATE_ACTIVITY;
        site.UPDATION_DATE = hoursAgo(steps.length - index);
        store.history.push({ ...site, ...row });
    });
    return site;
}
/**
 * Gives a site an unread "Focused" notification, whose card opens the list of the site's stage. "ADMIN" reads those
 * to every designation.
 */
export function seedNotification(store, site, to = 'DESIGNER', more = {}) {
    return addNotification(store, {
        SITE_ID: site.SITE_ID,
        CURRENT_STAGE: site.CURRENT_STAGE,
        CUSTOMER_NAME: site.CUSTOMER_NAME ?? '',
        APP_NAME: 'ZIVAV',
        NOTIFICATION_SENT_FROM_DESIGNATION: 'MANAGER_OPERATIONS',
        NOTIFICATION_SENT_FROM_ID: 'P1011',
        NOTIFICATION_SENT_FROM_NAME: 'Arvind Rao',
        NOTIFICATION_SENT_TO_DESIGNATION: to,
        NOTIFICATON_SENT_TO: site.AGENT_CODE,
        LAST_ACTION_PERFORMED: 'Site is waiting for its next step',
        NOTIFICATION_REMARK: '',
        WHEN_NOTIFICATION_READ: '',
        NOTIFICATION_STATUS: 'New',
        NOTIFICATION_TYPE: 'Focused',
        CREATED_BY: 'P1011',
        ...more,
    });
}
/** For `seedNotification`: the first user of a designation as the sender. */
export function sentBy(store, designation) {
    const user = store.users.find(({ DESIGNATION }) => DESIGNATION === designation);
    if (!user)
        throw new Error(`No user is a ${designation}`);
    return {
        NOTIFICATION_SENT_FROM_DESIGNATION: designation,
        NOTIFICATION_SENT_FROM_ID: user.USERNAME,
        NOTIFICATION_SENT_FROM_NAME: nameOf(user),
        CREATED_BY: user.USERNAME,
    };
}
