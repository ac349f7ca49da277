import { formStep } from '@services/admin/requests/record-then-step';
import { dealerOf } from '@services/admin/sites/dealers';
import type { SiteRecord } from '@services/admin/sites/site-record';
import type { SiteStep } from '@services/admin/sites/site-update';
import { FORM_STEPS } from '@services/records/closure/closure';
import { KITCHEN_USABLE, MATERIAL_CHECK, type SiteWorkItem } from '@services/records/installation/site-work';
import { asItCame } from '@services/requests/reader';
import { fullName, type StoredUser } from '@services/session/admin-user';
import { textOf } from '@services/values/held';
import { noneLeft } from '@services/values/none-left';
import type { Check } from '@services/writes/submitter';

/** The five days of an installation, in the order of the screen and of its checks. */
export const DATES = [
  { name: 'installationDate', label: 'Installation Date' },
  { name: 'installationCheckDate', label: 'Installation Check Date' },
  { name: 'jobCompletionDate', label: 'Job Completion Date' },
  { name: 'jfcDate', label: 'JCF Date' },
  { name: 'usableDate', label: 'Usable Date' },
] as const;

export type DateName = (typeof DATES)[number]['name'];

/** An empty job card. A picked date is held with slashes, and one from the site work as it came. */
export const EMPTY_CARD = {
  installerCode: '',
  counterTop: '',
  counterTopCode: '',
  comments: '',
  installationDate: '',
  installationCheckDate: '',
  jobCompletionDate: '',
  jfcDate: '',
  usableDate: '',
};

export type JobCard = typeof EMPTY_CARD;

/** Takes two of the dates from the recorded site work, unless the user has picked them already. */
export function withWorkDates(card: JobCard, done: SiteWorkItem[]): JobCard {
  const dayOf = (name: string) => {
    const work = done.findLast(({ WORK_DONE }) => WORK_DONE === name);
    return work?.WORK_DATE ? textOf(asItCame(work).WORK_DATE) : '';
  };
  return {
    ...card,
    installationDate: card.installationDate || dayOf(MATERIAL_CHECK),
    usableDate: card.usableDate || dayOf(KITCHEN_USABLE),
  };
}

export const jobCardChecks = (card: JobCard): Check[] => [
  [!!card.installerCode, 'Please Specify Installer Code..!!'],
  [!!card.counterTop, 'Please Select Counter Top..!!'],
  [!!card.counterTopCode, 'Please Specify Counter Top Code..!!'],
  ...DATES.map(({ name, label }): Check => [!!card[name], `Select ${label}..!!`]),
];

/** The body of `CreateIJCForm`. */
export function jobCardRecord(read: SiteRecord, card: JobCard, user: StoredUser) {
  const {
    installerCode,
    counterTop,
    counterTopCode,
    comments,
    installationDate,
    installationCheckDate,
    jobCompletionDate,
    jfcDate,
    usableDate,
    ...others
  } = card;
  noneLeft(others);
  const site = asItCame(read);
  return {
    SITE_ID: Number(site.SITE_ID),
    CRM_ID: site.CRM_LEAD_NUMBER,
    SITE_TYPE: site.SITE_TYPE,
    BOOKING_DATE: textOf(site.BOOK_KITCHEN_DATE),
    CUSTOMER_NAME: site.CUSTOMER_NAME,
    STORE_NAME: dealerOf(site, user)?.DEALER_NAME ?? '',
    DESIGNER_NAME: '',
    SUPERVISOR_NAME: fullName(user).trim(),
    SUPERVISOR_CONTACT_NUMBER: user.OFFICIAL_MOBILE,
    KITCHEN_TYPE: site.PROJECT_TYPE,
    KITCHEN_AREA: '0.0',
    INSTALLER_CODE: installerCode,
    COUNTER_TOP: counterTop,
    COUNTER_TOP_VENDOR_CODE: counterTopCode,
    COUNTER_TOP_AREA: '',
    DRAWING_HARDCOPY: '',
    VISIT_DATE: '',
    INSTALLATION_START_DATE: installationDate,
    INSTALLATION_CHECK_DATE: installationCheckDate,
    USABLE_DATE: usableDate,
    NUMBER_OF_MISCELLANEOUS: 0,
    JOB_COMPLETION_DATE: jobCompletionDate,
    JCF_DATE: jfcDate,
    COMMENTS: comments,
    CREATED_BY: user.PCode,
  };
}

/**
 * The step after the job card. Unlike those of other forms, it keeps the booking date, and takes the
 * kitchen-ready date from `KITCHEN_READY_DATE_FORMATED`.
 */
export const jobCardStep = (site: SiteRecord): SiteStep => ({
  ...formStep(FORM_STEPS.jobCard),
  blanks: [],
  sets: { KITCHEN_READY_DATE: site.KITCHEN_READY_DATE_FORMATED ?? '' },
});
