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
