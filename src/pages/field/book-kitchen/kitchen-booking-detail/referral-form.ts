import { inject, signal } from '@angular/core';
import { applyEach, disabled, form } from '@angular/forms/signals';
import type { LeadDetail } from '@components/leads/detail-frame/lead-detail';
import { digits } from '@components/ui/form/rules';
import { ToldLookup } from '@components/ui/state/told-lookup';
import { type Referral, Referrals } from '@services/records/book-kitchen/referrals';
import type { LeadInfo } from '@services/records/leads/lead';
import { prefilled } from '@services/records/leads/lead-form';

export const NUMBER_LENGTH = 10;

const slotsOf = (entries: readonly Referral[]) =>
  [0, 1, 2].map((index): Referral => ({
    REFERRAL_NAME: entries[index]?.REFERRAL_NAME ?? '',
    REFERRAL_NUMBER: entries[index]?.REFERRAL_NUMBER ?? '',
  }));

/** Up to three people whom the customer recommends. Once any are stored, they are only shown. */
export class ReferralForm {
  private readonly referrals = inject(Referrals);
  private readonly stored = signal<readonly Referral[]>([]);
  private readonly draft;

  readonly lookup = new ToldLookup<void>();
  readonly totalReferralCount = signal(0);
  readonly slots;

  constructor(detail: LeadDetail, mayAdd: boolean) {
    this.draft = detail.draft(
      prefilled(() => ({ slots: slotsOf(this.stored()) })),
      'the referrals',
    );
    this.slots = form(this.draft.entries, (path) => {
      disabled(path, { when: () => !mayAdd || this.totalReferralCount() > 0 || detail.hasMovedOn() });
      applyEach(path.slots, (slot) => digits(slot.REFERRAL_NUMBER, NUMBER_LENGTH, 'Please Enter 10 Digits.'));
    }).slots;
  }

  load(lead: LeadInfo): void {
    void this.lookup.load(async () => {
      const { count, entries } = await this.referrals.getCustomerReferral(lead);
      if (count) this.show(entries, count);
    });
  }

  show(entries: readonly Referral[], count = entries.length): void {
    this.totalReferralCount.set(count);
    this.stored.set(entries);
    this.draft.discard();
  }
}
