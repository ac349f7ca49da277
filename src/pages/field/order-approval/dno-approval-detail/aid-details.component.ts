import { Component, computed, inject, input, linkedSignal, output } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { FieldComponent } from '@components/ui/form/field.component';
import { submitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import type { LeadInfo } from '@services/records/leads/lead';
import { Leads } from '@services/records/leads/leads';
import { describeUpdateFailure } from '@services/requests/replies';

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
            <input autocomplete="off" [formField]="aidArchtName" />
          </app-field>
          <app-field label="AID TESSRAPRO ID">
            <input autocomplete="off" [formField]="aidTessraProID" />
          </app-field>
        </div>
        <div class="button-row"><button type="submit" class="button">Update AID Details</button></div>
      </form>
    } @else {
      <p><span class="muted">AID ARCHITECT NAME: </span>{{ storedName() }}</p>
      <p><span class="muted">AID TESSRAPRO ID: </span>{{ storedId() }}</p>
    }
  `,
})
export class AidDetailsComponent {
  readonly lead = input.required<LeadInfo>();
  readonly editable = input.required<boolean>();
  readonly updated = output();

  private readonly leads = inject(Leads);
  private readonly toasts = inject(Toasts);
  private readonly submit = submitter();

  protected readonly storedName = computed(() => String(this.lead().AID_ARCHITECT_NAME ?? ''));
  protected readonly storedId = computed(() => String(this.lead().AID_TESSRAPRO_ID ?? ''));
  protected readonly aidArchtName = form(linkedSignal(this.storedName));
  protected readonly aidTessraProID = form(linkedSignal(this.storedId));

  protected updateAIDDetails(): void {
    const details = {
      AID_ARCHITECT_NAME: this.aidArchtName().value(),
      AID_TESSRAPRO_ID: this.aidTessraProID().value(),
    };
    const refused = 'Failed to update AID details.Please try again later.';
    void this.submit({
      loaderText: 'Updating AID details...',
      send: () => this.leads.updateDetails(this.lead().SITE_ID, 'UPDATE_AID_DETAILS', details),
      failed: (failure) =>
        this.toasts.showToast(describeUpdateFailure(failure, refused, 'updating AID details')),
      toast: 'AID Details Updated Successfully.',
      done: () => this.updated.emit(),
    });
  }
}
