import { pattern, type SchemaPathTree } from '@angular/forms/signals';
import type { Check } from '@services/feedback/submitter';
import type { LeadInfo } from '@services/records/leads/lead';
import { amountPattern, INVALID_AMOUNT } from '@services/values/patterns';

/** Texts, because a number input changes with the mouse wheel, and is rewritten while paise are typed. */
export function amountsOf(lead?: LeadInfo) {
  return {
    materialAmount: String(lead?.BOOKING_AMOUNT ?? ''),
    installationAmount: String(lead?.INSTALLATION_AMOUNT ?? ''),
  };
}

export type Amounts = ReturnType<typeof amountsOf>;

/** Gives nothing for an empty text, and for one that is no amount. */
export const amountOf = (text: string) =>
  text.trim() && amountPattern.test(text) ? Number(text) : undefined;

/** Rounded to paise, since binary fractions don't add up exactly. */
export const toPaise = (sum: number) => Math.round(sum * 100) / 100;

export function getTotal({ materialAmount, installationAmount }: Amounts): number {
  return toPaise((amountOf(materialAmount) ?? 0) + (amountOf(installationAmount) ?? 0));
}

/** The saved total counts, not the typed one. */
export const isQuoted = (lead: LeadInfo) => !!Number(lead.TOTAL_SITE_VALUE);

/** True while an amount is empty. */
export const checkQuotationFieldInputs = (amounts: Amounts) =>
  Object.values(amounts).some((text) => !text.trim());

/** Compared as numbers, so an empty amount equals 0. */
export const hasChangedAmounts = (amounts: Amounts, lead?: LeadInfo) =>
  Number(amounts.materialAmount) !== Number(lead?.BOOKING_AMOUNT ?? 0) ||
  Number(amounts.installationAmount) !== Number(lead?.INSTALLATION_AMOUNT ?? 0);

/** For a form: says under each input when it holds no amount. */
export function amountRules(path: SchemaPathTree<Amounts>): void {
  pattern(path.materialAmount, amountPattern, { message: INVALID_AMOUNT });
  pattern(path.installationAmount, amountPattern, { message: INVALID_AMOUNT });
}

/** For a step: an amount may be missing, but a mistyped one would be saved as missing. */
export const checkAmounts = (amounts: Amounts): Check[] =>
  Object.values(amounts).map((text) => [amountPattern.test(text), INVALID_AMOUNT]);

/** The amounts as a lead's update carries them. */
export function amountFields(amounts: Amounts) {
  return {
    BOOKING_AMOUNT: amountOf(amounts.materialAmount) ?? '',
    INSTALLATION_AMOUNT: amountOf(amounts.installationAmount) ?? '',
    TOTAL_SITE_VALUE: getTotal(amounts),
  };
}
