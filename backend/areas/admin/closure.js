import { VISIT_REASONS } from "../../../src/services/admin/planner/visit-reasons.js";
import { FORM_STEPS } from "../../../src/services/records/closure/closure.js";
import { ok } from "../../area.js";
import { day } from "../../dates.js";
import { findLead } from "../../store/leads.js";
import { table } from "../../store/store.js";
import { seedClosureFiles } from "../closure/seed.js";
import { jobCards, seedJobForms } from "../installation/job-forms.js";
import { closingOn } from "../installation/seed.js";
import { seedSiteWork, WORK_OF } from "../installation/site-work.js";
import { seedSupervisorVisit } from "./planner/seed.js";
import { seedNotification, seedSite } from "./sites/seed.js";
/** By site. The checklist has another shape than the field app's. */
const completionForms = table(() => new Map());
const checklists = table(() => new Map());
const keepIn = (forms) => ({ store, body }) => {
    forms(store).set(String(body.SITE_ID), body);
    return ok('Form saved');
};
const DATE_STEP = 'EXPECTED_CLOSURE_DATE_UPDATE';
/** A site under installation, with so many of its works recorded. A `dated` one has its expected closure date. */
export function seedInstallingSite(store, works, { dated = false } = {}) {
    const site = seedSite(store, { CURRENT_STAGE: 'INSTALLATION', ...closingOn(day(9)) }, [
        { LAST_UPDATE_ACTIVITY: DATE_STEP, CURRENT_STAGE: 'DISPATCH', ...closingOn(day(6)) },
        'INITIATE_INSTALLATION',
        ...(dated ? [DATE_STEP] : []),
    ]);
    seedSiteWork(store, site, works);
    return site;
}
/** A site that has been installed. Of its closing work only the `steps` are done. */
export function seedClosingSite(store, fields = {}, steps = []) {
    const site = seedSite(store, { CURRENT_STAGE: 'SITE_CLOSURE', ...closingOn(day(3)), ...fields }, [
        { LAST_UPDATE_ACTIVITY: DATE_STEP, CURRENT_STAGE: 'INSTALLATION', ...closingOn(day(-2)) },
        'INITIATE_SITE_CLOSURE',
        ...steps,
    ]);
    seedSiteWork(store, site, WORK_OF.all);
    return site;
}
/** A site that passes all six closing gates. */
export function seedFinishedSite(store, fields = {}) {
    const days = { JOB_COMPLETION_DATE_FORMATTED: day(-12), USABLE_DATE_FORMATTED: day(-13) };
    const steps = [DATE_STEP, FORM_STEPS.jobCompletion, FORM_STEPS.jobCard];
    const site = seedClosingSite(store, { ...days, ...fields }, steps);
    seedClosureFiles(store, site);
    seedJobForms(store, site);
    seedSupervisorVisit(store, site, VISIT_REASONS, { daysFromNow: -12, by: 'P1002' });
    return site;
}
export const adminClosure = {
    operations: {
        'POST /api/main/CREATE_JC_FORM': keepIn(completionForms),
        'POST /api/main/CREATE_QC_FORM': keepIn(checklists),
        // The field app reads the card back, and wants its days with dashes.
        'POST /api/main/CREATE_IJC_FORM': ({ store, body }) => {
            const card = Object.fromEntries(Object.entries(body).map(([member, value]) => [
                member,
                member.endsWith('_DATE') ? String(value).replaceAll('/', '-') : String(value),
            ]));
            jobCards(store).set(String(card.SITE_ID), card);
            Object.assign(findLead(store, card.SITE_ID) ?? {}, {
                JOB_COMPLETION_DATE_FORMATTED: card.JOB_COMPLETION_DATE?.slice(0, 10),
                USABLE_DATE_FORMATTED: card.USABLE_DATE?.slice(0, 10),
            });
            return ok('Form saved');
        },
    },
    seed(store) {
        const sites = [
            seedInstallingSite(store, WORK_OF.all / 2),
            seedClosingSite(store),
            seedFinishedSite(store),
        ];
        for (const site of sites)
            seedNotification(store, site, 'SUPERVISOR');
    },
};
