import { day } from "../../../dates.js";
import { seedSite } from "../sites/seed.js";
/** The top of the services list: a site of each colour, and one that another group holds. */
export const serviceSites = {
    seed(store) {
        const CURRENT_STAGE = 'IN_SERVICE';
        seedSite(store, {
            CURRENT_STAGE,
            OWNER: 'SERVICE',
            OWNER_GROUP: 'SERVICE',
            FOLLOWUP_DATE: day(3),
            IBNUMBER: 'IB-204417',
        });
        for (const COLOR_CODE of ['RED', 'YELLOW', 'GREEN', 'NO COLOR'])
            seedSite(store, { CURRENT_STAGE, COLOR_CODE });
    },
};
