import { expect, it } from 'vitest';
import { CHECKLIST, withAnswer } from './checklist';
it('takes one answer for each of its 64 items', () => {
    const sizes = CHECKLIST.map(({ groups }) => groups.map(({ rows }) => rows.length));
    expect(sizes).toEqual([[7, 5, 3, 3], [3, 9, 4, 3, 5, 1, 4], [2, 2, 2], [11]]);
    const rows = CHECKLIST.flatMap(({ groups }) => groups.flatMap((group) => group.rows));
    const picks = rows.flatMap(({ item, choices }) => choices.map((choice) => ({ item, choice })));
    expect(picks).toHaveLength(129);
    const answers = picks.reduce((given, { item, choice }) => withAnswer(given, item, choice), withAnswer([], rows[5].item, 'Yes'));
    expect(answers).toEqual(rows.map(({ item, choices }) => ({ ...item, REMARK: choices.at(-1), NOTES: '' })));
});
