import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { submitter } from '@services/feedback/submitter';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import type { LeadInfo } from '@services/records/leads/lead';
import { Leads } from '@services/records/leads/leads';
import { ChoiceComponent } from '../ui/form/choice.component';
import { IconComponent } from '../ui/icon/icon.component';
import { NeedsDirective } from '../ui/form/needs.directive';

/** How an order is engineered. The choice has a request of its own: no update of the lead carries it. */
@Component({
  selector: 'app-eto-order-type',
  imports: [ChoiceComponent, IconComponent, NeedsDirective],
  host: { class: 'card', role: 'region', 'aria-label': 'ETO Order Type' },
  template: `
    <div class="heading-row">
      <h2>ETO Order Type</h2>
      @if (selectedEtoOrderType()) {
        @if (selectedEtoOrderType() === stored()) {
          <span class="badge"><app-icon name="done" />Saved</span>
        } @else {
          <span class="badge counter">Not saved</span>
        }
      }
    </div>
    <app-choice
      aria-label="ETO order types"
      [options]="etoOrderTyeOptions()"
      [disabled]="disabled()"
      [(value)]="selectedEtoOrderType"
    />
    @if (!disabled()) {
      <div class="button-row">
        <button
          type="button"
          class="button"
          [appNeeds]="{ 'the type': !needsChoice() || selectedEtoOrderType() }"
          (click)="submitEtoOrderType()"
        >
          {{ submitLabel() }}
        </button>
      </div>
    }
  `,
})
export class EtoOrderTypeComponent {
  readonly lead = input.required<LeadInfo>();
  readonly firstLabel = input('ETO ORDER FROM 2020');
  readonly submitLabel = input('Update ETO Order Type');
  /** Whether the button waits for a choice. */
  readonly needsChoice = input(true);
  readonly disabled = input(false);

  private readonly leads = inject(Leads);
  private readonly submit = submitter();

  protected readonly stored = computed(() => this.lead().ETO_ORDER_TYPE ?? '');
  protected readonly selectedEtoOrderType = linkedSignal(this.stored);
  protected readonly etoOrderTyeOptions = computed(() => [
    { label: this.firstLabel(), value: 'ETO_ORDER_FROM_2020' },
    { label: 'ETO ORDER AS PER DRAWING', value: 'ETO_ORDER_AS_PER_DRAWING' },
    'N/A',
  ]);

  constructor() {
    askBeforeLeaving(() => !this.disabled() && this.selectedEtoOrderType() !== this.stored(), {
      name: 'the ETO order type',
      discard: () => this.selectedEtoOrderType.set(this.stored()),
    });
  }

  protected submitEtoOrderType(): void {
    const ETO_ORDER_TYPE = this.selectedEtoOrderType();
    void this.submit({
      loaderText: 'Updating ETO Order type...',
      send: () => this.leads.updateDetails(this.lead(), 'UPDATE_ETO_ORDER_TYPE', () => ({ ETO_ORDER_TYPE })),
      failureText: 'Failed to update ETO order type.Please try again later.',
      toast: 'ETO order type Updated Successfully.',
    });
  }
}
