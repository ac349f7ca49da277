import { maxLength, pattern, required, schema } from '@angular/forms/signals';
import { atMost, digits } from '@components/ui/form/rules';
import type { SiteAddressRecord } from '@services/records/lead-capture/site-address';
import { noneLeft } from '@services/values/none-left';
import { numberPattern } from '@services/values/patterns';

export const NO_LINK = 'NA';

export function addressOf(stored: SiteAddressRecord = {}) {
  return {
    floorNo: String(stored.SITE_FLOOR_NUMBER ?? ''),
    addLine1: stored.SITE_ADDRESS_1 ?? '',
    addLine2: stored.SITE_ADDRESS_2 ?? '',
    landMark: stored.SITE_NEAR_BY_LANDMARK ?? '',
    city: stored.SITE_CITY ?? '',
    state: stored.SITE_STATE ?? '',
    pincode: String(stored.SITE_PINCODE ?? ''),
    panNo: stored.PAN_NO ?? '',
    gstNo: stored.GST_NO ?? '',
  };
}

export type Address = ReturnType<typeof addressOf>;

export function recordOf(address: Address): Required<SiteAddressRecord> {
  const { floorNo, addLine1, addLine2, landMark, city, state, pincode, panNo, gstNo, ...others } = address;
  noneLeft(others);
  return {
    SITE_FLOOR_NUMBER: floorNo,
    SITE_ADDRESS_1: addLine1,
    SITE_ADDRESS_2: addLine2,
    SITE_NEAR_BY_LANDMARK: landMark,
    SITE_CITY: city,
    SITE_STATE: state,
    SITE_PINCODE: pincode,
    SITE_LOCATION_URL: NO_LINK,
    PAN_NO: panNo,
    GST_NO: gstNo,
  };
}

/** Some inputs take one character more than their rule allows, so that its message can show. */
export const ADDRESS_RULES = schema<Address>((path) => {
  required(path.floorNo, { message: 'Please Enter Floor No.' });
  pattern(path.floorNo, numberPattern, { message: 'Please Enter Valid Floor No.' });
  atMost(path.floorNo, 2, 'Please Enter Valid Floor No.');

  required(path.addLine1, { message: 'Please Enter Address Line 1.' });
  atMost(path.addLine1, 18, 'Address line 1 should be 18 characters only.');

  required(path.addLine2, { message: 'Please Enter Address Line 2.' });
  atMost(path.addLine2, 35, 'Address line 2 should be 35 characters only.');

  required(path.landMark, { message: 'Please Enter Near By Landmark.' });
  atMost(path.landMark, 35, 'Landamrk should not exceed 35 characters.');

  required(path.city, { message: 'Please Enter City.' });
  atMost(path.city, 30, 'City length should be 30 characters only.');
  maxLength(path.city, 31);

  required(path.state, { message: 'Please Enter state.' });

  required(path.pincode, { message: 'Please Enter Pincode.' });
  digits(path.pincode, 6, 'Please Enter Valid Pincode.');

  atMost(path.panNo, 40, 'Pan No length should be 40 characters only.');
  maxLength(path.panNo, 41);

  atMost(path.gstNo, 40, 'GST No length should be 40 characters only.');
  maxLength(path.gstNo, 41);
});

/**
 * Reads city, state and pincode from a place's "…,city,state pincode,country". The state gets the spelling of
 * the list, and is empty if it isn't on it.
 */
export function localityOf(addressText: string, states: readonly string[]): Partial<Address> {
  const [, region, city] = addressText.split(',').reverse();
  if (region === undefined || city === undefined) return {};
  const words = region.split(' ');
  const pincode = words.pop();
  const named = words.join(' ').toLowerCase();
  return { city, pincode, state: states.find((state) => state.toLowerCase() === named) ?? '' };
}
