import { personName } from '@services/records/desks/desk-site';
import { readDate } from '@services/values/dates';
const textOf = (value) => String(value ?? '');
export function cellOf({ field, cell, empty = '-' }, row) {
    return (cell ? cell(row) : textOf(row[field] || '')).trim() || empty;
}
/** Ascending. What is no date or no number comes first. */
export function comparing({ field, sort }) {
    const text = (row) => textOf(row[field]);
    if (!sort)
        return (one, other) => text(one).toLowerCase().localeCompare(text(other).toLowerCase());
    const figure = (row) => (sort === 'date' ? readDate(text(row))?.getTime() : Number(text(row))) || 0;
    // Ids with letters in them go by their digits.
    return (one, other) => figure(one) - figure(other) || text(one).localeCompare(text(other), 'en', { numeric: true });
}
export const SITE_ID_COLUMN = { heading: 'Site Id', field: 'SITE_ID', empty: '' };
export const FAST_TRACK_SITE_ID_COLUMN = {
    ...SITE_ID_COLUMN,
    tag: ({ IS_QUENTA }) => (IS_QUENTA ? 'Fast track' : undefined),
};
export const DESIGNER_COLUMN = {
    heading: 'Designer Name',
    field: 'FIRST_NAME',
    cell: personName,
    empty: '',
};
