import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { DeskDetailComponent } from '@components/desks/detail/desk-detail.component';
import { DESK_TABS, type DeskSegment } from '@components/desks/detail/desk-facts';
import { type ArchiveSource, DeskArchiveComponent } from '@components/desks/documents/desk-archive.component';
import {
  DeskDocumentsComponent,
  type DocumentTab,
  PROJECT_TAB,
  REFERENCE_TABS,
} from '@components/desks/documents/desk-documents.component';
import { OTHER_DOCUMENTS } from '@components/desks/documents/desk-files';
import { DeskOtherDocumentsComponent } from '@components/desks/documents/desk-other-documents.component';
import { FinalizedDesignComponent } from '@components/desks/documents/finalized-design.component';
import {
  DeskQueriesComponent,
  type DeskQuerySettings,
} from '@components/desks/queries/desk-queries.component';
import { LeadDocuments } from '@components/documents/board/lead-documents';
import { HandOverConsent } from '@services/design-platform/hand-over-consent';
import type { OlDeskRow } from '@services/records/desks/ol-order';
import { Leads } from '@services/records/leads/leads';
import { DESIGNERS } from '@services/session/designations';
import { StepUnderWay } from '@services/views/step-under-way';
import { DeskOrder } from './desk-order';
import { orderFacts } from './order-facts';
import { ProjectInformationPage } from './project-information/project-information.component';

/**
 * One order at the order-logging desk. A quotation request closes the screen too, since the ERP's answer
 * comes with the reloaded list.
 */
@Component({
  selector: 'page-ol-order-detail',
  imports: [
    DeskArchiveComponent,
    DeskDetailComponent,
    DeskDocumentsComponent,
    DeskOtherDocumentsComponent,
    DeskQueriesComponent,
    FinalizedDesignComponent,
    ProjectInformationPage,
  ],
  providers: [StepUnderWay],
  templateUrl: './ol-order-detail.page.html',
})
export class OlOrderDetailPage implements OnInit {
  readonly data = input.required<OlDeskRow>();

  private readonly leads = inject(Leads);
  private readonly consent = inject(HandOverConsent);

  protected readonly order = new DeskOrder(this.data);
  protected readonly facts = computed(() => orderFacts(this.order.siteData()));
  protected readonly tabs = DESK_TABS;
  protected readonly selectedSegment = signal<DeskSegment>('pInfo');
  protected readonly documentTabs: DocumentTab[] = [
    ...REFERENCE_TABS,
    PROJECT_TAB,
    { value: 'other', label: 'OL documents' },
  ];
  protected readonly selectedChildSegment = signal('captureImage');
  protected readonly documents = new LeadDocuments({
    siteId: () => this.data().SITE_ID,
    lead: this.order.siteData,
  });

  protected readonly archiveSources: ArchiveSource[] = [
    ...REFERENCE_TABS,
    { documents: OTHER_DOCUMENTS },
    { mediaOf: this.data },
  ];

  protected readonly querySettings: DeskQuerySettings = {
    handOver: () =>
      this.leads.handOver(this.order.siteData(), { activity: 'QUERIES', keepsBookingDate: true }),
    unlocksDesign: true,
    lastDesigner: () => this.order.siteData().LAST_UPDATED_BY_DESIGNER,
    LAST_ACTION_PERFORMED: 'Query raised by OL Team',
    sentTo: DESIGNERS,
  };

  ngOnInit(): void {
    this.consent.foresee(this.data());
  }
}
