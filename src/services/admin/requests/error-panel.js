import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable, signal } from '@angular/core';
import { Dialogs } from '../../feedback/dialogs';
import { Overlays } from '../../feedback/overlays';
import { AlreadyTold } from '../../feedback/toasts';
import { describeFailure, failureText } from '../../requests/replies';
/** Tells what failed, and why: the reason that the service gave, or else what kind of failure it was. */
let ErrorPanel = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ErrorPanel = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ErrorPanel = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        dialogs = inject(Dialogs);
        overlays = inject(Overlays);
        /** By reason: what else has failed while its alert stands. */
        alsoFailed = new Map();
        /**
         * Says nothing of a failure that has been told. Failures of one cause share an alert: without a network, all reads
         * of a screen fail together.
         */
        async show(failure, title) {
            if (failure instanceof AlreadyTold)
                return;
            const reason = describeFailure(failure);
            const key = `Failure: ${reason}`;
            if (this.overlays.isStanding(key)) {
                if (title)
                    this.alsoFailed.get(key)?.update((titles) => [...new Set([...titles, title])]);
                return;
            }
            const others = signal([]);
            this.alsoFailed.set(key, others);
            const text = !title && failureText(failure) ? `ERROR : ${reason}` : reason;
            await this.dialogs.open({
                title,
                key,
                get message() {
                    const further = others().filter((other) => other !== title);
                    return [...further.map((strong) => ({ strong })), { text }];
                },
                buttons: [{ text: 'OK' }],
                backdropDismiss: !!title,
            });
        }
        /** Shows it, and ends the step with `AlreadyTold`. */
        reject(failure, title) {
            void this.show(failure, title);
            throw new AlreadyTold(title ?? 'The request failed', { cause: failure });
        }
    };
    return ErrorPanel = _classThis;
})();
export { ErrorPanel };
