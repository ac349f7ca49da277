import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { DeskDetailComponent } from '@components/desks/detail/desk-detail.component';
import { DESK_TABS } from '@components/desks/detail/desk-facts';
import { DeskArchiveComponent } from '@components/desks/documents/desk-archive.component';
import { DeskDocumentsComponent, PROJECT_TAB, REFERENCE_TABS, } from '@components/desks/documents/desk-documents.component';
import { OTHER_DOCUMENTS } from '@components/desks/documents/desk-files';
import { DeskOtherDocumentsComponent } from '@components/desks/documents/desk-other-documents.component';
import { FinalizedDesignComponent } from '@components/desks/documents/finalized-design.component';
import { DeskQueriesComponent, } from '@components/desks/queries/desk-queries.component';
import { AddNoteContentComponent } from '@components/leads/notes/add-note-content.component';
import { StepUnderWay } from '@services/feedback/step-under-way';
import { LeadDocuments } from '@components/documents/board/lead-documents';
import { Workflows } from '@services/records/leads/workflows';
import { DESIGNERS } from '@services/session/designations';
import { DeskOrder } from './desk-order';
import { orderFacts } from './order-facts';
import { ProjectInformationPage } from './project-information/project-information.component';
const DOCUMENT_TABS = [
    ...REFERENCE_TABS,
    PROJECT_TAB,
    { value: 'other', label: 'OL documents' },
];
/** One order at the order-logging desk. A quotation request closes it too: the ERP answers in the list's next row. */
let OlOrderDetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'app-ol-order-detail',
            imports: [
                AddNoteContentComponent,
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
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var OlOrderDetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            OlOrderDetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        data = input.required();
        workflows = inject(Workflows);
        order = new DeskOrder(this.data);
        leadInfo = this.order.siteData;
        facts = computed(() => orderFacts(this.leadInfo()));
        tabs = DESK_TABS;
        selectedSegment = signal('pInfo');
        documentTabs = DOCUMENT_TABS;
        selectedChildSegment = signal('captureImage');
        documents = new LeadDocuments({
            siteId: () => this.data().SITE_ID,
            lead: this.leadInfo,
        });
        archiveSources = [
            ...REFERENCE_TABS,
            { documents: OTHER_DOCUMENTS },
            { mediaOf: this.order.design },
        ];
        querySettings = {
            handOver: () => this.workflows.handOver(this.leadInfo(), { activity: 'QUERIES', keepsBookingDate: true }),
            unlocksDesign: true,
            lastDesigner: () => this.leadInfo().LAST_UPDATED_BY_DESIGNER,
            LAST_ACTION_PERFORMED: 'Query raised by OL Team',
            sentTo: DESIGNERS,
        };
        ngOnInit() {
            void this.order.design.getFinalizedProject();
        }
    };
    return OlOrderDetailPage = _classThis;
})();
export { OlOrderDetailPage };
