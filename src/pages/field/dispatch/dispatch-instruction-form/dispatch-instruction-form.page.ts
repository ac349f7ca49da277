import { Component, computed, inject, input, type OnInit, viewChild } from '@angular/core';
import {
  InstructionFormComponent,
  type InstructionFormSettings,
} from '@components/dispatch/instruction-form.component';
import { DesignerDesignation } from '@components/leads/designer-designation';
import { Loader } from '@services/feedback/loader';
import type { PaymentDetailsRecord } from '@services/records/book-kitchen/payment-details';
import { PaymentRecords } from '@services/records/book-kitchen/payment-records';
import type { DispatchInstruction } from '@services/records/dispatch/dispatch-instruction';
import { Dispatches } from '@services/records/dispatch/dispatches';
import { Notifications } from '@services/records/home/notifications';
import type { LeadInfo } from '@services/records/leads/lead';
import { Lookup } from '@services/requests/lookup';

/** The form for the instruction that the dispatch needs. It is stored with the lead's 30% payment. */
@Component({
  selector: 'page-dispatch-instruction-form',
  imports: [InstructionFormComponent],
  template: '<app-instruction-form [leadId]="leadId()" [dealerCode]="dealerCode()" [settings]="settings" />',
})
export class DispatchInstructionFormPage implements OnInit {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  private readonly payments = inject(PaymentRecords);
  private readonly notifications = inject(Notifications);
  private readonly dispatches = inject(Dispatches);
  private readonly loader = inject(Loader);
  private readonly form = viewChild(InstructionFormComponent);
  private readonly designer = new DesignerDesignation(computed(() => this.form()?.lead()));
  private readonly paymentInfo = new Lookup<PaymentDetailsRecord>();

  protected readonly settings: InstructionFormSettings = {
    heading: 'Dispatch Instruction',
    confirm:
      'Are you sure to submit the dispatch instruction details filled? Once form submitted cannot be changed.',
    success: 'Dispatch Instruction Data Captured Successfully.',
    needs: this.paymentInfo,
    checkDate: () => this.paymentInfo.value()?.CHEQUE_DATE,
    send: (lead, instruction) => this.save(lead, instruction),
  };

  ngOnInit(): void {
    void this.paymentInfo.load(async () => {
      const [row] = await this.loader.during(this.payments.getPaymentInfo(this.leadId(), '30%'));
      // Without the id of the payment, the instruction would be stored as a new payment of nothing.
      if (!row?.ID) throw new Error('The site has no 30% payment');
      return row;
    });
  }

  private async save(lead: LeadInfo, instruction: DispatchInstruction): Promise<void> {
    await this.dispatches.addInstruction(lead, this.paymentInfo.value()?.ID, instruction);
    void this.notifications.announce(lead, {
      LAST_ACTION_PERFORMED: 'Dispatch Instruction request created',
      NOTIFICATION_SENT_FROM_DESIGNATION: 'SUPERVISOR',
      NOTIFICATION_SENT_TO_DESIGNATION: this.designer.sendToDesignation(),
    });
  }
}
