import { newPhoneNoRegex } from '../../values/patterns';
import type { CustomerRecord } from './customer';

/** The services want an age for every customer; this one stands for "not known". */
export const UNKNOWN_AGE = '10';

/** A customer as people type it, for a new lead or for a changed phone number. */
export const EMPTY_CUSTOMER = {
  custName: '',
  billingName: '',
  secondaryMob: '',
  email: '',
  siteAddress: '',
  presentAddress: '',
  custAge: '',
  custOccupation: '',
};

export type CustomerForm = typeof EMPTY_CUSTOMER;

/** Older customer records hold the text "null" where they have no value. */
export const storedText = (value: string | number | null | undefined) =>
  value == null || value === 'null' ? '' : String(value);

export function customerFormOf(customer: CustomerRecord): CustomerForm {
  const age = storedText(customer.CUSTOMER_AGE);
  return {
    custName: storedText(customer.CUSTOMER_NAME),
    billingName: storedText(customer.BILLING_NAME),
    secondaryMob: storedText(customer.MOBILE_NUMBER_SECONDARY),
    email: storedText(customer.EMAIL),
    siteAddress: storedText(customer.ADDRESS),
    presentAddress: storedText(customer.BILLING_ADDRESS),
    custAge: newPhoneNoRegex.test(age) ? age : UNKNOWN_AGE,
    custOccupation: storedText(customer.CUSTOMER_OCCUPATION),
  };
}

/** The stand-in age travels as a number, a real one as a text. */
export const ageOf = ({ custAge }: CustomerForm) => (custAge === UNKNOWN_AGE ? Number(custAge) : custAge);
