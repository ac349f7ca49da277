import { editLines, resubmitting } from '@services/records/misc-orders/edit-lines';
import type { MiscOrderRecord } from '@services/records/misc-orders/misc-order';
import { MiscOrders } from '@services/records/misc-orders/misc-orders';
import { newProduct, valuesOf } from '@services/records/misc-orders/product-values';
import { ordersOfSite } from '../../../../backend/areas/misc-orders/order-store.ts';
import { SHUTTER } from '../../../../backend/areas/misc-orders/seed.ts';
import type { Deed } from '../intent';
import type { Occasion, Situation } from './situation';

const ordersWith = ({ store, siteId }: Situation, remarks: string) =>
  ordersOfSite(store, siteId).filter(({ PRODUCT }) => PRODUCT[0]?.ADDITIONAL_REMARKS === remarks);

function miscOrder(at: Situation): Deed {
  const remarks = `remarks ${at.luck.number()}`;
  const order: MiscOrderRecord = {
    SITE_ID: Number(at.siteId),
    MISC_ORDER_ID: 0,
    CREATED_BY: at.userId,
    STORE_NAME: 'Shree',
    TYPE_OF_ADDRESS: 'Dealer',
    CLIENT_ADDRESS: '',
    DEALER_CODE: 'DL001',
    DEALER_NAME: 'Shree',
    MISC_SERVICE: '',
    SERVICE_CHARGEABLE_YN: '',
    MISC_ORDER_CREATION_STAGE: at.lead.CURRENT_STAGE,
    PRODUCT_DETAILS: [newProduct({ ...valuesOf(SHUTTER), remarks })],
  };
  return {
    kind: 'a misc order',
    count: () => ordersWith(at, remarks).length,
    step: () => ({ send: () => at.get(MiscOrders).create(at.now(), order) }),
    isCorrected: true,
  };
}

function correctedOrder(at: Situation): Deed | undefined {
  const found = at.luck.pick(ordersOfSite(at.store, at.siteId));
  if (!found) return undefined;
  const seen = structuredClone(found);
  const [remarks, detailsColour] = [at.text('remarks'), at.text('Sage')];
  const lines = seen.PRODUCT.map((loaded) => ({
    loaded,
    values: { ...valuesOf(loaded), remarks, detailsColour },
  }));
  const edits = () =>
    editLines(lines, resubmitting({ SITE_ID: at.siteId, MISC_ORDER_ID: seen.MISC_ORDER_ID }, at.userId), {
      UPDATED_BY: at.userId,
    });
  return {
    kind: 'a corrected misc order',
    isThere: () =>
      found.PRODUCT.every((line) => line.COLOR === detailsColour && line.ADDITIONAL_REMARKS === remarks),
    record: `misc order ${seen.MISC_ORDER_ID}`,
    step: () => ({ send: () => at.get(MiscOrders).edit(at.siteId, seen, edits()) }),
    isCorrected: true,
  };
}

const HERE = { stages: ['DISPATCH', 'INSTALLATION'], by: ['SUPERVISOR'] };

export const MISC_ORDERS: Occasion[] = [
  { deed: miscOrder, ...HERE },
  { deed: correctedOrder, ...HERE, often: 2 },
];
