import { type Area, ok } from '../../area.ts';
import { type Store, table } from '../../store/store.ts';

/** By site and stage. */
const stored = table(() => new Map<string, object[]>());

export const referralsOf = (store: Store, siteId = '', stage = ''): object[] =>
  stored(store).get(`${siteId} ${stage}`) ?? [];

export const referrals: Area = {
  operations: {
    'GET /api/main/customer_referrals': ({ store, query: { siteId, currentStage = '' } }) => {
      const found = referralsOf(store, siteId, currentStage);
      return ok({ TOTAL_REFERRAL_COUNT: found.length, [currentStage]: found });
    },

    'POST /api/main/customer_referrals': ({ store, body }) => {
      const record = body as { SITE_ID: string; CURRENT_STAGE: string; REFERRAL_DETAILS: object[] };
      stored(store).set(`${record.SITE_ID} ${record.CURRENT_STAGE}`, record.REFERRAL_DETAILS);
      return ok('Referrals stored');
    },
  },
};
