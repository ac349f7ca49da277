import { __esDecorate, __runInitializers } from "tslib";
import { Component, input, output } from '@angular/core';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
/** One of the planner's three tables. On a phone each line is a card. */
let PlannerTableComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-planner-table',
            imports: [LoadFailedComponent],
            styleUrl: './planner-table.component.css',
            template: `
    @if (rows().state() === 'failed') {
      <app-load-failed text="This could not be loaded." [inline]="true" (retry)="rows().retry()" />
    } @else if (rows().value(); as shown) {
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
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PlannerTableComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PlannerTableComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        label = input.required();
        rows = input.required();
        columns = input.required();
        /** A last column with a button on each line. */
        action = input();
        acted = output();
    };
    return PlannerTableComponent = _classThis;
})();
export { PlannerTableComponent };
