import { expect, it } from 'vitest';
import { hasArrived } from './lead-update';

const BEFORE = { CURRENT_STAGE: 'DESIGN', TOTAL_SITE_VALUE: 5000, LAST_UPDATE_ACTIVITY: 'QUOTED' };
const SAVED = { ...BEFORE, LAST_UPDATE_ACTIVITY: 'SAVED' };

it.each([
  ['an amount in another spelling', { ...SAVED, TOTAL_SITE_VALUE: '7000' }, { TOTAL_SITE_VALUE: 7000 }, true],
  ["a colleague's step of the same kind", { ...SAVED, TOTAL_SITE_VALUE: 7000 }, {}, false],
  ['a step without values', SAVED, {}, true],
  ['an emptied member that the service keeps', { ...SAVED, TOTAL_SITE_VALUE: '' }, {}, true],
  ['a member that is never given back', { ...SAVED, PCODE: 'P1' }, {}, true],
  ['a first value', { ...BEFORE, FOLLOWUP_DATE: '2025-03-05' }, { FOLLOWUP_DATE: '2025-03-05' }, true],
])('looks for %s', (_, update, stored, isThere) => {
  expect(hasArrived(update, BEFORE, { ...SAVED, ...stored })).toBe(isThere);
  expect(hasArrived(update, BEFORE, BEFORE)).toBe(false);
});

it('takes an update that changes nothing for stored', () => {
  expect(hasArrived({ ...BEFORE, APP_ID: 'app' }, BEFORE, BEFORE)).toBe(true);
});
