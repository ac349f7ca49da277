import { hasStep } from '@services/admin/sites/site-history';
import { firstFailure } from '@services/feedback/submitter';
export const needsRequirementForm = (site) => site.PROJECT_TYPE !== 'Wardrobe';
export const areChargesRecorded = (steps) => hasStep(steps, 'COLLECT_SITE_VISIT_CHARGES');
/** What is still to do before the design, if anything is. */
export function firstOpenTask({ site, steps, ...tasks }) {
    const needsForm = needsRequirementForm(site);
    return firstFailure([
        [
            hasStep(steps, 'FOLLOWUP_DATE_UPDATE'),
            needsForm
                ? 'Follow up date should be updated either with same date or select a new follow up date !'
                : 'Hi, Please update the follow-up date !',
        ],
        [tasks.isFormFilled || !needsForm, 'KRF is mandatory !'],
        [areChargesRecorded(steps), 'Site Visit Charges are mandatory !'],
        [tasks.hasMeasurements, 'Upload Site Measurement Images are mandatory !'],
        [tasks.hasConditionImages, 'Capturing Site Condition Images are mandatory !'],
    ]);
}
