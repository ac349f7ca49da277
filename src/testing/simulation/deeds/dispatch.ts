import { Dispatches } from '@services/records/dispatch/dispatches';
import { emptyDelivery, takeDeliveryRecord } from '@services/records/dispatch/take-delivery';
import type { VisitPlanRequest } from '@services/records/planner/visit-plan';
import { HALF_DAYS } from '@services/records/planner/visit-plan-times';
import { VisitPlans } from '@services/records/planner/visit-plans';
import { deliveriesOf } from '../../../../backend/areas/dispatch/dispatch.ts';
import { visitPlans } from '../../../../backend/areas/planner/visit-plans.ts';
import type { Deed } from '../intent';
import type { Occasion, Situation } from './situation';

function delivery(at: Situation): Deed {
  const remarks = `boxes ${at.luck.number()}`;
  const record = takeDeliveryRecord(at.siteId, { ...emptyDelivery(), green: '7', remarks }, at.userId);
  const all = () => deliveriesOf(at.store, at.siteId);
  return {
    kind: 'a delivery',
    count: () => all().length,
    isThere: () => all().some((one) => one.REMARKS === remarks),
    step: () => ({ send: () => at.get(Dispatches).takeDelivery(at.now(), record) }),
    isCorrected: true,
  };
}

const visitsOf = ({ store, siteId, userId }: Situation) =>
  visitPlans(store).filter((row) => row.SITE_ID === siteId && row.CREATED_BY === userId);

function visit(at: Situation): Deed {
  const reason = at.luck.pick(['Handover', 'Complaint', 'Installation Review']);
  const times = at.luck.pick(Object.values(HALF_DAYS));
  const date = at.luck.day(1, 3);
  const rows = () => visitsOf(at).filter((row) => row.SUPERVISIOR_VISIT_DONE?.[0]?.NAME === reason);
  const plan: VisitPlanRequest = {
    CARPENTER_ID: 0,
    CARPENTER_VISIT_REASON: '',
    SITE_ID: at.siteId,
    VISIT_TYPE: 'SITE_VISIT',
    CREATED_BY: at.userId,
    SUPERVISOR_ID: at.userId,
    SUPERVISOR_VISIT_REASON: reason,
    CARPENTER_VISIT_DONE: [onDay(date, times)],
  };
  return {
    kind: `a visit for ${reason}`,
    count: () => rows().length,
    isThere: () =>
      rows().some(
        (row) =>
          row.VISIT_DATE_FROM === date &&
          row.VISIT_TIME_FROM === times.VISIT_TIME_FROM &&
          row.VISIT_TIME_TO === times.VISIT_TIME_TO,
      ),
    step: () => ({ send: () => at.get(VisitPlans).planVisit(plan, { seen: at.now(), onlyOnce: [reason] }) }),
    isCorrected: true,
  };
}

const onDay = (date: string, times: (typeof HALF_DAYS)[keyof typeof HALF_DAYS]) => ({
  CARPENTER_ASSIGNED: '',
  HELPER_ASSIGNED: '',
  VISIT_DATE_FROM: date,
  VISIT_DATE_TO: date,
  ...times,
});

function changedVisit(at: Situation): Deed | undefined {
  const found = at.luck.pick(visitsOf(at));
  if (!found) return undefined;
  const seen = { ...found };
  const date = at.luck.day(30, 60);
  const change: VisitPlanRequest = {
    CARPENTER_ID: 0,
    SITE_ID: at.siteId,
    VISIT_ID: seen.VISIT_ID,
    VISIT_TYPE: 'SELF_VISIT',
    CREATED_BY: at.userId,
    SUPERVISOR_ID: at.userId,
    SUPERVISOR_VISIT_REASON: seen.SUPERVISIOR_VISIT_DONE?.[0]?.NAME ?? '',
    CARPENTER_VISIT_DONE: [onDay(date, HALF_DAYS['Second Half'])],
  };
  return {
    kind: 'a changed visit',
    record: `visit ${seen.VISIT_ID}`,
    isThere: () => visitsOf(at).some((row) => row.VISIT_ID === seen.VISIT_ID && row.VISIT_DATE_FROM === date),
    step: () => ({ send: () => at.get(VisitPlans).changeVisit(change, seen) }),
    isCorrected: true,
  };
}

function deletedVisit(at: Situation): Deed | undefined {
  const found = at.luck.pick(visitsOf(at));
  if (!found) return undefined;
  const seen = { ...found };
  return {
    kind: 'a deleted visit',
    record: `visit ${seen.VISIT_ID}`,
    isThere: () => !visitsOf(at).some((row) => row.VISIT_ID === seen.VISIT_ID),
    step: () => ({ send: () => at.get(VisitPlans).deleteVisit(seen) }),
  };
}

const HERE = { stages: ['DISPATCH'], by: ['DESIGNER', 'SUPERVISOR'] };

export const DISPATCH: Occasion[] = [
  { deed: delivery, ...HERE },
  { deed: visit, ...HERE, often: 3 },
  { deed: changedVisit, ...HERE },
  { deed: deletedVisit, ...HERE },
];
