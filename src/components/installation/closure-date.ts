import { computed, inject } from '@angular/core';
import { disabled, type FieldTree, form } from '@angular/forms/signals';
import {
  type InstallationStep,
  installationUpdate,
} from '@services/records/installation/installation-update';
import { day, leadForm } from '@services/records/leads/lead-form';
import type { RestsOn } from '@services/records/leads/place';
import { UserService } from '@services/session/user.service';
import { compareDates } from '@services/values/dates';
import type { Check, Step } from '@services/writes/submitter';
import type { LeadDetail } from '../leads/detail-frame/lead-detail';

const CLOSURE = leadForm({
  expectedClosureDate: day('EXPECTED_CLOSURE_DATE', 'EXPECTED_CLOSURE_DATE_FORMATTED'),
});

/**
 * The expected closure date on the detail screens of installation and closure, whose updates all send it.
 * Create it in the screen's class, and show it with `<app-closure-date>`.
 */
export class ClosureDate {
  private readonly user = inject(UserService);
  readonly draft;

  readonly field: FieldTree<string>;
  readonly day = computed(() => this.draft.entries().expectedClosureDate);

  constructor(private readonly detail: LeadDetail) {
    this.draft = detail.draft(CLOSURE, 'the expected closure date');
    this.field = form(this.draft.entries, (path) =>
      disabled(path, { when: () => detail.isReadOnly() }),
    ).expectedClosureDate;
  }

  notPast(): Check {
    return [compareDates(this.day()), 'Expected closure date cannot be past date.'];
  }

  /** The step that saves the date. Unlike a step that moves the lead, it accepts a day in the past. */
  saving(more?: Partial<InstallationStep>): Step<unknown> {
    const step = { LAST_UPDATE_ACTIVITY: 'EXPECTED_CLOSURE_DATE_UPDATE', ...more };
    return {
      letsTypeOn: true,
      send: () => this.updateLead(step, ['stage']),
      toast: 'Data Saved Successfully.',
    };
  }

  updateLead(step: InstallationStep, restsOn?: RestsOn) {
    return this.detail.step(
      (lead, typed) =>
        installationUpdate(lead, this.user.USERNAME(), {
          ...CLOSURE.send(typed(this.draft)),
          OWNER_GROUP: 'DESIGNER',
          ...step,
        }),
      { restsOn },
    );
  }
}
