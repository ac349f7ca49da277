import { daysAgo, today } from '@services/values/dates';
import { missingOf } from '@services/values/needs';
import { describe, expect, it } from 'vitest';
import { jobCardObstacle, needsForClosing, type Progress, visitCheck } from './closing-rules';

const DONE: Progress = {
  expectedClosureDate: today(),
  isProjectTypeSmall: false,
  jcfFormCompleted: true,
  ijcFormCompleted: true,
  qcFormCompleted: true,
  isClosureImageUploaded: true,
  areVisitsPlanned: true,
};

const ANSWERED = { state: () => 'answered' as const };
const READS = { history: ANSWERED, images: ANSWERED, visits: ANSWERED };

const plan = (...names: string[]) => ({
  SUPERVISIOR_VISIT_DONE: names.map((NAME) => ({ NAME, VISIT_DATE: '2099-01-01' })),
});

describe('the closing rules', () => {
  it.each([
    [[], [], [], false],
    [[], [{}], [], true],
    [['Handover', 'Store Visit', 'Others'], [plan('Handover')], [], true],
    [['Handover', 'Review'], [plan('handover'), {}, plan('ISM', 'Review')], ['Handover'], false],
  ])('the reasons %j with the plans %j lack %j', (reasons, plans, missing, isDone) => {
    expect(visitCheck(reasons, plans)).toEqual({ missing, isDone });
  });

  it.each<[Partial<Progress>, boolean]>([
    [{}, true],
    [{ expectedClosureDate: daysAgo(1) }, true],
    [{ qcFormCompleted: false, isProjectTypeSmall: true }, true],
    [{ qcFormCompleted: false }, false],
    [{ expectedClosureDate: '' }, false],
    [{ jcfFormCompleted: false }, false],
    [{ ijcFormCompleted: false }, false],
    [{ isClosureImageUploaded: false }, false],
    [{ areVisitsPlanned: false }, false],
  ])('a site with %j may be closed: %s', (change, may) => {
    expect(missingOf(needsForClosing({ ...DONE, ...change }, READS)).length === 0).toBe(may);
  });

  it.each<[Partial<Progress>, RegExp]>([
    [{ areVisitsPlanned: false, qcFormCompleted: false, isProjectTypeSmall: true }, /^none$/],
    [{ isClosureImageUploaded: false, ijcFormCompleted: true }, /at the end/],
    [{ ijcFormCompleted: true, expectedClosureDate: '' }, /already been submitted/],
    [{ expectedClosureDate: '' }, /Please select/],
    [{ expectedClosureDate: daysAgo(1) }, /past date/],
  ])('with %j the job card meets %s', (change, obstacle) => {
    expect(jobCardObstacle({ ...DONE, ijcFormCompleted: false, ...change }) ?? 'none').toMatch(obstacle);
  });
});
