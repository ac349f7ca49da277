import { type DeskSiteRow, personName } from '@services/records/desks/desk-site';
import { readDate } from '@services/values/dates';

export interface DeskColumn<Row> {
  heading: string;
  /** What the cell shows unless `cell` says otherwise, and what the column sorts by. */
  field: keyof Row;
  cell?: (row: Row) => string;
  /** Stands for an empty value; "-" unless given. */
  empty?: string;
  /** As text unless given. */
  sort?: 'date' | 'number' | 'none';
  /** A mark behind the value. */
  tag?: (row: Row) => string | undefined;
}

const textOf = (value: unknown) => String((value as string | number | null | undefined) ?? '');

export function cellOf<Row>({ field, cell, empty = '-' }: DeskColumn<Row>, row: Row): string {
  return (cell ? cell(row) : textOf(row[field] || '')).trim() || empty;
}

/** Ascending. What is no date or no number comes first. */
export function comparing<Row>({ field, sort }: DeskColumn<Row>): (one: Row, other: Row) => number {
  const text = (row: Row) => textOf(row[field]);
  if (!sort) return (one, other) => text(one).toLowerCase().localeCompare(text(other).toLowerCase());
  const figure = (row: Row) => (sort === 'date' ? readDate(text(row))?.getTime() : Number(text(row))) || 0;
  // Ids with letters in them go by their digits.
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
