import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { QuotationSettings } from '@services/design-platform/quotations/quotation-settings';
import { DesignCardComponent } from '../../design/cards/design-card.component';
import { QuotationFlow } from '../../design/cards/quotation-flow';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { deskDesignActions, deskPlanner } from './desk-design-actions';
const NO_PROJECT = 'No projects to display.Please try again later.!!';
const NO_QUOTATION = 'You do not have the authorization to generate quotation PDF.!!';
/** The "Project" tab of a desk that sees only the finalized design. It looks that up anew when it is created. */
let FinalizedDesignComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-finalized-design',
            imports: [DesignCardComponent, EmptyStateComponent, LoadFailedComponent],
            template: `
    @if (design().projectInfo(); as project) {
      <div class="design-grid"><app-design-card [project]="project" [actions]="actions" /></div>
    } @else if (design().lookup.state() === 'answered') {
      <app-empty-state text="${NO_PROJECT}" />
    } @else if (design().lookup.state() === 'failed') {
      <app-load-failed text="${NO_PROJECT}" (retry)="design().getFinalizedProject()" />
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var FinalizedDesignComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            FinalizedDesignComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        site = input.required();
        design = input.required();
        /** Without it, "Download quotation" only refuses. */
        quotes = input(true);
        alertsIfLocked = input(true);
        settings = inject(QuotationSettings);
        planner = deskPlanner();
        isFullHomeDesign = () => this.design().isFullHomeDesign();
        quotation = new QuotationFlow({
            site: this.site,
            withoutRenders: 'brand',
            isFullHomeDesign: this.isFullHomeDesign,
        });
        actions = deskDesignActions({
            refusals: { downloadQuotation: () => (this.quotes() ? undefined : NO_QUOTATION) },
            lead: this.site,
            isFullHomeDesign: this.isFullHomeDesign,
            openPlanner: (project) => this.planner.openExisting(this.site(), project, {
                isFullHomeDesign: this.isFullHomeDesign(),
                alertsIfLocked: this.alertsIfLocked(),
            }),
            downloadQuotation: (project) => this.quotation.createQuotationPDF(project),
        }, 'readonly');
        ngOnInit() {
            void this.design().getFinalizedProject();
            if (this.quotes())
                void this.settings.getQuotationDiscountList();
        }
    };
    return FinalizedDesignComponent = _classThis;
})();
export { FinalizedDesignComponent };
