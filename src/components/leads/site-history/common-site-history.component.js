import { __esDecorate, __runInitializers } from "tslib";
import { Component, input, signal, viewChild } from '@angular/core';
import { SwipeTabsDirective } from '../../ui/segments/swipe-tabs.directive';
import { TabBarComponent } from '../../ui/segments/tab-bar.component';
import { SiteDocumentsComponent } from './site-documents.component';
import { StageHistoryComponent } from './stage-history.component';
const historySegmentsList = ['documents', 'history'];
/** All that was gathered on a lead, and the steps that it took. It writes nothing. */
let CommonSiteHistoryComponent = (() => {
    let _classDecorators = [Component({
            selector: 'common-site-history',
            imports: [SiteDocumentsComponent, StageHistoryComponent, SwipeTabsDirective, TabBarComponent],
            template: `
    @let segment = selectedChildSegment();
    <app-tab-bar [tabs]="tabs" [selected]="segment" (tapped)="childSegmentChanged($event)" />
    <div
      swipeSegment
      [tabsList]="historySegmentsList"
      [currentTab]="segment"
      (tabChanged)="childSegmentChanged($event)"
    >
      <app-site-documents [lead]="leadInfo()" [hidden]="segment !== 'documents'" />
      <app-stage-history [lead]="leadInfo()" [hidden]="segment !== 'history'" />
    </div>
  `,
            styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--space-3);
      margin-top: calc(-1 * var(--space-2));
    }

    div {
      min-height: 60vh;
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CommonSiteHistoryComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CommonSiteHistoryComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadInfo = input.required();
        documents = viewChild.required(SiteDocumentsComponent);
        history = viewChild.required(StageHistoryComponent);
        historySegmentsList = historySegmentsList;
        tabs = historySegmentsList.map((value) => ({
            value,
            label: value.toUpperCase(),
        }));
        selectedChildSegment = signal('documents');
        childSegmentChanged(segment) {
            this.documents().collapse();
            this.history().collapse();
            this.selectedChildSegment.set(segment);
            if (segment === 'history')
                void this.history().getSiteHistory();
        }
    };
    return CommonSiteHistoryComponent = _classThis;
})();
export { CommonSiteHistoryComponent };
