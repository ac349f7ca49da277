import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable, signal } from '@angular/core';
import { Writes } from '../writes/writes';
const screenOf = (part) => part.closest('[data-screen], ion-modal, ion-popover');
/**
 * The screens and overlays that have a step on its way. `submitter()` enters them, and `<app-field>` locks its control
 * in them: what is being sent must stay what is shown, also once Back has closed the loader.
 */
let SendingScreens = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SendingScreens = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SendingScreens = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        writes = inject(Writes);
        sending = signal([]);
        /** The lead that the part's screen is about, if that follows one. */
        leadOn(part) {
            const screen = screenOf(part);
            return [...this.writes.followers].find((follower) => screenOf(follower.part) === screen)?.about();
        }
        isSending(part) {
            const screen = screenOf(part);
            return this.sending().some((other) => other.screen === screen);
        }
        /** A locked control loses the keyboard, so it gets it back at the end. */
        async during(part, work) {
            const entry = { screen: screenOf(part) };
            const typing = document.activeElement;
            this.sending.update((entries) => [...entries, entry]);
            await work.catch(() => undefined);
            this.sending.update((entries) => entries.filter((other) => other !== entry));
            setTimeout(() => {
                if (document.activeElement === document.body && typing instanceof HTMLElement)
                    typing.focus();
            });
        }
    };
    return SendingScreens = _classThis;
})();
export { SendingScreens };
