import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable, Injector } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import { PopoverController } from '@ionic/angular/popover-controller';
import { StepUnderWay } from './step-under-way';
/** Injected by the component inside an overlay, to close it. */
export class OverlayRef {
}
/**
 * The steps that are under way inside an overlay; `submitter()` enters them. The overlay's answer waits for
 * them, so that its opener hears of a write also when the overlay was left before the reply came.
 */
export class OverlaySteps extends Set {
}
/** Presents every dialog, modal and popover, and knows which are open. */
let Overlays = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var Overlays = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            Overlays = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        modals = inject(ModalController);
        popovers = inject(PopoverController);
        injector = inject(Injector);
        list = [];
        arriving = new Set();
        standing = new Set();
        /** The topmost comes last. */
        get opened() {
            return this.list;
        }
        /** Whether an overlay of this key is open and not about to close. */
        isStanding(key) {
            return this.standing.has(key);
        }
        /** Resolves when the overlay has gone: with its result, or with nothing when it was left without one. */
        async present(component, options) {
            const { kind, title, key = component } = options;
            // Until it stands, nothing keeps a second tap from opening it again.
            if (this.arriving.has(key))
                return undefined;
            this.arriving.add(key);
            const steps = new OverlaySteps();
            let answer;
            const ref = {
                kind,
                title,
                close: (result) => {
                    answer = (result ?? answer);
                    // Dismissed before it is presented, an overlay would stay for good.
                    void presented.then((overlay) => overlay.dismiss());
                },
            };
            const created = this.create(component, options, ref, steps);
            const presented = created.then(async (overlay) => {
                await overlay.present();
                // Content marks where the keyboard starts, unless the person was quicker.
                const start = overlay.querySelector('[data-autofocus]:enabled:not([readonly])');
                if (!overlay.querySelector(':focus'))
                    start?.focus();
                return overlay;
            });
            void presented.finally(() => this.arriving.delete(key));
            this.standing.add(key);
            void created.then((overlay) => overlay.onWillDismiss()).finally(() => this.standing.delete(key));
            this.list = [...this.list, ref];
            try {
                await (await created).onDidDismiss();
                if (!this.list.includes(ref))
                    return new Promise(() => undefined);
            }
            finally {
                this.list = this.list.filter((other) => other !== ref);
            }
            await Promise.allSettled(steps);
            return answer;
        }
        /** Closes them all without a word to those who wait for them, so that no step goes on after a logout. */
        abandonAll() {
            for (const overlay of this.list)
                overlay.close();
            this.list = [];
        }
        create(component, options, ref, steps) {
            const { kind, label, inputs, cssClass = '', anchor, backdropDismiss = true, underWay } = options;
            const settings = {
                component,
                componentProps: { ...inputs },
                backdropDismiss,
                htmlAttributes: { 'aria-label': label, role: kind === 'alert' ? 'alertdialog' : 'dialog' },
                injector: Injector.create({
                    providers: [
                        { provide: OverlayRef, useValue: ref },
                        { provide: OverlaySteps, useValue: steps },
                        ...(underWay ? [{ provide: StepUnderWay, useValue: underWay }] : []),
                    ],
                    parent: this.injector,
                }),
            };
            if (kind === 'popover' && anchor) {
                // Below the whole button, wherever in it the tap fell.
                const target = anchor.target.closest('button') ?? anchor.target;
                return this.popovers.create({ ...settings, cssClass, event: { target } });
            }
            // The toolkit's popover doesn't stay in the middle when its content grows; a small modal does.
            return this.modals.create({ ...settings, cssClass: kind === 'modal' ? cssClass : `centred ${cssClass}` });
        }
    };
    return Overlays = _classThis;
})();
export { Overlays };
