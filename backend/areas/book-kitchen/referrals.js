import { ok } from "../../area.js";
import { table } from "../../store/store.js";
/** By site and stage. */
const stored = table(() => new Map());
export const referralsOf = (store, siteId = '', stage = '') => stored(store).get(`${siteId} ${stage}`) ?? [];
export const referrals = {
    operations: {
        'GET /api/main/customer_referrals': ({ store, query: { siteId, currentStage = '' } }) => {
            const found = referralsOf(store, siteId, currentStage);
            return ok({ TOTAL_REFERRAL_COUNT: found.length, [currentStage]: found });
        },
        'POST /api/main/customer_referrals': ({ store, body }) => {
            const record = body;
            stored(store).set(`${record.SITE_ID} ${record.CURRENT_STAGE}`, record.REFERRAL_DETAILS);
            return ok('Referrals stored');
        },
    },
};
