import { Component, input, output } from '@angular/core';
import { IconComponent } from '../../ui/icon/icon.component';
import { cellOf, type DeskColumn } from './desk-columns';
import type { DeskRows } from './desk-rows';

/** A desk's rows: a table in a browser, cards under a row of sort buttons on a phone. */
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
  readonly opened = output<Row>();
  readonly assigned = output<Row>();

  protected readonly cellOf = cellOf;
  /** The sort mark stays with it. */
  protected readonly LAST_WORD = /\S+$/;
  /** Neither a day nor its time goes to a second line. */
  protected readonly DAY = /^\d\d-\d\d-\d{4}/;
}
