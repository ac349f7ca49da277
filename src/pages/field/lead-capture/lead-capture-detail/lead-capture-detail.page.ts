import { Component, computed, inject, input, signal } from '@angular/core';
import { disabled, form, FormField, required } from '@angular/forms/signals';
import { LeadPictures } from '@components/documents/pictures/lead-pictures';
import { PictureListComponent } from '@components/documents/pictures/picture-list.component';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { LeadDetail, MAY_EDIT } from '@components/leads/detail-frame/lead-detail';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { SelectComponent } from '@components/ui/form/select.component';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter, screenMover } from '@services/navigation/screen-hooks';
import { leadParamsOf, type Stage } from '@services/records/leads/lead';
import { MasterData } from '@services/requests/master-data';
import { BRAND_DESIGNERS } from '@services/session/designations';
import { UserService } from '@services/session/user.service';
import { compareDates, previousTwoDay, today } from '@services/values/dates';
import { submitter } from '@services/writes/submitter';
import { FIRST_CONTACT, firstContactUpdate } from './first-contact';

/** A new lead, as the dealer's designer works on it until the site visit is scheduled. */
@Component({
  selector: 'page-lead-capture-detail',
  imports: [
    DateFieldComponent,
    DetailFrameComponent,
    FieldComponent,
    FormField,
    NeedsDirective,
    PictureListComponent,
    SelectComponent,
  ],
  templateUrl: './lead-capture-detail.page.html',
})
export class LeadCaptureDetailPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();
  /** Not used here. The list also opens another detail with the same parameters, which needs it. */
  readonly sourceOfLead = input<string>();

  private readonly user = inject(UserService);
  private readonly navigation = inject(Navigation);
  private readonly moveOnTo = screenMover();
  private readonly submit = submitter();

  protected readonly detail: LeadDetail = new LeadDetail(this.leadId, this.dealerCode, {
    stages: ['LEAD_CREATION'],
    mayEdit: MAY_EDIT.designationIsOwnerGroup,
    customerFields: 'all',
    loaded: () => this.pictures.getImages(),
  });

  /**
   * The way to the quotation, for designers of the brand, who quote a new lead at once. Some lists open this
   * screen for them too.
   */
  protected readonly quotation = computed(() => {
    const lead = this.detail.lead();
    if (
      !lead ||
      !this.user.isOneOf(BRAND_DESIGNERS) ||
      !MAY_EDIT.designationContainsOwnerGroup(lead, this.user)
    )
      return undefined;
    return {
      text: 'You go on with this lead in its quotation.',
      button: 'Open Quotation',
      open: () =>
        this.navigation.push('LeadQuotationDetailPage', {
          ...leadParamsOf(lead),
          sourceOfLead: lead.SOURCE_OF_LEAD,
        }),
    };
  });

  protected readonly pictures = new LeadPictures({
    lead: this.detail.lead,
    dealerCode: this.dealerCode,
    kinds: { reference: { eventType: 'LEAD_CREATION', takes: 'pictures' } },
    repairQuestion:
      'Invalid image data found !\nClick YES to fix it now,\nClick NO and raise the issue with zivav team separately',
    reportsUnreadable: true,
  });

  private readonly contact = this.detail.draft(FIRST_CONTACT);
  protected readonly form = form(this.contact.entries, (path) => {
    disabled(path, { when: () => this.detail.isReadOnly() });
    required(path.custStoreVisitDate);
    required(path.custCallingDate);
    required(path.custCallingRemarks);
    required(path.scheduleDate);
  });

  protected readonly minDate = today;
  protected readonly previousTwoDay = previousTwoDay;
  protected readonly custCallingRemarksList = signal<string[]>([]);

  constructor() {
    const masterData = inject(MasterData);
    onScreenEnter(() => masterData.fill({ CUST_CALLING_REMARKS: this.custCallingRemarksList }));
  }

  protected save(): void {
    void this.submit({
      letsTypeOn: true,
      send: () => this.updateLead('FOLLOWUP_DATE_UPDATE'),
      toast: 'Data Saved Successfully.',
    });
  }

  protected scheduleSiteVisit(): void {
    const { scheduleDate, followUpDate } = this.contact.entries();
    void this.submit({
      checks: [
        [compareDates(scheduleDate), 'Schedule date cannot be past date.'],
        [compareDates(followUpDate), 'Followup date cannot be past date.'],
      ],
      confirm: 'Do you want to move this lead to site visit stage?',
      takesAlong: [this.contact],
      send: () => this.updateLead('SITE_VISIT_DATE_UPDATE', 'SITE_VISIT'),
      success: 'The lead has been moved to site visit stage.',
      done: () => this.moveOnTo('SiteVisitListPage'),
    });
  }

  private updateLead(LAST_UPDATE_ACTIVITY: string, movesTo?: Stage) {
    return this.detail.step((lead, typed) =>
      firstContactUpdate(lead, typed(this.contact), {
        CURRENT_STAGE: movesTo ?? lead.CURRENT_STAGE,
        LAST_UPDATE_ACTIVITY,
        LAST_UPDATED_BY: this.user.USERNAME(),
      }),
    );
  }
}
