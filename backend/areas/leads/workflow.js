import { ok } from "../../area.js";
import { moment } from "../../dates.js";
import { changeLead } from "../../store/leads.js";
// prettier-ignore
const ALWAYS_TAKEN = [
    'CURRENT_STAGE', 'OWNER', 'OWNER_GROUP', 'LAST_UPDATE_ACTIVITY', 'LAST_UPDATED_BY', 'DC_REFERBACK_REMARKS',
    'HO_TECH_REJECTED_REASON',
];
const TAKEN_FOR_VALIDATION = [...ALWAYS_TAKEN, 'SUBMISSION_TYPE', 'REMARKS', 'KITCHEN_READY_DATE'];
export const workflow = {
    operations: {
        // The rest of the record is a copy, in parts blanked, and must not reach the lead.
        'POST /api/main/create_workflow': ({ store, user, body }) => {
            const record = body;
            const isValidation = record.LAST_UPDATE_ACTIVITY === 'DC_VALIDATION';
            const taken = isValidation ? TAKEN_FOR_VALIDATION : ALWAYS_TAKEN;
            changeLead(store, user, record.SITE_ID, {
                ...Object.fromEntries(Object.entries(record).filter(([field]) => taken.includes(field))),
                ...(isValidation && { RECEIVED_DATE_TIME: moment() }),
            });
            return ok('Workflow created successfully');
        },
    },
};
