import { describe, expect, it } from 'vitest';
import { getMenuList } from './menu';
describe('the side menu', () => {
    it.each([
        { designation: 'ADMIN', access: {}, titles: ['Dashboard'] },
        {
            designation: 'RM',
            access: { LEAD_CAPTURE: 'All', HO_TECH_CHECK: 'ALL' },
            titles: ['Lead Capture', 'Ho Tech Check'],
        },
        { designation: 'RM', access: { LEAD_CAPTURE: 'ALL', HO_TECH_CHECK: 'All' }, titles: [] },
        { designation: 'RM', access: { REPORTS: 'ALL' }, titles: ['Reports'] },
        { designation: 'RM', access: { REPORTS: 'ALL' }, installed: true, titles: [] },
    ])('gives a $designation with $access $titles', ({ designation, access, installed = false, titles }) => {
        expect(getMenuList(designation, access, installed).map(({ title }) => title)).toEqual(titles);
    });
});
