import { Component, computed, inject, input } from '@angular/core';
import { DispatchMemoComponent } from '@components/dispatch/dispatch-memo.component';
import { OrderBlockComponent } from '@components/dispatch/order-block.component';
import { ClosureDate } from '@components/installation/closure-date';
import { ClosureDateComponent } from '@components/installation/closure-date.component';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { LeadDetail, MAY_EDIT } from '@components/leads/detail-frame/lead-detail';
import { FastTrackComponent } from '@components/leads/detail-frame/lead-marks.component';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { DayPipe } from '@components/ui/values/value-pipes';
import { Dialogs } from '@services/feedback/dialogs';
import { gatekeeper } from '@services/feedback/gatekeeper';
import { Navigation, type ScreenTaking } from '@services/navigation/navigation';
import { screenMover } from '@services/navigation/screen-hooks';
import { type LeadInfo, type LeadNavParams, leadParamsOf } from '@services/records/leads/lead';
import { DESIGNERS } from '@services/session/designations';
import { UserService } from '@services/session/user.service';
import { convertDateStamp } from '@services/values/dates';
import { type Needs, toldBy } from '@services/values/needs';
import { submitter } from '@services/writes/submitter';
import { DispatchLookups } from './dispatch-lookups';
import { PackingListComponent } from './packing-list.component';

const NOT_RECEIVED =
  'Material is not yet received.Misc ordering will be done once take delivery form is been completed.';

/** A kitchen on its way to the site, where the supervisor takes delivery and starts the installation. */
@Component({
  selector: 'page-dispatch-detail',
  imports: [
    ClosureDateComponent,
    DayPipe,
    DetailFrameComponent,
    DispatchMemoComponent,
    FastTrackComponent,
    NeedsDirective,
    OrderBlockComponent,
    PackingListComponent,
    StepRowComponent,
  ],
  templateUrl: './dispatch-detail.page.html',
})
export class DispatchDetailPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  private readonly navigation = inject(Navigation);
  private readonly dialogs = inject(Dialogs);
  private readonly user = inject(UserService);
  private readonly passes = gatekeeper();
  private readonly submit = submitter();
  private readonly moveOnTo = screenMover();

  protected readonly onlyLooks = this.user.ISDNO() || this.user.isOneOf(DESIGNERS);
  /** True for the older channel, which needs neither closure date nor carpenter nor delivery. */
  protected readonly skipsGates = this.user.isOneOf(['OLD_ZAZA_SUPERVISOR']);

  protected readonly detail: LeadDetail = new LeadDetail(this.leadId, this.dealerCode, {
    stages: ['DISPATCH'],
    mayEdit: MAY_EDIT.allButDesigners,
    customerFields: 'names',
    loaded: (lead) => this.lookups.getPackingImg(lead),
  });
  protected readonly lookups: DispatchLookups = new DispatchLookups(this.leadId, this.detail.hasMovedOn);
  protected readonly carpenterAssigned = computed(
    () => this.lookups.carpenterVisit.value()?.CARPENTER_ASSIGNED,
  );
  protected readonly isDelivered = computed(() => !!this.lookups.delivery.value());
  protected readonly deliveryCreatedDate = computed(() =>
    convertDateStamp(this.lookups.delivery.value()?.CREATED_AT),
  );

  protected readonly closureDate = new ClosureDate(this.detail);

  /** What the installation needs. The closure date only has to be picked, not saved. */
  protected needsForInstallation(): Needs {
    if (this.skipsGates) return {};
    return {
      'expected closure date': this.closureDate.day(),
      'an assigned carpenter': toldBy(this.lookups.carpenterVisit, this.carpenterAssigned()),
      'the delivery': toldBy(this.lookups.delivery, this.isDelivered()),
    };
  }

  protected save(): void {
    void this.submit(this.closureDate.saving({ INSTALLATION_PHASE: '' }));
  }

  protected checkDates(): void {
    const step = {
      CURRENT_STAGE: 'INSTALLATION',
      INSTALLATION_PHASE: 'INSTALLATION_PHASE_1',
      LAST_UPDATE_ACTIVITY: 'INITIATE_INSTALLATION',
    };
    void this.submit({
      checks: this.skipsGates ? [] : [this.closureDate.notPast()],
      confirm: 'Do you want to move this site to installation phase 1 stage?',
      takesAlong: [this.closureDate.draft],
      send: () => this.closureDate.updateLead(step),
      success: 'The lead has been moved to installation phase 1 stage.',
      done: () => this.moveOnTo('InstallationPhaseOneListPage'),
    });
  }

  protected moveToDispatchInstructions(lead: LeadInfo): Promise<void> {
    const DI_data = this.lookups.payment.value();
    return this.navigation.push('DispatchInstructionViewPage', { ...leadParamsOf(lead), DI_data });
  }

  protected moveToAssignCarpenter(lead: LeadInfo): Promise<void> {
    const carpenderAssignedId = this.lookups.carpenterVisit.value()?.CARPENTER_ID ?? '';
    return this.navigation.push('AssignCarpenterPage', { ...leadParamsOf(lead), carpenderAssignedId });
  }

  protected moveToTakeDelivery(lead: LeadInfo): Promise<void> {
    return this.isDelivered()
      ? this.dialogs.failureAlert('Take Delivery Form Has Already Been Submitted.')
      : this.open('TakeDeliveryFormPage', lead);
  }

  protected async moveToNewMisc(lead: LeadInfo): Promise<void> {
    const refusal = () => (this.skipsGates || this.isDelivered() ? undefined : NOT_RECEIVED);
    if (await this.passes(this.lookups.delivery, refusal)) await this.open('CreateMiscOrderPage', lead);
  }

  protected open(screen: ScreenTaking<LeadNavParams>, lead: LeadInfo): Promise<void> {
    return this.navigation.push(screen, leadParamsOf(lead));
  }
}
