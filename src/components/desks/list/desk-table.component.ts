import { Component, input, output } from '@angular/core';
import { IconComponent } from '../../ui/icon/icon.component';
import { cellOf, type DeskColumn } from './desk-columns';
import type { DeskRows } from './desk-rows';

/** Shows a desk's rows: as a table in a browser, and as cards below a row of sort buttons on a phone. */
@Component({
  selector: 'app-desk-table',
  imports: [IconComponent],
  templateUrl: './desk-table.component.html',
  styleUrls: ['./phone-cards.css', './desk-table.component.css'],
  host: { class: 'table-card' },
})
export class DeskTableComponent<Row> {
  readonly rows = input.required<DeskRows<Row>>();
  readonly columns = input.required<readonly DeskColumn<Row>[]>();
  readonly hasQueries = input.required<(row: Row) => boolean>();
  readonly mayAssign = input(false);
  readonly memberOf = input<(row: Row) => string | undefined>();
  readonly opened = output<Row>();
  readonly assigned = output<Row>();

  protected readonly cellOf = cellOf;
  /** Finds the last word of a heading, which stays on one line with the sort mark. */
  protected readonly LAST_WORD = /\S+$/;
  /** Finds a cell with a day. It never breaks, so that the day and its time stay on one line. */
  protected readonly DAY = /^\d\d-\d\d-\d{4}/;
}
