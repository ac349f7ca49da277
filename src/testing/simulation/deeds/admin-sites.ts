import { bookingStep, quotationStep, techCheckRequestStep } from '@services/admin/book-kitchen/booking-steps';
import { SiteCustomers } from '@services/admin/lead-capture/site-customers';
import { handOver } from '@services/admin/queries/hand-over';
import { SiteComments } from '@services/admin/queries/site-comments';
import { PROJECT_TYPES, sqNameFor } from '@services/admin/sites/project-types';
import { UPDATING_SITES } from '@services/admin/sites/site-looks';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { BOOKING_DATES, plainStep, type SiteStep } from '@services/admin/sites/site-update';
import { Sites } from '@services/admin/sites/sites';
import type { Deed } from '../intent';
import type { SiteScreen } from '../screens';
import type { Occasion, Situation } from './situation';

type AtSite = Situation<SiteScreen>;

/** An update of the site. `wants` is what the step changes there. */
const update = (
  at: AtSite,
  kind: string,
  step: SiteStep | ((site: SiteRecord) => SiteStep),
  wants = {},
): Deed => ({
  kind,
  wants: () => wants,
  step: () => ({ send: () => at.get(Sites).update(at.now(), step, UPDATING_SITES) }),
  isCorrected: true,
});

function projectType(at: AtSite): Deed {
  const PROJECT_TYPE = at.luck.pick(PROJECT_TYPES);
  const sets = { PROJECT_TYPE, SQ_NAME: sqNameFor(at.lead.SQ_NAME, PROJECT_TYPE) };
  return update(at, 'the project type', plainStep('PROJECT_TYPE_CONFIRMED', sets), sets);
}

const common = { agent: 'site', blanks: BOOKING_DATES, values: 'texts' } as const;

function followUp(at: AtSite): Deed {
  const sets = { FOLLOWUP_DATE: at.luck.day() };
  return update(at, 'a follow-up date', { ...common, activity: 'FOLLOWUP_DATE_UPDATE', sets }, sets);
}

function finishType(at: AtSite): Deed {
  const sets = { FINISH_TYPE: at.text('finish') };
  return update(at, 'a finish type', { ...common, activity: 'FINISH_TYPE_SUBMITTED', sets }, sets);
}

function amounts(at: AtSite): Deed {
  const sets = { BOOKING_AMOUNT: Number(at.amount()), INSTALLATION_AMOUNT: Number(at.amount()) };
  return update(at, 'the amounts', quotationStep(sets), sets);
}

function booking(at: AtSite): Deed {
  const amount = Number(at.amount());
  const wants = { CURRENT_STAGE: 'BOOK_KITCHEN', ADVANCE_AMOUNT_RECEIVED: amount };
  return update(at, 'the booking', bookingStep(amount, at.userId), wants);
}

const techCheck = (at: AtSite): Deed =>
  update(at, 'the way to the tech check', techCheckRequestStep, { OWNER: 'TC', OWNER_GROUP: 'TC' });

function toTheDesignCentre(at: AtSite): Deed {
  const centre = { OWNER: 'DC', OWNER_GROUP: 'DC' };
  return update(at, 'the way to the design centre', (site) => handOver(site, centre), centre);
}

function names(at: AtSite): Deed {
  const names = { BILLING_NAME: at.text('name'), SQ_NAME: `${at.text('customer')}-Modular` };
  const record = ({ AGENT_CODE, CUST_ID, SITE_ID, CRM_LEAD_NUMBER }: SiteRecord) => ({
    AGENT_CODE,
    CUST_ID,
    SITE_ID,
    CRM_LEAD_NUMBER,
    ...names,
  });
  return {
    kind: 'the names of the customer',
    wants: () => names,
    step: () => ({ send: () => at.get(SiteCustomers).rename(at.now(), record) }),
    isCorrected: true,
  };
}

function note(at: AtSite): Deed {
  const body = `note ${at.luck.number()}`;
  return {
    kind: 'a note',
    count: () => at.store.comments.filter(({ COMMENT_DETAILS: one }) => one.COMMENT_BODY === body).length,
    record: body,
    step: () => ({ send: () => at.get(SiteComments).addNote(at.now(), at.userId, body) }),
    isNewEachTime: true,
  };
}

const SALE = ['SITE_VISIT', 'DESIGN', 'BOOK_KITCHEN'];
const OWN = { owner: 'DESIGNER' };

export const SITES: Occasion<SiteScreen>[] = [
  { deed: note },
  { deed: names, ...OWN },
  { deed: followUp, stages: SALE, ...OWN, often: 2 },
  { deed: projectType, stages: SALE, ...OWN, often: 2 },
  { deed: finishType, stages: SALE, ...OWN, often: 2 },
  { deed: amounts, stages: SALE, ...OWN, often: 2 },
  { deed: booking, stages: ['DESIGN'], ...OWN },
  { deed: toTheDesignCentre, stages: ['DESIGN'], ...OWN },
  { deed: techCheck, stages: ['BOOK_KITCHEN'], ...OWN },
];
