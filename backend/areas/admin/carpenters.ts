import { getDaysInMonth } from 'date-fns';
import type { NewCarpenter } from '../../../src/services/records/carpenters/carpenter.ts';
import { type Area, ok } from '../../area.ts';
import { day } from '../../dates.ts';
import { type Store, table } from '../../store/store.ts';
import { addCarpenter } from '../carpenters/carpenters.ts';
import { roster, SUPERVISOR } from '../carpenters/roster.ts';
import { matches } from '../planner/visit-plans.ts';
import { seedCarpenterWork } from './planner/seed.ts';
import { seedSite } from './sites/seed.ts';

/** The site details that were shared as text messages. They are only kept here, and not sent. */
const sharedMessages = table(() => [] as unknown[]);

/** Adds a carpenter whom the administrator can assign at dispatch. The supervisor has others already. */
function seedAdminsCarpenter(store: Store): number {
  const admin = store.users.find(({ DESIGNATION }) => DESIGNATION === 'ADMIN');
  if (!admin) throw new Error('No user is an administrator');
  return addCarpenter(store, admin, {
    CARPENTER_NAME: 'Manjunath Achar',
    CARPENTER_MOBILE: '9845072216',
    CARPENTER_ADDRESS: '27, Timber Yard Layout, Bengaluru',
    CARPENTER_EMAIL: 'manjunath.achar@example.com',
    CARPENTER_JOINING_DATE: `${day(-820)} 00:00:00`,
    CARPENTER_TYPE: 'Zivav Carpenter',
    CARPENTER_IMAGES: [],
    HELPER_ASSIGNED: [{ HELPER_NAME: 'Kiran Gowda', HELPER_MOBILE: '9741120358' }],
    CREATED_BY: admin.USERNAME,
  });
}

function seed(store: Store): void {
  const site = (CURRENT_STAGE: 'DISPATCH' | 'INSTALLATION') => seedSite(store, { CURRENT_STAGE });
  // The second visit starts in two days at the earliest: the field app's seed uses today and tomorrow.
  const toMonthsEnd = Math.max(2, getDaysInMonth(new Date()) - new Date().getDate());
  seedCarpenterWork(store, site('INSTALLATION'), {
    daysFromNow: -2,
    days: 6,
    carpenterId: seedAdminsCarpenter(store),
  });
  seedCarpenterWork(store, site('DISPATCH'), { daysFromNow: toMonthsEnd, days: 4, by: SUPERVISOR });
}

/** The administrator build's operations on carpenters. It shares the roster with the field app. */
export const adminCarpenters: Area = {
  operations: {
    'POST /api/main/SELECT_CARPENTER': ({ store, body }) =>
      ok(roster(store).filter((row) => matches(row, body as Record<string, string | number>))),

    'POST /api/main/ADD_CARPENTER': ({ store, user, body }) =>
      ok(addCarpenter(store, user, body as NewCarpenter)),

    'POST /api/front-line/SHARE_DETAILS_AS_SMS': ({ store, body }) => {
      sharedMessages(store).push(body);
      return ok('SMS sent');
    },
  },

  seed,
};
