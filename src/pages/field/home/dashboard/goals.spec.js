import { describe, expect, it } from 'vitest';
import { designerGoal, dnoGoal, supervisorKpi } from './goals';
describe('the lines of a goal card', () => {
    it.each([
        ['YTD BOOKING', ['4 UNITS', '₹ 9,50,000'], ['4 UNITS', '₹ 9,50,000'], ['37 %']],
        ['YTD FINALIZATION RATIO', ['37 %'], ['37 %'], ['37 %']],
        ['MONTHLY SITE CLOSED', ['4 UNITS', '₹ 9,50,000'], ['4 SITES'], ['37']],
    ])('%s, for designers, D&O users and supervisors', (Lable_Name, ...lines) => {
        const goal = { Lable_Name, Count: 4, Amount: '9,50,000', Ratio: 37 };
        expect([designerGoal(goal), dnoGoal(goal), supervisorKpi(goal)]).toEqual(lines);
    });
});
