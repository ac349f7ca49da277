import { signal } from '@angular/core';
import { Draft } from '@components/leads/draft';
import { paymentRecord } from '@services/admin/book-kitchen/admin-payment';
import { PaymentDetails } from '@services/admin/book-kitchen/payment-details';
import { paymentMembers } from '@services/admin/book-kitchen/payment-entries';
import { CarpenterRoster } from '@services/admin/carpenters/carpenter-roster';
import { carpenterRecord } from '@services/admin/carpenters/carpenter-rules';
import {
  ReadinessForms,
  type ReadinessSection,
  readinessSections,
} from '@services/admin/installation/readiness-forms';
import { SiteWorkRecords } from '@services/admin/installation/site-work-records';
import { NewSites } from '@services/admin/lead-capture/new-sites';
import { SiteCustomers } from '@services/admin/lead-capture/site-customers';
import { foldMiscOrder } from '@services/admin/misc-orders/misc-order-query';
import { miscOrderEditLine, miscOrderRecord } from '@services/admin/misc-orders/misc-order-records';
import { loadedValues } from '@services/admin/misc-orders/order-lines';
import { SiteMiscOrders } from '@services/admin/misc-orders/site-misc-orders';
import { recordThenStep } from '@services/admin/requests/record-then-step';
import { Sites } from '@services/admin/sites/sites';
import { payment, PAYMENT_KINDS } from '@services/records/book-kitchen/payment-details';
import { LoginApiProvider } from '@services/requests/older/login-api.provider';
import { holds } from '@services/requests/reader';
import { AdminUser } from '@services/session/admin-user';
import { slashedDate } from '@services/values/dates';
import { paymentRows } from '../../../../backend/areas/book-kitchen/payment-details.ts';
import { roster } from '../../../../backend/areas/carpenters/roster.ts';
import { jobCards } from '../../../../backend/areas/installation/job-forms.ts';
import { formBySite, readinessMaster } from '../../../../backend/areas/installation/readiness.ts';
import { doneBySite } from '../../../../backend/areas/installation/site-work.ts';
import { ordersOfSite } from '../../../../backend/areas/misc-orders/order-store.ts';
import { SHUTTER } from '../../../../backend/areas/misc-orders/seed.ts';
import { day } from '../../../../backend/dates.ts';
import { EMPTY_CARD, jobCardRecord, jobCardStep } from '../../../pages/admin/closure/job-card/job-card';
import { ANSWERS, readinessRecord } from '../../../pages/admin/installation/readiness-form/readiness-form';
import {
  customerRecord,
  EMPTY_LEAD,
  siteCreateRecord,
} from '../../../pages/admin/lead-capture/create-lead-form/new-lead';
import type { Deed } from '../intent';
import type { SiteScreen } from '../screens';
import { isSame } from '../witness';
import type { Occasion, Situation } from './situation';

type AtSite = Situation<SiteScreen>;

const userOf = (at: AtSite) => at.get(AdminUser).stored();

/** The entries for another kitchen of the site's customer, whose data is typed in anew. */
const newLead = (at: AtSite) => ({
  ...EMPTY_LEAD,
  primaryMob: at.lead.CUST_ID ?? '',
  custName: 'Asha Rao',
  projectType: 'Civil',
  siteAddress: `8622 ${at.text('Road')}`,
  SQName: `Rao ${at.luck.number()}-Civil`,
});

function customer(at: AtSite): Deed {
  const record = customerRecord(newLead(at), userOf(at));
  const { MOBILE_NUMBER_PRIMARY: mobile, ADDRESS } = record;
  return {
    kind: 'a customer',
    isThere: () => at.store.customers.get(mobile)?.ADDRESS === ADDRESS,
    record: `customer ${mobile}`,
    step: () => ({ send: () => at.get(SiteCustomers).create(record, {}) }),
    isCorrected: true,
  };
}

