/** A stage or activity code as a label: "SITE_VISIT" gives "Site Visit". */
export function convertString(code: string): string {
  if (code === 'QUOTATION_COLLECTED') return 'Quotation Quoted';
  return code
    .replaceAll('_', ' ')
    .toLowerCase()
    .replace(/(^| )./g, (start) => start.toUpperCase());
}

const INDIAN_GROUPING = new Intl.NumberFormat('en-IN', { maximumFractionDigits: 2 });

/** 1234567 gives "12,34,567"; what is no amount gives the empty text. */
export function indianAmount(amount: string | number | null | undefined): string {
  return amount == null || amount === '' || Number.isNaN(Number(amount))
    ? ''
    : INDIAN_GROUPING.format(Number(amount));
}

/** For every text from people or services that goes into markup. */
export function escapeHtml(value: string | number | null | undefined): string {
  return String(value ?? '').replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);
}

export const checkIsNullOrUndefined = (value: unknown) => value == null;

export const isValidUrl = (text: string) => URL.canParse(text);

/** Decodes as a whole address: the escapes of reserved characters stay. */
export function decodeURIString<Text extends string | null | undefined>(text: Text): Text | string {
  try {
    return text == null ? text : decodeURI(text);
  } catch {
    return text;
  }
}
