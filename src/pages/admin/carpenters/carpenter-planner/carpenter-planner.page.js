import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject } from '@angular/core';
import { MonthPlannerComponent, } from '@components/admin/planner/month/month-planner.component';
import { CarpenterPlannerCalendar } from '@components/admin/planner/month/planner-calendars';
import { VISIT_LINES } from '@components/admin/planner/visit-lines';
import { Navigation } from '@services/navigation/navigation';
let CarpentervisitplannerPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-carpentervisitplanner',
            imports: [MonthPlannerComponent],
            template: '<app-month-planner [settings]="settings" (add)="createNewCarpenterVisit($event)" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CarpentervisitplannerPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CarpentervisitplannerPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        navigation = inject(Navigation);
        settings = {
            title: 'My Carpenter',
            kind: 'CARPENTER_VISIT',
            calendar: new CarpenterPlannerCalendar(),
            lines: [
                VISIT_LINES.days,
                VISIT_LINES.time,
                VISIT_LINES.address,
                ['Carpenter', (visit) => visit.CARPENTER_ASSIGNED],
            ],
        };
        createNewCarpenterVisit(visit) {
            void this.navigation.push('CreatecarpentervisitPage', { ...visit, fromPage: 'CarpenterVisitPlanner' });
        }
    };
    return CarpentervisitplannerPage = _classThis;
})();
export { CarpentervisitplannerPage };
