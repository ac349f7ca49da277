import { Component, inject, input } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { Draft } from '@components/leads/draft';
import { FieldComponent } from '@components/ui/form/field.component';
import { submitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import type { LeadInfo } from '@services/records/leads/lead';
import { leadForm } from '@services/records/leads/lead-form';
import { Leads } from '@services/records/leads/leads';
import { describeUpdateFailure } from '@services/requests/replies';

const AID_DETAILS = leadForm({ aidArchtName: 'AID_ARCHITECT_NAME', aidTessraProID: 'AID_TESSRAPRO_ID' });

/** The architect who referred the lead. */
@Component({
  selector: 'app-aid-details',
  imports: [FieldComponent, FormField],
  host: { class: 'card', role: 'region', 'aria-label': 'AID Details' },
  template: `
    <h2>AID Details</h2>
    @if (editable()) {
      <form class="screen-form" novalidate (submit)="$event.preventDefault(); updateAIDDetails()">
        <div class="fields">
          <app-field label="AID ARCHITECT NAME">
            <input autocomplete="off" [formField]="form.aidArchtName" />
          </app-field>
          <app-field label="AID TESSRAPRO ID">
            <input autocomplete="off" [formField]="form.aidTessraProID" />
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

  private readonly leads = inject(Leads);
  private readonly toasts = inject(Toasts);
  private readonly submit = submitter();

  private readonly details = new Draft(AID_DETAILS, this.lead);

  protected readonly form = form(this.details.entries);

  constructor() {
    askBeforeLeaving(() => this.editable() && this.details.hasChanged(), {
      name: 'the AID details',
      discard: () => this.details.discard(),
    });
  }

  protected updateAIDDetails(): void {
    const refused = 'Failed to update AID details.Please try again later.';
    void this.submit({
      loaderText: 'Updating AID details...',
      send: () =>
        this.leads.updateDetails(this.lead(), 'UPDATE_AID_DETAILS', (lead) =>
          AID_DETAILS.send(this.details.mergedWith(lead)),
        ),
      failed: (failure) =>
        this.toasts.showToast(describeUpdateFailure(failure, refused, 'updating AID details')),
      toast: 'AID Details Updated Successfully.',
    });
  }
}
