import { Deliveries } from '@services/admin/dispatch/deliveries';
import { emptyEntries, takeDeliveryRecord } from '@services/admin/dispatch/take-delivery';
import { ThirtyPercent } from '@services/admin/dispatch/thirty-percent';
import { plannedDateRecord } from '@services/admin/dispatch/thirty-percent-record';
import { PlannedVisits } from '@services/admin/planner/planned-visits';
import {
  type VisitKind,
  type VisitPlanRecord,
  visitPlanRecord,
} from '@services/admin/planner/visit-plan-record';
import type { PlannedVisitRow } from '@services/records/planner/visit-plan';
import { paymentRows } from '../../../../backend/areas/book-kitchen/payment-details.ts';
import { roster } from '../../../../backend/areas/carpenters/roster.ts';
import { deliveriesOf } from '../../../../backend/areas/dispatch/dispatch.ts';
import { visitPlans } from '../../../../backend/areas/planner/visit-plans.ts';
import type { Deed } from '../intent';
import type { SiteScreen } from '../screens';
import { hasAll } from '../witness';
import type { Occasion, Situation } from './situation';

type AtSite = Situation<SiteScreen>;

const reasonsOf = (visit: PlannedVisitRow) =>
  [...(visit.SUPERVISIOR_VISIT_DONE ?? []), ...(visit.CARPENTER_VISIT_DONE ?? [])]
    .map(({ NAME }) => NAME)
    .join();

function plannedVisit(at: AtSite, type: VisitKind, reason: string, sets: Partial<VisitPlanRecord>): Deed {
  const [fromTime, toTime] = at.luck.pick([
    ['10:00', '13:00'],
    ['14:00', '18:00'],
  ] as const);
  const [fromDate, toDate] = [at.luck.day(1, 3), at.luck.day(3, 5)];
  const when = { fromDate, toDate: type === 'SITE_VISIT' ? fromDate : toDate, fromTime, toTime };
  const plan = visitPlanRecord(type, { ...when, siteId: at.siteId, userId: at.userId }, sets);
  const { VISIT_TIME_FROM, VISIT_TIME_TO, CARPENTER_ASSIGNED, HELPER_ASSIGNED } = plan;
  const stored = {
    SITE_ID: at.siteId,
    VISIT_DATE_FROM: when.fromDate,
    VISIT_DATE_TO: when.toDate,
    VISIT_TIME_FROM,
    VISIT_TIME_TO,
    CARPENTER_ASSIGNED,
    HELPER_ASSIGNED,
  };
  return {
    kind: `a visit for ${reason}`,
    count: () =>
      visitPlans(at.store).filter((visit) => hasAll(visit, stored) && reasonsOf(visit) === reason).length,
    step: () => ({ send: () => at.get(PlannedVisits).create(plan, at.now()) }),
    isCorrected: true,
  };
}

function visit(at: AtSite): Deed {
  const reason = at.luck.pick(['QC', 'Handover', 'Installation', 'MISC Installation']);
  return plannedVisit(at, 'SITE_VISIT', reason, { SUPERVISOR_VISIT_REASON: reason });
}

function carpentersVisit(at: AtSite): Deed {
  const { CARPENTER_ID, CARPENTER_NAME, HELPER_ASSIGNED } = at.luck.pick(roster(at.store));
  const reason = at.luck.pick(['Kitchen / Wardrobe Installation', 'Service']);
  return plannedVisit(at, 'CARPENTER_VISIT', reason, {
    CARPENTER_ID: Number(CARPENTER_ID),
    CARPENTER_ASSIGNED: CARPENTER_NAME,
    CARPENTER_VISIT_REASON: reason,
    HELPER_ASSIGNED: at.luck.pick([...HELPER_ASSIGNED.map(({ HELPER_NAME }) => HELPER_NAME), '']),
  });
}

function delivery(at: AtSite): Deed {
  const entries = { ...emptyEntries(), redBox: '1', greenBox: '7', remarks: `boxes ${at.luck.number()}` };
  const record = takeDeliveryRecord(at.siteId, entries, '10', at.userId);
  const all = () => deliveriesOf(at.store, at.siteId);
  return {
    kind: 'a delivery',
    count: () => all().length,
    isThere: () => all().some(({ REMARKS }) => REMARKS === entries.remarks),
    step: () => ({ send: () => at.get(Deliveries).add(at.now(), record) }),
    isCorrected: true,
  };
}

function dispatchDate(at: AtSite): Deed {
  const day = at.luck.day(1, 5);
  const rows = () =>
    paymentRows(at.store).filter((row) => String(row.SITE_ID) === at.siteId && row.PAYMENT_VALUE === '30%');
  return {
    kind: 'a dispatch date',
    count: () => rows().length,
    isThere: () => rows().some((row) => row.PLANNED_DISPATCH_DATE?.replaceAll('/', '-').startsWith(day)),
    step: () => ({
      send: () =>
        at
          .get(ThirtyPercent)
          .add(at.now(), 'dispatch date', (stored) => plannedDateRecord(at.now(), at.userId, stored, day)),
    }),
    isCorrected: true,
  };
}

const HERE = { stages: ['DISPATCH'] };

export const SITE_WORK: Occasion<SiteScreen>[] = [
  { deed: visit, ...HERE, often: 2 },
  { deed: carpentersVisit, ...HERE, often: 2 },
  { deed: delivery, ...HERE },
  { deed: dispatchDate, ...HERE },
];
