import { PaymentRecords } from '@services/records/book-kitchen/payment-records';
import { Leads } from '@services/records/leads/leads';
import type { HandOver } from '@services/records/leads/workflow-record';
import { paymentRows } from '../../../../backend/areas/book-kitchen/payment-details.ts';
import { day } from '../../../../backend/dates.ts';
import { DESIGN } from '../../../pages/field/design/design-detail/design';
import { designSave, kitchenBooking } from '../../../pages/field/design/design-detail/design-requests';
import {
  getLastUpdateActivity,
  SITE_VISIT,
} from '../../../pages/field/site-visit/site-visit-detail/site-visit';
import { siteVisitUpdate } from '../../../pages/field/site-visit/site-visit-detail/site-visit-requests';
import type { Deed } from '../intent';
import { isSame } from '../witness';
import { DESIGNERS_TURN, type Occasion, type Situation } from './situation';

const siteVisit =
  (movesTo?: 'DESIGN') =>
  (at: Situation): Deed => {
    const form = at.screen.form(SITE_VISIT);
    form.fill(at.luck, {
      followUpDate: at.days(),
      ismDate: at.days(),
      constructionType: at.texts('construction'),
      sitesType: at.texts('site'),
      selectedLayout: ['true', 'false'],
    });
    return {
      kind: movesTo ? 'the move to design' : 'a site visit',
      wants: () => ({ ...form.wants(), ...(movesTo && { CURRENT_STAGE: movesTo }) }),
      step: () => ({
        confirm: movesTo && 'Do you still want to move this lead to Design stage?',
        send: () =>
          at.screen.loaded.step((now, typed) => {
            const visit = typed(form.draft);
            return siteVisitUpdate(now, visit, {
              CURRENT_STAGE: movesTo ?? now.CURRENT_STAGE,
              LAST_UPDATE_ACTIVITY: movesTo ? 'INITIATE_DESIGN' : getLastUpdateActivity(visit, now),
              LAST_UPDATED_BY: at.userId,
            });
          }),
      }),
      done: form.saved,
      isCorrected: true,
    };
  };

const design =
  (movesTo?: 'BOOK_KITCHEN') =>
  (at: Situation): Deed => {
    const form = at.screen.form(DESIGN);
    form.fill(at.luck, {
      followUpDate: at.days(),
      finishType: at.texts('finish'),
      kitchenSize: [at.amount()],
    });
    const update = movesTo ? kitchenBooking : designSave;
    return {
      kind: movesTo ? 'the booking' : 'a design',
      wants: () => ({ ...form.wants(), ...(movesTo && { CURRENT_STAGE: movesTo }) }),
      step: () => ({
        confirm: movesTo && 'Do you still want to move this lead to book kitchen stage?',
        send: () => at.screen.loaded.step((now, typed) => update(now, typed(form.draft), at.userId)),
      }),
      done: form.saved,
      isCorrected: true,
    };
  };

function toTheDesignCentre(at: Situation): Deed {
  const step: HandOver = {
    activity: 'DC_VALIDATION',
    submissionType: 'Normal Order',
    kitchenReadyDate: day(30),
    remarks: at.text('remarks'),
  };
  return {
    kind: 'the way to the design centre',
    wants: () => ({ OWNER: 'DC', OWNER_GROUP: 'DC', REMARKS: step.remarks }),
    step: () => ({ send: () => at.get(Leads).handOver(at.now(), step) }),
    isCorrected: true,
  };
}

function payment(at: Situation): Deed {
  const kind = at.luck.pick(['Customer to Dealer', 'Dealer to Zivav'] as const);
  const AMOUNT = at.amount();
  const rows = () =>
    paymentRows(at.store).filter((row) => row.SITE_ID === at.siteId && row.TYPE_OF_PAYMENT === kind);
  return {
    kind: `a payment, ${kind}`,
    count: () => rows().length,
    isThere: () => rows().some((row) => isSame(row.AMOUNT, AMOUNT)),
    step: () => ({
      send: () => at.get(PaymentRecords).createPayment(at.lead, kind, day(), { AMOUNT }, at.now()),
    }),
    isCorrected: true,
  };
}

export const SALE: Occasion[] = [
  { deed: siteVisit(), stages: ['SITE_VISIT'], ...DESIGNERS_TURN, often: 3 },
  { deed: siteVisit('DESIGN'), stages: ['SITE_VISIT'], ...DESIGNERS_TURN },
  { deed: design(), stages: ['DESIGN'], ...DESIGNERS_TURN, often: 3 },
  { deed: design('BOOK_KITCHEN'), stages: ['DESIGN'], ...DESIGNERS_TURN },
  { deed: toTheDesignCentre, stages: ['DESIGN'], ...DESIGNERS_TURN, often: 2 },
  { deed: payment, stages: ['BOOK_KITCHEN'], ...DESIGNERS_TURN, often: 2 },
];
