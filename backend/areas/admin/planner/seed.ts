import { BLANK_VISIT } from '../../../../src/services/records/planner/visit-plan.ts';
import { day } from '../../../dates.ts';
import type { Store } from '../../../store/store.ts';
import { roster } from '../../carpenters/roster.ts';
import { seedSite } from '../sites/seed.ts';
import { addVisit } from './visits.ts';

interface SeedVisit {
  /** The day of the visit: 1 is tomorrow, and -1, the default, is yesterday. */
  daysFromNow?: number;
  /** The user who has planned the visit: P1010 unless given. */
  by?: string;
  times?: [from: string, to: string];
}

function planOf(site: { SITE_ID: string }, visit: SeedVisit) {
  const { daysFromNow = -1, by = 'P1010', times = ['10:00', '12:30'] } = visit;
  return {
    ...BLANK_VISIT,
    SITE_ID: Number(site.SITE_ID),
    SUPERVISOR_ID: by,
    CREATED_BY: by,
    VISIT_DATE_FROM: day(daysFromNow),
    VISIT_DATE_TO: day(daysFromNow),
    VISIT_TIME_FROM: `${times[0]}:00`,
    VISIT_TIME_TO: `${times[1]}:00`,
  };
}

/** Adds a supervisor's visit to a site. `VISIT_REASONS` contains all reasons that a closure needs. */
export function seedSupervisorVisit(
  store: Store,
  site: { SITE_ID: string },
  reasons: readonly string[],
  visit: SeedVisit = {},
): void {
  addVisit(store, {
    ...planOf(site, visit),
    VISIT_TYPE: 'SITE_VISIT',
    SUPERVISOR_VISIT_REASON: reasons.join(),
  });
}

/** Gives a site a carpenter with all his helpers, for one or more `days`: Dinesh Vishwakarma unless given. */
export function seedCarpenterWork(
  store: Store,
  site: { SITE_ID: string },
  { carpenterId = 303, days = 1, ...visit }: SeedVisit & { carpenterId?: number; days?: number } = {},
): void {
  const carpenter = roster(store).find((row) => row.CARPENTER_ID === carpenterId);
  if (!carpenter) throw new Error(`The roster has no carpenter ${carpenterId}`);
  addVisit(store, {
    ...planOf(site, visit),
    VISIT_TYPE: 'CARPENTER_VISIT',
    VISIT_DATE_TO: day((visit.daysFromNow ?? -1) + days - 1),
    CARPENTER_ID: carpenterId,
    CARPENTER_ASSIGNED: carpenter.CARPENTER_NAME,
    HELPER_ASSIGNED: carpenter.HELPER_ASSIGNED.map(({ HELPER_NAME }) => HELPER_NAME).join(),
    CARPENTER_VISIT_REASON: 'Kitchen / Wardrobe Installation',
  });
}

/** Adds the administrator's visits around today, and one in 31 days, which always lies in another month. */
export function seedVisits(store: Store): void {
  const arriving = seedSite(store, { CURRENT_STAGE: 'DISPATCH' });
  const begun = seedSite(store, { CURRENT_STAGE: 'INSTALLATION' });
  const nearlyDone = seedSite(store, { CURRENT_STAGE: 'INSTALLATION' });
  seedSupervisorVisit(store, nearlyDone, ['Installation'], { daysFromNow: -9 });
  seedSupervisorVisit(store, arriving, ['RORI Check', 'Final Measurement'], { daysFromNow: -3 });
  seedSupervisorVisit(store, begun, ['Material Checking'], { daysFromNow: 0 });
  seedSupervisorVisit(store, nearlyDone, ['QC'], { daysFromNow: 0, times: ['15:00', '16:30'] });
  seedSupervisorVisit(store, arriving, ['Site Status Check(If ready to install)'], { daysFromNow: 2 });
  seedSupervisorVisit(store, begun, ['During Installation(3 day/4 day)'], { daysFromNow: 6 });
  seedSupervisorVisit(store, nearlyDone, ['Handover/JCF'], { daysFromNow: 31 });
}
