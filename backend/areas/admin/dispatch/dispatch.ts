import type { TakeDeliveryRecord } from '../../../../src/services/records/dispatch/take-delivery.ts';
import { type Area, ok } from '../../../area.ts';
import { moment } from '../../../dates.ts';
import { changeLead } from '../../../store/leads.ts';
import { addDelivery, getDeliveries } from '../../dispatch/dispatch.ts';
import { seedOrders } from './seed.ts';

/** The administrator build's deliveries and pending amounts. */
export const adminDispatch: Area = {
  operations: {
    // The body still names the stage before the dispatch, so only these members are stored.
    'POST /api/main/DISPATCH_UPDATE': ({ store, user, body }) => {
      const { SITE_ID, PENDING_AMOUNT_FLAG, LAST_UPDATE_ACTIVITY, LAST_UPDATED_BY } = body as Record<
        string,
        string
      >;
      changeLead(store, user, SITE_ID, { PENDING_AMOUNT_FLAG, LAST_UPDATE_ACTIVITY, LAST_UPDATED_BY });
      return ok('Site updated successfully');
    },

    'POST /api/main/CREATE_DISPATCH_DETAILS': ({ store, body }) => {
      addDelivery(store, body as TakeDeliveryRecord, moment());
      return ok('Delivery stored');
    },

    'POST /api/main/GET_DISPATCH_DETAILS': getDeliveries,
  },

  seed: seedOrders,
};
