import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { DeskDetailComponent } from '@components/desks/detail/desk-detail.component';
import { dashIfEmpty, DESK_TABS } from '@components/desks/detail/desk-facts';
import { DeskDialogs, reasonAsker, whenMoved } from '@components/desks/detail/desk-steps';
import { DeskArchiveComponent } from '@components/desks/documents/desk-archive.component';
import { OTHER_DOCUMENTS } from '@components/desks/documents/desk-files';
import { FinalizedDesignComponent } from '@components/desks/documents/finalized-design.component';
import { DeskQueriesComponent, } from '@components/desks/queries/desk-queries.component';
import { DeskDocumentsComponent, PROJECT_TAB, } from '@components/desks/documents/desk-documents.component';
import { DeskOtherDocumentsComponent } from '@components/desks/documents/desk-other-documents.component';
import { DocumentBarComponent } from '@components/documents/board/document-bar.component';
import { AddNoteContentComponent } from '@components/leads/notes/add-note-content.component';
import { FinalizedDesign } from '@services/design-platform/finalized-design';
import { HandOverConsent } from '@services/design-platform/hand-over-consent';
import { Loader } from '@services/feedback/loader';
import { StepUnderWay } from '@services/feedback/step-under-way';
import { submitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import { screenCloser } from '@services/navigation/screen-hooks';
import { Leads } from '@services/records/leads/leads';
import { LeadDocuments } from '@components/documents/board/lead-documents';
import { Workflows } from '@services/records/leads/workflows';
import { DESIGNERS } from '@services/session/designations';
import { UserService } from '@services/session/user.service';
import { orderFacts, paymentFacts } from './order-facts';
const DOCUMENT_TABS = [
    { value: 'kitchenrequirementforum', label: 'Kitchen requirement forum', pictures: 'SITE_VISIT_KRF' },
    { value: 'kitchenmeasurement', label: 'Kitchen measurement', pictures: 'SITE_VISIT_KITCHEN_MEASUREMENT' },
    { value: 'siteconditionimages', label: 'Site condition images', pictures: 'SITE_VISIT_SITE_CONDITION' },
    PROJECT_TAB,
    { value: 'other', label: 'OL documents' },
];
/** One order at the tech check. Each of its steps gives the order back to the designer, and closes the screen. */
let TcOrderDetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'app-tc-order-detail',
            imports: [
                AddNoteContentComponent,
                DeskArchiveComponent,
                DeskDetailComponent,
                DeskDocumentsComponent,
                DeskOtherDocumentsComponent,
                DeskQueriesComponent,
                DocumentBarComponent,
                FinalizedDesignComponent,
            ],
            providers: [StepUnderWay],
            templateUrl: './tc-order-detail.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var TcOrderDetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            TcOrderDetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        data = input.required();
        workflows = inject(Workflows);
        leads = inject(Leads);
        consent = inject(HandOverConsent);
        dialogs = inject(DeskDialogs);
        loader = inject(Loader);
        toasts = inject(Toasts);
        submit = submitter();
        askReason = reasonAsker();
        back = screenCloser();
        design = new FinalizedDesign(this.data);
        hasMoved = whenMoved(this.data);
        tabs = DESK_TABS;
        selectedSegment = signal('pInfo');
        facts = computed(() => orderFacts(this.data()));
        payment = computed(() => paymentFacts(this.data()));
        catalog = computed(() => dashIfEmpty(this.data().TYPE_OF_CATALOUGE));
        documentTabs = DOCUMENT_TABS;
        selectedChildSegment = signal('kitchenrequirementforum');
        documents = new LeadDocuments({
            siteId: () => this.data().SITE_ID,
            lead: this.data,
            status: 'PENDING',
            uploadedBy: inject(UserService).USERNAME,
        });
        archiveSources = [
            ...DOCUMENT_TABS.flatMap(({ pictures }) => (pictures ? { pictures } : [])),
            { documents: OTHER_DOCUMENTS },
            { mediaOf: this.design },
        ];
        querySettings = {
            handOver: () => this.workflows.handOver(this.data(), { activity: 'QUERIES' }),
            unlocksDesign: true,
            lastDesigner: () => this.lastDesigner(),
            LAST_ACTION_PERFORMED: 'Raised a Query',
            sentTo: DESIGNERS,
        };
        ngOnInit() {
            void this.design.getFinalizedProject();
        }
        async approveOrder() {
            if (this.submit.resume())
                return;
            const accepted = await this.consent.ask(this.design.find(), {
                consequence: ' and site will be transferred to Designer for logging the order',
                question: 'Are you sure you want to Approve the order ?',
            });
            if (!accepted || this.hasMoved())
                return;
            await this.submit({
                send: () => this.workflows.handOver(this.data(), { activity: 'HO_TECHCHECK_REQUEST_APPROVED' }),
                done: this.back,
            });
        }
        async rejectOrder() {
            if (this.submit.resume())
                return;
            if (!(await this.dialogs.confirm('Are you sure you want to reject the order?')) || this.hasMoved())
                return;
            await this.askReason('TcAssignModalPage', { data: { list: this.data(), from: 'reject' } });
        }
        async lastDesigner() {
            const { SITE_ID, AGENT_CODE } = this.data();
            const lead = await this.loader
                .during(this.leads.loadLead(SITE_ID, AGENT_CODE))
                .catch((failure) => this.toasts.showFailure(failure));
            return lead?.LAST_UPDATED_BY_DESIGNER;
        }
    };
    return TcOrderDetailPage = _classThis;
})();
export { TcOrderDetailPage };
