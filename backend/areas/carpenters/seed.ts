import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import { CARPENTER_SLOTS, type Slot, SLOTS } from '../../../src/services/records/planner/visit-plan-times.ts';
import { day } from '../../dates.ts';
import { samplePdf } from '../../sample-pdf.ts';
import type { Store } from '../../store/store.ts';
import { storeFile } from '../documents/files.ts';
import { addPlan, isBooked, visitPlans } from '../planner/visit-plans.ts';
import { roster, type StoredCarpenter, SUPERVISOR } from './roster.ts';

interface SeedVisit {
  /** The day of the visit: 1, the default, is tomorrow, and -1 is yesterday. */
  daysFromNow?: number;
  /** Gurmeet Singh brings his helper, Balwant Rai. With `false`, Joseph Fernandes comes alone. */
  withHelper?: boolean;
  /** Another carpenter of the roster, who brings his first helper. */
  carpenterId?: number;
  reason?: string;
  /** The carpenter's first free slot of that day unless given. */
  slot?: Slot;
  supervisor?: string;
}

/** Gives a lead a coming carpenter visit, or a past one: `{ daysFromNow: -2 }`. Returns the carpenter. */
export function seedCarpenterVisit(
  store: Store,
  { SITE_ID }: Pick<LeadInfo, 'SITE_ID'>,
  visit: SeedVisit = {},
): StoredCarpenter {
  const {
    daysFromNow = 1,
    withHelper = true,
    reason = 'Installation Phase 1',
    supervisor = SUPERVISOR,
  } = visit;
  const CARPENTER_ID = visit.carpenterId ?? (withHelper ? 304 : 305);
  const carpenter = roster(store).find((row) => row.CARPENTER_ID === CARPENTER_ID);
  if (!carpenter) throw new Error(`The roster has no carpenter ${CARPENTER_ID}`);
  const date = day(daysFromNow);
  const slot = visit.slot ?? SLOTS.find((one) => !isBooked(visitPlans(store), CARPENTER_ID, date, one));
  addPlan(store, {
    SITE_ID,
    CARPENTER_ID,
    SUPERVISOR_ID: supervisor,
    CREATED_BY: supervisor,
    VISIT_TYPE: 'CARPENTER_VISIT',
    SUPERVISOR_VISIT_REASON: '',
    CARPENTER_VISIT_DONE: [
      {
        CARPENTER_ASSIGNED: carpenter.CARPENTER_NAME,
        CARPENTER_VISIT_REASON: reason,
        HELPER_ASSIGNED: (withHelper && carpenter.HELPER_ASSIGNED[0]?.HELPER_NAME) || '',
        VISIT_DATE_FROM: date,
        VISIT_DATE_TO: date,
        ...CARPENTER_SLOTS[slot ?? 'Slot 1'],
      },
    ],
  });
  return carpenter;
}

function proofOf(store: Store, name: string) {
  const path = `roderero/${SUPERVISOR}/Aadhar-${name.replace(' ', '-')}.pdf`;
  const ASSET_URL = storeFile(store, path, samplePdf(['Sample proof of identity', name]));
  return { UPLOADED_DATE: `${day(-40)} | 11:20 AM`, ASSET_URL };
}

/** Gives some carpenters proofs of identity, and books one of today's slots for another supervisor. */
export function seedCarpenters(store: Store): void {
  for (const carpenter of roster(store).slice(0, 3)) {
    carpenter.CARPENTER_IMAGE_UPLOAD = JSON.stringify([proofOf(store, carpenter.CARPENTER_NAME)]);
    for (const helper of carpenter.HELPER_ASSIGNED)
      helper.HELPER_IMAGE = [JSON.stringify(proofOf(store, helper.HELPER_NAME))];
  }
  const site = visitPlans(store).find((row) => row.CARPENTER_ID && row.VISIT_DATE_FROM === day());
  if (site)
    seedCarpenterVisit(store, site, {
      carpenterId: 303,
      daysFromNow: 0,
      slot: 'Slot 3',
      supervisor: 'P1009',
    });
}
