import { Component, computed, inject, input, signal } from '@angular/core';
import { disabled, form, FormField } from '@angular/forms/signals';
import { amountRules } from '@components/design/quotation/amounts';
import { QuotationAmountsComponent } from '@components/design/quotation/quotation-amounts.component';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { LeadDetail, MAY_EDIT } from '@components/leads/detail-frame/lead-detail';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { SelectComponent } from '@components/ui/form/select.component';
import { DESIGNS } from '@services/design-platform/platform-calls';
import { Dialogs } from '@services/feedback/dialogs';
import { followWrites } from '@services/navigation/follow-writes';
import { leaveQuestion } from '@services/navigation/leave-question';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import type { LeadInfo } from '@services/records/leads/lead';
import { isWithDealer } from '@services/records/leads/place';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { MasterData } from '@services/requests/master-data';
import { UserService } from '@services/session/user.service';
import { today } from '@services/values/dates';
import { type Needs, toldBy } from '@services/values/needs';
import { needsForBooking, needsForClosing, QUOTATION } from './quotation';
import { QuotationSteps } from './quotation-steps';
import { RequiredDocuments } from './required-documents';

/** A new lead that is quoted at once: a brand designer books it for D&O approval, an RM user closes it. */
@Component({
  selector: 'page-lead-quotation-detail',
  imports: [
    ChoiceComponent,
    DateFieldComponent,
    DetailFrameComponent,
    FieldComponent,
    FormField,
    NeedsDirective,
    QuotationAmountsComponent,
    SelectComponent,
    StepRowComponent,
  ],
  templateUrl: './lead-quotation-detail.page.html',
  styles: '@media (width >= 768px) { .unit-type { line-height: var(--touch); } }',
})
export class LeadQuotationDetailPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input<string>();
  /** Decides where to look for the design. Only the list passes it; otherwise the lead is read first. */
  readonly sourceOfLead = input<string>();

  private readonly user = inject(UserService);
  private readonly masterData = inject(MasterData);
  private readonly navigation = inject(Navigation);
  private readonly dialogs = inject(Dialogs);
  private readonly mayDiscard = leaveQuestion();
  private readonly workingDealer = computed(() => this.dealerCode() || this.user.DEALER_CODE());

  protected readonly documents = new RequiredDocuments();
  protected readonly detail = new LeadDetail(this.leadId, this.workingDealer, {
    stages: ['LEAD_CREATION'],
    mayEdit: MAY_EDIT.designationContainsOwnerGroup,
    customerFields: 'all',
    loaded: (lead) => {
      // If the lead wasn't read at first, mostly its design wasn't either. So "Try again" must read both.
      if (!this.sourceOfLead() || this.documents.lookup.state() === 'failed')
        void this.documents.checkActiveProjectStatus(this.leadId(), lead.SOURCE_OF_LEAD);
    },
  });

  private readonly quotation = this.detail.draft(QUOTATION);
  protected readonly steps = new QuotationSteps(this.detail, this.quotation, this.workingDealer);
  protected readonly siteUpdateForm = form(this.quotation.entries, (path) => {
    disabled(path, { when: () => this.detail.isReadOnly() });
    disabled(path.readyDate, { when: () => !this.ownerShipFlag() });
    disabled(path.amounts, { when: () => !this.ownerShipFlag() });
    amountRules(path.amounts);
  });

  protected readonly OTHER_OWNER = 'Only the dealer who has this lead can save it.';
  protected readonly isRm = this.user.DESIGNATION() === 'RM';
  protected readonly ownerShipFlag = computed(
    () => this.user.ISADMIN() || isWithDealer(this.detail.lead(), this.workingDealer()),
  );
  protected readonly isProjectTypeSmall = computed(() => isProjectTypeSmall(this.detail.lead()));
  private readonly hasDocuments = computed(() =>
    toldBy(this.documents.lookup, this.documents.isDocumentUploaded()),
  );
  protected readonly needsForClosing = computed(() =>
    needsForClosing(this.quotation.entries(), this.hasDocuments()),
  );

  protected readonly minDate = today;
  protected readonly projectTypeList = signal<string[]>([]);
  protected readonly typeOfOrderList = ['Standard', 'Non-Standard'];

  constructor() {
    onScreenEnter(() => {
      void this.masterData.fill({ PROJECT_TYPE: this.projectTypeList });
      if (this.sourceOfLead())
        void this.documents.checkActiveProjectStatus(this.leadId(), this.sourceOfLead());
    });
    // Finds a design that is finalized only after the user has left its screen.
    followWrites(DESIGNS, () => this.documents.finalizedProjInfo() || this.documents.lookup.retry());
  }

  protected needsForBooking(lead: LeadInfo): Needs {
    return needsForBooking(this.quotation.entries(), lead, {
      ownerShipFlag: this.ownerShipFlag(),
      isDocumentUploaded: this.hasDocuments(),
    });
  }

  protected bookNow(lead: LeadInfo): void {
    const sourceOfLead = this.sourceOfLead() || lead.SOURCE_OF_LEAD;
    this.steps.bookNow(lead, this.documents.finalizedProjInfo(), sourceOfLead);
  }

  protected async moveToSiteAddress({ SITE_ID, AGENT_CODE, OWNER_GROUP }: LeadInfo): Promise<void> {
    const params = { leadId: SITE_ID, dealerCode: AGENT_CODE, leadOwnerDesignation: OWNER_GROUP };
    if (await this.mayDiscard()) await this.navigation.push('SiteAddressPage', params);
  }

  protected async moveToDocument({ SITE_ID, AGENT_CODE }: LeadInfo): Promise<void> {
    if (!this.ownerShipFlag()) {
      await this.dialogs.failureAlert('You cannot make any changes.');
    } else if (await this.mayDiscard()) {
      await this.navigation.push('LeadDesignsPage', { param: SITE_ID, param1: 'DESIGN', param2: AGENT_CODE });
    }
  }
}
