import { Component, computed, inject, input } from '@angular/core';
import { disabled, form, FormField, validate } from '@angular/forms/signals';
import { type DcForm, dcRefusal, PENDING_WITH_DC } from '@components/design/dc-state';
import { FinishTypeComponent } from '@components/design/finish-type.component';
import { FinishTypes } from '@components/design/finish-types';
import { amountRules } from '@components/design/quotation/amounts';
import { QuotationAmountsComponent } from '@components/design/quotation/quotation-amounts.component';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { whyReadOnly } from '@components/leads/detail-frame/holders';
import { LeadDetail, MAY_EDIT } from '@components/leads/detail-frame/lead-detail';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { ChargeQuestionComponent } from '@components/payments/charge-question.component';
import { ReturnedLeadComponent } from '@components/queries/returned-lead.component';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { gatekeeper } from '@services/feedback/gatekeeper';
import { leaveQuestion } from '@services/navigation/leave-question';
import { Navigation } from '@services/navigation/navigation';
import { type LeadInfo, leadParamsOf } from '@services/records/leads/lead';
import { isWithDealer } from '@services/records/leads/place';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { chargeOn, paymentParamsOf } from '@services/records/payments/payment';
import type { Retriable } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';
import { today } from '@services/values/dates';
import { missingOf, type Needs, toldBy } from '@services/values/needs';
import { DESIGN, INVALID_SIZE, needsForBooking, isValidSize } from './design';
import { DesignGates } from './design-gates';
import { DesignSteps } from './design-steps';

/** A lead while its kitchen is designed, quoted and validated, until it is booked. */
@Component({
  selector: 'page-design-detail',
  imports: [
    ChargeQuestionComponent,
    DateFieldComponent,
    DetailFrameComponent,
    FieldComponent,
    FinishTypeComponent,
    FormField,
    NeedsDirective,
    QuotationAmountsComponent,
    ReturnedLeadComponent,
    StepRowComponent,
  ],
  templateUrl: './design-detail.page.html',
})
export class DesignDetailPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  private readonly user = inject(UserService);
  private readonly navigation = inject(Navigation);
  private readonly mayDiscard = leaveQuestion();

  protected readonly gates = new DesignGates();
  protected readonly finishTypes = new FinishTypes();
  protected readonly detail: LeadDetail = new LeadDetail(this.leadId, this.dealerCode, {
    stages: ['DESIGN'],
    mayEdit: MAY_EDIT.designationIsOwnerGroup,
    decidesAnew: true,
    customerFields: 'namesAndAlternateEmail',
    loaded: (lead) => this.loaded(lead),
  });

  private readonly ownerShipFlag = computed(
    () => this.user.ISADMIN() || isWithDealer(this.detail.lead(), this.dealerCode()),
  );
  /**
   * Whether the design centre or another party has the lead. The owner group is checked too, since the
   * history doesn't show that once a query of the centre is answered.
   */
  protected readonly isDcLocked = computed(
    () =>
      this.detail.lead()?.OWNER_GROUP === 'DC' ||
      this.gates.validationMessage() === 'SUBMITTED TO DC' ||
      !this.ownerShipFlag(),
  );

  private readonly design = this.detail.draft(DESIGN);
  protected readonly steps = new DesignSteps(this.detail, this.design, this.gates);
  protected readonly designUpdateForm = form(this.design.entries, (path) => {
    disabled(path, { when: () => this.detail.isReadOnly() || this.isDcLocked() });
    amountRules(path.amounts);
    validate(path.kitchenSize, ({ value }) =>
      isValidSize(value(), this.detail.lead()) ? undefined : { kind: 'size', message: INVALID_SIZE },
    );
  });
  protected readonly isProjectTypeSmall = computed(() => isProjectTypeSmall(this.detail.lead()));
  protected readonly documentsNote = computed(() => {
    const design = this.gates.design.shown();
    if (!design?.project) return design && 'No project finalized yet!';
    return design.isVerified
      ? `${design.project.name} is finalized.`
      : `${design.project.name} is not verified. Please finalize it again.`;
  });
  protected readonly chargeOn = chargeOn;
  protected readonly minDate = today;

  /**
   * Says why nothing can be done while another party has the lead. It says nothing if the kitchen can be
   * booked all the same, as a small order can.
   */
  protected whyLocked(lead: LeadInfo): string | undefined {
    if (!this.isDcLocked() || !missingOf(this.needsForBooking(lead)).length) return undefined;
    return whyReadOnly(this.ownerShipFlag() ? { ...lead, OWNER_GROUP: 'DC' } : lead, this.user);
  }

  private readonly passes = gatekeeper();
  /** Reads the lead again, and then what the design centre says about it. */
  private readonly wholeLead: Retriable = {
    state: () => this.gates.dcState.state(),
    retry: () => this.detail.getLeadByID().then(() => this.gates.dcState.answer()),
  };
  /** Whether the question about the charge may be answered. If not, the user has been told why. */
  protected readonly mayAnswer = (refusal: () => string | undefined = () => undefined): Promise<boolean> =>
    this.passes(this.wholeLead, () => (this.isDcLocked() ? PENDING_WITH_DC : refusal()));

  protected needsForBooking(lead: LeadInfo): Needs {
    return needsForBooking(this.design.entries(), lead, {
      ownerShipFlag: this.ownerShipFlag(),
      isFinaizedProjectVerified: toldBy(this.gates.design, this.gates.isFinaizedProjectVerified()),
      isValidationCompleted: toldBy(this.gates.dcState, this.gates.isValidationCompleted()),
    });
  }

  protected async moveToSiteAddress(lead: LeadInfo): Promise<void> {
    await this.navigation.push('SiteAddressPage', {
      ...leadParamsOf(lead),
      userId: lead.CREATED_BY,
      leadOwnerDesignation: lead.OWNER_GROUP,
    });
  }

  protected async moveToDocument({ SITE_ID, AGENT_CODE }: LeadInfo): Promise<void> {
    if (await this.mayGoOn())
      await this.navigation.push('LeadDesignsPage', { param: SITE_ID, param1: 'DESIGN', param2: AGENT_CODE });
  }

  protected async moveToDcForm(dcForm: DcForm, lead: LeadInfo): Promise<void> {
    if (await this.mayGoOn(() => dcRefusal(this.gates.validationMessage(), dcForm)))
      await this.navigation.push(dcForm, leadParamsOf(lead));
  }

  protected async moveToRmPlanning(lead: LeadInfo): Promise<void> {
    if (await this.mayGoOn()) await this.navigation.push('RmPlanningPage', leadParamsOf(lead));
  }

  protected async moveToAmountPage(lead: LeadInfo): Promise<void> {
    const { answer, amount } = chargeOn(lead, 'DESIGN');
    const collected = `Advance amount RS.${amount ?? ''} has been collected.`;
    if (await this.mayGoOn(() => (answer === 'YES' ? collected : undefined)))
      await this.navigation.push('AdvanceAmountPage', paymentParamsOf(lead));
  }

  private async mayGoOn(refusal?: () => string | undefined): Promise<boolean> {
    return (await this.mayAnswer(refusal)) && this.mayDiscard();
  }

  private loaded(lead: LeadInfo): void {
    this.gates.load(lead);
    void this.finishTypes.getFinishTypeList(lead.PROJECT_TYPE);
  }
}
