import { type Held, textOf } from './held.ts';
import { indianAmount } from './texts.ts';

export const INVALID_AMOUNT = 'Please Enter Valid Amount.';

/** The rupees are grouped in the Indian or the western way, or not at all. */
const AMOUNT = /^(?:₹|Rs\.?)?\s*(\d*|\d{1,3}(?:,\d{2,3})*,\d{3})(?:\.(\d{0,2}))?(?:\/-)?$/i;

/** With paise, this is what a number holds exactly. */
const MOST_DIGITS = 13;

/**
 * An amount as people write it, in its plain spelling: "1,85,000/-", ".5" and "12.00" give "185000", "0.5" and "12".
 * Blanks are a missing amount and give the empty text; what is no amount gives nothing.
 */
export function readAmount(text: string): string | undefined {
  const written = text.trim();
  if (!written) return '';
  const [, grouped = '', paise = ''] = AMOUNT.exec(written) ?? [];
  const rupees = grouped.replaceAll(',', '');
  return rupees + paise && rupees.length <= MOST_DIGITS ? String(Number(`${rupees}.${paise}`)) : undefined;
}

/** The amount as a number; nothing for a missing one, and for what is none. */
export function amountOf(value: Held): number | undefined {
  const plain = readAmount(textOf(value));
  return plain ? Number(plain) : undefined;
}

/** A stored amount as a form holds it, so that a typed one equals it however the service spells it. */
export function amountText(value: Held): string {
  const text = textOf(value);
  return readAmount(text) ?? (Number.isFinite(Number(text)) ? String(toPaise(Number(text))) : text);
}

/** For every sum of amounts, since binary fractions don't add up exactly. */
export const toPaise = (sum: number) => Math.round(sum * 100) / 100;

/** "1,85,000.50": an amount as it is shown. What is none stays as it is. */
export function groupedAmount(text: string): string {
  const plain = readAmount(text);
  return plain ? indianAmount(plain).replace(/\.\d$/, '$&0') : text;
}

/** "₹ 1,85,000.50". A missing amount stays "", and what is none is shown as it came. */
export function rupees(value: Held): string {
  const amount = groupedAmount(amountText(value));
  return amount && `₹ ${amount}`;
}
