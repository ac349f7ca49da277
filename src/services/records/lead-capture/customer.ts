import { id, optional, record, text, type ValueOf } from '../../requests/reader';

export const customer = record({
  MOBILE_NUMBER_PRIMARY: text,
  CUSTOMER_NAME: optional(text),
  BILLING_NAME: optional(text),
  MOBILE_NUMBER_SECONDARY: optional(text),
  EMAIL: optional(text),
  /** The site address. */
  ADDRESS: optional(text),
  BILLING_ADDRESS: optional(text),
  CUSTOMER_AGE: optional(id),
  CUSTOMER_OCCUPATION: optional(text),
  PINCODE: optional(id),
});

/** A customer is known by the primary mobile number. */
export type CustomerRecord = ValueOf<typeof customer>;
