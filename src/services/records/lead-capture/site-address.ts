/** Where a lead's kitchen is to be built. */
export interface SiteAddressRecord {
  SITE_FLOOR_NUMBER?: string | number;
  SITE_ADDRESS_1?: string;
  SITE_ADDRESS_2?: string;
  SITE_NEAR_BY_LANDMARK?: string;
  SITE_CITY?: string;
  SITE_STATE?: string;
  SITE_PINCODE?: string | number;
  /** The map link. The app sends "NA", and the service makes it. */
  SITE_LOCATION_URL?: string;
  PAN_NO?: string;
  GST_NO?: string;
}
