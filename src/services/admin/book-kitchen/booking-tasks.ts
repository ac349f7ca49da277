import { SEVENTY_PERCENT_LEGS } from '../../records/book-kitchen/payment-details';
import { techCheckAfter } from '../../records/book-kitchen/tech-check';
import type { CommentRecord } from '../../records/documents/comment';
import { rupees } from '../../values/amounts';
import { textOf } from '../../values/held';
import type { Check } from '../../writes/submitter';
import { hasStep } from '../sites/site-history';
import type { SiteRecord } from '../sites/site-record';
import type { AdminPayment } from './admin-payment';

/** Which tasks a site's book-kitchen history, oldest row first, shows as done. A missing date is "". */
export function bookingTasks(rows: readonly SiteRecord[]) {
  const latest = (...activities: string[]) => rows.findLast((row) => hasStep([row], ...activities));
  const proposal = latest('SITE_CHECK_RESCHEDULE');
  const confirmation = latest('SITE_CHECK_CONFIRM_BY_SUPERVISOR');
  const techCheck = techCheckAfter(rows);
  return {
    FOLLOWUP_DATE_UPDATED: hasStep(rows, 'FOLLOWUP_DATE_UPDATE'),
    PROJECT_TYPE_CONFIRMED: hasStep(rows, 'PROJECT_TYPE_CONFIRMED'),
    FINISH_TYPE_CONFIRMED: hasStep(rows, 'FINISH_TYPE_CONFIRMED'),
    CUSTOMER_APPROVALFlag: hasStep(rows, 'CUSTOMER_APPROVAL_WITH_OTP', 'CUSTOMER_APPROVAL_WITHOUT_OTP'),
    SITE_CHECK_RESCHEDULEflag: !!proposal,
    TECH_SITE_CHECK_DATE_DESIGNER: textOf(proposal?.TECH_SITE_CHECK_DATE),
    isVisitPlanned: !!confirmation,
    TECH_SITE_CHECK_DATE_SUPERVISOR: textOf(confirmation?.TECH_SITE_CHECK_DATE),
    LOG_ORDER_REQUEST:
      latest('LOG_ORDER', 'LOG_ORDER_REQUEST_REJECTED')?.LAST_UPDATE_ACTIVITY === 'LOG_ORDER',
    isTechCheckStarted: !!techCheck.techCheckValidation,
    validation_status1: techCheck.techCheckValidation || 'HO Tech Check Pending',
    ...techCheck,
  };
}

type BookingTasks = ReturnType<typeof bookingTasks>;

/** Which legs of the 70% payment are recorded. Type 1 is customer to dealer, type 2 dealer to company. */
export function paidLegs(records: readonly Pick<AdminPayment, 'TYPE_OF_PAYMENT'>[]) {
  const has = (type: string) => records.some((record) => record.TYPE_OF_PAYMENT === type);
  return {
    existPayment: records.length > 0,
    existType1: has(SEVENTY_PERCENT_LEGS.customer),
    existType2: has(SEVENTY_PERCENT_LEGS.dealer),
  };
}

/** The day on which the supervisor's last drawing was uploaded counts as the day of the visit. */
export function siteVisit(drawings: readonly CommentRecord[]) {
  const stamps = drawings.map(({ COMMENT_DETAILS }) => COMMENT_DETAILS.UPDATE_TIMESTAMP);
  const stamp = stamps.sort().at(-1) ?? '';
  return {
    RORI_UPLOAD_BY_SUPERVISOR: drawings.length > 0,
    ACTUAL_VISIT_DATE: /^(\d{4})(\d\d)(\d\d)/.exec(stamp)?.slice(1).join('-') ?? '',
  };
}

/** The line under "Customer quotation amount". */
export const quotationNote = (site: SiteRecord) => rupees(site.TOTAL_SITE_VALUE) || 'No amount recorded';

export type Booking = BookingTasks &
  ReturnType<typeof paidLegs> &
  ReturnType<typeof siteVisit> & { OWNERSHIP_Flag: boolean; CRMID: string };

export const NOT_OWNER =
  'Hi, this site is pending with HO Tech Check Team. You cannot make any changes to this site.';

/** The conditions for sending a site for D&O approval. The user reads the message of the first that fails. */
// prettier-ignore
export const approvalChecks = (booking: Booking): Check[] => [
  [booking.OWNERSHIP_Flag, NOT_OWNER],
  [booking.FOLLOWUP_DATE_UPDATED, 'Hi, Please update the follow-up date !'],
  [booking.PROJECT_TYPE_CONFIRMED, 'Project Type confirmation is pending !'],
  [booking.FINISH_TYPE_CONFIRMED, 'Finish Type confirmation is pending !'],
  [!!booking.TECH_SITE_CHECK_DATE_DESIGNER, 'Site check date has to be proposed by Designer !'],
  [!!booking.TECH_SITE_CHECK_DATE_SUPERVISOR, 'Site check has to be confirmed by Supervisor !'],
  [!!booking.ACTUAL_VISIT_DATE, 'Supervisor has to visit the site yet. Actual visit date pending !'],
  [!!booking.CRMID, 'CRM Lead Number generation is pending !'],
  [booking.SITE_CHECK_RESCHEDULEflag, 'Site check pending !'],
  [booking.BY_PASS_HO_TECH_CHECKFlag || booking.HO_TECHCHECK_REQUEST_APPROVED, 'HO tech check pending !'],
  [booking.CUSTOMER_APPROVALFlag, 'Customer approval pending !'],
  [booking.existPayment, 'Hi, 70% Payment Collection is Pending for both the payment types !'],
  [booking.existType2, 'Hi, 70% Payment Collection is Pending. Please collect Dealer to Zivav payment details !'],
  [booking.existType1, 'Hi, 70% Payment Collection is Pending. Please collect Customer to Dealer payment details !'],
  [booking.RORI_UPLOAD_BY_SUPERVISOR, 'Site visit images has to be uploaded by Supervisor !'],
];

/** The conditions for requesting or bypassing the HO tech check. After a rejection, both are possible. */
export const techCheckChecks = (tasks: BookingTasks): Check[] => [
  [!tasks.BY_PASS_HO_TECH_CHECKFlag, 'Bypass HO Tech Check already done !'],
  [!tasks.HO_TECHCHECK_REQUEST_APPROVED, 'HO Tech Check already done !'],
  [
    !tasks.HO_TECHCHECK_REQUEST,
    tasks.QueryRaisedFlag ? 'HO Tech Check team raised query!' : 'HO Tech Check request raised !',
  ],
];
