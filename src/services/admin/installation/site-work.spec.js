import { expect, it } from 'vitest';
import { isMandatoryWorkPending, setWorkDetails } from './site-work';
const works = (...names) => names.map((WORK_DONE, index) => ({ POSITION_OF_WORK: index + 1, WORK_DONE }));
const MASTER = works('Base Units', 'Appliance Installation', 'Kitchen Usable', 'Miscellaneous Installation');
it('keeps the order of the master, and takes the first recorded row of a work', () => {
    const recorded = [
        { POSITION_OF_WORK: 9, WORK_DONE: 'Kitchen Usable', WORK_DATE: '2024-03-05' },
        { POSITION_OF_WORK: 3, WORK_DONE: 'Kitchen Usable', WORK_DATE: '2024-03-06' },
        { POSITION_OF_WORK: 5, WORK_DONE: 'Painting', WORK_DATE: '2024-03-07' },
    ];
    const merged = setWorkDetails(MASTER, recorded);
    expect(merged.map((row) => row.isDone)).toEqual([false, false, true, false]);
    expect(merged[2]).toMatchObject(recorded[0]);
});
it.each([
    [[], true],
    [['Base Units'], true],
    [['Base Units', 'Kitchen Usable'], false],
    [['Base Units', 'kitchen usable', 'Kitchen Usable '], true],
])('with %j recorded, mandatory work is pending: %s', (names, isPending) => {
    expect(isMandatoryWorkPending(setWorkDetails(MASTER, works(...names)))).toBe(isPending);
});
