import { type Area, ok } from '../../area.ts';
import { type Store, table } from '../../store/store.ts';

/** The stored referrals, by site and stage. */
const stored = table(() => new Map<string, object[]>());

export const referralsOf = (store: Store, siteId = '', stage = ''): object[] =>
  stored(store).get(`${siteId} ${stage}`) ?? [];

interface ReferralRecord {
  SITE_ID: string;
  CURRENT_STAGE: string;
  REFERRAL_DETAILS: object[];
}

export function addReferrals(store: Store, record: ReferralRecord): void {
  stored(store).set(`${record.SITE_ID} ${record.CURRENT_STAGE}`, record.REFERRAL_DETAILS);
}

export const referrals: Area = {
  operations: {
    'GET /api/main/customer_referrals': ({ store, query: { siteId } }) => {
      const BOOK_KITCHEN = referralsOf(store, siteId, 'BOOK_KITCHEN');
      return ok(BOOK_KITCHEN.length ? { TOTAL_REFERRAL_COUNT: BOOK_KITCHEN.length, BOOK_KITCHEN } : []);
    },

    'POST /api/main/customer_referrals': ({ store, body }) => {
      addReferrals(store, body as ReferralRecord);
      return ok('Referrals stored');
    },
  },
};
