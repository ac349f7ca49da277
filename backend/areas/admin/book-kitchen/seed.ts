import type { Area } from '../../../area.ts';
import { day } from '../../../dates.ts';
import type { Store } from '../../../store/store.ts';
import { seedSupervisorsDrawing } from '../../book-kitchen/bookings.ts';
import { seedSeventyPercent } from '../../book-kitchen/payment-details.ts';
import type { StoredSite } from '../sites/rows.ts';
import { seedNotification, seedSite, type SeedStep } from '../sites/seed.ts';

const AT_TC = { OWNER: 'TC', OWNER_GROUP: 'TC' };
const CONFIRMED = ['FOLLOWUP_DATE_UPDATE', 'PROJECT_TYPE_CONFIRMED', 'FINISH_TYPE_CONFIRMED'];
const REQUESTED: SeedStep[] = [...CONFIRMED, { LAST_UPDATE_ACTIVITY: 'HO_TECHCHECK_REQUEST', ...AT_TC }];
const DESIGNERS_TASKS = [
  ...CONFIRMED,
  'SITE_CHECK_RESCHEDULE',
  'BY_PASS_HO_TECH_CHECK',
  'CUSTOMER_APPROVAL_WITH_OTP',
];

const seedBooked = (store: Store, fields: Partial<StoredSite>, steps: SeedStep[]) =>
  seedSite(
    store,
    { CURRENT_STAGE: 'BOOK_KITCHEN', FINISH_TYPE: 'Acrylic', FOLLOWUP_DATE: day(4), ...fields },
    steps,
  );

/** Adds a site that has all it needs to be sent for the D&O approval. */
export function seedReadyForApproval(store: Store, fields: Partial<StoredSite> = {}): StoredSite {
  const steps = [...DESIGNERS_TASKS, 'SITE_CHECK_CONFIRM_BY_SUPERVISOR'];
  const site = seedBooked(store, { TECH_SITE_CHECK_DATE: day(-1), ...fields }, steps);
  seedSeventyPercent(store, site);
  seedSupervisorsDrawing(store, site);
  return site;
}

/** Adds a site that lacks only the supervisor's visit and drawings to be sent for the D&O approval. */
function seedAwaitingSupervisor(store: Store): StoredSite {
  const site = seedBooked(store, { TECH_SITE_CHECK_DATE: day(2) }, DESIGNERS_TASKS);
  seedSeventyPercent(store, site);
  return site;
}

export const adminBookingSeed: Area = {
  // Each new site goes to the top of the list, so the last one here stands first.
  seed(store) {
    seedBooked(store, AT_TC, REQUESTED);
    seedBooked(store, {}, [...REQUESTED, 'HO_TECHCHECK_REQUEST_APPROVED']);
    seedBooked(store, {}, [...REQUESTED, 'HO_TECHCHECK_REQUEST_REJECTED']);
    seedReadyForApproval(store, { CRM_LEAD_NUMBER: '' });
    seedReadyForApproval(store);
    seedNotification(store, seedAwaitingSupervisor(store), 'SUPERVISOR', {
      from: 'DESIGNER',
      LAST_ACTION_PERFORMED: 'Designer has proposed a tech site check date',
    });
    seedNotification(store, seedBooked(store, { FOLLOWUP_DATE: '' }, []), 'DESIGNER', {
      LAST_ACTION_PERFORMED: 'Kitchen booked',
      NOTIFICATION_REMARK: 'Please plan the technical site check',
    });
  },
};
