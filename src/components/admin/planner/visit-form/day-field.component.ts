import { Component, input, model } from '@angular/core';
import { lastDayOfYear } from '@services/values/dates';
import { DateFieldComponent } from '../../../ui/form/date-field.component';
import { FieldComponent } from '../../../ui/form/field.component';

/**
 * A mandatory day in the forms for visits and carpenters. It can lie between 31 December `yearsBack` years
 * ago and 31 December in three years.
 */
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
