import type { SchemaPathTree } from '@angular/forms/signals';
import type { Check } from '@services/feedback/submitter';
import type { LeadInfo } from '@services/records/leads/lead';
import { amountOf, amountText, INVALID_AMOUNT, readAmount, toPaise } from '@services/values/amounts';
import { amount } from '../../ui/form/rules';

export function amountsOf(lead?: LeadInfo) {
  return {
    materialAmount: amountText(lead?.BOOKING_AMOUNT),
    installationAmount: amountText(lead?.INSTALLATION_AMOUNT),
  };
}

export type Amounts = ReturnType<typeof amountsOf>;

export function getTotal({ materialAmount, installationAmount }: Amounts): number {
  return toPaise((amountOf(materialAmount) ?? 0) + (amountOf(installationAmount) ?? 0));
}

/** The saved total counts, not the typed one. */
export const isQuoted = (lead: LeadInfo) => !!Number(lead.TOTAL_SITE_VALUE);

/** True while an amount is empty. */
export const checkQuotationFieldInputs = (amounts: Amounts) =>
  Object.values(amounts).some((text) => !text.trim());

/** Compared as numbers, so an empty amount equals 0. */
const differ = (one: string, other: string) => one !== other && Number(one) !== Number(other);

export function hasChangedAmounts(amounts: Amounts, lead?: LeadInfo): boolean {
  const stored = amountsOf(lead);
  return (
    differ(amounts.materialAmount, stored.materialAmount) ||
    differ(amounts.installationAmount, stored.installationAmount)
  );
}

/** For a form: says under each input when it holds no amount. */
export function amountRules(path: SchemaPathTree<Amounts>): void {
  amount(path.materialAmount);
  amount(path.installationAmount);
}

/** For a step: an amount may be missing, but a mistyped one would be saved as missing. */
export const checkAmounts = (amounts: Amounts): Check[] =>
  Object.values(amounts).map((text) => [readAmount(text) !== undefined, INVALID_AMOUNT]);

/** The amounts as a lead's update carries them. */
export function amountFields(amounts: Amounts) {
  return {
    BOOKING_AMOUNT: amountOf(amounts.materialAmount) ?? '',
    INSTALLATION_AMOUNT: amountOf(amounts.installationAmount) ?? '',
    TOTAL_SITE_VALUE: getTotal(amounts),
  };
}
