import { Component, inject, input, signal } from '@angular/core';
import { DcFormComponent, type DcFormSettings } from '@components/design/dc-form.component';
import { DcStates } from '@components/design/dc-state';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { Leads } from '@services/records/leads/leads';

/** Hands a lead's design to the design centre, which holds the lead until it answers. */
@Component({
  selector: 'page-dc-validation',
  imports: [ChoiceComponent, DcFormComponent, FieldComponent],
  template: `
    <app-dc-form
      #dcForm
      [leadId]="leadId()"
      [dealerCode]="dealerCode()"
      [settings]="settings"
      [needs]="{ 'type of submission': selectedSubmission(), remarks: enteredRemarks().trim() }"
    >
      <app-field class="wide" label="Type Of Submission" [mandatory]="true">
        <app-choice
          [options]="typeOfSubmissionList"
          [disabled]="dcForm.isReadOnly()"
          [(value)]="selectedSubmission"
        />
      </app-field>
      <app-field class="wide" label="Remarks" [mandatory]="true">
        <textarea
          #remarks
          rows="4"
          placeholder="Enter Remarks"
          [value]="enteredRemarks()"
          [disabled]="dcForm.isReadOnly()"
          (input)="enteredRemarks.set(remarks.value)"
        ></textarea>
      </app-field>
    </app-dc-form>
  `,
})
export class DcValidationPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  private readonly leads = inject(Leads);
  private readonly dcStates = inject(DcStates);

  protected readonly typeOfSubmissionList = ['Normal Order', 'ETO Order'];
  protected readonly selectedSubmission = signal('');
  protected readonly enteredRemarks = signal('');
  protected readonly settings: DcFormSettings = {
    heading: 'Validation By DC',
    button: 'Submit To DC',
    success: 'You have submitted to DC.',
    marksDate: true,
    send: (lead, kitchenReadyDate) =>
      this.leads.handOver(
        lead,
        {
          activity: 'DC_VALIDATION',
          kitchenReadyDate,
          submissionType: this.selectedSubmission(),
          remarks: this.enteredRemarks(),
        },
        this.dcStates.barring('DcValidationPage'),
      ),
  };
}
