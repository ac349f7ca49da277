import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, signal } from '@angular/core';
import { SearchBoxComponent } from '@components/ui/form/search-box.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { WeekStripComponent } from '@components/planner/week-strip.component';
import { IonContent } from '@ionic/angular/ion-content';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { submitter } from '@services/feedback/submitter';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { VISIT_PLANS, VisitPlans } from '@services/records/planner/visit-plans';
import { describeFailure, isRefusal } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { CalenderService } from '@services/values/calender.service';
import { dayText, sameDay } from '@services/values/dates';
import { followWrites } from '@services/writes/follow';
import { PlannerCardComponent } from './planner-card.component';
import { cardsOf } from './planner-cards';
import { dayOf, searchRows, showeditIcon, visitPlanParam, } from './planner-rows';
/** A supervisor's week: the own visits and the carpenters' of one day, or what a search finds. */
let MyPlannerWeekPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-my-planner-week',
            imports: [
                EmptyStateComponent,
                LoadFailedComponent,
                IonContent,
                PageHeaderComponent,
                PlannerCardComponent,
                SearchBoxComponent,
                WeekStripComponent,
            ],
            templateUrl: './my-planner-week.page.html',
            styleUrl: './my-planner-week.page.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var MyPlannerWeekPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            MyPlannerWeekPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        visitPlans = inject(VisitPlans);
        calender = inject(CalenderService);
        loader = inject(Loader);
        dialogs = inject(Dialogs);
        navigation = inject(Navigation);
        user = inject(UserService);
        userId = this.user.USERNAME;
        // Read once: a dealer switch opens a new planner.
        dealerCode = this.user.DEALER_CODE();
        submit = submitter();
        allList = signal([]);
        searchedList = signal([]);
        state = signal('loading');
        selectedDate = signal(new Date());
        datesArray = signal(this.calender.getCurrentWeek(this.selectedDate()));
        searchText = signal('');
        isSearching = computed(() => !!this.searchText().trim());
        showList = computed(() => cardsOf(this.isSearching()
            ? searchRows([...this.searchedList(), ...this.allList()], this.searchText())
            : this.filterByDate()));
        constructor() {
            followWrites(() => VISIT_PLANS, () => this.load());
            onScreenEnter(() => {
                this.datesArray.set(this.calender.getCurrentWeek(this.selectedDate()));
                this.searchText.set('');
                return this.load();
            });
        }
        async load() {
            try {
                await this.loader.during(this.getList().then(() => this.searchApi()));
            }
            catch (failure) {
                if (!isRefusal(failure))
                    this.failureAlert(failure);
            }
        }
        select(day) {
            this.selectedDate.set(day);
            this.searchText.set('');
        }
        editLead(row) {
            if (this.refuseIfPast(row))
                return;
            void this.navigation.push('VisitPlanPage', { param: visitPlanParam(row, this.selectedDate()) });
        }
        async deleteCarpenter(visit) {
            if (this.refuseIfPast(visit) || !(await this.deleteCarpenderAlert(visit)))
                return;
            await this.submit({
                send: () => this.visitPlans.deleteVisit(visit),
                failed: (failure) => this.failureAlert(failure),
            });
        }
        async getList() {
            try {
                this.allList.set(await this.visitPlans.visitsOfSupervisor(this.userId()));
                this.state.set('loaded');
            }
            catch (failure) {
                if (this.state() === 'loading')
                    this.state.set('failed');
                throw failure;
            }
        }
        async searchApi() {
            const sites = await this.visitPlans.sitesForVisit(this.userId(), this.dealerCode);
            this.searchedList.set(sites.map((site) => ({ ...site, VISIT_TYPE: '' })));
        }
        /** What others have planned for this user is found by the search only. */
        filterByDate() {
            return this.allList().filter((visit) => visit.CREATED_BY === this.userId() && sameDay(dayOf(visit), this.selectedDate()));
        }
        /** A card that was drawn before midnight still has its icons. */
        refuseIfPast(row) {
            if (showeditIcon(row))
                return false;
            void this.dialogs.open({ message: 'This visit is planned on past date', buttons: [{ text: 'Cancel' }] });
            return true;
        }
        deleteCarpenderAlert({ CARPENTER_ASSIGNED, VISIT_DATE_TO }) {
            return this.dialogs.open({
                message: `Are you sure you want to delete ${CARPENTER_ASSIGNED ?? ''} visit on ${dayText(VISIT_DATE_TO)}`,
                buttons: [{ text: 'Cancel' }, { text: 'Delete', result: true }],
            });
        }
        failureAlert(failure) {
            void this.dialogs.failureAlert(describeFailure(failure).replaceAll('_', ' '));
        }
    };
    return MyPlannerWeekPage = _classThis;
})();
export { MyPlannerWeekPage };
