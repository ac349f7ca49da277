import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { AlreadyTold } from '@services/feedback/toasts';
import { approvalUpdate } from '@services/records/installation/installation-update';
import { JobOtps } from '@services/records/installation/job-otps';
import type { LeadInfo } from '@services/records/leads/lead';
import { Leads } from '@services/records/leads/leads';
import { type Needs, UNREAD } from '@services/values/needs';
import { OverlayRef } from '@services/views/overlays';
import { submitter } from '@services/writes/submitter';
import { LoadedLead } from '../leads/loaded-lead';
import { FieldComponent } from '../ui/form/field.component';
import { NeedsDirective } from '../ui/form/needs.directive';
import { IconButtonComponent } from '../ui/icon/icon-button.component';
import { LoadFailedComponent } from '../ui/state/load-failed.component';

/** Asks for the password that the customer got by SMS, and records the customer's approval of the job. */
@Component({
  selector: 'app-customer-approval-otp-popover',
  imports: [FieldComponent, IconButtonComponent, LoadFailedComponent, NeedsDirective],
  template: `
    @let lead = leadInfo.lead();
    <form class="sheet" novalidate (submit)="$event.preventDefault(); lead && submit(lead)">
      <div class="heading-row">
        <p class="muted">The customer has been sent an OTP by SMS.</p>
        <button appIconButton="close" label="Close" (click)="overlay.close('backdrop')"></button>
      </div>
      <app-load-failed text="This lead could not be loaded." [lookup]="leadInfo" />
      <app-field label="Enter OTP" [mandatory]="true">
        <input
          #box
          inputmode="numeric"
          autocomplete="off"
          maxlength="4"
          placeholder="Enter OTP"
          [value]="enteredOtp()"
          (input)="enteredOtp.set(box.value)"
        />
      </app-field>
      @if (lead) {
        <button type="button" class="link" (click)="request(lead)">Request New OTP</button>
      }
      <div class="sheet-buttons">
        <button type="submit" class="button primary" [appNeeds]="needs()">Submit</button>
      </div>
    </form>
  `,
})
export class CustomerApprovalOtpPopoverComponent implements OnInit {
  readonly obj = input.required<{ SITE_ID: string; AGENT_CODE: string; USER_ID: string }>();

  private readonly otps = inject(JobOtps);
  private readonly leads = inject(Leads);
  private readonly dialogs = inject(Dialogs);
  private readonly send = submitter();

  protected readonly overlay = inject<OverlayRef<'approved' | 'backdrop'>>(OverlayRef);
  protected readonly enteredOtp = signal('');
  protected readonly leadInfo = new LoadedLead(
    computed(() => this.obj().SITE_ID),
    computed(() => this.obj().AGENT_CODE),
  );

  protected readonly needs = computed((): Needs => ({
    'the lead itself': this.leadInfo.lead() ?? UNREAD,
    'the OTP': this.enteredOtp().trim(),
  }));

  ngOnInit(): void {
    void this.leadInfo.load();
  }

  protected request(lead: LeadInfo): void {
    this.enteredOtp.set('');
    void this.send(this.otps.requesting(lead));
  }

  protected submit(lead: LeadInfo): void {
    void this.send({
      // The service may accept a correct password only once, so a retry doesn't send it again.
      send: async (once) => {
        await once(`password ${this.enteredOtp()}`, () => this.verify(lead));
        return this.onSkip(lead);
      },
      done: () => this.overlay.close('approved'),
    });
  }

  private async verify(lead: LeadInfo): Promise<void> {
    const problem = await this.otps.verify(this.enteredOtp(), lead.SITE_ID);
    if (!problem) return;
    void this.dialogs.failureAlert(problem);
    throw new AlreadyTold();
  }

  private onSkip(lead: LeadInfo) {
    return this.leads.step(lead, (current) => approvalUpdate(current, this.obj().USER_ID));
  }
}
