import type { NamedValue } from '@components/ui/cards/value-list.component';
import type { StoredJobCard } from '@services/records/installation/job-forms';
import { KITCHEN_USABLE, MATERIAL_CHECK, type SiteWorkItem } from '@services/records/installation/site-work';
import type { LeadInfo } from '@services/records/leads/lead';
import { atThisTime, backEndDate, dayText } from '@services/values/dates';
import { noneLeft } from '@services/values/none-left';

/** The five days of an installation. Some can be entered only so many days back. */
export const DATES = [
  { name: 'insStartDate', key: 'INSTALLATION_START_DATE', label: 'Installation Start Date' },
  { name: 'insCheckDate', key: 'INSTALLATION_CHECK_DATE', label: 'Installation Check Date' },
  { name: 'jobCompletionDate', key: 'JOB_COMPLETION_DATE', label: 'Job Completion Date', daysBack: 7 },
  { name: 'jcfDate', key: 'JCF_DATE', label: 'JCF Date', daysBack: 2 },
  { name: 'usableDate', key: 'USABLE_DATE', label: 'Usable Date' },
] as const;

/** The mandatory entries, as a stored card has them. */
export const mandatoryFacts = (stored: StoredJobCard): NamedValue[] => [
  ['Installer Code', stored.INSTALLER_CODE],
  ['Counter Top', stored.COUNTER_TOP],
  ['Counter Top Code', stored.COUNTER_TOP_VENDOR_CODE],
  ...DATES.map(({ label, key }) => [label, dayText(stored[key])] as const),
  ['Warranty needs to be provided to client or not?', stored.WARRANTY_PROVIDED],
];

export type JobCard = ReturnType<typeof newJobCard>;

/** Carpenters and their helpers, who pair by position. So either list can hold an empty name. */
export function crewOf(lead?: LeadInfo) {
  const { CarpenterList, HelperList } = lead?.INSTALLATION_CARPENTER_LIST ?? {};
  return { carpenters: CarpenterList ?? [], helpers: HelperList ?? [] };
}

export function newJobCard(lead?: LeadInfo) {
  const { carpenters, helpers } = crewOf(lead);
  return {
    installerCode: '',
    cTop: '',
    cTopCode: '',
    insStartDate: '',
    insCheckDate: '',
    jobCompletionDate: '',
    jcfDate: '',
    usableDate: '',
    warranty: '',
    selectedCarpenter: carpenters[0]?.NAME ?? '',
    selectedHelper: helpers[0]?.NAME ?? '',
    comments: '',
  };
}

/** Fills in the two days that the site work tells, unless they have been picked already. */
export function withWorkDates(card: JobCard, done: SiteWorkItem[]): JobCard {
  const dayOf = (name: string) => backEndDate(done.findLast((item) => item.WORK_DONE === name)?.WORK_DATE);
  return {
    ...card,
    insStartDate: card.insStartDate || dayOf(MATERIAL_CHECK),
    usableDate: card.usableDate || dayOf(KITCHEN_USABLE),
  };
}

export function jobCardRecord(
  lead: LeadInfo,
  card: JobCard,
  sender: { id: string; name: string; storeName?: string },
) {
  const {
    installerCode,
    cTop,
    cTopCode,
    insStartDate,
    insCheckDate,
    jobCompletionDate,
    jcfDate,
    usableDate,
    warranty,
    selectedCarpenter,
    selectedHelper,
    comments,
    ...others
  } = card;
  noneLeft(others);
  return {
    BOOKING_DATE: lead.BOOK_KITCHEN_DATE ?? '',
    COMMENTS: comments.trim(),
    COUNTER_TOP: cTop,
    COUNTER_TOP_AREA: '',
    COUNTER_TOP_VENDOR_CODE: cTopCode,
    CREATED_BY: sender.id,
    CRM_ID: lead.CRM_LEAD_NUMBER,
    CUSTOMER_NAME: lead.CUSTOMER_NAME,
    DESIGNER_NAME: '',
    DRAWING_HARDCOPY: '',
    INSTALLATION_CHECK_DATE: atThisTime(insCheckDate),
    INSTALLATION_START_DATE: atThisTime(insStartDate),
    INSTALLER_CODE: installerCode,
    JCF_DATE: atThisTime(jcfDate),
    JOB_COMPLETION_DATE: atThisTime(jobCompletionDate),
    KITCHEN_AREA: '0.0',
    KITCHEN_TYPE: lead.PROJECT_TYPE,
    NUMBER_OF_MISCELLANEOUS: 0,
    SITE_ID: Number(lead.SITE_ID),
    SITE_TYPE: lead.SITE_TYPE,
    STORE_NAME: sender.storeName,
    SUPERVISOR_CONTACT_NUMBER: '',
    SUPERVISOR_NAME: sender.name,
    USABLE_DATE: atThisTime(usableDate),
    VISIT_DATE: '',
    WARRANTY_PROVIDED: warranty,
    CARPENTER_ID: crewOf(lead).carpenters.find(({ NAME }) => NAME === selectedCarpenter)?.ID,
    CARPENTER_NAME: selectedCarpenter,
    HELPER_NAME: selectedHelper,
  };
}
