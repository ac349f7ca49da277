import {
  anyAmount,
  each,
  id,
  type Kind,
  list,
  needed,
  number,
  optional,
  record,
  type RecordOf,
  text,
  type ValueOf,
} from '../../requests/reader.ts';
import type { CommentRecord } from '../documents/comment';

export type MiscOrderState =
  'ILF_CREATED' | 'ILF_FREEZED' | 'SO_NUMBER_GENERATED' | 'ILF_REFFERED_BACK' | 'ILF_REVERTED' | 'DROPPED';

// prettier-ignore
export const SIZES = [
  'ORDERED_WIDTH', 'ORDERED_DEPTH', 'ORDERED_HEIGHT',
  'RECEIVED_WIDTH', 'RECEIVED_DEPTH', 'RECEIVED_HEIGHT',
  'ACTUAL_WIDTH', 'ACTUAL_DEPTH', 'ACTUAL_HEIGHT',
] as const;

export type Size = (typeof SIZES)[number];

/** Members that are filled in later: by the ERP, and when the replacement is sent and installed. */
export const NO_FOLLOW_UP = {
  MISC_ID_B1: '',
  MISC_SUB_ID_B1: '',
  WHEN_DISPATCHED_DATE: '',
  WHEN_DELIVERED_DATE: '',
  WHEN_RECEIVED_DATE: '',
  INSTALLATION_BEGIN_DATE: '',
  INSTALLATION_END_DATE: '',
};

/** A query for all products. The service wants all these keys, although only a few select anything. */
export const ANY_PRODUCT = {
  ID: 0,
  SITE_ID: 0,
  MISC_ORDER_ID: 0,
  MISTAKE_HEAD: '',
  ISSUES: '',
  COLOR: '',
  QUANTITY_REQUIREMENT: 0,
  PRODUCT_NAME: '',
  ...Object.fromEntries(SIZES.map((size) => [size, '0.0'])),
  ADDITIONAL_REMARKS: '',
  ...NO_FOLLOW_UP,
  MISC_ORDER_CREATION_STAGE: '',
};

export const ANY_ORDER = {
  ...ANY_PRODUCT,
  TYPE_OF_ADDRESS: '',
  CLIENT_ADDRESS: '',
  DEALER_CODE: '',
  DEALER_NAME: '',
  CREATED_BY: '',
  UPDATED_BY: '',
};

const followUp = each(optional(text), ...(Object.keys(NO_FOLLOW_UP) as (keyof typeof NO_FOLLOW_UP)[]));

const productFields = {
  ...each(anyAmount, ...SIZES),
  ...followUp,
  MISTAKE_HEAD: text,
  /** The mistake's sub-category. */
  ISSUES: text,
  COLOR: text,
  QUANTITY_REQUIREMENT: anyAmount,
  PRODUCT_NAME: text,
  ADDITIONAL_REMARKS: text,
};

/** One part that is wrong, damaged or missing. */
export type MiscOrderProduct = RecordOf<typeof productFields>;

export type AddressType = 'Client' | 'Dealer' | 'DI Address';

/** A new order. */
export interface MiscOrderRecord {
  /** Always 0, since the service gives the id. */
  MISC_ORDER_ID: number;
  SITE_ID: number;
  CREATED_BY: string;
  MISC_ORDER_CREATION_STAGE: string;
  STORE_NAME: string;
  TYPE_OF_ADDRESS: AddressType;
  /** Empty for a delivery to the dealer. */
  CLIENT_ADDRESS: string;
  /** This and `DEALER_NAME` are filled only if the order is delivered to the dealer. */
  DEALER_CODE: string;
  DEALER_NAME: string;
  /** "SERVICE" or empty. */
  MISC_SERVICE: string;
  SERVICE_CHARGEABLE_YN: string;
  PRODUCT_DETAILS: MiscOrderProduct[];
}

