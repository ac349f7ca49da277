import type { OlDeskRow } from '@services/records/desks/ol-order';
import { missingOf } from '@services/values/needs';
import { describe, expect, it } from 'vitest';
import { keyDates, needsForOrder, openPoints, s4Facts } from './order-rules';

const order = (fields: Partial<OlDeskRow>) =>
  ({
    SITE_ID: '1',
    CUST_ID: '2',
    AGENT_CODE: 'DL001',
    CRM_LEAD_NUMBER: 'CRM1',
    CURRENT_STAGE: 'ORDER_LOGGING',
    ...fields,
  }) as OlDeskRow;

describe('an order for S4', () => {
  it.each<[Partial<OlDeskRow>, string, string[]]>([
    [{}, 'DL001', []],
    [{ SOURCE_OF_LEAD: 'ZOREZ' }, 'CRM1', []],
    [{ VERTICAL: 'AID' }, 'CRM1', ['isCompanyOwnedStore']],
    [{ VERTICAL: 'Retail', PROJECT_TYPE: 'Components Display' }, 'CRM1', ['isCompanyOwnedStore']],
    [{ VERTICAL: 'Display', PROJECT_TYPE: 'Components Display' }, 'CRM1', ['isComponentsDisplay']],
    [{ VERTICAL: 'Display' }, 'CRM1', ['isDisplay']],
    [{ PROJECT_TYPE: 'Display' }, 'DL001', []],
  ])('with %o goes under %s', (fields, dealerCode, flags) => {
    const facts = s4Facts(order(fields));
    expect(facts.dealerCode).toBe(dealerCode);
    expect(Object.entries(facts).flatMap(([name, value]) => (value === true ? name : []))).toEqual(flags);
  });
});

describe('the initiation', () => {
  const ready = { SO_NUMBER: '71', SEND_TO_S4_CLICKED: true, SEND_TO_S4_SUBMISSION_STATUS: true };

  it.each<[Partial<OlDeskRow>, RegExp?]>([
    [{}],
    [{ SEND_TO_S4_SUBMISSION_STATUS: false, B1_QUOTATION_SUBMISSION_STATUS: true }],
    [{ SOURCE_OF_LEAD: 'ZOREZ', LOG_ZOREZ_ORDER_FLAG: 1 }],
    [{ SO_NUMBER: '' }, /sales order/],
    [{ SEND_TO_S4_SUBMISSION_STATUS: false }, /verification/],
    [{ SOURCE_OF_LEAD: 'ZOREZ', LOG_ZOREZ_ORDER_FLAG: 0 }, /ZOREZ/],
  ])('with %o waits for %s', (fields, point) => {
    const row = order({ ...ready, ...fields });
    expect(missingOf(needsForOrder(row)).length === 0).toBe(!point);
    expect(openPoints(row, true)).toEqual(point ? [expect.stringMatching(point)] : []);
  });
});

it("takes the later booking, and the tech check's approval before the logging", () => {
  const step = (LAST_UPDATE_ACTIVITY: string, UPDATION_DATE: string) =>
    order({ LAST_UPDATE_ACTIVITY, UPDATION_DATE });
  const history = {
    BOOK_KITCHEN: [
      step('KITCHEN_BOOKING', 'first'),
      step('KITCHEN_BOOKING', 'second'),
      step('QUERIES', 'third'),
    ],
    ORDER_LOGGING: [step('LOG_ORDER', 'logged')],
  };
  expect(keyDates(history)).toEqual({ bookingDate: 'second', orderLoggingDate: 'logged' });
  const HO_TECH_CHECK = [step('HO_TECHCHECK_REQUEST_APPROVED', 'approved')];
  expect(keyDates({ ...history, HO_TECH_CHECK }).orderLoggingDate).toBe('approved');
});
