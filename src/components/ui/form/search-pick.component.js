import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input, linkedSignal, model, output, signal } from '@angular/core';
import { rowsContaining } from '@services/values/sorting';
import { IconButtonComponent } from '../icon/icon-button.component';
import { IconComponent } from '../icon/icon.component';
let nextId = 0;
/**
 * A text box that lists its matches on focus and while typing. Only a listed row makes a choice; what
 * focusing, typing and clearing do to an earlier one is the host's to say.
 */
let SearchPickComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-search-pick',
            imports: [IconButtonComponent, IconComponent],
            templateUrl: './search-pick.component.html',
            styleUrl: './search-pick.component.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SearchPickComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SearchPickComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        rows = input.required();
        /** Without it the rows are the matches already, as when a service does the searching. */
        searchIn = input();
        textOf = input.required();
        rowIcon = input();
        text = model('');
        placeholder = input('');
        disabled = input(false);
        /** A picked or stored text locks the box until it is cleared; a typed one doesn't. */
        locksPick = input(false);
        picked = output();
        focused = output();
        cleared = output();
        /** What the list is filtered by; nothing while it is closed. */
        filter = signal(undefined);
        typed = signal('');
        isLocked = computed(() => this.locksPick() && !!this.text() && this.text() !== this.typed());
        id = `search-pick-${nextId++}`;
        matches = computed(() => {
            const [filter, fields] = [this.filter(), this.searchIn()];
            if (filter === undefined || this.isLocked())
                return [];
            return fields ? rowsContaining(this.rows(), fields, filter) : this.rows();
        });
        /** The row that the arrow keys have reached. */
        active = linkedSignal({ source: this.matches, computation: () => -1 });
        list(filter) {
            this.filter.set(filter);
        }
        reopen() {
            this.filter.update((filter) => filter ?? '');
        }
        /** Escape closes the list first, and only then the popover around it. */
        escape(event) {
            if (this.matches().length)
                event.stopPropagation();
            this.list(undefined);
        }
        type(text) {
            this.typed.set(text);
            this.text.set(text);
            this.list(text);
        }
        pick(row) {
            if (row === undefined)
                return;
            this.typed.set('');
            this.text.set(this.textOf()(row));
            this.list(undefined);
            this.picked.emit(row);
        }
        clear() {
            this.type('');
            this.cleared.emit();
        }
        move(step, event) {
            event.preventDefault();
            this.reopen();
            this.active.update((index) => Math.max(0, Math.min(index + step, this.matches().length - 1)));
            document.getElementById(`${this.id}-${this.active()}`)?.scrollIntoView({ block: 'nearest' });
        }
        /** Takes the row reached, or the first match of what was typed; never a row that nobody asked for. */
        enter(event) {
            if (!this.matches().length)
                return;
            event.preventDefault();
            if (this.active() >= 0 || this.filter())
                this.pick(this.matches()[Math.max(0, this.active())]);
        }
    };
    return SearchPickComponent = _classThis;
})();
export { SearchPickComponent };
