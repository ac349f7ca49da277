import { Component, computed, effect, inject, input, signal, untracked } from '@angular/core';
import { applyEach, disabled, form, FormField } from '@angular/forms/signals';
import { ByButtonOnlyDirective } from '@components/ui/form/by-button-only.directive';
import { DigitsOnlyDirective } from '@components/ui/form/digits-only.directive';
import { FieldComponent } from '@components/ui/form/field.component';
import { digits } from '@components/ui/form/rules';
import { IconComponent } from '@components/ui/icon/icon.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { type Check, submitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import { type Referral, Referrals, REFERRALS_CAPTURED } from '@services/records/book-kitchen/referrals';
import type { LeadInfo } from '@services/records/leads/lead';
import { Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';

const NUMBER_LENGTH = 10;

function checkSlots(slots: Referral[]): Check[] {
  const isShort = ({ REFERRAL_NUMBER: { length } }: Referral) => length > 0 && length < NUMBER_LENGTH;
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
@Component({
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
})
export class ReferralsComponent {
  readonly lead = input.required<LeadInfo>();
  readonly readOnly = input.required<boolean>();

  private readonly referrals = inject(Referrals);
  private readonly toasts = inject(Toasts);
  private readonly user = inject(UserService);
  private readonly submit = submitter();
  private readonly readsStored = this.user.isOneOf(['DESIGNER']);
  private readonly slots = signal(
    [1, 2, 3].map((): Referral => ({ REFERRAL_NAME: '', REFERRAL_NUMBER: '' })),
  );

  protected readonly lookup = new Lookup<void>();
  protected readonly totalReferralCount = signal(0);
  protected readonly viewReferenceForm = signal(false);
  protected readonly form = form(this.slots, (path) => {
    disabled(path, { when: () => this.totalReferralCount() > 0 || this.readOnly() });
    applyEach(path, (slot) => digits(slot.REFERRAL_NUMBER, NUMBER_LENGTH, 'Please Enter 10 Digits.'));
  });
  protected readonly maySubmit = computed(() => {
    const [first] = this.slots();
    const isOpen = !this.form().disabled() && (!this.readsStored || this.lookup.state() === 'answered');
    return isOpen && !!first?.REFERRAL_NAME.trim() && first.REFERRAL_NUMBER.length >= NUMBER_LENGTH;
  });

  constructor() {
    effect(() => {
      const lead = this.lead();
      if (this.readsStored)
        untracked(
          () =>
            void this.lookup.load(
              () => this.getCustomerReferral(lead),
              (failure) => this.toasts.showFailure(failure),
            ),
        );
    });
  }

  protected submitCustomerRefferal(): void {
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

  private async getCustomerReferral(lead: LeadInfo): Promise<void> {
    const { count, entries } = await this.referrals.getCustomerReferral(lead);
    if (count) this.show(entries, count);
  }

  private show(entries: Referral[], count: number): void {
    this.totalReferralCount.set(count);
    this.slots.update((slots) =>
      slots.map((_, index) => ({
        REFERRAL_NAME: entries[index]?.REFERRAL_NAME ?? '',
        REFERRAL_NUMBER: String(entries[index]?.REFERRAL_NUMBER ?? ''),
      })),
    );
  }
}
