import { firstFailure } from '@services/writes/submitter';
import { expect, it } from 'vitest';
import { closingGates, jobCardGates, type Progress } from './closing-gates';

const DONE: Progress = {
  expectedDateExist: true,
  JOB_COMPLETION_FORM_SUBMITTED: true,
  IJC_FORM_SUBMITTED: true,
  supervisorVisitPendingFlag: false,
  hasImages: true,
  SITE_CLOSURE_DOCUMENT_QC: true,
};

it('names the first closed gate', () => {
  let site = DONE;
  expect(firstFailure(closingGates(site))).toBeUndefined();
  for (const [missing, text] of [
    [{ SITE_CLOSURE_DOCUMENT_QC: false }, 'one QC Checklist'],
    [{ hasImages: false }, 'Image for each type'],
    [{ supervisorVisitPendingFlag: true }, 'all reason for site visit'],
    [{ IJC_FORM_SUBMITTED: false }, 'Installation Job Card'],
    [{ JOB_COMPLETION_FORM_SUBMITTED: false }, 'Job Completion form'],
    [{ expectedDateExist: false }, 'Expected closure date'],
  ] as const) {
    site = { ...site, ...missing };
    expect(firstFailure(closingGates(site))).toContain(text);
  }
});

it.each<[Partial<Progress>, RegExp]>([
  [{ supervisorVisitPendingFlag: true }, /^opens$/],
  [{ expectedDateExist: false }, /at the end/],
  [{ JOB_COMPLETION_FORM_SUBMITTED: false }, /at the end/],
  [{ hasImages: false }, /at the end/],
  [{ SITE_CLOSURE_DOCUMENT_QC: false }, /at the end/],
  [{ hasImages: false, IJC_FORM_SUBMITTED: true }, /already been submitted/],
])('the job card of a site with %j: %s', (state, outcome) => {
  const site = { ...DONE, IJC_FORM_SUBMITTED: false, ...state };
  expect(firstFailure(jobCardGates(site)) ?? 'opens').toMatch(outcome);
});
