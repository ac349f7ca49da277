import { Component, input } from '@angular/core';

/** A "To Do" row that isn't a button. Its content, such as a badge or a link, stands at the right end. */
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
  styleUrl: '../../leads/detail-frame/to-do-row.css',
})
export class FactRowComponent {
  readonly label = input.required<string>();
  /** Each line feed starts a new line. */
  readonly value = input<string | null>();
}
