import type { SchemaPathTree } from '@angular/forms/signals';
import type { Check } from '@services/feedback/submitter';
import type { LeadInfo } from '@services/records/leads/lead';
import { type EntriesOf, field, leadForm } from '@services/records/leads/lead-form';
import { amountOf, amountText, INVALID_AMOUNT, readAmount, toPaise } from '@services/values/amounts';
import { amount } from '../../ui/form/rules';

/** An empty amount equals 0. */
const stored = <Member extends 'BOOKING_AMOUNT' | 'INSTALLATION_AMOUNT'>(member: Member) =>
  field<Member>({
    read: (lead) => amountText(lead?.[member]),
    send: (text) => ({ [member]: amountOf(text) ?? '' }) as Record<Member, number | ''>,
    same: (one, other) => one === other || Number(one) === Number(other),
  });

export const AMOUNTS = leadForm({
  materialAmount: stored('BOOKING_AMOUNT'),
  installationAmount: stored('INSTALLATION_AMOUNT'),
});

export type Amounts = EntriesOf<typeof AMOUNTS>;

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
  amount(path.materialAmount);
  amount(path.installationAmount);
}

/** For a step: an amount may be missing, but a mistyped one would be saved as missing. */
export const checkAmounts = (amounts: Amounts): Check[] =>
  Object.values(amounts).map((text) => [readAmount(text) !== undefined, INVALID_AMOUNT]);

/** The amounts as a lead's update carries them. */
export function amountFields(amounts: Amounts) {
  return {
    ...AMOUNTS.send(amounts),
    TOTAL_SITE_VALUE: getTotal(amounts),
  };
}
