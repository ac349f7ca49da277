import { __esDecorate, __runInitializers } from "tslib";
import { Component, input, output } from '@angular/core';
/** A row of tabs. It reports every tap; the host decides what is selected. */
let TabBarComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-tab-bar',
            styleUrl: './tab-bar.component.css',
            host: { role: 'tablist' },
            template: `
    @for (tab of tabs(); track tab.value) {
      <button
        type="button"
        role="tab"
        [attr.aria-selected]="tab.value === selected()"
        [disabled]="tab.disabled"
        (click)="tapped.emit(tab.value)"
      >
        {{ tab.label }}
      </button>
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var TabBarComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            TabBarComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        tabs = input.required();
        selected = input.required();
        tapped = output();
    };
    return TabBarComponent = _classThis;
})();
export { TabBarComponent };
