import { filterOf, ok } from "../../../area.js";
import { changeLead } from "../../../store/leads.js";
import { table } from "../../../store/store.js";
import { SAMPLE_KRF } from "./sample-krf.js";
/** By site. */
const forms = table(() => new Map());
/** Gives a site a complete requirement form, but for the sections given. */
export function seedKrf(store, { SITE_ID }, given = {}) {
    forms(store).set(SITE_ID, { ...SAMPLE_KRF, ...given });
}
export const krf = {
    operations: {
        'POST /api/main/GET_KRF': ({ store, body }) => ok([forms(store).get(filterOf(body)['SITE_ID'] ?? '') ?? []].flat()),
        'POST /api/main/ADD_KRF': ({ store, user, body }) => {
            const record = body;
            const siteId = String(record.SITE_ID);
            if (!forms(store).has(siteId))
                changeLead(store, user, siteId, { LAST_UPDATE_ACTIVITY: 'KRF', LAST_UPDATED_BY: record.PCODE });
            forms(store).set(siteId, record);
            return ok('KRF saved');
        },
    },
};
