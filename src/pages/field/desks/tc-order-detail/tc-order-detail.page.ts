import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { DeskDetailComponent } from '@components/desks/detail/desk-detail.component';
import { DESK_TABS, type DeskSegment } from '@components/desks/detail/desk-facts';
import { reasonAsker, whenMoved } from '@components/desks/detail/desk-steps';
import { type ArchiveSource, DeskArchiveComponent } from '@components/desks/documents/desk-archive.component';
import {
  DeskDocumentsComponent,
  type DocumentTab,
  PROJECT_TAB,
} from '@components/desks/documents/desk-documents.component';
import { OTHER_DOCUMENTS } from '@components/desks/documents/desk-files';
import { DeskOtherDocumentsComponent } from '@components/desks/documents/desk-other-documents.component';
import { FinalizedDesignComponent } from '@components/desks/documents/finalized-design.component';
import {
  DeskQueriesComponent,
  type DeskQuerySettings,
} from '@components/desks/queries/desk-queries.component';
import { DocumentBarComponent } from '@components/documents/board/document-bar.component';
import { LeadDocuments } from '@components/documents/board/lead-documents';
import { ListedFactComponent } from '@components/ui/cards/fact.component';
import { HandOverConsent, nextTeamStep } from '@services/design-platform/hand-over-consent';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { screenCloser } from '@services/navigation/screen-hooks';
import type { DeskSiteRow } from '@services/records/desks/desk-site';
import { Leads } from '@services/records/leads/leads';
import { DESIGNERS } from '@services/session/designations';
import { UserService } from '@services/session/user.service';
import { StepUnderWay } from '@services/views/step-under-way';
import { submitter } from '@services/writes/submitter';
import { orderFacts, paymentFacts } from './order-facts';

const DOCUMENT_TABS: DocumentTab[] = [
  { value: 'kitchenrequirementforum', label: 'Kitchen requirement forum', pictures: 'SITE_VISIT_KRF' },
  { value: 'kitchenmeasurement', label: 'Kitchen measurement', pictures: 'SITE_VISIT_KITCHEN_MEASUREMENT' },
  { value: 'siteconditionimages', label: 'Site condition images', pictures: 'SITE_VISIT_SITE_CONDITION' },
  PROJECT_TAB,
  { value: 'other', label: 'OL documents' },
];

/** One order at the tech check. Each of its steps gives the order back to the designer, and closes the screen. */
@Component({
  selector: 'page-tc-order-detail',
  imports: [
    DeskArchiveComponent,
    DeskDetailComponent,
    DeskDocumentsComponent,
    DeskOtherDocumentsComponent,
    DeskQueriesComponent,
    DocumentBarComponent,
    FinalizedDesignComponent,
    ListedFactComponent,
  ],
  providers: [StepUnderWay],
  templateUrl: './tc-order-detail.page.html',
})
export class TcOrderDetailPage implements OnInit {
  readonly data = input.required<DeskSiteRow>();

  private readonly consent = inject(HandOverConsent);
  private readonly leads = inject(Leads);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly submit = submitter();
  private readonly askReason = reasonAsker(this.submit);
  private readonly back = screenCloser();

  protected readonly hasMoved = whenMoved(this.data);
  private readonly handOn = nextTeamStep(this.submit, this.hasMoved);
  protected readonly tabs = DESK_TABS;
  protected readonly selectedSegment = signal<DeskSegment>('pInfo');
  protected readonly facts = computed(() => orderFacts(this.data()));
  protected readonly payment = computed(() => paymentFacts(this.data()));
  protected readonly documentTabs = DOCUMENT_TABS;
  protected readonly selectedChildSegment = signal('kitchenrequirementforum');

  protected readonly documents = new LeadDocuments({
    siteId: () => this.data().SITE_ID,
    lead: this.data,
    status: 'PENDING',
    uploadedBy: inject(UserService).USERNAME,
  });

  protected readonly archiveSources: ArchiveSource[] = [
    ...DOCUMENT_TABS.flatMap(({ pictures }) => (pictures ? { pictures } : [])),
    { documents: OTHER_DOCUMENTS },
    { mediaOf: this.data },
  ];

  protected readonly querySettings: DeskQuerySettings = {
    handOver: () => this.leads.handOver(this.data(), { activity: 'QUERIES' }),
    unlocksDesign: true,
    lastDesigner: () => this.lastDesigner(),
    LAST_ACTION_PERFORMED: 'Raised a Query',
    sentTo: DESIGNERS,
  };

  ngOnInit(): void {
    this.consent.foresee(this.data());
  }

  protected approveOrder(): void {
    void this.handOn({
      lead: this.data(),
      consent: {
        consequence: ' and site will be transferred to Designer for logging the order',
        question: 'Are you sure you want to Approve the order ?',
      },
      takesAlong: [],
      send: () => this.leads.handOver(this.data(), { activity: 'HO_TECHCHECK_REQUEST_APPROVED' }),
      done: this.back,
    });
  }

  protected rejectOrder(): void {
    const data = { list: this.data(), from: 'reject' } as const;
    void this.askReason('TcAssignModalPage', { data }, 'Are you sure you want to reject the order?');
  }

  private async lastDesigner(): Promise<string | undefined> {
    const { SITE_ID, AGENT_CODE } = this.data();
    const lead = await this.loader
      .during(this.leads.loadLead(SITE_ID, AGENT_CODE))
      .catch((failure: unknown) => this.toasts.showFailure(failure));
    return lead?.LAST_UPDATED_BY_DESIGNER;
  }
}
