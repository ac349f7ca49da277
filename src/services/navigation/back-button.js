import { __esDecorate, __runInitializers } from "tslib";
import { DestroyRef, ElementRef, inject, Injectable } from '@angular/core';
import { Dialogs } from '../feedback/dialogs';
import { Loader } from '../feedback/loader';
import { Overlays } from '../feedback/overlays';
import { Toasts } from '../feedback/toasts';
import { isAdminApp } from '../settings/environment';
import { Navigation } from './navigation';
import { screenCloser } from './screen-hooks';
/** What the device's back button, and a browser's Back, does. */
let BackButton = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var BackButton = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            BackButton = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        loader = inject(Loader);
        toasts = inject(Toasts);
        overlays = inject(Overlays);
        navigation = inject(Navigation);
        actions = new Set();
        /** Overlays come first, then the showing screen's own action, then the app's `rule`. */
        press(rule) {
            (this.overlayAction() ?? this.screenAction() ?? rule)();
        }
        /**
         * The arrow in a screen's header, marked with `data-back`. It closes the loader first, like the device's button. In
         * the administrator build it otherwise always just closes the screen.
         */
        leaveScreen() {
            if (this.loader.loading() !== undefined)
                return this.loader.dismissLoader();
            const action = isAdminApp ? undefined : this.screenAction();
            (action ?? (() => this.navigation.pop()))();
        }
        screenAction() {
            const screen = this.navigation.showing()?.element;
            return [...this.actions].findLast(({ owner }) => screen?.contains(owner))?.run;
        }
        /** What lies above the screen and takes the press, if anything does. An overlay with a title ignores it. */
        overlayAction() {
            if (this.loader.loading() !== undefined)
                return () => this.loader.dismissLoader();
            const { opened } = this.overlays;
            const toast = this.toasts.shown().at(-1);
            if (toast && !opened.some(({ kind }) => kind === 'modal'))
                return () => this.toasts.dismiss(toast);
            // The topmost, so that a modal is never pulled from under its own question.
            const overlay = opened.at(-1);
            if (overlay)
                return () => !overlay.title && overlay.close();
            const menu = document.querySelector('ion-menu.show-menu');
            return menu ? () => menu.close() : undefined;
        }
    };
    return BackButton = _classThis;
})();
export { BackButton };
/** Gives the enclosing screen a back action of its own, which counts while that screen shows. */
export function onBack(run) {
    const { actions } = inject(BackButton);
    const action = { owner: inject(ElementRef).nativeElement, run };
    actions.add(action);
    inject(DestroyRef).onDestroy(() => actions.delete(action));
}
/** Back from the enclosing screen asks before it drops what somebody has typed there. */
export function asksBeforeLeaving(hasEntries) {
    const dialogs = inject(Dialogs);
    const closeScreen = screenCloser();
    onBack(async () => {
        if (!hasEntries() || (await dialogs.ask('Do you want to discard the changes?')))
            await closeScreen();
    });
}
