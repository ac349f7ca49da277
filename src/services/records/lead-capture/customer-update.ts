import { asItCame } from '../../requests/reader';
import { emailPattern, numberPattern } from '../../values/patterns';
import type { Check } from '../../writes/submitter';
import type { LeadInfo } from '../leads/lead';
import { type EntriesOf, leadForm } from '../leads/lead-form';

/** The customer details that can be edited under "View Details". */
export const CUSTOMER_DETAILS = leadForm({
  billingName: 'BILLING_NAME',
  selectedPriority: 'PROJECT_PRIORITY',
  sqName: 'SQ_NAME',
  customerAge: 'CUSTOMER_AGE',
  customerOccupation: 'CUSTOMER_OCCUPATION',
  emailID: 'EMAIL',
  alternateEmailID: 'ALTERNATE_EMAIL',
});

export type LeadInfoEdits = EntriesOf<typeof CUSTOMER_DETAILS>;

/**
 * What a stage lets people change of the customer: everything until the site visit; the names, priority and
 * alternate e-mail from design to order logging; the names and priority from manufacturing on.
 */
export type CustomerFields = 'all' | 'namesAndAlternateEmail' | 'names';

const nameChecks = ({ billingName, sqName, selectedPriority }: LeadInfoEdits): Check[] => [
  [!!billingName.trim(), 'Please Enter Billing Name'],
  [!!sqName.trim(), 'Please Enter SqName'],
  [!!selectedPriority, 'Please Select Priority'],
];

const alternateEmailCheck = (address: string): Check => [
  !address || emailPattern.test(address),
  'Please Enter Valid Alternalte EmailId',
];

function validateDetail(edits: LeadInfoEdits): Check[] {
  return [...nameChecks(edits), alternateEmailCheck(edits.alternateEmailID)];
}

function validateCustomerDetail(edits: LeadInfoEdits): Check[] {
  return [
    ...nameChecks(edits),
    [numberPattern.test(edits.customerAge), 'Please Enter Valid Customer Age'],
    [!!edits.customerOccupation, 'Please Select Customer Occupation'],
    [emailPattern.test(edits.emailID), 'Please Enter Valid EmailId'],
    alternateEmailCheck(edits.alternateEmailID),
  ];
}

export function customerChecks(edits: LeadInfoEdits, fields: CustomerFields): Check[] {
  if (fields === 'all') return validateCustomerDetail(edits);
  return fields === 'names' ? nameChecks(edits) : validateDetail(edits);
}

/** The body of `updateCustomer`. */
export function customerUpdate(
  lead: LeadInfo,
  dealerCode: string,
  edits: LeadInfoEdits,
  fields: CustomerFields,
) {
  const { CRM_LEAD_NUMBER, CUST_ID, SITE_ID } = asItCame(lead);
  return {
    AGENT_CODE: dealerCode,
    BILLING_NAME: edits.billingName.trim(),
    CRM_LEAD_NUMBER,
    CUST_ID,
    SITE_ID,
    SQ_NAME: edits.sqName.trim(),
    PROJECT_PRIORITY: edits.selectedPriority,
    ...(fields === 'all' && {
      CUSTOMER_AGE: edits.customerAge,
      CUSTOMER_OCCUPATION: edits.customerOccupation,
      EMAIL: edits.emailID,
    }),
    ...(fields !== 'names' && { ALTERNATE_EMAIL: edits.alternateEmailID }),
  };
}
