import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { DayPipe } from '@components/ui/values/value-pipes';
import { Loader } from '@services/feedback/loader';
import { submitter } from '@services/feedback/submitter';
import { onScreenEnter, screenCloser } from '@services/navigation/screen-hooks';
import { canFill, INSTALLATION_STAGES, lastOpenPosition, } from '@services/records/installation/site-work';
import { SiteWorks } from '@services/records/installation/site-works';
import { isLost } from '@services/records/leads/lead-changes';
import { Leads } from '@services/records/leads/leads';
import { Lookup } from '@services/requests/lookup';
import { DESIGNERS } from '@services/session/designations';
import { UserService } from '@services/session/user.service';
import { previousTwoDay, today } from '@services/values/dates';
import { followWrites } from '@services/writes/follow';
/** The installation work at a site: what is done, and the days on which the next items were. */
let SiteWorkDetailsPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-site-work-details',
            imports: [DateFieldComponent, DayPipe, FieldComponent, FormPageComponent, IconComponent],
            templateUrl: './site-work-details.page.html',
            styles: '.side-by-side { align-items: start; }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteWorkDetailsPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteWorkDetailsPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        leads = inject(Leads);
        siteWorks = inject(SiteWorks);
        user = inject(UserService);
        submit = submitter();
        back = screenCloser();
        /** By the item's name. A day that was cleared stays as an empty one, and keeps the next item open. */
        days = signal({});
        site = new Lookup();
        hasMovedOn = computed(() => {
            const lead = this.site.value()?.lead;
            return !!lead && (isLost(lead) || !INSTALLATION_STAGES.some((stage) => stage === lead.CURRENT_STAGE));
        });
        mayEdit = computed(() => !this.user.ISDNO() && !this.user.isOneOf(DESIGNERS) && !this.hasMovedOn());
        earliest = previousTwoDay();
        latest = today();
        workDetailsPending = computed(() => {
            const { lead, pending = [] } = this.site.value() ?? {};
            const last = lastOpenPosition(lead?.INSTALLATION_PHASE, lead?.PROJECT_TYPE ?? '');
            return pending.map((item) => ({
                ...item,
                WORK_DATE: this.days()[item.WORK_DONE] ?? '',
                isDisabled: Number(item.POSITION_OF_WORK) > last,
                canFill: canFill(item, pending, (other) => other.WORK_DONE in this.days()),
            }));
        });
        dated = computed(() => this.workDetailsPending().filter((item) => item.WORK_DATE));
        constructor() {
            const loader = inject(Loader);
            onScreenEnter(() => this.site.load(() => loader.during(this.read())));
            followWrites(this.leadId, () => this.site.retry());
        }
        changeDate({ WORK_DONE }, day) {
            this.days.update((days) => ({ ...days, [WORK_DONE]: day }));
        }
        onSubmit() {
            const lead = this.site.value()?.lead;
            if (!lead || !this.dated().length)
                return;
            void this.submit({
                send: () => this.siteWorks.save(lead, this.dated()),
                success: 'Site work details captured successfully.',
                done: this.back,
            });
        }
        async read() {
            const lead = await this.leads.requireLead(this.leadId(), this.dealerCode());
            return { lead, ...(await this.siteWorks.workOf(lead)) };
        }
    };
    return SiteWorkDetailsPage = _classThis;
})();
export { SiteWorkDetailsPage };
