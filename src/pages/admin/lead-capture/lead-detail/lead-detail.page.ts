import { Component, inject, input } from '@angular/core';
import { SiteDetail } from '@components/admin/detail/site-detail';
import { SiteDetailFrameComponent } from '@components/admin/detail/site-detail-frame.component';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
import { readDate } from '@services/values/dates';

const NAME = 'LeadcapturedetailPage';

@Component({
  selector: 'page-leadcapturedetail',
  imports: [SiteDetailFrameComponent, StepRowComponent],
  template: `
    <app-site-detail-frame heading="Lead Capture" notesLine="" [detail]="detail">
      <button appStepRow="Capture reference images" (click)="captureReferenceImages()"></button>
      <button actions type="button" class="button primary" (click)="scheduleSiteVisit()">
        Schedule Site Visit
      </button>
    </app-site-detail-frame>
  `,
})
export class LeadcapturedetailPage {
  readonly param1 = input.required<SiteRecord>();

  private readonly navigation = inject(Navigation);

  protected readonly detail = new SiteDetail({
    name: NAME,
    site: this.param1,
    stages: ['LEAD_CREATION'],
    siteLoader: 'Please Wait...',
    notes: 'everybody',
  });

  constructor() {
    onBack(() => this.navigation.returnTo('LeadcapturePage'));
  }

  protected captureReferenceImages(): void {
    const params = { param1: this.detail.site(), param2: 'Reference Images', param3: NAME };
    void this.navigation.push('SiteImagesPage', params);
  }

  protected async scheduleSiteVisit(): Promise<void> {
    const isFollowedUp = () => !!readDate(this.detail.site().FOLLOWUP_DATE_FORMATED);
    if (await this.detail.passes(() => [[isFollowedUp(), 'Follow up date should be scheduled !']]))
      await this.navigation.push('ScheduleSiteVisitPage', { param1: this.detail.site() });
  }
}
