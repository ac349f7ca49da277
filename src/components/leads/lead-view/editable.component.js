import { __esDecorate, __runInitializers } from "tslib";
import { afterNextRender, Component, ElementRef, inject, Injector, input, output } from '@angular/core';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
/** A locked field, with the pencil that unlocks it. */
let EditableComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-editable',
            imports: [IconButtonComponent],
            template: `
    <ng-content />
    @if (hasPencil()) {
      <button appIconButton="edit" [label]="'Edit ' + what()" (click)="unlock()"></button>
    }
  `,
            styles: `
    :host {
      display: grid;
      grid-auto-flow: column;
      grid-template-columns: minmax(0, 1fr);
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var EditableComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            EditableComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        what = input.required();
        hasPencil = input.required();
        edit = output();
        host = inject(ElementRef).nativeElement;
        injector = inject(Injector);
        unlock() {
            this.edit.emit();
            afterNextRender(() => this.host.querySelector('input, select')?.focus(), {
                injector: this.injector,
            });
        }
    };
    return EditableComponent = _classThis;
})();
export { EditableComponent };
