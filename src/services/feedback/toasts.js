import { __esDecorate, __runInitializers } from "tslib";
import { Injectable, signal } from '@angular/core';
import { describeFailure } from '../requests/replies';
const DURATION = 2500;
/** Ends a step whose reason the user knows already, or which the user has called off. Nothing more is said. */
export class AlreadyTold extends Error {
    name = 'AlreadyTold';
}
let Toasts = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var Toasts = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            Toasts = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        list = signal([]);
        shown = this.list.asReadonly();
        /** A text that is showing already starts its time anew: requests that fail together say so once. */
        showToast(message) {
            if (!message)
                return;
            const toast = { message };
            this.list.update((toasts) => [...toasts.filter((other) => other.message !== message), toast]);
            setTimeout(() => this.dismiss(toast), DURATION);
        }
        /** Tells a failed request, see `describeFailure`. */
        showFailure(failure, ownText) {
            if (failure instanceof AlreadyTold)
                return;
            console.warn(failure instanceof Error ? `${failure.name}: ${failure.message}` : 'A request failed');
            this.showToast(describeFailure(failure, ownText));
        }
        /** For the notifications and SMS after a stored step, which is done whatever becomes of them. Never rejects. */
        async tellUnlessNotified(...messages) {
            const outcomes = await Promise.allSettled(messages);
            if (outcomes.some(({ status }) => status === 'rejected'))
                this.showToast('Saved, but the others could not be notified.');
        }
        dismiss(toast) {
            this.list.update((toasts) => toasts.filter((other) => other !== toast));
        }
    };
    return Toasts = _classThis;
})();
export { Toasts };
