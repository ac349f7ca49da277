import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { DocumentsSegmentComponent } from '@components/documents/board/documents-segment.component';
import { HelpLinkComponent } from '@components/documents/help-link.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { SwipeTabsDirective } from '@components/ui/segments/swipe-tabs.directive';
import { TabBarComponent } from '@components/ui/segments/tab-bar.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { LeadDocuments } from '@components/documents/board/lead-documents';
import { LoadedLead } from '@components/leads/loaded-lead';
const TABS = [
    { value: 'MAIN_DESIGN_KIT_FILE', label: 'Main Design KIT File' },
    { value: 'RORI_DRAWING', label: 'RORI Drawing' },
    { value: '3D_RENDERING', label: '3D Rendering' },
    { value: 'OTHER_DOCUMENTS', label: 'OL Document' },
];
/** A lead's design documents, a tab for each group. */
let LeadDocumentsPage = (() => {
    let _classDecorators = [Component({
            selector: 'app-lead-documents',
            imports: [
                DocumentsSegmentComponent,
                HelpLinkComponent,
                IonContent,
                LoadFailedComponent,
                PageHeaderComponent,
                SwipeTabsDirective,
                TabBarComponent,
            ],
            template: `
    <app-page-header heading="Documents" [subheading]="subheading()">
      <app-help-link
        document="DRIVE_LINK_UPLOAD_PROCESS"
        [style.display]="flagName() === 'OTHER_DOCUMENTS' ? null : 'none'"
        >DriveLink Process PDF</app-help-link
      >
    </app-page-header>
    <app-tab-bar class="bar" [tabs]="tabs" [selected]="flagName()" (tapped)="flagName.set($event)" />
    <ion-content swipeSegment [tabsList]="designSegmentsList" [(currentTab)]="flagName">
      <div class="page">
        @if (loaded.loadFailed()) {
          <app-load-failed text="The lead could not be loaded." [inline]="true" (retry)="loaded.retry()" />
        }
        <app-documents-segment [documents]="documents" [comingFrom]="param1()" />
      </div>
    </ion-content>
  `,
            styles: `
    /* The four names don't fit a phone in one row. */
    @media (width < 600px) {
      app-tab-bar.bar {
        display: grid;
        grid-template-columns: 1fr 1fr;
      }
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var LeadDocumentsPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            LeadDocumentsPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        /** The site id. */
        param = input.required();
        /** Where the screen was opened from. */
        param1 = input.required();
        /** The dealer code. */
        param2 = input.required();
        tabs = TABS;
        designSegmentsList = TABS.map(({ value }) => value);
        flagName = signal('MAIN_DESIGN_KIT_FILE');
        loaded = new LoadedLead(this.param, this.param2);
        subheading = computed(() => [this.loaded.lead()?.CUSTOMER_NAME, this.param()].filter(Boolean).join(' · '));
        documents = new LeadDocuments({
            siteId: this.param,
            lead: this.loaded.lead,
            group: this.flagName,
            commentedBy: this.param2,
        });
        ngOnInit() {
            void this.loaded.load();
        }
    };
    return LeadDocumentsPage = _classThis;
})();
export { LeadDocumentsPage };
