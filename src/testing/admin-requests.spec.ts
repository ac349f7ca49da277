import { paymentRecord } from '@services/admin/book-kitchen/admin-payment';
import {
  bookingStep,
  bypassStep,
  customerApprovalStep,
  dnoApprovalStep,
  projectTypeStep,
  quotationStep,
  siteCheckStep,
  techCheckRequestStep,
} from '@services/admin/book-kitchen/booking-steps';
import { carpenterRecord, NO_CARPENTER } from '@services/admin/carpenters/carpenter-rules';
import { emptyEntries, takeDeliveryRecord } from '@services/admin/dispatch/take-delivery';
import { entryRecord, plannedDateRecord } from '@services/admin/dispatch/thirty-percent-record';
import { siteWorkRecord } from '@services/admin/installation/site-work';
import { miscOrderRecord } from '@services/admin/misc-orders/misc-order-records';
import { EMPTY_LINE } from '@services/admin/misc-orders/order-lines';
import { notificationRecord } from '@services/admin/notifications/notification-sender';
import { smsDetails } from '@services/admin/notifications/sms-details';
import { approveOrder, backToDno, sendToOL } from '@services/admin/order-approval/approval-steps';
import { visitPlanRecord } from '@services/admin/planner/visit-plan-record';
import { designerOf, handOver } from '@services/admin/queries/hand-over';
import { formStep } from '@services/admin/requests/record-then-step';
import { site } from '@services/admin/sites/site-reader';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { BOOKING_DATES, type SiteStep, siteUpdate } from '@services/admin/sites/site-update';
import { stageMove } from '@services/admin/sites/stage-mover';
import { siteFileComment } from '@services/admin/uploads/file-comment';
import { THIRTY_PERCENT_KINDS } from '@services/records/book-kitchen/payment-details';
import { asItCame } from '@services/requests/reader';
import type { StoredUser } from '@services/session/admin-user';
import { expect, it, onTestFinished, vi } from 'vitest';
import { jobCardRecord, jobCardStep, EMPTY_CARD } from '../pages/admin/closure/job-card/job-card';
import { jobCompletionRecord } from '../pages/admin/closure/job-completion/job-completion';
import {
  instructionMembers,
  NO_INSTRUCTION,
  NO_PAYMENT,
  thirtyPercentMembers,
} from '../pages/admin/dispatch/dispatch-instruction/entries';
import {
  customerRecord,
  EMPTY_LEAD,
  siteCreateRecord,
} from '../pages/admin/lead-capture/create-lead-form/new-lead';
import { customerUpdateRecord, NAMES } from '../pages/admin/lead-capture/personal-details/customer-details';
import { filledIn, sentFrom } from './sent';

const ME = {
  PCode: 'P1010',
  USERID: 'DL001',
  FIRST_NAME: 'Asha',
  LAST_NAME: 'Rao',
  DESIGNATION: 'DNO',
  OFFICIAL_MOBILE: '9820000001',
  DEALER_DATA: '',
} as StoredUser;

const VISIT = { siteId: '7', userId: 'P1010', fromDate: '', toDate: '', fromTime: '10:30', toTime: '11:30' };

const step = (one: SiteStep | ((site: SiteRecord) => SiteStep)) => (read: SiteRecord) => {
  const site = asItCame(read);
  return siteUpdate(site, ME, typeof one === 'function' ? one(site) : one);
};
const plain = { activity: 'STEP', agent: 'user', values: 'texts' } as const;

it('the members of each request of the administrator build', async () => {
  vi.setSystemTime(new Date(2025, 2, 5, 10, 30));
  onTestFinished(() => void vi.useRealTimers());
  const requests = {
    'a visit step': step({ ...plain, blanks: BOOKING_DATES }),
    quotation: step(quotationStep({ TOTAL_SITE_VALUE: 1 })),
    booking: step(bookingStep(1, 'P1010')),
    'project type': step(projectTypeStep('Civil', 'a-Civil')),
    'customer approval': step((site) => ({ ...customerApprovalStep(site), activity: 'STEP' })),
    'site check': step((site) => siteCheckStep(site, 'DAY')),
    'tech check bypass': step(bypassStep),
    'tech check request': step(techCheckRequestStep),
    'D&O approval': step((site) => dnoApprovalStep(site, 'DAY')),
    'order approval': step(approveOrder('P1010')),
    'order logging again': step(sendToOL),
    'D&O approval again': step(backToDno),
    query: step((site) => handOver(site, designerOf(site))),
    lost: step({ activity: 'STEP', body: 'lost', agent: 'site', values: 'held' }),
    'pending amount': step({ activity: 'STEP', body: 'dispatch', agent: 'site', values: 'held' }),
    'to dispatch': step(stageMove('DISPATCH')),
    'to installation': step(stageMove('INSTALLATION')),
    'a form': step(formStep('STEP')),
    'the job card': step(jobCardStep),
    'job completion record': (site: SiteRecord) =>
      jobCompletionRecord(site, { checks: ['CHECK'], references: [filledIn({ name: '', mobile: '' })] }, ME),
    'job card record': (site: SiteRecord) => jobCardRecord(site, filledIn(EMPTY_CARD), ME),
    'customer details': (site: SiteRecord) => customerUpdateRecord(site, NAMES.read(site)),
    payment: (site: SiteRecord) => paymentRecord(site, ME, { PAYMENT_VALUE: '70%' }),
    'dispatch instruction': (site: SiteRecord) =>
      entryRecord(site, ME, undefined, instructionMembers(filledIn(NO_INSTRUCTION))),
    '30% payment': () =>
      thirtyPercentMembers({ ...filledIn(NO_PAYMENT), paymentType: THIRTY_PERCENT_KINDS.customer }),
    '30% debit': () =>
      thirtyPercentMembers({ ...filledIn(NO_PAYMENT), paymentType: THIRTY_PERCENT_KINDS.dealer }),
    delivery: () => takeDeliveryRecord('7', filledIn(emptyEntries()), 5, 'P1010'),
    'new customer': () => customerRecord(filledIn(EMPTY_LEAD), ME),
    'new site': () => siteCreateRecord(filledIn(EMPTY_LEAD), ME),
    carpenter: () => carpenterRecord(filledIn(NO_CARPENTER), [], 'P1010'),
    'misc order': (site: SiteRecord) => miscOrderRecord(site, ME, { lines: [filledIn(EMPTY_LINE)] }),
    visit: () => visitPlanRecord('SITE_VISIT', filledIn(VISIT), { SUPERVISOR_VISIT_REASON: 'REASON' }),
    'dispatch date': (site: SiteRecord) => plannedDateRecord(site, 'P1010', undefined, '2025-03-05'),
    'site work': (site: SiteRecord) =>
      siteWorkRecord(site, [{ POSITION_OF_WORK: 1, WORK_DONE: 'WORK' }], 'DAY', 'P1010'),
    notification: (site: SiteRecord) =>
      notificationRecord(site, ME, { from: 'DNO', to: 'DESIGNER', type: 'Others', text: 'TEXT' }),
    SMS: (site: SiteRecord) => smsDetails(site, ME, { ACTION: 'SITE_CLOSURE' }, []),
    'a file': (site: SiteRecord) =>
      siteFileComment(site, { title: 'TITLE', body: 'BODY', page: 'PAGE', by: 'P1010' }),
  };
  await expect(sentFrom(site, Object.keys(site.fields), requests)).toMatchFileSnapshot('admin-requests.txt');
});
