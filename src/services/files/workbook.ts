import type { Cell } from 'write-excel-file/universal';

const XLSX = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet;charset=UTF-8';

const DAY = 'dd-mm-yyyy';

function cellOf(value: unknown): Cell {
  if (value == null || (typeof value === 'number' && !Number.isFinite(value))) return null;
  if (value instanceof Date) return { value: onTheWallClock(value), format: DAY };
  return typeof value === 'object' ? JSON.stringify(value) : value;
}

/** A workbook knows no time zones, and its writer reads dates in UTC. */
function onTheWallClock(date: Date): Date {
  return new Date(date.getTime() - date.getTimezoneOffset() * 60_000);
}

/** In characters. A long remark leaves the other columns in sight. */
const WIDEST = 60;

/** Only a day is an object. */
const shownAs = (cell: Cell) => (cell && typeof cell === 'object' ? DAY : String(cell ?? ''));

const widthOf = (cells: readonly Cell[]) =>
  Math.min(WIDEST, 2 + Math.max(...cells.map((cell) => shownAs(cell).length)));

/** One sheet: the records' member names in the order in which they first appear, then a row for each. */
export async function workbookOf(records: readonly object[], sheet: string): Promise<Blob> {
  const { default: writeXlsxFile } = await import('write-excel-file/universal');
  const names = [...new Set(records.flatMap((record) => Object.keys(record)))];
  const rows = records.map((record) => names.map((name) => cellOf(Reflect.get(record, name))));
  const columns = names.map((name, index) => ({ width: widthOf([name, ...rows.map((row) => row[index])]) }));
  return new Blob([await writeXlsxFile([names, ...rows], { sheet, columns }).toBlob()], { type: XLSX });
}
