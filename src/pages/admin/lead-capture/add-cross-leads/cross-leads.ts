import { required, schema } from '@angular/forms/signals';
import {
  digitsCheck,
  digitsHint,
  emailChecks,
  emailHints,
  filled,
  nameChecks,
  nameHints,
  numberHints,
  phoneChecks,
  pincodeChecks,
} from '@components/admin/lead-capture/contact-rules';
import type { Check } from '@services/writes/submitter';

// The entries of these two forms are also their request bodies, so each is sent just as it was typed.
export const EMPTY_EXISTING = { SITE_ID: '', SEND_TO: '' };
export const EMPTY_NEW = {
  CUSTOMER_NAME: '',
  CUSTOMER_MOBILE: '',
  SEND_TO: '',
  CUSTOMER_ADDRESS: '',
  EMAIL_ID: '',
  PINCODE: '',
};

type ExistingCrossLead = typeof EMPTY_EXISTING;
type NewCrossLead = typeof EMPTY_NEW;

const unitCheck = (unit: string) => filled(unit, 'Select where to send the lead to.');

export const existingChecks = (lead: ExistingCrossLead): Check[] => [
  unitCheck(lead.SEND_TO),
  filled(lead.SITE_ID, 'Site Id is mandatory'),
  digitsCheck('Site Id', lead.SITE_ID),
];

export const newChecks = (lead: NewCrossLead): Check[] => [
  ...nameChecks(lead.CUSTOMER_NAME),
  unitCheck(lead.SEND_TO),
  ...phoneChecks(lead.CUSTOMER_MOBILE),
  filled(lead.CUSTOMER_ADDRESS, 'Present address is mandatory'),
  ...emailChecks(lead.EMAIL_ID),
  ...pincodeChecks(lead.PINCODE),
];

export const existingHints = schema<ExistingCrossLead>((lead) => {
  required(lead.SITE_ID, { message: 'Please input Site Id' });
  digitsHint(lead.SITE_ID);
  required(lead.SEND_TO, { message: 'Please select where to send the lead' });
});

export const newHints = schema<NewCrossLead>((lead) => {
  nameHints(lead.CUSTOMER_NAME, 'Customer Name');
  numberHints(lead.CUSTOMER_MOBILE, 'Mobile Number', 10);
  required(lead.SEND_TO, { message: 'Please select where to send the lead to' });
  required(lead.CUSTOMER_ADDRESS, { message: 'Please input Present Address' });
  emailHints(lead.EMAIL_ID);
  numberHints(lead.PINCODE, 'Pincode', 6);
});
