import { Component, computed, input } from '@angular/core';
import { FactComponent } from '@components/ui/cards/fact.component';
import type { NamedValue } from '@components/ui/cards/value-list.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import type { Retriable } from '@services/requests/lookup';
import { isAbsent } from '@services/values/held';

/** A heading over a few lines. Its content follows them, once the read that it `needs` has answered. */
@Component({
  selector: 'app-history-block',
  imports: [FactComponent, LoadFailedComponent],
  template: `
    @if (heading()) {
      <h3>{{ heading() }}</h3>
    }
    @for (line of lines(); track $index) {
      <p>{{ line }}</p>
    }
    @for (fact of facts(); track fact[0]) {
      <p [appFact]="fact[0]" [value]="fact[1]"></p>
    }
    @switch (needs()?.state()) {
      @case ('loading') {
        <p>Loading…</p>
      }
      @case ('failed') {
        <app-load-failed text="This could not be loaded." [inline]="true" (retry)="needs()?.retry()" />
      }
      @default {
        @if (isBlank()) {
          <p>Not recorded yet.</p>
        }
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
  /** Lines of a label and its value. When all values are missing, the block says so. */
  readonly facts = input<readonly NamedValue[]>([]);
  readonly needs = input<Retriable>();

  protected readonly isBlank = computed(
    () => this.facts().length > 0 && this.facts().every(([, value]) => isAbsent(value)),
  );
}
