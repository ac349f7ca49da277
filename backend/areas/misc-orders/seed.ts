import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import {
  MISC_EVIDENCE,
  type MiscOrderProduct,
  type MiscOrderRecord,
  type MiscOrderState,
  type MistakeHeadEntry,
  type Size,
  SIZES,
} from '../../../src/services/records/misc-orders/misc-order.ts';
import { day, moment, stamp } from '../../dates.ts';
import { keysOf, seedComment } from '../../seed/comments.ts';
import { samplePicture } from '../../seed/drawings.ts';
import { seedFile, seedImageList } from '../../seed/pictures.ts';
import type { Store } from '../../store/store.ts';
import { seedOtherDocument } from '../desks/seed.ts';
import { addOrder, assignNumber, type StoredOrder } from './order-store.ts';

const SUPERVISOR = 'P1002';
const LOGGER = { id: 'P1014', name: 'Divya Shetty' };

export const MISTAKE_HEADS: MistakeHeadEntry[] = [
  {
    value: 'Factory',
    subCategory: [{ value: 'Wrong size' }, { value: 'Wrong colour' }, { value: 'Missing part' }],
  },
  {
    value: 'Transit',
    subCategory: [
      {
        value: 'Damaged',
        message:
          'Please attach:\\n\\t1. A picture of the damage.\\n\\t2. A picture of the carton with its label.',
      },
      { value: 'Lost carton' },
    ],
  },
  { value: 'Design', subCategory: [{ value: 'Wrong size' }, { value: 'Left out of the order' }] },
  { value: 'Site', subCategory: [{ value: 'Broken while fitting' }, { value: 'Changed by the customer' }] },
];

/** A product of a misc order, with its width, depth and height, and the delivered width if that differs. */
function part(
  name: string,
  mistake: string,
  remarks: string,
  [width, depth, height, came]: number[],
): MiscOrderProduct {
  const [MISTAKE_HEAD = '', ISSUES = ''] = mistake.split(': ');
  const figures = [width, depth, height, came ?? width, depth, height, width, depth, height];
  return {
    MISTAKE_HEAD,
    ISSUES,
    COLOR: 'Ivory',
    QUANTITY_REQUIREMENT: 1,
    PRODUCT_NAME: name,
    ADDITIONAL_REMARKS: remarks,
    ...(Object.fromEntries(SIZES.map((size, index) => [size, figures[index]])) as Record<Size, number>),
  };
}

export const SHUTTER = part(
  'Base shutter',
  'Factory: Wrong size',
  'Too narrow for the sink unit',
  [600, 18, 720, 550],
);
export const PANEL = part('End panel', 'Transit: Damaged', 'The lower corner is chipped', [580, 18, 870]);
export const DRAWER = part('Drawer front', 'Factory: Wrong colour', 'Came in white gloss', [900, 18, 180]);
export const SKIRTING = part(
  'Skirting',
  'Design: Left out of the order',
  'Needed below the tall unit',
  [2400, 12, 100],
);

/** Adds a misc order in this state, with its evidence. */
export function seedMiscOrder(
  store: Store,
  lead: LeadInfo,
  CURRENT_STATUS: MiscOrderState,
  { daysAgo = 2, ...given }: Partial<MiscOrderRecord> & { daysAgo?: number } = {},
): StoredOrder {
  const record: MiscOrderRecord = {
    MISC_ORDER_ID: 0,
    SITE_ID: Number(lead.SITE_ID),
    CREATED_BY: SUPERVISOR,
    PRODUCT_DETAILS: [SHUTTER],
    MISC_ORDER_CREATION_STAGE: lead.CURRENT_STAGE,
    STORE_NAME: lead.DEALER_NAME ?? '',
    TYPE_OF_ADDRESS: 'Client',
    CLIENT_ADDRESS: lead.ADDRESS ?? '',
    DEALER_CODE: '',
    DEALER_NAME: '',
    MISC_SERVICE: '',
    SERVICE_CHARGEABLE_YN: '',
    ...given,
  };
  const order = addOrder(store, record, moment(-daysAgo));
  seedEvidence(store, lead, order, daysAgo);
  if (CURRENT_STATUS !== 'ILF_CREATED') advance(store, lead, order, CURRENT_STATUS, daysAgo - 1);
  return order;
}

function seedEvidence(
  store: Store,
  lead: LeadInfo,
  { MISC_ORDER_ID, PRODUCT }: StoredOrder,
  daysAgo: number,
): void {
  const bytes = samplePicture('green-kitchen');
  seedComment(store, lead, {
    ...MISC_EVIDENCE,
    PAGE_TITLE: 'MiscorderingdetailPage',
    COMMNENTED_BY: SUPERVISOR,
    CREATE_TIMESTAMP: stamp(-daysAgo),
    ATTACHMENT_URL: PRODUCT.map((_, index) =>
      seedFile(store, lead, { name: `Product_${index + 1}_order-${MISC_ORDER_ID}.png`, bytes }),
    ),
    KEYS: keysOf(lead, {
      MISC_ORDER_ID: String(MISC_ORDER_ID),
      UPLOADED_BY: lead.AGENT_CODE,
      STATUS: 'Pending',
    }),
  });
}

