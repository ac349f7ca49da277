import { Component, input } from '@angular/core';
import { IconComponent } from '@components/ui/icon/icon.component';
import type { Retriable } from '@services/requests/lookup';

/** A line in a step's row, for a step with several states. Each line shows one of them. */
@Component({
  selector: 'app-status-line',
  imports: [IconComponent],
  template: `
    <span class="muted">{{ label() }}</span>
    @switch (lookup().state()) {
      @case ('answered') {
        @if (done()) {
          <span class="badge"><app-icon name="done" />{{ done() }}</span>
        } @else {
          <span class="badge counter">{{ pending() }}</span>
        }
      }
      @case ('failed') {
        <span class="badge overdue">Not loaded</span>
      }
      @default {
        <span class="muted">Checking…</span>
      }
    }
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      justify-content: space-between;
      gap: 0 var(--space-1);
      margin-top: var(--space-2);
    }
  `,
})
export class StatusLineComponent {
  readonly label = input.required<string>();
  /** The text of the badge when this is done. Empty while it is pending. */
  readonly done = input.required<string>();
  readonly pending = input('Pending');
  /** The read from which the state is known. */
  readonly lookup = input.required<Retriable>();
}
