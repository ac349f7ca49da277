import { computed, inject, type Signal } from '@angular/core';
import { ToldLookup } from '@components/ui/state/told-lookup';
import { followWrites } from '@services/navigation/follow-writes';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { payerOf, type PaymentDetailsRecord } from '@services/records/book-kitchen/payment-details';
import type { DispatchInstructionOneRecord } from '@services/records/dispatch/dispatch-instruction';
import { Dispatches } from '@services/records/dispatch/dispatches';
import { isAnswered } from '@services/records/installation/site-readiness';
import { SiteReadinessForms } from '@services/records/installation/site-readiness-forms';
import type { LeadInfo } from '@services/records/leads/lead';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { allOf, Lookup } from '@services/requests/lookup';
import { type Needs, toldBy } from '@services/values/needs';

/** What must be in place before the goods leave the factory. It is read anew each time the screen is entered. */
export class ManufacturingGates {
  private readonly dispatches = inject(Dispatches);
  private readonly forms = inject(SiteReadinessForms);

  readonly payment = new Lookup<PaymentDetailsRecord | undefined>();
  readonly paymentData = this.payment.value;
  /** Who has paid the 30%, if anybody has. */
  readonly payer = computed(() => {
    const row = this.paymentData();
    return row && payerOf(row);
  });
  /**
   * Whether the dispatch instruction was given. It has no record of its own, but is stored as the address in
   * the payment's record.
   */
  readonly isDispatchInsFilled = computed(() => !!this.paymentData()?.ADDRESS);

  readonly instructionOne = new Lookup<DispatchInstructionOneRecord | undefined>();

  readonly isProjectTypeSmall = computed(() => isProjectTypeSmall(this.lead()));
  /** What there is of the site readiness form. Answers that were saved but not submitted count too. */
  readonly readiness = new ToldLookup<{ isAnswered: boolean; hasEvidence: boolean }>();
  readonly isSiteFormFilled = computed(() => {
    const site = this.readiness.value();
    return !!site?.isAnswered && site.hasEvidence;
  });
  readonly paymentAndReadiness = allOf(this.payment, this.readiness);
  /** The reads that decide where the instruction's row leads. */
  readonly instruction = computed(() =>
    this.isProjectTypeSmall() || this.isDispatchInsFilled() ? this.payment : this.paymentAndReadiness,
  );

  readonly isSiteReady = computed(() => this.isProjectTypeSmall() || this.isSiteFormFilled());
  readonly needs = computed((): Needs => ({
    '30% payment': toldBy(this.payment, this.payer()),
    'dispatch instruction': toldBy(this.payment, this.isDispatchInsFilled()),
    'site readiness form': toldBy(this.readiness, this.isSiteReady()),
  }));

  constructor(
    leadId: Signal<string>,
    private readonly lead: Signal<LeadInfo | undefined>,
  ) {
    onScreenEnter(() => {
      this.readiness.forget();
      this.load(leadId());
    });
    followWrites(leadId, () => this.load(leadId()));
  }

  /** Reads the site readiness form, after the lead: the evidence is filed under its project type. */
  readSite({ SITE_ID, AGENT_CODE, PROJECT_TYPE }: LeadInfo): void {
    void this.readiness.load(async () => {
      const [saved, evidence] = await Promise.all([
        this.forms.checkSiteReadiness(SITE_ID, AGENT_CODE),
        this.forms.evidence(SITE_ID, PROJECT_TYPE),
      ]);
      return { isAnswered: !!saved && isAnswered(saved.FORM_OPTIONS), hasEvidence: evidence.length > 0 };
    });
  }

  private load(siteId: string): void {
    void this.payment.renew(() => this.dispatches.getInstructionRow(siteId));
    void this.instructionOne.load(() => this.dispatches.getDisatchInsOneInfo(siteId));
  }
}
