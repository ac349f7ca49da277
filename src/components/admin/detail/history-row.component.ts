import { Component, input, output } from '@angular/core';
import type { Retriable } from '@services/requests/lookup';
import { FactRowComponent } from './fact-row.component';

/** The row that opens a site's task history, once that has been read. */
@Component({
  selector: 'app-history-row',
  imports: [FactRowComponent],
  template: `
    <app-fact-row [label]="label()">
      @switch (history().state()) {
        @case ('answered') {
          <button type="button" class="link" (click)="view.emit()">View</button>
        }
        @case ('failed') {
          <button type="button" class="link" (click)="history().retry()">Try again</button>
        }
        @default {
          <span class="muted">Checking…</span>
        }
      }
    </app-fact-row>
  `,
  styles: `
    .link {
      justify-content: end;
      min-width: var(--touch);
      margin-block: calc(-1 * var(--space-3));
    }
  `,
})
export class HistoryRowComponent {
  readonly label = input.required<string>();
  readonly history = input.required<Retriable>();
  readonly view = output();
}
