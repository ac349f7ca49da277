import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { disabled, form, FormField, required } from '@angular/forms/signals';
import { OverlayRef } from '@services/feedback/overlays';
import { submitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import { Leads } from '@services/records/leads/leads';
import { UserService } from '@services/session/user.service';
import { backEndDate, compareDates, today } from '@services/values/dates';
import { ChoiceComponent } from '../../ui/form/choice.component';
import { DateFieldComponent } from '../../ui/form/date-field.component';
import { FieldComponent } from '../../ui/form/field.component';
import { trimControls } from '../../ui/form/rules';
/** A lead's target date and the reason for it. Only a target that has passed can be set anew. */
let TargetSlaPopoverComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-target-sla-popover',
            imports: [ChoiceComponent, DateFieldComponent, FieldComponent, FormField],
            templateUrl: './target-sla-popover.component.html',
            host: { class: 'sheet' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var TargetSlaPopoverComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            TargetSlaPopoverComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        data = input.required();
        overlay = inject(OverlayRef);
        leads = inject(Leads);
        toasts = inject(Toasts);
        user = inject(UserService);
        send = submitter();
        minDate = today();
        reasonList = [
            'Material Unavailability',
            'Manpower Unavailability',
            'Installation Hold By Client',
        ];
        submitted = signal(false);
        isOverdue = computed(() => this.data().lead.SLA_OVERDUE === 'YES');
        isUnplanned = computed(() => this.data().from === 'unplanned-sites');
        hasButtons = computed(() => !this.user.ISDNO() || this.data().lead.CURRENT_STAGE === 'D&O_APPROVAL');
        target = linkedSignal(() => ({
            slaDate: backEndDate(this.data().lead.TARGET_SLA_DATE),
            reason: this.isUnplanned() ? '' : (this.data().lead.TARGET_SLA_REASON ?? ''),
        }));
        targetSlaForm = form(this.target, (path) => {
            disabled(path.slaDate, { when: () => !this.isOverdue() });
            disabled(path.reason, { when: () => !this.isOverdue() && !this.isUnplanned() });
            required(path.reason, { message: 'Please Enter Reason.' });
        });
        cancel() {
            this.overlay.close();
        }
        submit() {
            const { slaDate } = this.target();
            if (!slaDate || !compareDates(slaDate))
                return this.toasts.showToast('SLA date cannot be past date');
            this.submitted.set(true);
            trimControls(this.targetSlaForm.reason);
            void this.send({
                form: this.targetSlaForm,
                send: () => this.saveTarget(),
                toast: 'Data Updated Successfully',
                done: () => this.overlay.close('saved'),
            });
        }
        saveTarget() {
            const { slaDate, reason } = this.target();
            const type = this.isUnplanned() ? 'UNPLANNED_TARGET_SLA' : 'TARGET_SLA';
            return this.leads.setTarget(this.data().lead, slaDate, reason, type);
        }
    };
    return TargetSlaPopoverComponent = _classThis;
})();
export { TargetSlaPopoverComponent };
