import { dcStateOf, isValidationCompleted } from '@components/design/dc-state';
import type { LeadInfo } from '@services/records/leads/lead';
import { missingOf } from '@services/values/needs';
import { describe, expect, it } from 'vitest';
import { DESIGN, type Design, getLastUpdateActivity, needsForBooking } from './design';

const LEAD = {
  SITE_ID: '240001',
  AGENT_CODE: 'DL001',
  CUST_ID: '9820000000',
  CURRENT_STAGE: 'DESIGN',
  LAST_UPDATE_ACTIVITY: 'INITIATE_DESIGN',
  FINISH_TYPE: 'Acrylic',
  KITCHEN_SIZE: '0',
  BOOKING_AMOUNT: '1000',
  INSTALLATION_AMOUNT: 500,
  TOTAL_SITE_VALUE: '1500',
  ADVANCE_AMOUNT_COLLECTED_YN: 'NO',
} as LeadInfo;

const amounts = (materialAmount: string, installationAmount: string) => ({
  amounts: { materialAmount, installationAmount },
});

it.each<[string[], string, boolean]>([
  [[], '', true],
  [['INITIATE_DESIGN', 'constructor'], '', true],
  [['DC_VALIDATION', 'QUOTATION_COLLECTED', 'DC_RE-ASSIGNMENT'], 'SUBMITTED TO DC', false],
  [['DC_VALIDATION', 'DC_REFER_BACK'], 'REFERRED BACK BY DC', false],
  [['DC_VALIDATION', 'DC_APPROVED', 'QUERIES'], 'QUERY RAISED BY DC', false],
  [['DC_REFER_BACK', 'DC_VALIDATION', 'DC_APPROVED'], 'DC APPROVED', true],
  [['DC_REFER_BACK', 'BY_PASS_DC'], 'BYPASS DC DONE', true],
])('the history %j gives "%s"', (activities, expected, isCompleted) => {
  const state = dcStateOf(activities.map((LAST_UPDATE_ACTIVITY) => ({ LAST_UPDATE_ACTIVITY })));
  expect([state, isValidationCompleted(state)]).toEqual([expected, isCompleted]);
});

describe('a change of the form', () => {
  it.each<[Partial<Design>, string, boolean]>([
    [{}, 'INITIATE_DESIGN', false],
    [{ finishType: ' Acrylic ', kitchenSize: '0' }, 'INITIATE_DESIGN', false],
    [{ othersText: 'Cane' }, 'INITIATE_DESIGN', true],
    [{ followUpDate: '2030-01-01' }, 'INITIATE_DESIGN', true],
    [amounts('900', '600'), 'INITIATE_DESIGN', true],
    [{ kitchenSize: '90' }, 'KITCHEN_SIZE_SUBMITTED', true],
    [{ kitchenSize: '90', ...amounts('1', '') }, 'QUOTATION_COLLECTED', true],
    [{ finishType: 'Veneer', ...amounts('1', '') }, 'FINISH_TYPE_SUBMITTED', true],
  ])('%j is saved as %s', (change, activity, isPending) => {
    const design = { ...DESIGN.read(LEAD), ...change };
    expect([getLastUpdateActivity(design, LEAD), !DESIGN.same(design, DESIGN.read(LEAD))]).toEqual([
      activity,
      isPending,
    ]);
  });

  it.each([
    { BOOKING_AMOUNT: '', INSTALLATION_AMOUNT: '', TOTAL_SITE_VALUE: '' },
    { TOTAL_SITE_VALUE: '2000' },
  ])('is no quotation while the amounts stay as they are: %j', (stored) => {
    const lead = { ...LEAD, ...stored };
    expect(getLastUpdateActivity(DESIGN.read(lead), lead)).toBe('INITIATE_DESIGN');
  });
});

it.each<[Partial<LeadInfo>, object, boolean, boolean]>([
  // In each row: the lead, the gates, and whether a full order and a small order can be booked.
  [{}, {}, true, true],
  [{ TOTAL_SITE_VALUE: '' }, {}, false, false],
  [{ ADVANCE_AMOUNT_COLLECTED_YN: undefined }, {}, false, false],
  [{}, { ownerShipFlag: false }, false, false],
  [{ INSTALLATION_AMOUNT: '' }, {}, false, true],
  [{}, { isFinaizedProjectVerified: false }, false, true],
  [{}, { isValidationCompleted: false }, false, true],
])('booking with %j and %j', (fields, closed, full, small) => {
  const gates = {
    ownerShipFlag: true,
    isFinaizedProjectVerified: true,
    isValidationCompleted: true,
    ...closed,
  };
  const ready = ['Wardrobe', 'SMALL order'].map((PROJECT_TYPE) => {
    const lead = { ...LEAD, ...fields, PROJECT_TYPE };
    return !missingOf(needsForBooking(DESIGN.read(lead), lead, gates)).length;
  });
  expect(ready).toEqual([full, small]);
});
