import { describe, expect, it } from 'vitest';
import type { CommentRecord } from '../../records/documents/comment';
import { firstFailure } from '../../writes/submitter';
import {
  approvalChecks,
  type Booking,
  bookingTasks,
  paidLegs,
  siteVisit,
  techCheckChecks,
} from './booking-tasks';

const row = (LAST_UPDATE_ACTIVITY: string, TECH_SITE_CHECK_DATE = '2025-03-05') => ({
  SITE_ID: '1',
  LAST_UPDATE_ACTIVITY,
  TECH_SITE_CHECK_DATE,
});
const scan = (activities: string[]) => bookingTasks(activities.map((activity) => row(activity)));
const paid = (...types: string[]) => paidLegs(types.map((TYPE_OF_PAYMENT) => ({ TYPE_OF_PAYMENT })));
const drawn = (...stamps: string[]) =>
  siteVisit(stamps.map((UPDATE_TIMESTAMP) => ({ COMMENT_DETAILS: { UPDATE_TIMESTAMP } }) as CommentRecord));

const REQUEST = 'HO_TECHCHECK_REQUEST';
const [REJECTED, APPROVED] = [`${REQUEST}_REJECTED`, `${REQUEST}_APPROVED`];

describe('the book-kitchen history', () => {
  it.each<[string[], string, string | undefined]>([
    [[], 'HO Tech Check Pending', undefined],
    [['BY_PASS_HO_TECH_CHECK'], 'Bypass HO Tech Check Done', 'Bypass HO Tech Check already done !'],
    [[REQUEST], 'HO Tech Check Requested', 'HO Tech Check request raised !'],
    [[REQUEST, 'QUERIES'], 'HO Tech Team Raised Query', 'HO Tech Check team raised query!'],
    [[REQUEST, REJECTED], 'HO Tech Check Rejected', undefined],
    [[REQUEST, REJECTED, REQUEST], 'HO Tech Check Requested', 'HO Tech Check request raised !'],
    [[REQUEST, APPROVED, 'QUERIES'], 'HO Tech Team Raised Query', 'HO Tech Check already done !'],
    [[REQUEST, REJECTED, REQUEST, APPROVED, 'QUERIES'], 'HO Tech Check Done', 'HO Tech Check already done !'],
  ])('%j reads "%s"', (activities, status, refusal) => {
    const tasks = scan(activities);
    expect(tasks).toMatchObject({ validation_status1: status, isTechCheckStarted: activities.length > 0 });
    expect(firstFailure(techCheckChecks(tasks))).toBe(refusal);
  });

  it('lets the later row decide', () => {
    const proposals = [
      row('SITE_CHECK_RESCHEDULE', '2025-03-09'),
      row('SITE_CHECK_RESCHEDULE', '2025-03-07'),
    ];
    expect(bookingTasks([...proposals, row('LOG_ORDER'), row('QUERIES')])).toMatchObject({
      TECH_SITE_CHECK_DATE_DESIGNER: '2025-03-07',
      TECH_SITE_CHECK_DATE_SUPERVISOR: '',
      LOG_ORDER_REQUEST: true,
    });
    expect(scan(['LOG_ORDER', 'LOG_ORDER_REQUEST_REJECTED']).LOG_ORDER_REQUEST).toBe(false);
    expect(drawn('20250309101500', '20250311235959', '20250310080000').ACTUAL_VISIT_DATE).toBe('2025-03-11');
  });
});

describe('the gate before the D&O approval', () => {
  it('names the first missing task, until all are done', () => {
    const steps: string[] = [];
    let others = { OWNERSHIP_Flag: false, CRMID: '', ...paid(), ...drawn() };
    const refusal = () => firstFailure(approvalChecks({ ...scan(steps), ...others }));

    const way: [string, string | Partial<Booking>][] = [
      ['pending with HO Tech Check Team', { OWNERSHIP_Flag: true }],
      ['update the follow-up date', 'FOLLOWUP_DATE_UPDATE'],
      ['Project Type confirmation', 'PROJECT_TYPE_CONFIRMED'],
      ['Finish Type confirmation', 'FINISH_TYPE_CONFIRMED'],
      ['proposed by Designer', 'SITE_CHECK_RESCHEDULE'],
      ['confirmed by Supervisor', 'SITE_CHECK_CONFIRM_BY_SUPERVISOR'],
      ['Actual visit date pending', drawn('20250309101500')],
      ['CRM Lead Number', { CRMID: 'CRM1' }],
      ['HO tech check pending', REQUEST],
      ['HO tech check pending', APPROVED],
      ['Customer approval pending', 'CUSTOMER_APPROVAL_WITHOUT_OTP'],
      ['both the payment types', paid('Customer To Zivav')],
      ['collect Dealer to Zivav', paid('Customer to Dealer')],
      ['collect Dealer to Zivav', paid('Dealer to Zivav')],
      ['collect Customer to Dealer', paid('Dealer to Zivav', 'Customer to Dealer')],
    ];
    for (const [asked, done] of way) {
      expect(refusal()).toContain(asked);
      if (typeof done === 'string') steps.push(done);
      else others = { ...others, ...done };
    }
    expect(refusal()).toBeUndefined();
  });
});
