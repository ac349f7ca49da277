import type { SchemaPathTree } from '@angular/forms/signals';
import type { LeadInfo } from '@services/records/leads/lead';
import { type EntriesOf, field, leadForm } from '@services/records/leads/lead-form';
import { amountText, INVALID_AMOUNT, keptAmount, readAmount, toPaise } from '@services/values/amounts';
import type { Check } from '@services/writes/submitter';
import { amount } from '../../ui/form/rules';

/** An empty amount equals 0, but isn't sent as 0. A text that is no amount is sent as it is. */
const stored = <Member extends 'BOOKING_AMOUNT' | 'INSTALLATION_AMOUNT'>(member: Member) => ({
  ...field<Member>({
    read: (lead) => amountText(lead?.[member]),
    send: (text) => ({ [member]: text.trim() && keptAmount(text) }) as Record<Member, number | string>,
    same: (one, other) => one === other || Number(one) === Number(other),
  }),
  merge: (typed: string, start: string, now: string) => (typed === start ? now : typed),
});

export const AMOUNTS = leadForm({
  materialAmount: stored('BOOKING_AMOUNT'),
  installationAmount: stored('INSTALLATION_AMOUNT'),
});

export type Amounts = EntriesOf<typeof AMOUNTS>;

/** The sum of the amounts; `undefined` while one of them can't be read as an amount. */
export function getTotal(amounts: Amounts): number | undefined {
  const plain = Object.values(amounts).map(readAmount);
  return plain.includes(undefined) ? undefined : toPaise(plain.reduce((sum, one) => sum + Number(one), 0));
}

/**
 * The total that a lead gets with these amounts. While they are unchanged, the stored total stays, as it can
 * have been set separately.
 */
export function totalWith(amounts: Amounts, lead: LeadInfo): number | string {
  const total = getTotal(amounts);
  const isUntouched = AMOUNTS.same(amounts, AMOUNTS.read(lead));
  const isOwn = total === undefined || (isUntouched && (!total || isQuoted(lead)));
  return isOwn ? keptAmount(lead.TOTAL_SITE_VALUE) : total;
}

/** Whether the lead has a saved quotation. Amounts that are only typed don't count. */
export const isQuoted = (lead: LeadInfo) => !!Number(lead.TOTAL_SITE_VALUE);

/** True while an amount is missing. */
export const checkQuotationFieldInputs = (amounts: Amounts) =>
  Object.values(amounts).some((text) => !readAmount(text));

/** Rules for a form with these amounts: each field says when it holds no valid amount. */
export function amountRules(path: SchemaPathTree<Amounts>): void {
  amount(path.materialAmount);
  amount(path.installationAmount);
}

/** Checks for a step with these amounts: one may be missing, but not mistyped, unless it is stored so. */
export const checkAmounts = (amounts: Amounts, lead: LeadInfo | undefined): Check[] => [
  [getTotal(amounts) !== undefined || AMOUNTS.same(amounts, AMOUNTS.read(lead)), INVALID_AMOUNT],
];

/** The amounts as a lead's update carries them. */
export const amountFields = (amounts: Amounts, lead: LeadInfo) => ({
  ...AMOUNTS.send(amounts),
  TOTAL_SITE_VALUE: totalWith(amounts, lead),
});
