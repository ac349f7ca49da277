import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input, signal } from '@angular/core';
import { form, FormField, required } from '@angular/forms/signals';
import { AppEvents } from '@services/events/app-events';
import { OverlayRef } from '@services/feedback/overlays';
import { submitter } from '@services/feedback/submitter';
import { Leads } from '@services/records/leads/leads';
import { UserService } from '@services/session/user.service';
import { FieldComponent } from '../../ui/form/field.component';
import { trimControls } from '../../ui/form/rules';
import { SelectComponent } from '../../ui/form/select.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { lostUpdate } from './lost-update';
/** Asks why a lead is lost, and takes it out of every list. */
let MoveToLostModalComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-move-to-lost-modal',
            imports: [FieldComponent, FormField, IconButtonComponent, SelectComponent],
            templateUrl: './move-to-lost-modal.component.html',
            host: { class: 'sheet' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var MoveToLostModalComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            MoveToLostModalComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        data = input.required();
        overlay = inject(OverlayRef);
        leads = inject(Leads);
        events = inject(AppEvents);
        user = inject(UserService);
        submit = submitter();
        loss = signal({ reason: '', remarks: '' });
        lostForm = form(this.loss, (path) => {
            required(path.reason, { message: 'Please Select Reason.' });
            required(path.remarks, { message: 'Please Enter Remarks' });
        });
        submitted = signal(false);
        onSubmit() {
            this.submitted.set(true);
            trimControls(this.lostForm.remarks);
            void this.submit({
                form: this.lostForm,
                send: () => this.markAsLost(),
                toast: 'Lead Moved To Lost Successfully.',
                done: () => {
                    this.events.refreshMenuCounter();
                    this.close('submit');
                },
            });
        }
        close(result) {
            this.overlay.close(result);
        }
        markAsLost() {
            const { selectedCard, userId } = this.data();
            const { reason, remarks } = this.loss();
            const channel = this.user.DESIGNATION() === 'RM' ? 'rm' : 'post';
            const loss = { LOST_REASON: reason, REMARKS: remarks, LAST_UPDATED_BY: userId };
            return this.leads.step(selectedCard, (lead) => lostUpdate(lead, loss, channel), channel);
        }
    };
    return MoveToLostModalComponent = _classThis;
})();
export { MoveToLostModalComponent };
