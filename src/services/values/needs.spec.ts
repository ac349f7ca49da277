import { describe, expect, it } from 'vitest';
import { missingOf, namesOf } from './needs';

describe('what a step needs', () => {
  it('is missing while its value is empty', () => {
    expect(missingOf({ date: '', amount: 0, files: undefined, address: 'Pune', owner: true })).toEqual([
      'date',
      'amount',
      'files',
    ]);
  });

  it.each([
    [['a'], 'a'],
    [['a', 'b', 'c', 'd', 'e', 'f'], 'a, b, c, d, e, f'],
    [['a', 'b', 'c', 'd', 'e', 'f', 'g'], 'a, b, c, d, e and 2 more'],
  ])('%j is named "%s"', (missing, text) => {
    expect(namesOf(missing)).toBe(text);
  });
});
