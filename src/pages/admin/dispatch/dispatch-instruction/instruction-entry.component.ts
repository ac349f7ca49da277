import { Component, model } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { DigitsOnlyDirective } from '@components/ui/form/digits-only.directive';
import { FieldComponent } from '@components/ui/form/field.component';
import type { Instruction } from './entries';

/** The fields in which a supervisor enters where and how the order is to be delivered. */
@Component({
  selector: 'app-instruction-entry',
  imports: [DigitsOnlyDirective, ChoiceComponent, FieldComponent, FormField],
  template: `
    <section class="card">
      <h2 class="required">Address Details</h2>
      <div class="fields">
        <app-field label="Floor Number" data-refusal="floor number" [mandatory]="true">
          <input
            inputmode="numeric"
            autocomplete="off"
            placeholder="Mention Floor Number"
            [formField]="form.floorNumber"
          />
        </app-field>
        @for (text of addressTexts; track text) {
          <app-field [label]="text.label" [mandatory]="text.name !== 'newaddressLine2'">
            <input autocomplete="off" [placeholder]="text.label" [formField]="form[text.name]" />
          </app-field>
        }
        <app-field label="Pincode" data-refusal="pincode" [mandatory]="true">
          <input appDigitsOnly autocomplete="off" placeholder="Pincode" [formField]="form.pincode" />
        </app-field>
      </div>
    </section>

    <section class="card">
      <div class="fields">
        <app-field label="Mode of dispatch" [mandatory]="true">
          <app-choice [options]="['Courier', 'Private Vehicle']" [formField]="form.modeOfDispatch" />
        </app-field>
        <app-field label="Lift Availability" [mandatory]="true">
          <app-choice [options]="['Yes', 'No']" [formField]="form.liftAvailability" />
        </app-field>
        <app-field label="Alternate Mobile Number" data-refusal="mobile number" [mandatory]="true">
          <input
            appDigitsOnly="phone"
            autocomplete="off"
            placeholder="Alternate Mobile Number"
            [formField]="form.altmobile"
          />
        </app-field>
        <app-field class="wide" label="Remarks" [mandatory]="true">
          <textarea placeholder="Remarks" [formField]="form.remarks"></textarea>
        </app-field>
      </div>
    </section>
  `,
  styles: ':host { display: contents; }',
})
export class InstructionEntryComponent {
  readonly instruction = model.required<Instruction>();

  protected readonly addressTexts = [
    { name: 'newaddressLine1', label: 'Address Line 1' },
    { name: 'newaddressLine2', label: 'Address Line 2' },
    { name: 'landmark', label: 'Near By Landmark' },
    { name: 'city', label: 'City' },
    { name: 'state', label: 'State' },
  ] as const;
  protected readonly form = form(this.instruction);
}
