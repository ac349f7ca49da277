import { Component, computed, input, model, output } from '@angular/core';
import type { FormValueControl } from '@angular/forms/signals';
import { labelled, type Option } from './select.component';

let nextGroup = 0;

/** Lets the user choose one of a few options. All of them are in sight, side by side or `stacked`. */
@Component({
  selector: 'app-choice',
  host: { role: 'radiogroup', '[class.stacked]': 'stacked()' },
  template: `
    @for (option of offered(); track option.value) {
      <label class="option">
        <input
          type="radio"
          [name]="group"
          [checked]="option.value === value()"
          [disabled]="disabled()"
          (change)="value.set(option.value); touch.emit()"
        />
        {{ option.label }}
      </label>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      column-gap: var(--space-5);
    }

    :host(.stacked) {
      flex-direction: column;
    }
  `,
})
export class ChoiceComponent implements FormValueControl<string> {
  readonly value = model('');
  readonly options = input.required<readonly Option[]>();
  readonly stacked = input(false);
  readonly disabled = input(false);
  readonly touch = output();

  protected readonly group = `choice-${nextGroup++}`;
  protected readonly offered = computed(() => labelled(this.options()));
}
