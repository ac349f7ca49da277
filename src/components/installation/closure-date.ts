import { computed, inject, type WritableSignal } from '@angular/core';
import { disabled, type FieldTree, form } from '@angular/forms/signals';
import type { Check, Step } from '@services/feedback/submitter';
import {
  type InstallationStep,
  installationUpdate,
} from '@services/records/installation/installation-update';
import type { LeadInfo } from '@services/records/leads/lead';
import { Leads } from '@services/records/leads/leads';
import { UserService } from '@services/session/user.service';
import { backEndDate, compareDates, sameDay } from '@services/values/dates';
import type { LeadDetail } from '../leads/detail-frame/lead-detail';

/**
 * The expected closure date of the installation and closure details, which each of their updates carries. A picked
 * day outlasts the load on return from a step. Create it in the screen's class.
 */
export class ClosureDate {
  private readonly leads = inject(Leads);
  private readonly user = inject(UserService);
  private readonly entries: WritableSignal<{ expectedClosureDate: string }>;

  readonly field: FieldTree<string>;
  readonly day = computed(() => this.entries().expectedClosureDate);
  readonly isUnsaved = computed(
    () => !sameDay(this.day(), this.detail.lead()?.EXPECTED_CLOSURE_DATE_FORMATTED),
  );

  constructor(private readonly detail: LeadDetail) {
    this.entries = detail.model(
      (lead) => ({ expectedClosureDate: backEndDate(lead?.EXPECTED_CLOSURE_DATE_FORMATTED) }),
      ['expectedClosureDate'],
    );
    this.field = form(this.entries, (path) =>
      disabled(path, { when: () => detail.disableField() }),
    ).expectedClosureDate;
  }

  notPast(): Check {
    return [compareDates(this.day()), 'Expected closure date cannot be past date.'];
  }

  /** Unlike a move, saving takes a past day. */
  saving(lead: LeadInfo): Step<unknown> {
    return {
      send: () => this.updateLead(lead, { LAST_UPDATE_ACTIVITY: 'EXPECTED_CLOSURE_DATE_UPDATE' }),
      toast: 'Data Saved Successfully.',
      done: () => this.detail.getLeadByID(),
    };
  }

  updateLead(lead: LeadInfo, step: InstallationStep) {
    const values = { EXPECTED_CLOSURE_DATE: this.day(), OWNER_GROUP: 'DESIGNER', ...step };
    return this.leads.update(installationUpdate(lead, this.user.USERNAME(), values));
  }
}
