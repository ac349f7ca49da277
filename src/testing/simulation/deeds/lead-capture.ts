import { type CustomerForm, customerFormOf } from '@services/records/lead-capture/customer-form';
import { Customers } from '@services/records/lead-capture/customers';
import { NewLeads } from '@services/records/lead-capture/new-leads';
import type { SiteAddressRecord } from '@services/records/lead-capture/site-address';
import { SiteAddresses } from '@services/records/lead-capture/site-addresses';
import type { Deed } from '../intent';
import { hasAll } from '../witness';
import { DESIGNERS_TURN, type Occasion, type Situation } from './situation';

/** The customer of this lead wants another kitchen, and has a new number and address. */
function customer(at: Situation): Deed | undefined {
  const mobile = at.lead.CUST_ID;
  const stored = () => at.store.customers.get(mobile);
  const known = { ...stored()! };
  const typed: CustomerForm = {
    ...customerFormOf(known),
    secondaryMob: `9822${at.luck.number()}`,
    siteAddress: `8622 ${at.text('Road')}`,
  };
  // An entry that is typed as it was before is no change.
  const changed = Object.entries({
    MOBILE_NUMBER_SECONDARY: typed.secondaryMob,
    ADDRESS: typed.siteAddress,
  }).filter(([name, value]) => value !== Reflect.get(known, name));
  const ofNewLead = { DEALER_CODE: 'DL001', PINCODE: '411045' };
  return {
    kind: 'a customer',
    isThere: () => hasAll(stored(), Object.fromEntries(changed)),
    record: `customer ${mobile}`,
    step: () => ({ send: () => at.get(Customers).create(mobile, typed, ofNewLead, known) }),
    isCorrected: true,
  };
}

function newLead(at: Situation): Deed {
  const record = {
    CUST_ID: at.lead.CUST_ID,
    AGENT_CODE: 'DL001',
    CURRENT_STAGE: 'LEAD_CREATION' as const,
    PROJECT_TYPE: 'Vanity',
    SQ_NAME: `${at.text('Rao')}-Vanity`,
  };
  return {
    kind: 'a new lead',
    record: record.SQ_NAME,
    count: () => at.store.leads.filter((lead) => hasAll(lead, record)).length,
    step: () => ({ send: () => at.get(NewLeads).create(record) }),
  };
}

function address(at: Situation): Deed {
  const [SITE_CITY, SITE_ADDRESS_1] = [at.text('City'), at.text('Flat')];
  const over = (stored?: SiteAddressRecord): SiteAddressRecord => ({
    SITE_FLOOR_NUMBER: '2',
    SITE_ADDRESS_2: 'MG Road',
    SITE_NEAR_BY_LANDMARK: '',
    SITE_STATE: 'Goa',
    SITE_PINCODE: '411045',
    PAN_NO: '',
    GST_NO: '',
    ...stored,
    SITE_LOCATION_URL: 'NA',
    SITE_CITY,
    SITE_ADDRESS_1,
  });
  return {
    kind: 'a site address',
    isThere: () =>
      [SITE_CITY, SITE_ADDRESS_1].every((text) => at.stored()?.COMPLETE_SITE_ADDRESS?.includes(text)),
    record: 'the site address',
    step: () => ({ send: () => at.get(SiteAddresses).save(at.now(), over) }),
    isCorrected: true,
  };
}

const SALE = ['SITE_VISIT', 'DESIGN'];

export const LEAD_CAPTURE: Occasion[] = [
  { deed: customer, stages: SALE, by: ['DESIGNER'] },
  { deed: newLead, stages: SALE, by: ['DESIGNER'] },
  { deed: address, stages: SALE, ...DESIGNERS_TURN },
];
