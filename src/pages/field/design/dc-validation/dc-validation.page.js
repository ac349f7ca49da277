import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input, signal } from '@angular/core';
import { DcFormComponent } from '@components/design/dc-form.component';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { Workflows } from '@services/records/leads/workflows';
/** Hands a lead's design to the design centre, which holds the lead until it answers. */
let DcValidationPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-dc-validation',
            imports: [ChoiceComponent, DcFormComponent, FieldComponent],
            template: `
    <app-dc-form
      #dcForm
      [leadId]="leadId()"
      [dealerCode]="dealerCode()"
      [settings]="settings"
      [isComplete]="!!selectedSubmission() && !!enteredRemarks().trim()"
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
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DcValidationPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DcValidationPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        workflows = inject(Workflows);
        typeOfSubmissionList = ['Normal Order', 'ETO Order'];
        selectedSubmission = signal('');
        enteredRemarks = signal('');
        settings = {
            heading: 'Validation By DC',
            button: 'Submit To DC',
            success: 'You have submitted to DC.',
            marksDate: true,
            send: (lead, kitchenReadyDate) => this.workflows.handOver(lead, {
                activity: 'DC_VALIDATION',
                kitchenReadyDate,
                submissionType: this.selectedSubmission(),
                remarks: this.enteredRemarks(),
            }),
        };
    };
    return DcValidationPage = _classThis;
})();
export { DcValidationPage };
