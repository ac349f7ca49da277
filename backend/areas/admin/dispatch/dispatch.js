import { ok } from "../../../area.js";
import { moment } from "../../../dates.js";
import { isDispatched } from "../../../store/factory.js";
import { changeLead, findLead } from "../../../store/leads.js";
import { addDelivery, deliveriesOf } from "../../dispatch/dispatch.js";
import { seedOrders } from "./seed.js";
/** The administrator build's deliveries and pending amounts. */
export const adminDispatch = {
    operations: {
        // Its body still names the stage from before the move to dispatch, so it must not be taken whole.
        'POST /api/main/DISPATCH_UPDATE': ({ store, user, body }) => {
            const { SITE_ID, PENDING_AMOUNT_FLAG, LAST_UPDATE_ACTIVITY, LAST_UPDATED_BY } = body;
            changeLead(store, user, SITE_ID, { PENDING_AMOUNT_FLAG, LAST_UPDATE_ACTIVITY, LAST_UPDATED_BY });
            return ok('Site updated successfully');
        },
        'POST /api/main/CREATE_DISPATCH_DETAILS': ({ store, body }) => {
            addDelivery(store, body, moment());
            return ok('Delivery stored');
        },
        'POST /api/main/GET_DISPATCH_DETAILS': ({ store, body }) => {
            const { SITE_ID } = body;
            const taken = deliveriesOf(store, SITE_ID);
            const site = findLead(store, SITE_ID);
            if (taken.length || !site || !isDispatched(site))
                return ok(taken);
            // What was sent off. It isn't stored, since to the field app any row is a delivery.
            return ok([{ SITE_ID, TOTAL_BOX_RECEIVED: '10', CREATED_AT: '' }]);
        },
    },
    seed: seedOrders,
};
