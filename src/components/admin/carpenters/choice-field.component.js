import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, model, output } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { FieldComponent } from '../../ui/form/field.component';
import { labelled } from '../../ui/form/select.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
/** A marked field that a tap fills from a single-choice alert. "Ok" without a choice empties it. */
let ChoiceFieldComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-choice-field',
            imports: [FieldComponent, IconButtonComponent],
            template: `
    <app-field [label]="label()" [mandatory]="true">
      <span class="with-button">
        <input
          #box
          autocomplete="off"
          [placeholder]="placeholder() ?? question()"
          [readOnly]="!takesText()"
          [value]="shown()"
          (input)="value.set(box.value)"
          (click)="pick()"
        />
        <button appIconButton="expand" [label]="question()" (click)="pick()"></button>
      </span>
    </app-field>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ChoiceFieldComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ChoiceFieldComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        label = input.required();
        /** The alert's title. */
        question = input.required();
        placeholder = input();
        options = input.required();
        takesText = input(false);
        value = model('');
        /** After each "Ok", also for the value that the field had. */
        picked = output();
        dialogs = inject(Dialogs);
        shown = computed(() => labelled(this.options()).find(({ value }) => value === this.value())?.label ?? this.value());
        async pick() {
            const value = await this.dialogs.choose({
                title: this.question(),
                options: this.options(),
                submit: 'Ok',
            });
            if (value === undefined)
                return;
            this.value.set(value);
            this.picked.emit();
        }
    };
    return ChoiceFieldComponent = _classThis;
})();
export { ChoiceFieldComponent };
