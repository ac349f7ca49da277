import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input } from '@angular/core';
import { FactComponent } from '@components/ui/cards/fact.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { isAbsent } from '@services/values/held';
/** A heading over a few lines. Its content follows them, once the read that it `needs` has answered. */
let HistoryBlockComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-history-block',
            imports: [FactComponent, LoadFailedComponent],
            template: `
    @if (heading()) {
      <h3>{{ heading() }}</h3>
    }
    @for (line of lines(); track $index) {
      <p>{{ line }}</p>
    }
    @for (fact of facts(); track fact[0]) {
      <p [appFact]="fact[0]" [value]="fact[1]"></p>
    }
    @switch (needs()?.state()) {
      @case ('loading') {
        <p>Loading…</p>
      }
      @case ('failed') {
        <app-load-failed text="This could not be loaded." [inline]="true" (retry)="needs()?.retry()" />
      }
      @default {
        @if (isBlank()) {
          <p>Not recorded yet.</p>
        }
        <ng-content />
      }
    }
  `,
            styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: 2px;
      overflow-wrap: anywhere;
    }

    p {
      color: var(--text-muted);
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var HistoryBlockComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            HistoryBlockComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        heading = input();
        lines = input([]);
        /** Lines of a label and its value. When all values are missing, the block says so. */
        facts = input([]);
        needs = input();
        isBlank = computed(() => this.facts().length > 0 && this.facts().every(([, value]) => isAbsent(value)));
    };
    return HistoryBlockComponent = _classThis;
})();
export { HistoryBlockComponent };
