import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { OverlayRef } from '@services/feedback/overlays';
import { submitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import { personName } from '@services/records/desks/desk-site';
import { Lookup } from '@services/requests/lookup';
import { FieldComponent } from '../../ui/form/field.component';
import { SelectComponent } from '../../ui/form/select.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
const TOAST_DELAY = 300;
/** The face of a desk's modal that gives a site to one of the desk's members. */
let AssignFormComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-assign-form',
            imports: [FieldComponent, IconButtonComponent, LoadFailedComponent, SelectComponent],
            host: { class: 'sheet' },
            template: `
    <div class="heading-row">
      <h2>Assign To</h2>
      <button appIconButton="close" label="Close" (click)="overlay.close('backdrop')"></button>
    </div>
    <app-field label="Member">
      <app-select placeholder="Select Member" [options]="memberList()" [(value)]="selectedMember" />
    </app-field>
    @if (members.state() === 'failed') {
      <app-load-failed text="The members could not be loaded." [inline]="true" (retry)="members.retry()" />
    }
    <button type="button" class="button primary" [disabled]="!selectedMember()" (click)="onSubmit()">
      Assign
    </button>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var AssignFormComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            AssignFormComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        assignment = input.required();
        loader = inject(Loader);
        toasts = inject(Toasts);
        submit = submitter();
        overlay = inject(OverlayRef);
        members = new Lookup();
        selectedMember = signal('');
        memberList = computed(() => {
            const list = (this.members.value() ?? []).map((user) => ({
                value: user.USERNAME,
                label: personName(user),
            }));
            return this.assignment().byName ? list.sort((one, other) => one.label.localeCompare(other.label)) : list;
        });
        ngOnInit() {
            const { members, tellsFailure } = this.assignment();
            void this.members.load(() => this.loader.during(members()), (failure) => tellsFailure && this.toasts.showFailure(failure));
        }
        onSubmit() {
            void this.submit({
                send: () => this.assignment().send(this.selectedMember()),
                done: () => {
                    this.overlay.close('submit');
                    setTimeout(() => this.toasts.showToast('Lead has been re-assigned successfully.'), TOAST_DELAY);
                },
            });
        }
    };
    return AssignFormComponent = _classThis;
})();
export { AssignFormComponent };
