import { byName, flag, list, optional, record, text } from "../../requests/reader.js";
const question = record({
    QUESTIONS: text,
    /** The kind of answer, a key of `QC_CHOICES`. Any other takes a text. */
    QUESTION_AWNS: text,
    SELECTED_VALUE: text,
    IS_SELECTED: optional(flag),
});
/** How the questions are read, unlike how they are sent: each title is the one key of its object. */
export const qcFormList = list(byName(list(byName(list(question)))));
export const QC_CHOICES = {
    YN: ['Yes', 'No', 'NA'],
    GB: ['Good', 'Bad', 'NA'],
    GA: ['Good', 'Average', 'NA'],
    ML: ['More', 'Less', 'NA'],
    DN: ['Done', 'Not Done', 'NA'],
};
const titled = (elements) => elements.flatMap((element) => Object.entries(element).slice(0, 1));
export const qcGroupsOf = (form) => titled(form).map(([header, subHeaders]) => ({
    header,
    values: titled(subHeaders).map(([subHeader, questions]) => ({ subHeader, questions })),
}));
export function mapQuestions(groups, change) {
    return groups.map(({ header, values }) => ({
        header,
        values: values.map(({ subHeader, questions }) => ({ subHeader, questions: questions.map(change) })),
    }));
}
export const questionsOf = (groups) => groups.flatMap(({ values }) => values.flatMap(({ questions }) => questions));
