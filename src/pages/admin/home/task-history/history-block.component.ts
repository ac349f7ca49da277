import { Component, input } from '@angular/core';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import type { Retriable } from '@services/requests/lookup';

/** A heading over a few lines. Its content follows them, once the read that it `needs` has answered. */
@Component({
  selector: 'app-history-block',
  imports: [LoadFailedComponent],
  template: `
    @if (heading()) {
      <h3>{{ heading() }}</h3>
    }
    @for (line of lines(); track $index) {
      <p>{{ line }}</p>
    }
    @switch (needs()?.state()) {
      @case ('loading') {
        <p>Loading…</p>
      }
      @case ('failed') {
        <app-load-failed text="This could not be loaded." [inline]="true" (retry)="needs()?.retry()" />
      }
      @default {
        <ng-content />
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: 2px;
      overflow-wrap: anywhere;
    }

    p {
      color: var(--text-muted);
    }
  `,
})
export class HistoryBlockComponent {
  readonly heading = input<string>();
  readonly lines = input<readonly string[]>([]);
  readonly needs = input<Retriable>();
}
