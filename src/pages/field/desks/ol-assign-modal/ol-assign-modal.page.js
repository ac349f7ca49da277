import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { DeskDialogs } from '@components/desks/detail/desk-steps';
import { AssignFormComponent } from '@components/desks/modal/assign-form.component';
import { ReasonFormComponent } from '@components/desks/modal/reason-form.component';
import { FinalizedProjects } from '@services/design-platform/finalized-projects';
import { Desks } from '@services/records/desks/desks';
import { rejection } from '@services/records/desks/ol-updates';
import { Leads } from '@services/records/leads/leads';
import { Workflows } from '@services/records/leads/workflows';
import { UserService } from '@services/session/user.service';
/** Gives an order to a member of the order-logging desk, or rejects it and opens its design for the designer. */
let OlAssignModalPage = (() => {
    let _classDecorators = [Component({
            selector: 'app-ol-assign-modal',
            imports: [AssignFormComponent, ReasonFormComponent],
            template: `
    @if (data().from === 'reject') {
      <app-reason-form [referral]="referral" />
    } @else {
      <app-assign-form [assignment]="assignment" />
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var OlAssignModalPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            OlAssignModalPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        data = input.required();
        desks = inject(Desks);
        workflows = inject(Workflows);
        leads = inject(Leads);
        user = inject(UserService);
        dialogs = inject(DeskDialogs);
        designs = inject(FinalizedProjects);
        assignment = {
            members: () => this.desks.members('ol_Auth'),
            byName: true,
            tellsFailure: true,
            send: (member) => this.workflows.handOver(this.data().list, { activity: 'OL_RE-ASSIGNMENT', member }),
        };
        referral = {
            question: 'Are you sure you want to reject order?',
            send: (reason) => this.rejectOrder(this.data().list, reason),
            told: () => this.dialogs.sucessAlert('Order Rejected Successfully'),
        };
        async rejectOrder(order, reason) {
            await this.designs.unlockForDesigner(order, 'Unexpected errror occured while unlocking design.Please try agian later.!!');
            return this.leads.step(order, (lead) => rejection(lead, this.user.USERNAME(), reason), 'put');
        }
    };
    return OlAssignModalPage = _classThis;
})();
export { OlAssignModalPage };
