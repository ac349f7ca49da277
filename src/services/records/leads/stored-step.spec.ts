import { expect, it } from 'vitest';
import { CANT_TELL } from '../../writes/writes';
import { lead } from './lead-reader';
import { isStepStored } from './stored-step';

const BEFORE = {
  CURRENT_STAGE: 'DESIGN',
  TOTAL_SITE_VALUE: 5000,
  REMARKS: '',
  FOLLOWUP_DATE: '2025-03-01',
  LAST_UPDATE_ACTIVITY: 'QUOTED',
  UPDATION_DATE: '2025-03-05 10:00:00',
};
const LATER = { UPDATION_DATE: '2025-03-05 10:00:09' };
const SAVED = { ...BEFORE, LAST_UPDATE_ACTIVITY: 'SAVED' };
const isStored = (update: object, now: object, ...history: object[]) =>
  isStepStored(lead, update, BEFORE, now, () => Promise.resolve([BEFORE, ...history, now]));

it.each([
  [
    'an amount in another spelling',
    { ...SAVED, TOTAL_SITE_VALUE: '7000' },
    { TOTAL_SITE_VALUE: '7000.00' },
    true,
  ],
  [
    'a day in another spelling',
    { ...SAVED, FOLLOWUP_DATE: '2025-03-09' },
    { FOLLOWUP_DATE: '09-Mar-2025' },
    true,
  ],
  [
    'another text that begins with four digits',
    { ...SAVED, REMARKS: '8622 SM' },
    { REMARKS: '8100 SF' },
    false,
  ],
  ["a colleague's step of the same kind", { ...SAVED, TOTAL_SITE_VALUE: 7000 }, {}, false],
  ['one of two values', { ...SAVED, TOTAL_SITE_VALUE: 7000, REMARKS: 'a' }, { REMARKS: 'a' }, false],
  ['a step without values', SAVED, {}, true],
  ['an emptied member that the service keeps', { ...SAVED, TOTAL_SITE_VALUE: '' }, {}, true],
  ['a member that is never given back', { ...SAVED, PCODE: 'P1' }, {}, true],
  [
    'who has saved it, where that is told',
    { ...SAVED, LAST_UPDATED_BY: 'P1' },
    { LAST_UPDATED_BY: 'P2' },
    false,
  ],
  ['who has saved it, where that is not told', { ...SAVED, LAST_UPDATED_BY: 'P1' }, {}, true],
  ["a desk's reason, where that is not told", { ...SAVED, OL_REJECTED_REASON: 'Sizes' }, {}, true],
  [
    'a member that is given back under another name',
    { ...SAVED, ISM_DATE: '2025-04-01' },
    { ISM_DATE_FORMATED: '2025-04-01' },
    true,
  ],
])('looks for %s', async (_, update, stored, isThere) => {
  expect(await isStored(update, { ...SAVED, ...stored, ...LATER })).toBe(isThere);
  expect(await isStored(update, BEFORE)).toBe(false);
});

it("takes the same user's last save for no proof that a day was emptied", async () => {
  const again = { ...BEFORE, FOLLOWUP_DATE: '' };
  expect(await isStored(again, BEFORE)).toBe(false);
  expect(await isStored(again, { ...again, ...LATER })).toBe(true);
  // The service may have kept the old day, or a colleague may have set another one.
  expect(await isStored(again, { ...BEFORE, ...LATER })).toBe(true);
  const theirs = { ...BEFORE, LAST_UPDATE_ACTIVITY: 'SAVED', FOLLOWUP_DATE: '2025-04-01', ...LATER };
  expect(await isStored(again, theirs, { ...again, ...LATER })).toBe(true);
  expect(await isStored(again, theirs)).toBe(false);
});

it('finds a step in the history once somebody has changed its values', async () => {
  const update = { ...SAVED, REMARKS: 'mine' };
  const theirs = { ...SAVED, REMARKS: 'theirs', ...LATER };
  expect(await isStored(update, theirs, { ...update, ...LATER })).toBe(true);
  expect(await isStored(update, theirs)).toBe(false);
  // An older step that has left the same values proves nothing.
  const older = { ...update, UPDATION_DATE: '2025-03-04 10:00:00' };
  expect(await isStored(update, theirs, older)).toBe(false);
});

it.each([
  ['fails', () => Promise.reject(new Error('Out of order'))],
  ['lacks the last steps', () => Promise.resolve([BEFORE])],
  ['only names the activity', () => Promise.resolve([{ LAST_UPDATE_ACTIVITY: 'SAVED', ...LATER }])],
])("can't tell where the history is needed and %s", async (_, history) => {
  const theirs = { ...SAVED, REMARKS: 'theirs', ...LATER };
  expect(await isStepStored(lead, { ...SAVED, REMARKS: 'mine' }, BEFORE, theirs, history)).toBe(CANT_TELL);
});

it('does without stamps', async () => {
  const withoutStamp = { ...BEFORE, UPDATION_DATE: undefined };
  const none = () => Promise.reject(new Error('not asked'));
  const find = (now: object) =>
    isStepStored(
      lead,
      { ...withoutStamp, LAST_UPDATE_ACTIVITY: 'SAVED', REMARKS: 'a' },
      withoutStamp,
      { ...withoutStamp, ...now },
      none,
    );
  expect(await find({ REMARKS: 'a', LAST_UPDATE_ACTIVITY: 'OTHER' })).toBe(true);
  expect(await find({ LAST_UPDATE_ACTIVITY: 'SAVED' })).toBe(false);
  // The service has kept the emptied day, and the last save has left the same activity.
  const emptied = { ...withoutStamp, FOLLOWUP_DATE: '' };
  expect(await isStepStored(lead, emptied, withoutStamp, withoutStamp, none)).toBe(CANT_TELL);
});

it('finds an update that changes nothing by its later stamp', async () => {
  expect(await isStored({ ...BEFORE, APP_ID: 'app' }, BEFORE)).toBe(false);
  expect(await isStored({ ...BEFORE, APP_ID: 'app' }, { ...BEFORE, ...LATER })).toBe(true);
  expect(await isStored({ APP_ID: 'app' }, BEFORE)).toBe(true);
});