function advance(
  store: Store,
  lead: LeadInfo,
  order: StoredOrder,
  state: MiscOrderState,
  daysAgo: number,
): void {
  const at = moment(-daysAgo);
  const marks: Partial<Record<MiscOrderState, object>> = {
    ILF_REFFERED_BACK: { REFER_BACK_REASON: 'Please add a picture of the damaged shutter' },
    ILF_REVERTED: { UPDATED_BY: SUPERVISOR },
    DROPPED: { DROP_REASON: 'The part was found in the last carton' },
    SO_NUMBER_GENERATED: { ILF_CLOSE_DATE: at, SO_NUMBER_GEN_DATE: at, SO_NUMBER_GEN_USER: LOGGER.id },
  };
  for (const line of order.PRODUCT)
    Object.assign(
      line,
      { CURRENT_STATUS: state, CURRENT_STATUS_DATE: at, UPDATED_BY: LOGGER.id },
      marks[state],
    );
  order.ATTEMPTED_BY = LOGGER.id;
  if (state === 'ILF_REVERTED') order.REVERTED_QUERIES = 1;
  if (state === 'ILF_FREEZED' || state === 'SO_NUMBER_GENERATED') order.FREEZED_BY_USER_NAME = LOGGER.name;
  if (state === 'SO_NUMBER_GENERATED') assignNumber(store, lead, order);
}

/** Gives a lead something for each of the desk's document tabs. */
function furnish(store: Store, lead: LeadInfo): void {
  lead.TYPE_OF_CATALOUGE ||= 'Classic';
  seedImageList(store, lead, 'SITE_VISIT_SITE_CONDITION', ['bare-room', 'floor-plan']);
  seedComment(store, lead, {
    COMMENT_TITLE: 'IMAGE_UPLOAD',
    PAGE_TITLE: 'Reference Images',
    ATTACHMENT_URL: [seedFile(store, lead, 'walnut-kitchen'), seedFile(store, lead, 'blue-kitchen')],
    CREATE_TIMESTAMP: stamp(-50),
  });
  seedOtherDocument(store, lead, 'electrical-points.pdf', 30);
}

export function seedMiscOrders(store: Store): void {
  const at = (stage: string) =>
    store.leads.filter(({ AGENT_CODE, CURRENT_STAGE }) => AGENT_CODE === 'DL001' && CURRENT_STAGE === stage);
  // The newest of these leads gets no order, so that it stays ready for its closure.
  const [, fresh, referred, reverted, frozen] = at('INSTALLATION').filter(
    (lead) => lead.INSTALLATION_PHASE === 'INSTALLATION_PHASE_2',
  );
  const [[closing], [, inService]] = [at('SITE_CLOSURE'), at('IN_SERVICE')];
  if (!fresh || !referred || !reverted || !frozen || !closing || !inService) return;

  const delivered = seedMiscOrder(store, closing, 'SO_NUMBER_GENERATED', {
    daysAgo: 24,
    PRODUCT_DETAILS: [DRAWER],
  });
  Object.assign(delivered, {
    ARD: day(-17),
    DISPATCH_DATE: day(-16),
    DELIVERY_DATE: day(-13),
    INSTALLED_DATE: day(-12),
    LR_NO: 'LR448120',
    TRACKING_LINK: 'https://track.example.com/LR448120',
  });
  seedMiscOrder(store, referred, 'DROPPED', { daysAgo: 9, PRODUCT_DETAILS: [SKIRTING] });
  seedMiscOrder(store, reverted, 'ILF_REVERTED', { daysAgo: 6, PRODUCT_DETAILS: [DRAWER] });
  seedMiscOrder(store, frozen, 'ILF_FREEZED', { daysAgo: 5, PRODUCT_DETAILS: [PANEL] });
  seedMiscOrder(store, referred, 'ILF_REFFERED_BACK', { daysAgo: 4 });
  seedMiscOrder(store, fresh, 'ILF_CREATED', { daysAgo: 3, PRODUCT_DETAILS: [SHUTTER, PANEL] });
  seedMiscOrder(store, inService, 'ILF_CREATED', {
    daysAgo: 1,
    MISC_SERVICE: 'SERVICE',
    SERVICE_CHARGEABLE_YN: 'Yes',
  });
  for (const lead of [fresh, referred, reverted, frozen, closing, inService]) furnish(store, lead);
}
