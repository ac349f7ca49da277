import { Component, input, model, output } from '@angular/core';
import type { FormValueControl } from '@angular/forms/signals';
import { IconComponent } from '../icon/icon.component';

/** Looks like a drop-down, for a value that is chosen in a dialog. It stands inside an `<app-field>`. */
@Component({
  selector: 'app-pick-field',
  imports: [IconComponent],
  host: { class: 'with-button' },
  styles: `
    input {
      cursor: pointer;
    }

    .icon-button {
      --size: 16px;
      pointer-events: none;
    }
  `,
  template: `
    <input
      readonly
      aria-haspopup="dialog"
      [placeholder]="placeholder()"
      [value]="value()"
      (click)="opened.emit()"
      (keydown.enter)="$event.preventDefault(); opened.emit()"
      (keydown.space)="$event.preventDefault(); opened.emit()"
    />
    <span class="icon-button"><app-icon name="expand" /></span>
  `,
})
export class PickFieldComponent implements FormValueControl<string> {
  readonly value = model.required<string>();
  readonly placeholder = input('Select');
  readonly opened = output();
}
