import { no, ok } from "../../../area.js";
import { findLead } from "../../../store/leads.js";
import { audienceOf } from "../../home/notifications.js";
import { seedNotification } from "../sites/seed.js";
function asListed(store, { NOTIFICATION_VIEWED, CREATED_AT, ...stored }) {
    return {
        ...stored,
        CURRENT_STAGE: findLead(store, stored.SITE_ID)?.CURRENT_STAGE ?? stored.CURRENT_STAGE,
        WHEN_NOTIFICATION_SENT: CREATED_AT,
        NOTIFICATION_STATUS: NOTIFICATION_VIEWED === 'UNREAD' ? 'New' : 'Read',
    };
}
/** Oldest first. Each is about the newest site of its stage at the second dealer. The three stages from the booking on bring their own. */
const NEWS = [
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
export const notificationCentre = {
    operations: {
        'POST /api/main/getNotification': ({ store, user, body }) => {
            const query = body;
            const dealers = query.NOTIFICATON_SENT_TO ? query.NOTIFICATON_SENT_TO.split(',') : user.dealers;
            const reader = audienceOf(query.NOTIFICATION_SENT_TO_DESIGNATION);
            const found = store.notifications
                .filter((one) => one.NOTIFICATION_TYPE === query.NOTIFICATION_TYPE)
                // No step writes to "ADMIN", who reads along with everybody. Its own steps name no dealer.
                .filter((one) => reader === 'ADMIN' || audienceOf(one.NOTIFICATION_SENT_TO_DESIGNATION) === reader)
                .filter((one) => dealers.includes(findLead(store, one.SITE_ID)?.AGENT_CODE ?? one.AGENT_CODE));
            return ok(found.map((one) => asListed(store, one)).reverse());
        },
        'POST /api/main/notificationUpdateForRead': ({ store, body }) => {
            const id = String(body.NOTIFICATION_ID);
            const found = store.notifications.find(({ NOTIFICATION_ID }) => NOTIFICATION_ID === id);
            if (!found)
                return no('No such notification exist');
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
