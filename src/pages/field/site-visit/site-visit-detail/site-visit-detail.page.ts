import { Component, computed, inject, input, signal } from '@angular/core';
import { disabled, form, FormField, maxLength } from '@angular/forms/signals';
import { LeadPictures } from '@components/documents/pictures/lead-pictures';
import { PictureListComponent } from '@components/documents/pictures/picture-list.component';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { LeadDetail, MAY_EDIT } from '@components/leads/detail-frame/lead-detail';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { ChargeQuestionComponent } from '@components/payments/charge-question.component';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { SelectComponent } from '@components/ui/form/select.component';
import { Dialogs } from '@services/feedback/dialogs';
import { leaveQuestion } from '@services/navigation/leave-question';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import type { LeadInfo } from '@services/records/leads/lead';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { chargeOn, paymentParamsOf } from '@services/records/payments/payment';
import { MasterData } from '@services/requests/master-data';
import { previousTwoDay, today } from '@services/values/dates';
import { type Needs, UNREAD } from '@services/values/needs';
import { isLayoutReceivedConfirmed, needsForDesign, SITE_VISIT } from './site-visit';
import { FILE_SECTIONS, SITE_VISIT_FILES } from './site-visit-files';
import { SiteVisitSteps } from './site-visit-steps';

/**
 * The record of the visit to a customer's site, until the lead moves on to design. It shows how a stage's
 * detail is divided into files: entries with their rules, requests, steps, and uploads.
 */
@Component({
  selector: 'page-site-visit-detail',
  imports: [
    ChargeQuestionComponent,
    ChoiceComponent,
    DateFieldComponent,
    DetailFrameComponent,
    FieldComponent,
    FormField,
    NeedsDirective,
    PictureListComponent,
    SelectComponent,
    StepRowComponent,
  ],
  templateUrl: './site-visit-detail.page.html',
})
export class SiteVisitDetailPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  private readonly masterData = inject(MasterData);
  private readonly navigation = inject(Navigation);
  private readonly dialogs = inject(Dialogs);
  private readonly mayDiscard = leaveQuestion();

  protected readonly detail: LeadDetail = new LeadDetail(this.leadId, this.dealerCode, {
    stages: ['SITE_VISIT'],
    mayEdit: MAY_EDIT.designationEndsInOwnerGroup,
    customerFields: 'all',
    loaded: () => this.files.getImages(),
  });
  protected readonly files = new LeadPictures({
    lead: this.detail.lead,
    dealerCode: this.dealerCode,
    ...SITE_VISIT_FILES,
  });
  protected readonly isProjectTypeSmall = computed(() => isProjectTypeSmall(this.detail.lead()));
  private readonly visit = this.detail.draft(SITE_VISIT);
  protected readonly steps = new SiteVisitSteps(this.detail, this.visit, this.dealerCode);
  protected readonly form = form(this.visit.entries, (path) => {
    disabled(path, { when: () => this.detail.isReadOnly() });
    maxLength(path.customerAgeTodo, 3);
  });
  protected readonly isLayoutReceivedConfirmed = computed(() =>
    isLayoutReceivedConfirmed(this.detail.lead()),
  );

  protected readonly chargeOn = chargeOn;
  protected readonly fileSections = FILE_SECTIONS;
  protected readonly minDate = today;
  protected readonly previousTwoDay = previousTwoDay;
  protected readonly projectTypeList = signal<string[]>([]);
  protected readonly constructionTypeList = signal<string[]>([]);
  protected readonly sitesTypeList = signal<string[]>([]);
  protected readonly occupationList = signal<string[]>([]);
  protected readonly layoutReceivedOptions = [
    { label: 'Yes', value: 'true' },
    { label: 'No', value: 'false' },
  ];

  constructor() {
    onScreenEnter(() => this.getDropDownList());
  }

  protected needsForDesign(lead: LeadInfo): Needs {
    const files = FILE_SECTIONS.map(({ kind, heading }) => [
      heading,
      this.files.entries(kind).length || (this.files.isUnread(kind) && UNREAD),
    ]);
    return needsForDesign(this.visit.entries(), lead, Object.fromEntries(files) as Needs);
  }

  protected async moveToChargePage(lead: LeadInfo): Promise<void> {
    const { answer, amount } = chargeOn(lead, 'SITE_VISIT');
    if (answer && answer !== 'NO') {
      const message = `Site visit charges have already been entered.RS. ${amount ?? ''} collected.`;
      await this.dialogs.notice(undefined, message);
    } else if (await this.mayDiscard()) {
      await this.navigation.push('SiteVisitChargesPage', paymentParamsOf(lead));
    }
  }

  protected async moveToSiteAddress(lead: LeadInfo): Promise<void> {
    if (!(await this.mayDiscard())) return;
    await this.navigation.push('SiteAddressPage', {
      leadId: lead.SITE_ID,
      dealerCode: lead.AGENT_CODE,
      leadOwnerDesignation: lead.OWNER_GROUP,
    });
  }

  private getDropDownList(): Promise<void> {
    return this.masterData.fill({
      PROJECT_TYPE: this.projectTypeList,
      TYPE_OF_CONSTRUCTION: this.constructionTypeList,
      TYPE_OF_SITE: this.sitesTypeList,
      OCCUPATION: this.occupationList,
    });
  }
}
