import { describe, expect, it } from 'vitest';
import { miscOrder, type MiscOrderLine } from '../../records/misc-orders/misc-order';
import { foldMiscOrder, reasonOf } from './misc-order-query';
import { miscOrderRecord } from './misc-order-records';
import {
  EMPTY_LINE,
  filledIn,
  isEdited,
  lineProblem,
  type LineValues,
  loadedValues,
  productMembers,
} from './order-lines';

const FULL = Object.fromEntries(Object.keys(EMPTY_LINE).map((field) => [field, '2'])) as LineValues;

describe('a line', () => {
  it.each<[Partial<LineValues>, string | undefined, string | undefined]>([
    [{ color: ' ' }, undefined, undefined],
    [{ issues: '', color: '' }, 'No Issue selected', 'No Issue selected'],
    [{ qtReq: '' }, 'No Quantity Requirement specified', 'No Quantuty Requirement specified'],
    [{ receivedDepth: '' }, 'No Received Depth specified', undefined],
    [{ remarks: '' }, 'No Remarks specified', undefined],
    [{ qtReq: ' ' }, 'Quantity Requirement is not a number', 'Quantity Requirement is not a number'],
    [{ actualWidth: '60cm' }, 'Actual Width is not a number', 'Actual Width is not a number'],
  ])('with %j: "%s" when it is new, "%s" in a correction', (entered, whenNew, whenCorrected) => {
    const values = { ...FULL, ...entered };
    expect(lineProblem(values, 3)).toBe(whenNew && `${whenNew} for Product 3`);
    expect(lineProblem(values, 3, FULL)).toBe(whenCorrected && `${whenCorrected} for Product 3`);
  });

  it('passes a correction with whatever was loaded and not touched', () => {
    const sent = { ...productMembers(FULL), COLOR: null, QUANTITY_REQUIREMENT: null, ACTUAL_WIDTH: 'N/A' };
    const loaded = loadedValues(miscOrder.read({ PRODUCT: [sent] })!.PRODUCT[0]!);
    expect(loaded).toEqual({ ...FULL, color: null, qtReq: null, actualWidth: 'N/A' });
    expect(lineProblem(loaded, 1, loaded)).toBeUndefined();
    expect(filledIn(loaded)).toEqual(loaded);
  });

  it.each([
    ['qtReq', 2, '2', false],
    ['orderedWidth', '0.0', '', false],
    ['orderedWidth', 0, '', false],
    ['orderedWidth', '0.00', '', true],
    ['orderedWidth', null, '', true],
    ['remarks', 'NA', '', false],
    ['remarks', '', '', true],
  ])('whose %s was %j and is %j counts as edited: %s', (field, loaded, typed, edited) => {
    expect(isEdited(filledIn({ ...FULL, [field]: typed }), { ...FULL, [field]: loaded })).toBe(edited);
  });
});

describe('a new order', () => {
  const site = { SITE_ID: '7', AGENT_CODE: 'DL002' };
  const user = { PCode: 'P1', DEALER_DATA: '[{"DEALER_CODE":"DL002","DEALER_NAME":"Hearth"}]' };

  it.each([
    [{ caller: 'DispatchdetailviewPage' }, ['DISPATCH', 'Dealer', '', 'DL002', 'Hearth']],
    [{ clientAddress: 'N/A' }, ['', 'Client', 'N/A', '', '']],
  ])(
    'of %j',
    (order, [MISC_ORDER_CREATION_STAGE, TYPE_OF_ADDRESS, CLIENT_ADDRESS, DEALER_CODE, DEALER_NAME]) => {
      expect(miscOrderRecord(site, user, { lines: [], ...order })).toMatchObject({
        MISC_ORDER_CREATION_STAGE,
        TYPE_OF_ADDRESS,
        CLIENT_ADDRESS,
        DEALER_CODE,
        DEALER_NAME,
        STORE_NAME: 'Hearth',
      });
    },
  );
});

it('an order shows the state of its last line alone', () => {
  const PRODUCT = [
    { PRODUCT_NAME: 'Shutter', CURRENT_STATUS: 'DROPPED', DROP_REASON: 'Found' },
    { PRODUCT_NAME: 'Panel', CURRENT_STATUS: 'ILF_CREATED', CREATED_AT: '2024-03-05' },
  ] as MiscOrderLine[];
  const order = foldMiscOrder({ MISC_ORDER_ID: 1, SITE_ID: 7, PRODUCT });
  expect(order).toMatchObject({
    PRODUCTS: 'Shutter, Panel',
    CURRENT_STATUS: 'ILF_CREATED',
    ORDERED_DATE: '2024-03-05',
  });
  expect(reasonOf(order)).toBeUndefined();
  expect(reasonOf({ ...order, CURRENT_STATUS: 'DROPPED', DROP_REASON: 'null' })).toBe('');
  expect(foldMiscOrder({ MISC_ORDER_ID: 1, SITE_ID: 7, PRODUCT: [] })).toMatchObject({ PRODUCTS: '' });
});
