import type { SiteRecord } from '@services/admin/sites/site-record';
import { describe, expect, it } from 'vitest';
import { entriesOf, foldQuotations, historyDates } from './history-entries';

const row = (LAST_UPDATE_ACTIVITY: string, day: number, more: Partial<SiteRecord> = {}): SiteRecord => ({
  SITE_ID: '1',
  LAST_UPDATE_ACTIVITY,
  UPDATION_DATE: `2024-03-0${day} 10:15:00`,
  UPDATION_DATE_FORMATED: `0${day}-Mar-2024 10:15`,
  ...more,
});

describe('foldQuotations', () => {
  it('keeps the first of the latest quotations, sorts by time, and leaves the given list alone', () => {
    const [kept, bypass, start] = [
      row('QUOTATION_COLLECTED', 3),
      row('BY_PASS_DC', 4),
      row('INITIATE_DESIGN', 1),
    ];
    const DESIGN = [bypass, row('QUOTATION_COLLECTED', 2), kept, row('RE_QUOTATION_COLLECTED', 3), start];
    expect(foldQuotations({ DESIGN }, 'DESIGN')).toEqual({ DESIGN: [start, kept, bypass] });
    expect(DESIGN).toHaveLength(5);
  });

  it('keeps the order of a list without a quotation', () => {
    const DESIGN = [row('BY_PASS_DC', 4), row('INITIATE_DESIGN', 1)];
    expect(foldQuotations({ DESIGN }, 'DESIGN')).toEqual({ DESIGN });
  });
});

it.each([
  ['SITE_VISIT', 'KRF', 'KRF', ['Updated On : 05-Mar-2024 10:15']],
  ['DESIGN', 'KRF', 'Krf', []],
  [
    'DESIGN',
    'QUOTATION_COLLECTED',
    'Quotation Quoted',
    ['Quotation : ₹ 2,10,000', 'Updated On : 05-Mar-2024 10:15'],
  ],
  ['DESIGN', 'PROJECT_TYPE_CONFIRMED', 'Project Type Confirmed', []],
  ['BOOK_KITCHEN', 'PROJECT_TYPE_CONFIRMED', 'Project Type Confirmed', ['Civil (05-Mar-2024 10:15)']],
] as const)('lists in %s the step %s', (stage, activity, title, lines) => {
  const step = row(activity, 5, { PROJECT_TYPE: 'Civil', TOTAL_SITE_VALUE: '210000' });
  expect(entriesOf({ [stage]: [step] }, stage)).toEqual([{ title, lines }]);
});

describe('historyDates', () => {
  const none = { booking: undefined, dispatch: undefined, installation: undefined, closure: undefined };
  const expected = (day: string) => [row('EXPECTED_CLOSURE_DATE_UPDATE', 1, { EXPECTED_CLOSURE_DATE: day })];
  const dispatch = { DISPATCH: expected('2024-04-01') };
  const installation = { INSTALLATION: expected('2024-04-09') };
  const closure = { SITE_CLOSURE: [row('IJC_FORM_SUBMITTED', 7)] };

  it.each([
    [{}, { expectedClosureDate: '', LOG_ORDER_DATE: '', IjcFormDate: '' }],
    [
      { dispatch, closure },
      { expectedClosureDate: '01-Apr-2024', IjcFormDate: '07-Mar-2024 10:15:00', QcFormDate: '' },
    ],
    [{ dispatch, installation }, { expectedClosureDate: '09-Apr-2024' }],
    [{ installation, closure: { SITE_CLOSURE: [] } }, { expectedClosureDate: '09-Apr-2024 00:00:00' }],
    [
      { booking: { BOOK_KITCHEN: [row('LOG_ORDER', 2), row('LOG_ORDER_REQUEST_REJECTED', 3)] } },
      { LOG_ORDER_DATE: '03-Mar-2024' },
    ],
  ])('reads the dates of case %#', (parts, dates) => {
    expect(historyDates({ ...none, ...parts })).toMatchObject(dates);
  });
});
