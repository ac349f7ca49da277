import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { Draft } from '@components/leads/draft';
import { FieldComponent } from '@components/ui/form/field.component';
import { submitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import { leadForm } from '@services/records/leads/lead-form';
import { Leads } from '@services/records/leads/leads';
import { describeUpdateFailure } from '@services/requests/replies';
const AID_DETAILS = leadForm({ aidArchtName: 'AID_ARCHITECT_NAME', aidTessraProID: 'AID_TESSRAPRO_ID' });
/** The architect who referred the lead. */
let AidDetailsComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-aid-details',
            imports: [FieldComponent, FormField],
            host: { class: 'card', role: 'region', 'aria-label': 'AID Details' },
            template: `
    <h2>AID Details</h2>
    @if (editable()) {
      <form class="screen-form" novalidate (submit)="$event.preventDefault(); updateAIDDetails()">
        <div class="fields">
          <app-field label="AID ARCHITECT NAME">
            <input autocomplete="off" [formField]="form.aidArchtName" />
          </app-field>
          <app-field label="AID TESSRAPRO ID">
            <input autocomplete="off" [formField]="form.aidTessraProID" />
          </app-field>
        </div>
        <div class="button-row"><button type="submit" class="button">Update AID Details</button></div>
      </form>
    } @else {
      <p><span class="muted">AID ARCHITECT NAME: </span>{{ lead().AID_ARCHITECT_NAME }}</p>
      <p><span class="muted">AID TESSRAPRO ID: </span>{{ lead().AID_TESSRAPRO_ID }}</p>
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var AidDetailsComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            AidDetailsComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        lead = input.required();
        editable = input.required();
        leads = inject(Leads);
        toasts = inject(Toasts);
        submit = submitter();
        details = new Draft(AID_DETAILS, this.lead);
        form = form(this.details.entries);
        updateAIDDetails() {
            const refused = 'Failed to update AID details.Please try again later.';
            void this.submit({
                loaderText: 'Updating AID details...',
                send: () => this.leads.updateDetails(this.lead(), 'UPDATE_AID_DETAILS', (lead) => AID_DETAILS.send(this.details.onto(lead))),
                failed: (failure) => this.toasts.showToast(describeUpdateFailure(failure, refused, 'updating AID details')),
                toast: 'AID Details Updated Successfully.',
            });
        }
    };
    return AidDetailsComponent = _classThis;
})();
export { AidDetailsComponent };
