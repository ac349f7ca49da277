import { Component, input, output } from '@angular/core';
import { ArrowKeysDirective } from '../arrow-keys.directive';

export interface Tab<Value> {
  value: Value;
  label: string;
  disabled?: boolean;
}

/** A row of tabs. It reports every tap; the host decides what is selected. */
@Component({
  selector: 'app-tab-bar',
  styleUrl: './tab-bar.component.css',
  hostDirectives: [ArrowKeysDirective],
  host: { role: 'tablist' },
  template: `
    @for (tab of tabs(); track tab.value) {
      <button
        type="button"
        role="tab"
        [attr.aria-selected]="tab.value === selected()"
        [disabled]="tab.disabled"
        (click)="tapped.emit(tab.value)"
      >
        {{ tab.label }}
      </button>
    }
  `,
})
export class TabBarComponent<Value> {
  readonly tabs = input.required<readonly Tab<Value>[]>();
  readonly selected = input.required<Value>();
  readonly tapped = output<Value>();
}
