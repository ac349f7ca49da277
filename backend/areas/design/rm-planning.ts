import { RM_FIELDS, type RmPlanningRecord } from '../../../src/services/records/design/rm-plan.ts';
import { type Area, ok } from '../../area.ts';
import { FINISHES } from '../../seed/master-lists.ts';
import { changeLead } from '../../store/leads.ts';
import { table } from '../../store/store.ts';

/** The stored plans, by site. */
const plans = table(() => new Map<string, object>());

/** What each list offers, by the last word of its name. */
const OPTIONS: Record<string, string[]> = {
  finish: FINISHES,
  material: ['BWP Plywood', 'BWR Plywood', 'HDHMR', 'MDF', 'Particle Board'],
  colour: ['Arctic White', 'Cashmere', 'Graphite Grey', 'Ivory', 'Natural Oak', 'Sage Green', 'Walnut'],
  handle: ['Bar Handle 160 mm', 'Edge Profile', 'G Profile', 'Knob', 'Push To Open'],
};

const optionsOf = (list: string) =>
  OPTIONS[list.slice(list.lastIndexOf('_') + 1)]?.map((DESCRIPTION) => ({ DESCRIPTION }));

export const rmPlanning: Area = {
  operations: {
    'GET /api/main/get_rm_planning': () =>
      ok(Object.values(RM_FIELDS).map((list) => ({ [list]: optionsOf(list) }))),

    'GET /api/main/get_rm_planning_values': ({ store, query }) => {
      const plan = plans(store).get(query.siteId ?? '');
      return ok(plan ? [plan] : []);
    },

    'POST /api/main/create_RMplanning': ({ store, user, body }) => {
      const plan = body as RmPlanningRecord;
      const { SITE_ID } = changeLead(store, user, plan.SITE_ID, { RM_PLANNING_YN: 'YES' });
      plans(store).set(SITE_ID, { ...plan, OPEN_CABINET: Number(plan.OPEN_CABINET) });
      return ok('RM planning saved successfully');
    },
  },
};
