import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input } from '@angular/core';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { backEndDate } from '@services/values/dates';
/** One tab of a stored carpenter, to be read only. */
let CarpenterViewComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-stored-carpenter',
            imports: [EmptyStateComponent],
            styles: `
    :host {
      display: contents;
    }

    @media (width >= 768px) {
      .facts > .wide {
        grid-column: auto;
      }
    }
  `,
            template: `
    @if (typeDoc() === 'CarpenterDetail') {
      <section class="card">
        <dl class="facts">
          @for (fact of facts(); track fact[0]) {
            <div [class.wide]="fact[0] === 'Address' || fact[0] === 'Email ID'">
              <dt>{{ fact[0] }}</dt>
              <dd>{{ fact[1] || '-' }}</dd>
            </div>
          }
        </dl>
      </section>
    } @else if (helpers().length) {
      <div class="card-grid">
        @for (helper of helpers(); track $index) {
          <section class="card">
            <h2>Helper Details</h2>
            <dl class="pair">
              <div>
                <dt>Name</dt>
                <dd>{{ helper.HELPER_NAME }}</dd>
              </div>
              <div>
                <dt>Phone Number</dt>
                <dd>{{ helper.HELPER_MOBILE }}</dd>
              </div>
            </dl>
          </section>
        }
      </div>
    } @else {
      <app-empty-state icon="user" text="No Helper Assigned" />
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CarpenterViewComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CarpenterViewComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        carpenter = input.required();
        typeDoc = input.required();
        helpers = computed(() => this.carpenter()?.HELPER_ASSIGNED.filter(({ HELPER_NAME }) => HELPER_NAME) ?? []);
        facts = computed(() => {
            const carpenter = this.carpenter();
            return [
                ['Name', carpenter?.CARPENTER_NAME],
                ['Phone Number', carpenter?.CARPENTER_MOBILE],
                ['Address', carpenter?.CARPENTER_ADDRESS],
                ['Email ID', carpenter?.CARPENTER_EMAIL],
                ['Working Since (Joining Date)', backEndDate(carpenter?.CARPENTER_JOINING_DATE)],
                ['Type of Carpenter', carpenter?.CARPENTER_TYPE],
            ];
        });
    };
    return CarpenterViewComponent = _classThis;
})();
export { CarpenterViewComponent };
