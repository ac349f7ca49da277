import { Component, inject, input } from '@angular/core';
import {
  InstructionFormComponent,
  type InstructionFormSettings,
} from '@components/dispatch/instruction-form.component';
import { Dispatches } from '@services/records/dispatch/dispatches';

/** The form for the first dispatch instruction, a record of its own. It is optional, and notifies nobody. */
@Component({
  selector: 'page-dispatch-instruction-one',
  imports: [InstructionFormComponent],
  template: '<app-instruction-form [leadId]="leadId()" [dealerCode]="dealerCode()" [settings]="settings" />',
})
export class DispatchInstructionOnePage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  private readonly dispatches = inject(Dispatches);

  protected readonly settings: InstructionFormSettings = {
    heading: 'Dispatch Instruction 1',
    confirm:
      'Are you sure to submit the dispatch instruction one details? Once the form is submitted, it cannot be changed later.',
    success: 'Dispatch Instruction One Data Captured Successfully.',
    send: (lead, instruction) => this.dispatches.addInstructionOne(lead, instruction),
  };
}
