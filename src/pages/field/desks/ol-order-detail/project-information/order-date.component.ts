import { Component, computed, input, model, output } from '@angular/core';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { backEndDate, today } from '@services/values/dates';

/** A past day of an order. The "Save" button shows while the day differs from the stored one. */
@Component({
  selector: 'app-order-date',
  imports: [DateFieldComponent, FieldComponent],
  template: `
    <app-field [label]="label()">
      <app-date-field #date format="short-month" [latest]="maxDate" [disabled]="disabled()" [(value)]="day" />
    </app-field>
    @if (!disabled() && !date.problem() && day() !== storedDay()) {
      <button type="button" class="button" [attr.aria-label]="'Save ' + label()" (click)="saved.emit(day())">
        Save
      </button>
    }
  `,
  styles: `
    :host {
      display: flex;
      align-items: end;
      gap: var(--space-2);
    }

    app-field {
      flex: 1;
      min-width: 0;
    }
  `,
})
export class OrderDateComponent {
  readonly label = input.required<string>();
  readonly stored = input<string>();
  readonly day = model.required<string>();
  readonly disabled = input(false);
  readonly saved = output<string>();

  protected readonly maxDate = today;
  protected readonly storedDay = computed(() => backEndDate(this.stored()));
}
