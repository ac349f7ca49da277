import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { DeskDetailComponent } from '@components/desks/detail/desk-detail.component';
import { DeskArchiveComponent } from '@components/desks/documents/desk-archive.component';
import type { MiscDeskRow } from '@services/records/misc-orders/misc-desk-row';
import { MiscOrders } from '@services/records/misc-orders/misc-orders';
import { MiscOrderDocumentsComponent } from './misc-order-documents.component';
import { MiscOrderIssueLogComponent } from './misc-order-issue-log.component';
import { orderFacts } from './order-facts';
import { ARCHIVE_SOURCES } from './order-files';

const TABS = [
  { value: 'ProjectDetails', label: 'Project Details' },
  { value: 'viewDocs', label: 'View All Documents' },
  { value: 'projectDocZip', label: 'Documents Zip' },
] as const;

/** One misc order at the logger's desk. Each step closes the screen, as its row is out of date then. */
@Component({
  selector: 'page-misc-ol-detail',
  imports: [
    DeskArchiveComponent,
    DeskDetailComponent,
    MiscOrderDocumentsComponent,
    MiscOrderIssueLogComponent,
  ],
  template: `
    <app-desk-detail [site]="leadDetail()" [facts]="facts()" [tabs]="tabs" [(selectedSegment)]="segmentModel">
      <!-- The form is only hidden while another tab is open, so that it keeps what was typed. -->
      <app-misc-order-issue-log
        [siteData]="leadDetail()"
        [style.display]="segmentModel() === 'ProjectDetails' ? null : 'none'"
      />
      @switch (segmentModel()) {
        @case ('viewDocs') {
          <app-misc-order-documents [siteData]="leadDetail()" />
        }
        @case ('projectDocZip') {
          <app-desk-archive [site]="leadDetail()" [sources]="archiveSources" />
        }
      }
    </app-desk-detail>
  `,
})
export class MiscOrderDeskDetailPage implements OnInit {
  readonly leadDetail = input.required<MiscDeskRow>();
  readonly attemptedBy = input<string>();
  readonly username = input.required<string>();

  private readonly orders = inject(MiscOrders);

  protected readonly tabs = TABS;
  protected readonly segmentModel = signal<(typeof TABS)[number]['value']>('ProjectDetails');
  protected readonly facts = computed(() => orderFacts(this.leadDetail()));
  protected readonly archiveSources = ARCHIVE_SOURCES;

  ngOnInit(): void {
    this.orders.updateQueryStatus(this.leadDetail().MISC_ORDER_ID, this.attemptedBy() ? '' : this.username());
  }
}
