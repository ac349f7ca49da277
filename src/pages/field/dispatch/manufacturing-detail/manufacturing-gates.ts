import { computed, effect, inject, type Signal, untracked } from '@angular/core';
import { ToldLookup } from '@components/ui/state/told-lookup';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { payerOf, type PaymentDetailsRecord } from '@services/records/book-kitchen/payment-details';
import type { DispatchInstructionOneRecord } from '@services/records/dispatch/dispatch-instruction';
import { Dispatches } from '@services/records/dispatch/dispatches';
import { isAnswered } from '@services/records/installation/site-readiness';
import { SiteReadinessForms } from '@services/records/installation/site-readiness-forms';
import type { LeadInfo } from '@services/records/leads/lead';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { allOf, Lookup, type Retriable } from '@services/requests/lookup';
import { type Needs, toldBy } from '@services/values/needs';
import { followWrites } from '@services/writes/follow';

/** What must be in place before the goods leave the factory. It is read anew each time the screen is entered. */
export class ManufacturingGates {
  private readonly dispatches = inject(Dispatches);
  private readonly forms = inject(SiteReadinessForms);
  private readonly answers = new Lookup<boolean>();
  private readonly evidence = new ToldLookup<boolean>();

  readonly payment = new Lookup<PaymentDetailsRecord | undefined>();
  readonly paymentData = this.payment.value;
  /** Who has paid the 30%, if anybody has. */
  readonly payer = computed(() => {
    const row = this.paymentData();
    return row && payerOf(row);
  });
  /** The instruction has no record of its own: its address on the payment's row is the sign of it. */
  readonly isDispatchInsFilled = computed(() => !!this.paymentData()?.ADDRESS);

  readonly instructionOne = new Lookup<DispatchInstructionOneRecord | undefined>();

  readonly isProjectTypeSmall = computed(() => isProjectTypeSmall(this.lead()));
  /** Answers that were saved without submitting count too. */
  readonly siteReadinessFormStatus = computed(() => !!this.answers.value());
  readonly isSiteFormFilled = computed(() => this.siteReadinessFormStatus() && !!this.evidence.value());
  readonly readiness = computed((): Retriable =>
    this.siteReadinessFormStatus() ? this.evidence : this.answers,
  );
  readonly paymentAndReadiness = computed(() => allOf(this.payment, this.readiness()));
  /** The reads that decide where the instruction's row leads. */
  readonly instruction = computed(() =>
    this.isProjectTypeSmall() || this.isDispatchInsFilled() ? this.payment : this.paymentAndReadiness(),
  );

  readonly isSiteReady = computed(() => this.isProjectTypeSmall() || this.isSiteFormFilled());
  readonly needs = computed((): Needs => ({
    'dispatch instruction': toldBy(this.payment, this.isDispatchInsFilled()),
    'site readiness form': toldBy(this.readiness(), this.isSiteReady()),
  }));

  constructor(
    leadId: Signal<string>,
    dealerCode: Signal<string>,
    private readonly lead: Signal<LeadInfo | undefined>,
  ) {
    onScreenEnter(() => this.load(leadId(), dealerCode()));
    followWrites(leadId, () => this.load(leadId(), dealerCode()));

    // The evidence is filed under the project type, so its lookup waits for the lead as well as for the form.
    const projectType = computed(() => lead() && (lead()?.PROJECT_TYPE ?? ''));
    effect(() => {
      const type = projectType();
      if (type !== undefined && this.siteReadinessFormStatus())
        untracked(() => this.getSiteReadinessImgList(leadId(), type));
    });
  }

  private load(siteId: string, dealerCode: string): void {
    void this.payment.load(() => this.dispatches.getInstructionRow(siteId));
    void this.instructionOne.load(() => this.dispatches.getDisatchInsOneInfo(siteId));
    void this.answers.load(async () => {
      const saved = await this.forms.checkSiteReadiness(siteId, dealerCode);
      return !!saved && isAnswered(saved.FORM_OPTIONS);
    });
  }

  private getSiteReadinessImgList(siteId: string, projectType: string): void {
    void this.evidence.load(async () => (await this.forms.evidence(siteId, projectType)).length > 0);
  }
}
