import { textOf } from '../../values/held';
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

export function customerFormOf(customer: CustomerRecord): CustomerForm {
  const age = textOf(customer.CUSTOMER_AGE);
  return {
    custName: textOf(customer.CUSTOMER_NAME),
    billingName: textOf(customer.BILLING_NAME),
    secondaryMob: textOf(customer.MOBILE_NUMBER_SECONDARY),
    email: textOf(customer.EMAIL),
    siteAddress: textOf(customer.ADDRESS),
    presentAddress: textOf(customer.BILLING_ADDRESS),
    custAge: newPhoneNoRegex.test(age) ? age : UNKNOWN_AGE,
    custOccupation: textOf(customer.CUSTOMER_OCCUPATION),
  };
}

/** The age as it is sent: `UNKNOWN_AGE` as a number, a real age as a text. */
export const ageOf = ({ custAge }: CustomerForm) => (custAge === UNKNOWN_AGE ? Number(custAge) : custAge);
