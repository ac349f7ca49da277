import { optional, record, text, type ValueOf } from '../../requests/reader';

/** Where a lead's kitchen is to be built. */
export const siteAddress = record({
  SITE_FLOOR_NUMBER: optional(text),
  SITE_ADDRESS_1: optional(text),
  SITE_ADDRESS_2: optional(text),
  SITE_NEAR_BY_LANDMARK: optional(text),
  SITE_CITY: optional(text),
  SITE_STATE: optional(text),
  SITE_PINCODE: optional(text),
  /** The map link. The app sends "NA", since the service makes the link itself. */
  SITE_LOCATION_URL: optional(text),
  PAN_NO: optional(text),
  GST_NO: optional(text),
});

export type SiteAddressRecord = ValueOf<typeof siteAddress>;
