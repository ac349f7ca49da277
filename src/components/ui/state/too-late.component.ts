import { Component, computed, input } from '@angular/core';
import type { ShownEntry } from '../form/shown-entries';

/** Says why entries can't be saved or sent any more, and shows them, so that the user can copy them. */
@Component({
  selector: 'app-too-late',
  host: { class: 'notice' },
  template: `
    <p><ng-content /></p>
    @if (typed().length) {
      <dl>
        @for (entry of typed(); track $index) {
          <dt>{{ entry.label }}, as you had entered it</dt>
          <dd>{{ entry.text }}</dd>
        }
      </dl>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    dt {
      margin-top: var(--space-3);
    }

    dd {
      white-space: pre-wrap;
      user-select: text;
    }
  `,
})
export class TooLateComponent {
  readonly entries = input.required<readonly ShownEntry[]>();

  protected readonly typed = computed(() => this.entries().filter(({ text }) => text.trim()));
}
