import { Component, input } from '@angular/core';
import { FormField } from '@angular/forms/signals';
import type { LeadInfo } from '@services/records/leads/lead';
import { today } from '@services/values/dates';
import { UnitTypeComponent } from '../leads/detail-frame/lead-marks.component';
import { FactComponent } from '../ui/cards/fact.component';
import { DateFieldComponent } from '../ui/form/date-field.component';
import { FieldComponent } from '../ui/form/field.component';
import type { ClosureDate } from './closure-date';

/**
 * The first card on the detail screens from the dispatch stage on, with the closure date, unit type and
 * finish. Its content stands beside the heading.
 */
@Component({
  selector: 'app-closure-date',
  imports: [DateFieldComponent, FactComponent, FieldComponent, FormField, UnitTypeComponent],
  host: { class: 'card' },
  template: `
    @if (heading()) {
      <div class="heading-row">
        <h2>{{ heading() }}</h2>
        <ng-content />
      </div>
    }
    @if (date(); as date) {
      <div class="fields">
        <app-field label="Expected Closure Date" [mandatory]="true">
          <app-date-field [earliest]="minDate" [formField]="date.field" />
        </app-field>
      </div>
    }
    <app-unit-type [lead]="lead()" />
    <p appFact="Finish Type : " [value]="lead().FINISH_TYPE"></p>
  `,
})
export class ClosureDateComponent {
  readonly heading = input<string>();
  readonly date = input.required<ClosureDate | undefined>();
  readonly lead = input.required<LeadInfo>();

  protected readonly minDate = today;
}
