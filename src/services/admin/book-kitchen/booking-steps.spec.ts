import { describe, expect, it } from 'vitest';
import { sqNameFor } from '../sites/project-types';
import type { SiteRecord } from '../sites/site-record';
import { type SiteStep, siteUpdate } from '../sites/site-update';
import { paymentRecord } from './admin-payment';
import {
  bookingStep,
  bypassStep,
  customerApprovalStep,
  dnoApprovalStep,
  projectTypeStep,
  quotationStep,
  siteCheckStep,
  techCheckRequestStep,
} from './booking-steps';

const user = { PCode: 'P1', USERID: 'DL9', FIRST_NAME: 'Asha', LAST_NAME: 'Rao', DEALER_DATA: '' };

// prettier-ignore
const site: SiteRecord = {
  SITE_ID: '7', CUST_ID: '9820000001', AGENT_CODE: 'DL2', PROJECT_TYPE: 'Modular', SITE_TYPE: 'KITCHEN', STATUS: 'ACTIVE',
  CURRENT_STAGE: 'BOOK_KITCHEN', OWNER: 'DL9', OWNER_GROUP: 'DESIGNER', CRM_LEAD_NUMBER: 'CRM7', LOST_REASON: 'Price',
  TOTAL_SITE_VALUE: 30, BOOKING_AMOUNT: 20, INSTALLATION_AMOUNT: 10, MONEY_RECEIVED: 1, ADVANCE_AMOUNT_RECEIVED: 5,
  SQ_NAME: null, FINISH_TYPE: 'PU', FINISH_TYPE_OTHER: '', CREATION_DATE: '2025-01-01',
  SCHEDULED_DATE: 'null', FOLLOWUP_DATE: 'null', UPDATION_DATE: 'null', KITCHEN_READY_DATE: 'null',
  EXPECTED_CLOSURE_DATE: 'null', BOOK_KITCHEN_DATE: 'null', TECH_SITE_CHECK_DATE: 'null',
};

const approval = { ...customerApprovalStep(site), activity: 'CUSTOMER_APPROVAL_WITH_OTP' };

describe('the updates of a booking', () => {
  // prettier-ignore
  it.each<[string, SiteStep, number, string[], object]>([
    ['quotation', quotationStep({ TOTAL_SITE_VALUE: 25 }), 30, [], { TOTAL_SITE_VALUE: '25', BOOKING_AMOUNT: '20', SQ_NAME: 'null' }],
    ['booking', bookingStep(0.5, 'P1'), 34, [], { ADVANCE_AMOUNT_RECEIVED: 0.5, BOOKING_AMOUNT: 20, CREATED_BY: '', DESIGNER_EMP_CODE: 'P1', BOOK_KITCHEN_DATE: expect.stringMatching(/^\d{14}$/) as string }],
    ['project type', projectTypeStep('Civil', 'Rao-Civil'), 30, [], { PROJECT_TYPE: 'Civil', SQ_NAME: 'Rao-Civil' }],
    ['approval', approval, 30, ['BOOK_KITCHEN_DATE', 'TECH_SITE_CHECK_DATE'], { LOST_REASON: '' }],
    ['site check', siteCheckStep(site, '2025-03-05'), 29, ['BOOK_KITCHEN_DATE'], { TECH_SITE_CHECK_DATE: '2025-03-05', OWNER: 'DL9' }],
    ['bypass', bypassStep(site), 30, ['BOOK_KITCHEN_DATE'], { LOST_REASON: 'Price', OWNER: 'DL9' }],
    ['tech check', techCheckRequestStep(site), 29, ['BOOK_KITCHEN_DATE', 'EXPECTED_CLOSURE_DATE', 'SCHEDULED_DATE', 'UPDATION_DATE'], { OWNER: 'TC', OWNER_GROUP: 'TC', LOST_REASON: '' }],
    ['D&O approval', dnoApprovalStep(site, '2025-05-01'), 29, ['BOOK_KITCHEN_DATE'], { KITCHEN_READY_DATE: '2025-05-01', OWNER_GROUP: 'D&O' }],
  ])('%s sends its own members, and cleans its own dates', (_, step, members, uncleaned, own) => {
    const body = siteUpdate(site, user, step);
    const names = Object.keys(body).sort();
    expect(names).toHaveLength(members);
    expect(names.filter((name) => name.endsWith('_DATE') && body[name] === 'null')).toEqual(uncleaned);
    expect(body).toMatchObject({ AGENT_CODE: 'DL9', LAST_UPDATED_BY: 'P1', ...own });
  });

  it.each<[SiteStep, string[]]>([
    [quotationStep({}), ['', '']],
    [projectTypeStep('Civil', 'Civil'), ['', '']],
    [bookingStep(1, 'P1'), [expect.any(String) as string, '']],
  ])('some send the two booking dates empty, whatever the site holds', (step, dates) => {
    const body = siteUpdate(
      { ...site, BOOK_KITCHEN_DATE: '2025-02-01', TECH_SITE_CHECK_DATE: '2025-03-05' },
      user,
      step,
    );
    expect([body['BOOK_KITCHEN_DATE'], body['TECH_SITE_CHECK_DATE']]).toEqual(dates);
  });
});

it.each([
  ['Rao-Mehta-Modular', 'Rao-Mehta-Civil'],
  ['Rao', 'Civil'],
  [null, 'Civil'],
])('the SQ name %j becomes %j', (name, renamed) => expect(sqNameFor(name, 'Civil')).toBe(renamed));

it.each([
  ['[{"DEALER_CODE":"DL1","DEALER_NAME":"One"},null,{"DEALER_CODE":"DL2","DEALER_NAME":"Two"}]', 'Two'],
  ['[{"DEALER_CODE":"DL1","DEALER_NAME":"One"}]', undefined],
  ['', undefined],
  ['null', undefined],
])('with the dealers %s a payment names %s', (DEALER_DATA, name) => {
  expect(paymentRecord(site, { ...user, DEALER_DATA }, { PAYMENT_VALUE: '70%' }).DEALER_NAME).toBe(name);
});
