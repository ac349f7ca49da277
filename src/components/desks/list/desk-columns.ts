import { type DeskSiteRow, personName } from '@services/records/desks/desk-site';
import { readDate } from '@services/values/dates';

export interface DeskColumn<Row> {
  heading: string;
  /** What the cell shows unless `cell` says otherwise, and what the column sorts by. */
  field: keyof Row;
  cell?: (row: Row) => string;
  /** The text for an empty value; "-" by default. */
  empty?: string;
  /** How the column is sorted; by default as text. */
  sort?: 'date' | 'number' | 'none';
  /** A short mark behind the value, such as "Fast track". */
  tag?: (row: Row) => string | undefined;
}

const textOf = (value: unknown) => String((value as string | number | null | undefined) ?? '');

export function cellOf<Row>({ field, cell, empty = '-' }: DeskColumn<Row>, row: Row): string {
  return (cell ? cell(row) : textOf(row[field] || '')).trim() || empty;
}

/** Compares two rows by a column, in ascending order. Values that aren't a date or number come first. */
export function comparing<Row>({ field, sort }: DeskColumn<Row>): (one: Row, other: Row) => number {
  const text = (row: Row) => textOf(row[field]);
  if (!sort) return (one, other) => text(one).toLowerCase().localeCompare(text(other).toLowerCase());
  const figure = (row: Row) => (sort === 'date' ? readDate(text(row))?.getTime() : Number(text(row))) || 0;
  // Ids with letters in them aren't numbers. They are sorted as texts, by the numbers in them.
  return (one, other) =>
    figure(one) - figure(other) || text(one).localeCompare(text(other), 'en', { numeric: true });
}

export const SITE_ID_COLUMN: DeskColumn<DeskSiteRow> = { heading: 'Site Id', field: 'SITE_ID', empty: '' };

export const FAST_TRACK_SITE_ID_COLUMN: DeskColumn<DeskSiteRow> = {
  ...SITE_ID_COLUMN,
  tag: ({ IS_QUENTA }) => (IS_QUENTA ? 'Fast track' : undefined),
};

export const DESIGNER_COLUMN: DeskColumn<DeskSiteRow> = {
  heading: 'Designer Name',
  field: 'FIRST_NAME',
  cell: personName,
  empty: '',
};

/** The id of the member who has a site; nothing while it waits for the desk as a whole. */
export const memberOf = ({ OWNER, OWNER_GROUP }: DeskSiteRow) => (OWNER === OWNER_GROUP ? undefined : OWNER);
