import { Component, input, output } from '@angular/core';
import { PagerComponent } from '../../lead-list/pager.component';
import type { DeskRows } from './desk-rows';

/** The page size and the page numbers of a desk. */
@Component({
  selector: 'app-desk-paging',
  imports: [PagerComponent],
  template: `
    @let desk = rows();
    <label class="muted">
      No. Of Entires Per Page
      <select #size (change)="desk.setPageSize(+size.value)">
        @for (choice of desk.pages; track choice) {
          <option [value]="choice" [selected]="choice === desk.noOfPage()">{{ choice }}</option>
        }
      </select>
    </label>
    <app-pager
      [page]="desk.page()"
      [totalItems]="desk.total()"
      [itemsPerPage]="desk.noOfPage()"
      (pageChosen)="desk.showPage($event); paged.emit()"
    />
  `,
  styles: `
    :host {
      display: flex;
      flex: 1;
      flex-wrap: wrap;
      gap: var(--space-1) var(--space-5);
    }

    label {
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
export class DeskPagingComponent<Row> {
  readonly rows = input.required<DeskRows<Row>>();
  readonly paged = output();
}
