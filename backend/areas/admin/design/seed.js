import { day, moment } from "../../../dates.js";
import { samplePdf } from "../../../sample-pdf.js";
import { seedComment } from "../../../seed/comments.js";
import { seedFile } from "../../../seed/pictures.js";
import { seedNotification, seedSite } from "../sites/seed.js";
import { seedKrf } from "./krf.js";
const FILES = {
    MAIN_DESIGN_KIT_FILE: { name: 'main-design.pdf', bytes: samplePdf(['Main design', 'L-shaped, 11 units']) },
    RORI_DRAWING: 'floor-plan',
    '3D_RENDERING': 'walnut-kitchen',
};
/** Files a design document of each type: all three that a booking needs, unless told otherwise. */
export function seedDesignDocuments(store, site, types = Object.keys(FILES)) {
    for (const type of types) {
        const keys = {
            CUST_ID: site.CUST_ID,
            SITE_ID: site.SITE_ID,
            UPLOADED_BY: site.AGENT_CODE,
            STATUS: 'PENDING',
        };
        seedComment(store, site, {
            ...{ COMMENT_TITLE: 'DC_DOCUMENTS', COMMENT_BODY: type, PAGE_TITLE: 'DesigndetailviewPage' },
            COMMNENTED_BY_DESIGNATION: 'DESIGNER',
            ATTACHMENT_URL: [seedFile(store, site, FILES[type])],
            KEYS: Object.entries(keys).map(([TYPE, ID]) => ({ ID, TYPE })),
        });
    }
}
const AT_DC = { OWNER: 'DC', OWNER_GROUP: 'DC' };
const FIRST_STEPS = ['FOLLOWUP_DATE_UPDATE', 'FINISH_TYPE_SUBMITTED'];
const SUBMITTED = [...FIRST_STEPS, { LAST_UPDATE_ACTIVITY: 'DC_VALIDATION', ...AT_DC }];
function seedDesign(store, fields, steps) {
    const dates = { FOLLOWUP_DATE: day(3), KITCHEN_READY_DATE: day(60) };
    return seedSite(store, { CURRENT_STAGE: 'DESIGN', FINISH_TYPE: 'Acrylic', ...dates, ...fields }, steps);
}
/** A site with all six steps done, so that "Book Kitchen" opens the booking. */
export function seedBookableSite(store, fields = {}) {
    const amounts = { BOOKING_AMOUNT: 342000, INSTALLATION_AMOUNT: 18000, TOTAL_SITE_VALUE: 360000 };
    const steps = [...FIRST_STEPS, 'BY_PASS_DC', 'CUSTOMER_APPROVAL_WITH_OTP', 'QUOTATION_COLLECTED'];
    const site = seedDesign(store, { ...amounts, ...fields }, steps);
    seedDesignDocuments(store, site);
    seedKrf(store, site);
    return site;
}
export const adminDesignSeed = {
    seed(store) {
        const held = seedDesign(store, { ...AT_DC, RECEIVED_DATE_TIME: moment() }, SUBMITTED);
        seedDesignDocuments(store, held, ['RORI_DRAWING']);
        seedBookableSite(store);
        const wardrobe = { PROJECT_TYPE: 'Wardrobe', FINISH_TYPE: 'Zivav Sliding' };
        const referredBack = seedDesign(store, wardrobe, [...SUBMITTED, 'DC_REFER_BACK']);
        seedDesignDocuments(store, referredBack, ['MAIN_DESIGN_KIT_FILE', 'RORI_DRAWING']);
        seedNotification(store, seedSite(store, { CURRENT_STAGE: 'DESIGN' }));
    },
};
