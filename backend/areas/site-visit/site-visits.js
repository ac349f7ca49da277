import { samplePdf } from "../../sample-pdf.js";
import { seedImageList } from "../../seed/pictures.js";
/** Gives a lead the three lists of a finished visit. `stray` damages the stored KRF list. */
export function seedVisitFiles(store, lead, stray = '') {
    const form = samplePdf([
        'Kitchen Requirement Form',
        `${lead.CUSTOMER_NAME}, site ${lead.SITE_ID}`,
        'L-shaped, with a tall unit, a four-burner hob and a chimney.',
    ]);
    seedImageList(store, lead, 'SITE_VISIT_KITCHEN_MEASUREMENT', ['floor-plan']);
    seedImageList(store, lead, 'SITE_VISIT_SITE_CONDITION', ['bare-room']);
    seedImageList(store, lead, 'SITE_VISIT_KRF', [{ name: 'requirements.pdf', bytes: form }], stray);
}
const SMALL_ORDER_ROW = 4;
/** Far enough down the list that nobody meets the damaged one first. */
const DAMAGED_ROW = 9;
export const siteVisits = {
    seed: (store) => {
        const visiting = store.leads.filter(({ CURRENT_STAGE }) => CURRENT_STAGE === 'SITE_VISIT');
        visiting.forEach((lead, row) => {
            if (row === SMALL_ORDER_ROW)
                Object.assign(lead, { PROJECT_TYPE: 'Small Order', SQ_NAME: `${lead.CUSTOMER_NAME}-Small Order` });
            else if (row === DAMAGED_ROW)
                seedVisitFiles(store, lead, '{"IMAGE_DATA":[]}');
            else if (row % 2)
                seedVisitFiles(store, lead);
        });
        for (const lead of store.leads) {
            if (!['LEAD_CREATION', 'SITE_VISIT'].includes(lead.CURRENT_STAGE))
                seedVisitFiles(store, lead);
        }
    },
};
