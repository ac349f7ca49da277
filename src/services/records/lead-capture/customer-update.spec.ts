import { describe, expect, it } from 'vitest';
import { firstFailure } from '../../writes/submitter';
import type { LeadInfo } from '../leads/lead';
import { customerChecks, type CustomerFields, customerUpdate, type LeadInfoEdits } from './customer-update';

const SOUND: LeadInfoEdits = {
  billingName: 'Asha Rao',
  sqName: 'Asha Rao-Vanity',
  selectedPriority: 'Hot',
  customerAge: '41',
  customerOccupation: 'Doctor',
  emailID: 'asha@example.com',
  alternateEmailID: '',
};

describe('the customer update', () => {
  it.each<[CustomerFields, Partial<LeadInfoEdits>, string | undefined]>([
    ['all', {}, undefined],
    ['all', { billingName: '  ', emailID: 'asha' }, 'Please Enter Billing Name'],
    ['all', { sqName: '' }, 'Please Enter SqName'],
    ['all', { selectedPriority: '' }, 'Please Select Priority'],
    ['all', { customerAge: '4x' }, 'Please Enter Valid Customer Age'],
    ['all', { customerOccupation: '' }, 'Please Select Customer Occupation'],
    ['all', { emailID: 'asha..rao@example.com' }, 'Please Enter Valid EmailId'],
    ['all', { alternateEmailID: 'asha@home' }, 'Please Enter Valid Alternalte EmailId'],
    ['namesAndAlternateEmail', { customerAge: '', emailID: '' }, undefined],
    ['namesAndAlternateEmail', { alternateEmailID: 'asha' }, 'Please Enter Valid Alternalte EmailId'],
    ['names', { alternateEmailID: 'asha' }, undefined],
  ])('checks %s: %o', (fields, change, message) => {
    expect(firstFailure(customerChecks({ ...SOUND, ...change }, fields))).toBe(message);
  });

  it.each<[CustomerFields, string[]]>([
    ['all', ['CUSTOMER_AGE', 'CUSTOMER_OCCUPATION', 'EMAIL', 'ALTERNATE_EMAIL']],
    ['namesAndAlternateEmail', ['ALTERNATE_EMAIL']],
    ['names', []],
  ])('sends for %s only what it has checked', (fields, lastKeys) => {
    const keys = Object.keys(customerUpdate({} as LeadInfo, 'DL001', SOUND, fields));
    expect(keys.slice(keys.indexOf('PROJECT_PRIORITY') + 1)).toEqual(lastKeys);
  });
});
