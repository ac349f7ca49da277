import { describe, expect, it } from 'vitest';
import {
  dropping,
  editLines,
  freezing,
  referringBack,
  resubmitting,
  savingDetails,
  savingSubmitted,
  submitting,
  type Writer,
} from './edit-lines';
import type { MiscDeskRow } from './misc-desk-row';
import { type MiscOrderLine, SIZES } from './misc-order';
import { filled, isEdited, problemOf, type ProductValues, valuesOf } from './product-values';

const LINE = {
  ...Object.fromEntries(SIZES.map((size) => [size, 600])),
  ID: 7,
  MISTAKE_HEAD: 'Factory',
  ISSUES: 'Wrong size',
  COLOR: 'Ivory',
  QUANTITY_REQUIREMENT: 2,
  PRODUCT_NAME: 'Shutter',
  ADDITIONAL_REMARKS: 'Too narrow',
} as MiscOrderLine;

const ROW = {
  SITE_ID: '240',
  MISC_ORDER_ID: 9,
  CURRENT_STATUS: 'SO_NUMBER_GENERATED',
  UPDATED_BY: 'P2',
  SO_NUMBER: '81',
  STORE_NAME: 'Shree',
  ILF_CLOSE_DATE: 'closed',
  ILF_CLOSE_USER: 'P3',
  SO_NUMBER_GEN_USER: 'P3',
} as MiscDeskRow;

const NOW = expect.stringMatching(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/) as string;

describe('a product card', () => {
  it.each<[Partial<ProductValues>, string | undefined, string | undefined]>([
    [{ actualDepth: '0', orderedWidth: '.5' }, undefined, undefined],
    [{ subCategory: '', detailsColour: '' }, 'Select Sub-Category For', 'Select Sub-Category For'],
    [{ detailsColour: '  ' }, 'Enter Colour For', 'Enter Colour For'],
    [{ detailsQty: '0.0' }, 'Enter Quantity For', 'Enter Quantity For'],
    [{ detailsQty: '-1' }, 'Enter Quantity For', 'Enter Quantity For'],
    [{ receivedDepth: '1e3' }, 'Enter Received Depth For', 'Enter Received Depth For'],
    [{ actualHeight: '' }, 'Enter Actual Height For', undefined],
    [{ remarks: ' ' }, 'Enter Remarks for', undefined],
  ])('with %o fails as new with "%s", and as stored with "%s"', (typed, ...messages) => {
    const problems = [false, true].map((isStored) =>
      problemOf({ ...valuesOf(LINE), ...typed }, 3, { isStored }),
    );
    expect(problems).toEqual(messages.map((message) => message && `Please ${message} Product 3`));
  });

  it.each<[Partial<MiscOrderLine>, Partial<ProductValues>, boolean]>([
    [{}, { detailsQty: '2.0' }, false],
    [{ ACTUAL_DEPTH: 0 }, {}, false],
    [{ ACTUAL_DEPTH: '' }, {}, true],
    [{ ADDITIONAL_REMARKS: '' }, {}, true],
    [{}, { detailsColour: 'Ivory ' }, true],
    [{ COLOR: '7' }, { detailsColour: '07' }, true],
  ])('stored with %o and given %o is edited: %s', (stored, typed, expected) => {
    const loaded = { ...LINE, ...stored };
    expect(isEdited(filled({ ...valuesOf(loaded), ...typed }), loaded)).toBe(expected);
  });
});

