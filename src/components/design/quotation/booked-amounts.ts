import { computed, inject } from '@angular/core';
import { disabled, form } from '@angular/forms/signals';
import type { Submit } from '@services/feedback/submitter';
import type { LeadInfo } from '@services/records/leads/lead';
import type { LeadUpdateRequest } from '@services/records/leads/lead-update';
import { Leads } from '@services/records/leads/leads';
import { UserService } from '@services/session/user.service';
import type { LeadDetail } from '../../leads/detail-frame/lead-detail';
import { amountRules, amountsOf, checkAmounts, hasChangedAmounts } from './amounts';
import { amountsUpdate } from './amounts-update';

/**
 * The amounts of a booked kitchen and their "Save". What is typed outlasts a load of the lead.
 * Create it in the screen's class.
 */
export class BookedAmounts {
  private readonly leads = inject(Leads);
  private readonly user = inject(UserService);
  private readonly typed;

  readonly form;
  readonly hasChanged = computed(() => hasChangedAmounts(this.typed(), this.detail.lead()));
  readonly checks = computed(() => checkAmounts(this.typed()));

  /** It takes the screen's own `submitter()`, so that a save can't overtake a step that moves the lead. */
  constructor(
    private readonly detail: LeadDetail,
    private readonly submit: Submit,
  ) {
    this.typed = detail.model(amountsOf, ['materialAmount', 'installationAmount']);
    this.form = form(this.typed, (path) => {
      disabled(path, { when: () => detail.disableField() });
      amountRules(path);
    });
  }

  /** The lead's update with the typed amounts, and the fields that the step sends otherwise. */
  update(lead: LeadInfo, own?: LeadUpdateRequest): LeadUpdateRequest {
    return amountsUpdate(lead, this.typed(), this.user.USERNAME(), own);
  }

  async designerSave(lead: LeadInfo, own?: LeadUpdateRequest): Promise<void> {
    await this.submit({
      checks: this.checks(),
      send: () => this.leads.update(this.update(lead, own)),
      toast: 'Data Saved Successfully.',
      done: () => this.detail.getLeadByID(),
    });
  }
}
