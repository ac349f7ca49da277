import { Component, computed, input } from '@angular/core';
import { type NamedValue, ValueListComponent } from '@components/ui/cards/value-list.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import type { CarpenterRecord } from '@services/records/carpenters/carpenter';
import { backEndDate } from '@services/values/dates';
import type { TypeDoc } from './carpenter-draft';

/** One tab of a stored carpenter, who can't be changed here. */
@Component({
  selector: 'app-stored-carpenter',
  imports: [EmptyStateComponent, ValueListComponent],
  styles: ':host { display: contents; }',
  template: `
    @if (typeDoc() === 'CarpenterDetail') {
      <app-value-list [values]="facts()" />
    } @else if (helpers().length) {
      <div class="card-grid">
        @for (helper of helpers(); track $index) {
          <app-value-list [values]="helper"><h2>Helper Details</h2></app-value-list>
        }
      </div>
    } @else {
      <app-empty-state icon="user" text="No Helper Assigned" />
    }
  `,
})
export class CarpenterViewComponent {
  readonly carpenter = input.required<CarpenterRecord | undefined>();
  readonly typeDoc = input.required<TypeDoc>();

  protected readonly helpers = computed(() =>
    (this.carpenter()?.HELPER_ASSIGNED ?? [])
      .filter(({ HELPER_NAME }) => HELPER_NAME)
      .map((helper) => Object.entries({ Name: helper.HELPER_NAME, 'Phone Number': helper.HELPER_MOBILE })),
  );
  protected readonly facts = computed(() => {
    const carpenter = this.carpenter();
    return Object.entries({
      Name: carpenter?.CARPENTER_NAME,
      'Phone Number': carpenter?.CARPENTER_MOBILE,
      Address: carpenter?.CARPENTER_ADDRESS,
      'Email ID': carpenter?.CARPENTER_EMAIL,
      'Working Since (Joining Date)': backEndDate(carpenter?.CARPENTER_JOINING_DATE),
      'Type of Carpenter': carpenter?.CARPENTER_TYPE,
    }).map(([label, value]): NamedValue => [label, value || '-']);
  });
}
