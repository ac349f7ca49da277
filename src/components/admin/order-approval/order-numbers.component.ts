import { Component, computed, input } from '@angular/core';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { textOf } from '@services/values/held';
import { FormPageComponent } from '../../ui/form/form-page.component';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';

/** A whole screen that lists all numbers of one kind that an order has. */
@Component({
  selector: 'app-order-numbers',
  imports: [EmptyStateComponent, FormPageComponent],
  styles: ':host { display: contents; }',
  template: `
    <app-form-page class="short" [heading]="heading()" [subheading]="site().CUSTOMER_NAME">
      @for (number of OrderNos(); track $index) {
        <article class="card">
          <p>
            {{ heading() }}: <b>{{ number }}</b>
          </p>
        </article>
      } @empty {
        <app-empty-state text="No Data to show" />
      }
    </app-form-page>
  `,
})
export class OrderNumbersComponent {
  readonly heading = input.required<string>();
  readonly site = input.required<SiteRecord>();
  /** The site's member that holds the numbers, joined by "|". */
  readonly member = input.required<'PO_NUMBER' | 'SO_NUMBER'>();

  protected readonly OrderNos = computed(() => {
    const numbers = textOf(this.site()[this.member()]);
    return numbers ? numbers.split('|') : [];
  });
}
