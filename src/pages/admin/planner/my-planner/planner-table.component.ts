import { Component, input, output } from '@angular/core';
import type { CardLine } from '@components/admin/planner/visit-lines';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import type { Lookup } from '@services/requests/lookup';

/** One of the planner's three tables. On a phone each line is a card. */
@Component({
  selector: 'app-planner-table',
  imports: [LoadFailedComponent],
  styleUrls: ['../../../../components/desks/list/phone-cards.css', './planner-table.component.css'],
  template: `
    <app-load-failed text="This could not be loaded." [lookup]="rows()" />
    @if (rows().value(); as shown) {
      <div class="table-card">
        <table [attr.aria-label]="label()">
          <thead>
            <tr>
              @for (column of columns(); track $index) {
                <th scope="col">{{ column[0] }}</th>
              }
              @if (action(); as action) {
                <th scope="col">{{ action.heading }}</th>
              }
            </tr>
          </thead>
          <tbody>
            @for (row of shown; track $index) {
              <tr>
                @for (column of columns(); track $index) {
                  <td [attr.data-heading]="column[0]">{{ column[1](row) }}</td>
                }
                @if (action(); as action) {
                  <td>
                    <button type="button" class="link" (click)="acted.emit(row)">{{ action.text }}</button>
                  </td>
                }
              </tr>
            } @empty {
              <tr>
                <td class="muted" [colSpan]="columns().length">No Data Found</td>
              </tr>
            }
          </tbody>
        </table>
      </div>
    }
  `,
})
export class PlannerTableComponent<Row> {
  readonly label = input.required<string>();
  readonly rows = input.required<Lookup<Row[]>>();
  readonly columns = input.required<readonly CardLine<Row>[]>();
  /** A last column with a button on each line. */
  readonly action = input<{ heading: string; text: string }>();
  readonly acted = output<Row>();
}
