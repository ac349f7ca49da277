import { readDate } from './dates';
function natural(one, other) {
    if (one < other)
        return -1;
    return one > other ? 1 : 0;
}
const time = (value) => readDate(value)?.getTime() ?? NaN;
/** Leads as the sort popover orders them: newest first, or by name. Gives a new list. */
export function arrayFilter(choice, leads) {
    const name = (row) => (row.CUSTOMER_NAME ?? '').toLowerCase();
    const created = (row) => time(row.CREATION_DATE) || 0;
    return leads.toSorted((a, b) => (choice === 'date' ? created(b) - created(a) : natural(name(a), name(b))));
}
/** Ascending, numbers by value and texts by character. Gives a new list. */
export function sort_array_by_key(rows, key) {
    return rows.toSorted((a, b) => natural(a[key], b[key]));
}
/** How a table column compares rows: 9 before 10, and a like A. */
export class SortComparator {
    sortOrder = 1;
    collator = new Intl.Collator(undefined, { numeric: true, sensitivity: 'base' });
    startSort(name, order, type = '') {
        if (order === 'desc')
            this.sortOrder = -1;
        const text = (row) => String(row[name] ?? '');
        return type === 'date'
            ? (a, b) => this.sortData(time(a[name]), time(b[name]))
            : (a, b) => this.collator.compare(text(a), text(b)) * this.sortOrder;
    }
    sortData(one, other) {
        return natural(one, other) * this.sortOrder;
    }
}
/** The rows in which one of the fields contains the text, whatever the case. An empty text keeps all. */
export function rowsContaining(rows, fields, text) {
    const wanted = text.trim().toLowerCase();
    const contains = (value) => String(value ?? '')
        .toLowerCase()
        .includes(wanted);
    return rows.filter((row) => fields.some((field) => contains(row[field])));
}
