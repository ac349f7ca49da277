import { Component, computed, inject, input } from '@angular/core';
import { ClosureDate } from '@components/installation/closure-date';
import { ClosureDateComponent } from '@components/installation/closure-date.component';
import { DesignerDesignation } from '@components/leads/designer-designation';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { LeadDetail, MAY_EDIT } from '@components/leads/detail-frame/lead-detail';
import { FastTrackComponent } from '@components/leads/detail-frame/lead-marks.component';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { AppEvents } from '@services/events/app-events';
import { Dialogs } from '@services/feedback/dialogs';
import { gatekeeper } from '@services/feedback/gatekeeper';
import { Navigation, type ScreenTaking } from '@services/navigation/navigation';
import { screenCloser } from '@services/navigation/screen-hooks';
import { Notifications } from '@services/records/home/notifications';
import { type LeadInfo, type LeadNavParams, leadParamsOf } from '@services/records/leads/lead';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { submitter } from '@services/writes/submitter';
import { isReadyForJobCard, jobCardObstacle, needsForClosing, type Progress } from './closing-rules';
import { ClosingWork } from './closing-work';

/** A finished site: the supervisor gathers its forms, visits and pictures, and closes it. */
@Component({
  selector: 'page-site-closure-detail',
  imports: [ClosureDateComponent, DetailFrameComponent, FastTrackComponent, NeedsDirective, StepRowComponent],
  templateUrl: './site-closure-detail.page.html',
})
export class SiteClosureDetailPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  private readonly navigation = inject(Navigation);
  private readonly notifications = inject(Notifications);
  private readonly dialogs = inject(Dialogs);
  private readonly events = inject(AppEvents);
  private readonly passes = gatekeeper();
  private readonly submit = submitter();
  private readonly back = screenCloser();

  protected readonly work = new ClosingWork(this.leadId);
  protected readonly detail: LeadDetail = new LeadDetail(this.leadId, this.dealerCode, {
    stages: ['SITE_CLOSURE'],
    mayEdit: MAY_EDIT.allButDesigners,
    customerFields: 'names',
    loaded: (lead) => this.work.getSiteHistory(lead),
  });
  private readonly designer = new DesignerDesignation(this.detail.lead);
  protected readonly closureDate = new ClosureDate(this.detail);
  protected readonly progress = computed((): Progress => ({
    ...this.work.done(),
    expectedClosureDate: this.closureDate.day(),
    isProjectTypeSmall: isProjectTypeSmall(this.detail.lead()),
  }));
  protected readonly isReadyForJobCard = isReadyForJobCard;
  protected readonly needs = computed(() => needsForClosing(this.progress(), this.work));

  protected moveToJobCompletion(lead: LeadInfo): void {
    if (!this.progress().jcfFormCompleted) this.open('JobCompletionPage', lead);
    else void this.dialogs.failureAlert('Job completion form has already been submitted.');
  }

  protected async moveToInstallationJob(lead: LeadInfo): Promise<void> {
    if (await this.passes(this.work.beforeJobCard, () => jobCardObstacle(this.progress())))
      this.open('InstallationJobCardPage', lead);
  }

  protected moveToQcForm(lead: LeadInfo): void {
    if (!this.progress().qcFormCompleted) this.open('QualityCheckPage', lead);
    else void this.dialogs.failureAlert('QC form has already been submitted.');
  }

  protected moveToFiles(screen: 'ClosureImagesPage' | 'ClosureDocumentsPage', lead: LeadInfo): void {
    const comingFrom = this.detail.hasMovedOn() ? 'HISTORY1' : 'site-closure-page';
    void this.navigation.push(screen, { ...leadParamsOf(lead), comingFrom });
  }

  protected open(screen: ScreenTaking<LeadNavParams>, lead: LeadInfo): void {
    void this.navigation.push(screen, leadParamsOf(lead));
  }

  protected save(): void {
    void this.submit(this.closureDate.saving());
  }

  protected confirmSubmit(lead: LeadInfo): void {
    const step = { CURRENT_STAGE: 'CLOSED', LAST_UPDATE_ACTIVITY: 'SITE_CLOSED', INSTALLATION_PHASE: '' };
    void this.submit({
      checks: [this.closureDate.notPast()],
      confirm: 'Do you want to close this site?',
      takesAlong: [this.closureDate.draft],
      send: () => this.closureDate.updateLead(step).then(() => this.sendNotification(lead)),
      success: 'The lead has been closed successfully.',
      done: () => {
        this.events.refreshMenuCounter();
        return this.back();
      },
    });
  }

  /** Notifies the designer and D&O. Nothing waits for that, since the site is already closed. */
  private sendNotification(lead: LeadInfo): void {
    const notices = [this.designer.sendToDesignation(), 'DNO'].map((recipient) => ({
      NOTIFICATION_SENT_FROM_DESIGNATION: 'SUPERVISOR',
      NOTIFICATION_SENT_TO_DESIGNATION: recipient,
      LAST_ACTION_PERFORMED: 'Site moved from Closure to Closed',
    }));
    void this.notifications.announce({ ...lead, CURRENT_STAGE: 'CLOSED' }, ...notices);
  }
}
