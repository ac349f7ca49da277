import { filterOf, ok } from "../../area.js";
import { samplePdf } from "../../sample-pdf.js";
import { seedFile } from "../../seed/pictures.js";
import { isDispatched } from "../../store/factory.js";
import { findLead } from "../../store/leads.js";
/** The history's names for the stages. Screens read the reply by position, so the order counts. */
export const STAGES_BY_NAME = {
    LEAD_CREATION: ['LEAD_CREATION'],
    SITE_VISIT: ['SITE_VISIT'],
    DESIGN: ['DESIGN'],
    BOOK_KITCHEN: ['BOOK_KITCHEN'],
    ORDER_LOGGING: ['ORDER_LOGGING'],
    MANUFACTURE: ['ORDER_LOG'],
    DISPATCH: ['DISPATCH'],
    INSTALLATION: ['INSTALLATION', 'INSTALLATION_PHASE_1', 'INSTALLATION_PHASE_2'],
    SITE_CLOSURE: ['SITE_CLOSURE', 'CLOSED'],
    COMPLAINTS: ['IN_SERVICE', 'CLOSED_SERVICE'],
    HO_TECH_CHECK: ['HO_TECH_CHECK'],
    'D&O_APPROVAL': ['D&O_APPROVAL'],
};
const siteHistory = ({ store, body }) => {
    const { SITE_ID } = filterOf(body);
    const steps = store.history.filter((step) => step.SITE_ID === SITE_ID);
    return ok(Object.entries(STAGES_BY_NAME).map(([name, stages]) => ({
        [name]: steps.filter((step) => stages.includes(step.CURRENT_STAGE)),
    })));
};
export function packingDocument(store, lead, soNumber, items) {
    const bytes = samplePdf(['Packing list', `Site ${lead.SITE_ID}, ${lead.CUSTOMER_NAME}`, '', ...items]);
    const pdfLink = seedFile(store, lead, { name: `packing-list-${soNumber || 'site'}.pdf`, bytes });
    return { soNumber, siteID: lead.SITE_ID, pdfLink };
}
/** From its dispatch on, a lead has one for each sales order and one for the fittings. */
const packingLists = ({ store, body }) => {
    const lead = findLead(store, body.SITE_APP_ID);
    if (!lead?.SO_NUMBER || !isDispatched(lead))
        return ok('', { DATA: [] });
    const units = ['7 base units', '4 wall units', '1 tall unit'];
    const DATA = [
        ...lead.SO_NUMBER.split('|').map((soNumber) => packingDocument(store, lead, soNumber, units)),
        packingDocument(store, lead, '', ['Handles and hinges', 'Skirting']),
    ];
    return ok('', { DATA });
};
export const history = {
    operations: {
        'POST /api/main/site_history': siteHistory,
        'POST /api/main/get_delivery_doc': packingLists,
    },
};
