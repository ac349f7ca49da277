/** A stage or activity code as a label: "SITE_VISIT" gives "Site Visit". */
export function convertString(code: string): string {
  if (code === 'QUOTATION_COLLECTED') return 'Quotation Quoted';
  return code
    .replaceAll('_', ' ')
    .toLowerCase()
    .replace(/(^| )./g, (start) => start.toUpperCase());
}

/** Shortens a customer's name for a header that has little room. */
export const cutName = (name: string) => (name.length > 9 ? `${name.slice(0, 9)}..` : name);

const MOST_NAMES = 5;

/** Joins names: "a, b, c". Of a long list it names only the first ones, so that it fits a phone's screen. */
export function shortList(names: readonly string[]): string {
  const rest = names.length - MOST_NAMES;
  return rest > 1 ? `${names.slice(0, MOST_NAMES).join(', ')} and ${rest} more` : names.join(', ');
}

/** 1234567 gives "12,34,567"; what is no amount gives the empty text. */
export function indianAmount(amount: string | number | null | undefined, decimals = 2): string {
  return amount == null || amount === '' || Number.isNaN(Number(amount))
    ? ''
    : Number(amount).toLocaleString('en-IN', { maximumFractionDigits: decimals });
}

/** Makes a text safe for markup. Call it for every text from people or services that goes into markup. */
export function escapeHtml(value: string | number | null | undefined): string {
  return String(value ?? '').replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);
}

/** Encodes a text as Base64: in Latin-1, as the services expect, or in UTF-8 if it has other characters. */
export function toBase64(text: string): string {
  const isLatin1 = [...text].every((character) => character.charCodeAt(0) < 256);
  return btoa(isLatin1 ? text : String.fromCharCode(...new TextEncoder().encode(text)));
}

export const checkIsNullOrUndefined = (value: unknown) => value == null;

export const isValidUrl = (text: string) => URL.canParse(text);

/** Decodes a whole address, but not the escapes of reserved characters, such as "%2F". */
export function decodeURIString<Text extends string | null | undefined>(text: Text): Text | string {
  try {
    return text == null ? text : decodeURI(text);
  } catch {
    return text;
  }
}
