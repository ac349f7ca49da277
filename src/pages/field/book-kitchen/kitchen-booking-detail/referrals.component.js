import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, effect, inject, input, signal, untracked } from '@angular/core';
import { applyEach, disabled, form, FormField } from '@angular/forms/signals';
import { ByButtonOnlyDirective } from '@components/ui/form/by-button-only.directive';
import { DigitsOnlyDirective } from '@components/ui/form/digits-only.directive';
import { FieldComponent } from '@components/ui/form/field.component';
import { digits } from '@components/ui/form/rules';
import { IconComponent } from '@components/ui/icon/icon.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { submitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import { Referrals, REFERRALS_CAPTURED } from '@services/records/book-kitchen/referrals';
import { Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';
const NUMBER_LENGTH = 10;
function checkSlots(slots) {
    const isShort = ({ REFERRAL_NUMBER: { length } }) => length > 0 && length < NUMBER_LENGTH;
    return [
        [
            !slots.some((slot) => slot.REFERRAL_NAME && isShort(slot)),
            'Referrer Number can not be less than 10 digits.',
        ],
        [
            slots.every((slot) => !slot.REFERRAL_NAME === !slot.REFERRAL_NUMBER),
            'Please provide both Referrer Name and Number in order to refer.',
        ],
        [slots.every((slot) => /^(\d{10})?$/.test(slot.REFERRAL_NUMBER)), 'Please Enter 10 Digits.'],
    ];
}
/** Up to three people whom the customer recommends. Once any are stored, they are only shown. */
let ReferralsComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-referrals',
            imports: [
                ByButtonOnlyDirective,
                DigitsOnlyDirective,
                FieldComponent,
                FormField,
                IconComponent,
                LoadFailedComponent,
            ],
            templateUrl: './referrals.component.html',
            host: { class: 'card', role: 'region', 'aria-label': 'Customer Referrals' },
            styles: `
    button.heading-row {
      min-height: var(--touch);
      margin-block: calc(-1 * var(--space-2));
      font-size: var(--text-large);
      font-weight: 600;
      text-align: left;
    }

    [aria-expanded='true'] > app-icon {
      rotate: 180deg;
    }

    .slot {
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: var(--space-3);
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ReferralsComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ReferralsComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        lead = input.required();
        readOnly = input.required();
        referrals = inject(Referrals);
        toasts = inject(Toasts);
        user = inject(UserService);
        submit = submitter();
        readsStored = this.user.isOneOf(['DESIGNER']);
        slots = signal([1, 2, 3].map(() => ({ REFERRAL_NAME: '', REFERRAL_NUMBER: '' })));
        lookup = new Lookup();
        totalReferralCount = signal(0);
        viewReferenceForm = signal(false);
        form = form(this.slots, (path) => {
            disabled(path, { when: () => this.totalReferralCount() > 0 || this.readOnly() });
            applyEach(path, (slot) => digits(slot.REFERRAL_NUMBER, NUMBER_LENGTH, 'Please Enter 10 Digits.'));
        });
        maySubmit = computed(() => {
            const [first] = this.slots();
            const isOpen = !this.form().disabled() && (!this.readsStored || this.lookup.state() === 'answered');
            return isOpen && !!first?.REFERRAL_NAME.trim() && first.REFERRAL_NUMBER.length >= NUMBER_LENGTH;
        });
        constructor() {
            effect(() => {
                const lead = this.lead();
                if (this.readsStored)
                    untracked(() => void this.lookup.load(() => this.getCustomerReferral(lead), (failure) => this.toasts.showFailure(failure)));
            });
        }
        submitCustomerRefferal() {
            const lead = this.lead();
            const dealer = { DEALER_CODE: lead.AGENT_CODE, DEALER_NAME: this.user.dealerName(lead.AGENT_CODE) };
            const slots = this.slots().map(({ REFERRAL_NAME, REFERRAL_NUMBER }) => ({
                REFERRAL_NAME: REFERRAL_NAME.trim(),
                REFERRAL_NUMBER,
            }));
            const entries = slots.filter((slot) => slot.REFERRAL_NAME);
            void this.submit({
                checks: checkSlots(slots),
                send: () => this.referrals.submitCustomerRefferal(lead, dealer, entries),
                toast: REFERRALS_CAPTURED,
                done: () => this.show(entries, entries.length),
            });
        }
        async getCustomerReferral(lead) {
            const { count, entries } = await this.referrals.getCustomerReferral(lead);
            if (count)
                this.show(entries, count);
        }
        show(entries, count) {
            this.totalReferralCount.set(count);
            this.slots.update((slots) => slots.map((_, index) => ({
                REFERRAL_NAME: entries[index]?.REFERRAL_NAME ?? '',
                REFERRAL_NUMBER: String(entries[index]?.REFERRAL_NUMBER ?? ''),
            })));
        }
    };
    return ReferralsComponent = _classThis;
})();
export { ReferralsComponent };
