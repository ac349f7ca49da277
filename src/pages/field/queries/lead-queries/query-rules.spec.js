import { expect, it } from 'vitest';
import { isOwnSide, lockChange, mayWrite } from './query-rules';
it.each([
    ['OLD_ZAZA_DESIGNER', 'DESIGNER', true],
    ['DESIGNER', 'TC', false],
    ['SUPERVISOR', 'DESIGNER', false],
    ['D&O', 'D&O', true],
    ['D&O', 'DNO', false],
    ['ADMIN', 'TC', true],
    ['ADMIN', 'OL', false],
])('%s writes on a lead of %s: %s', (designation, group, may) => {
    expect(mayWrite(designation, designation === 'ADMIN', group)).toBe(may);
});
it.each([
    ['ZOREZ_DESIGNER', 'DC', true],
    ['ZOREZ_DESIGNER', 'DESIGNER', false],
    ['D&O', 'OLD_ZAZA_DESIGNER', true],
    ['SUPERVISOR', 'TC', false],
])('to %s, a query for %s stands on the own side: %s', (viewer, addressee, isOwn) => {
    expect(isOwnSide(viewer, addressee)).toBe(isOwn);
});
it.each([
    ['DESIGN', 'DESIGNER', false, undefined],
    ['HO_TECH_CHECK', 'DESIGNER', 0, 'lock'],
    ['HO_TECH_CHECK', 'DESIGNER', true, undefined],
    ['HO_TECH_CHECK', 'TC', 1, 'unlock'],
    ['HO_TECH_CHECK', 'TC', false, undefined],
])('in %s with %s, locked %s: %s', (CURRENT_STAGE, OWNER_GROUP, isLocked, change) => {
    expect(lockChange({ CURRENT_STAGE, OWNER_GROUP }, isLocked)).toBe(change);
});
