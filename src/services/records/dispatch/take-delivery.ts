import { day } from '../../requests/day-reader.ts';
import { amount, optional, record, text, type ValueOf } from '../../requests/reader.ts';
import { noneLeft } from '../../values/none-left.ts';

export const BOX_COLOURS = ['green', 'red', 'blue', 'yellow', 'black'] as const;

export const emptyDelivery = () => ({
  green: '',
  red: '',
  blue: '',
  yellow: '',
  black: '',
  missingBoxDetail: [{ boxNo: '' }],
  damageBoxDetail: [{ boxNo: '' }],
  /** The links of the uploaded pictures. */
  pictures: [] as string[],
  remarks: '',
});

/** What the supervisor enters about a delivery, as it was typed. */
export type Delivery = ReturnType<typeof emptyDelivery>;

/** At most fifteen digits, since longer numbers would not be exact. */
export const countPattern = /^\d{0,15}$/;

/** The number of boxes of all colours. A count that is no number adds nothing. */
export const getTotal = (delivery: Delivery) =>
  BOX_COLOURS.map((colour) => delivery[colour])
    .filter((count) => countPattern.test(count))
    .reduce((total, count) => total + Number(count), 0);

const boxNumbers = (boxes: { boxNo: string }[]) =>
  boxes.flatMap(({ boxNo }) => boxNo.trim() || []).join(',') || '0';

/** Empty members that the service wants in every body. */
export const ERP_FIELDS = Object.fromEntries(
  Array.from({ length: 11 }, (_, index) => [`B1_FIELD_${index + 1}`, '']),
);

/** The record of a delivery. Its pictures are not part of it, but are stored afterwards as comments. */
export function takeDeliveryRecord(SITE_ID: string, delivery: Delivery, CREATED_BY: string) {
  const { green, red, blue, yellow, black, missingBoxDetail, damageBoxDetail, pictures, remarks, ...others } =
    delivery;
  noneLeft(others);
  return {
    ...ERP_FIELDS,
    BLACK_BOX_DISPATCH: 0,
    BLUE_BOX_DISPATCH: 0,
    GREEN_BOX_DISPATCH: 0,
    RED_BOX_DISPATCH: 0,
    YELLOW_BOX_DISPATCH: 0,
    REMARKS: remarks.trim(),
    BLACK_BOX_RECEIVED: Number(black),
    BLUE_BOX_RECEIVED: Number(blue),
    GREEN_BOX_RECEIVED: Number(green),
    RED_BOX_RECEIVED: Number(red),
    YELLOW_BOX_RECEIVED: Number(yellow),
    TOTAL_BOX_RECEIVED: getTotal(delivery),
    MISSING_BOX_NUMBER: boxNumbers(missingBoxDetail),
    DAMAGE_BOX_NUMBER: boxNumbers(damageBoxDetail),
    SITE_ID,
    ORDER_ID: 0,
    MISC_ORDER_ID: 0,
    DISPATCH_SEQUENCE_NUMBER: 0,
    DOCKET: '',
    PACKING_LIST: '',
    CREATED_BY,
  };
}

export type TakeDeliveryRecord = ReturnType<typeof takeDeliveryRecord>;

/** What both builds show of a stored delivery. */
export const storedDelivery = record({
  BLACK_BOX_RECEIVED: amount,
  BLUE_BOX_RECEIVED: amount,
  GREEN_BOX_RECEIVED: amount,
  RED_BOX_RECEIVED: amount,
  YELLOW_BOX_RECEIVED: amount,
  TOTAL_BOX_RECEIVED: amount,
  MISSING_BOX_NUMBER: text,
  DAMAGE_BOX_NUMBER: text,
  REMARKS: text,
  /** Empty in a row that only tells how many boxes were sent. In the row of a delivery it can be absent. */
  CREATED_AT: optional(day),
});

export type StoredDelivery = ValueOf<typeof storedDelivery>;

/** A query for all deliveries of a site. Unlike the record, it has no blue boxes, and its id is a number. */
export function deliveryFilter(siteId: string) {
  return {
    ...ERP_FIELDS,
    BLACK_BOX_DISPATCH: 0,
    BLACK_BOX_RECEIVED: 0,
    CREATED_BY: '',
    DAMAGE_BOX_NUMBER: '',
    DISPATCH_ID: 0,
    DISPATCH_SEQUENCE_NUMBER: 0,
    DOCKET: '',
    GREEN_BOX_DISPATCH: 0,
    GREEN_BOX_RECEIVED: 0,
    MISC_ORDER_ID: 0,
    MISSING_BOX_NUMBER: '',
    ORDER_ID: 0,
    PACKING_LIST: '',
    RED_BOX_DISPATCH: 0,
    RED_BOX_RECEIVED: 0,
    SITE_ID: Number(siteId),
    TOTAL_BOX_RECEIVED: '',
    UPDATED_BY: '',
    YELLOW_BOX_DISPATCH: 0,
    YELLOW_BOX_RECEIVED: 0,
  };
}
