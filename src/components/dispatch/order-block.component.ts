import { Component, computed, inject, input } from '@angular/core';
import { Navigation } from '@services/navigation/navigation';
import { type LeadInfo, leadParamsOf } from '@services/records/leads/lead';
import { StepRowComponent } from '../leads/detail-frame/step-row.component';
import { DayPipe } from '../ui/values/value-pipes';

/** Shows when the order should be ready, and whether all its details are known. A tap opens the details. */
@Component({
  selector: 'app-order-block',
  imports: [DayPipe, StepRowComponent],
  template: `
    <button
      appStepRow="Order Details"
      [required]="required()"
      [done]="showOrderLabel()"
      [status]="showOrderLabel() ? 'Available' : 'Awaited'"
      (click)="moveToOrderDetails()"
    >
      @if (lead().EXPECTED_READY_DATE; as day) {
        <span class="muted"
          >Expected Ready Date : <span class="day">{{ day | day }}</span></span
        >
      }
    </button>
  `,
  styles: `
    :host {
      display: grid;
    }

    .day {
      display: inline-block;
    }
  `,
})
export class OrderBlockComponent {
  readonly lead = input.required<LeadInfo>();
  readonly required = input(false);

  private readonly navigation = inject(Navigation);

  protected readonly showOrderLabel = computed(() => {
    const { SO_NUMBER, PO_NUMBER, ACTUAL_READY_DATE, EXPECTED_READY_DATE } = this.lead();
    return [SO_NUMBER, PO_NUMBER, ACTUAL_READY_DATE, EXPECTED_READY_DATE].every(Boolean);
  });

  protected moveToOrderDetails(): void {
    void this.navigation.push('OrderDetailsViewPage', leadParamsOf(this.lead()));
  }
}
