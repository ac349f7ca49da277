import { Component, inject } from '@angular/core';
import { HelpLinkComponent } from '@components/documents/help-link.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { ToldLookup } from '@components/ui/state/told-lookup';
import { IonContent } from '@ionic/angular/ion-content';
import { isIos } from '@services/device/platform';
import { Loader } from '@services/feedback/loader';
import { StoredLinks } from '@services/files/stored-links';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { answerOf, rowsOf } from '@services/requests/answers';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { id, needed, record, text, type ValueOf } from '@services/requests/reader';
import { confirmed } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { rowSubmitter } from '@services/writes/submitter';

const report = record({ REPORT_ID: id, DISPLAY_NAME: text });

type ReportRow = ValueOf<typeof report>;

/** The reports that the user's designation may download. */
@Component({
  selector: 'page-reports',
  imports: [
    EmptyStateComponent,
    HelpLinkComponent,
    IconComponent,
    IonContent,
    LoadFailedComponent,
    PageHeaderComponent,
  ],
  templateUrl: './reports.page.html',
  styleUrl: './reports.page.css',
})
export class ReportsPage {
  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);
  private readonly links = inject(StoredLinks);
  private readonly loader = inject(Loader);
  /** Each report has its own submitter. One can take minutes, and must not hold up the others. */
  private readonly submitOf = rowSubmitter();
  /** Read only once, since a dealer switch opens a new screen. */
  private readonly dealarCode = this.user.DEALER_CODE();

  protected readonly STRIPES = ['accent', 'counter', 'chat', 'counter-text', 'line-strong'];
  protected readonly reportsList = new ToldLookup<ReportRow[]>();

  constructor() {
    onScreenEnter(() => this.getCurrentUserReportsList());
  }

  protected getCurrentUserReportsList(): void {
    const path = ApiEndpoints.getUserReportsList(this.user.DESIGNATION().trim().toUpperCase());
    const loading = this.reportsList.renew(() => this.http.getMethod(path).then(rowsOf(report)));
    void this.loader.during(loading);
  }

  protected downloadReport({ REPORT_ID, DISPLAY_NAME }: ReportRow): void {
    const request = {
      USER_ID: this.user.USERNAME(),
      AGENT_CODE: this.dealarCode,
      REPORT_NAME: DISPLAY_NAME,
      USER_DESIGNATION: this.user.DESIGNATION(),
      REPORT_ID,
    };
    void this.submitOf(REPORT_ID)({
      send: async () =>
        answerOf(needed(text))(confirmed(await this.http.postMethod(ApiEndpoints.downloadReport, request))),
      done: (link) => void (isIos ? this.links.openAddress(link) : this.links.openFile(link)),
    });
  }
}
