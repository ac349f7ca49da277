import { READINESS_EVIDENCE, } from "../../../src/services/records/installation/site-readiness.js";
import { filterOf, ok } from "../../area.js";
import { seedComment } from "../../seed/comments.js";
import { PROJECT_TYPES } from "../../seed/master-lists.js";
import { seedFile } from "../../seed/pictures.js";
import { table } from "../../store/store.js";
const QUESTIONS = {
    MANDATORY_YES: [
        'Is the flooring complete?',
        'Are the plumbing and electrical points as in the drawing?',
        'Is there a dry, lockable place for the material?',
    ],
    MANDATORY: ['Is the painting complete?', 'Can the lift be used for the material?'],
};
const groups = (isAssigned) => ['MANDATORY_YES', 'MANDATORY'].map((type) => ({
    type,
    formQuestions: QUESTIONS[type].map((name) => ({ name, isAssigned })),
}));
const formBySite = table(() => new Map());
/** Gives a lead a form that is answered throughout, and unless told otherwise a picture as its evidence. */
export function seedReadiness(store, lead, { answer = 'Yes', evidence = true } = {}) {
    formBySite(store).set(lead.SITE_ID, {
        FORM_OPTIONS: groups(answer),
        REMARKS: 'The site is clean and dry.',
    });
    if (!evidence)
        return;
    seedComment(store, lead, {
        COMMENT_TITLE: READINESS_EVIDENCE.title,
        PAGE_TITLE: READINESS_EVIDENCE.page,
        COMMENT_BODY: lead.PROJECT_TYPE,
        ATTACHMENT_URL: [seedFile(store, lead, 'green-kitchen')],
    });
}
export const readinessMaster = () => [...PROJECT_TYPES, 'Modular', 'Civil'].map((PROJECT_TYPE) => ({ PROJECT_TYPE, FORM_OPTIONS: groups('') }));
export const readReadinessForm = ({ store, body }) => {
    const form = formBySite(store).get(filterOf(body).SITE_ID ?? '');
    return ok(form ? [form] : []);
};
export const replaceReadinessForm = ({ store, body }) => {
    const record = body;
    formBySite(store).set(String(record.SITE_ID), record);
    return ok('Form saved');
};
export const readiness = {
    operations: {
        'POST /api/main/getsitereadinessmaster': () => ok(readinessMaster()),
        'POST /api/main/getsitereadinessform': readReadinessForm,
        'POST /api/main/add_sitereadinessform': replaceReadinessForm,
    },
};
