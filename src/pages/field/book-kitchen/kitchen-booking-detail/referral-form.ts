import { inject, signal } from '@angular/core';
import { disabled, form } from '@angular/forms/signals';
import type { LeadDetail } from '@components/leads/detail-frame/lead-detail';
import { digits } from '@components/ui/form/rules';
import { ToldLookup } from '@components/ui/state/told-lookup';
import { type Referral, Referrals } from '@services/records/book-kitchen/referrals';
import type { LeadInfo } from '@services/records/leads/lead';
import { prefilled } from '@services/records/leads/lead-form';

export const NUMBER_LENGTH = 10;

const NOBODY: Referral = { REFERRAL_NAME: '', REFERRAL_NUMBER: '' };

/** Entries with names. In an array, the form would drop an entry's fields together with the entry. */
const slotsOf = ([first = NOBODY, second = NOBODY, third = NOBODY]: readonly Referral[]) => ({
  first,
  second,
  third,
});

/** Up to three people whom the customer recommends. Once any are stored, they are only shown. */
export class ReferralForm {
  private readonly referrals = inject(Referrals);
  private readonly stored = signal<readonly Referral[]>([]);
  private readonly draft;

  readonly lookup = new ToldLookup<void>();
  readonly totalReferralCount = signal(0);
  readonly form;
  readonly slots;

  constructor(detail: LeadDetail, mayAdd: boolean) {
    this.draft = detail.draft(
      prefilled(() => slotsOf(this.stored())),
      'the referrals',
    );
    this.form = form(this.draft.entries, (path) => {
      disabled(path, { when: () => !mayAdd || this.totalReferralCount() > 0 || detail.hasMovedOn() });
      for (const slot of [path.first, path.second, path.third])
        digits(slot.REFERRAL_NUMBER, NUMBER_LENGTH, 'Please Enter 10 Digits.');
    });
    this.slots = [this.form.first, this.form.second, this.form.third];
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
