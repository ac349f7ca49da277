import { computed, inject, signal } from '@angular/core';
import { disabled, form, required } from '@angular/forms/signals';
import { BLANK_PAYMENT } from '@services/records/payments/payment';
import { UserService } from '@services/session/user.service';
import { amount, trimControls } from '../ui/form/rules';
const BLANK = { ...BLANK_PAYMENT, panNo: '' };
/** The entry of a collected payment. Create it in the host's class and hand it to `PaymentFieldsComponent`. */
export class PaymentForm {
    settings;
    user = inject(UserService);
    payment = signal(BLANK);
    asks = computed(() => ({ panNo: 'absent', ...this.settings.asks?.() }));
    /** Messages show only after a submit was tried. */
    submitted = signal(false);
    chargeForm = form(this.payment, (path) => {
        disabled(path, { when: () => this.user.ISDNO() || !!this.settings.disabled?.() });
        required(path.utrNo, { message: 'Please Enter Value.', when: () => !this.asks().utrNo });
        required(path.bankName, {
            message: 'Please Enter Bank Name.',
            when: () => !this.settings.bankOptional && !this.asks().bankName,
        });
        required(path.paymentDate, {
            message: 'Please Select Payment Date.',
            when: () => !this.asks().paymentDate,
        });
        required(path.amount, { message: 'Please Enter Amount.' });
        amount(path.amount);
    });
    constructor(settings = {}) {
        this.settings = settings;
        this.clear();
    }
    clear() {
        this.submitted.set(false);
        this.payment.set({ ...BLANK, paymentDate: this.settings.firstDate ?? '' });
    }
    /** Tidies the entries for a submit, and gives them as they are to be sent. They may still be invalid. */
    prepare() {
        const { utrNo, bankName, panNo } = this.chargeForm;
        this.submitted.set(true);
        trimControls(utrNo, bankName, panNo);
        if (this.settings.bankOptional)
            bankName().value.update((name) => name || 'N/A');
        return this.payment();
    }
}
