import { textOf } from '../../values/held';
import type { Check } from '../../writes/submitter';
import type { SiteRecord } from '../sites/site-record';
import type { SiteStep } from '../sites/site-update';

const VALIDATION = {
  DC_VALIDATION: 'SUBMITTED TO DC',
  DC_REFER_BACK: 'REFERRED BACK BY DC',
  DC_APPROVED: 'DC APPROVED',
  BY_PASS_DC: 'BYPASS DC DONE',
} as const;

type ValidationStatus = 'Validation Pending' | (typeof VALIDATION)[keyof typeof VALIDATION];

/** The documents that a booking needs, by the `COMMENT_BODY` under which they are filed. */
const DOCUMENTS = {
  MAIN_DESIGN_KIT_FILE: 'Main design kit file',
  RORI_DRAWING: 'RORI drawing',
  '3D_RENDERING': '3D rendering',
};

export const activitiesOf = (steps: readonly SiteRecord[]) =>
  steps.map((step) => textOf(step.LAST_UPDATE_ACTIVITY));

/** Reads from the activities of a site's design history, oldest first, which steps are done. */
export function designSteps(activities: readonly string[]) {
  const has = (...wanted: string[]) => wanted.some((activity) => activities.includes(activity));
  let validation_status: ValidationStatus = 'Validation Pending';
  // A design that was only submitted isn't validated: the design centre must have answered, or been bypassed.
  let BY_PASS_DCFlag2 = false;
  for (const activity of activities) {
    if (activity === 'QUERIES' && validation_status !== 'DC APPROVED')
      validation_status = BY_PASS_DCFlag2 ? 'BYPASS DC DONE' : 'Validation Pending';
    if (!Object.hasOwn(VALIDATION, activity)) continue;
    validation_status = VALIDATION[activity as keyof typeof VALIDATION];
    if (activity !== 'DC_VALIDATION') BY_PASS_DCFlag2 = true;
  }
  return {
    FOLLOWUP_DATE_UPDATED: has('FOLLOWUP_DATE_UPDATE'),
    FINISH_TYPE_SUBMITTED: has('FINISH_TYPE_SUBMITTED'),
    CUSTOMER_APPROVALFlag: has('CUSTOMER_APPROVAL_WITH_OTP', 'CUSTOMER_APPROVAL_WITHOUT_OTP'),
    QUOTATION_COLLECTED: has('QUOTATION_COLLECTED'),
    BY_PASS_DCFlag2,
    validation_status,
  };
}

export type DesignSteps = ReturnType<typeof designSteps>;

/** The names of the documents that a booking needs, but that are not among the `filed` types. */
export const missingDocuments = (filed: readonly string[]) =>
  Object.entries(DOCUMENTS).flatMap(([type, name]) => (filed.includes(type) ? [] : name));

/** The conditions for booking a kitchen. The user reads the message of the first that fails. */
export const bookingChecks = (steps: DesignSteps, filed: readonly string[]): Check[] => [
  [steps.FOLLOWUP_DATE_UPDATED, 'Hi, Please update the follow-up date !'],
  [steps.FINISH_TYPE_SUBMITTED, 'Finish type selection is pending !'],
  [steps.BY_PASS_DCFlag2, 'Validation is mandatory !'],
  [!missingDocuments(filed).length, 'Upload of design documents is mandatory !'],
  [steps.CUSTOMER_APPROVALFlag, 'Customer approval is mandatory !'],
  [steps.QUOTATION_COLLECTED, 'Quotation is mandatory !'],
];

/** Whether a design may go to the design centre, or past it. Once it was referred back, it may again. */
export const validationChecks = ({ validation_status: status }: DesignSteps): Check[] => [
  [status !== 'BYPASS DC DONE', 'Hi, site is already updated as "Bypass DC done"'],
  [status !== 'DC APPROVED', 'Site is already approved by DC'],
  [status !== 'SUBMITTED TO DC', 'Hi, site is already in the status of – Submitted to DC'],
];

/** The same conditions as a step's `gate`, which checks them once more right before the step is sent. */
export const validationGate: SiteStep['gate'] = [
  'DESIGN',
  (steps) => validationChecks(designSteps(activitiesOf(steps))),
];
