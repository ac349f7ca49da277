import { __esDecorate, __runInitializers } from "tslib";
import { afterRenderEffect, Component, computed, contentChild, Directive, ElementRef, inject, input, } from '@angular/core';
import { FormField } from '@angular/forms/signals';
import { SendingScreens } from '@services/feedback/sending-screens';
import { TypedText } from './typed-text';
let nextId = 0;
/** On a form whose messages are only hints: a field shows all of its own, and only once it has been left. */
let HintsOnLeavingDirective = (() => {
    let _classDecorators = [Directive({ selector: 'form[appHintsOnLeaving]' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var HintsOnLeavingDirective = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            HintsOnLeavingDirective = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
    };
    return HintsOnLeavingDirective = _classThis;
})();
export { HintsOnLeavingDirective };
/** Draws label, mark, hint and message around one control, and links them to it for screen readers. */
let FieldComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-field',
            host: { class: 'field' },
            template: `
    <label class="field-label" [class.required]="isRequired()" [id]="id + '-label'" [for]="id">{{
      label()
    }}</label>
    <fieldset role="none" [disabled]="isLocked()"><ng-content /></fieldset>
    <div class="notes" aria-live="polite" [id]="id + '-notes'">
      @for (message of messages(); track $index) {
        <p class="message">{{ message }}</p>
      } @empty {
        @if (hint()) {
          <p class="muted">{{ hint() }}</p>
        }
      }
    </div>
  `,
            styles: `
    fieldset {
      display: contents;
    }

    .notes {
      font-size: var(--text-small);

      &:empty {
        position: absolute;
      }
    }

    .message {
      color: var(--danger);
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var FieldComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            FieldComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        label = input.required();
        hint = input();
        /** The mark follows the control's `required` rule unless this says otherwise. */
        mandatory = input();
        /**
         * Messages show once the control was touched or changed, and when it came with a wrong text, which nobody would find
         * otherwise. This says another time.
         */
        showMessages = input();
        /** Every failing rule's message instead of the first. */
        allMessages = input(false);
        /** The form's field, for a control that isn't bound to it with `formField`. */
        field = input();
        onlyHints = !!inject(HintsOnLeavingDirective, { optional: true });
        control = contentChild(FormField);
        text = contentChild(TypedText);
        state = computed(() => this.field()?.() ?? this.control()?.state());
        host = inject(ElementRef).nativeElement;
        screens = inject(SendingScreens);
        isLocked = computed(() => this.screens.isSending(this.host));
        id = `field-${nextId++}`;
        isRequired = computed(() => this.mandatory() ?? this.state()?.required() ?? false);
        messages = computed(() => {
            const [state, problem] = [this.state(), this.text()?.problem()];
            if (problem)
                return [problem];
            if (!state)
                return [];
            const isFilled = state.dirty() || (typeof state.value() === 'string' && !!state.value());
            if (!(this.showMessages() ?? (state.touched() || (isFilled && !this.onlyHints))))
                return [];
            const errors = this.allMessages() || this.onlyHints ? state.errors() : state.errors().slice(0, 1);
            return errors.flatMap(({ message }) => message ?? []);
        });
        constructor() {
            afterRenderEffect(() => {
                const attributes = {
                    id: this.id,
                    'aria-labelledby': `${this.id}-label`,
                    'aria-describedby': `${this.id}-notes`,
                    'aria-required': this.isRequired(),
                    'aria-invalid': this.messages().length > 0,
                };
                const element = this.host.querySelector('[role=radiogroup], [role=group], input, select, textarea');
                for (const [name, value] of Object.entries(attributes))
                    element?.setAttribute(name, String(value));
            });
        }
    };
    return FieldComponent = _classThis;
})();
export { FieldComponent };
