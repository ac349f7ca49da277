import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { DateStepComponent } from '@components/admin/date-step/date-step.component';
import { DayPipe } from '@components/ui/values/value-pipes';
import { lastClosureDate } from '@services/admin/closure/closure-date';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { afterStep, isSameSite, onSiteStored } from '@services/admin/sites/site-changes';
import { partRows } from '@services/admin/sites/site-history';
import { UPDATING_SITES } from '@services/admin/sites/site-looks';
import { Sites } from '@services/admin/sites/sites';
import { screenReplacer } from '@services/navigation/screen-hooks';
import { textOf } from '@services/values/held';
/** The details, by the names under which they call. */
const CALLERS = {
    DispatchdetailviewPage: 'DispatchdetailviewPage',
    InstallationdetailPage: 'InstallationdetailPage',
    SiteClosureFormPage: 'SiteclosureformPage',
};
let ExpectedClosureDatePage = (() => {
    let _classDecorators = [Component({
            selector: 'page-expected-closure-date',
            imports: [DateStepComponent, DayPipe],
            templateUrl: './expected-closure-date.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ExpectedClosureDatePage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ExpectedClosureDatePage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        /** The caller's name. */
        param2 = input.required();
        // The parts of the history, of which dispatch, installation and closure count.
        param3 = input();
        param4 = input();
        param5 = input();
        param6 = input();
        param7 = input();
        param8 = input();
        param9 = input();
        param10 = input();
        param11 = input();
        sites = inject(Sites);
        submit = olderSubmitter();
        openAnew = screenReplacer();
        /** The steps stored while this screen is open: the reply to an earlier date can come that late. */
        laterSteps = signal([]);
        previousExpectedDateList = computed(() => [
            partRows(this.param8(), 'DISPATCH'),
            partRows(this.param9(), 'INSTALLATION'),
            partRows(this.param10(), 'SITE_CLOSURE'),
            this.laterSteps(),
        ].flatMap((steps) => lastClosureDate(steps ?? []) ?? []));
        /** Each stage gets one date. */
        showExpectedDateButton = computed(() => this.previousExpectedDateList().every(({ STAGE }) => STAGE !== this.param1().CURRENT_STAGE));
        textOf = textOf;
        constructor() {
            onSiteStored((change) => {
                if (isSameSite(change, this.param1()))
                    this.laterSteps.update((steps) => [...steps, afterStep(this.param1(), change)]);
            });
        }
        scheduleExpectedClosure(day) {
            const site = this.param1();
            const caller = CALLERS[this.param2()];
            const step = {
                activity: 'EXPECTED_CLOSURE_DATE_UPDATE',
                agent: 'site',
                values: 'texts',
                orEmpty: ['UPDATION_DATE', 'LOST_REASON'],
                sets: { EXPECTED_CLOSURE_DATE: day },
            };
            void this.submit({
                send: () => this.sites.update(site, step, {
                    ...UPDATING_SITES,
                    loader: 'Updating Lead...',
                    limit: 0,
                }),
                done: () => caller && this.openAnew(caller, { param1: site }),
            });
        }
    };
    return ExpectedClosureDatePage = _classThis;
})();
export { ExpectedClosureDatePage };
