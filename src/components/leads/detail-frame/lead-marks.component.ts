import { Component, input } from '@angular/core';
import { BRAND } from '@services/records/design/design-project';
import type { LeadInfo } from '@services/records/leads/lead';

/** The fast-track mark on detail screens from the booking on: `<app-fast-track marker>` in the frame. */
@Component({
  selector: 'app-fast-track',
  template: `
    @if (lead()?.IS_QUENTA) {
      <span class="badge counter" title="Fast-track lead">QUENTA</span>
    }
  `,
  styles: ':host { display: contents; }',
})
export class FastTrackComponent {
  readonly lead = input.required<LeadInfo | undefined>();
}

/** Shows the unit type of a lead that comes from the brand, and nothing for any other lead. */
@Component({
  selector: 'app-unit-type',
  template: `
    @if (lead().SOURCE_OF_LEAD === brand) {
      <p>
        <span class="muted">Zorez Unit Type : </span
        ><strong>{{ lead().ZOREZ_UNIT_TYPE || 'Not Applicable' }}</strong>
      </p>
    }
  `,
  styles: ':host { display: contents; }',
})
export class UnitTypeComponent {
  readonly lead = input.required<LeadInfo>();

  protected readonly brand = BRAND;
}
