import { __esDecorate, __runInitializers } from "tslib";
import { Component, input, output } from '@angular/core';
import { EmptyStateComponent } from './empty-state.component';
/** Stands where something could not be read: in place of a screen's content, or `inline` as a line within it. */
let LoadFailedComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-load-failed',
            imports: [EmptyStateComponent],
            template: `
    @if (inline()) {
      <div class="notice heading-row" role="alert">
        <p>{{ text() }}</p>
        <button type="button" class="button" (click)="retry.emit()">Try again</button>
      </div>
    } @else {
      <app-empty-state icon="failed" [text]="text()">
        <button type="button" class="button" (click)="retry.emit()">Try again</button>
      </app-empty-state>
    }
  `,
            styles: ':host { display: grid; }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var LoadFailedComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            LoadFailedComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        text = input.required();
        inline = input(false);
        retry = output();
    };
    return LoadFailedComponent = _classThis;
})();
export { LoadFailedComponent };
