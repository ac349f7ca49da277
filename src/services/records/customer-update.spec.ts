import { expect, it } from 'vitest';
import { firstFailure } from '../feedback/submitter';
import type { LeadInfoEdits } from './customer';
import { customerChecks, type CustomerFields } from './customer-update';

const complete: LeadInfoEdits = {
  billingName: 'Asha Rao',
  sqName: 'Asha Rao-Kitchen',
  selectedPriority: 'Hot',
  customerAge: '41',
  customerOccupation: 'Doctor',
  emailID: 'asha.rao+home@mail-box.co.in',
  alternateEmailID: '',
};

it.each<[CustomerFields, Partial<LeadInfoEdits>, string | undefined]>([
  ['all', {}, undefined],
  ['all', { billingName: ' ', emailID: 'wrong' }, 'Please Enter Billing Name'],
  ['all', { sqName: '', selectedPriority: '' }, 'Please Enter SqName'],
  ['all', { selectedPriority: '', customerAge: '' }, 'Please Select Priority'],
  ['all', { customerAge: '41 years', customerOccupation: '' }, 'Please Enter Valid Customer Age'],
  ['all', { customerOccupation: '', emailID: '' }, 'Please Select Customer Occupation'],
  ['all', { emailID: 'asha..rao@mail.in', alternateEmailID: 'wrong' }, 'Please Enter Valid EmailId'],
  ['all', { emailID: `${'a'.repeat(60)}!` }, 'Please Enter Valid EmailId'],
  ['all', { alternateEmailID: 'asha@mail' }, 'Please Enter Valid Alternalte EmailId'],
  ['namesAndAlternateEmail', { customerAge: '', emailID: '' }, undefined],
  ['namesAndAlternateEmail', { alternateEmailID: 'wrong' }, 'Please Enter Valid Alternalte EmailId'],
  ['names', { alternateEmailID: 'wrong' }, undefined],
])('checking %s with %j says %j', (fields, edits, message) => {
  expect(firstFailure(customerChecks({ ...complete, ...edits }, fields))).toBe(message);
});
