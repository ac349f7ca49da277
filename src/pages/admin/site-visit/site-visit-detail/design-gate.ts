import { areChargesRecorded } from '@services/admin/site-visit/visit-steps';
import { hasStep } from '@services/admin/sites/site-history';
import type { SiteRecord } from '@services/admin/sites/site-record';
import type { Check } from '@services/writes/submitter';

/** What has been read of a site's visit. */
export interface VisitTasks {
  site: SiteRecord;
  /** The history rows of the site-visit stage. A follow-up date from an earlier stage doesn't count. */
  steps: readonly SiteRecord[];
  isFormFilled: boolean;
  hasMeasurements: boolean;
  hasConditionImages: boolean;
}

export const needsRequirementForm = (site: SiteRecord) => site.PROJECT_TYPE !== 'Wardrobe';

/** The conditions for moving a site on to the design stage. */
export function designGates({ site, steps, ...tasks }: VisitTasks): Check[] {
  const needsForm = needsRequirementForm(site);
  return [
    [
      hasStep(steps, 'FOLLOWUP_DATE_UPDATE'),
      needsForm
        ? 'Follow up date should be updated either with same date or select a new follow up date !'
        : 'Hi, Please update the follow-up date !',
    ],
    [tasks.isFormFilled || !needsForm, 'KRF is mandatory !'],
    [areChargesRecorded(site, steps), 'Site Visit Charges are mandatory !'],
    [tasks.hasMeasurements, 'Upload Site Measurement Images are mandatory !'],
    [tasks.hasConditionImages, 'Capturing Site Condition Images are mandatory !'],
  ];
}
