import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { AssignFormComponent } from '@components/desks/modal/assign-form.component';
import { ReasonFormComponent } from '@components/desks/modal/reason-form.component';
import { Toasts } from '@services/feedback/toasts';
import { Desks } from '@services/records/desks/desks';
import { Workflows } from '@services/records/leads/workflows';
/** Gives an order to a member of the tech check, or rejects it. Its design stays locked: the designer can unlock it. */
let TcAssignModalPage = (() => {
    let _classDecorators = [Component({
            selector: 'app-tc-assign-modal',
            imports: [AssignFormComponent, ReasonFormComponent],
            template: `
    @if (data().from === 'selectmember') {
      <app-assign-form [assignment]="assignment" />
    } @else {
      <app-reason-form [referral]="referral" />
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var TcAssignModalPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            TcAssignModalPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        data = input.required();
        desks = inject(Desks);
        workflows = inject(Workflows);
        toasts = inject(Toasts);
        assignment = {
            members: () => this.desks.members('ho_tech_Auth'),
            byName: true,
            tellsFailure: true,
            send: (member) => this.workflows.handOver(this.data().list, { activity: 'TC_RE-ASSIGNMENT', member }),
        };
        referral = {
            question: 'Are you sure you want to reject order?',
            send: (reason) => this.workflows.handOver(this.data().list, { activity: 'HO_TECHCHECK_REQUEST_REJECTED', reason }),
            told: () => this.toasts.showToast('Lead has been rejected successfully.'),
        };
    };
    return TcAssignModalPage = _classThis;
})();
export { TcAssignModalPage };
