import { describe, expect, it } from 'vitest';
import { missingOf, namesOf, needsLine, toldBy } from './needs';

describe('what a step needs', () => {
  it('is missing while its value is empty', () => {
    expect(missingOf({ date: '', amount: 0, files: undefined, address: 'Pune', owner: true })).toEqual([
      'date',
      'amount',
      'files',
    ]);
  });

  it.each([
    ['answered', false, 'Still needed for the visit: bank name, email ID, photos.'],
    ['loading', false, 'Still needed for the visit: bank name, email ID. Not known yet: photos.'],
    ['failed', false, 'Still needed for the visit: bank name, email ID. Not known yet: photos.'],
    ['loading', true, 'Still needed for the visit: bank name, email ID.'],
  ])('while the read is %s and has told %s, the line is "%s"', (state, fact, line) => {
    const needs = { photos: toldBy({ state: () => state }, fact) };
    expect(needsLine(needs, 'the visit', ['Enter Bank Name', 'Email ID'])).toBe(line);
    expect(missingOf(needs).length === 0).toBe(fact);
  });

  it.each([
    [['a'], 'a'],
    [['a', 'b', 'c', 'd', 'e', 'f'], 'a, b, c, d, e, f'],
    [['a', 'b', 'c', 'd', 'e', 'f', 'g'], 'a, b, c, d, e and 2 more'],
  ])('%j is named "%s"', (missing, text) => {
    expect(namesOf(missing)).toBe(text);
  });
});
