import { type HistoryPart, partRows } from '@services/admin/sites/site-history';
import type { HistoryStage, SiteRecord } from '@services/admin/sites/site-record';
import { rupees } from '@services/values/amounts';
import { type DateValue, shownDay, writeDate } from '@services/values/dates';
import { textOf } from '@services/values/held';
import { convertString } from '@services/values/texts';

const momentOf = (value: DateValue) => writeDate(value, 'dd-MMM-yyyy HH:mm:ss');
const activityOf = (row: SiteRecord) => textOf(row.LAST_UPDATE_ACTIVITY);
const lastWith = (rows: SiteRecord[] | undefined, activity: string) =>
  rows?.findLast((row) => activityOf(row).includes(activity));

const DETAILS = {
  FOLLOWUP_DATE_UPDATE: (row) => `Follow up date : ${shownDay(row.FOLLOWUP_DATE)}`,
  SITE_VISIT_DATE_UPDATE: (row) => `Site visit date : ${shownDay(row.SCHEDULED_DATE)}`,
  COLLECT_SITE_VISIT_CHARGES: (row) => `Money received : ${rupees(row.MONEY_RECEIVED)}`,
  QUOTATION_COLLECTED: (row) => `Quotation : ${rupees(row.TOTAL_SITE_VALUE)}`,
  KITCHEN_BOOKING: (row) => `Advance received : ${rupees(row.ADVANCE_AMOUNT_RECEIVED)}`,
  SITE_CHECK_RESCHEDULE: (row) => `Site check date : ${shownDay(row.TECH_SITE_CHECK_DATE)}`,
  PROJECT_TYPE_CONFIRMED: (row) => textOf(row.PROJECT_TYPE),
  INITIATE_DESIGN: () => 'Moved to design',
  BY_PASS_DC: () => 'Design centre bypassed',
  DC_VALIDATION: () => 'Sent to the design centre',
  DC_REFER_BACK: () => 'Referred back by the design centre',
  'DC_RE-ASSIGNMENT': () => 'Reassigned in the design centre',
  CUSTOMER_APPROVAL_WITH_OTP: () => 'Approved by the customer with OTP',
  CUSTOMER_APPROVAL_WITHOUT_OTP: () => 'Approved by the customer without OTP',
  QUERIES: () => 'Query raised',
  BY_PASS_HO_TECH_CHECK: () => 'HO tech check bypassed',
  HO_TECHCHECK_REQUEST: () => 'Sent for the HO tech check',
  HO_TECHCHECK_REQUEST_REJECTED: () => 'Rejected in the HO tech check',
  LOG_ORDER: () => 'Sent for order logging',
  'OL_RE-ASSIGNMENT': () => 'Reassigned in order logging',
  LOG_ORDER_REQUEST_REJECTED: () => 'Rejected in order logging',
} satisfies Record<string, (row: SiteRecord) => string>;

type Detailed = keyof typeof DETAILS;

// prettier-ignore
const FROM_DESIGN_ON: Detailed[] = [
  'QUOTATION_COLLECTED', 'FOLLOWUP_DATE_UPDATE', 'CUSTOMER_APPROVAL_WITH_OTP', 'CUSTOMER_APPROVAL_WITHOUT_OTP', 'QUERIES',
  'HO_TECHCHECK_REQUEST', 'HO_TECHCHECK_REQUEST_REJECTED', 'LOG_ORDER_REQUEST_REJECTED',
];

/** The steps that get a line with details, by stage. Only these stages list their steps. */
// prettier-ignore
const DETAILED = {
  LEAD_CREATION: ['FOLLOWUP_DATE_UPDATE'],
  SITE_VISIT: ['COLLECT_SITE_VISIT_CHARGES', 'FOLLOWUP_DATE_UPDATE', 'SITE_VISIT_DATE_UPDATE'],
  DESIGN: [...FROM_DESIGN_ON, 'INITIATE_DESIGN', 'BY_PASS_DC', 'DC_VALIDATION', 'DC_REFER_BACK', 'DC_RE-ASSIGNMENT'],
  BOOK_KITCHEN: [
    ...FROM_DESIGN_ON, 'KITCHEN_BOOKING', 'BY_PASS_HO_TECH_CHECK', 'SITE_CHECK_RESCHEDULE', 'LOG_ORDER',
    'OL_RE-ASSIGNMENT', 'PROJECT_TYPE_CONFIRMED',
  ],
} satisfies Partial<Record<HistoryStage, Detailed[]>>;

type ListedStage = keyof typeof DETAILED;

function linesOf(row: SiteRecord, stage: ListedStage): string[] {
  const detailed = (DETAILED[stage] as Detailed[]).find((activity) => activity === activityOf(row));
  const details = detailed ? [DETAILS[detailed](row)] : [];
  const moment = textOf(row.UPDATION_DATE_FORMATED);
  const hasDayLine =
    stage === 'LEAD_CREATION' ||
    stage === 'SITE_VISIT' ||
    (stage === 'DESIGN' && detailed === 'QUOTATION_COLLECTED');
  return hasDayLine
    ? [...details, `Updated On : ${moment}`]
    : details.map((detail) => `${detail} (${moment})`);
}

/** The steps of a stage, as its section lists them. */
export const entriesOf = (part: HistoryPart | undefined, stage: ListedStage) =>
  (partRows(part, stage) ?? []).map((row) => ({
    title: stage === 'SITE_VISIT' && activityOf(row) === 'KRF' ? 'KRF' : convertString(activityOf(row)),
    lines: linesOf(row, stage),
  }));

function byUpdate(one: SiteRecord, other: SiteRecord): number {
  const [first, second] = [textOf(one.UPDATION_DATE), textOf(other.UPDATION_DATE)];
  return first < second ? -1 : Number(first > second);
}

/** The part of a stage with only its latest quotation, and then sorted by time. */
export function foldQuotations(part: HistoryPart | undefined, stage: HistoryStage): HistoryPart | undefined {
  const rows = partRows(part, stage) ?? [];
  const quotations = rows.filter((row) => activityOf(row).includes('QUOTATION_COLLECTED'));
  if (!quotations.length) return part;
  const latest = quotations.reduce((kept, row) => (byUpdate(row, kept) > 0 ? row : kept));
  return { [stage]: [...rows.filter((row) => !quotations.includes(row)), latest].sort(byUpdate) };
}

/** The dates that the later sections take from the history. */
export function historyDates(
  parts: Record<'booking' | 'dispatch' | 'installation' | 'closure', HistoryPart | undefined>,
) {
  const closure = partRows(parts.closure, 'SITE_CLOSURE');
  const submitted = (form: string) => momentOf(lastWith(closure, `${form}_FORM_SUBMITTED`)?.UPDATION_DATE);
  const expected = (part: HistoryPart | undefined, stage: HistoryStage) =>
    lastWith(partRows(part, stage), 'EXPECTED_CLOSURE_DATE_UPDATE');
  const inInstallation = expected(parts.installation, 'INSTALLATION');
  const closureDate = (inInstallation ?? expected(parts.dispatch, 'DISPATCH'))?.EXPECTED_CLOSURE_DATE;
  return {
    LOG_ORDER_DATE: shownDay(lastWith(partRows(parts.booking, 'BOOK_KITCHEN'), 'LOG_ORDER')?.UPDATION_DATE),
    expectedClosureDate: inInstallation && closure ? momentOf(closureDate) : shownDay(closureDate),
    jobCompletionFormDate: submitted('JOB_COMPLETION'),
    QcFormDate: submitted('QC'),
    IjcFormDate: submitted('IJC'),
  };
}
