import { Component, computed, inject, input } from '@angular/core';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Navigation } from '@services/navigation/navigation';
import { shownDay } from '@services/values/dates';
import { isAbsent } from '@services/values/held';
import { StepRowComponent } from '../../leads/detail-frame/step-row.component';

/** The "To Do" row that opens the order. It is done once both numbers and both ready dates are there. */
@Component({
  selector: 'app-order-row',
  imports: [StepRowComponent],
  template: `
    <button appStepRow="Order Detail" [done]="isComplete()" (click)="openOrder()">
      @if (expectedReadyDate(); as day) {
        <span class="muted"
          >Expected Ready Date: <time>{{ day }}</time></span
        >
      }
    </button>
  `,
  styles: `
    :host {
      display: grid;
    }

    time {
      white-space: nowrap;
    }
  `,
})
export class OrderRowComponent {
  readonly site = input.required<SiteRecord>();

  private readonly navigation = inject(Navigation);

  protected readonly expectedReadyDate = computed(() => shownDay(this.site().EXPECTED_READY_DATE));
  protected readonly isComplete = computed(() => {
    const { SO_NUMBER, PO_NUMBER, ACTUAL_READY_DATE } = this.site();
    return ![SO_NUMBER, PO_NUMBER, ACTUAL_READY_DATE, this.expectedReadyDate()].some(isAbsent);
  });

  protected openOrder(): void {
    void this.navigation.push('OrderdetailPage', { param1: this.site() });
  }
}
