import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable, signal } from '@angular/core';
import { DialogComponent } from './dialog.component';
import { Overlays } from './overlays';
/** Resolves with an answer, and stays pending for good when there is none. */
export async function whenAnswered(result) {
    return (await result) ?? new Promise(() => undefined);
}
let Dialogs = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var Dialogs = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            Dialogs = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        overlays = inject(Overlays);
        /** Opens any alert. Resolves with the `result` of the button pressed, or with nothing when it was left. */
        open(dialog) {
            const title = dialog.title ?? (dialog.tick ? 'Done' : undefined);
            return this.overlays.present(DialogComponent, {
                kind: 'alert',
                label: title ?? 'Question',
                title,
                key: dialog.key ?? JSON.stringify([title, dialog.message]),
                inputs: { dialog },
                cssClass: dialog.cssClass,
                backdropDismiss: dialog.backdropDismiss,
            });
        }
        /** NO or YES, for a caller that must also go on when the question is left unanswered. */
        ask(message, title, cssClass = 'success-alert') {
            const buttons = [
                { text: 'NO', result: false },
                { text: 'YES', result: true },
            ];
            return this.open({ title, message, buttons, cssClass });
        }
        /** The same question with "No" and "Yes", as the administrator build mostly writes them. */
        confirm(message, title) {
            return this.open({ title, message, buttons: [{ text: 'No' }, { text: 'Yes', result: true }] });
        }
        /** As `confirm`, with "Yes" before "No". */
        confirmYesFirst(message) {
            return this.open({ message, buttons: [{ text: 'Yes', result: true, primary: true }, { text: 'No' }] });
        }
        /** NO or YES. Leaving the question is not a NO: the caller's step doesn't go on. */
        confirmationAlert(message) {
            return whenAnswered(this.ask(message));
        }
        /** The tick of a completed step; only OK closes it. */
        async successAlert(message, button = 'OK') {
            const cssClass = 'success-alert success-alert-title';
            await this.open({ tick: true, message, buttons: [{ text: button }], cssClass, backdropDismiss: false });
            return true;
        }
        /** Resolves with what was typed, or with nothing after "Cancel". A tap outside doesn't close it. */
        async prompt({ submit, readonly = false, attempt = () => true, inputs, ...texts }) {
            let typed;
            const handler = async (values) => {
                if (!(await attempt(values)))
                    return false;
                typed = values;
                return true;
            };
            await this.open({
                ...texts,
                inputs: inputs?.map((input) => ({ readonly, ...input })),
                buttons: [{ text: 'Cancel' }, { text: submit, disabled: signal(readonly), handler }],
                backdropDismiss: false,
            });
            return typed;
        }
        /** Resolves with the marked value, with "" when none is marked, or with nothing after "Cancel". */
        async choose({ title, options, chosen, required, submit }) {
            let marked;
            const handler = ({ choice = '' }) => (required && !choice ? false : (marked = choice));
            const labelled = options.map((one) => (typeof one === 'string' ? { value: one, label: one } : one));
            await this.open({
                title,
                choices: { type: 'radio', options: labelled, chosen },
                buttons: [{ text: 'Cancel' }, { text: submit, handler }],
            });
            return marked;
        }
        async notice(title, message, button = 'OK') {
            await this.open({ title, message, buttons: [{ text: button }] });
        }
        /** Says why something was not done; only OK closes it. */
        async failureAlert(message) {
            await this.open({ message, buttons: [{ text: 'OK' }], backdropDismiss: false });
        }
    };
    return Dialogs = _classThis;
})();
export { Dialogs };
