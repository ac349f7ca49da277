import { Component, computed, inject, input, signal } from '@angular/core';
import { FormField } from '@angular/forms/signals';
import { ByButtonOnlyDirective } from '@components/ui/form/by-button-only.directive';
import { DigitsOnlyDirective } from '@components/ui/form/digits-only.directive';
import { FieldComponent } from '@components/ui/form/field.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { IconComponent } from '@components/ui/icon/icon.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { type Referral, Referrals, REFERRALS_CAPTURED } from '@services/records/book-kitchen/referrals';
import type { LeadInfo } from '@services/records/leads/lead';
import { UserService } from '@services/session/user.service';
import { type Needs, UNREAD } from '@services/values/needs';
import { type Check, submitter } from '@services/writes/submitter';
import { NUMBER_LENGTH, type ReferralForm } from './referral-form';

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

/** The referrals of the customer, behind a heading that opens them. */
@Component({
  selector: 'app-referrals',
  imports: [
    ByButtonOnlyDirective,
    DigitsOnlyDirective,
    FieldComponent,
    FormField,
    IconComponent,
    LoadFailedComponent,
    NeedsDirective,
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

    .slot {
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: var(--space-3);
    }
  `,
})
export class ReferralsComponent {
  readonly lead = input.required<LeadInfo>();
  readonly referrals = input.required<ReferralForm>();

  private readonly records = inject(Referrals);
  private readonly user = inject(UserService);
  private readonly submit = submitter();
  private readonly entries = computed(() => this.referrals().slots.map((slot) => slot().value()));

  protected readonly viewReferenceForm = signal(false);
  protected readonly needs = computed((): Needs => {
    const [first] = this.entries();
    return {
      'the stored referrals': this.referrals().lookup.state() === 'answered' || UNREAD,
      'the first name': first?.REFERRAL_NAME.trim(),
      'its phone number': (first?.REFERRAL_NUMBER.length ?? 0) >= NUMBER_LENGTH,
    };
  });

  protected submitCustomerRefferal(): void {
    const lead = this.lead();
    const dealer = { DEALER_CODE: lead.AGENT_CODE, DEALER_NAME: this.user.dealerName(lead.AGENT_CODE) };
    const slots = this.entries().map(({ REFERRAL_NAME, REFERRAL_NUMBER }) => ({
      REFERRAL_NAME: REFERRAL_NAME.trim(),
      REFERRAL_NUMBER,
    }));
    const entries = slots.filter((slot) => slot.REFERRAL_NAME);
    void this.submit({
      checks: checkSlots(slots),
      send: () => this.records.submitCustomerRefferal(lead, dealer, entries),
      toast: REFERRALS_CAPTURED,
      done: () => this.referrals().show(entries),
    });
  }
}
