import { Component, computed, inject, input } from '@angular/core';
import { ClosureDate } from '@components/installation/closure-date';
import { ClosureDateComponent } from '@components/installation/closure-date.component';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { LeadDetail, MAY_EDIT } from '@components/leads/detail-frame/lead-detail';
import { FastTrackComponent } from '@components/leads/detail-frame/lead-marks.component';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { LastVisit } from '@components/planner/last-visit';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { gatekeeper } from '@services/feedback/gatekeeper';
import { followWrites } from '@services/navigation/follow-writes';
import { Navigation, type ScreenTaking } from '@services/navigation/navigation';
import { onScreenEnter, screenMover } from '@services/navigation/screen-hooks';
import {
  INSTALLATION_STAGES,
  isPhaseOneDone,
  openWork,
  type SiteWork,
} from '@services/records/installation/site-work';
import { SiteWorks } from '@services/records/installation/site-works';
import { type LeadInfo, type LeadNavParams, leadParamsOf } from '@services/records/leads/lead';
import { isOpen } from '@services/records/misc-orders/misc-order';
import { MiscOrders } from '@services/records/misc-orders/misc-orders';
import { Lookup } from '@services/requests/lookup';
import { asItCame } from '@services/requests/reader';
import { type Needs, toldBy } from '@services/values/needs';
import { submitter } from '@services/writes/submitter';

/** A site under installation, which the supervisor takes through both phases to its closure. */
@Component({
  selector: 'page-installation-stage-detail',
  imports: [
    ClosureDateComponent,
    DetailFrameComponent,
    FastTrackComponent,
    LoadFailedComponent,
    NeedsDirective,
    StepRowComponent,
  ],
  templateUrl: './installation-stage-detail.page.html',
})
export class InstallationStageDetailPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  private readonly siteWorks = inject(SiteWorks);
  private readonly miscOrders = inject(MiscOrders);
  private readonly navigation = inject(Navigation);
  private readonly passes = gatekeeper();
  private readonly submit = submitter();
  private readonly moveOnTo = screenMover();

  protected readonly detail: LeadDetail = new LeadDetail(this.leadId, this.dealerCode, {
    stages: INSTALLATION_STAGES,
    mayEdit: MAY_EDIT.allButDesigners,
    customerFields: 'names',
    loaded: (lead) => this.loadGates(lead),
  });
  protected readonly work = new Lookup<SiteWork>();
  protected readonly miscOrderRaisedForSite = new Lookup<boolean>();
  protected readonly lastVisit = new LastVisit({ reason: true });
  protected readonly closureDate = new ClosureDate(this.detail);

  protected readonly phase = computed(() => this.detail.lead()?.INSTALLATION_PHASE || 'INSTALLATION_PHASE_1');
  protected readonly isPhaseTwo = computed(() => this.phase() === 'INSTALLATION_PHASE_2');
  /** Whether the work of this phase is done. Undefined until it has been read. */
  protected readonly isWorkDone = computed(() => {
    const work = this.work.value();
    return (
      work &&
      (this.isPhaseTwo()
        ? !work.workDetailsPendingFlag
        : isPhaseOneDone(work, this.detail.lead()?.PROJECT_TYPE ?? ''))
    );
  });
  protected readonly needs = computed((): Needs => {
    const work = this.work.value();
    const open =
      work && !this.isWorkDone() ? openWork(work, this.isPhaseTwo(), this.detail.lead()?.PROJECT_TYPE) : [];
    return {
      'expected closure date': this.closureDate.day(),
      ...Object.fromEntries(open.map((item) => [item, false])),
      'site work': toldBy(this.work, this.isWorkDone() || open.length > 0),
      'all misc orders finished': toldBy(
        this.miscOrderRaisedForSite,
        !this.isPhaseTwo() || this.miscOrderRaisedForSite.value() === false,
      ),
    };
  });

  constructor() {
    onScreenEnter(() => {
      this.work.forget();
      this.miscOrderRaisedForSite.forget();
      return this.lastVisit.getSiteVisitInfo(this.leadId());
    });
    followWrites(this.leadId, () => this.lastVisit.plans.retry());
  }

  protected save(): void {
    void this.submit(this.closureDate.saving());
  }

  protected confirmSubmitPhaseOne(lead: LeadInfo): void {
    const { LAST_UPDATE_ACTIVITY } = asItCame(lead);
    void this.submit({
      confirm: 'Do you want to move this site to installation phase 2 stage?',
      takesAlong: [this.closureDate.draft],
      send: () =>
        this.closureDate.updateLead({
          LAST_UPDATE_ACTIVITY,
          INSTALLATION_PHASE: 'INSTALLATION_PHASE_2',
        }),
      success: 'The lead has been moved to installation phase 2 stage.',
      done: () => this.moveOnTo('InstallationPhaseTwoListPage'),
    });
  }

  protected confirmSubmitPhaseTwo(): void {
    const step = {
      CURRENT_STAGE: 'SITE_CLOSURE',
      LAST_UPDATE_ACTIVITY: 'INITIATE_SITE_CLOSURE',
      INSTALLATION_PHASE: '',
    };
    void this.submit({
      checks: [this.closureDate.notPast()],
      confirm: 'Do you want to move this site to site closure stage?',
      takesAlong: [this.closureDate.draft],
      send: () => this.closureDate.updateLead(step),
      success: 'The lead has been moved to site closure stage.',
      done: () => this.moveOnTo('SiteClosureListPage'),
    });
  }

  protected async moveToNewMisc(lead: LeadInfo): Promise<void> {
    const refusal = () =>
      this.work.value()?.materialCheckFlag
        ? undefined
        : 'Please select material check date to create new misc order.';
    if (await this.passes(this.work, refusal)) this.open('CreateMiscOrderPage', lead);
  }

  protected open(screen: ScreenTaking<LeadNavParams>, lead: LeadInfo): void {
    void this.navigation.push(screen, leadParamsOf(lead));
  }

  private loadGates(lead: LeadInfo): void {
    void this.work.load(() => this.siteWorks.workOf(lead));
    if (this.isPhaseTwo())
      void this.miscOrderRaisedForSite.load(async () =>
        (await this.miscOrders.ofSite(lead.SITE_ID)).some(isOpen),
      );
  }
}
