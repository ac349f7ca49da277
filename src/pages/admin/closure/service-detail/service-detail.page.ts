import { Component, inject, input, type OnInit } from '@angular/core';
import { HistoryRowComponent } from '@components/admin/detail/history-row.component';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { SiteComments } from '@services/admin/queries/site-comments';
import { historyParams } from '@services/admin/sites/site-history';
import { FETCHING_HISTORY } from '@services/admin/sites/site-looks';
import type { SiteHistoryBundle, SiteRecord } from '@services/admin/sites/site-record';
import { Sites } from '@services/admin/sites/sites';
import { Navigation } from '@services/navigation/navigation';
import { Lookup } from '@services/requests/lookup';
import { AdminUser } from '@services/session/admin-user';

const NAME = 'ServicesandfeedbackPage';

/** A site in service. No screen that it opens changes the site, so it reads the history only once. */
@Component({
  selector: 'page-service-detail',
  imports: [FormPageComponent, HistoryRowComponent, StepRowComponent],
  template: `
    <app-form-page class="short" heading="Services And Feedback" [subheading]="param1().CUSTOMER_NAME">
      <button appStepRow="Services Abd FeedbackForm" (click)="navigateToComplaintForm()"></button>
      <app-history-row label="Site History" [history]="history" (view)="taskHistoryView()" />
    </app-form-page>
  `,
})
export class ServicesandfeedbackPage implements OnInit {
  readonly param1 = input.required<SiteRecord>();

  private readonly sites = inject(Sites);
  private readonly comments = inject(SiteComments);
  private readonly user = inject(AdminUser);
  private readonly navigation = inject(Navigation);

  protected readonly history = new Lookup<SiteHistoryBundle>();

  ngOnInit(): void {
    // This screen doesn't show the notes, so the user needn't hear that they could not be read.
    this.comments
      .notes(this.param1(), this.user.USERID(), { failure: undefined })
      .catch(() => console.warn('The notes could not be loaded'));
    void this.history.load(() => this.sites.history(this.param1(), FETCHING_HISTORY));
  }

  protected navigateToComplaintForm(): void {
    void this.navigation.push('ComplaintformPage', { param1: this.param1(), param3: NAME });
  }

  protected taskHistoryView(): void {
    void this.navigation.push(
      'TaskHistoryPage',
      historyParams(NAME, this.param1(), this.history.value() ?? []),
    );
  }
}
