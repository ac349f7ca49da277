import { pattern, type SchemaPathTree } from '@angular/forms/signals';
import type { Check } from '@services/feedback/submitter';
import type { LeadInfo } from '@services/records/leads/lead';
import { type EntriesOf, field, leadForm } from '@services/records/leads/lead-form';
import { amountPattern, INVALID_AMOUNT } from '@services/values/patterns';

/** A text, because a number input changes with the mouse wheel. An empty amount equals 0. */
const amount = <Member extends 'BOOKING_AMOUNT' | 'INSTALLATION_AMOUNT'>(member: Member) =>
  field<Member>({
    read: (lead) => String(lead?.[member] ?? ''),
    send: (text) => ({ [member]: amountOf(text) ?? '' }) as Record<Member, number | ''>,
    same: (one, other) => Number(one) === Number(other),
  });

export const AMOUNTS = leadForm({
  materialAmount: amount('BOOKING_AMOUNT'),
  installationAmount: amount('INSTALLATION_AMOUNT'),
});

export type Amounts = EntriesOf<typeof AMOUNTS>;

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
    ...AMOUNTS.send(amounts),
    TOTAL_SITE_VALUE: getTotal(amounts),
  };
}
