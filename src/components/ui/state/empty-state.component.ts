import { Component, input } from '@angular/core';
import { says } from '@services/feedback/spoken';
import { IconComponent } from '../icon/icon.component';
import type { IconName } from '../icon/icons';

/** Stands where there is nothing to show. Its content, such as a button to try again, goes below the text. */
@Component({
  selector: 'app-empty-state',
  imports: [IconComponent],
  template: `
    <span><app-icon [name]="icon()" /></span>
    <p>{{ text() }}</p>
    <ng-content />
  `,
  styles: `
    :host {
      display: grid;
      align-content: center;
      justify-items: center;
      gap: var(--space-3);
      padding: 48px var(--space-4);
      color: var(--text-muted);
      text-align: center;
    }

    span {
      --size: 32px;
      padding: var(--space-4);
      border-radius: 50%;
      background: var(--accent-soft);
      color: var(--accent);
    }

    p {
      font-size: var(--text-large);
    }
  `,
})
export class EmptyStateComponent {
  readonly text = input('No Data Found');
  readonly icon = input<IconName>('empty');

  constructor() {
    says(this.text);
  }
}
