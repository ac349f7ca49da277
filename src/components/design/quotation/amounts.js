import { field, leadForm } from '@services/records/leads/lead-form';
import { amountOf, amountText, INVALID_AMOUNT, readAmount, toPaise } from '@services/values/amounts';
import { amount } from '../../ui/form/rules';
/** An empty amount equals 0. */
const stored = (member) => field({
    read: (lead) => amountText(lead?.[member]),
    send: (text) => ({ [member]: amountOf(text) ?? '' }),
    same: (one, other) => one === other || Number(one) === Number(other),
});
export const AMOUNTS = leadForm({
    materialAmount: stored('BOOKING_AMOUNT'),
    installationAmount: stored('INSTALLATION_AMOUNT'),
});
export function getTotal({ materialAmount, installationAmount }) {
    return toPaise((amountOf(materialAmount) ?? 0) + (amountOf(installationAmount) ?? 0));
}
/** The saved total counts, not the typed one. */
export const isQuoted = (lead) => !!Number(lead.TOTAL_SITE_VALUE);
/** True while an amount is empty. */
export const checkQuotationFieldInputs = (amounts) => Object.values(amounts).some((text) => !text.trim());
/** For a form: says under each input when it holds no amount. */
export function amountRules(path) {
    amount(path.materialAmount);
    amount(path.installationAmount);
}
/** For a step: an amount may be missing, but a mistyped one would be saved as missing. */
export const checkAmounts = (amounts) => Object.values(amounts).map((text) => [readAmount(text) !== undefined, INVALID_AMOUNT]);
/** The amounts as a lead's update carries them. */
export function amountFields(amounts) {
    return {
        ...AMOUNTS.send(amounts),
        TOTAL_SITE_VALUE: getTotal(amounts),
    };
}
