import { firstFailure } from '@services/feedback/submitter';
import { compareDates } from '@services/values/dates';
/** A visit can be planned for these, but no site needs one. */
const OPTIONAL_REASONS = [
    'Any other reason specify with date',
    'ISM',
    'Misc Installation',
    'Complaint',
    'Service',
    'Store Visit',
    'Others',
];
/** A visit counts once it is planned, whatever its day. A site without any is pending, even if no reason is missing. */
export function visitCheck(reasons, plans) {
    const planned = plans.flatMap((plan) => plan.SUPERVISIOR_VISIT_DONE ?? []).map(({ NAME }) => NAME);
    const missing = reasons.filter((reason) => !OPTIONAL_REASONS.includes(reason) && !planned.includes(reason));
    return { missing, isDone: plans.length > 0 && !missing.length };
}
const isReadyForJobCard = (site) => site.jcfFormCompleted && site.isClosureImageUploaded && (site.qcFormCompleted || site.isProjectTypeSmall);
export const mayClose = (site) => !!site.expectedClosureDate && isReadyForJobCard(site) && site.ijcFormCompleted && site.areVisitsPlanned;
/** Why the job card can't be filled in now, if it can't. */
export function jobCardObstacle(site) {
    const checks = [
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
