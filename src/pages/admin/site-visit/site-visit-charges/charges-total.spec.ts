import { expect, it } from 'vitest';
import { chargesTotal } from './charges-total';

it.each([
  [undefined, '250', 250],
  ['null', '250', 250],
  ['500', '250.5', 750.5],
  [500, ' ', 500],
  ['0.1', '0.2', 0.3],
])('%s received and charges of "%s" make %s', (received, charges, total) => {
  expect(chargesTotal(received, charges)).toBe(total);
});
