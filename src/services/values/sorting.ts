import { type DateValue, readDate } from './dates';

export type SortChoice = 'date' | 'name';
export type SortOrder = 'asc' | 'desc';

type Sortable = string | number | boolean | null | undefined;

function natural<Value>(one: Value, other: Value): number {
  if (one < other) return -1;
  return one > other ? 1 : 0;
}

const time = (value: unknown) => readDate(value as DateValue)?.getTime() ?? 0;

/** Leads as the sort popover orders them: newest first, or by name. Gives a new list. */
export function arrayFilter<Row extends { CREATION_DATE?: string; CUSTOMER_NAME?: string }>(
  choice: SortChoice,
  leads: readonly Row[],
): Row[] {
  const name = (row: Row) => (row.CUSTOMER_NAME ?? '').toLowerCase();
  return leads.toSorted((a, b) =>
    choice === 'date' ? time(b.CREATION_DATE) - time(a.CREATION_DATE) : natural(name(a), name(b)),
  );
}

/** Ascending, numbers by value and texts by character. Gives a new list. */
export function sort_array_by_key<Row>(rows: readonly Row[], key: keyof Row): Row[] {
  return rows.toSorted((a, b) => natural(a[key], b[key]));
}

/** How a table column compares rows: 9 before 10, and a like A. */
export class SortComparator {
  private sortOrder = 1;
  private readonly collator = new Intl.Collator(undefined, { numeric: true, sensitivity: 'base' });

  startSort<Row>(name: keyof Row, order: SortOrder, type: 'date' | '' = ''): (a: Row, b: Row) => number {
    if (order === 'desc') this.sortOrder = -1;
    const text = (row: Row) => String((row[name] as Sortable) ?? '');
    return type === 'date'
      ? (a, b) => this.sortData(time(a[name]), time(b[name]))
      : (a, b) => this.collator.compare(text(a), text(b)) * this.sortOrder;
  }

  private sortData(one: number, other: number): number {
    return natural(one, other) * this.sortOrder;
  }
}

/** The rows in which one of the fields contains the text, whatever the case. An empty text keeps all. */
export function rowsContaining<Row>(
  rows: readonly Row[],
  fields: readonly (keyof Row)[],
  text: string,
): Row[] {
  const wanted = text.trim().toLowerCase();
  const contains = (value: unknown) =>
    String((value as Sortable) ?? '')
      .toLowerCase()
      .includes(wanted);
  return rows.filter((row) => fields.some((field) => contains(row[field])));
}
