import { __esDecorate, __runInitializers } from "tslib";
import { Injectable, signal } from '@angular/core';
/** The one loader of the app. A second open changes nothing, and a dismissal closes it for everybody. */
let Loader = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var Loader = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            Loader = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        message = signal(undefined);
        awaited = new Set();
        /** The text of the open loader. */
        loading = this.message.asReadonly();
        showLoader(message = 'Please wait...') {
            if (this.message() === undefined)
                this.message.set(message);
        }
        dismissLoader() {
            this.awaited.clear();
            this.message.set(undefined);
        }
        /**
         * Shows the loader until the work has ended, however it ends, and any other that is awaited in this way. After
         * its `limit`, in milliseconds, a work goes on without the loader.
         */
        async during(work, message, limit) {
            const turn = { message };
            this.showLoader(message);
            this.awaited.add(turn);
            const timer = limit ? setTimeout(() => this.awaited.has(turn) && this.end(turn), limit) : undefined;
            try {
                return await work;
            }
            finally {
                clearTimeout(timer);
                this.end(turn);
            }
        }
        end(turn) {
            this.awaited.delete(turn);
            const [oldest] = this.awaited;
            if (!oldest)
                this.dismissLoader();
            else if (oldest.message)
                this.message.set(oldest.message);
        }
    };
    return Loader = _classThis;
})();
export { Loader };
