import { Component, input } from '@angular/core';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import type { SiteSelection } from './site-selection';

/** The sort and search icons in the header of a list. */
@Component({
  selector: 'app-list-tools',
  imports: [IconButtonComponent],
  styles: `
    :host {
      display: flex;
      margin-right: calc(-1 * var(--space-2));
    }

    [aria-expanded='true'] {
      background: var(--accent-soft);
      color: var(--accent);
    }
  `,
  template: `
    <button appIconButton="sort" label="Sort" (click)="list().showFilterPopup()"></button>
    <button
      appIconButton="search"
      label="Search bar"
      [attr.aria-expanded]="list().showSearchBarFlag()"
      (click)="list().showSearchBar()"
    ></button>
  `,
})
export class ListToolsComponent {
  readonly list =
    input.required<Pick<SiteSelection, 'showFilterPopup' | 'showSearchBar' | 'showSearchBarFlag'>>();
}
