import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input, signal } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { earliestWorkDay } from '@services/admin/installation/site-work';
import { GETTING_SITE_WORK, SiteWorkRecords } from '@services/admin/installation/site-work-records';
import { ErrorPanel } from '@services/admin/requests/error-panel';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { recordThenStep } from '@services/admin/requests/record-then-step';
import { screenCloser } from '@services/navigation/screen-hooks';
import { LoginApiProvider } from '@services/requests/older/login-api.provider';
import { AdminUser } from '@services/session/admin-user';
import { backEndDate, daysAgo, slashedDate, today } from '@services/values/dates';
import { textOf } from '@services/values/held';
import { DATES, EMPTY_CARD, jobCardChecks, jobCardRecord, jobCardStep, withWorkDates, } from './job-card';
let InstallationJobCardFormPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-installation-job-card-form',
            imports: [ChoiceComponent, DateFieldComponent, FieldComponent, FormField, FormPageComponent],
            templateUrl: './job-card.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var InstallationJobCardFormPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            InstallationJobCardFormPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        /** The caller's name, which makes no difference here. */
        param2 = input();
        api = inject(LoginApiProvider);
        user = inject(AdminUser);
        works = inject(SiteWorkRecords);
        errorPanel = inject(ErrorPanel);
        submit = olderSubmitter();
        recordThenStep = recordThenStep();
        close = screenCloser();
        card = signal(EMPTY_CARD);
        form = form(this.card);
        counterTops = ['Client', 'Dealer', 'Zivav'];
        dates = DATES;
        minDate = earliestWorkDay();
        lastSevenDayDate = daysAgo(7);
        currentDate = today();
        backEndDate = backEndDate;
        textOf = textOf;
        ngOnInit() {
            this.works.getSiteWorkDetails(this.param1(), GETTING_SITE_WORK).then((done) => this.card.update((card) => withWorkDates(card, done)), (failure) => this.errorPanel.show(failure));
        }
        selectDate(name, day) {
            this.card.update((card) => ({ ...card, [name]: slashedDate(day) }));
        }
        submitinstallationjobcardForm() {
            const site = this.param1();
            void this.submit({
                checks: jobCardChecks(this.card()),
                send: (once) => this.recordThenStep(once, {
                    operation: this.api.CreateIJCForm,
                    record: jobCardRecord(site, this.card(), this.user.stored()),
                    options: { limit: 0 },
                    site,
                    step: jobCardStep(site),
                }),
                done: () => this.close(),
            });
        }
    };
    return InstallationJobCardFormPage = _classThis;
})();
export { InstallationJobCardFormPage };
