import { expect, it } from 'vitest';
import type { LeadInfo } from './lead';
import { day, leadForm, storedApart } from './lead-form';

const FORM = leadForm({
  sitesType: 'TYPE_OF_SITE',
  ismDate: day('ISM_DATE', 'ISM_DATE_FORMATED'),
  charge: storedApart('MONEY_RECEIVED'),
});

const lead = (TYPE_OF_SITE: string, ISM_DATE_FORMATED: string) =>
  ({ SITE_ID: '1', TYPE_OF_SITE, ISM_DATE_FORMATED, MONEY_RECEIVED: 500 }) as LeadInfo;

const SEEN = lead('Flat', '2026-01-05');
const START = FORM.read(SEEN);

it.each([
  ['takes what a colleague has changed', {}, lead('Bungalow', '07-01-2026'), ['Bungalow', '2026-01-07']],
  ['keeps what was typed', { sitesType: 'Villa' }, lead('Bungalow', '2026-01-07'), ['Villa', '2026-01-07']],
  ['keeps an entry that was emptied', { sitesType: '' }, lead('Bungalow', '2026-01-05'), ['', '2026-01-05']],
  ['takes blanks for no change', { sitesType: 'Flat ' }, lead('Bungalow', ''), ['Bungalow', '']],
])('%s', (_, typed, now, [sitesType, ismDate]) => {
  expect(FORM.merge({ ...START, ...typed }, START, FORM.read(now))).toEqual({
    sitesType,
    ismDate,
    charge: '500',
  });
});

it('counts as saved only what a step has carried', () => {
  const typed = { sitesType: 'Villa', ismDate: '2026-02-01', charge: '900' };
  const unsavedAfter = (stored: object) => {
    const start = FORM.startAfter(typed, START, stored);
    return Object.keys(typed).filter(
      (name) => !FORM.same({ ...start, [name]: Reflect.get(typed, name) as string }, start),
    );
  };
  expect(unsavedAfter({ TYPE_OF_SITE: 'Villa', ISM_DATE: '2026-01-05' })).toEqual(['ismDate', 'charge']);
  expect(unsavedAfter({ TYPE_OF_SITE: 'Flat', ISM_DATE: '2026-02-01' })).toEqual(['sitesType', 'charge']);
});
