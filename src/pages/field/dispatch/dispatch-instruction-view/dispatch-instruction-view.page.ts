import { Component, computed, inject, input } from '@angular/core';
import { instructionValues } from '@components/dispatch/view-values';
import { ValueListComponent } from '@components/ui/cards/value-list.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import type { DispatchInstruction } from '@services/records/dispatch/dispatch-instruction';
import { textOf } from '@services/values/held';
import { OpenView } from '@services/views/open-view';

/** Shows one of a lead's two dispatch instructions, as the previous screen has read it. */
@Component({
  selector: 'page-dispatch-instruction-view',
  imports: [FormPageComponent, ValueListComponent],
  template: `
    <app-form-page class="short" heading="Dispatch Instruction" [subheading]="customer">
      @if (!DI_data()?.ADDRESS) {
        <p class="notice">No dispatch instruction has been given yet.</p>
      }
      @if (DI_data()) {
        <app-value-list [values]="values()" />
      }
    </app-form-page>
  `,
})
export class DispatchInstructionViewPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();
  readonly DI_data = input<Partial<DispatchInstruction>>();

  protected readonly customer = textOf(inject(OpenView).site()?.CUSTOMER_NAME);
  protected readonly values = computed(() => instructionValues(this.DI_data()));
}
