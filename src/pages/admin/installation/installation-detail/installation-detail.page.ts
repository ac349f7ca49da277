import { Component, computed, inject, input } from '@angular/core';
import { ClosureDateRowComponent } from '@components/admin/closure/closure-date-row.component';
import { closureMover } from '@components/admin/closure/closure-mover';
import { OTHER_OWNER, SiteDetail } from '@components/admin/detail/site-detail';
import { SiteDetailFrameComponent } from '@components/admin/detail/site-detail-frame.component';
import { LastVisit } from '@components/admin/planner/last-visit';
import { visitFormOpener } from '@components/admin/planner/visit-form-opener';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { expectedDateExist } from '@services/admin/closure/closure-date';
import { isMandatoryWorkPending } from '@services/admin/installation/site-work';
import { GETTING_SITE_WORK, SiteWorkRecords } from '@services/admin/installation/site-work-records';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Navigation } from '@services/navigation/navigation';

@Component({
  selector: 'page-installationdetail',
  imports: [ClosureDateRowComponent, IconButtonComponent, SiteDetailFrameComponent, StepRowComponent],
  templateUrl: './installation-detail.page.html',
})
export class InstallationdetailPage {
  readonly param1 = input.required<SiteRecord>();

  private readonly works = inject(SiteWorkRecords);
  private readonly navigation = inject(Navigation);
  private readonly move = closureMover();

  protected readonly detail = new SiteDetail({
    name: 'InstallationdetailPage',
    site: this.param1,
    stages: ['INSTALLATION'],
    historyLoader: 'Fetching site history...',
    needs: 'OK and SUCCESS',
    ownership: { test: 'contains' },
    notes: 'everybody',
    queries: 'everybody',
  });
  protected readonly OTHER_OWNER = OTHER_OWNER;
  protected readonly lastVisit = new LastVisit(this.detail, 'yyyy-MMM-dd');
  protected readonly work = this.detail.readNext((site) => this.works.workOf(site, GETTING_SITE_WORK));
  protected readonly workDetailsPendingFlag = computed(() => isMandatoryWorkPending(this.work.value() ?? []));
  protected readonly workNote = computed(() => {
    const work = this.work.value();
    return work && `${work.filter((row) => row.isDone).length} of ${work.length} done`;
  });
  protected readonly navigateToAssignSiteVisit = visitFormOpener('InstallationdetailPage');

  protected open(screen: 'SiteworkdetailPage' | 'MiscOrderingMenuPage'): void {
    void this.navigation.push(screen, this.detail.params());
  }

  /** The frame disables the button until the work has been read: before that, none would seem pending. */
  protected bookSiteClosure(): void {
    void this.move(this.detail, {
      stage: 'SITE_CLOSURE',
      gates: () => [
        [
          expectedDateExist(this.detail.rowsOf('INSTALLATION'), this.detail.site()),
          'Hi, Expected closure date should be selected before initiating to Site Closure.',
        ],
        [
          !this.workDetailsPendingFlag(),
          'Hi, it is mandatory to update all site work except "Appliance installation" and "Miscellaneous installation" before initiating site closure',
        ],
      ],
      question: 'Are you sure to want to move site to Site Closure stage ?',
      sentence: 'Site moved from Installation to Closure',
    });
  }
}
