import type { CommentRecord } from '../documents/comment';
import type { LeadInfo } from '../leads/lead';

export type MiscOrderState =
  'ILF_CREATED' | 'ILF_FREEZED' | 'SO_NUMBER_GENERATED' | 'ILF_REFFERED_BACK' | 'ILF_REVERTED' | 'DROPPED';

// prettier-ignore
export const SIZES = [
  'ORDERED_WIDTH', 'ORDERED_DEPTH', 'ORDERED_HEIGHT',
  'RECEIVED_WIDTH', 'RECEIVED_DEPTH', 'RECEIVED_HEIGHT',
  'ACTUAL_WIDTH', 'ACTUAL_DEPTH', 'ACTUAL_HEIGHT',
] as const;

export type Size = (typeof SIZES)[number];

/** What the ERP and the replacement's journey fill in later. */
export const NO_FOLLOW_UP = {
  MISC_ID_B1: '',
  MISC_SUB_ID_B1: '',
  WHEN_DISPATCHED_DATE: '',
  WHEN_DELIVERED_DATE: '',
  WHEN_RECEIVED_DATE: '',
  INSTALLATION_BEGIN_DATE: '',
  INSTALLATION_END_DATE: '',
};

/** One part that is wrong, damaged or missing. */
export interface MiscOrderProduct extends Record<Size, number | string>, Partial<typeof NO_FOLLOW_UP> {
  MISTAKE_HEAD: string;
  /** The mistake's sub-category. */
  ISSUES: string;
  COLOR: string;
  QUANTITY_REQUIREMENT: number | string;
  PRODUCT_NAME: string;
  ADDITIONAL_REMARKS: string;
}

export type AddressType = 'Client' | 'Dealer' | 'DI Address';

/** A new order. */
export interface MiscOrderRecord {
  /** 0: the service gives the id. */
  MISC_ORDER_ID: number;
  SITE_ID: number;
  CREATED_BY: string;
  MISC_ORDER_CREATION_STAGE: string;
  STORE_NAME: string;
  TYPE_OF_ADDRESS: AddressType;
  /** Empty for a delivery to the dealer. */
  CLIENT_ADDRESS: string;
  /** These two only for a delivery to the dealer. */
  DEALER_CODE: string;
  DEALER_NAME: string;
  /** "SERVICE" or empty. */
  MISC_SERVICE: string;
  SERVICE_CHARGEABLE_YN: string;
  PRODUCT_DETAILS: MiscOrderProduct[];
}

/** A product as it is stored. Every writer moves all lines of an order together. */
export interface MiscOrderLine extends MiscOrderProduct {
  ID: number;
  CURRENT_STATUS: MiscOrderState;
  CURRENT_STATUS_DATE?: string;
  DROP_REASON?: string;
  REFER_BACK_REASON?: string;
  CREATED_AT?: string;
  SO_NUMBER?: string;
  MISC_SERVICE_CHARGEABLE_YN?: string;
  CLIENT_ADDRESS?: string;
  TYPE_OF_ADDRESS?: string;
}

export interface MiscOrderRow {
  MISC_ORDER_ID: number;
  PRODUCT: MiscOrderLine[];
  ARD?: string;
  DISPATCH_DATE?: string;
  DELIVERY_DATE?: string;
  LR_NO?: string;
  TRACKING_LINK?: string;
  INSTALLED_DATE?: string;
  SO_NO?: string;
  IS_THROUGH_QUERY?: string;
}

/** While an order is open, its site can't move on to closure. */
export const isOpen = ({ PRODUCT }: MiscOrderRow) =>
  PRODUCT.some((line) => line.CURRENT_STATUS !== 'DROPPED' && line.CURRENT_STATUS !== 'SO_NUMBER_GENERATED');

/** Lists show one state for an order: that of its last line. */
export const stateOf = ({ PRODUCT }: MiscOrderRow) => PRODUCT.at(-1)?.CURRENT_STATUS;

/** What an edit sends empty, unless its writer says otherwise. */
export const BLANK_EDIT = {
  ...NO_FOLLOW_UP,
  ...{ MISC_ORDER_CREATION_STAGE: '', STORE_NAME: '', CATEGORY: '', FK_DISPATCH_DATE: '' },
  ...{ FORM_EDITED: '', FORM_EDITED_USER: '', DROP_REASON: '', REFER_BACK_REASON: '' },
  ...{ ILF_CLOSE_DATE: '', ILF_CLOSE_USER: '', SO_NUMBER_GEN_DATE: '', SO_NUMBER_GEN_USER: '' },
  ...{ RECEIVED_USER: '', RECEIVED_MOBILE: '', RECEIVED_CORRECTLY: '' },
  ...{ RE_ORDER_NUMBER: '', SO_NUMBER: '', PO_NUMBER: '', JO_NUMBER: '' },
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
  /** "YES" or "NO". Only the logger's writes carry it. */
  IS_THROUGH_QUERY?: string;
}

/** An order on the logger's desk, with the values of its first line and of its lead. */
export interface MiscDeskRow extends LeadInfo, Partial<typeof BLANK_EDIT> {
  MISC_ORDER_ID: number;
  CURRENT_STATUS?: MiscOrderState;
  /** When the order was raised. */
  CREATED_AT?: string;
  DAYS_GONE?: number | string;
  KITCHEN_INSTN_START_DATE?: string;
  /** Resubmissions that the desk has not read yet. */
  REVERTED_QUERIES?: number | string;
  ATTEMPTED_BY?: string;
  FREEZED_BY_USER_NAME?: string;
  UPDATED_BY?: string;
  SUPERVISOR_ID?: string;
  SUPERVISOR_NAME?: string;
  SUPERVISOR_MOBILE?: string;
  DESIGNER_ID?: string;
  DESIGNER_NAME?: string;
  DESIGNER_MOBILE?: string;
  /** The dealer that the order's notifications go to. */
  DEALER_CODE?: string;
  PRODUCT_NAME?: string;
  ADDITIONAL_REMARKS?: string;
}

export interface MistakeHeadEntry {
  value: string;
  /** A `message` guides whoever chooses that sub-category. */
  subCategory?: { value: string; message?: string }[];
}

export interface PackingList {
  soNumber: string;
  pdfLink: string;
}

/** What marks a comment as evidence for a misc order. */
export const MISC_EVIDENCE = { COMMENT_TITLE: 'MISC_DOCUMENTS', COMMENT_BODY: 'MISC_ORDER_IMAGE' } as const;

/** Every writer, the administrator build too, puts the order's id third. */
export const isEvidenceOf = ({ COMMENT_DETAILS }: CommentRecord, orderId: number | string) =>
  String(COMMENT_DETAILS.KEYS[2]?.ID) === String(orderId);
