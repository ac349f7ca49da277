import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject } from '@angular/core';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { IonContent } from '@ionic/angular/ion-content';
import { BackRules } from '@services/admin/back-rules';
import { LOADING_VISITS, PlannedVisits } from '@services/admin/planner/planned-visits';
import { wasTurnedDown } from '@services/admin/requests/older-request';
import { OutsideApps } from '@services/device/outside-apps';
import { Dialogs } from '@services/feedback/dialogs';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
import { onLateEvent, onScreenEnter } from '@services/navigation/screen-hooks';
import { Lookup } from '@services/requests/lookup';
import { shownDay, today } from '@services/values/dates';
import { textOf } from '@services/values/held';
import { ongoingCarpenter, ongoingSites } from './planner-lines';
import { PlannerTableComponent } from './planner-table.component';
const CARPENTER_COLUMNS = [
    ['Carpenter Name', (line) => line.CARPENTER_ASSIGNED],
    ['SQ Name', (line) => line.SQ_NAME],
    ['Start Date', (line) => shownDay(line.VISIT_DATE_FROM)],
    ['End Date', (line) => shownDay(line.VISIT_DATE_TO)],
    ['Last Activity Done', (line) => line.activity?.NAME],
    ['Last Activity Done Date', (line) => shownDay(line.activity?.VISIT_DATE)],
];
const VISIT_COLUMNS = [
    ['SQ Name', (line) => line.SQ_NAME],
    ['Stage', (line) => line.CURRENT_STAGE],
    ['Last Visit Date', (line) => shownDay(line.last?.VISIT_DATE)],
    ['Last Visit Reason', (line) => line.last?.NAME],
    ['Next Visit Date', (line) => shownDay(line.next?.VISIT_DATE)],
    ['Next Visit Reason', (line) => line.next?.NAME],
];
const DISPATCH_COLUMNS = [
    ['Site Id', (site) => textOf(site.SITE_ID)],
    ['SQ Name', (site) => textOf(site.SQ_NAME)],
    ['Designer Name', (site) => textOf(site.DESIGNER_NAME)],
    ['Carpenter Assigned', (site) => textOf(site.CARPENTER_NAME)],
];
function noRowsIfRefused(failure) {
    if (wasTurnedDown(failure))
        return [];
    throw failure;
}
let MyPlannerPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-myplanner',
            imports: [IonContent, PageHeaderComponent, PlannerTableComponent, StepRowComponent],
            templateUrl: './my-planner.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var MyPlannerPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            MyPlannerPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        planned = inject(PlannedVisits);
        dialogs = inject(Dialogs);
        outside = inject(OutsideApps);
        siteVisits = [];
        navigation = inject(Navigation);
        columns = {
            carpenters: CARPENTER_COLUMNS,
            visits: VISIT_COLUMNS,
            sites: DISPATCH_COLUMNS,
        };
        ongoingSites = new Lookup();
        ongoingCarpenter = new Lookup();
        upcomingSites = new Lookup();
        constructor() {
            const rules = inject(BackRules);
            onBack(() => rules.askForHome('DispatchPage'));
            onLateEvent('visitPlanned', () => this.getNow());
            onScreenEnter(() => this.getNow());
        }
        makeCall({ CARPENTER_MOBILE: mobile }) {
            if (mobile)
                this.outside.call(mobile);
            else
                void this.dialogs.notice('Not Valid !', 'Cannot make call. Mobile Number does not exist of this Customer.');
        }
        planVisit(site) {
            void this.navigation.push('CreatecarpentervisitPage', {
                fromPage: 'MyPlannerPage',
                passDateArray: [],
                siteVisitPlan: this.siteVisits,
                siteId: Number(site.SITE_ID),
            });
        }
        getNow() {
            this.siteVisits = [];
            void this.ongoingSites.load(async () => ongoingSites((this.siteVisits = await this.visits('SITE_VISIT'))));
            void this.ongoingCarpenter.load(async () => ongoingCarpenter(await this.visits('CARPENTER_VISIT'), today()));
            void this.upcomingSites.load(() => this.planned.getSiteForVisits('DISPATCH').catch(noRowsIfRefused));
        }
        visits(kind) {
            return this.planned.ofUser(kind, { loader: LOADING_VISITS[kind] }).catch(noRowsIfRefused);
        }
    };
    return MyPlannerPage = _classThis;
})();
export { MyPlannerPage };
