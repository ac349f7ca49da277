import type { Cell } from 'write-excel-file/universal';

const XLSX = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet;charset=UTF-8';

const DAY = 'dd-mm-yyyy';

function cellOf(value: unknown): Cell {
  if (value == null || (typeof value === 'number' && !Number.isFinite(value))) return null;
  if (value instanceof Date) return { value: onTheWallClock(value), format: DAY };
  return typeof value === 'object' ? JSON.stringify(value) : value;
}

/** Moves a date so that the sheet shows its local time, since the workbook's writer reads dates in UTC. */
function onTheWallClock(date: Date): Date {
  return new Date(date.getTime() - date.getTimezoneOffset() * 60_000);
}

/** The width of the widest column, in characters, so that a long remark leaves the other columns in sight. */
const WIDEST = 60;

/** The text of a cell, for its width. The only cells that are objects hold a day. */
const shownAs = (cell: Cell) => (cell && typeof cell === 'object' ? DAY : String(cell ?? ''));

const widthOf = (cells: readonly Cell[]) =>
  Math.min(WIDEST, 2 + Math.max(...cells.map((cell) => shownAs(cell).length)));

/**
 * Makes a workbook with one sheet: the names of the records' members, in the order in which they first
 * appear, and then a row for each record.
 */
export async function workbookOf(records: readonly object[], sheet: string): Promise<Blob> {
  const { default: writeXlsxFile } = await import('write-excel-file/universal');
  const names = [...new Set(records.flatMap((record) => Object.keys(record)))];
  const rows = records.map((record) => names.map((name) => cellOf(Reflect.get(record, name))));
  const columns = names.map((name, index) => ({ width: widthOf([name, ...rows.map((row) => row[index])]) }));
  return new Blob([await writeXlsxFile([names, ...rows], { sheet, columns }).toBlob()], { type: XLSX });
}
