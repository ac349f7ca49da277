import { Component, input } from '@angular/core';
import { textOf } from '@services/values/held';
import { FactComponent } from '../../ui/cards/fact.component';
import type { CardLine } from './visit-lines';

/** The card of a planned visit, or of a site to visit. Its content follows the lines. */
@Component({
  selector: 'app-visit-card',
  imports: [FactComponent],
  host: { class: 'card', role: 'article' },
  template: `
    <div class="heading-row">
      <h3>{{ textOf(row().CUSTOMER_NAME) || 'N/A' }}</h3>
      <span class="muted">SiteId: {{ row().SITE_ID }}</span>
    </div>
    @for (line of lines(); track $index) {
      <p [appFact]="line[0] + ': '" [value]="line[1](row())"></p>
    }
    <ng-content />
  `,
  styles: `
    :host {
      position: relative;
      gap: var(--space-1);
      padding-block: var(--space-3);
      overflow-wrap: anywhere;
    }

    h3 {
      font-size: var(--text-large);
    }
  `,
})
export class VisitCardComponent<Row extends { CUSTOMER_NAME?: string | null; SITE_ID: string | number }> {
  readonly row = input.required<Row>();
  readonly lines = input.required<readonly CardLine<Row>[]>();

  protected readonly textOf = textOf;
}
