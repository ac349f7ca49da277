import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { AssignFormComponent } from '@components/desks/modal/assign-form.component';
import { ReasonFormComponent } from '@components/desks/modal/reason-form.component';
import { Toasts } from '@services/feedback/toasts';
import { Desks } from '@services/records/desks/desks';
import { Workflows } from '@services/records/leads/workflows';
/** Gives a site to a member of the design centre, or refers it back to its designer. */
let DcAssignModalPage = (() => {
    let _classDecorators = [Component({
            selector: 'app-dc-assign-modal',
            imports: [AssignFormComponent, ReasonFormComponent],
            template: `
    @if (data().from === 'assign') {
      <app-assign-form [assignment]="assignment" />
    } @else {
      <app-reason-form [referral]="referral" />
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DcAssignModalPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DcAssignModalPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        data = input.required();
        desks = inject(Desks);
        workflows = inject(Workflows);
        toasts = inject(Toasts);
        assignment = {
            members: () => this.desks.designCentreMembers(),
            byName: false,
            tellsFailure: false,
            send: (member) => this.workflows.handOver(this.data().list, { activity: 'DC_RE-ASSIGNMENT', member }),
        };
        referral = {
            question: 'Are you sure you want to refer back?',
            send: (reason) => this.workflows.handOver(this.data().list, { activity: 'DC_REFER_BACK', reason }),
            told: () => this.toasts.showToast('Lead has been referred back successfully.'),
        };
    };
    return DcAssignModalPage = _classThis;
})();
export { DcAssignModalPage };
