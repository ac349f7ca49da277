import {
  Component,
  computed,
  type ElementRef,
  input,
  linkedSignal,
  model,
  output,
  viewChild,
} from '@angular/core';
import type { FormValueControl } from '@angular/forms/signals';
import type { Options } from '@services/requests/master-data';
import { UnreadListComponent } from './unread-list.component';

export type Option = string | { value: string; label: string };

export function labelled(options: readonly Option[]): { value: string; label: string }[] {
  return options.map((option) => (typeof option === 'string' ? { value: option, label: option } : option));
}

/** A drop-down. A stored value stays chosen even if the options lack it, or are loaded later. */
@Component({
  selector: 'app-select',
  imports: [UnreadListComponent],
  template: `
    <select
      #select
      [class.muted]="!value()"
      [disabled]="disabled()"
      (change)="value.set(select.value)"
      (blur)="touch.emit()"
    >
      <option value="" disabled [selected]="!value()">{{ placeholder() }}</option>
      @for (option of offered(); track option.value) {
        <option [value]="option.value" [selected]="option.value === value()">{{ option.label }}</option>
      }
    </select>
    @if (list().retry && !disabled()) {
      <p appUnreadList [(list)]="list"></p>
    }
  `,
  styles: 'option:enabled { color: var(--text); }',
})
export class SelectComponent implements FormValueControl<string> {
  readonly value = model('');
  readonly options = input.required<readonly Option[] & Pick<Options, 'retry'>>();
  readonly placeholder = input('Select');
  readonly disabled = input(false);
  readonly touch = output();

  private readonly box = viewChild.required<ElementRef<HTMLSelectElement>>('select');

  protected readonly list = linkedSignal(this.options);
  protected readonly offered = computed(() => {
    const options = labelled(this.list());
    const value = this.value();
    return !value || options.some((option) => option.value === value)
      ? options
      : [...labelled([value]), ...options];
  });

  focus(options?: FocusOptions): void {
    this.box().nativeElement.focus(options);
  }
}
