import { getTotal } from '@components/design/quotation/amounts';
import type { LeadInfo } from '@services/records/leads/lead';
import { lead as leadRecord } from '@services/records/leads/lead-reader';
import { missingOf } from '@services/values/needs';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import {
  getLastUpdateActivity,
  needsForBooking,
  needsForClosing,
  type Quotation,
  QUOTATION,
} from './quotation';
import { booking, designerSave, rmUpdate } from './quotation-requests';
import { firstMissing } from './required-documents';

const LEAD = {
  SITE_ID: '240001',
  AGENT_CODE: 'DL001',
  CUST_ID: '9820000000',
  CURRENT_STAGE: 'LEAD_CREATION',
  CUSTOMER_NAME: 'Asha Rao',
  SQ_NAME: 'Asha, ground floor',
  OWNER: 'DL001',
  LAST_UPDATE_ACTIVITY: 'LEAD_CREATION',
  SOURCE_OF_LEAD: 'ZOREZ',
  PROJECT_TYPE: 'Full Home',
  TYPE_OF_ORDER: 'Standard',
  KITCHEN_READY_DATE_FORMATED: '2030-03-05 00:00:00',
  BOOKING_AMOUNT: '300000',
  INSTALLATION_AMOUNT: 20000,
  ADVANCE_AMOUNT_RECEIVED: '5000',
  FINISH_TYPE: 'Acrylic',
  FINISH_TYPE_OTHER: '',
  SCHEDULED_DATE: '2030-01-09 10:00:00',
  SCHEDULED_DATE_FORMATED: '2030-01-09',
} as LeadInfo;

const typed = (changes: Partial<Quotation> = {}) => ({ ...QUOTATION.read(LEAD), ...changes });
const amounts = (material: number | null, installation: number | null) => ({
  amounts: { materialAmount: String(material ?? ''), installationAmount: String(installation ?? '') },
});

describe('Book Now', () => {
  const SMALL = { PROJECT_TYPE: 'SMALL order', TYPE_OF_ORDER: '', COMPLETE_SITE_ADDRESS_YN: 'NO' };

  it.each([
    ['everything is there', {}, {}, {}, true],
    ['an amount is zero', {}, amounts(1, 0), {}, true],
    [
      'the date and the amounts are only typed',
      { BOOKING_AMOUNT: '', KITCHEN_READY_DATE_FORMATED: '' },
      {},
      {},
      true,
    ],
    ['another dealer owns the lead', {}, {}, { ownerShipFlag: false }, true],
    ['an amount is empty', {}, amounts(1, null), {}, false],
    ['there is no date', {}, { readyDate: '' }, {}, false],
    ['the project type is only chosen', { PROJECT_TYPE: '' }, {}, {}, false],
    ['the type of order is only chosen', { TYPE_OF_ORDER: '' }, {}, {}, false],
    ['there is no address', { COMPLETE_SITE_ADDRESS_YN: 'NO' }, {}, {}, false],
    ['documents are missing', {}, {}, { isDocumentUploaded: false }, false],
    ['a small order has only a date', SMALL, amounts(null, null), { isDocumentUploaded: false }, true],
    ['a small order has no date', SMALL, { readyDate: '' }, {}, false],
    ["a small order is another dealer's", SMALL, {}, { ownerShipFlag: false }, false],
    [
      'a small order is only chosen',
      {},
      { projectType: 'Small Order' },
      { isDocumentUploaded: false },
      false,
    ],
  ])('when %s', (_, saved, changes, facts, isReady) => {
    const known = { ownerShipFlag: true, isDocumentUploaded: true, ...facts };
    const needs = needsForBooking(typed(changes), { ...LEAD, ...saved }, known);
    expect(missingOf(needs).length === 0).toBe(isReady);
  });
});

it.each([
  [1, 1, true, true],
  [1, 1, false, false],
  [0, 1, true, false],
  [1, null, true, false],
  [-5, 1, true, false],
])('Close Site with %s and %s, documents %s', (material, installation, hasDocuments, isReady) => {
  const needs = needsForClosing(typed(amounts(material, installation)), hasDocuments);
  expect(missingOf(needs).length === 0).toBe(isReady);
});

it('adds amounts to the paisa', () => {
  expect(getTotal(amounts(1000.1, 2000.2).amounts)).toBe(3000.3);
  expect(getTotal(amounts(null, 7).amounts)).toBe(7);
});

it.each([
  { stored: ['3,85,000', '500 Rs', '3,85,500'], sent: [385000, 500, 385500] },
  { stored: ['3,85,000', '', 385000], typed: ['385000', '1000'], sent: [385000, 1000, 386000] },
  { stored: ['as agreed', 500, '3,85,500'], sent: ['as agreed', 500, 385500] },
  { stored: ['', null, '3,85,000'], sent: ['', '', 385000] },
  { stored: [100, 0, 100], typed: ['', ''], sent: ['', '', 0] },
])('the amounts $stored go back as $sent', ({ stored, typed: entered, sent }) => {
  const [BOOKING_AMOUNT, INSTALLATION_AMOUNT, TOTAL_SITE_VALUE] = stored;
  const lead = leadRecord.read({ ...LEAD, BOOKING_AMOUNT, INSTALLATION_AMOUNT, TOTAL_SITE_VALUE })!;
  const [materialAmount = '', installationAmount = ''] = entered ?? [];
  const quotation = QUOTATION.read(lead);
  const update = rmUpdate(
    lead,
    entered ? { ...quotation, amounts: { materialAmount, installationAmount } } : quotation,
    { userId: 'RM01', dealerCode: 'DL001' },
    'save',
  );
  expect([update.BOOKING_AMOUNT, update.INSTALLATION_AMOUNT, update.TOTAL_SITE_VALUE]).toEqual(sent);
});

