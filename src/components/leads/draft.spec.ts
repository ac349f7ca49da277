import { signal } from '@angular/core';
import type { LeadInfo } from '@services/records/leads/lead';
import { leadForm } from '@services/records/leads/lead-form';
import { expect, it } from 'vitest';
import { Draft } from './draft';

const FORM = leadForm({ email: 'EMAIL', type: 'TYPE_OF_SITE' });
const lead = (EMAIL: string, TYPE_OF_SITE = 'Flat') => ({ SITE_ID: '1', EMAIL, TYPE_OF_SITE }) as LeadInfo;

it('sends what was typed back after a try that may be stored', () => {
  const shown = signal(lead('old'));
  const draft = new Draft(FORM, shown);
  const type = (email: string) => draft.entries.update((entries) => ({ ...entries, email }));

  type('new');
  expect(draft.mergedWith(lead('old'))).toEqual({ email: 'new', type: 'Flat' });
  // The first try was not stored.
  expect(draft.mergedWith(lead('old'))).toEqual({ email: 'new', type: 'Flat' });
  type('old');
  expect(draft.mergedWith(lead('new', 'Villa'))).toEqual({ email: 'old', type: 'Villa' });

  shown.set(lead('new', 'Villa'));
  expect(draft.entries()).toEqual({ email: 'old', type: 'Villa' });
  expect(draft.hasChanged()).toBe(true);
  draft.discard();
  shown.set(lead("a colleague's", 'Bungalow'));
  expect(draft.entries()).toEqual({ email: "a colleague's", type: 'Bungalow' });
});

it('changes on a lead only what was typed, and what was typed back after a try that may be stored', () => {
  const draft = new Draft(FORM, signal(lead('old')));
  const type = (email: string) => draft.entries.update((entries) => ({ ...entries, email }));
  const changesOn = (now: LeadInfo) => FORM.changes(draft.mergedWith(now), now);

  expect(changesOn(lead("a colleague's", 'Villa'))).toEqual({});
  type('new');
  expect(changesOn(lead('old', 'Villa'))).toEqual({ EMAIL: 'new' });
  type('old');
  expect(changesOn(lead('new', 'Villa'))).toEqual({ EMAIL: 'old' });
});
