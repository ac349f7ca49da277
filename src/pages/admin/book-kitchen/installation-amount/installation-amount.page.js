import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { AmountScreenComponent, singleAmount } from '@components/admin/book-kitchen/amount-screen.component';
let CollectInstallationAmountPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-installation-amount',
            imports: [AmountScreenComponent],
            template: `<app-amount-screen [site]="param1()" [screen]="screen" />`,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CollectInstallationAmountPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CollectInstallationAmountPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        screen = singleAmount('Installation Amount', 'Enter the Installation amount');
    };
    return CollectInstallationAmountPage = _classThis;
})();
export { CollectInstallationAmountPage };
