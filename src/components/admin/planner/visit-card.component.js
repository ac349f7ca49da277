import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { textOf } from '@services/values/held';
import { FactComponent } from '../../ui/cards/fact.component';
/** A planned visit, or a site to be visited: the customer, the site's id, some lines, then its content. */
let VisitCardComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-visit-card',
            imports: [FactComponent],
            host: { class: 'card', role: 'article' },
            template: `
    <div class="heading-row">
      <h3>{{ textOf(row().CUSTOMER_NAME) || 'N/A' }}</h3>
      <span class="muted">SiteId: {{ row().SITE_ID }}</span>
    </div>
    @for (line of lines(); track $index) {
      <p [appFact]="line[0] + ': '" [value]="line[1](row())"></p>
    }
    <ng-content />
  `,
            styles: `
    :host {
      position: relative;
      gap: var(--space-1);
      padding-block: var(--space-3);
      overflow-wrap: anywhere;
    }

    h3 {
      font-size: var(--text-large);
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var VisitCardComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            VisitCardComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        row = input.required();
        lines = input.required();
        textOf = textOf;
    };
    return VisitCardComponent = _classThis;
})();
export { VisitCardComponent };
