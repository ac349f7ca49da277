import { __esDecorate, __runInitializers } from "tslib";
import { Component } from '@angular/core';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { IonContent } from '@ionic/angular/ion-content';
/** Where the address "#/query-wf" leads. It has no content. */
let QueryWfPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-query-wf',
            imports: [IonContent, PageHeaderComponent],
            template: '<app-page-header heading="queryWF" /><ion-content />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var QueryWfPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            QueryWfPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
    };
    return QueryWfPage = _classThis;
})();
export { QueryWfPage };
