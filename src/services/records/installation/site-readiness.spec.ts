import { expect, it } from 'vitest';
import { mergeAnswers, type ReadinessForm } from './site-readiness';

const form = (REMARKS: string, ...answers: string[]): ReadinessForm => ({
  FORM_OPTIONS: [
    {
      type: 'MANDATORY',
      formQuestions: answers.map((isAssigned, index) => ({ name: `Question ${index}`, isAssigned })),
    },
  ],
  REMARKS,
});

it('keeps what a colleague has answered meanwhile, unless it was answered here too', () => {
  const read = form('', 'No', 'No', 'No', '');
  const typed = form('Dry', 'Yes', 'No', 'Yes', 'Yes');
  expect(mergeAnswers(typed, read, form('Wet', 'No', 'Yes', 'No', 'No'))).toEqual(
    form('Dry', 'Yes', 'Yes', 'Yes', 'Yes'),
  );
  expect(mergeAnswers(typed, typed, form('Wet', 'No', 'Yes', 'No', 'No'))).toEqual(
    form('Wet', 'No', 'Yes', 'No', 'No'),
  );
});
