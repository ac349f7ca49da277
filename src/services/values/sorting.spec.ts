import { expect, it } from 'vitest';
import { arrayFilter, sort_array_by_key, SortComparator } from './sorting';

const leads = [
  { id: '10', CUSTOMER_NAME: 'beta', CREATION_DATE: '2024-03-05 09:00:00' },
  { id: '9', CUSTOMER_NAME: 'Gamma', CREATION_DATE: '2024-03-05 14:00:00' },
  { id: '100', CUSTOMER_NAME: 'alpha', CREATION_DATE: '2023-12-31' },
];

const blank = { id: 'blank', CUSTOMER_NAME: undefined, CREATION_DATE: undefined };
const withBlank = [...leads.slice(0, 1), blank, ...leads.slice(1)];

const ids = (rows: { id: unknown }[]) => rows.map((row) => row.id).join(' ');

it.each([
  ['name', 'blank 100 10 9'],
  ['date', '9 10 100 blank'],
] as const)('sorts leads by %s, also one without any', (choice, order) => {
  expect(ids(arrayFilter(choice, withBlank))).toBe(order);
});

it('sorts numbers by value and texts by character', () => {
  expect(ids(sort_array_by_key(leads, 'id'))).toBe('10 100 9');
  expect(ids(sort_array_by_key([{ id: 10 }, { id: 100 }, { id: 9 }], 'id'))).toBe('9 10 100');
});

it.each([
  ['id', 'asc', '', '9 10 100 blank'],
  ['CUSTOMER_NAME', 'desc', '', '9 10 100 blank'],
  ['CREATION_DATE', 'asc', 'date', 'blank 100 10 9'],
] as const)('sorts the column %s %s, also one without any', (column, direction, type, order) => {
  const compare = new SortComparator().startSort<(typeof withBlank)[number]>(column, direction, type);
  expect(ids(withBlank.toSorted(compare))).toBe(order);
});
