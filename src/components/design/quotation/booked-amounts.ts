import { computed, inject } from '@angular/core';
import { disabled, form } from '@angular/forms/signals';
import type { LeadInfo } from '@services/records/leads/lead';
import type { LeadUpdateRequest } from '@services/records/leads/lead-update';
import { UserService } from '@services/session/user.service';
import type { Submit } from '@services/writes/submitter';
import type { LeadDetail } from '../../leads/detail-frame/lead-detail';
import type { Typed } from '../../leads/draft';
import { AMOUNTS, amountRules, checkAmounts } from './amounts';
import { amountsUpdate } from './amounts-update';

/** The form for the amounts of a booked kitchen, with its "Save". Create it in the screen's class. */
export class BookedAmounts {
  private readonly user = inject(UserService);
  readonly draft;
  readonly form;
  readonly checks = computed(() => checkAmounts(this.draft.entries(), this.detail.lead()));

  /** `submit` is the screen's own `submitter()`, so that a save can't overtake a step that moves the lead. */
  constructor(
    private readonly detail: LeadDetail,
    private readonly submit: Submit,
  ) {
    this.draft = detail.draft(AMOUNTS, 'the amounts');
    this.form = form(this.draft.entries, (path) => {
      disabled(path, { when: () => detail.isReadOnly() });
      amountRules(path);
    });
  }

  /** The lead's update with the typed amounts. `own` holds the members that the step sends differently. */
  update(lead: LeadInfo, typed: Typed, own?: LeadUpdateRequest): LeadUpdateRequest {
    return amountsUpdate(lead, typed(this.draft), this.user.USERNAME(), own);
  }

  async designerSave(own?: (lead: LeadInfo, typed: Typed) => LeadUpdateRequest): Promise<void> {
    await this.submit({
      checks: this.checks(),
      letsTypeOn: true,
      send: () => this.detail.step((lead, typed) => this.update(lead, typed, own?.(lead, typed))),
      toast: 'Data Saved Successfully.',
    });
  }
}
