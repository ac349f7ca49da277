import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { LeadDesigns } from '@components/design/cards/paged-designs';
import { DeskDetailComponent } from '@components/desks/detail/desk-detail.component';
import { DESK_TABS, readyDate } from '@components/desks/detail/desk-facts';
import { DeskDialogs, reasonAsker, whenMoved } from '@components/desks/detail/desk-steps';
import { DeskQueriesComponent, } from '@components/desks/queries/desk-queries.component';
import { DeskDocumentsComponent, PROJECT_TAB, REFERENCE_TABS, } from '@components/desks/documents/desk-documents.component';
import { DeskOtherDocumentsComponent } from '@components/desks/documents/desk-other-documents.component';
import { DocumentBarComponent } from '@components/documents/board/document-bar.component';
import { AddNoteContentComponent } from '@components/leads/notes/add-note-content.component';
import { StepUnderWay } from '@services/feedback/step-under-way';
import { submitter } from '@services/feedback/submitter';
import { distinctName } from '@services/files/file-names';
import { screenCloser } from '@services/navigation/screen-hooks';
import { LeadDocuments } from '@components/documents/board/lead-documents';
import { Workflows } from '@services/records/leads/workflows';
import { UserService } from '@services/session/user.service';
import { today } from '@services/values/dates';
import { DcDesignsComponent } from './dc-designs.component';
const DOCUMENT_TABS = [
    ...REFERENCE_TABS,
    PROJECT_TAB,
    { value: 'other', label: 'other documents' },
];
/** One site at the design centre. Each of its steps gives the site back to the designer, and closes the screen. */
let DcProjectDetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'app-dc-project-detail',
            imports: [
                AddNoteContentComponent,
                DcDesignsComponent,
                DeskDetailComponent,
                DeskDocumentsComponent,
                DeskOtherDocumentsComponent,
                DeskQueriesComponent,
                DocumentBarComponent,
            ],
            providers: [StepUnderWay],
            templateUrl: './dc-project-detail.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DcProjectDetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DcProjectDetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        data = input.required();
        workflows = inject(Workflows);
        dialogs = inject(DeskDialogs);
        user = inject(UserService);
        submit = submitter();
        askReason = reasonAsker();
        back = screenCloser();
        isManager = this.user.DESIGNATION() === 'DC_MANAGER';
        hasMoved = whenMoved(this.data);
        tabs = DESK_TABS.filter(({ value }) => value !== 'projectDocZip');
        selectedSegment = signal('pInfo');
        documentTabs = DOCUMENT_TABS;
        selectedChildSegment = signal('captureImage');
        designs = new LeadDesigns(() => ({ siteId: this.data().SITE_ID }));
        documents = new LeadDocuments({
            siteId: () => this.data().SITE_ID,
            lead: this.data,
            status: 'PENDING',
            fileLoc: ({ name }) => `${this.user.USERNAME()}/${today()}/${distinctName(name)}`,
        });
        facts = computed(() => {
            const site = this.data();
            return [
                [
                    { heading: 'Customer Name', value: site.CUSTOMER_NAME },
                    { heading: 'SQ Name', value: site.SQ_NAME },
                    { heading: 'Site Id', value: site.SITE_ID },
                    { heading: 'Crm Id', value: site.CRM_LEAD_NUMBER || '-' },
                    { heading: 'Expected Ready Date', value: readyDate(site.KITCHEN_READY_DATE_FORMATED) || '-' },
                ],
            ];
        });
        querySettings = {
            handOver: () => this.workflows.handOver(this.data(), { activity: 'QUERIES' }),
            unlocksDesign: false,
            LAST_ACTION_PERFORMED: 'Raised a Query',
            sentTo: ['DESIGNER'],
        };
        async confirmSubmitAlert() {
            if (this.submit.resume())
                return;
            if (!(await this.dialogs.confirm('Are you sure you want to submit the order?')) || this.hasMoved())
                return;
            await this.submit({
                send: () => this.workflows.handOver(this.data(), { activity: 'DC_APPROVED' }),
                done: () => this.dialogs.sucessAlert('Order Submitted Successfully').then(this.back),
            });
        }
        async openReferBackModal() {
            if (this.submit.resume())
                return;
            await this.askReason('DcAssignModalPage', { data: { list: this.data(), from: 'referBack' } });
        }
    };
    return DcProjectDetailPage = _classThis;
})();
export { DcProjectDetailPage };
