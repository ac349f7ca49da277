import { HISTORY_STAGES } from "../../../../src/services/admin/sites/site-record.js";
import { filterOf, no, ok } from "../../../area.js";
import { samplePdf } from "../../../sample-pdf.js";
import { seedFile } from "../../../seed/pictures.js";
import { findLead } from "../../../store/leads.js";
import { STAGES_BY_NAME } from "../../leads/history.js";
import { siteRow } from "./rows.js";
const stepsOf = (store, siteId) => store.history.filter((step) => step.SITE_ID === siteId);
/** The administrator build looks for everything between the booking and the logged order under "BOOK_KITCHEN". */
const followsBooking = ({ CURRENT_STAGE, LAST_UPDATE_ACTIVITY }) => ['HO_TECH_CHECK', 'D&O_APPROVAL'].includes(CURRENT_STAGE) || !!LAST_UPDATE_ACTIVITY?.includes('LOG_ORDER');
const belongsTo = (name, step) => STAGES_BY_NAME[name]?.includes(step.CURRENT_STAGE) || (name === 'BOOK_KITCHEN' && followsBooking(step));
const byStage = ({ store, body }) => {
    const steps = stepsOf(store, filterOf(body).SITE_ID);
    return ok(HISTORY_STAGES.map((name) => ({ [name]: steps.filter((step) => belongsTo(name, step)).map(siteRow) })));
};
const asPdf = ({ store, body }) => {
    const lead = findLead(store, filterOf(body).SITE_ID);
    if (!lead)
        return no('No such site exist');
    const lines = stepsOf(store, lead.SITE_ID).map((step) => `${step.UPDATION_DATE}   ${step.LAST_UPDATE_ACTIVITY}`);
    const bytes = samplePdf(['Site history', `Site ${lead.SITE_ID}, ${lead.CUSTOMER_NAME}`, '', ...lines]);
    return ok({ assetUrl: seedFile(store, lead, { name: 'site-history.pdf', bytes }) });
};
export const siteHistory = {
    operations: {
        'POST /api/main/SITE_HISTORY': byStage,
        'POST /api/main/DOWNLOAD_SITE_HISTORY': asPdf,
    },
};
