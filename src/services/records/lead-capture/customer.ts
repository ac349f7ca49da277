import type { LeadInfo } from '../leads/lead';

/** A customer is known by the primary mobile number. */
export interface CustomerRecord {
  MOBILE_NUMBER_PRIMARY: string;
  CUSTOMER_NAME?: string;
  BILLING_NAME?: string;
  /** May also be the text "null". */
  MOBILE_NUMBER_SECONDARY?: string | null;
  EMAIL?: string;
  /** The site address. */
  ADDRESS?: string;
  BILLING_ADDRESS?: string;
  CUSTOMER_AGE?: number | string;
  CUSTOMER_OCCUPATION?: string;
  PINCODE?: string | number;
  DEALER_CODE?: string;
}

/** The customer details that can be edited under "View Details". */
export interface LeadInfoEdits {
  billingName: string;
  selectedPriority: string;
  sqName: string;
  customerAge: string;
  customerOccupation: string;
  emailID: string;
  alternateEmailID: string;
}

export function editsOf(lead?: LeadInfo): LeadInfoEdits {
  return {
    billingName: lead?.BILLING_NAME ?? '',
    selectedPriority: lead?.PROJECT_PRIORITY ?? '',
    sqName: lead?.SQ_NAME ?? '',
    customerAge: String(lead?.CUSTOMER_AGE ?? ''),
    customerOccupation: lead?.CUSTOMER_OCCUPATION ?? '',
    emailID: lead?.EMAIL ?? '',
    alternateEmailID: lead?.ALTERNATE_EMAIL ?? '',
  };
}
