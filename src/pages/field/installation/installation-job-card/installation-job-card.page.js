import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { disabled, form, FormField, required } from '@angular/forms/signals';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { trimControls } from '@components/ui/form/rules';
import { SelectComponent } from '@components/ui/form/select.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { DayPipe } from '@components/ui/values/value-pipes';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { FORM_STEPS } from '@services/records/closure/closure';
import { JobForms } from '@services/records/installation/job-forms';
import { SiteWorks } from '@services/records/installation/site-works';
import { prefilled } from '@services/records/leads/lead-form';
import { Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';
import { daysAgo, today } from '@services/values/dates';
import { LeadForm, SUBMIT_QUESTION } from '../lead-form';
import { crewOf, DATES, jobCardRecord, newJobCard, storedJobCard, withWorkDates, } from './job-card';
/** Who installed a kitchen, and when. From the service detail it shows the stored card. */
let InstallationJobCardPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-installation-job-card',
            imports: [
                ChoiceComponent,
                DateFieldComponent,
                DayPipe,
                EmptyStateComponent,
                FieldComponent,
                FormField,
                FormPageComponent,
                SelectComponent,
            ],
            templateUrl: './installation-job-card.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var InstallationJobCardPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            InstallationJobCardPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadId = input.required();
        dealerCode = input.required();
        from = input();
        forms = inject(JobForms);
        siteWorks = inject(SiteWorks);
        loader = inject(Loader);
        dialogs = inject(Dialogs);
        toasts = inject(Toasts);
        user = inject(UserService);
        step = new LeadForm(this.leadId, this.dealerCode);
        isReadOnly = computed(() => this.from() === 'service');
        insFormInfo = new Lookup();
        isBlank = computed(() => {
            const stored = this.insFormInfo.value();
            return !!stored && !Object.keys(stored).length;
        });
        prepared = new Lookup();
        card = this.step.leadInfo.draft(prefilled(newJobCard)).entries;
        installationForm = form(this.card, (path) => {
            disabled(path, { when: () => this.step.isStored() });
            const { installerCode, cTop, cTopCode, warranty, selectedCarpenter, selectedHelper } = path;
            for (const field of [installerCode, cTop, cTopCode, warranty, selectedCarpenter, selectedHelper])
                required(field);
            for (const { name } of DATES)
                required(path[name]);
        });
        crew = computed(() => crewOf(this.step.leadInfo.lead()));
        carpenterList = computed(() => [
            ...new Set(this.crew().carpenters.flatMap(({ NAME }) => NAME || [])),
        ]);
        helperList = computed(() => [
            ...new Set(this.crew().helpers.flatMap(({ NAME }) => NAME || [])),
        ]);
        counterTopList = ['Client', 'Dealer', 'Zivav'];
        warrantyList = ['No', 'Yes'];
        dates = DATES.map((date) => ({
            ...date,
            earliest: 'daysBack' in date ? daysAgo(date.daysBack) : '',
        }));
        maxDate = today();
        ngOnInit() {
            if (this.isReadOnly())
                void this.insFormInfo.load(() => this.loader.during(this.getInfo()));
            else
                void this.prepared.load(() => this.loader.during(this.getLeadByID()));
        }
        setCorrespondingHelper(carpenter) {
            const { carpenters, helpers } = this.crew();
            const helper = helpers[carpenters.findIndex(({ NAME }) => NAME === carpenter)];
            if (helper)
                this.installationForm.selectedHelper().value.set(helper.NAME);
        }
        /** The question comes before the check here, unlike in other steps. */
        async confirmAlert() {
            if (this.step.resume() || !(await this.dialogs.ask(SUBMIT_QUESTION)))
                return;
            trimControls(this.installationForm.installerCode, this.installationForm.cTopCode);
            if (this.installationForm().invalid())
                return this.toasts.showToast('Please fill all mandatory fields.');
            await this.step.submit({
                store: (lead) => this.onSubmit(lead),
                activity: FORM_STEPS.jobCard,
                success: 'Installation job card form has been submitted successfully.',
            });
        }
        async getInfo() {
            return (await this.forms.jobCard(this.leadId(), storedJobCard)) ?? {};
        }
        async getLeadByID() {
            const lead = await this.step.leadInfo.load();
            if (!lead)
                throw new Error('The lead could not be loaded');
            // Without the site work, its two days are picked like the others.
            const done = await this.siteWorks.getSiteWorkDetails(lead).catch(() => []);
            this.card.update((card) => withWorkDates(card, done));
        }
        onSubmit(lead) {
            const storeName = this.user
                .DEALER_DATA()
                .find((dealer) => dealer.DEALER_CODE === lead.AGENT_CODE)?.DEALER_NAME;
            const sender = { id: this.user.USERNAME(), name: this.user.fullName(), storeName };
            return this.forms.addJobCard(lead, jobCardRecord(lead, this.card(), sender));
        }
    };
    return InstallationJobCardPage = _classThis;
})();
export { InstallationJobCardPage };
