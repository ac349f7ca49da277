import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input, signal } from '@angular/core';
import { OverlayRef } from '@services/feedback/overlays';
import { submitter } from '@services/feedback/submitter';
import { FieldComponent } from '../../ui/form/field.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
/** The face of a desk's modal that hands a site back to its designer, with a reason. */
let ReasonFormComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-reason-form',
            imports: [FieldComponent, IconButtonComponent],
            host: { class: 'sheet' },
            template: `
    <div class="heading-row">
      <h2>Alert</h2>
      <button appIconButton="close" label="Close" (click)="overlay.close('backdrop')"></button>
    </div>
    <h3>{{ referral().question }}</h3>
    <app-field label="If yes,Please enter the reason.">
      <textarea
        #box
        rows="3"
        placeholder="Enter Reason"
        data-autofocus
        (input)="enteredReason.set(box.value)"
      ></textarea>
    </app-field>
    <div class="sheet-buttons">
      <button type="button" class="button" (click)="overlay.close('backdrop')">Cancel</button>
      <button type="button" class="button primary" [disabled]="!enteredReason().trim()" (click)="onSubmit()">
        Submit
      </button>
    </div>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ReasonFormComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ReasonFormComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        referral = input.required();
        submit = submitter();
        overlay = inject(OverlayRef);
        enteredReason = signal('');
        onSubmit() {
            const { send, told } = this.referral();
            void this.submit({
                send: (once) => send(this.enteredReason(), once),
                done: async () => {
                    await told();
                    this.overlay.close('submit');
                },
            });
        }
    };
    return ReasonFormComponent = _classThis;
})();
export { ReasonFormComponent };
