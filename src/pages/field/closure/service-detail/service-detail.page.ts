import { Component, computed, inject, input, signal } from '@angular/core';
import { disabled, form, FormField } from '@angular/forms/signals';
import { LeadPictures } from '@components/documents/pictures/lead-pictures';
import { PictureListComponent } from '@components/documents/pictures/picture-list.component';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { LeadDetail, MAY_EDIT } from '@components/leads/detail-frame/lead-detail';
import { FastTrackComponent, UnitTypeComponent } from '@components/leads/detail-frame/lead-marks.component';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { FactComponent } from '@components/ui/cards/fact.component';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { AppEvents } from '@services/events/app-events';
import { followWrites } from '@services/navigation/follow-writes';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter, screenCloser } from '@services/navigation/screen-hooks';
import { type LeadInfo, leadParamsOf } from '@services/records/leads/lead';
import type { PlannedVisitRow } from '@services/records/planner/visit-plan';
import { VisitPlans } from '@services/records/planner/visit-plans';
import { Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';
import { type Needs, toldBy, UNREAD } from '@services/values/needs';
import { submitter } from '@services/writes/submitter';
import { SERVICE_FILES, SERVICE_REMARKS, serviceUpdate } from './service-answer';

type ServiceScreen =
  'CreateMiscOrderPage' | 'MiscOrderListPage' | 'InstallationJobCardPage' | 'QualityCheckPage';

const forService = (lead: LeadInfo) => ({ ...leadParamsOf(lead), from: 'service' });

/** The first service of a closed site: whether the client takes it, and the proof of either answer. */
@Component({
  selector: 'page-service-detail',
  imports: [
    ChoiceComponent,
    DetailFrameComponent,
    FactComponent,
    FastTrackComponent,
    FieldComponent,
    FormField,
    NeedsDirective,
    PictureListComponent,
    StepRowComponent,
    UnitTypeComponent,
  ],
  templateUrl: './service-detail.page.html',
})
export class ServiceDetailPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  private readonly visitPlans = inject(VisitPlans);
  private readonly navigation = inject(Navigation);
  private readonly events = inject(AppEvents);
  private readonly user = inject(UserService);
  private readonly submit = submitter();
  private readonly back = screenCloser();

  protected readonly detail: LeadDetail = new LeadDetail(this.leadId, this.dealerCode, {
    stages: ['IN_SERVICE', 'CLOSED'],
    mayEdit: MAY_EDIT.allButDesigners,
    customerFields: 'names',
    loaded: () => this.getImages(),
  });
  protected readonly files = new LeadPictures({
    lead: this.detail.lead,
    dealerCode: this.dealerCode,
    readsAsUser: true,
    kinds: SERVICE_FILES,
  });
  /** The site's first planned visit of a carpenter, in whichever stage that was. */
  protected readonly carpenterVisit = new Lookup<PlannedVisitRow | undefined>();
  protected readonly carpenterAssigned = computed(
    () => this.carpenterVisit.value()?.CARPENTER_ASSIGNED ?? '',
  );

  /** The given answer. People who can only look may still switch it, to see the files of both. */
  protected readonly selectedOption = signal('Yes');
  private readonly remarks = this.detail.draft(SERVICE_REMARKS);
  protected readonly form = form(this.remarks.entries, (path) =>
    disabled(path, { when: () => this.detail.isReadOnly() }),
  );
  protected readonly options = ['Yes', 'No'];
  protected readonly takesService = computed(() => this.selectedOption() === 'Yes');
  protected readonly fileKind = computed(() => (this.takesService() ? 'feedback' : 'approval'));
  protected readonly needs = computed((): Needs => {
    const kind = this.fileKind();
    const hasFile = this.files.isUnread(kind)
      ? UNREAD
      : this.files.state(kind) === 'sound' && this.files.entries(kind).length > 0;
    return this.takesService()
      ? {
          'an assigned carpenter': toldBy(this.carpenterVisit, this.carpenterAssigned()),
          'the service feedback form': hasFile,
        }
      : { 'the approval mail': hasFile, 'the reason': this.remarks.entries().reasonEntered.trim() };
  });

  constructor() {
    const loadCarpenter = () =>
      this.carpenterVisit.load(() => this.visitPlans.getCarpenterVisitInfo(this.leadId()));
    onScreenEnter(loadCarpenter);
    followWrites(this.leadId, loadCarpenter);
  }

  protected OnChangeOfSelectedOption(option: string): void {
    this.selectedOption.set(option);
    this.getImages();
  }

  protected moveToAssignCarpenter(lead: LeadInfo): void {
    const carpenderAssignedId = this.carpenterVisit.value()?.CARPENTER_ID ?? '';
    void this.navigation.push('AssignCarpenterPage', { ...forService(lead), carpenderAssignedId });
  }

  protected open(screen: ServiceScreen, lead: LeadInfo): void {
    void this.navigation.push(screen, forService(lead));
  }

  protected confirmSubmit(): void {
    void this.submit({
      confirm: 'Do you want to close this service?',
      takesAlong: [this.remarks],
      send: () =>
        this.detail.step((lead, typed) =>
          serviceUpdate(lead, this.user.USERNAME(), {
            selectedOption: this.selectedOption(),
            ...typed(this.remarks),
          }),
        ),
      success: 'The service has been closed successfully.',
      done: () => {
        this.events.refreshMenuCounter();
        return this.back();
      },
    });
  }

  private getImages(): void {
    void this.files.getImages([this.fileKind()]);
  }
}
