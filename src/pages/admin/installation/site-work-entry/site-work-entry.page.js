import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input, signal } from '@angular/core';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { earliestWorkDay } from '@services/admin/installation/site-work';
import { SiteWorkRecords } from '@services/admin/installation/site-work-records';
import { SiteSms } from '@services/admin/notifications/site-sms';
import { ErrorPanel } from '@services/admin/requests/error-panel';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { lateFilingTeller } from '@services/admin/sites/site-changes';
import { onScreenEnter, screenCloser } from '@services/navigation/screen-hooks';
import { MATERIAL_CHECK } from '@services/records/installation/site-work';
import { Lookup } from '@services/requests/lookup';
import { slashedDate, today } from '@services/values/dates';
import { textOf } from '@services/values/held';
import { withTick } from '@services/values/ticks';
let SiteWorkEntryPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-site-work-entry',
            imports: [DateFieldComponent, FieldComponent, FormPageComponent],
            templateUrl: './site-work-entry.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteWorkEntryPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteWorkEntryPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        /** The pending works. */
        param2 = input();
        /** The caller's name, which makes no difference here. */
        param3 = input();
        works = inject(SiteWorkRecords);
        sms = inject(SiteSms);
        errorPanel = inject(ErrorPanel);
        submit = olderSubmitter();
        close = screenCloser();
        tellIfLate = lateFilingTeller();
        people = new Lookup();
        /** In the order of ticking. */
        selectedSiteWork = signal([]);
        date = signal('');
        minDate = earliestWorkDay();
        currentDate = today();
        isSaved = signal(false);
        textOf = textOf;
        constructor() {
            onScreenEnter(() => this.people.load(() => this.sms.getZivavUserDetails(this.param1())));
        }
        selectSiteWork(work, isTicked) {
            this.selectedSiteWork.update((works) => withTick(works, work, isTicked));
        }
        navigateToSiteWorkDetail() {
            const site = this.param1();
            const works = this.selectedSiteWork();
            const workDate = slashedDate(this.date());
            void this.submit({
                checks: [
                    [works.length > 0, 'Select atleast one reason of visit..!!'],
                    [!!workDate, 'Visit Date is mandatory'],
                ],
                send: () => this.works.saveSiteWork(site, works, workDate),
                failed: (failure) => this.errorPanel.show(failure),
                done: async () => {
                    this.isSaved.set(true);
                    this.tellIfLate(site.SITE_ID);
                    // The check of the material is the start of the installation.
                    if (works.some(({ WORK_DONE }) => WORK_DONE === MATERIAL_CHECK))
                        await this.sms.sendSms(site, { ACTION: 'INSTALLATION', start: workDate }, this.people.value());
                    await this.close();
                },
            });
        }
    };
    return SiteWorkEntryPage = _classThis;
})();
export { SiteWorkEntryPage };
