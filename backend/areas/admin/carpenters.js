import { getDaysInMonth } from 'date-fns';
import { ok } from "../../area.js";
import { day } from "../../dates.js";
import { table } from "../../store/store.js";
import { addCarpenter } from "../carpenters/carpenters.js";
import { roster, SUPERVISOR } from "../carpenters/roster.js";
import { matches } from "../planner/visit-plans.js";
import { seedCarpenterWork } from "./planner/seed.js";
import { seedSite } from "./sites/seed.js";
/** The shared site details. Nothing is sent. */
const sharedMessages = table(() => []);
/** The supervisor has his carpenters from the field app's seed. The administrator needs one to assign at dispatch. */
function seedAdminsCarpenter(store) {
    const admin = store.users.find(({ DESIGNATION }) => DESIGNATION === 'ADMIN');
    if (!admin)
        throw new Error('No user is an administrator');
    return addCarpenter(store, admin, {
        CARPENTER_NAME: 'Manjunath Achar',
        CARPENTER_MOBILE: '9845072216',
        CARPENTER_ADDRESS: '27, Timber Yard Layout, Bengaluru',
        CARPENTER_EMAIL: 'manjunath.achar@example.com',
        CARPENTER_JOINING_DATE: `${day(-820)} 00:00:00`,
        CARPENTER_TYPE: 'Zivav Carpenter',
        CARPENTER_IMAGES: [],
        HELPER_ASSIGNED: [{ HELPER_NAME: 'Kiran Gowda', HELPER_MOBILE: '9741120358' }],
        CREATED_BY: admin.USERNAME,
    });
}
function seed(store) {
    const site = (CURRENT_STAGE) => seedSite(store, { CURRENT_STAGE });
    const toMonthsEnd = getDaysInMonth(new Date()) - new Date().getDate();
    seedCarpenterWork(store, site('INSTALLATION'), {
        daysFromNow: -2,
        days: 6,
        carpenterId: seedAdminsCarpenter(store),
    });
    seedCarpenterWork(store, site('DISPATCH'), { daysFromNow: toMonthsEnd, days: 4, by: SUPERVISOR });
}
/** The administrator build's carpenters, on the field app's roster. */
export const adminCarpenters = {
    operations: {
        'POST /api/main/SELECT_CARPENTER': ({ store, body }) => ok(roster(store).filter((row) => matches(row, body))),
        // The record names "ADMIN" as its creator, while the list asks for the user's own id.
        'POST /api/main/ADD_CARPENTER': ({ store, user, body }) => ok(addCarpenter(store, user, { ...body, CREATED_BY: user.USERNAME })),
        'POST /api/front-line/SHARE_DETAILS_AS_SMS': ({ store, body }) => {
            sharedMessages(store).push(body);
            return ok('SMS sent');
        },
    },
    seed,
};