function newSite(at: AtSite): Deed {
  const record = siteCreateRecord(newLead(at), userOf(at));
  return {
    kind: 'a new site',
    record: record.SQ_NAME,
    count: () => at.store.leads.filter(({ SQ_NAME }) => SQ_NAME === record.SQ_NAME).length,
    step: () => ({ send: () => at.get(NewSites).create(record, {}) }),
    isCorrected: true,
  };
}

function carpenter(at: AtSite): Deed {
  const mobile = `98${at.luck.number()}00`;
  const entries = {
    custName: at.text('Ravi'),
    primaryMob: mobile,
    presentAddress: '',
    email: 'ravi@example.com',
    fromDate: day(),
    carpenterType: 'Vendor',
  };
  const record = carpenterRecord(entries, [], at.userId);
  return {
    kind: 'a carpenter',
    record: mobile,
    count: () => roster(at.store).filter((one) => one.CARPENTER_MOBILE === mobile).length,
    step: () => ({ send: () => at.get(CarpenterRoster).saveCarpenter(record) }),
    isCorrected: true,
  };
}

function payments(at: AtSite): Deed {
  const type = at.luck.pick(['Customer to Dealer', 'Dealer to Zivav'] as const);
  const amount = at.amount();
  const entries = paymentMembers({ chequeNo: 'Cash', bankName: 'SBI', date: day(), amount });
  const record = paymentRecord(at.lead, userOf(at), {
    ...PAYMENT_KINDS[type],
    TYPE_OF_PAYMENT: type,
    ...entries,
  });
  const rows = () =>
    paymentRows(at.store).filter((row) => String(row.SITE_ID) === at.siteId && row.TYPE_OF_PAYMENT === type);
  const send = () => {
    const service = at.screen.make(() => at.get(PaymentDetails));
    const filter = { PAYMENT_VALUE: '70%', TYPE_OF_PAYMENT: type } as const;
    const presence = {
      existing: async () => {
        const rows = await service.find(at.now(), filter, { silent: true, loader: undefined });
        return rows.length ? rows : undefined;
      },
      isOurs: (rows: object[]) => rows.some((row) => holds(payment, row, entries)),
    };
    return service.store(record, undefined, at.get(Sites).onlyOne(at.now(), presence));
  };
  return {
    kind: `a payment, ${type}`,
    count: () => rows().length,
    isThere: () => rows().some((row) => isSame(row.AMOUNT, amount)),
    step: () => ({ send }),
    isCorrected: true,
  };
}

function readiness(at: AtSite): Deed {
  const stored = () => formBySite(at.store).get(at.siteId);
  const readForm = () =>
    readinessSections.read(structuredClone((stored() ?? readinessMaster()[0]!).FORM_OPTIONS))!;
  const [read, typed] = [readForm(), readForm()];
  const nth = at.luck.below(3);
  const answer = at.luck.pick(['Yes', 'No']);
  typed[0]!.formQuestions[nth]!.isAssigned = answer;
  const draft = new Draft(ANSWERS, signal<ReadinessSection[] | undefined>(read));
  draft.entries.set(typed);
  return {
    kind: 'a readiness form',
    isThere: () => stored()?.FORM_OPTIONS[0]?.formQuestions[nth]?.isAssigned === answer,
    record: `answer ${nth} on the readiness`,
    step: () => ({
      send: () =>
        at
          .get(ReadinessForms)
          .save(at.now(), (now) => readinessRecord(at.now(), draft.mergedWith(now), at.userId)),
    }),
    isCorrected: true,
  };
}

function siteWork(at: AtSite): Deed {
  const works = ['Base Unit Installation', 'Wall Unit Installation', 'Counter Top Fixing'];
  const nth = at.luck.below(works.length);
  const WORK_DONE = works[nth]!;
  const date = day(-at.luck.below(5));
  const rows = () => (doneBySite(at.store).get(at.siteId) ?? []).filter((row) => row.WORK_DONE === WORK_DONE);
  const works1 = [{ POSITION_OF_WORK: nth + 2, WORK_DONE }];
  return {
    kind: `site work, ${WORK_DONE}`,
    count: () => rows().length,
    isThere: () => rows().some((row) => row.WORK_DATE?.replaceAll('/', '-').startsWith(date)),
    step: () => ({
      send: () => at.get(SiteWorkRecords).saveSiteWork(at.now(), works1, slashedDate(date)),
    }),
    isCorrected: true,
  };
}