describe('the lines of an edit', () => {
  // prettier-ignore
  it.each<[string, Writer, Partial<ProductValues>, object]>([
    ['a resubmission', resubmitting(ROW, 'P1'), { detailsColour: 'Oak ', actualWidth: '' },
      { SITE_ID: 240, CURRENT_STATUS: 'ILF_REVERTED', COLOR: 'Oak ', ACTUAL_WIDTH: 0, FORM_EDITED: 'Yes', FORM_EDITED_USER: 'P1' }],
    ['a freeze', freezing(ROW, 'P1'), {},
      { CURRENT_STATUS: 'ILF_FREEZED', FORM_EDITED: 'No', FORM_EDITED_USER: '', ILF_CLOSE_USER: 'P1', ILF_CLOSE_DATE: '', SO_NUMBER: '' }],
    ['a submission', submitting(ROW, 'P1'), { detailsQty: '3' },
      { QUANTITY_REQUIREMENT: 3, FORM_EDITED_USER: 'P2', ILF_CLOSE_DATE: NOW, SO_NUMBER_GEN_DATE: NOW, SO_NUMBER_GEN_USER: 'P1' }],
    ['a later save', savingSubmitted(ROW, 'P1'), {},
      { ILF_CLOSE_DATE: 'closed', ILF_CLOSE_USER: 'P1', SO_NUMBER_GEN_DATE: '', SO_NUMBER_GEN_USER: 'P3' }],
    ['saved details', savingDetails(ROW), { remarks: '', actualWidth: '' },
      { SITE_ID: '240', CURRENT_STATUS: 'SO_NUMBER_GENERATED', SO_NUMBER: '81', STORE_NAME: 'Shree', ILF_CLOSE_USER: 'P3',
        ADDITIONAL_REMARKS: 'Too narrow', REFER_BACK_REASON: 'N/A', ACTUAL_WIDTH: '0.0', ACTUAL_DEPTH: 600, FORM_EDITED: '' }],
    ['a referral', referringBack(ROW, 'Why?'), { detailsQty: 'two', actualWidth: '-5', actualDepth: '20' },
      { REFER_BACK_REASON: 'Why?', DROP_REASON: '', QUANTITY_REQUIREMENT: 2, ACTUAL_WIDTH: 600, ACTUAL_DEPTH: '20', SO_NUMBER: '' }],
    ['a drop', dropping(ROW, ''), { mistakeHead: 'Site', subCategory: '' },
      { MISTAKE_HEAD: 'Factory', ISSUES: 'Wrong size', CURRENT_STATUS: 'DROPPED', DROP_REASON: '', REFER_BACK_REASON: 'Too narrow', ILF_CLOSE_USER: '' }],
  ])('for %s', (_, writer, typed, expected) => {
    const values = filled({ ...valuesOf(LINE), ...typed });
    const [line] = editLines([{ loaded: LINE, values }], writer, { UPDATED_BY: 'P1' });
    expect(line).toMatchObject({ ID: 7, MISC_ORDER_ID: 9, UPDATED_BY: 'P1', CURRENT_STATUS_DATE: NOW, ...expected });
  });

  it('leaves a product without a remark, though the order has one', () => {
    const loaded = { ...LINE, ADDITIONAL_REMARKS: '' };
    const row = { ...ROW, ADDITIONAL_REMARKS: 'Of another product' };
    const [line] = editLines([{ loaded, values: filled(valuesOf(loaded)) }], savingDetails(row), {
      UPDATED_BY: 'P1',
    });
    expect(line?.ADDITIONAL_REMARKS).toBeUndefined();
  });

  it('leaves each product its own numbers and dates', () => {
    const second = { ...LINE, MISC_SUB_ID_B1: 'B-2', WHEN_DISPATCHED_DATE: '' };
    const lines = [LINE, second].map((loaded) => ({ loaded, values: valuesOf(loaded) }));
    const row = { ...ROW, MISC_SUB_ID_B1: 'B-1', WHEN_DISPATCHED_DATE: '2026-03-05' };
    expect(editLines(lines, savingDetails(row), { UPDATED_BY: 'P1' })).toMatchObject([
      { MISC_SUB_ID_B1: 'B-1', WHEN_DISPATCHED_DATE: '2026-03-05', SO_NUMBER: '81' },
      { MISC_SUB_ID_B1: 'B-2', WHEN_DISPATCHED_DATE: '', SO_NUMBER: '81' },
    ]);
  });
});