it.each([
  [{ projectType: 'Vanity', readyDate: '2030-04-01' }, 'PROJECT_TYPE_SUBMITTED'],
  [{ readyDate: '2030-04-01' }, 'KITCHEN_READY_DATE_UPDATE'],
  [{ readyDate: '' }, 'KITCHEN_READY_DATE_UPDATE'],
  [{ selectedOrder: 'Non-Standard', ...amounts(1, 2) }, 'LEAD_CREATION'],
])('the change %j is the step %s', (changes, step) => {
  expect(getLastUpdateActivity(typed(changes), LEAD)).toBe(step);
});

it.each([
  [
    'ZOREZ_DESIGNER',
    false,
    ['ISM Copy', 'Final Measurement Copy', 'Site Photos'],
    'No project finalized yet!',
  ],
  ['ZOREZ_DESIGNER', true, [], 'Please Upload ISM Copy!'],
  ['ZOREZ_DESIGNER', true, ['ISM Copy', 'Others'], 'Please Upload Final Measurement Documents!'],
  ['ZOREZ_DESIGNER', true, ['Final Measurement Copy', 'ISM Copy'], 'Please Upload Site Photos!'],
  ['ZOREZ_DESIGNER', true, ['Site Photos', 'Final Measurement Copy', 'ISM Copy'], ''],
  ['OLD_ZAZA_DESIGNER', false, [], 'No project finalized yet!'],
  ['OLD_ZAZA_DESIGNER', true, [], ''],
  ['RM', true, ['ISM Copy'], 'Please Upload Site Photos!'],
  ['RM', false, ['Site Photos'], ''],
  [
    'DESIGNER',
    true,
    ['ISM Copy', 'Final Measurement Copy', 'Site Photos'],
    'Please Upload All Mandatory Documents!',
  ],
])('what a %s lacks, with design %s and %j', (designation, hasDesign, uploaded, message) => {
  expect(firstMissing(designation, hasDesign, uploaded)).toBe(message);
});

describe('the updates', () => {
  const sender = { userId: 'P1006', dealerCode: 'DL002' };
  beforeEach(() => void vi.setSystemTime(new Date(2030, 0, 2, 0, 7, 9)));
  afterEach(() => void vi.useRealTimers());

  it('a save keeps the stage and the dealer, and names the lead after a new project type', () => {
    const body = designerSave(LEAD, typed({ projectType: 'Vanity', ...amounts(900, null) }), sender);
    expect(Object.keys(body)).toHaveLength(41);
    expect(body).toMatchObject({
      AGENT_CODE: 'DL001',
      CURRENT_STAGE: 'LEAD_CREATION',
      SQ_NAME: 'Asha Rao-Vanity',
      BOOKING_AMOUNT: 900,
      INSTALLATION_AMOUNT: '',
      TOTAL_SITE_VALUE: 900,
      ADVANCE_AMOUNT_RECEIVED: '5000',
      BOOK_KITCHEN_DATE: '',
      CREATED_BY: '',
      FINISH_TYPE: 'Others',
      FINISH_TYPE_OTHER: 'Others',
      FOLLOWUP_DATE: '2030-01-02',
      SCHEDULED_DATE: '2030-01-09',
      TECH_SITE_CHECK_DATE: '2030-01-02 00:07:09',
      PCODE: 'P1006',
    });
  });

  it('a booking hands the lead to D&O', () => {
    const body = booking(LEAD, typed(), sender);
    expect(Object.keys(body)).toHaveLength(40);
    expect(Object.keys(body).join()).toContain(
      'OWNER_GROUP,PROJECT_TYPE,SCHEDULED_DATE,SITE_ID,SITE_TYPE,SOURCE_OF_LEAD,SQ_NAME',
    );
    expect(body).toMatchObject({
      AGENT_CODE: 'DL002',
      CURRENT_STAGE: 'D&O_APPROVAL',
      LAST_UPDATE_ACTIVITY: 'INITIATE D&O_APPROVAL',
      OWNER: 'D&O',
      OWNER_GROUP: 'D&O',
      SQ_NAME: 'Asha, ground floor',
      TOTAL_SITE_VALUE: 320000,
      ADVANCE_AMOUNT_RECEIVED: 5000,
      BOOK_KITCHEN_DATE: '20300102000709',
      FINISH_TYPE: 'Acrylic',
      KITCHEN_READY_DATE: '2030-03-05',
      SCHEDULED_DATE: '2030-01-09 10:00:00',
    });
  });

  it.each([
    ['save', 'LEAD_CREATION', 'QUOTATION_AMOUNT_UPDATION'],
    ['close', 'CLOSED', 'SITE_CLOSED'],
  ] as const)("an RM user's %s", (step, CURRENT_STAGE, LAST_UPDATE_ACTIVITY) => {
    const body = rmUpdate({ ...LEAD, REMARKS: 'Old remark' }, typed(), sender, step);
    expect(body).toMatchObject({ CURRENT_STAGE, LAST_UPDATE_ACTIVITY, AGENT_CODE: 'DL002', REMARKS: '' });
  });
});
