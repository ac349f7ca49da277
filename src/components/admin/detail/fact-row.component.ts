import { Component, input } from '@angular/core';

/** A "To Do" row that takes no tap as a whole. Its content, such as a badge or a link, goes to the right end. */
@Component({
  selector: 'app-fact-row',
  host: { class: 'card' },
  template: `
    <span class="texts">
      <span class="name">{{ label() }}</span>
      @if (value()) {
        <span class="muted">{{ value() }}</span>
      }
    </span>
    <ng-content />
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: var(--space-2);
    }

    .texts {
      display: grid;
      flex: 1;
      overflow-wrap: anywhere;
      white-space: pre-line;
    }

    .name {
      font-size: var(--text-large);
      font-weight: 600;
    }
  `,
})
export class FactRowComponent {
  readonly label = input.required<string>();
  /** Line feeds break it. */
  readonly value = input<string | null>();
}
