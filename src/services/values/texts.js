/** A stage or activity code as a label: "SITE_VISIT" gives "Site Visit". */
export function convertString(code) {
    if (code === 'QUOTATION_COLLECTED')
        return 'Quotation Quoted';
    return code
        .replaceAll('_', ' ')
        .toLowerCase()
        .replace(/(^| )./g, (start) => start.toUpperCase());
}
/** A customer's name where a header has little room for it. */
export const cutName = (name) => (name.length > 9 ? `${name.slice(0, 9)}..` : name);
/** 1234567 gives "12,34,567"; what is no amount gives the empty text. */
export function indianAmount(amount, decimals = 2) {
    return amount == null || amount === '' || Number.isNaN(Number(amount))
        ? ''
        : Number(amount).toLocaleString('en-IN', { maximumFractionDigits: decimals });
}
/** For every text from people or services that goes into markup. */
export function escapeHtml(value) {
    return String(value ?? '').replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);
}
/** The services expect Latin-1, so only a text that has none falls back on UTF-8. */
export function toBase64(text) {
    const isLatin1 = [...text].every((character) => character.charCodeAt(0) < 256);
    return btoa(isLatin1 ? text : String.fromCharCode(...new TextEncoder().encode(text)));
}
export const checkIsNullOrUndefined = (value) => value == null;
export const isValidUrl = (text) => URL.canParse(text);
/** Decodes as a whole address: the escapes of reserved characters stay. */
export function decodeURIString(text) {
    try {
        return text == null ? text : decodeURI(text);
    }
    catch {
        return text;
    }
}
