import { day } from "../../../dates.js";
import { samplePdf } from "../../../sample-pdf.js";
import { seedComment } from "../../../seed/comments.js";
import { seedFile } from "../../../seed/pictures.js";
import { seedSeventyPercent } from "../../book-kitchen/payment-details.js";
import { ORDER_STEPS } from "../../dispatch/seed.js";
import { seedNotification, seedSite } from "../sites/seed.js";
const PACKING_LISTS = {
    'Packing list of the cabinets.pdf': ['7 base units', '4 wall units', '1 tall unit'],
    'fittings.pdf': ['Handles and hinges', 'Skirting'],
};
function withSteps(store, site, steps) {
    seedSeventyPercent(store, site);
    for (const step of steps)
        ORDER_STEPS[step](store, site);
    return site;
}
/** A site in manufacturing for which these steps are done. */
export function seedManufacture(store, steps = [], fields = {}) {
    return withSteps(store, seedSite(store, { CURRENT_STAGE: 'ORDER_LOG', ...fields }), steps);
}
/** A dispatched site with its instruction and its packing lists, for which these further steps are done. */
export function seedDispatch(store, steps = [], fields = {}) {
    const closure = steps.includes('closureDate') ? { EXPECTED_CLOSURE_DATE: day(25) } : undefined;
    const site = seedSite(store, { CURRENT_STAGE: 'DISPATCH', ...closure, ...fields }, [
        'INITIATE_DISPATCH',
        ...(closure ? ['EXPECTED_CLOSURE_DATE_UPDATE'] : []),
        ...(steps.includes('delivery') ? ['TAKE_DELIVERY_FORM_SUBMITTED'] : []),
    ]);
    for (const [name, items] of Object.entries(PACKING_LISTS)) {
        const bytes = samplePdf(['Packing list', `Site ${site.SITE_ID}, ${site.CUSTOMER_NAME}`, '', ...items]);
        seedComment(store, site, {
            COMMENT_TITLE: 'PACKING_LIST_DOCUMENTS',
            COMMENT_BODY: 'PACKING_LIST',
            PAGE_TITLE: 'PACKING_LIST',
            COMMNENTED_BY: 'FACTORY',
            ATTACHMENT_URL: [seedFile(store, site, { name, bytes })],
        });
    }
    return withSteps(store, site, [
        'instruction',
        'readiness',
        ...steps.filter((step) => step !== 'closureDate'),
    ]);
}
/** Each goes to the top of its list, so the one on which the whole stage can be walked comes last. */
export function seedOrders(store) {
    seedManufacture(store, ['instruction', 'readiness']);
    seedManufacture(store);
    const inManufacture = seedManufacture(store, ['readiness']);
    seedDispatch(store);
    const dispatched = seedDispatch(store, ['closureDate', 'carpenter']);
    for (const site of [inManufacture, dispatched])
        for (const to of ['DESIGNER', 'SUPERVISOR'])
            seedNotification(store, site, to);
}
