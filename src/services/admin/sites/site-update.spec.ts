import { describe, expect, it } from 'vitest';
import { siteSearch } from './site-query';
import type { SiteRecord } from './site-record';
import { BOOKING_DATES, type SiteStep, siteUpdate } from './site-update';

const SITE: SiteRecord = {
  SITE_ID: '240001',
  AGENT_CODE: 'DL002',
  OWNER: 'P1016',
  SQ_NAME: 'null',
  FOLLOWUP_DATE: 'null',
  SCHEDULED_DATE: '2026-03-04 00:00:00',
  SCHEDULED_DATE_FORMATED: '2026-03-04',
  BOOK_KITCHEN_DATE: '2026-03-20',
  TOTAL_SITE_VALUE: 197000,
  ADVANCE_AMOUNT_RECEIVED: 0,
  MONEY_RECEIVED: null,
};

const update = (step: Partial<SiteStep>, USERID = 'DL001') =>
  siteUpdate(SITE, { PCode: 'P1010', USERID }, { activity: 'STEP', agent: 'site', values: 'texts', ...step });

describe("a site's update", () => {
  it.each<[SiteStep['body'], number, string[], string[]]>([
    [undefined, 30, ['BOOKING_AMOUNT'], ['OWNER_GROUP']],
    ['test', 29, ['OWNER_GROUP'], ['BOOKING_AMOUNT', 'INSTALLATION_AMOUNT']],
    ['lost', 31, ['REMARKS'], []],
    ['stage-move', 33, ['OWNER_GROUP', 'PCODE', 'CREATED_BY'], []],
    ['dispatch', 44, ['PENDING_AMOUNT_FLAG'], ['FINISH_TYPE']],
    ['workflow', 25, ['DC_DELIVERY_DATE'], ['SQ_NAME', 'TECH_SITE_CHECK_DATE']],
  ])('with the body %s has %i members', (body, count, present, absent) => {
    const members = Object.keys(update({ body }));
    expect(members).toHaveLength(count);
    expect(members).toEqual(expect.arrayContaining(present));
    expect(members.filter((member) => absent.includes(member))).toEqual([]);
  });

  it.each<[string, Partial<SiteStep>, object]>([
    ['empties an absent date, but no other "null"', {}, { FOLLOWUP_DATE: '', SQ_NAME: 'null' }],
    ['writes every value as a text', {}, { TOTAL_SITE_VALUE: '197000', MONEY_RECEIVED: 'null', CUST_ID: '' }],
    [
      'keeps the types that the site holds',
      { values: 'held' },
      { TOTAL_SITE_VALUE: 197000, MONEY_RECEIVED: null },
    ],
    ['keeps the booking date', {}, { BOOK_KITCHEN_DATE: '2026-03-20' }],
    ['blanks it when asked', { blanks: BOOKING_DATES }, { BOOK_KITCHEN_DATE: '' }],
    ["names the user's dealer", { agent: 'user' }, { AGENT_CODE: 'DL001', LAST_UPDATED_BY: 'P1010' }],
    [
      'names the owner from before the step',
      { agent: 'owner', sets: { OWNER: 'TC' } },
      { AGENT_CODE: 'P1016', OWNER: 'TC' },
    ],
    [
      "takes a lost site's day from its companion",
      { body: 'lost' },
      { SCHEDULED_DATE: '2026-03-04', ADVANCE_AMOUNT_RECEIVED: '', STATUS: 'LOST' },
    ],
  ])('%s', (_, step, members) => {
    expect(update(step)).toMatchObject(members);
  });

  it('leaves out, among held values, what the site lacks', () => {
    expect(update({ values: 'held' })).not.toHaveProperty('CUST_ID');
    expect(update({ values: 'held', orEmpty: ['CUST_ID'] })).toHaveProperty('CUST_ID', '');
  });
});

it('searches for a name in lower case, and for nothing else', () => {
  const filled = Object.entries(siteSearch('DL001', 'SQ_NAME', 'RAO-Modular')).filter(([, value]) => value);
  expect(Object.fromEntries(filled)).toEqual({ AGENT_CODE: 'DL001', SQ_NAME: 'rao-modular' });
});

it('leaves a site with its dealer when the user has none', () => {
  expect(update({ agent: 'user' }, '')).toMatchObject({ AGENT_CODE: 'DL002' });
});