export const miscOrderLine = record({
  ...productFields,
  ID: number,
  CURRENT_STATUS: text as Kind<MiscOrderState>,
  CURRENT_STATUS_DATE: optional(text),
  DROP_REASON: optional(text),
  REFER_BACK_REASON: optional(text),
  CREATED_AT: optional(text),
  SO_NUMBER: optional(text),
  MISC_SERVICE_CHARGEABLE_YN: optional(text),
  CLIENT_ADDRESS: optional(text),
  TYPE_OF_ADDRESS: optional(text),
});

/** A product of an order, as it is stored. Each step gives all lines of the order the same status. */
export type MiscOrderLine = ValueOf<typeof miscOrderLine>;

export const miscOrder = record({
  MISC_ORDER_ID: number,
  PRODUCT: list(miscOrderLine),
  ARD: optional(text),
  DISPATCH_DATE: optional(text),
  DELIVERY_DATE: optional(text),
  LR_NO: optional(text),
  TRACKING_LINK: optional(text),
  INSTALLED_DATE: optional(text),
  SO_NO: optional(text),
  IS_THROUGH_QUERY: optional(text),
  // Members of the order's site, which come in the administrator build.
  SITE_ID: id,
  CUST_ID: optional(text),
  CUSTOMER_NAME: optional(text),
  OWNER: optional(text),
  CURRENT_STAGE: optional(text),
  SITE_TYPE: optional(text),
});

export type MiscOrderRow = ValueOf<typeof miscOrder>;

/** Whether an order is open. A site with an open order can't move on to the closure. */
export const isOpen = ({ PRODUCT }: MiscOrderRow) =>
  PRODUCT.some((line) => line.CURRENT_STATUS !== 'DROPPED' && line.CURRENT_STATUS !== 'SO_NUMBER_GENERATED');

/** The members that an edit sends empty, unless its `Writer` fills them. */
export const BLANK_EDIT = {
  ...NO_FOLLOW_UP,
  MISC_ORDER_CREATION_STAGE: '',
  STORE_NAME: '',
  CATEGORY: '',
  FK_DISPATCH_DATE: '',
  FORM_EDITED: '',
  FORM_EDITED_USER: '',
  DROP_REASON: '',
  REFER_BACK_REASON: '',
  ILF_CLOSE_DATE: '',
  ILF_CLOSE_USER: '',
  SO_NUMBER_GEN_DATE: '',
  SO_NUMBER_GEN_USER: '',
  RECEIVED_USER: '',
  RECEIVED_MOBILE: '',
  RECEIVED_CORRECTLY: '',
  RE_ORDER_NUMBER: '',
  SO_NUMBER: '',
  PO_NUMBER: '',
  JO_NUMBER: '',
};

export interface MiscOrderEditLine
  extends Omit<MiscOrderProduct, 'ADDITIONAL_REMARKS'>, Partial<typeof BLANK_EDIT> {
  ID: number;
  SITE_ID: number | string;
  MISC_ORDER_ID: number;
  ADDITIONAL_REMARKS?: string;
  CURRENT_STATUS: MiscOrderState | '';
  CURRENT_STATUS_DATE: string;
  UPDATED_BY: string;
  /** "YES" or "NO". Only the steps of the misc-order desk send it. */
  IS_THROUGH_QUERY?: string;
}

const subCategory = record({ value: needed(text), message: optional(text) });

/** A kind of mistake. The `message` of a sub-category is shown to the user who chooses it. */
export const mistakeHead = record({ value: needed(text), subCategory: optional(list(subCategory)) });

export type MistakeHeadEntry = ValueOf<typeof mistakeHead>;

export const packingList = record({ soNumber: text, pdfLink: needed(text) });

export type PackingList = ValueOf<typeof packingList>;

/** What marks a comment as evidence for a misc order. */
export const MISC_EVIDENCE = { COMMENT_TITLE: 'MISC_DOCUMENTS', COMMENT_BODY: 'MISC_ORDER_IMAGE' } as const;

/** Whether a comment is evidence for this order. Both builds put the order's id third in `KEYS`. */
export const isEvidenceOf = ({ COMMENT_DETAILS }: CommentRecord, orderId: number | string) =>
  String(COMMENT_DETAILS.KEYS[2]?.ID) === String(orderId);
