import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { DeskDetailComponent } from '@components/desks/detail/desk-detail.component';
import { DeskArchiveComponent } from '@components/desks/documents/desk-archive.component';
import { MiscOrders, miscOrderKey } from '@services/records/misc-orders/misc-orders';
import { followWrites } from '@services/writes/follow';
import { IssueLogSteps } from './issue-log-steps';
import { MiscOrderDocumentsComponent } from './misc-order-documents.component';
import { MiscOrderIssueLogComponent } from './misc-order-issue-log.component';
import { orderFacts } from './order-facts';
import { ARCHIVE_SOURCES } from './order-files';
const TABS = [
    { value: 'ProjectDetails', label: 'Project Details' },
    { value: 'viewDocs', label: 'View All Documents' },
    { value: 'projectDocZip', label: 'Documents Zip' },
];
/** One misc order at the logger's desk. It works on its list's row, so each step closes it. */
let MiscOrderDeskDetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-misc-ol-detail',
            imports: [
                DeskArchiveComponent,
                DeskDetailComponent,
                MiscOrderDocumentsComponent,
                MiscOrderIssueLogComponent,
            ],
            providers: [IssueLogSteps],
            template: `
    <app-desk-detail [site]="leadDetail()" [facts]="facts()" [tabs]="tabs" [(selectedSegment)]="segmentModel">
      @switch (segmentModel()) {
        @case ('ProjectDetails') {
          <app-misc-order-issue-log [siteData]="leadDetail()" />
        }
        @case ('viewDocs') {
          <app-misc-order-documents [siteData]="leadDetail()" />
        }
        @case ('projectDocZip') {
          <app-desk-archive [site]="leadDetail()" [sources]="archiveSources" />
        }
      }
    </app-desk-detail>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var MiscOrderDeskDetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            MiscOrderDeskDetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadDetail = input.required();
        attemptedBy = input();
        username = input.required();
        orders = inject(MiscOrders);
        tabs = TABS;
        segmentModel = signal('ProjectDetails');
        facts = computed(() => orderFacts(this.leadDetail()));
        archiveSources = ARCHIVE_SOURCES;
        constructor() {
            const { isOutdated } = inject(IssueLogSteps);
            followWrites(() => miscOrderKey(this.leadDetail().MISC_ORDER_ID), () => isOutdated.set(true));
        }
        ngOnInit() {
            this.orders.updateQueryStatus(this.leadDetail().MISC_ORDER_ID, this.attemptedBy() ? '' : this.username());
        }
    };
    return MiscOrderDeskDetailPage = _classThis;
})();
export { MiscOrderDeskDetailPage };
