import type { Check } from '@services/writes/submitter';

/** What is done of a site's closing work. Whatever hasn't been read yet counts as not done. */
export interface Progress {
  expectedDateExist: boolean;
  JOB_COMPLETION_FORM_SUBMITTED: boolean;
  IJC_FORM_SUBMITTED: boolean;
  supervisorVisitPendingFlag: boolean;
  /** Whether there is at least one image of each kind. */
  hasImages: boolean;
  /** Whether a "QC checklist" is uploaded. The quality-check form itself isn't needed to close a site. */
  SITE_CLOSURE_DOCUMENT_QC: boolean;
}

export const closingGates = (site: Progress): Check[] => [
  [site.expectedDateExist, 'Hi, Expected closure date should be selected before closing the site.'],
  [
    site.JOB_COMPLETION_FORM_SUBMITTED,
    'It is mandatory to fill Job Completion form before closing the site.',
  ],
  [site.IJC_FORM_SUBMITTED, 'It is mandatory to fill Installation Job Card form before closing the site.'],
  [
    !site.supervisorVisitPendingFlag,
    'Hi, it is mandatory to update all reason for site visit before closing the site except for "Any other reason specify with date" before closing the site',
  ],
  [
    site.hasImages,
    'It is mandatory to upload atleast one Site Closure Image for each type before closing the site.',
  ],
  [site.SITE_CLOSURE_DOCUMENT_QC, 'It is mandatory to upload one QC Checklist before closing the site.'],
];

/** The conditions for the job card. It comes last: everything but the supervisor's visits must be done. */
export const jobCardGates = (site: Progress): Check[] => [
  [!site.IJC_FORM_SUBMITTED, 'Hi, Installation job card form has already been submitted.'],
  [
    site.expectedDateExist &&
      site.JOB_COMPLETION_FORM_SUBMITTED &&
      site.hasImages &&
      site.SITE_CLOSURE_DOCUMENT_QC,
    'Hi, Installation job card form sould be submitted at the end. Please update the other details first.',
  ],
];
