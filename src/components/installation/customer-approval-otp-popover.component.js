import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { OverlayRef } from '@services/feedback/overlays';
import { submitter } from '@services/feedback/submitter';
import { AlreadyTold } from '@services/feedback/toasts';
import { installationUpdate } from '@services/records/installation/installation-update';
import { CUSTOMER_APPROVAL, JobOtps } from '@services/records/installation/job-otps';
import { Leads } from '@services/records/leads/leads';
import { LoadedLead } from '../leads/loaded-lead';
import { FieldComponent } from '../ui/form/field.component';
import { IconButtonComponent } from '../ui/icon/icon-button.component';
import { LoadFailedComponent } from '../ui/state/load-failed.component';
/** Takes the password that the customer was sent, and records the approval of the job on the lead. */
let CustomerApprovalOtpPopoverComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-customer-approval-otp-popover',
            imports: [FieldComponent, IconButtonComponent, LoadFailedComponent],
            template: `
    @let lead = leadInfo.lead();
    <form class="sheet" novalidate (submit)="$event.preventDefault(); lead && submit(lead)">
      <div class="heading-row">
        <p class="muted">The customer has been sent a password by SMS.</p>
        <button appIconButton="close" label="Close" (click)="overlay.close('backdrop')"></button>
      </div>
      @if (leadInfo.loadFailed()) {
        <app-load-failed text="This lead could not be loaded." [inline]="true" (retry)="leadInfo.retry()" />
      }
      <app-field label="Enter OTP" [mandatory]="true">
        <input
          #box
          data-autofocus
          inputmode="numeric"
          autocomplete="off"
          maxlength="4"
          placeholder="Enter OTP"
          [value]="enteredOtp()"
          (input)="enteredOtp.set(box.value)"
        />
      </app-field>
      <button type="button" class="link" [disabled]="!lead" (click)="lead && request(lead)">
        Request New OTP
      </button>
      <button type="submit" class="button primary" [disabled]="!lead || !enteredOtp().trim()">Submit</button>
    </form>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CustomerApprovalOtpPopoverComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CustomerApprovalOtpPopoverComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        obj = input.required();
        otps = inject(JobOtps);
        leads = inject(Leads);
        dialogs = inject(Dialogs);
        send = submitter();
        overlay = inject(OverlayRef);
        enteredOtp = signal('');
        leadInfo = new LoadedLead(computed(() => this.obj().SITE_ID), computed(() => this.obj().AGENT_CODE));
        ngOnInit() {
            void this.leadInfo.load();
        }
        request(lead) {
            this.enteredOtp.set('');
            void this.send(this.otps.requesting(lead));
        }
        submit(lead) {
            void this.send({
                send: () => this.verify(lead).then(() => this.onSkip(lead)),
                done: () => this.overlay.close('approved'),
            });
        }
        async verify(lead) {
            const problem = await this.otps.verify(this.enteredOtp(), lead.SITE_ID);
            if (!problem)
                return;
            void this.dialogs.failureAlert(problem);
            throw new AlreadyTold();
        }
        onSkip(lead) {
            return this.leads.step(lead, (current) => installationUpdate(current, this.obj().USER_ID, {
                LAST_UPDATE_ACTIVITY: CUSTOMER_APPROVAL,
                EXPECTED_CLOSURE_DATE: current.EXPECTED_CLOSURE_DATE,
            }));
        }
    };
    return CustomerApprovalOtpPopoverComponent = _classThis;
})();
export { CustomerApprovalOtpPopoverComponent };
