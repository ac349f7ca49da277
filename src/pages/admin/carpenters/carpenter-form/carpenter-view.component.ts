import { Component, computed, input } from '@angular/core';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import type { CarpenterRecord } from '@services/records/carpenters/carpenter';
import { backEndDate } from '@services/values/dates';
import type { TypeDoc } from './carpenter-draft';

/** One tab of a stored carpenter, to be read only. */
@Component({
  selector: 'app-stored-carpenter',
  imports: [EmptyStateComponent],
  styles: `
    :host {
      display: contents;
    }

    @media (width >= 768px) {
      .facts > .wide {
        grid-column: auto;
      }
    }
  `,
  template: `
    @if (typeDoc() === 'CarpenterDetail') {
      <section class="card">
        <dl class="facts">
          @for (fact of facts(); track fact[0]) {
            <div [class.wide]="fact[0] === 'Address' || fact[0] === 'Email ID'">
              <dt>{{ fact[0] }}</dt>
              <dd>{{ fact[1] || '-' }}</dd>
            </div>
          }
        </dl>
      </section>
    } @else if (helpers().length) {
      <div class="card-grid">
        @for (helper of helpers(); track $index) {
          <section class="card">
            <h2>Helper Details</h2>
            <dl class="pair">
              <div>
                <dt>Name</dt>
                <dd>{{ helper.HELPER_NAME }}</dd>
              </div>
              <div>
                <dt>Phone Number</dt>
                <dd>{{ helper.HELPER_MOBILE }}</dd>
              </div>
            </dl>
          </section>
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

  protected readonly helpers = computed(
    () => this.carpenter()?.HELPER_ASSIGNED.filter(({ HELPER_NAME }) => HELPER_NAME) ?? [],
  );
  protected readonly facts = computed(() => {
    const carpenter = this.carpenter();
    return [
      ['Name', carpenter?.CARPENTER_NAME],
      ['Phone Number', carpenter?.CARPENTER_MOBILE],
      ['Address', carpenter?.CARPENTER_ADDRESS],
      ['Email ID', carpenter?.CARPENTER_EMAIL],
      ['Working Since (Joining Date)', backEndDate(carpenter?.CARPENTER_JOINING_DATE)],
      ['Type of Carpenter', carpenter?.CARPENTER_TYPE],
    ];
  });
}
