import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { DateStepComponent } from '@components/admin/date-step/date-step.component';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { VisitSteps } from '@services/admin/site-visit/visit-steps';
import { onBack } from '@services/navigation/back-button';
import { screenReplacer } from '@services/navigation/screen-hooks';
import { AdminUser } from '@services/session/admin-user';
/** The day of the visit, which moves a lead on to the site-visit stage. */
let ScheduleSiteVisitPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-schedule-site-visit',
            imports: [DateStepComponent],
            template: `
    <app-date-step
      heading="Schedule Site Visit"
      question="When do you want to schedule the site visit ?"
      missingText="Site visit date not selected !"
      pastTitle="You can not have past date as site visit date !"
      [subheading]="param1().CUSTOMER_NAME ?? ''"
      (picked)="scheduleSiteVisit($event)"
    />
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ScheduleSiteVisitPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ScheduleSiteVisitPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        steps = inject(VisitSteps);
        user = inject(AdminUser);
        submit = olderSubmitter();
        openAnew = screenReplacer();
        constructor() {
            onBack(() => this.openAnew('LeadcapturedetailPage', { param1: this.param1() }));
        }
        scheduleSiteVisit(SCHEDULED_DATE) {
            const sets = { SCHEDULED_DATE, CURRENT_STAGE: 'SITE_VISIT', OWNER: this.user.USERID() };
            void this.submit({
                send: () => this.steps.record(this.param1(), 'SITE_VISIT_DATE_UPDATE', sets, { loader: 'Updating Lead...' }),
                done: () => this.openAnew('SiteVisitSitesPage'),
            });
        }
    };
    return ScheduleSiteVisitPage = _classThis;
})();
export { ScheduleSiteVisitPage };
