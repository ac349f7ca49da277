import { countPattern, ERP_FIELDS, type StoredDelivery } from '../../records/dispatch/take-delivery';
import { textOf } from '../../values/held';
import { noneLeft } from '../../values/none-left';
import type { Check } from '../../writes/submitter';

/** The colours of the boxes, in the order in which the form asks for their numbers and checks them. */
export const BOXES = [
  { count: 'redBox', colour: 'Red' },
  { count: 'yellowBox', colour: 'Yellow' },
  { count: 'greenBox', colour: 'Green' },
  { count: 'blackBox', colour: 'Black' },
] as const;

export const emptyEntries = () => ({
  redBox: '',
  yellowBox: '',
  greenBox: '',
  blackBox: '',
  boxCountArray: [{ boxNo: '' }],
  damageBoxCountArray: [{ boxNo: '' }],
  remarks: '',
});

/** What the user has typed about the boxes that have arrived at the site. */
type DeliveryEntries = ReturnType<typeof emptyEntries>;

/** The sum of the four counts. It is `NaN` while one of them isn't a number. */
export const sumBoxes = (entries: DeliveryEntries) =>
  BOXES.reduce((sum, { count }) => sum + Number(entries[count]), 0);

export const pictureCheck = (hasPicture: boolean): Check => [
  hasPicture,
  'Image Upload is Mandatory. Please upload atleast one image.',
];

export function deliveryChecks(entries: DeliveryEntries, hasPicture: boolean): Check[] {
  return [
    ...BOXES.map(({ count, colour }): Check => [
      countPattern.test(entries[count]),
      `Please Specify No. Of ${colour} Boxes Received in numbers, cannot accept any character value.`,
    ]),
    [sumBoxes(entries) !== 0, 'Total of Boxes Received cannot be 0.'],
    [entries.remarks !== '', 'Please specify Remarks !'],
    pictureCheck(hasPicture),
  ];
}

const boxNumbers = (boxes: { boxNo: string }[]) => boxes.flatMap(({ boxNo }) => boxNo || []).join(',');

const NO_BOXES = {
  ORDER_ID: 0,
  MISC_ORDER_ID: 0,
  DISPATCH_SEQUENCE_NUMBER: 0,
  TOTAL_BOX_RECEIVED: '' as string | number,
  DOCKET: '',
  PACKING_LIST: '',
  RED_BOX_DISPATCH: 0,
  BLACK_BOX_DISPATCH: 0,
  YELLOW_BOX_DISPATCH: 0,
  GREEN_BOX_DISPATCH: 0,
  RED_BOX_RECEIVED: 0,
  BLACK_BOX_RECEIVED: 0,
  YELLOW_BOX_RECEIVED: 0,
  GREEN_BOX_RECEIVED: 0,
  DAMAGE_BOX_NUMBER: '',
  MISSING_BOX_NUMBER: '',
};

/** Asks for every delivery of a site. */
export const deliveryQuery = (siteId: string) => ({
  DISPATCH_ID: 0,
  SITE_ID: Number(siteId),
  ...NO_BOXES,
  ...ERP_FIELDS,
  CREATED_BY: '',
  UPDATED_BY: '',
});

/** `totalBoxes` is how many boxes were dispatched, although its member is `TOTAL_BOX_RECEIVED`. */
export function takeDeliveryRecord(
  siteId: string,
  entries: DeliveryEntries,
  totalBoxes: string | number,
  CREATED_BY: string,
) {
  const { redBox, yellowBox, greenBox, blackBox, boxCountArray, damageBoxCountArray, remarks, ...others } =
    entries;
  noneLeft(others);
  return {
    SITE_ID: Number(siteId),
    ...NO_BOXES,
    TOTAL_BOX_RECEIVED: totalBoxes,
    RED_BOX_RECEIVED: Number(redBox),
    BLACK_BOX_RECEIVED: Number(blackBox),
    YELLOW_BOX_RECEIVED: Number(yellowBox),
    GREEN_BOX_RECEIVED: Number(greenBox),
    DAMAGE_BOX_NUMBER: boxNumbers(damageBoxCountArray),
    MISSING_BOX_NUMBER: boxNumbers(boxCountArray),
    REMARKS: remarks,
    ...ERP_FIELDS,
    CREATED_BY,
  };
}

export type TakeDeliveryRecord = ReturnType<typeof takeDeliveryRecord>;

/** A stored delivery as its form shows it. */
export function storedEntries(record: StoredDelivery): DeliveryEntries {
  const boxes = (numbers?: string) =>
    textOf(numbers)
      .split(',')
      .map((boxNo) => ({ boxNo }));
  return {
    redBox: textOf(record.RED_BOX_RECEIVED),
    yellowBox: textOf(record.YELLOW_BOX_RECEIVED),
    greenBox: textOf(record.GREEN_BOX_RECEIVED),
    blackBox: textOf(record.BLACK_BOX_RECEIVED),
    boxCountArray: boxes(record.MISSING_BOX_NUMBER),
    damageBoxCountArray: boxes(record.DAMAGE_BOX_NUMBER),
    remarks: textOf(record.REMARKS),
  };
}
