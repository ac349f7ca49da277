import { Component, computed, inject, input } from '@angular/core';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { DayPipe } from '@components/ui/values/value-pipes';
import { IonContent } from '@ionic/angular/ion-content';
import { type FoldedMiscOrder, summaryOf } from '@services/admin/misc-orders/misc-order-query';
import { olderRequest } from '@services/admin/requests/older-request';
import type { HistoryPart } from '@services/admin/sites/site-history';
import { siteQuery } from '@services/admin/sites/site-query';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { StoredLinks } from '@services/files/stored-links';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
import { screenCloser } from '@services/navigation/screen-hooks';
import { GetTaskTaskHistoryProvider } from '@services/requests/older/small-providers';
import { needed, record, text } from '@services/requests/reader';
import { AdminUser } from '@services/session/admin-user';
import { shownDay } from '@services/values/dates';
import { textOf } from '@services/values/held';
import { HistoryBlockComponent } from './history-block.component';
import { entriesOf, foldQuotations, historyDates } from './history-entries';
import { HistoryReads } from './history-reads';
import { HistorySectionComponent } from './history-section.component';

const NAME = 'TaskHistoryPage';
const PDF_FAILED = 'PDF generation failed !';

/** The files of a site, and the screens that show them. Opened from here, these screens allow no changes. */
const FILES = [
  { label: 'Reference Images', screen: 'SiteImagesPage', title: 'Reference Images' },
  { label: 'Measurement Images', screen: 'SiteImagesPage', title: 'Upload Site Measurement Images' },
  { label: 'Kitchen Requirement Form', screen: 'KrfPage' },
  { label: 'Design Documents', screen: 'DcDocumentsPage' },
  { label: 'Closure Images', screen: 'SiteClosureUploadImagePage', title: 'Site Closure Images' },
  {
    label: 'Closure Documents',
    screen: 'SiteClosureUploadDocumentPage',
    title: 'Site Closure Other Documents',
  },
] as const;

/** A site's history, stage by stage. The caller reads the history, and passes it on with `historyParams`. */
@Component({
  selector: 'page-task-history',
  imports: [
    DayPipe,
    HistoryBlockComponent,
    HistorySectionComponent,
    IconComponent,
    IonContent,
    PageHeaderComponent,
    StepRowComponent,
  ],
  templateUrl: './task-history.page.html',
  styleUrl: './task-history.page.css',
})
export class TaskHistoryPage {
  /** The caller's name, which is only handed on. */
  readonly param1 = input.required<string>();
  readonly param2 = input<HistoryPart>();
  readonly param3 = input<HistoryPart>();
  readonly param4 = input<HistoryPart>();
  readonly param5 = input<HistoryPart>();
  readonly param6 = input.required<SiteRecord>();
  readonly param7 = input<HistoryPart>();
  readonly param8 = input<HistoryPart>();
  readonly param9 = input<HistoryPart>();
  readonly param10 = input<HistoryPart>();
  readonly param11 = input<HistoryPart>();

  private readonly downloads = inject(GetTaskTaskHistoryProvider);
  private readonly links = inject(StoredLinks);
  private readonly user = inject(AdminUser);
  private readonly navigation = inject(Navigation);
  private readonly request = olderRequest();
  private readonly design = computed(() => foldQuotations(this.param4(), 'DESIGN'));
  private readonly booking = computed(() => foldQuotations(this.param5(), 'BOOK_KITCHEN'));

  protected readonly textOf = textOf;
  protected readonly shownDay = shownDay;
  protected readonly summaryOf = summaryOf;
  protected readonly files = FILES;
  protected readonly reads = new HistoryReads(this.param6);
  protected readonly listedStages = computed(() => [
    { heading: 'Lead Capture', entries: entriesOf(this.param2(), 'LEAD_CREATION') },
    { heading: 'Site Visit', entries: entriesOf(this.param3(), 'SITE_VISIT') },
    { heading: 'Design', entries: entriesOf(this.design(), 'DESIGN') },
    { heading: 'Book Kitchen', entries: entriesOf(this.booking(), 'BOOK_KITCHEN') },
  ]);
  protected readonly dates = computed(() =>
    historyDates({
      booking: this.booking(),
      dispatch: this.param8(),
      installation: this.param9(),
      closure: this.param10(),
    }),
  );

  constructor() {
    onBack(screenCloser());
  }

  protected openFiles(files: (typeof FILES)[number]): void {
    const params = {
      param1: this.param6(),
      param3: NAME,
      param8: this.param1(),
      param4: this.param2(),
      param5: this.param3(),
      param6: this.design(),
      param7: this.booking(),
    };
    if ('title' in files) void this.navigation.push(files.screen, { ...params, param2: files.title });
    else void this.navigation.push(files.screen, params);
  }

  protected viewOrder(order: FoldedMiscOrder): void {
    void this.navigation.push('EditMiscorderingdetailPage', { param1: order, param2: NAME });
  }

  protected DownloadPDF(): void {
    const query = siteQuery.history(this.user.USERID(), this.param6());
    const answer = record({ assetUrl: needed(text) });
    const look = { loader: 'Generating PDF...', failure: PDF_FAILED, answer };
    this.request(this.downloads.gettaskHistoryDownload, query, look).then(
      ({ assetUrl }) => this.links.downloadFileFromLink(assetUrl),
      () => undefined,
    );
  }
}
