import { Component, input } from '@angular/core';
import { IconComponent } from '@components/ui/icon/icon.component';

/** A stage of the task history, which its heading opens and closes. */
@Component({
  selector: 'app-history-section',
  imports: [IconComponent],
  template: `
    <details class="card">
      <summary>
        <h2>{{ heading() }}</h2>
        <app-icon name="expand" />
      </summary>
      <div class="stack"><ng-content /></div>
    </details>
  `,
  styles: `
    .stack {
      padding-block: var(--space-3);
      border-top: 1px solid var(--line);
    }
  `,
})
export class HistorySectionComponent {
  readonly heading = input.required<string>();
}
