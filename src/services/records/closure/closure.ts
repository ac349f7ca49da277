/** How the two kinds of a site's closure files are marked among its comments. */
export const CLOSURE_IMAGES = { title: 'SITE_CLOSURE_IMAGES', page: 'SiteClosureUploadImagePage' };
export const CLOSURE_DOCUMENTS = { title: 'SITE_CLOSURE_DOCUMENTS', page: 'SiteClosureUploadDocumentPage' };

/** Pictures count whenever they were taken; documents only when they were filed during the closure. */
export const ALL_IMAGES = { COMMENT_TITLE: CLOSURE_IMAGES.title };
export const ALL_DOCUMENTS = { COMMENT_TITLE: CLOSURE_DOCUMENTS.title, COMMENT_TYPE: 'SITE_CLOSURE' };

/** A site needs a picture of each kind to be closed. */
export const IMAGE_KINDS = [
  { value: 'INSIDE', label: 'INSIDE' },
  { value: 'OUTSIDE', label: 'OUTSIDE' },
  { value: 'WARRANTY_CARD', label: 'WARRANTY CARD' },
];

/** The names of the kinds that aren't among those on file. */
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

/** The steps by which the three forms are known in the history of the closure. */
export const FORM_STEPS = {
  jobCompletion: 'JOB_COMPLETION_FORM_SUBMITTED',
  jobCard: 'IJC_FORM_SUBMITTED',
  qc: 'QC_FORM_SUBMITTED',
};
