const XLSX = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet;charset=UTF-8';
function cellOf(value) {
    if (value == null || (typeof value === 'number' && !Number.isFinite(value)))
        return null;
    if (value instanceof Date)
        return { value: onTheWallClock(value), format: 'dd-mm-yyyy' };
    return typeof value === 'object' ? JSON.stringify(value) : value;
}
/** A workbook knows no time zones, and its writer reads dates in UTC. */
function onTheWallClock(date) {
    return new Date(date.getTime() - date.getTimezoneOffset() * 60_000);
}
/** One sheet: the records' member names in the order in which they first appear, then a row for each. */
export async function workbookOf(records, sheet) {
    const { default: writeXlsxFile } = await import('write-excel-file/universal');
    const names = [...new Set(records.flatMap((record) => Object.keys(record)))];
    const rows = records.map((record) => names.map((name) => cellOf(Reflect.get(record, name))));
    return new Blob([await writeXlsxFile([names, ...rows], { sheet }).toBlob()], { type: XLSX });
}
