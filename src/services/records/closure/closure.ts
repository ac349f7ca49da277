/** What marks the images and the documents of the closure among the comments on a site. */
export const CLOSURE_IMAGES = { title: 'SITE_CLOSURE_IMAGES', page: 'SiteClosureUploadImagePage' };
export const CLOSURE_DOCUMENTS = { title: 'SITE_CLOSURE_DOCUMENTS', page: 'SiteClosureUploadDocumentPage' };

/**
 * The filters that find these files. Images count in every stage, but documents only if they were stored
 * during the closure.
 */
export const ALL_IMAGES = { COMMENT_TITLE: CLOSURE_IMAGES.title };
export const ALL_DOCUMENTS = { COMMENT_TITLE: CLOSURE_DOCUMENTS.title, COMMENT_TYPE: 'SITE_CLOSURE' };

/** A site needs a picture of each kind to be closed. */
export const IMAGE_KINDS = [
  { value: 'INSIDE', label: 'INSIDE' },
  { value: 'OUTSIDE', label: 'OUTSIDE' },
  { value: 'WARRANTY_CARD', label: 'WARRANTY CARD' },
];

/** The names of the kinds of which no picture is stored yet. */
export const missingImages = (onFile: readonly string[] = []) =>
  IMAGE_KINDS.filter(({ value }) => !onFile.includes(value)).map(({ label }) => label);

export const QC_CHECKLIST = 'QC checklist';
export const CLOSURE_DOCUMENT_TYPES = [
  'SS job card',
  'JCF',
  QC_CHECKLIST,
  'Cleaning Form',
  'Hand-Off Form',
  'Others',
];

/** The steps in the history of the closure that show that one of its forms was submitted. */
export const FORM_STEPS = {
  jobCompletion: 'JOB_COMPLETION_FORM_SUBMITTED',
  jobCard: 'IJC_FORM_SUBMITTED',
  qc: 'QC_FORM_SUBMITTED',
};
