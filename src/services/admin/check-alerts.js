import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { Dialogs } from '../feedback/dialogs';
import { firstFailure } from '../feedback/submitter';
/** Checks outside a `submitter()`. Each method tells the first that fails, and gives whether all hold. */
let CheckAlerts = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CheckAlerts = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CheckAlerts = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        dialogs = inject(Dialogs);
        /** For the gates of a step: the message is the alert's title. */
        passes(checks) {
            const message = firstFailure(checks);
            if (message)
                void this.dialogs.notice(message);
            return !message;
        }
        /** For what is typed about a carpenter: the message stands below "Alert". */
        entriesPass(checks) {
            const message = firstFailure(checks);
            if (message)
                void this.dialogs.notice('Alert', message, 'Ok');
            return !message;
        }
    };
    return CheckAlerts = _classThis;
})();
export { CheckAlerts };
