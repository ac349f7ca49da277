import { Component, computed, input } from '@angular/core';

export type NamedValue = readonly [label: string, value: string | null | undefined];

/** A card of labels and their values, to be read only. What stands for a missing value is the caller's rule. */
@Component({
  selector: 'app-value-list',
  host: { class: 'card' },
  template: `
    <ng-content />
    @if (isBlank()) {
      <p class="muted">Nothing has been recorded yet.</p>
    }
    <dl class="facts">
      @for (row of values(); track row[0]) {
        <div [class.wide]="(row[1]?.length ?? 0) > longValue">
          <dt>{{ row[0] }}</dt>
          <dd>{{ row[1] }}</dd>
        </div>
      }
    </dl>
  `,
})
export class ValueListComponent {
  readonly values = input.required<readonly NamedValue[]>();

  protected readonly isBlank = computed(() => this.values().every(([, value]) => !value));
  /** More characters than two lines of a phone's column hold. */
  protected readonly longValue = 32;
}
