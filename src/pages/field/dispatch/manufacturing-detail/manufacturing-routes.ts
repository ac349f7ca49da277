import { inject } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { gatekeeper } from '@services/feedback/gatekeeper';
import { Navigation } from '@services/navigation/navigation';
import { sharePaymentParamsOf } from '@services/records/book-kitchen/payment-records';
import type { DispatchInstruction } from '@services/records/dispatch/dispatch-instruction';
import { type LeadInfo, leadParamsOf } from '@services/records/leads/lead';
import { UserService } from '@services/session/user.service';
import type { ManufacturingGates } from './manufacturing-gates';

const PAYMENT_FIRST = 'You can fill this form once designer has filled the 30% payment details.';
const READINESS_FIRST = 'You can fill this form once site readiness form is filled by you.';
const COLLECTED = {
  customer: 'Customer payment collected.You cannot make any changes now',
  dealer: 'Dealer payment collected.You cannot make any changes now',
};

/**
 * Opens the screen of each row, or says why that isn't possible yet. The rows call these only when their
 * lookups have answered.
 */
export class ManufacturingRoutes {
  private readonly navigation = inject(Navigation);
  private readonly dialogs = inject(Dialogs);
  private readonly user = inject(UserService);
  private readonly passes = gatekeeper();

  constructor(private readonly gates: ManufacturingGates) {}

  moveToPaymentCollections(lead: LeadInfo, from: 'dealer' | 'customer'): Promise<void> {
    const payer = this.gates.payer();
    if (payer && payer !== from) return this.dialogs.failureAlert(COLLECTED[payer]);
    return this.navigation.push('ThirtyPercentPaymentPage', sharePaymentParamsOf(lead, from));
  }

  /** Opens the site readiness form. People who can't fill it in may always read it. */
  async moveToSiteReadiness(lead: LeadInfo): Promise<void> {
    const isSupervisor = this.user.isOneOf(['SUPERVISOR']);
    if (isSupervisor && !(await this.passes(this.gates.payment, this.whyUnpaid))) return;
    if ((isSupervisor || this.user.ISADMIN()) && this.gates.isSiteFormFilled())
      return this.dialogs.failureAlert('Site Readiness Form Has Already Been Submitted.');
    return this.navigation.push('SiteReadinessFormPage', {
      ...leadParamsOf(lead),
      projectType: lead.PROJECT_TYPE,
    });
  }

  async moveToDispatchInstructions(lead: LeadInfo): Promise<void> {
    const refusal = () => {
      if (this.gates.isDispatchInsFilled()) return undefined;
      return this.whyUnpaid() ?? (this.gates.isSiteReady() ? undefined : READINESS_FIRST);
    };
    if (!(await this.passes(this.gates.paymentAndReadiness, refusal))) return;
    return this.gates.isDispatchInsFilled()
      ? this.moveToDispatchIns(lead, this.gates.paymentData())
      : this.navigation.push('DispatchInstructionFormPage', leadParamsOf(lead));
  }

  moveToDispatchInstructionsOne(lead: LeadInfo): Promise<void> {
    const stored = this.gates.instructionOne.value();
    return stored
      ? this.moveToDispatchIns(lead, stored)
      : this.navigation.push('DispatchInstructionOnePage', leadParamsOf(lead));
  }

  private readonly whyUnpaid = () => (this.gates.payer() ? undefined : PAYMENT_FIRST);

  moveToDispatchIns(lead: LeadInfo, DI_data: Partial<DispatchInstruction> | undefined): Promise<void> {
    return this.navigation.push('DispatchInstructionViewPage', { ...leadParamsOf(lead), DI_data });
  }
}
