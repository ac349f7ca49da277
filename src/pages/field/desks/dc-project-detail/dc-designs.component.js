import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { DesignListComponent } from '@components/design/cards/design-list.component';
import { QuotationFlow } from '@components/design/cards/quotation-flow';
import { deskDesignActions, deskPlanner } from '@components/desks/documents/desk-design-actions';
import { QuotationSettings } from '@services/design-platform/quotations/quotation-settings';
import { onAppEvent } from '@services/events/app-events';
import { followWrites } from '@services/writes/follow';
/** The design centre's "Project" tab: all of a site's designs, and the ways to start one. */
let DcDesignsComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-dc-designs',
            imports: [DesignListComponent],
            template: `
    <app-design-list
      [list]="designs().list"
      [actions]="actions"
      [canAdd]="true"
      (fromScratch)="planner.openFromScratch(site(), ['Zivav Modular', 'Zivav Kavi Modular'])"
      (guided)="planner.openGuided('NeedMappingPage', site())"
    />
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DcDesignsComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DcDesignsComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        site = input.required();
        /** The screen holds them, so that the page number outlives this tab. */
        designs = input.required();
        settings = inject(QuotationSettings);
        quotation = new QuotationFlow({
            site: this.site,
            allowsEmptyChoices: true,
            withoutRenders: 'never',
        });
        planner = deskPlanner();
        actions = deskDesignActions({
            lead: this.site,
            marks: () => 'finalizing',
            menu: () => ['copyProject'],
            openPlanner: (project) => this.planner.openExisting(this.site(), project, { alertsIfLocked: false }),
            downloadQuotation: (project) => this.quotation.createQuotationPDF(project),
        }, 'editable');
        constructor() {
            onAppEvent('iFrameClosed', () => this.getProjectsList());
            followWrites(() => this.site().SITE_ID, () => this.getProjectsList());
        }
        ngOnInit() {
            void this.getProjectsList();
            void this.settings.getQuotationDiscountList();
        }
        getProjectsList() {
            return this.designs().list.reload();
        }
    };
    return DcDesignsComponent = _classThis;
})();
export { DcDesignsComponent };
