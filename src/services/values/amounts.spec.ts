import { expect, it } from 'vitest';
import { amountOf, amountText, groupedAmount, readAmount, rupees } from './amounts';

it.each([
  ['90,000', '90000', '90,000'],
  [' 1,85,000 ', '185000', '1,85,000'],
  ['1,234,567.5', '1234567.5', '12,34,567.50'],
  ['₹ 12,000.00', '12000', '12,000'],
  ['Rs. 1,40,000/-', '140000', '1,40,000'],
  ['500 Rs', '500', '500'],
  ['INR 1 40 000 /-', '140000', '1,40,000'],
  ['3, 85, 000 rupees', '385000', '3,85,000'],
  ['.5', '0.5', '0.50'],
  ['12.', '12', '12'],
  ['007', '7', '7'],
  ['9999999999999.99', '9999999999999.99', '99,99,99,99,99,999.99'],
  ['0', '0', '0'],
  ['', '', ''],
  ['  ', '', '  '],
])('reads "%s" as %s and shows it as "%s"', (typed, plain, shown) => {
  expect(readAmount(typed)).toBe(plain);
  expect(groupedAmount(typed)).toBe(shown);
});

it.each([
  '12o',
  '-5',
  '+5',
  '1e5',
  '1.234',
  '12,50',
  '1,85,00',
  ',500',
  '.',
  ',',
  '1 00',
  '3.85 lakh',
  '10000000000000',
])('takes "%s" for no amount', (typed) => {
  expect([readAmount(typed), amountOf(typed)]).toEqual([undefined, undefined]);
  expect(groupedAmount(typed)).toBe(typed);
});

it.each([
  ['100000.50', '100000.5'],
  [100000.5, '100000.5'],
  ['1500.0000', '1500'],
  [33.333333, '33.33'],
  [-5, '-5'],
  ['NA', 'NA'],
  ['null', ''],
  [undefined, ''],
])('holds the stored amount %j as "%s"', (stored, text) => expect(amountText(stored)).toBe(text));

it.each([
  [252500, '₹ 2,52,500'],
  ['99999.5', '₹ 99,999.50'],
  ['2,65,92,000', '₹ 2,65,92,000'],
  ['500 Rs', '₹ 500'],
  ['as agreed', 'as agreed'],
  [0, '₹ 0'],
  ['null', ''],
  [undefined, ''],
])('shows %j rupees as %j', (amount, shown) => expect(rupees(amount)).toBe(shown));
