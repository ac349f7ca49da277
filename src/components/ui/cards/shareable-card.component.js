import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { ExpandableCardComponent } from './expandable-card.component';
/** The folding card with its share icon. */
let ShareableCardComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-shareable-card',
            imports: [ExpandableCardComponent],
            template: '<app-expandable-card [title]="title()" [shareable]="true"><ng-content /></app-expandable-card>',
            styles: ':host { display: block; }',
            host: { '[attr.title]': 'null' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ShareableCardComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ShareableCardComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        title = input.required();
    };
    return ShareableCardComponent = _classThis;
})();
export { ShareableCardComponent };
