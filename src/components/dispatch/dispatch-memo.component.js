import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input } from '@angular/core';
import { dayText } from '@services/values/dates';
const PENDING = 'Pending';
/** The memo and the planned day of a 30% payment row, within the step row of its dispatch instruction. */
let DispatchMemoComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-dispatch-memo',
            template: `
    @for (row of values(); track row[0]) {
      <span>
        <small class="muted">{{ row[0] }}</small>
        <strong>{{ row[1] }}</strong>
      </span>
    }
  `,
            styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-1) var(--space-5);
      margin-top: var(--space-1);
    }

    span {
      display: grid;
      align-content: start;
    }

    small {
      font-size: var(--text-small);
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DispatchMemoComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DispatchMemoComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        payment = input.required();
        showsMemoDate = input(true);
        values = computed(() => {
            const { DISPATCH_MEMO_NUMBER: id, DISPATCH_MEMO_DATE: date, PLANNED_DISPATCH_DATE: day, } = this.payment() ?? {};
            const memoDate = ['Memo Date', date === '' ? PENDING : dayText(date)];
            return [
                ['Memo Id', id === '' ? PENDING : id],
                ...(this.showsMemoDate() ? [memoDate] : []),
                ['Planned Dispatch Date', day === '' ? PENDING : dayText(day)],
            ].filter((row) => !!row[1]);
        });
    };
    return DispatchMemoComponent = _classThis;
})();
export { DispatchMemoComponent };
