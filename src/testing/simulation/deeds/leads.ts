import { Favourites } from '@services/records/home/favourites';
import { CUSTOMER_DETAILS, customerUpdate } from '@services/records/lead-capture/customer-update';
import { Customers } from '@services/records/lead-capture/customers';
import type { LeadInfo } from '@services/records/leads/lead';
import { Leads } from '@services/records/leads/leads';
import { SitePayments } from '@services/records/payments/site-payments';
import { day } from '../../../../backend/dates.ts';
import type { Deed } from '../intent';
import { DESIGNERS_TURN, type Occasion, type Situation } from './situation';

function favourite(at: Situation): Deed {
  const wanted = !at.lead.MY_FAVOURITES;
  const isMarked = () =>
    at.store.favourites.some(({ userId, siteId }) => userId === at.userId && siteId === at.siteId);
  const list = { userId: at.userId, agentCode: 'DL001' };
  return {
    kind: wanted ? 'a favourite' : 'a favourite no more',
    isThere: () => isMarked() === wanted,
    step: () => ({ send: () => at.get(Favourites).mark(list, at.lead, wanted) }),
  };
}

function target(at: Situation): Deed {
  const [date, reason] = [at.luck.day(), at.text('reason')];
  return {
    kind: 'a target',
    // Only the reason is checked, since the service sets a new date with each stage.
    wants: () => ({ TARGET_SLA_REASON: reason }),
    step: () => ({ send: () => at.get(Leads).setTarget(at.now(), date, reason, 'TARGET_SLA') }),
    isCorrected: true,
  };
}

function customer(at: Situation): Deed {
  const form = at.screen.form(CUSTOMER_DETAILS);
  form.fill(at.luck, {
    billingName: at.texts('name'),
    emailID: at.texts('mail').map((mail) => `${mail.replace(' ', '')}@example.com`),
    selectedPriority: ['HOT', 'WARM', 'COLD'],
    customerOccupation: at.texts('job'),
  });
  const update = (now: LeadInfo) => customerUpdate(now, 'DL001', form.draft.mergedWith(now), 'all');
  return {
    kind: 'the customer',
    wants: form.wants,
    step: () => ({
      send: () => at.get(Customers).update(at.now(), update),
      done: (stored) => {
        form.draft.afterStep(stored as LeadInfo);
        form.draft.discard();
      },
    }),
    done: form.saved,
    isCorrected: true,
  };
}

/** What the customer has paid for the site visit, or as an advance. */
function charge(at: Situation): Deed {
  const amount = at.amount();
  const currentStage = at.lead.CURRENT_STAGE;
  const payment = { utrNo: 'Cash', bankName: '', paymentDate: day(), amount };
  return {
    kind: 'a charge',
    wants: () =>
      currentStage === 'DESIGN'
        ? { ADVANCE_AMOUNT_COLLECTED_YN: 'YES', ADVANCE_AMOUNT_RECEIVED: amount }
        : { MONEY_COLLECTED_YN: 'YES', MONEY_RECEIVED: amount },
    step: () => ({
      send: () =>
        at
          .get(SitePayments)
          .updateSitePayment({ leadId: at.siteId, dealerCode: 'DL001', currentStage }, payment),
    }),
    isCorrected: true,
  };
}

const SALE = ['SITE_VISIT', 'DESIGN'];

export const LEADS: Occasion[] = [
  { deed: favourite },
  { deed: target, stages: [...SALE, 'BOOK_KITCHEN'], ...DESIGNERS_TURN },
  { deed: customer, stages: [...SALE, 'BOOK_KITCHEN'], ...DESIGNERS_TURN },
  { deed: charge, stages: SALE, ...DESIGNERS_TURN },
];
