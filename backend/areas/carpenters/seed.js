import { CARPENTER_SLOTS, SLOTS } from "../../../src/services/records/planner/visit-plan-times.js";
import { day } from "../../dates.js";
import { samplePdf } from "../../sample-pdf.js";
import { storeFile } from "../documents/files.js";
import { addPlan, isBooked, visitPlans } from "../planner/visit-plans.js";
import { roster, SUPERVISOR } from "./roster.js";
/** Gives a lead a carpenter visit, and says who comes. */
export function seedCarpenterVisit(store, { SITE_ID }, visit = {}) {
    const { daysFromNow = 1, withHelper = true, reason = 'Installation Phase 1', supervisor = SUPERVISOR, } = visit;
    const CARPENTER_ID = visit.carpenterId ?? (withHelper ? 304 : 305);
    const carpenter = roster(store).find((row) => row.CARPENTER_ID === CARPENTER_ID);
    if (!carpenter)
        throw new Error(`The roster has no carpenter ${CARPENTER_ID}`);
    const date = day(daysFromNow);
    const slot = visit.slot ?? SLOTS.find((one) => !isBooked(visitPlans(store), CARPENTER_ID, date, one));
    addPlan(store, {
        ...{ SITE_ID, CARPENTER_ID, SUPERVISOR_ID: supervisor, CREATED_BY: supervisor },
        ...{ VISIT_TYPE: 'CARPENTER_VISIT', SUPERVISOR_VISIT_REASON: '' },
        CARPENTER_VISIT_DONE: [
            {
                CARPENTER_ASSIGNED: carpenter.CARPENTER_NAME,
                CARPENTER_VISIT_REASON: reason,
                HELPER_ASSIGNED: (withHelper && carpenter.HELPER_ASSIGNED[0]?.HELPER_NAME) || '',
                ...{ VISIT_DATE_FROM: date, VISIT_DATE_TO: date, ...CARPENTER_SLOTS[slot ?? 'Slot 1'] },
            },
        ],
    });
    return carpenter;
}
function proofOf(store, name) {
    const path = `roderero/${SUPERVISOR}/Aadhar-${name.replace(' ', '-')}.pdf`;
    const ASSET_URL = storeFile(store, path, samplePdf(['Sample proof of identity', name]));
    return { UPLOADED_DATE: `${day(-40)} | 11:20 AM`, ASSET_URL };
}
/** Some have proofs, and another supervisor has one of today's slots. */
export function seedCarpenters(store) {
    for (const carpenter of roster(store).slice(0, 3)) {
        carpenter.CARPENTER_IMAGE_UPLOAD = JSON.stringify([proofOf(store, carpenter.CARPENTER_NAME)]);
        for (const helper of carpenter.HELPER_ASSIGNED)
            helper.HELPER_IMAGE = [JSON.stringify(proofOf(store, helper.HELPER_NAME))];
    }
    const site = visitPlans(store).find((row) => row.CARPENTER_ID && row.VISIT_DATE_FROM === day());
    if (site)
        seedCarpenterVisit(store, site, {
            carpenterId: 303,
            daysFromNow: 0,
            slot: 'Slot 3',
            supervisor: 'P1009',
        });
}
