import type { LeadInfo, Stage } from '../../../src/services/records/leads/lead.ts';
import { isOpen } from '../../../src/services/records/misc-orders/misc-order.ts';
import { indianAmount } from '../../../src/services/values/texts.ts';
import { type Area, type Call, type Handler, ok, paged } from '../../area.ts';
import { day } from '../../dates.ts';
import { selectLeads } from '../../store/leads.ts';
import { ordersOfSite } from '../misc-orders/order-store.ts';
import { visitPlans } from '../planner/visit-plans.ts';

/** The leads that the stage lists show when they open: a designer's own, and for all others the dealer's. */
function leadsIn({ store, user, query }: Call, ...stages: Stage[]): LeadInfo[] {
  const select = (stage?: Stage) =>
    selectLeads(store, user, { dealerCode: query.dealerCode, stage, mine: true });
  return stages.length ? stages.flatMap(select) : select();
}

const bookedBefore = (daysAgo: number) => (lead: LeadInfo) =>
  !!lead.BOOK_KITCHEN_DATE && lead.BOOK_KITCHEN_DATE < day(-daysAgo);

const withPriority = (priority: string) => (call: Call) =>
  leadsIn(call, 'LEAD_CREATION', 'SITE_VISIT', 'DESIGN', 'BOOK_KITCHEN').filter(
    (lead) => lead.PROJECT_PRIORITY === priority,
  );

/** The earliest of the lead's carpenter visits that are still to come. */
function nextCarpenterVisit({ store }: Call, { SITE_ID }: LeadInfo) {
  return visitPlans(store)
    .filter((visit) => visit.SITE_ID === SITE_ID && visit.VISIT_TYPE === 'CARPENTER_VISIT')
    .filter((visit) => visit.VISIT_DATE_FROM >= day())
    .sort((one, other) => one.VISIT_DATE_FROM.localeCompare(other.VISIT_DATE_FROM))[0];
}

const closureSteps = ({ store }: Call, { SITE_ID }: LeadInfo) =>
  store.history.filter((step) => step.SITE_ID === SITE_ID && step.CURRENT_STAGE === 'SITE_CLOSURE');

const withoutJcf = (call: Call) =>
  leadsIn(call, 'SITE_CLOSURE').filter((lead) =>
    closureSteps(call, lead).every((step) => step.LAST_UPDATE_ACTIVITY !== 'JOB_COMPLETION_FORM_SUBMITTED'),
  );

/** The leads of each category. A counter is the length of the list that its card opens. */
const CATEGORIES = {
  hot: withPriority('Hot'),
  hota: withPriority('Hot A'),
  warm: withPriority('Warm'),
  cold: withPriority('Cold'),
  ol_pending: (call) =>
    leadsIn(call, 'BOOK_KITCHEN', 'D&O_APPROVAL', 'HO_TECH_CHECK', 'ORDER_LOGGING').filter(bookedBefore(15)),
  UNPLANNED_SITE: (call) => leadsIn(call, 'INSTALLATION').filter((lead) => !nextCarpenterVisit(call, lead)),
  SITE_CROSSED_30DAYS: (call) => leadsIn(call, 'DISPATCH', 'INSTALLATION').filter(bookedBefore(30)),
  NEXT_3DAYS_CARPENTER_VISIT: (call) =>
    leadsIn(call).flatMap((lead) => {
      const visit = nextCarpenterVisit(call, lead);
      return visit && visit.VISIT_DATE_FROM <= day(3) ? { ...visit, ...lead } : [];
    }),
  HANDED_OVER_JCF_PENDING: withoutJcf,
  SITE_CLOSURE_10DAYS: (call) =>
    withoutJcf(call).filter((lead) => (closureSteps(call, lead)[0]?.UPDATION_DATE ?? day()) < day(-10)),
  MISCELLANEOUS: (call) =>
    leadsIn(call).filter((lead) => ordersOfSite(call.store, lead.SITE_ID).some(isOpen)),
} satisfies Record<string, (call: Call) => LeadInfo[]>;

type Category = keyof typeof CATEGORIES;

const isCategory = (name: string): name is Category => Object.hasOwn(CATEGORIES, name);

/** Counts the leads for each field of a reply. `fields` names the category or stage that a field counts. */
function counts(call: Call, fields: Record<string, Category | Stage>) {
  const leadsOf = (what: Category | Stage) =>
    isCategory(what) ? CATEGORIES[what](call) : leadsIn(call, what);
  return Object.fromEntries(Object.entries(fields).map(([field, what]) => [field, leadsOf(what).length]));
}

const SALES_STAGES = {
  Lead_Capture_Count: 'LEAD_CREATION',
  Site_Visit_Count: 'SITE_VISIT',
  Design_Count: 'DESIGN',
  Booked_Kitchen_Count: 'BOOK_KITCHEN',
  Ho_Tech_Count: 'HO_TECH_CHECK',
  Order_Logging_Count: 'ORDER_LOGGING',
} as const;

