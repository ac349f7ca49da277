import { Component, input, model } from '@angular/core';
import { lastDayOfYear } from '@services/values/dates';
import { DateFieldComponent } from '../../../ui/form/date-field.component';
import { FieldComponent } from '../../../ui/form/field.component';

/** A marked day of the visit and carpenter forms: from a 31 December some years back to that three years ahead. */
@Component({
  selector: 'app-day-field',
  imports: [DateFieldComponent, FieldComponent],
  template: `
    <app-field [label]="label()" [mandatory]="true">
      <app-date-field
        format="slashes"
        [placeholder]="placeholder()"
        [earliest]="minDate"
        [latest]="maxDate"
        [(value)]="value"
      />
    </app-field>
  `,
})
export class DayFieldComponent {
  readonly label = input.required<string>();
  readonly value = model('');
  readonly placeholder = input('DD/MM/YYYY');
  readonly yearsBack = input(3);

  protected readonly minDate = () => lastDayOfYear(-this.yearsBack());
  protected readonly maxDate = () => lastDayOfYear(3);
}
