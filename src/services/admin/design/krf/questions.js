const typed = (kind) => (key, caption) => ({ key, kind, caption });
const offered = (kind) => (key, caption, ...options) => ({ key, kind, caption, options });
export const count = typed('count');
export const size = typed('size');
export const line = typed('line');
export const text = typed('text');
export const part = typed('part');
export const radio = offered('radio');
export const select = offered('select');
export const ticks = offered('ticks');
export const yesNo = (key, caption) => radio(key, caption, 'Yes', 'No');
export const neededIf = (needed, question) => ({ ...question, needed });
export const optional = (question) => neededIf(() => false, question);
/** A question, and those that show while it has this answer. */
export function followed(question, answer, ...followUps) {
    const shown = (answers) => answers[question.key] === answer;
    return [question, ...followUps.map((followUp) => ({ ...followUp, shown }))];
}
/** "Yes" or "No", and the questions that show after a "Yes". */
export const ifWanted = (key, caption, ...followUps) => followed(yesNo(key, caption), 'Yes', ...followUps);
/** The entries of a list text, each of which ends in "_". The answer to `ticks` is such a text. */
export const entriesOf = (list = '') => String(list).split('_').slice(0, -1);
export const listOf = (entries) => entries.map((entry) => `${entry}_`).join('');
/** "4_2" */
export function pair(key, first, second) {
    return {
        key,
        parts: [first, second],
        write: (parts) => parts.join('_'),
        read: (stored) => {
            const [head, ...rest] = stored.split('_');
            return [head, rest.join('_')];
        },
    };
}
/** "In Base:Profile_In Wall:Knob_", from the key of the answer that stands behind each label. */
export function labelledList(key, partByLabel) {
    const labels = Object.keys(partByLabel);
    return {
        key,
        parts: Object.values(partByLabel),
        write: (parts) => listOf(labels.flatMap((label, at) => (parts[at] ? `${label}:${parts[at]}` : []))),
        read: (stored) => {
            const entries = entriesOf(stored).map((entry) => entry.split(':'));
            return labels.map((label) => entries.find(([name]) => name === label)?.[1]);
        },
    };
}
