import type { PlannedVisitRow } from '@services/records/planner/visit-plan';
import type { Retriable } from '@services/requests/lookup';
import { compareDates } from '@services/values/dates';
import { type Needs, toldBy } from '@services/values/needs';
import { type Check, firstFailure } from '@services/writes/submitter';

/** Reasons for which a visit can be planned, but which no site needs. */
const OPTIONAL_REASONS = [
  'Any other reason specify with date',
  'ISM',
  'Misc Installation',
  'Complaint',
  'Service',
  'Store Visit',
  'Others',
];

type Plan = Pick<PlannedVisitRow, 'SUPERVISIOR_VISIT_DONE'>;

/**
 * Finds the reasons for which no visit is planned. A planned visit counts whatever its day, but a site
 * without any visit isn't done.
 */
export function visitCheck(reasons: readonly string[], plans: readonly Plan[]) {
  const planned = plans.flatMap((plan) => plan.SUPERVISIOR_VISIT_DONE ?? []).map(({ NAME }) => NAME);
  const missing = reasons.filter((reason) => !OPTIONAL_REASONS.includes(reason) && !planned.includes(reason));
  return { missing, isDone: plans.length > 0 && !missing.length };
}

/** What is known to be done before the closure. What hasn't been read yet counts as not done. */
export interface Progress {
  expectedClosureDate: string;
  isProjectTypeSmall: boolean;
  jcfFormCompleted: boolean;
  ijcFormCompleted: boolean;
  qcFormCompleted: boolean;
  isClosureImageUploaded: boolean;
  areVisitsPlanned: boolean;
}

type Reads = Record<'history' | 'images' | 'visits', Pick<Retriable, 'state'>>;

export const isReadyForJobCard = (site: Progress) =>
  site.jcfFormCompleted && site.isClosureImageUploaded && (site.qcFormCompleted || site.isProjectTypeSmall);

export const needsForClosing = (site: Progress, reads: Reads): Needs => ({
  'expected closure date': site.expectedClosureDate,
  'job completion form': toldBy(reads.history, site.jcfFormCompleted),
  'QC form': toldBy(reads.history, site.qcFormCompleted || site.isProjectTypeSmall),
  'closure images': toldBy(reads.images, site.isClosureImageUploaded),
  'installation job card': toldBy(reads.history, site.ijcFormCompleted),
  'planned visits': toldBy(reads.visits, site.areVisitsPlanned),
});

/** Why the job card can't be filled in now, if it can't. */
export function jobCardObstacle(site: Progress): string | undefined {
  const checks: Check[] = [
    [
      isReadyForJobCard(site),
      'Installation job card form can be submitted at the end. Please update the other details first.',
    ],
    [!site.ijcFormCompleted, 'Installation job card form has already been submitted.'],
    [!!site.expectedClosureDate, 'Please select expected closure date to proceed'],
    [
      compareDates(site.expectedClosureDate),
      'Expected closure date cannot be past date.Please change it to current date.',
    ],
  ];
  return firstFailure(checks);
}
