import { __esDecorate, __runInitializers } from "tslib";
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input, signal } from '@angular/core';
import { OverlayRef } from './overlays';
const tickImage = 'assets/imgs/tick.svg';
let DialogComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-dialog',
            imports: [NgTemplateOutlet],
            templateUrl: './dialog.component.html',
            styleUrl: './dialog.component.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DialogComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DialogComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        dialog = input.required();
        overlay = inject(OverlayRef);
        tickImage = tickImage;
        entries = Object.entries;
        busy = signal(false);
        primary = computed(() => {
            const { buttons } = this.dialog();
            return buttons.find((button) => button.primary) ?? buttons.at(-1);
        });
        blocksOf(message = []) {
            return [message].flat().map((part) => (typeof part === 'string' ? { text: part } : part));
        }
        async press(button, form) {
            // A button that only closes, such as "Cancel", works also while another one's request hangs.
            if (!button.handler)
                return this.overlay.close(button.result);
            if (this.busy())
                return;
            this.busy.set(true);
            let stayOpen = true;
            try {
                stayOpen = (await button.handler(Object.fromEntries(new FormData(form)))) === false;
            }
            finally {
                if (stayOpen)
                    this.busy.set(false);
                else
                    this.overlay.close(button.result);
            }
        }
    };
    return DialogComponent = _classThis;
})();
export { DialogComponent };
