import { __esDecorate, __runInitializers } from "tslib";
import { computed, Injectable, signal } from '@angular/core';
/** Files that could not be stored or recorded. A photo is often the only one, so it stays until it has gone out. */
let UnsentFiles = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var UnsentFiles = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            UnsentFiles = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        batches = signal([]);
        /** What is on its way to the store, or being recorded. */
        sending = signal([]);
        names = computed(() => this.batches().flatMap(({ files }) => files.map(({ name }) => name)));
        /** What a logout would lose, as a line before its question. */
        warning = computed(() => this.sending().length || this.names().length ? ['Some files have not been sent yet, and would be lost.'] : []);
        keep(batch) {
            if (batch.form?.destroyed)
                return;
            this.batches.update((batches) => [...batches, batch]);
            batch.form?.onDestroy(() => this.batches.update((batches) => batches.filter((other) => other !== batch)));
        }
        isWaitedForBy(form) {
            return this.batches().some((batch) => batch.form === form);
        }
        tryAgain() {
            const batches = this.batches();
            this.discard();
            for (const { again } of batches)
                again();
        }
        discard() {
            this.batches.set([]);
        }
        async during(work) {
            this.sending.update((works) => [...works, work]);
            await work;
            this.sending.update((works) => works.filter((other) => other !== work));
        }
        /** After a logout. What was on its way then never ends. */
        startOver() {
            this.discard();
            this.sending.set([]);
        }
    };
    return UnsentFiles = _classThis;
})();
export { UnsentFiles };
