import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, output, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { BackRules } from '@services/admin/back-rules';
import { LOADING_VISITS, PlannedVisits } from '@services/admin/planner/planned-visits';
import { ErrorPanel } from '@services/admin/requests/error-panel';
import { onBack } from '@services/navigation/back-button';
import { onLateEvent, onScreenEnter } from '@services/navigation/screen-hooks';
import { Lookup } from '@services/requests/lookup';
import { writeDate } from '@services/values/dates';
import { IconButtonComponent } from '../../../ui/icon/icon-button.component';
import { PageHeaderComponent } from '../../../ui/page-header/page-header.component';
import { LoadFailedComponent } from '../../../ui/state/load-failed.component';
import { VisitCardComponent } from '../visit-card.component';
import { MonthCalendarComponent } from './month-calendar.component';
import { lastDayOfSpan } from './planner-calendars';
/** A whole screen: the user's visits of one kind on a month, and those of the eight days from the selected one. */
let MonthPlannerComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-month-planner',
            imports: [
                IconButtonComponent,
                IonContent,
                LoadFailedComponent,
                MonthCalendarComponent,
                PageHeaderComponent,
                VisitCardComponent,
            ],
            templateUrl: './month-planner.component.html',
            styleUrl: './month-planner.component.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var MonthPlannerComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            MonthPlannerComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        settings = input.required();
        add = output();
        planned = inject(PlannedVisits);
        errorPanel = inject(ErrorPanel);
        visits = new Lookup();
        selected = signal('');
        /** A failed reload leaves what was read before in sight. */
        wasRead = signal(false);
        siteVisitPlan = computed(() => this.settings().calendar.visitsOfSpan(this.selected()));
        span = computed(() => [this.selected(), lastDayOfSpan(this.selected())].map((day) => writeDate(day, 'dd-MMM')).join(' to '));
        constructor() {
            const rules = inject(BackRules);
            onBack(() => rules.askForHome('NotificationPage'));
            onLateEvent('visitPlanned', () => this.load());
            onScreenEnter(() => {
                this.selected.set(this.settings().calendar.month.dayOf(new Date().getDate()));
                return this.load();
            });
        }
        async load() {
            const { kind, calendar } = this.settings();
            const visits = await this.visits.load(() => this.planned.ofUser(kind, { loader: LOADING_VISITS[kind] }), (failure) => this.errorPanel.show(failure));
            if (!visits)
                return;
            calendar.setSelectedDates(visits);
            this.wasRead.set(true);
        }
        addVisit() {
            const siteVisitPlan = this.visits.value() ?? [];
            this.add.emit({ passDateArray: [{ DATE: this.selected() }], siteVisitPlan, siteId: 0 });
        }
    };
    return MonthPlannerComponent = _classThis;
})();
export { MonthPlannerComponent };
