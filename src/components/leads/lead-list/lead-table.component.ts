import { Component, input, model, output } from '@angular/core';
import type { LeadInfo } from '@services/records/leads/lead';
import { IconComponent } from '../../ui/icon/icon.component';
import { FieldLinkComponent } from './field-link.component';
import type { LeadAction } from './lead-actions';
import { type ListField, textOf } from './lead-fields';
import { RowActionsComponent } from './row-actions.component';
import { MANY_ROWS } from './row-block';
import { SortDirective } from './sort.directive';

/** Shows leads as a table, on a computer or a tablet. A tap on a column's title sorts the rows. */
@Component({
  selector: 'app-lead-table',
  imports: [FieldLinkComponent, IconComponent, MANY_ROWS, RowActionsComponent, SortDirective],
  templateUrl: './lead-table.component.html',
  styleUrl: './lead-table.component.css',
  // An empty table is hidden, not removed, so that each column remembers the direction of its next sort.
  host: { class: 'table-card', '[hidden]': '!rows().length && !showsHeadingAlone()' },
})
export class LeadTableComponent<Row extends LeadInfo> {
  readonly rows = model.required<Row[]>();
  readonly columns = input.required<readonly ListField<Row>[]>();
  readonly actions = input<readonly LeadAction<Row>[]>([]);
  /** Greys the rows of leads that somebody else holds. */
  readonly isWaiting = input<(row: Row) => boolean>();
  /** Whether a tap on a row opens its lead. */
  readonly opens = input<(row: Row) => boolean>(() => true);
  /** Whether headings show without rows. While rows are loading they shouldn't, or the columns would jump. */
  readonly showsHeadingAlone = input(false);
  readonly opened = output<Row>();

  protected readonly textOf = textOf;
}
