import type { DispatchInstructionOneRecord } from '../../../src/services/records/dispatch/dispatch-instruction.ts';
import {
  emptyDelivery,
  type TakeDeliveryRecord,
  takeDeliveryRecord,
} from '../../../src/services/records/dispatch/take-delivery.ts';
import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import { type Area, type Handler, ok } from '../../area.ts';
import { moment } from '../../dates.ts';
import { isDispatched } from '../../store/factory.ts';
import { findLead } from '../../store/leads.ts';
import { type Store, table } from '../../store/store.ts';

interface DeliveryRow extends TakeDeliveryRecord {
  DISPATCH_ID: number;
  UPDATED_BY: string;
  /** When the delivery was taken. It counts as taken even if this is null. */
  CREATED_AT: string | null;
}

/** The stored instructions and deliveries, both oldest first. */
const instructions = table(() => [] as DispatchInstructionOneRecord[]);
const deliveries = table(() => [] as DeliveryRow[]);

export function addDelivery(store: Store, record: TakeDeliveryRecord, CREATED_AT: string | null): void {
  deliveries(store).push({
    ...record,
    DISPATCH_ID: deliveries(store).length + 1,
    UPDATED_BY: '',
    CREATED_AT,
  });
}

export function seedDelivery(store: Store, lead: LeadInfo, createdAt: string | null = moment()): void {
  const delivery = { ...emptyDelivery(), green: '7', red: '4', blue: '2', remarks: 'All boxes are intact.' };
  addDelivery(store, takeDeliveryRecord(lead.SITE_ID, delivery, 'P1002'), createdAt);
}

/** The rows of a site, whose id the app sends as a number or as a text. */
const ofSite = <Row extends { SITE_ID: string }>(rows: Row[], siteId: unknown) =>
  rows.filter((row) => String(row.SITE_ID) === String(siteId));

export const instructionsOf = (store: Store, siteId: unknown) => ofSite(instructions(store), siteId);
export const deliveriesOf = (store: Store, siteId: unknown) => ofSite(deliveries(store), siteId);

/** Gives a site's deliveries. Until one is taken, a single row says how many boxes were sent. */
export const getDeliveries: Handler = ({ store, body }) => {
  const { SITE_ID } = body as { SITE_ID: number };
  const taken = deliveriesOf(store, SITE_ID);
  const site = findLead(store, SITE_ID);
  if (taken.length || !site || !isDispatched(site)) return ok(taken);
  return ok([{ SITE_ID, TOTAL_BOX_RECEIVED: '10', CREATED_AT: '' }]);
};

export const dispatch: Area = {
  operations: {
    'GET /api/main/disaptchInsOne': ({ store, query }) => ok(instructionsOf(store, query.siteID)),

    'POST /api/main/disaptchInsOne': ({ store, body }) => {
      instructions(store).push(body as DispatchInstructionOneRecord);
      return ok('Dispatch instruction stored');
    },

    'POST /api/main/getDispatchDetails': getDeliveries,

    'POST /api/main/create_dispatchdetails': ({ store, body }) => {
      addDelivery(store, body as TakeDeliveryRecord, moment());
      return ok('Delivery stored');
    },
  },
};
