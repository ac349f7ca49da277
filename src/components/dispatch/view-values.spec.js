import { expect, it } from 'vitest';
import { dispatchValues, instructionValues, orderValues } from './view-values';
const shown = (values) => values.map(([, value]) => value ?? '').join(' / ');
const each = (fields, value) => Object.fromEntries(fields.map((field) => [field, value]));
it.each([
    [{ SO_NUMBER: '', PO_NUMBER: null }, 'N/A / N/A / N/A / N/A / N/A'],
    [{ SO_NUMBER: '1|2|3', PO_NUMBER: '4,5|6', SO_NO: 0 }, '1,2,3 / 4, 5,6 / N/A / N/A / ₹ 0'],
    [{ ACTUAL_READY_DATE: '2025-03-05', EXPECTED_READY_DATE: 'soon' }, 'N/A / N/A / 05-03-2025 / soon / N/A'],
])('the order %j', (lead, expected) => {
    expect(shown(orderValues(lead))).toBe(expected);
});
it.each([
    [null, 'N/A / N/A / N/A / N/A / N/A / N/A'],
    ['null', 'N/A / N/A / N/A / N/A / N/A / N/A'],
    ['', 'N/A /  / N/A /  /  / N/A'],
])('a dispatch whose fields are all %j', (value, expected) => {
    const dates = each(['INVOICE_DATE', 'DISPATCH_DATE_FORMATED', 'DC_DELIVERY_DATE'], value);
    const texts = each(['INVOICE_NUMBER', 'DOCKET_NUMBER', 'COURIER_NAME'], value);
    expect(shown(dispatchValues({ ...dates, ...texts }))).toBe(expected);
});
it.each([
    [undefined, 'N/A /  /  /  /  / '],
    [
        { PLANNED_DISPATCH_DATE: '2025-03-05 00:00:00', ADDRESS: '3;a', REMARKS: '' },
        '05-03-2025 / 3;a /  /  /  / N/A',
    ],
])('the instruction %j', (stored, expected) => {
    expect(shown(instructionValues(stored))).toBe(expected);
});
