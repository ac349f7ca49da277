import { emptyDelivery, takeDeliveryRecord, } from "../../../src/services/records/dispatch/take-delivery.js";
import { ok } from "../../area.js";
import { moment } from "../../dates.js";
import { table } from "../../store/store.js";
/** Both oldest first. */
const instructions = table(() => []);
const deliveries = table(() => []);
export function addDelivery(store, record, CREATED_AT) {
    deliveries(store).push({
        ...record,
        DISPATCH_ID: deliveries(store).length + 1,
        UPDATED_BY: '',
        CREATED_AT,
    });
}
export function seedDelivery(store, lead, createdAt = moment()) {
    const delivery = { ...emptyDelivery(), green: '7', red: '4', blue: '2', remarks: 'All boxes are intact.' };
    addDelivery(store, takeDeliveryRecord(lead.SITE_ID, delivery, 'P1002'), createdAt);
}
/** The id comes as a number or as a text. */
const ofSite = (rows, siteId) => rows.filter((row) => String(row.SITE_ID) === String(siteId));
export const instructionsOf = (store, siteId) => ofSite(instructions(store), siteId);
export const deliveriesOf = (store, siteId) => ofSite(deliveries(store), siteId);
export const dispatch = {
    operations: {
        'GET /api/main/disaptchInsOne': ({ store, query }) => ok(instructionsOf(store, query.siteID)),
        'POST /api/main/disaptchInsOne': ({ store, body }) => {
            instructions(store).push(body);
            return ok('Dispatch instruction stored');
        },
        'POST /api/main/getDispatchDetails': ({ store, body }) => ok(deliveriesOf(store, body.SITE_ID)),
        'POST /api/main/create_dispatchdetails': ({ store, body }) => {
            addDelivery(store, body, moment());
            return ok('Delivery stored');
        },
    },
};
