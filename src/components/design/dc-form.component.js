import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { submitter } from '@services/feedback/submitter';
import { onScreenEnter, screenCloser } from '@services/navigation/screen-hooks';
import { isLost } from '@services/records/leads/lead-changes';
import { LoadedLead } from '../leads/loaded-lead';
import { UserService } from '@services/session/user.service';
import { today } from '@services/values/dates';
import { DateFieldComponent } from '../ui/form/date-field.component';
import { FieldComponent } from '../ui/form/field.component';
import { FormPageComponent } from '../ui/form/form-page.component';
/** A screen that settles a lead's way through the design centre: the host's own fields, then the ready date. */
let DcFormComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-dc-form',
            imports: [DateFieldComponent, FieldComponent, FormPageComponent],
            templateUrl: './dc-form.component.html',
            styles: ':host { display: contents; }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DcFormComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DcFormComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        settings = input.required();
        /** Whether the host's own fields are filled. */
        isComplete = input(true);
        user = inject(UserService);
        loader = inject(Loader);
        back = screenCloser();
        submit = submitter();
        source = new LoadedLead(this.leadId, this.dealerCode);
        readyDate = signal('');
        minDate = today();
        /** Either form would move such a lead back, or hand it to a desk that no longer deals with it. */
        hasLeftDesign = computed(() => {
            const lead = this.source.lead();
            return !!lead && (lead.CURRENT_STAGE !== 'DESIGN' || isLost(lead));
        });
        isReadOnly = computed(() => this.user.ISDNO() || this.hasLeftDesign() || this.source.hasMoved());
        constructor() {
            onScreenEnter(() => this.loader.during(this.source.load()));
        }
        onSubmit() {
            const lead = this.source.lead();
            if (!lead || this.isReadOnly())
                return;
            const { send, success } = this.settings();
            void this.submit({
                checks: [[!!this.readyDate(), 'Please Select Kitchen Ready Date.']],
                send: () => send(lead, this.readyDate()),
                success,
                done: this.back,
            });
        }
    };
    return DcFormComponent = _classThis;
})();
export { DcFormComponent };
