import { Component, computed, inject, input, signal } from '@angular/core';
import { LeadDesigns } from '@components/design/cards/paged-designs';
import { DeskDetailComponent } from '@components/desks/detail/desk-detail.component';
import { DESK_TABS, type DeskSegment } from '@components/desks/detail/desk-facts';
import { DeskDialogs, reasonAsker, whenMoved } from '@components/desks/detail/desk-steps';
import {
  DeskDocumentsComponent,
  type DocumentTab,
  PROJECT_TAB,
  REFERENCE_TABS,
} from '@components/desks/documents/desk-documents.component';
import { DeskOtherDocumentsComponent } from '@components/desks/documents/desk-other-documents.component';
import {
  DeskQueriesComponent,
  type DeskQuerySettings,
} from '@components/desks/queries/desk-queries.component';
import { DocumentBarComponent } from '@components/documents/board/document-bar.component';
import { LeadDocuments } from '@components/documents/board/lead-documents';
import { ListedFactComponent } from '@components/ui/cards/fact.component';
import { distinctName } from '@services/files/file-names';
import { screenCloser } from '@services/navigation/screen-hooks';
import type { DeskSiteRow } from '@services/records/desks/desk-site';
import { Leads } from '@services/records/leads/leads';
import { UserService } from '@services/session/user.service';
import { dayText, today } from '@services/values/dates';
import { StepUnderWay } from '@services/views/step-under-way';
import { submitter } from '@services/writes/submitter';
import { DcDesignsComponent } from './dc-designs.component';

/** One site at the design centre. Each of its steps gives the site back to the designer, and closes the screen. */
@Component({
  selector: 'page-dc-project-detail',
  imports: [
    DcDesignsComponent,
    DeskDetailComponent,
    DeskDocumentsComponent,
    DeskOtherDocumentsComponent,
    DeskQueriesComponent,
    DocumentBarComponent,
    ListedFactComponent,
  ],
  providers: [StepUnderWay],
  templateUrl: './dc-project-detail.page.html',
})
export class DcProjectDetailPage {
  readonly data = input.required<DeskSiteRow>();

  private readonly leads = inject(Leads);
  private readonly dialogs = inject(DeskDialogs);
  private readonly user = inject(UserService);
  private readonly submit = submitter();
  private readonly askReason = reasonAsker(this.submit);
  private readonly back = screenCloser();

  protected readonly isManager = this.user.DESIGNATION() === 'DC_MANAGER';
  protected readonly hasMoved = whenMoved(this.data);
  protected readonly tabs = DESK_TABS.filter(({ value }) => value !== 'projectDocZip');
  protected readonly selectedSegment = signal<DeskSegment>('pInfo');
  protected readonly documentTabs: DocumentTab[] = [
    ...REFERENCE_TABS,
    PROJECT_TAB,
    { value: 'other', label: 'other documents' },
  ];
  protected readonly selectedChildSegment = signal('captureImage');
  protected readonly designs = new LeadDesigns(() => ({ siteId: this.data().SITE_ID }));

  protected readonly documents = new LeadDocuments({
    siteId: () => this.data().SITE_ID,
    lead: this.data,
    status: 'PENDING',
    fileLoc: ({ name }) => `${this.user.USERNAME()}/${today()}/${distinctName(name)}`,
  });

  protected readonly facts = computed(() => {
    const site = this.data();
    return [
      [
        { heading: 'Customer Name', value: site.CUSTOMER_NAME },
        { heading: 'SQ Name', value: site.SQ_NAME },
        { heading: 'Site Id', value: site.SITE_ID },
        { heading: 'Crm Id', value: site.CRM_LEAD_NUMBER || '-' },
        { heading: 'Expected Ready Date', value: dayText(site.KITCHEN_READY_DATE_FORMATED, 'name') || '-' },
      ],
    ];
  });

  protected readonly querySettings: DeskQuerySettings = {
    handOver: () => this.leads.handOver(this.data(), { activity: 'QUERIES' }),
    unlocksDesign: false,
    LAST_ACTION_PERFORMED: 'Raised a Query',
    sentTo: ['DESIGNER'],
  };

  protected confirmSubmitAlert(): void {
    void this.submit({
      confirm: () => this.dialogs.confirm('Are you sure you want to submit the order?'),
      takesAlong: [],
      send: () => this.leads.handOver(this.data(), { activity: 'DC_APPROVED' }),
      done: () => this.dialogs.sucessAlert('Order Submitted Successfully').then(this.back),
    });
  }

  protected openReferBackModal(): void {
    void this.askReason('DcAssignModalPage', { data: { list: this.data(), from: 'referBack' } });
  }
}
