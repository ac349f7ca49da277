import { amountText, rupees } from '../../values/amounts';
import { convertCurrentDate } from '../../values/dates';
import { textOf, unlessUndefined } from '../../values/held';
import type { SiteRecord } from '../sites/site-record';
import { plainStep, type SiteStep, type SiteUpdateRecord } from '../sites/site-update';
import { bookingTasks, techCheckChecks } from './booking-tasks';

// The steps of a booking and its tasks. They look alike, but differ in how they send the site's dates: a date
// in `sets` goes back exactly as the site has it, and any other is sent as "" if the site has none.

const BY_USER = { agent: 'user', values: 'texts' } as const;

export const heldBookingDates = (site: SiteRecord): SiteUpdateRecord => ({
  BOOK_KITCHEN_DATE: site.BOOK_KITCHEN_DATE,
  TECH_SITE_CHECK_DATE: unlessUndefined(site.TECH_SITE_CHECK_DATE),
});

export const quotationStep = (amounts: SiteUpdateRecord) => plainStep('QUOTATION_COLLECTED', amounts);

export const bookingStep = (ADVANCE_AMOUNT_RECEIVED: number, DESIGNER_EMP_CODE: string): SiteStep => ({
  activity: 'KITCHEN_BOOKING',
  question: ({ ADVANCE_AMOUNT_RECEIVED: collected }) =>
    [0, ADVANCE_AMOUNT_RECEIVED].includes(Number(amountText(collected)))
      ? undefined
      : `${rupees(collected)} are recorded as the advance already. Do you want to replace them with ${rupees(ADVANCE_AMOUNT_RECEIVED)}?`,
  body: 'stage-move',
  agent: 'user',
  values: 'held',
  blanks: ['TECH_SITE_CHECK_DATE'],
  sets: {
    CURRENT_STAGE: 'BOOK_KITCHEN',
    BOOK_KITCHEN_DATE: convertCurrentDate(),
    ADVANCE_AMOUNT_RECEIVED,
    DESIGNER_EMP_CODE,
  },
});

export const projectTypeStep = (PROJECT_TYPE: string, SQ_NAME: string): SiteStep => ({
  ...plainStep('PROJECT_TYPE_CONFIRMED', { PROJECT_TYPE, SQ_NAME }),
  // The SQ name follows from the project type, so a new name alone is no change by the user.
  shown: { SQ_NAME },
});

/** The caller adds the activity, which says whether the customer's one-time password was verified. */
export const customerApprovalStep = (site: SiteRecord): Omit<SiteStep, 'activity'> => ({
  ...BY_USER,
  sets: heldBookingDates(site),
});

/** `proposed` is the day that the screen showed when it was opened. */
export const siteCheckStep = (
  { BOOK_KITCHEN_DATE }: SiteRecord,
  TECH_SITE_CHECK_DATE: string,
  proposed = '',
): SiteStep => ({
  ...BY_USER,
  activity: 'SITE_CHECK_RESCHEDULE',
  body: 'test',
  sets: { BOOK_KITCHEN_DATE, TECH_SITE_CHECK_DATE },
  shown: { TECH_SITE_CHECK_DATE: proposed },
});

const techCheckGate: SiteStep['gate'] = ['BOOK_KITCHEN', (steps) => techCheckChecks(bookingTasks(steps))];

const techCheckDates = (site: SiteRecord) => ({
  BOOK_KITCHEN_DATE: site.BOOK_KITCHEN_DATE,
  TECH_SITE_CHECK_DATE: textOf(unlessUndefined(site.TECH_SITE_CHECK_DATE)),
});

export const bypassStep = (site: SiteRecord): SiteStep => ({
  ...BY_USER,
  activity: 'BY_PASS_HO_TECH_CHECK',
  gate: techCheckGate,
  sets: { ...techCheckDates(site), LOST_REASON: site.LOST_REASON },
});

export const techCheckRequestStep = (site: SiteRecord): SiteStep => ({
  ...BY_USER,
  activity: 'HO_TECHCHECK_REQUEST',
  gate: techCheckGate,
  body: 'test',
  sets: {
    ...techCheckDates(site),
    SCHEDULED_DATE: site.SCHEDULED_DATE,
    UPDATION_DATE: site.UPDATION_DATE,
    EXPECTED_CLOSURE_DATE: site.EXPECTED_CLOSURE_DATE,
    OWNER: 'TC',
    OWNER_GROUP: 'TC',
  },
});

export const dnoApprovalStep = ({ BOOK_KITCHEN_DATE }: SiteRecord, KITCHEN_READY_DATE: string): SiteStep => ({
  ...BY_USER,
  activity: 'INITIATE D&O_APPROVAL',
  body: 'test',
  sets: {
    BOOK_KITCHEN_DATE,
    KITCHEN_READY_DATE,
    CURRENT_STAGE: 'D&O_APPROVAL',
    OWNER: 'D&O',
    OWNER_GROUP: 'D&O',
  },
});
