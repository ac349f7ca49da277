import { Component, inject, input } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import type { LeadDetail } from '@components/leads/detail-frame/lead-detail';
import { FieldComponent } from '@components/ui/form/field.component';
import { Toasts } from '@services/feedback/toasts';
import type { LeadInfo } from '@services/records/leads/lead';
import { leadForm } from '@services/records/leads/lead-form';
import { Leads } from '@services/records/leads/leads';
import { describeUpdateFailure } from '@services/requests/replies';
import { submitter } from '@services/writes/submitter';

const AID_DETAILS = leadForm({ aidArchtName: 'AID_ARCHITECT_NAME', aidTessraProID: 'AID_TESSRAPRO_ID' });

/** What an approver enters about the architect. Create it in the screen's class. */
export class AidDetails {
  private readonly leads = inject(Leads);
  private readonly toasts = inject(Toasts);
  private readonly submit = submitter();
  private readonly draft;

  readonly form;

  constructor(detail: LeadDetail) {
    this.draft = detail.draft(AID_DETAILS, 'the AID details');
    this.form = form(this.draft.entries);
  }

  update(seen: LeadInfo): void {
    const refused = 'Failed to update AID details.Please try again later.';
    void this.submit({
      loaderText: 'Updating AID details...',
      send: () =>
        this.leads.updateDetails(seen, 'UPDATE_AID_DETAILS', (lead) =>
          AID_DETAILS.send(this.draft.mergedWith(lead)),
        ),
      failed: (failure) =>
        this.toasts.showToast(describeUpdateFailure(failure, refused, 'updating AID details')),
      toast: 'AID Details Updated Successfully.',
    });
  }
}

/** The architect who referred the lead. */
@Component({
  selector: 'app-aid-details',
  imports: [FieldComponent, FormField],
  host: { class: 'card', role: 'region', 'aria-label': 'AID Details' },
  template: `
    <h2>AID Details</h2>
    @if (editable()) {
      <form novalidate (submit)="$event.preventDefault(); details().update(lead())">
        <div class="fields">
          <app-field label="AID ARCHITECT NAME">
            <input autocomplete="off" [formField]="details().form.aidArchtName" />
          </app-field>
          <app-field label="AID TESSRAPRO ID">
            <input autocomplete="off" [formField]="details().form.aidTessraProID" />
          </app-field>
        </div>
        <div class="button-row"><button type="submit" class="button">Update AID Details</button></div>
      </form>
    } @else {
      <p><span class="muted">AID ARCHITECT NAME: </span>{{ lead().AID_ARCHITECT_NAME }}</p>
      <p><span class="muted">AID TESSRAPRO ID: </span>{{ lead().AID_TESSRAPRO_ID }}</p>
    }
  `,
})
export class AidDetailsComponent {
  readonly lead = input.required<LeadInfo>();
  readonly editable = input.required<boolean>();
  readonly details = input.required<AidDetails>();
}
