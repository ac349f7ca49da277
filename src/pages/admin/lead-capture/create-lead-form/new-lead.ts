import { required, schema } from '@angular/forms/signals';
import {
  emailChecks,
  emailHints,
  filled,
  nameChecks,
  nameHints,
  numberChecks,
  numberHints,
  phoneChecks,
  pincodeChecks,
  PLAIN_NAME,
} from '@components/admin/lead-capture/contact-rules';
import { NEW_LEAD } from '@services/records/lead-capture/new-leads';
import type { StoredUser } from '@services/session/admin-user';
import { environment } from '@services/settings/environment';
import { noneLeft } from '@services/values/none-left';
import type { Check } from '@services/writes/submitter';

export const EMPTY_LEAD = {
  custName: '',
  primaryMob: '',
  projectType: '',
  secondaryMob: '',
  siteAddress: '',
  presentAddress: '',
  email: '',
  billingName: '',
  SQName: '',
  sourceLead: '',
  custReferralName: '',
  custReferralMobile: '',
  custReferralEmail: '',
  pincode: '',
  priority: '',
};

export type NewLead = typeof EMPTY_LEAD;
type Author = Pick<StoredUser, 'PCode' | 'USERID'>;

const LETTERS = /^[A-Za-z ]*$/;

export const isReferral = (lead: NewLead) => lead.sourceLead === 'Customer Referral';

/** Made from billing name and project type, without the characters that an SQ name can't hold. */
export function sqNameOf({ billingName, projectType }: NewLead): string {
  const name = billingName.replace(/[^A-Za-z\d-]+/g, ' ').trim();
  return name && projectType ? `${name}-${projectType}` : '';
}

export const leadHints = schema<NewLead>((lead) => {
  nameHints(lead.custName, 'Customer Name', LETTERS);
  numberHints(lead.primaryMob, 'Mobile Number', 10);
  required(lead.projectType, { message: 'Please select Project Type' });
  numberHints(lead.secondaryMob, 'Mobile Number', 10, { asksForIt: false });
  required(lead.siteAddress, { message: 'Please input Site Address' });
  required(lead.presentAddress, { message: 'Please input Present Address' });
  emailHints(lead.email);
  required(lead.billingName, { message: 'Please input Billing Name' });
  nameHints(lead.SQName, 'SQ Name');
  required(lead.sourceLead, { message: 'Please select Source Of Lead' });
  nameHints(lead.custReferralName, 'Referrer Name');
  numberHints(lead.custReferralMobile, 'Mobile Number', 10, { asksForIt: false });
  emailHints(lead.custReferralEmail);
  numberHints(lead.pincode, 'Pincode', 6);
  required(lead.priority, { message: 'Please select Priority' });
});

export const leadChecks = (lead: NewLead): Check[] => [
  filled(lead.custName, 'Name is mandatory'),
  [LETTERS.test(lead.custName), 'Name cannot contain Special Character or Digits.'],
  filled(lead.projectType, 'Project type is mandatory'),
  ...phoneChecks(lead.primaryMob),
  ...numberChecks('Alternate number', lead.secondaryMob, 10),
  filled(lead.siteAddress, 'Site address is mandatory'),
  filled(lead.presentAddress, 'Present address is mandatory'),
  ...emailChecks(lead.email),
  filled(lead.billingName, 'Billing name is mandatory'),
  [PLAIN_NAME.test(lead.SQName), 'SQ Name cannot contain Special Character.'],
  filled(lead.sourceLead, 'Source of lead is mandatory'),
  ...pincodeChecks(lead.pincode),
  filled(lead.priority, 'Priority is mandatory'),
  ...(isReferral(lead)
    ? [
        ...nameChecks(lead.custReferralName),
        ...phoneChecks(lead.custReferralMobile),
        ...emailChecks(lead.custReferralEmail),
      ]
    : []),
];

const sender = ({ PCode }: Author) => ({
  APP_ID: environment.APP_NAME,
  APP_VERSION: environment.APP_VERSION,
  PCODE: PCode,
});

/** The customer's record without its `CREATION_DATE`, so that two tries with the same entries are equal. */
export const customerRecord = (lead: NewLead, user: Author) => ({
  ...sender(user),
  CUSTOMER_NAME: lead.custName.trim(),
  MOBILE_NUMBER_PRIMARY: lead.primaryMob,
  MOBILE_NUMBER_SECONDARY: lead.secondaryMob,
  BILLING_NAME: lead.billingName.trim(),
  ADDRESS: lead.siteAddress.trim(),
  BILLING_ADDRESS: lead.presentAddress.trim(),
  EMAIL: lead.email.trim(),
  DEALER_CODE: user.USERID,
});

/** The record of the new site. Its customer is stored first. */
export function siteCreateRecord(lead: NewLead, user: Author) {
  const { custName, secondaryMob, siteAddress, presentAddress, email, billingName, ...ofSite } = lead;
  const { primaryMob, projectType, SQName, sourceLead, pincode, priority, ...ofReferral } = ofSite;
  const { custReferralName, custReferralMobile, custReferralEmail, ...others } = ofReferral;
  noneLeft(others);
  return {
    APP_ID: environment.APP_NAME,
    APP_VERSION: environment.APP_VERSION,
    // The service assigns the id.
    SITE_ID: '0',
    CUST_ID: primaryMob,
    AGENT_CODE: user.USERID,
    PROJECT_TYPE: projectType,
    SITE_TYPE: 'KITCHEN',
    SCHEDULED_DATE: '',
    FOLLOWUP_DATE: '',
    CURRENT_STAGE: 'LEAD_CREATION',
    OWNER: user.USERID,
    ...NEW_LEAD,
    SQ_NAME: SQName.trim(),
    LAST_UPDATED_BY: user.PCode,
    PCODE: user.PCode,
    CREATED_BY: user.PCode,
    SOURCE_OF_LEAD: sourceLead.trim(),
    PINCODE: pincode,
    FLAG_SALESFORCE: 'N',
    PRIORITY: priority,
    CUST_REFERRAL_NAME: custReferralName,
    CUST_REFERRAL_MOBILE: custReferralMobile,
    CUST_REFERRAL_EMAIL: custReferralEmail,
  };
}
