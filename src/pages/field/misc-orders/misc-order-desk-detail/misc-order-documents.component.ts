import { Component, computed, inject, input, signal } from '@angular/core';
import {
  DeskDocumentsComponent,
  type DocumentTab,
  PROJECT_TAB,
} from '@components/desks/documents/desk-documents.component';
import { DeskFiles, OTHER_DOCUMENTS } from '@components/desks/documents/desk-files';
import { DeskOtherDocumentsComponent } from '@components/desks/documents/desk-other-documents.component';
import { FinalizedDesignComponent } from '@components/desks/documents/finalized-design.component';
import { LeadDocuments } from '@components/documents/board/lead-documents';
import { FURTHER_PICTURES } from '@components/documents/document-tile.component';
import type { CommentRecord } from '@services/records/documents/comment';
import type { MiscDeskRow } from '@services/records/misc-orders/misc-desk-row';
import { MiscEvidence } from '@services/records/misc-orders/misc-evidence';
import { REFERENCE_IMAGES, SITE_CONDITION } from './order-files';

/**
 * Shows an order's evidence and the documents of its lead. Each tab has its own list, so that a late reply
 * can't show on another tab.
 */
@Component({
  selector: 'app-misc-order-documents',
  imports: [DeskDocumentsComponent, DeskOtherDocumentsComponent, FinalizedDesignComponent],
  providers: [{ provide: FURTHER_PICTURES, useValue: /\.jfif$/ }],
  template: `
    <app-desk-documents
      [site]="siteData()"
      [tabs]="tabs"
      [hasViewer]="false"
      [(selectedChildSegment)]="segmentModel"
    >
      @switch (segmentModel()) {
        @case ('miscdocument') {
          <app-desk-other-documents [documents]="evidence" [showsType]="false" />
        }
        @case ('captureImage') {
          <app-desk-other-documents [documents]="referenceImages" [showsType]="false" />
        }
        @case ('projectDesign') {
          <app-finalized-design [site]="plannerSite()" [quotes]="false" [alertsIfLocked]="false" />
        }
        @case ('others') {
          <app-desk-other-documents [documents]="otherDocuments" />
        }
      }
    </app-desk-documents>
  `,
})
export class MiscOrderDocumentsComponent {
  readonly siteData = input.required<MiscDeskRow>();

  private readonly miscEvidence = inject(MiscEvidence);
  private readonly files = inject(DeskFiles);

  protected readonly evidence = this.listOf((row) =>
    this.miscEvidence.ofOrder(row.SITE_ID, row.MISC_ORDER_ID),
  );
  protected readonly referenceImages = this.listOf((row) => this.files.getDocumentImg(row, REFERENCE_IMAGES));
  protected readonly otherDocuments = this.listOf((row) => this.files.getDocumentImg(row, OTHER_DOCUMENTS));
  protected readonly tabs: DocumentTab[] = [
    { value: 'miscdocument', label: 'Misc Document' },
    { value: 'captureImage', label: 'Capture reference image' },
    { value: 'siteImage', label: 'Site measurement images', pictures: SITE_CONDITION },
    PROJECT_TAB,
    { value: 'others', label: 'OL documents' },
  ];
  protected readonly segmentModel = signal('miscdocument');
  /** The planner reads the phone number from `CUST_ID`, which a row of the desk may lack. */
  protected readonly plannerSite = computed(() => ({
    ...this.siteData(),
    CUST_ID: this.siteData().MOBILE_NUMBER_PRIMARY ?? '',
  }));

  private listOf(read: (row: MiscDeskRow) => Promise<CommentRecord[]>): LeadDocuments {
    return new LeadDocuments({
      siteId: () => this.siteData().SITE_ID,
      lead: this.siteData,
      read: () => read(this.siteData()),
    });
  }
}
