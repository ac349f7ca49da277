import { describe, expect, it } from 'vitest';
import { missingOf, needsLine, toldBy } from './needs';
import { shortList } from './texts';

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

  it('keeps the name of a file', () => {
    const needs = { 'the upload of "Site Plan.pdf"': false };
    expect(needsLine(needs)).toBe('Still needed: the upload of "Site Plan.pdf".');
  });

  it.each([
    [['a'], 'a'],
    [['a', 'b', 'c', 'd', 'e', 'f'], 'a, b, c, d, e, f'],
    [['a', 'b', 'c', 'd', 'e', 'f', 'g'], 'a, b, c, d, e and 2 more'],
  ])('%j is named "%s"', (missing, text) => {
    expect(shortList(missing)).toBe(text);
  });
});
