import type { LeadInfo } from '@services/records/leads/lead';
import { day, type EntriesOf, field, leadForm, storedApart } from '@services/records/leads/lead-form';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { chargeOn } from '@services/records/payments/payment';
import { asItCame } from '@services/requests/reader';
import { today } from '@services/values/dates';
import type { Needs } from '@services/values/needs';
import { numberPattern } from '@services/values/patterns';
import type { Check } from '@services/writes/submitter';

/** What the designer records about the visit to a site. */
export const SITE_VISIT = leadForm({
  followUpDate: day('FOLLOWUP_DATE', 'FOLLOWUP_DATE_FORMATED'),
  custStoreVisitDate: day('CUST_STORE_VISIT_DATE', 'CUSTOMER_STORE_VISIT_DATE_FORMATED', today),
  ismDate: day('ISM_DATE', 'ISM_DATE_FORMATED'),
  projectType: 'PROJECT_TYPE',
  constructionType: 'TYPE_OF_CONSTRUCTION',
  sitesType: 'TYPE_OF_SITE',
  /** "true", "false", or empty without an answer. A stored answer in other words is sent back unchanged. */
  selectedLayout: field({
    read: (lead) => String(lead?.LAYOUT_RECEIVED ?? ''),
    send: (answer) => ({
      LAYOUT_RECEIVED: answer === 'true' || answer === 'false' ? answer === 'true' : answer || null,
    }),
  }),
  // Age and occupation belong to the customer, and are stored by a request of their own.
  customerAgeTodo: storedApart('CUSTOMER_AGE'),
  customerOccupationTodo: storedApart('CUSTOMER_OCCUPATION'),
});

export type SiteVisit = EntriesOf<typeof SITE_VISIT>;

export const isLayoutReceivedConfirmed = (lead?: LeadInfo) => !!SITE_VISIT.read(lead).selectedLayout;

/** The fields that name a save in the lead's history. The first one that has changed decides. */
const ACTIVITIES = [
  ['followUpDate', 'FOLLOWUP_DATE_UPDATE'],
  ['ismDate', 'ISM_DATE_UPDATE'],
  ['projectType', 'PROJECT_TYPE_SUBMITTED'],
  ['constructionType', 'CONSTRUCTION_TYPE_SUBMITTED'],
  ['sitesType', 'SITES_TYPE_SUBMITTED'],
] as const;

export function getLastUpdateActivity(visit: SiteVisit, lead: LeadInfo): string | undefined {
  const changed = ACTIVITIES.find(([entry]) => SITE_VISIT.differs(entry, visit, lead));
  return changed?.[1] ?? asItCame(lead).LAST_UPDATE_ACTIVITY;
}

export function hasChangedCustomer(visit: SiteVisit, lead: LeadInfo): boolean {
  return (['customerAgeTodo', 'customerOccupationTodo'] as const).some((entry) =>
    SITE_VISIT.differs(entry, visit, lead),
  );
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

/**
 * What the move to design needs. The charge, the address and the layout answer must be stored; the other
 * values only have to be entered.
 */
export function needsForDesign(visit: SiteVisit, lead: LeadInfo, files: Needs): Needs {
  const always = {
    'site address': lead.COMPLETE_SITE_ADDRESS_YN !== 'NO',
    'type of site': visit.sitesType,
  };
  if (isProjectTypeSmall(lead)) return always;
  return {
    'site visit charge': chargeOn(lead, 'SITE_VISIT').answer,
    ...files,
    'site address': always['site address'],
    'ISM date': visit.ismDate,
    'project type': visit.projectType,
    'type of construction': visit.constructionType,
    'type of site': visit.sitesType,
    'saved layout answer': isLayoutReceivedConfirmed(lead),
    'customer age': visit.customerAgeTodo,
    'customer occupation': visit.customerOccupationTodo,
  };
}
