import { type Held, textOf } from './held.ts';
import { indianAmount } from './texts.ts';

export const INVALID_AMOUNT = 'Please Enter Valid Amount.';

const UNIT = String.raw`(?:₹|rs\.?|inr|rupees?)?`;
/** What may stand between two groups of digits: a comma or blanks. */
const GAP = String.raw`(?:,\s*|\s+)`;
/** Rupees, grouped in the Indian or the western way, or not at all. */
const RUPEES = String.raw`\d*|\d{1,3}(?:${GAP}\d{2,3})*${GAP}\d{3}`;
const AMOUNT = new RegExp(String.raw`^${UNIT}\s*(${RUPEES})(?:\.(\d{0,2}))?(?:\s*/-)?\s*${UNIT}$`, 'i');

/** The most digits that the rupees may have: with the paise, a number still holds such an amount exactly. */
const MOST_DIGITS = 13;

/**
 * Gives the plain spelling of an amount as people write it: "1,85,000/-" gives "185000", and "500 Rs" gives
 * "500". A blank text gives the empty text, and a text that is no amount gives `undefined`.
 */
export function readAmount(text: string): string | undefined {
  const written = text.trim();
  if (!written) return '';
  const [, grouped = '', paise = ''] = AMOUNT.exec(written) ?? [];
  const rupees = grouped.replace(/[,\s]/g, '');
  return rupees + paise && rupees.length <= MOST_DIGITS ? String(Number(`${rupees}.${paise}`)) : undefined;
}

/** The amount as a number, or `undefined` when it is missing or can't be understood. */
export function amountOf(value: Held): number | undefined {
  const plain = readAmount(textOf(value));
  return plain ? Number(plain) : undefined;
}

/** A stored amount in the spelling that forms hold, so that "1500.0000" equals a typed "1500". */
export function amountText(value: Held): string {
  const text = textOf(value);
  return readAmount(text) ?? (Number.isFinite(Number(text)) ? String(toPaise(Number(text))) : text);
}

/** A stored amount as it is sent back: as a number, or 0 if it is missing. Any other text stays as it is. */
export function keptAmount(value: Held): number | string {
  const text = amountText(value);
  return Number.isNaN(Number(text)) ? text : Number(text);
}

/** Rounds to whole paise. Call it for every sum of amounts, since binary fractions don't add up exactly. */
export const toPaise = (sum: number) => Math.round(sum * 100) / 100;

/** Groups an amount as screens show it: "1,85,000.50". A text that is no amount stays as it is. */
export function groupedAmount(text: string): string {
  const plain = readAmount(text);
  return plain ? indianAmount(plain).replace(/\.\d$/, '$&0') : text;
}

/** "₹ 1,85,000.50". A missing amount gives "", and a text that is no amount stays as it is. */
export function rupees(value: Held): string {
  const text = amountText(value);
  return text && !Number.isNaN(Number(text)) ? `₹ ${groupedAmount(text)}` : text;
}
