import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { disabled, form, FormField } from '@angular/forms/signals';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { ReadinessForms } from '@services/admin/installation/readiness-forms';
import { ReadChain } from '@services/admin/requests/read-chain';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { formStep, recordThenStep } from '@services/admin/requests/record-then-step';
import { onLateFiling } from '@services/admin/sites/site-changes';
import { FileComments } from '@services/admin/uploads/file-comments';
import { DeviceStorage } from '@services/device/device-storage';
import { Dialogs } from '@services/feedback/dialogs';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter, screenCloser } from '@services/navigation/screen-hooks';
import { isAnswered, READINESS_EVIDENCE } from '@services/records/installation/site-readiness';
import { LoginApiProvider } from '@services/requests/older/login-api.provider';
import { AdminUser } from '@services/session/admin-user';
import { textOf } from '@services/values/held';
import { keptForm, noteOf, readinessRecord, withMarker } from './readiness-form';
let SitereadinessPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-sitereadiness',
            imports: [
                ChoiceComponent,
                FieldComponent,
                FormField,
                FormPageComponent,
                LoadFailedComponent,
                StepRowComponent,
            ],
            templateUrl: './readiness-form.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SitereadinessPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SitereadinessPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        api = inject(LoginApiProvider);
        user = inject(AdminUser);
        forms = inject(ReadinessForms);
        comments = inject(FileComments);
        storage = inject(DeviceStorage);
        dialogs = inject(Dialogs);
        navigation = inject(Navigation);
        submit = olderSubmitter();
        recordThenStep = recordThenStep();
        close = screenCloser();
        reads = new ReadChain();
        isSupervisor = computed(() => this.user.DESIGNATION() === 'SUPERVISOR');
        ProjectType = computed(() => textOf(this.param1().PROJECT_TYPE));
        loaded = this.reads.add(() => this.loadForm());
        SITE_READINESS_UPLOAD = this.reads.add(() => this.getComments());
        formDetails = linkedSignal({
            source: () => this.loaded.value(),
            computation: (loaded, before) => loaded ?? before?.value ?? [],
        });
        form = form(this.formDetails, (all) => disabled(all, () => !this.isSupervisor()));
        /** A form that was not read would replace the stored one unseen. */
        maySubmit = computed(() => this.isSupervisor() && this.reads.state() === 'answered');
        noteOf = noteOf;
        textOf = textOf;
        constructor() {
            onScreenEnter(() => this.reads.run());
            onLateFiling(() => this.param1().SITE_ID, async () => {
                if (!this.loaded.value())
                    return;
                await this.keepAnswers();
                await this.reads.run();
            });
        }
        async documentView() {
            await this.keepAnswers();
            await this.navigation.push('SitereadinessformPage', {
                param1: this.param1(),
                param2: this.ProjectType(),
            });
        }
        submitSiteReadinessForm() {
            const site = this.param1();
            const entries = this.formDetails();
            void this.submit({
                checks: [
                    [!!this.SITE_READINESS_UPLOAD.value(), 'Site Readiness Evidence upload is mandatory !'],
                    [isAnswered(entries), 'All radio options of Form must be selected with either Yes / No value !'],
                ],
                send: (once) => this.recordThenStep(once, {
                    operation: this.api.addSiteReadinessForm,
                    record: readinessRecord(site, entries, this.user.PCode()),
                    entries,
                    options: {
                        loader: 'Updating Site Readiness Form...',
                        limit: 40_000,
                        needs: undefined,
                        failure: 'Site readiness form failed to update. Please try again.',
                    },
                    site,
                    step: formStep('SITE_READINESS_FORM_SUBMITTED'),
                }),
                done: () => this.close(),
            });
        }
        /** For the next load, which would otherwise put the stored form in their place. */
        async keepAnswers() {
            await this.storage.set({
                SITE_READINESS_FORM: JSON.stringify(withMarker(this.formDetails(), this.param1())),
            });
        }
        /** The kept answers, else the stored form, else the questions of the project type. */
        async loadForm() {
            const site = this.param1();
            const kept = keptForm(await this.storage.get('SITE_READINESS_FORM'), site);
            await this.storage.remove('SITE_READINESS_FORM');
            const sections = kept ??
                (await this.forms.getSiteReadinessFormData(site)) ??
                (await this.forms.getSiteReadinessMasterData(site));
            if (sections)
                return sections;
            const text = `Site readiness form data do not exist for project type - ${this.ProjectType()}.`;
            void this.dialogs.notice('Data Not Found !!', text);
            return [];
        }
        async getComments() {
            const filter = {
                BLOCK_ID: this.param1().SITE_ID,
                COMMENT_TITLE: READINESS_EVIDENCE.title,
                COMMENT_BODY: this.ProjectType(),
            };
            const evidence = await this.comments.find(filter, {
                loader: 'Getting Documents..',
                failure: 'Evidence fetching failed !',
            });
            return evidence.length > 0;
        }
    };
    return SitereadinessPage = _classThis;
})();
export { SitereadinessPage };