const SITE_WORK_STAGES = {
  Manufacturing: 'ORDER_LOG',
  Dispatched: 'DISPATCH',
  Installation_Phase_1: 'INSTALLATION_PHASE_1',
  Installation_Phase_2: 'INSTALLATION_PHASE_2',
  Miscellaneuos: 'MISCELLANEOUS',
  Handed_Over_JCF_Pending: 'HANDED_OVER_JCF_PENDING',
  Site_Closure: 'SITE_CLOSURE',
} as const;

const LATE_SITES = {
  no_of_site_crossed_30days: 'SITE_CROSSED_30DAYS',
  closure_pending: 'SITE_CLOSURE_10DAYS',
} as const;

function total(Lable_Name: string, leads: LeadInfo[]) {
  const amount = leads.reduce((sum, lead) => sum + (Number(lead.TOTAL_SITE_VALUE) || 0), 0);
  return { Lable_Name, Count: leads.length, Amount: indianAmount(amount) };
}

function share(Lable_Name: string, leads: LeadInfo[], holds: (lead: LeadInfo) => unknown) {
  return { Lable_Name, Ratio: Math.round((100 * leads.filter(holds).length) / (leads.length || 1)) };
}

function sitesClosed(call: Call) {
  const Count = leadsIn(call, 'CLOSED').filter((lead) =>
    lead.UPDATION_DATE?.startsWith(day().slice(0, 7)),
  ).length;
  return { Lable_Name: 'MONTHLY SITE CLOSED', Count, Ratio: Count };
}

function salesGoals(call: Call) {
  const leads = leadsIn(call);
  const booked = leads.filter((lead) => lead.BOOK_KITCHEN_DATE);
  return [
    total(
      'MONTHLY BOOKING',
      booked.filter((lead) => lead.BOOK_KITCHEN_DATE?.startsWith(day().slice(0, 7))),
    ),
    total('YTD BOOKING', booked),
    total(
      'YTD ORDER LOGGED',
      booked.filter((lead) => lead.SO_NUMBER),
    ),
    share('YTD FINALIZATION RATIO', leads, (lead) => lead.BOOK_KITCHEN_DATE),
  ];
}

function supervisorKpis(call: Call) {
  const isOnTime = (lead: LeadInfo) => lead.SLA_OVERDUE !== 'YES';
  const installing = leadsIn(call, 'INSTALLATION');
  return [
    share('DISPATCH WITHIN SLA', leadsIn(call, 'DISPATCH'), isOnTime),
    share('INSTALLATION WITHIN SLA', installing, isOnTime),
    share('SITES PLANNED', installing, (lead) => nextCarpenterVisit(call, lead)),
    sitesClosed(call),
  ];
}

const categoryList: Handler = (call) => {
  const { categoryType = '', limit, offset } = call.query;
  return paged(isCategory(categoryType) ? CATEGORIES[categoryType](call) : [], limit, offset);
};

export const dashboard: Area = {
  operations: {
    'GET /api/main/zivav_dashboard': (call) =>
      ok({
        ongoingSite_Count: counts(call, {
          Hot_Count: 'hot',
          Hot_A_Count: 'hota',
          Warm_Count: 'warm',
          Cold_Count: 'cold',
        }),
        orderLogin_Pending_Count: counts(call, { OL_Pending_count: 'ol_pending' }),
        YTD_Goals_Count: salesGoals(call),
        site_in_Stages_Count: counts(call, SALES_STAGES),
      }),

    'GET /api/main/supervisor_dashboard': (call) =>
      ok({
        take_Action: counts(call, {
          unplanned_site: 'UNPLANNED_SITE',
          next_3days_planned_carpenter_assigned: 'NEXT_3DAYS_CARPENTER_VISIT',
          ...LATE_SITES,
        }),
        your_KPIs: supervisorKpis(call),
        site_in_Stages: counts(call, { Booked_Kitchen: 'BOOK_KITCHEN', ...SITE_WORK_STAGES }),
      }),

    'GET /api/main/dno_dashboard': (call) =>
      ok({
        ongoingSite_Count: counts(call, { OL_Pending_count: 'ol_pending', ...LATE_SITES }),
        YTD_Goals_Count: [...salesGoals(call), sitesClosed(call)],
        site_in_Stages_Count: counts(call, { ...SALES_STAGES, ...SITE_WORK_STAGES }),
      }),

    'GET /api/main/get_dashboard_search': ({ store, user, query }) =>
      ok(selectLeads(store, user, { dealerCode: query.agentCode, text: query.searchValue })),

    'GET /api/main/ongoing_siteslist': categoryList,
    'GET /api/main/supervisor_takeaction': categoryList,
  },

  /** Gives the supervisors a few favourites. */
  seed(store) {
    const stages = ['BOOK_KITCHEN', 'ORDER_LOG', 'DISPATCH', 'INSTALLATION', 'SITE_CLOSURE'];
    stages.forEach((stage, index) => {
      const lead = store.leads.filter(({ CURRENT_STAGE }) => CURRENT_STAGE === stage)[2 + index];
      if (!lead) return;
      for (const userId of ['P1002', 'P1009']) store.favourites.push({ userId, siteId: lead.SITE_ID });
    });
  },
};
