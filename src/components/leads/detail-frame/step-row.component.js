import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, ElementRef, inject, input } from '@angular/core';
import { IconComponent } from '../../ui/icon/icon.component';
/**
 * A step of a stage that has a screen of its own, and whether it is done: `<button appStepRow="Site Address">`.
 * A row without `done` or `status` only leads somewhere. Its content goes below the note.
 */
let StepRowComponent = (() => {
    let _classDecorators = [Component({
            selector: 'button[appStepRow]',
            imports: [IconComponent],
            host: { class: 'card', type: 'button', '[attr.aria-disabled]': 'lookupState() === "loading" || null' },
            template: `
    <span class="texts">
      <span class="name" [class.required]="required()">{{ appStepRow() }}</span>
      @if (note()) {
        <span class="muted">{{ note() }}</span>
      }
      <ng-content />
    </span>
    @if (lookupState() === 'loading') {
      <span class="muted">Checking…</span>
    } @else if (lookupState() === 'failed') {
      <span class="badge overdue"><app-icon name="failed" />Try again</span>
    } @else if (done()) {
      <span class="badge"><app-icon name="done" />{{ status() ?? 'Completed' }}</span>
    } @else if (status()) {
      <span class="badge counter">{{ status() }}</span>
    } @else if (done() === false) {
      <span class="badge counter">Pending</span>
    }
    <app-icon [name]="icon()" />
  `,
            styleUrl: './to-do-row.css',
            styles: `
    @media (hover: hover) {
      :host(:enabled:hover) {
        border-color: var(--accent);
      }
    }

    :host(:disabled) {
      color: var(--text-muted);
    }

    :host(:disabled) > app-icon {
      visibility: hidden;
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var StepRowComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            StepRowComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        appStepRow = input.required();
        done = input();
        /** The step's own word for its state, in place of "Completed" and "Pending". */
        status = input();
        /** The read that tells whether it is done. Until that has answered the row opens nothing; a tap repeats a failed one. */
        lookup = input();
        required = input(false);
        /** What is on file, or what is still missing. */
        note = input();
        /** The mark at its end. */
        icon = input('next');
        lookupState = computed(() => this.lookup()?.state() ?? 'answered');
        constructor() {
            const row = inject(ElementRef).nativeElement;
            // While capturing, so that it comes before the host's own listener.
            row.addEventListener('click', (tap) => this.holdBack(tap), { capture: true });
        }
        holdBack(tap) {
            if (this.lookupState() === 'answered')
                return;
            tap.stopImmediatePropagation();
            if (this.lookupState() === 'failed')
                this.lookup()?.retry();
        }
    };
    return StepRowComponent = _classThis;
})();
export { StepRowComponent };
