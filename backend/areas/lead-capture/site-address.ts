import type { SiteAddressRecord } from '../../../src/services/records/lead-capture/site-address.ts';
import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import { type Area, ok } from '../../area.ts';
import { DEALERS } from '../../seed/users.ts';
import { changeLead, findLead } from '../../store/leads.ts';
import { table } from '../../store/store.ts';
import { KNOWN_PLACES } from './maps/known-places.ts';

// prettier-ignore
const INDIAN_STATES = [
  'Maharashtra', 'Karnataka', 'Rajasthan', 'Andhra Pradesh', 'Arunachal Pradesh', 'Assam', 'Bihar', 'Chhattisgarh',
  'Goa', 'Gujarat', 'Haryana', 'Himachal Pradesh', 'Jharkhand', 'Kerala', 'Madhya Pradesh', 'Manipur', 'Meghalaya',
  'Mizoram', 'Nagaland', 'Odisha', 'Punjab', 'Sikkim', 'Tamil Nadu', 'Telangana', 'Tripura', 'Uttar Pradesh',
  'Uttarakhand', 'West Bengal', 'Andaman and Nicobar Islands', 'Chandigarh', 'Delhi', 'Jammu and Kashmir', 'Ladakh',
  'Dadra and Nagar Haveli and Daman and Diu', 'Lakshadweep', 'Puducherry',
];

type SentAddress = Required<SiteAddressRecord> & Pick<LeadInfo, 'SITE_ID' | 'AGENT_CODE'>;

const addresses = table(() => new Map<string, SiteAddressRecord>());

/** The address form of a seeded lead, whose address is a single text: "flat, building, road, city". */
function seededAddress(lead: LeadInfo | undefined): SiteAddressRecord | undefined {
  const dealer = lead && DEALERS[lead.AGENT_CODE];
  if (!dealer || lead.COMPLETE_SITE_ADDRESS_YN !== 'YES') return undefined;
  const [flat = '', building = '', road = ''] = lead.ADDRESS?.split(', ') ?? [];
  return {
    SITE_FLOOR_NUMBER: flat.slice(0, 1),
    SITE_ADDRESS_1: `Flat ${flat}`,
    SITE_ADDRESS_2: `${building}, ${road}`,
    SITE_NEAR_BY_LANDMARK: 'Opposite the post office',
    SITE_CITY: dealer.city,
    SITE_STATE: dealer.state,
    SITE_PINCODE: dealer.pincode,
    SITE_LOCATION_URL: lead.COMPLETE_SITE_ADDRESS_LOCATION_URL,
    PAN_NO: '',
    GST_NO: '',
  };
}

/** The map link of an address, by its pincode or its city, or else that of the dealer's place. */
function mapLink({ SITE_PINCODE, SITE_CITY, AGENT_CODE }: SentAddress): string {
  const { location } =
    KNOWN_PLACES.find(({ pincode }) => pincode === SITE_PINCODE) ??
    KNOWN_PLACES.find(({ city }) => city.toLowerCase() === SITE_CITY.toLowerCase()) ??
    {};
  const point = location ? `${location.latitude},${location.longitude}` : DEALERS[AGENT_CODE]?.at;
  return `https://maps.example.com/?ll=${point}`;
}

export const siteAddress: Area = {
  operations: {
    'GET /api/main/add_siteaddress': ({ store, query: { siteId = '' } }) => {
      const address = addresses(store).get(siteId) ?? seededAddress(findLead(store, siteId));
      return ok(address ? [address] : []);
    },

    'POST /api/main/add_siteaddress': ({ store, user, body }) => {
      const sent = body as SentAddress;
      const SITE_LOCATION_URL = sent.SITE_LOCATION_URL === 'NA' ? mapLink(sent) : sent.SITE_LOCATION_URL;
      const { SITE_ID } = changeLead(store, user, sent.SITE_ID, {
        COMPLETE_SITE_ADDRESS_YN: 'YES',
        COMPLETE_SITE_ADDRESS: [
          `Floor ${sent.SITE_FLOOR_NUMBER}`,
          sent.SITE_ADDRESS_1,
          sent.SITE_ADDRESS_2,
          sent.SITE_NEAR_BY_LANDMARK,
          sent.SITE_CITY,
          `${sent.SITE_STATE} ${sent.SITE_PINCODE}`,
        ].join(', '),
        COMPLETE_SITE_ADDRESS_LOCATION_URL: SITE_LOCATION_URL,
      });
      addresses(store).set(SITE_ID, { ...sent, SITE_LOCATION_URL });
      return ok('Site address saved successfully');
    },
  },

  masterLists: { INDIAN_STATES },
};
