import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input, signal } from '@angular/core';
import { Navigation } from '@services/navigation/navigation';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
/** The round button over a list, which unfolds upwards into the screens that it opens. */
let FloatingMenuComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-floating-menu',
            imports: [IconButtonComponent],
            host: { class: 'bar floating', '(keydown.escape)': 'isOpen.set(false)' },
            styles: `
    :host {
      flex-direction: column-reverse;
      align-items: end;
      gap: var(--space-2);
    }

    .button {
      min-width: 160px;
      border-radius: var(--touch);
      box-shadow: var(--shadow-raised);
      pointer-events: auto;
    }
  `,
            template: `
    <button
      class="filled"
      label="Lead actions"
      [appIconButton]="isOpen() ? 'close' : 'add'"
      [attr.aria-expanded]="isOpen()"
      (click)="isOpen.set(!isOpen())"
    ></button>
    @if (isOpen()) {
      @for (entry of entries(); track entry) {
        <button type="button" class="button" (click)="open(entry[1])">{{ entry[0] }}</button>
      }
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var FloatingMenuComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            FloatingMenuComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        entries = input.required();
        navigation = inject(Navigation);
        isOpen = signal(false);
        open(screen) {
            this.isOpen.set(false);
            void this.navigation.push(screen);
        }
    };
    return FloatingMenuComponent = _classThis;
})();
export { FloatingMenuComponent };
