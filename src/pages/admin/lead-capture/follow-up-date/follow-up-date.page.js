import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { DateStepComponent } from '@components/admin/date-step/date-step.component';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { UPDATING_SITES } from '@services/admin/sites/site-looks';
import { BOOKING_DATES } from '@services/admin/sites/site-update';
import { Sites } from '@services/admin/sites/sites';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
import { screenCloser } from '@services/navigation/screen-hooks';
import { backEndDate } from '@services/values/dates';
import { textOf } from '@services/values/held';
/** The callers to which the device's Back leads. From any other it leads home. */
const LEADS_BACK_TO = [
    'SitevisitdetailPage',
    'LeadcapturedetailPage',
    'DesigndetailviewPage',
    'BookkitchendetailPage',
    'ManufacturedetailPage',
];
let FollowUpDatePage = (() => {
    let _classDecorators = [Component({
            selector: 'page-followupdate',
            imports: [DateStepComponent],
            template: `
    <app-date-step
      heading="Follow up date"
      question="When do you want to follow up with customer ?"
      missingText="Site reschedule date not selected !"
      pastTitle="You can not have past date as followup date !"
      [subheading]="textOf(param1().CUSTOMER_NAME)"
      [day]="backEndDate(param1().FOLLOWUP_DATE_FORMATED)"
      [enterSubmits]="true"
      (picked)="RescheduleFollowupDate($event)"
    />
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var FollowUpDatePage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            FollowUpDatePage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        /** The caller's name. */
        param2 = input();
        sites = inject(Sites);
        navigation = inject(Navigation);
        submit = olderSubmitter();
        closeScreen = screenCloser();
        textOf = textOf;
        backEndDate = backEndDate;
        constructor() {
            onBack(() => this.askForHome());
        }
        RescheduleFollowupDate(FOLLOWUP_DATE) {
            void this.submit({
                send: () => this.sites.update(this.param1(), {
                    activity: 'FOLLOWUP_DATE_UPDATE',
                    agent: 'site',
                    sets: { FOLLOWUP_DATE },
                    blanks: BOOKING_DATES,
                    values: 'texts',
                }, { ...UPDATING_SITES, loader: 'Updating Site...' }),
                done: this.closeScreen,
            });
        }
        askForHome() {
            const caller = LEADS_BACK_TO.find((name) => name === this.param2());
            return caller
                ? this.navigation.openAnew(caller, { param1: this.param1() })
                : this.navigation.openAnew('LeadcapturePage');
        }
    };
    return FollowUpDatePage = _classThis;
})();
export { FollowUpDatePage };
