import type { Check } from '@services/feedback/submitter';
import type { LeadInfo } from '@services/records/leads/lead';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { backEndDate, today } from '@services/values/dates';
import { numberPattern } from '@services/values/patterns';

/** What the designer records about the visit to a site. */
export function siteVisitOf(lead?: LeadInfo) {
  return {
    followUpDate: backEndDate(lead?.FOLLOWUP_DATE_FORMATED),
    custStoreVisitDate: backEndDate(lead?.CUSTOMER_STORE_VISIT_DATE_FORMATED) || today(),
    ismDate: backEndDate(lead?.ISM_DATE_FORMATED),
    projectType: lead?.PROJECT_TYPE ?? '',
    constructionType: lead?.TYPE_OF_CONSTRUCTION ?? '',
    sitesType: lead?.TYPE_OF_SITE ?? '',
    /** "true", "false", or empty while there is no answer. */
    selectedLayout: String(lead?.LAYOUT_RECEIVED ?? ''),
    customerAgeTodo: String(lead?.CUSTOMER_AGE ?? ''),
    customerOccupationTodo: lead?.CUSTOMER_OCCUPATION ?? '',
  };
}

export type SiteVisit = ReturnType<typeof siteVisitOf>;

export const isLayoutReceivedConfirmed = (lead?: LeadInfo) => !!siteVisitOf(lead).selectedLayout;

/** The fields whose change is worth a question before it is lost, and names a save in the lead's history. */
const ACTIVITIES: [keyof SiteVisit, string][] = [
  ['followUpDate', 'FOLLOWUP_DATE_UPDATE'],
  ['ismDate', 'ISM_DATE_UPDATE'],
  ['projectType', 'PROJECT_TYPE_SUBMITTED'],
  ['constructionType', 'CONSTRUCTION_TYPE_SUBMITTED'],
  ['sitesType', 'SITES_TYPE_SUBMITTED'],
];

const differs = (field: keyof SiteVisit, visit: SiteVisit, lead?: LeadInfo) =>
  visit[field] !== siteVisitOf(lead)[field];

export function checkIfAnyFieldValueChanged(visit: SiteVisit, lead?: LeadInfo): boolean {
  return ACTIVITIES.some(([field]) => differs(field, visit, lead));
}

export function getLastUpdateActivity(visit: SiteVisit, lead: LeadInfo): string | undefined {
  return ACTIVITIES.find(([field]) => differs(field, visit, lead))?.[1] ?? lead.LAST_UPDATE_ACTIVITY;
}

/** Age and occupation belong to the customer, and are stored by a request of their own. */
export function hasChangedCustomer(visit: SiteVisit, lead: LeadInfo): boolean {
  return differs('customerAgeTodo', visit, lead) || differs('customerOccupationTodo', visit, lead);
}

export function validateCustomerAgeAndOccupationTodo(visit: SiteVisit): Check[] {
  return [
    [
      numberPattern.test(visit.customerAgeTodo),
      'Customer Details updation failed,Please Enter Valid Customer Age',
    ],
    [!!visit.customerOccupationTodo, 'Customer Details updation failed,Please Select Customer Occupation'],
  ];
}

/** Whether the lead may move to design. The charge, the address and the layout answer count once stored. */
export function isReadyForDesign(visit: SiteVisit, lead: LeadInfo, hasFilesOfEachKind: boolean): boolean {
  if (!visit.sitesType || lead.COMPLETE_SITE_ADDRESS_YN === 'NO') return false;
  if (isProjectTypeSmall(lead)) return true;
  const { projectType, constructionType, ismDate, customerAgeTodo, customerOccupationTodo } = visit;
  return (
    [projectType, constructionType, ismDate, customerAgeTodo, customerOccupationTodo].every(Boolean) &&
    !!lead.MONEY_COLLECTED_YN &&
    isLayoutReceivedConfirmed(lead) &&
    hasFilesOfEachKind
  );
}
