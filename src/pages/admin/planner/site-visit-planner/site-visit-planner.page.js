import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject } from '@angular/core';
import { MonthPlannerComponent, } from '@components/admin/planner/month/month-planner.component';
import { SiteVisitPlannerCalendar } from '@components/admin/planner/month/planner-calendars';
import { VISIT_LINES } from '@components/admin/planner/visit-lines';
import { Navigation } from '@services/navigation/navigation';
let SitevisitplannerPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-sitevisitplanner',
            imports: [MonthPlannerComponent],
            template: '<app-month-planner [settings]="settings" (add)="createNewSiteVisit($event)" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SitevisitplannerPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SitevisitplannerPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        navigation = inject(Navigation);
        settings = {
            title: 'Site Visit',
            kind: 'SITE_VISIT',
            calendar: new SiteVisitPlannerCalendar(),
            lines: [VISIT_LINES.day, VISIT_LINES.time, VISIT_LINES.address],
        };
        createNewSiteVisit(visit) {
            void this.navigation.push('CreatesitevisitPage', visit);
        }
    };
    return SitevisitplannerPage = _classThis;
})();
export { SitevisitplannerPage };
