import { firstFailure } from '@services/writes/submitter';
import { expect, it } from 'vitest';
import { EMPTY_LEAD, leadChecks, type NewLead } from './new-lead';

const LEAD: NewLead = {
  ...EMPTY_LEAD,
  custName: 'Asha Rao',
  primaryMob: '9876543210',
  projectType: 'Civil',
  siteAddress: '4, MG Road',
  presentAddress: '4, MG Road',
  email: 'asha@example.com',
  billingName: 'Asha Rao',
  sourceLead: 'Website',
  pincode: '411045',
  priority: 'HOT',
};
const REFERRAL = {
  sourceLead: 'Customer Referral',
  custReferralName: 'Flat 4-B',
  custReferralMobile: '9876500000',
};

it.each<[Partial<NewLead>, string | undefined]>([
  [{}, undefined],
  [{ custName: '  ' }, 'Name is mandatory'],
  [{ custName: 'Asha 2' }, 'Name cannot contain Special Character or Digits.'],
  [{ projectType: '', primaryMob: '' }, 'Project type is mandatory'],
  [{ primaryMob: ' 987654321' }, 'Phone number should not contain any character value'],
  [{ primaryMob: '919876543210' }, 'Phone number is greater than 10 digits'],
  [{ secondaryMob: '987654321' }, 'Alternate number is less than 10 digits'],
  [{ siteAddress: ' \n' }, 'Site address is mandatory'],
  [{ email: 'asha@EXAMPLE.com' }, 'Email Id is invalid.'],
  [{ email: 'asha.@example.com' }, 'Email Id is invalid.'],
  [{ email: 'asha@example-.com' }, 'Email Id is invalid.'],
  [{ email: 'Write to Asha@example.co.in please' }, undefined],
  [{ billingName: ' ' }, 'Billing name is mandatory'],
  [{ SQName: 'A. Rao-Civil' }, 'SQ Name cannot contain Special Character.'],
  [{ pincode: '41104' }, 'Pincode is less than 6 digits'],
  [{ custReferralMobile: '12' }, undefined],
  [{ ...REFERRAL, priority: '' }, 'Priority is mandatory'],
  [{ ...REFERRAL, custReferralName: "D'Souza" }, 'Name cannot contain Special Character.'],
  [REFERRAL, 'Email Id is mandatory'],
])('a lead with %j gets %s', (change, message) => {
  expect(firstFailure(leadChecks({ ...LEAD, ...change }))).toBe(message);
});
