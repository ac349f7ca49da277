import { Component, computed, input } from '@angular/core';

export type NamedValue = readonly [label: string, value: string | null | undefined];

/** Shows values with their labels in a card. The caller decides what stands in place of a missing value. */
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
  /** A value with more characters needs more than two lines in a phone's column, so it gets both columns. */
  protected readonly longValue = 32;
}
