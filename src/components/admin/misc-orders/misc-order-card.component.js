import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input } from '@angular/core';
import { reasonOf } from '@services/admin/misc-orders/misc-order-query';
import { shownDay } from '@services/values/dates';
import { IconComponent } from '../../ui/icon/icon.component';
/** A past order, which a tap opens: `<button [appMiscOrderCard]="order" (click)="…">`. */
let MiscOrderCardComponent = (() => {
    let _classDecorators = [Component({
            selector: 'button[appMiscOrderCard]',
            imports: [IconComponent],
            host: { class: 'card', type: 'button' },
            template: `
    @let order = appMiscOrderCard();
    <span class="texts">
      <strong>{{ idLabel() }} {{ order.MISC_ORDER_ID }}</strong>
      <span><span class="muted">Products:</span> {{ order.PRODUCTS }}</span>
      <span
        ><span class="muted">Status:</span> {{ order.CURRENT_STATUS
        }}{{ since() && ' (' + since() + ')' }}</span
      >
      @if (reason()) {
        <span class="reason">Reason: {{ reason() }}</span>
      }
    </span>
    <app-icon name="next" />
  `,
            styles: `
    :host {
      display: flex;
      align-items: center;
      gap: var(--space-2);
    }

    @media (hover: hover) {
      :host(:hover) {
        border-color: var(--accent);
      }
    }

    .texts {
      display: grid;
      flex: 1;
      align-self: start;
      gap: var(--space-1);
      overflow-wrap: anywhere;
    }

    strong {
      font-size: var(--text-large);
      font-weight: 600;
    }

    .reason {
      color: var(--counter-text);
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var MiscOrderCardComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            MiscOrderCardComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        appMiscOrderCard = input.required();
        idLabel = input('ID:');
        reason = computed(() => reasonOf(this.appMiscOrderCard()));
        since = computed(() => shownDay(this.appMiscOrderCard().CURRENT_STATUS_DATE));
    };
    return MiscOrderCardComponent = _classThis;
})();
export { MiscOrderCardComponent };
