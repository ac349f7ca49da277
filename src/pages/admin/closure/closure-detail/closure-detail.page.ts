import { Component, inject, input } from '@angular/core';
import { ClosureDateRowComponent } from '@components/admin/closure/closure-date-row.component';
import { closureMover } from '@components/admin/closure/closure-mover';
import { SiteDetail } from '@components/admin/detail/site-detail';
import { SiteDetailFrameComponent } from '@components/admin/detail/site-detail-frame.component';
import { visitFormOpener } from '@components/admin/planner/visit-form-opener';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { SiteSms } from '@services/admin/notifications/site-sms';
import { askToShare, SHARE_RECIPIENTS } from '@services/admin/sites/share-options';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Dialogs } from '@services/feedback/dialogs';
import { Navigation } from '@services/navigation/navigation';
import { closingGates, jobCardGates } from './closing-gates';
import { ClosingWork } from './closing-work';

@Component({
  selector: 'page-siteclosureform',
  imports: [ClosureDateRowComponent, IconButtonComponent, SiteDetailFrameComponent, StepRowComponent],
  templateUrl: './closure-detail.page.html',
})
export class SiteclosureformPage {
  readonly param1 = input.required<SiteRecord>();

  private readonly sms = inject(SiteSms);
  private readonly dialogs = inject(Dialogs);
  private readonly navigation = inject(Navigation);
  private readonly move = closureMover();

  protected readonly detail = new SiteDetail({
    name: 'SiteclosureformPage',
    site: this.param1,
    stages: ['SITE_CLOSURE'],
    historyLoader: 'Fetching site history...',
    notes: 'everybody',
    queries: 'everybody',
  });
  protected readonly work = new ClosingWork(this.detail);
  protected readonly navigateToAssignSiteVisit = visitFormOpener('SiteclosureformPage');

  protected openShareOptions(): void {
    void askToShare(this.dialogs, {
      message: 'Sharing via SMS',
      choices: { type: 'radio', options: SHARE_RECIPIENTS },
      buttons: [{ text: 'ok', result: true }],
    });
  }

  protected navigatetojobcompletionform(): void {
    if (this.work.progress().JOB_COMPLETION_FORM_SUBMITTED)
      void this.dialogs.notice('Hi, Job completion form has already been submitted.');
    else void this.navigation.push('JobcompletionformPage', this.detail.params());
  }

  protected navigateToQcChecklistPage(): void {
    const { param1, param2: param3 } = this.detail.params();
    const earlier = this.work.qualityChecks();
    void this.navigation.push('QualityCheckFormPage', { param1, param3, earlier });
  }

  protected openFiles(screen: 'SiteClosureUploadImagePage' | 'SiteClosureUploadDocumentPage'): void {
    void this.navigation.push(screen, { param1: this.detail.site() });
  }

  protected async navigateToInstallationJobCard(): Promise<void> {
    if (await this.detail.passes(() => jobCardGates(this.work.progress())))
      void this.navigation.push('InstallationJobCardFormPage', this.detail.params());
  }

  protected siteClosed(): void {
    void this.move(this.detail, {
      stage: 'CLOSED',
      gates: () => closingGates(this.work.progress()),
      question: 'Are you sure to want to Close this Site ?',
      sentence: 'Site moved from Closure to Closed',
      sendSms: () => this.sms.sendSms(this.detail.site(), { ACTION: 'SITE_CLOSURE' }),
    });
  }
}
