import type { ReadinessSection } from '@services/admin/installation/readiness-forms';
import { expect, it } from 'vitest';
import { keptForm, noteOf, withMarker } from './readiness-form';

const site = { SITE_ID: '7' };
const section: ReadinessSection = { type: 'MANDATORY', formQuestions: [{ name: 'Dry?', isAssigned: 'No' }] };

it.each([0, 1, 2, 3])('takes back the kept answers of a form with %i sections', (count) => {
  const sections = Array<ReadinessSection>(count).fill(section);
  const kept = withMarker(sections, site, [section]);
  const back = { sections: [...sections, { formQuestions: [], ...site }], read: [section] };
  expect(keptForm(JSON.stringify(kept), site)).toEqual(back);
  expect(keptForm(JSON.stringify(kept), { SITE_ID: '8' })).toBeUndefined();
});

it.each([null, '', '{', '{}', 'null', '[null]'])('takes %j for no kept form', (stored) => {
  expect(keptForm(stored, site)).toBeUndefined();
});

it('only the note about "Yes" shows without questions', () => {
  expect(noteOf({ type: 'MANDATORY_YES', formQuestions: [] })).toContain('filled as "Yes"');
  expect(noteOf({ type: 'MANDATORY', formQuestions: [] })).toBeUndefined();
});
