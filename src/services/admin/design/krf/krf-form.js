import { COOKING_ZONE } from './cooking-zone';
import { DRY_ZONE } from './dry-storage';
import { KITCHEN_INFO } from './kitchen-info';
import { isAnswer } from './krf-record';
import { OTHER } from './other-options';
import { entriesOf, listOf } from './questions';
import { WET_ZONE } from './wet-zone';
export const SECTIONS = {
    KITCHEN_INFO,
    COOKING_ZONE,
    WET_ZONE,
    DRY_ZONE,
    OTHER,
};
function bySection(make) {
    const keys = Object.keys(SECTIONS);
    return Object.fromEntries(keys.map((key) => [key, make(SECTIONS[key], key)]));
}
function questionsOf({ groups }) {
    return groups
        .flatMap(({ rows }) => rows.flat())
        .flatMap((question) => [question, ...(question.sizes ?? [])]);
}
const isAmount = ({ kind }) => kind === 'count' || kind === 'size';
export const isShown = (question, answers) => question.shown?.(answers) ?? true;
export const isNeeded = (question, answers) => isShown(question, answers) && (question.needed?.(answers) ?? true);
export function isMissing(question, answers) {
    const answer = answers[question.key];
    return isNeeded(question, answers) && (isAmount(question) ? Number(answer) === 0 : answer === '');
}
export const isComplete = (form, key) => !questionsOf(SECTIONS[key]).some((question) => isMissing(question, form[key]));
/** The answer to `ticks` with these options ticked, in the order in which they are offered. */
export const tickedList = ({ options = [] }, ticked) => listOf(options.filter((option) => ticked.includes(option)));
function loadAnswer(question, stored) {
    if (!isAnswer(stored))
        return isAmount(question) ? 0 : '';
    if (question.kind === 'ticks')
        return tickedList(question, entriesOf(stored));
    return !question.options || question.options.includes(String(stored)) ? stored : '';
}
function loadSection(section, stored) {
    const answers = {};
    for (const question of questionsOf(section))
        answers[question.key] = loadAnswer(question, stored[question.key]);
    for (const key of section.kept ?? [])
        answers[key] = isAnswer(stored[key]) ? stored[key] : '';
    for (const joined of section.joined ?? []) {
        const text = stored[joined.key];
        const values = isAnswer(text) ? joined.read(String(text)) : [];
        for (const [at, part] of joined.parts.entries())
            answers[part] = values[at] ?? answers[part] ?? '';
    }
    return answers;
}
/** The form of a stored record, or a new one. What the record lacks, or no question offers, is unanswered. */
export const loadForm = (record) => bySection((section, key) => loadSection(section, record?.[key]?.[0] ?? {}));
export function withAnswer(form, section, key, answer) {
    const answers = { ...form[section], [key]: answer };
    return {
        ...form,
        [section]: { ...answers, ...SECTIONS[section].afterAnswer?.(key, answers, form[section]) },
    };
}
export const readyToSave = (form) => bySection((section, key) => ({ ...form[key], ...section.beforeSave?.(form[key]) }));
export function recordSections(form) {
    return bySection(({ joined = [] }, key) => {
        const answers = form[key];
        const parts = joined.flatMap((one) => one.parts);
        const plain = Object.entries(answers).filter(([name]) => !parts.includes(name));
        const texts = joined.map((one) => [one.key, one.write(one.parts.map((part) => answers[part] ?? ''))]);
        return [Object.fromEntries([...plain, ...texts])];
    });
}
