import { pattern, required, type SchemaPathTree } from '@angular/forms/signals';
import {
  choiceRules,
  customerRules,
  emailRules,
  mobileRules,
  namePattern,
  nameRules,
  pincodeRules,
} from '@components/lead-capture/customer/customer-rules';
import type { CustomerRecord } from '@services/records/lead-capture/customer';
import {
  type CustomerForm,
  customerFormOf,
  EMPTY_CUSTOMER,
  UNKNOWN_AGE,
} from '@services/records/lead-capture/customer-form';
import { NEW_LEAD } from '@services/records/lead-capture/new-leads';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { today } from '@services/values/dates';
import { noneLeft } from '@services/values/none-left';

/** A customer record must have these two, but the form doesn't ask for them. */
export const NOT_ASKED = { custAge: UNKNOWN_AGE, custOccupation: 'Business' };

export const emptyLead = (dealarCode: string) => ({
  dealarCode,
  primaryMob: '',
  customer: { ...EMPTY_CUSTOMER, ...NOT_ASKED },
  custStoreVisitDate: today(),
  pincode: '',
  project: { projectType: '', quantity: '', priority: '', SQName: '' },
  sourceLead: '',
});
export const NO_REFERRAL = { custReferralName: '', custReferralEmail: '', custReferralMobile: '' };
export const NO_ARCHITECT = { architectName: '', tessraProID: '' };

export type NewLead = ReturnType<typeof emptyLead>;
type Referral = typeof NO_REFERRAL;
type Architect = typeof NO_ARCHITECT;
export type SourceDetails = Referral & Architect;

export function leadRules(path: SchemaPathTree<NewLead>): void {
  mobileRules(path.primaryMob);
  customerRules(path.customer);
  required(path.custStoreVisitDate, { message: 'Please Select Customer Store Visit Date' });
  pincodeRules(path.pincode);
  choiceRules(path.project.projectType);
  choiceRules(path.project.priority);
  required(path.project.SQName, { message: 'Please Enter SQName' });
  choiceRules(path.sourceLead);
}

export function referralRules(path: SchemaPathTree<Referral>): void {
  nameRules(path.custReferralName, 'Please Enter Referral Name');
  emailRules(path.custReferralEmail);
  mobileRules(path.custReferralMobile);
}

export function architectRules({ architectName, tessraProID }: SchemaPathTree<Architect>): void {
  required(architectName, { message: 'Please Enter Architect Name' });
  pattern(architectName, namePattern, {
    message: 'Architect Name Cannot Contain Special Charcter or Digits',
  });
  required(tessraProID, { message: 'Please Enter Tessrapro ID' });
  pattern(tessraProID, /^[a-z\d -]*$/i, { message: 'Tessrapro ID Can only contain Alphanumeric Charcters.' });
}

/**
 * The form of a stored customer. Age and occupation aren't on the screen, where people could correct them, so
 * invalid ones are replaced.
 */
export function knownCustomer(record: CustomerRecord): CustomerForm {
  const stored = customerFormOf(record);
  return {
    ...stored,
    custAge: stored.custAge.length === 2 ? stored.custAge : NOT_ASKED.custAge,
    custOccupation: stored.custOccupation || NOT_ASKED.custOccupation,
  };
}

/** The quantity as the project-type field shows it behind the type. People can correct it there. */
export const quantitySuffix = (quantity: string) => ` (${quantity})`;
const QUANTITY_SUFFIX = / \((\d{1,2})\)$/;

/** The body of `createLead`. The customer is stored before it. */
export function leadCreateRequest(lead: NewLead, source: SourceDetails, userId: string) {
  const { dealarCode, primaryMob, customer, custStoreVisitDate, pincode, project, sourceLead, ...others } =
    lead;
  const { projectType, quantity, priority, SQName, ...othersOfProject } = project;
  noneLeft({ ...others, ...othersOfProject });
  const [, shownQuantity = quantity] = QUANTITY_SUFFIX.exec(projectType) ?? [];
  return {
    APP_ID: ApiEndpoints.appName,
    APP_VERSION: ApiEndpoints.appVersion,
    SITE_ID: ApiEndpoints.siteId,
    CUST_ID: primaryMob,
    AGENT_CODE: dealarCode,
    PROJECT_TYPE: projectType.replace(QUANTITY_SUFFIX, '').trim(),
    SITE_TYPE: ApiEndpoints.siteType,
    SCHEDULED_DATE: '',
    FOLLOWUP_DATE: '',
    CUST_STORE_VISIT_DATE: custStoreVisitDate,
    CURRENT_STAGE: 'LEAD_CREATION' as const,
    OWNER: dealarCode,
    ...NEW_LEAD,
    SQ_NAME: SQName,
    LAST_UPDATED_BY: userId,
    PCODE: userId,
    CREATED_BY: userId,
    SOURCE_OF_LEAD: sourceLead,
    PINCODE: pincode,
    FLAG_SALESFORCE: 'N',
    PRIORITY: priority,
    CUST_REFERRAL_NAME: source.custReferralName,
    CUST_REFERRAL_MOBILE: source.custReferralMobile,
    CUST_REFERRAL_EMAIL: source.custReferralEmail,
    AID_ARCHITECT_NAME: source.architectName,
    AID_TESSRAPRO_ID: source.tessraProID,
    SITE_QUANTITY: shownQuantity,
  };
}
