import { __esDecorate, __runInitializers } from "tslib";
import { ApplicationRef, createComponent, inject, Injectable, Injector } from '@angular/core';
import { OverlayRef } from '@services/feedback/overlays';
import { vi } from 'vitest';
/** An open dialog, as a person meets it. */
export class TestDialog {
    element;
    options;
    constructor(element, options) {
        this.element = element;
        this.options = options;
    }
    /** The title and each block of the message. */
    get lines() {
        const blocks = [...this.element.querySelectorAll('h2, h3, p, li')];
        return blocks.map((block) => block.textContent.replace(/ +/g, ' ').trim());
    }
    field(placeholder) {
        const field = this.element.querySelector(`[placeholder="${placeholder}"]`);
        if (!field)
            throw new Error(`The dialog has no field "${placeholder}"`);
        return field;
    }
    button(text) {
        const button = [...this.element.querySelectorAll('button')].find((one) => (one.getAttribute('aria-label') ?? one.textContent.trim()) === text);
        if (!button)
            throw new Error(`The dialog has no button "${text}"`);
        return button;
    }
    /** Types the values, by the placeholders of their fields, and presses the button. */
    press(text, values = {}) {
        for (const [placeholder, value] of Object.entries(values))
            this.field(placeholder).value = value;
        this.button(text).click();
    }
}
/** Stands in for `Overlays`: draws the real dialogs, without the toolkit's window around them. */
let TestOverlays = (() => {
    let _classDecorators = [Injectable()];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var TestOverlays = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            TestOverlays = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        application = inject(ApplicationRef);
        opened = new Set();
        present(component, options) {
            return new Promise((resolve) => {
                const close = (result) => {
                    this.opened.delete(dialog);
                    view.destroy();
                    resolve(result);
                };
                const hostElement = document.body.appendChild(document.createElement('div'));
                const view = createComponent(component, {
                    hostElement,
                    environmentInjector: this.application.injector,
                    elementInjector: Injector.create({ providers: [{ provide: OverlayRef, useValue: { close } }] }),
                });
                for (const [name, value] of Object.entries(options.inputs ?? {}))
                    view.setInput(name, value);
                this.application.attachView(view.hostView);
                const dialog = new TestDialog(hostElement, options);
                this.opened.add(dialog);
            });
        }
        /** Waits for the dialog that has this title, or begins with this line. */
        dialog(firstLine) {
            return vi.waitUntil(() => {
                this.application.tick();
                return [...this.opened].find(({ lines }) => lines[0] === firstLine);
            }, { timeout: 10_000, interval: 5 });
        }
    };
    return TestOverlays = _classThis;
})();
export { TestOverlays };
