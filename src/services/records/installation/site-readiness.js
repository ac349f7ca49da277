import { choice, list, record, text } from "../../requests/reader.js";
const question = record({
    name: text,
    /** "Yes", "No", or empty while it is unanswered. */
    isAssigned: text,
});
/** The questions of a "MANDATORY_YES" group must all be answered "Yes" before the materials are dispatched. */
export const groupType = choice('MANDATORY_YES', 'MANDATORY');
export const formQuestions = list(question);
const group = record({ type: groupType, formQuestions });
/** What is read back of a site's form. */
export const readinessForm = record({ FORM_OPTIONS: list(group), REMARKS: text });
/** The questions of one project type. */
export const readinessMaster = record({ PROJECT_TYPE: text, FORM_OPTIONS: list(group) });
export const READINESS_EVIDENCE = { title: 'SITE_READINESS_DOCUMENT', page: 'SitereadinessformPage' };
const questionsOf = ({ FORM_OPTIONS }) => FORM_OPTIONS.flatMap((group) => group.formQuestions);
const answersOf = (form) => JSON.stringify([form.REMARKS, ...questionsOf(form).map(({ name, isAssigned }) => [name, isAssigned])]);
export const isSameForm = (one, other) => answersOf(one) === answersOf(other);
/** A form as it is stored now, with the answers that somebody has changed since reading it. */
export function mergeAnswers(typed, read, now) {
    const answerIn = (form, name) => questionsOf(form).find((question) => question.name === name)?.isAssigned;
    return {
        FORM_OPTIONS: typed.FORM_OPTIONS.map((group) => ({
            ...group,
            formQuestions: group.formQuestions.map((question) => {
                const isChanged = question.isAssigned !== answerIn(read, question.name);
                return isChanged
                    ? question
                    : { ...question, isAssigned: answerIn(now, question.name) || question.isAssigned };
            }),
        })),
        REMARKS: typed.REMARKS === read.REMARKS ? now.REMARKS : typed.REMARKS,
    };
}
export const isAnswered = (groups) => groups.every((group) => group.formQuestions.every((question) => question.isAssigned));
