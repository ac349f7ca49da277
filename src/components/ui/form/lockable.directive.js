import { __esDecorate, __runInitializers } from "tslib";
import { computed, Directive, ElementRef, inject } from '@angular/core';
import { SendingScreens } from '@services/feedback/sending-screens';
/** Does for controls outside an `<app-field>` what that does: locks them while a step of their screen is on its way. */
let LockableDirective = (() => {
    let _classDecorators = [Directive({
            selector: 'fieldset[appLockable]',
            host: { role: 'none', style: 'display: contents', '[disabled]': 'isLocked()' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var LockableDirective = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            LockableDirective = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        host = inject(ElementRef).nativeElement;
        screens = inject(SendingScreens);
        isLocked = computed(() => this.screens.isSending(this.host));
    };
    return LockableDirective = _classThis;
})();
export { LockableDirective };
