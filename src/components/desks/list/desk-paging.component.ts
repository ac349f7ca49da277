import { Component, input, output } from '@angular/core';
import { PagerComponent } from '../../leads/lead-list/pager.component';
import type { DeskPaging } from './desk-rows';

/** The paging bar of a desk's list, with its page size and page numbers. */
@Component({
  selector: 'app-desk-paging',
  imports: [PagerComponent],
  template: `
    @let desk = paging();
    @if (desk.pages) {
      <label class="muted">
        No. Of Entires Per Page
        <select #size (change)="desk.setPageSize?.(+size.value)">
          @for (choice of desk.pages; track choice) {
            <option [value]="choice" [selected]="choice === desk.noOfPage()">{{ choice }}</option>
          }
        </select>
      </label>
    } @else {
      <p class="muted">No. Of Entires Per Page {{ desk.noOfPage() }}</p>
    }
    @if (desk.total()) {
      <app-pager
        [page]="desk.page()"
        [totalItems]="desk.total()"
        [itemsPerPage]="desk.noOfPage()"
        (pageChosen)="desk.showPage($event); paged.emit()"
      />
    }
  `,
  styles: `
    :host {
      display: flex;
      flex: 1;
      flex-wrap: wrap;
      gap: var(--space-1) var(--space-5);
    }

    label,
    p {
      display: flex;
      align-items: center;
      gap: var(--space-3);
    }

    select {
      width: 84px;
    }

    app-pager {
      flex: 1 1 280px;
    }
  `,
})
export class DeskPagingComponent {
  readonly paging = input.required<DeskPaging>();
  readonly paged = output();
}
