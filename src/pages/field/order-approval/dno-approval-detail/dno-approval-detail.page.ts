import { Component, computed, inject, input, signal } from '@angular/core';
import { disabled, form, FormField } from '@angular/forms/signals';
import { EtoOrderTypeComponent } from '@components/book-kitchen/eto-order-type.component';
import { BookedAmounts } from '@components/design/quotation/booked-amounts';
import { QuotationAmountsComponent } from '@components/design/quotation/quotation-amounts.component';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { whyReadOnly } from '@components/leads/detail-frame/holders';
import { LeadDetail, MAY_EDIT } from '@components/leads/detail-frame/lead-detail';
import { FastTrackComponent, UnitTypeComponent } from '@components/leads/detail-frame/lead-marks.component';
import type { Typed } from '@components/leads/draft';
import { ReturnedLeadComponent } from '@components/queries/returned-lead.component';
import { ListedFactComponent } from '@components/ui/cards/fact.component';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { SelectComponent } from '@components/ui/form/select.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { DayPipe } from '@components/ui/values/value-pipes';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { BRAND } from '@services/records/design/design-project';
import type { LeadInfo } from '@services/records/leads/lead';
import { day, leadForm } from '@services/records/leads/lead-form';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { wholeTeam } from '@services/records/leads/workflow-record';
import { MasterData, type Options } from '@services/requests/master-data';
import { asItCame } from '@services/requests/reader';
import { DESIGNERS, isOneOf } from '@services/session/designations';
import { UserService } from '@services/session/user.service';
import { backEndDate, today } from '@services/values/dates';
import type { Needs } from '@services/values/needs';
import { StepUnderWay } from '@services/views/step-under-way';
import { submitter } from '@services/writes/submitter';
import { AidDetails, AidDetailsComponent } from './aid-details.component';
import { ApprovalHandOvers } from './approval-hand-overs';
import { isWithDesigner, needsForTechCheck, needsPlanning } from './approval-rules';
import { BrandOrderComponent } from './brand-order.component';
import { PlanningUpload } from './planning-upload';

const APPROVAL = leadForm({
  kitchenReadyDate: day('KITCHEN_READY_DATE', 'KITCHEN_READY_DATE_FORMATED'),
  selectedCollectionType: 'COLLECTION_TYPE',
});

/** A booked kitchen that waits for its approver, who passes it to the tech check or back to its designer. */
@Component({
  selector: 'page-dno-approval-detail',
  imports: [
    AidDetailsComponent,
    BrandOrderComponent,
    DateFieldComponent,
    DayPipe,
    DetailFrameComponent,
    EtoOrderTypeComponent,
    FastTrackComponent,
    FieldComponent,
    FormField,
    IconComponent,
    ListedFactComponent,
    NeedsDirective,
    QuotationAmountsComponent,
    ReturnedLeadComponent,
    SelectComponent,
    UnitTypeComponent,
  ],
  providers: [StepUnderWay],
  templateUrl: './dno-approval-detail.page.html',
})
export class DnoApprovalDetailPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  private readonly masterData = inject(MasterData);
  private readonly submit = submitter();

  protected readonly user = inject(UserService);
  protected readonly detail: LeadDetail = new LeadDetail(this.leadId, this.dealerCode, {
    stages: ['D&O_APPROVAL'],
    mayEdit: MAY_EDIT.everybody,
    openToDno: true,
    customerFields: 'namesAndAlternateEmail',
    loaded: (lead) => this.handOvers.prepare(lead),
  });
  protected readonly amounts = new BookedAmounts(this.detail, this.submit);
  protected readonly aid = new AidDetails(this.detail);
  protected readonly planning = new PlanningUpload(this.detail);
  protected readonly handOvers: ApprovalHandOvers = new ApprovalHandOvers(this.detail, this.submit);

  private readonly approval = this.detail.draft(APPROVAL);
  protected readonly form = form(this.approval.entries, (path) =>
    disabled(path, { when: () => this.detail.isReadOnly() }),
  );
  protected readonly collectionTypeList = signal<Options>([]);
  protected readonly isDesigner = computed(() => isOneOf(this.user.DESIGNATION(), DESIGNERS));

  protected readonly minDate = today;
  protected readonly brand = BRAND;
  protected readonly isProjectTypeSmall = isProjectTypeSmall;
  protected readonly isWithDesigner = isWithDesigner;
  protected readonly needsPlanning = needsPlanning;

  constructor() {
    onScreenEnter(async () => this.collectionTypeList.set(await this.masterData.options('COLLECTION_TYPE')));
  }

  protected mayCorrect(lead: LeadInfo): boolean {
    return !this.detail.hasMovedOn() && (this.user.ISADMIN() || (this.isDesigner() && isWithDesigner(lead)));
  }

  protected needsForTechCheck(lead: LeadInfo): Needs {
    return needsForTechCheck(
      lead,
      this.approval.entries().selectedCollectionType,
      this.planning.sentToPlanningTeam(),
    );
  }

  /** Says why this user can do nothing with the lead now, if that is so. */
  protected barred(lead: LeadInfo): string | undefined {
    if (this.user.ISADMIN()) return undefined;
    if (this.user.ISDNO())
      return isWithDesigner(lead)
        ? 'This lead is with its designer, who sends it back for approval.'
        : undefined;
    return MAY_EDIT.designationContainsOwnerGroup(lead, this.user) ? undefined : whyReadOnly(lead, this.user);
  }

  protected designerSave(): void {
    void this.amounts.designerSave((lead, typed) => this.dates(lead, typed));
  }

  protected confirmLogOrder(seen: LeadInfo): void {
    const updateOf = (lead: LeadInfo, typed: Typed) => {
      const { ADVANCE_AMOUNT_RECEIVED, CREATION_DATE, TYPE_OF_SITE } = asItCame(lead);
      return this.amounts.update(lead, typed, {
        ...this.dates(lead, typed),
        ...wholeTeam('TC'),
        CURRENT_STAGE: 'HO_TECH_CHECK',
        LAST_UPDATE_ACTIVITY: 'INITIATE_HO_TECH_CHECK',
        DNO_EMP_CODE: this.user.USERNAME(),
        COLLECTION_TYPE: typed(this.approval).selectedCollectionType,
        ADVANCE_AMOUNT_RECEIVED,
        CREATION_DATE,
        TYPE_OF_SITE,
        CREATED_BY: undefined,
      });
    };
    void this.handOvers.confirmLogOrder(seen, updateOf, {
      checks: this.amounts.checks(),
      takesAlong: [this.approval, this.amounts.draft],
    });
  }

  private dates(lead: LeadInfo, typed: Typed) {
    return {
      FOLLOWUP_DATE: backEndDate(lead.FOLLOWUP_DATE_FORMATED),
      KITCHEN_READY_DATE: typed(this.approval).kitchenReadyDate,
    };
  }
}
