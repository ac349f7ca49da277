import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { DeskDocumentsComponent, PROJECT_TAB, } from '@components/desks/documents/desk-documents.component';
import { DeskFiles, OTHER_DOCUMENTS } from '@components/desks/documents/desk-files';
import { DeskOtherDocumentsComponent } from '@components/desks/documents/desk-other-documents.component';
import { FinalizedDesignComponent } from '@components/desks/documents/finalized-design.component';
import { FURTHER_PICTURES } from '@components/documents/document-tile.component';
import { FinalizedDesign } from '@services/design-platform/finalized-design';
import { LeadDocuments } from '@components/documents/board/lead-documents';
import { MiscEvidence } from '@services/records/misc-orders/misc-evidence';
import { REFERENCE_IMAGES, SITE_CONDITION } from './order-files';
const TABS = [
    { value: 'miscdocument', label: 'Misc Document' },
    { value: 'captureImage', label: 'Capture reference image' },
    { value: 'siteImage', label: 'Site measurement images', pictures: SITE_CONDITION },
    PROJECT_TAB,
    { value: 'others', label: 'OL documents' },
];
/** An order's evidence and its lead's documents, to look at. Each tab has its own list, so none shows another's reply. */
let MiscOrderDocumentsComponent = (() => {
    let _classDecorators = [Component({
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
      @for (documents of shown(); track documents) {
        <app-desk-other-documents [documents]="documents" [showsType]="segmentModel() === 'others'" />
      }
      @if (segmentModel() === 'projectDesign') {
        <app-finalized-design
          [site]="plannerSite()"
          [design]="design"
          [quotes]="false"
          [alertsIfLocked]="false"
        />
      }
    </app-desk-documents>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var MiscOrderDocumentsComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            MiscOrderDocumentsComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        siteData = input.required();
        evidence = inject(MiscEvidence);
        files = inject(DeskFiles);
        lists = {
            miscdocument: this.listOf((row) => this.evidence.ofOrder(row.SITE_ID, row.MISC_ORDER_ID)),
            captureImage: this.listOf((row) => this.files.getDocumentImg(row, REFERENCE_IMAGES)),
            others: this.listOf((row) => this.files.getDocumentImg(row, OTHER_DOCUMENTS)),
        };
        tabs = TABS;
        segmentModel = signal('miscdocument');
        design = new FinalizedDesign(this.siteData);
        /** The planner takes the customer's id for the phone number, and a desk row need not have one. */
        plannerSite = computed(() => ({
            ...this.siteData(),
            CUST_ID: this.siteData().MOBILE_NUMBER_PRIMARY ?? '',
        }));
        /** One or none: the loop makes the view anew for each tab, and a new view loads. */
        shown = computed(() => [this.lists[this.segmentModel()] ?? []].flat());
        listOf(read) {
            return new LeadDocuments({
                siteId: () => this.siteData().SITE_ID,
                lead: this.siteData,
                read: () => read(this.siteData()),
            });
        }
    };
    return MiscOrderDocumentsComponent = _classThis;
})();
export { MiscOrderDocumentsComponent };