const ordersWith = ({ store, siteId }: AtSite, remarks: string) =>
  ordersOfSite(store, siteId).filter(({ PRODUCT }) => PRODUCT[0]?.ADDITIONAL_REMARKS === remarks);

function miscOrder(at: AtSite): Deed {
  const remarks = `remarks ${at.luck.number()}`;
  const lines = [{ ...loadedValues({ ...SHUTTER } as never), remarks }];
  const caller = 'InstallationdetailPage';
  const order = miscOrderRecord(at.lead, userOf(at), { lines, caller });
  return {
    kind: 'a misc order',
    count: () => ordersWith(at, remarks).length,
    step: () => ({ send: () => at.get(SiteMiscOrders).create(order) }),
    isCorrected: true,
  };
}

function correctedOrder(at: AtSite): Deed | undefined {
  const found = at.luck.pick(ordersOfSite(at.store, at.siteId));
  if (!found) return undefined;
  const seen = foldMiscOrder(structuredClone(found));
  const [remarks, color] = [at.text('remarks'), at.text('Sage')];
  const edits = found.PRODUCT.map((line) => {
    const loaded = loadedValues(structuredClone(line));
    return miscOrderEditLine(seen, { id: line.ID, values: { ...loaded, remarks, color }, loaded }, at.userId);
  });
  return {
    kind: 'a corrected misc order',
    isThere: () => found.PRODUCT.every((line) => line.COLOR === color && line.ADDITIONAL_REMARKS === remarks),
    record: `misc order ${found.MISC_ORDER_ID}`,
    step: () => ({ send: () => at.get(SiteMiscOrders).EditProduct(seen, edits) }),
    isCorrected: true,
  };
}

/** Stores the job card, and then its step in the site's history. */
function jobCard(at: AtSite): Deed | undefined {
  // Only the history tells whether a site has a job card.
  if (at.store.lacks.has('history')) return undefined;
  const comments = at.text('comments');
  const record = jobCardRecord(at.lead, { ...EMPTY_CARD, comments }, userOf(at));
  const recordAndStep = at.screen.make(recordThenStep);
  const isKept = () => isSame(Reflect.get(jobCards(at.store).get(at.siteId) ?? {}, 'COMMENTS'), comments);
  let wasKept = false;
  return {
    kind: 'a job card',
    wants: () => ({ comments }),
    isThere: () => (wasKept ||= isKept()) && at.written('a job card', 'POST UPDATE_SITE') > 0,
    step: () =>
      recordAndStep({
        operation: at.get(LoginApiProvider).CreateIJCForm,
        record,
        site: at.now(),
        step: jobCardStep,
      }),
    isCorrected: true,
  };
}

const WORK = { stages: ['DISPATCH', 'INSTALLATION'] };

export const SITE_RECORDS: Occasion<SiteScreen>[] = [
  { deed: customer, stages: ['SITE_VISIT', 'DESIGN'] },
  { deed: newSite, stages: ['SITE_VISIT', 'DESIGN'] },
  { deed: payments, stages: ['BOOK_KITCHEN'], often: 2 },
  { deed: readiness, stages: ['ORDER_LOG'], often: 3 },
  { deed: siteWork, stages: ['INSTALLATION'], often: 3 },
  { deed: carpenter, stages: ['INSTALLATION'] },
  { deed: jobCard, stages: ['SITE_CLOSURE'], often: 3 },
  { deed: miscOrder, ...WORK },
  { deed: correctedOrder, ...WORK },
];
