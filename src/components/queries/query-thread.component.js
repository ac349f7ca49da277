import { __esDecorate, __runInitializers } from "tslib";
import { afterRenderEffect, Component, inject, input, output, viewChildren, } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { Queries } from '@services/records/queries/queries';
import { Lookup } from '@services/requests/lookup';
import { formatDate } from '@services/values/dates';
import { DocumentTileComponent } from '../documents/document-tile.component';
import { EmptyStateComponent } from '../ui/state/empty-state.component';
import { LoadFailedComponent } from '../ui/state/load-failed.component';
/** A lead's queries as a chat. It loads them when it is created; its host marks them read. */
let QueryThreadComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-query-thread',
            imports: [DocumentTileComponent, EmptyStateComponent, LoadFailedComponent],
            templateUrl: './query-thread.component.html',
            styleUrl: './query-thread.component.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var QueryThreadComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            QueryThreadComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        siteId = input.required();
        /** Whether a query that is addressed to this designation stands on the viewer's own side. */
        isSent = input.required();
        pictureOpened = output();
        /** The thread offers "Try again" by itself; this is for a host that also tells the reason. */
        loadFailed = output();
        queries = inject(Queries);
        loader = inject(Loader);
        bubbles = viewChildren('bubble');
        queryList = new Lookup();
        formatDate = formatDate;
        constructor() {
            afterRenderEffect(() => this.bubbles().at(-1)?.nativeElement.scrollIntoView({ block: 'nearest' }));
        }
        ngOnInit() {
            void this.loader.during(this.getQueryList());
        }
        getQueryList() {
            return this.queryList.load(() => this.queries.getQueryList(this.siteId()), (failure) => this.loadFailed.emit(failure));
        }
    };
    return QueryThreadComponent = _classThis;
})();
export { QueryThreadComponent };
