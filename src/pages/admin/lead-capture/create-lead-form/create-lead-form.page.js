import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, signal } from '@angular/core';
import { form, FormField, FormRoot } from '@angular/forms/signals';
import { CREATING_LEAD, leadSubmitter } from '@components/admin/lead-capture/lead-submitter';
import { ByButtonOnlyDirective } from '@components/ui/form/by-button-only.directive';
import { CopyToDirective, renewCopy } from '@components/ui/form/copy-to.directive';
import { DigitsOnlyDirective } from '@components/ui/form/digits-only.directive';
import { FieldComponent, HintsOnLeavingDirective } from '@components/ui/form/field.component';
import { PickFieldComponent } from '@components/ui/form/pick-field.component';
import { SelectComponent } from '@components/ui/form/select.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import { olderRequest } from '@services/admin/requests/older-request';
import { PROJECT_TYPES } from '@services/admin/sites/project-types';
import { AppEvents } from '@services/events/app-events';
import { Dialogs } from '@services/feedback/dialogs';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
import { screenReplacer } from '@services/navigation/screen-hooks';
import { MasterData } from '@services/requests/master-data';
import { LoginApiProvider } from '@services/requests/older/login-api.provider';
import { CreateCustomerProvider } from '@services/requests/older/small-providers';
import { AdminUser } from '@services/session/admin-user';
import { convertCurrentDate } from '@services/values/dates';
import { customerRecord, EMPTY_LEAD, isReferral, leadChecks, leadHints, siteCreateRecord, sqNameOf, } from './new-lead';
const CREATING = { ...CREATING_LEAD, needs: 'OK and SUCCESS' };
/** Records a new enquiry: first its customer, then its site. */
let CreateLeadFormPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-create-lead-form',
            imports: [
                ByButtonOnlyDirective,
                CopyToDirective,
                DigitsOnlyDirective,
                FieldComponent,
                FormField,
                FormRoot,
                HintsOnLeavingDirective,
                IonContent,
                LoadFailedComponent,
                PageHeaderComponent,
                PickFieldComponent,
                SelectComponent,
            ],
            templateUrl: './create-lead-form.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CreateLeadFormPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CreateLeadFormPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        request = olderRequest();
        customers = inject(CreateCustomerProvider);
        api = inject(LoginApiProvider);
        masterData = inject(MasterData);
        user = inject(AdminUser);
        dialogs = inject(Dialogs);
        submit = leadSubmitter();
        openAnew = screenReplacer();
        lead = signal(EMPTY_LEAD);
        /** The customer as last stored, for a lead whose site then failed. */
        storedCustomer;
        composedName = '';
        signupform = form(this.lead, leadHints);
        isReferral = computed(() => isReferral(this.lead()));
        leadSource = signal([]);
        projectTypes = PROJECT_TYPES;
        priorities = ['HOT', 'WARM', 'COLD'];
        constructor() {
            const navigation = inject(Navigation);
            onBack(() => navigation.openAnew('LeadcapturePage'));
            inject(AppEvents).refreshMenuCounter();
            void this.getSourceOfLead();
        }
        async getSourceOfLead() {
            const sources = await this.masterData.leadSources({ needsSuccess: true });
            this.leadSource.set(sources);
            if (!sources.length && !sources.retry)
                void this.dialogs.failureAlert('No specific data to display');
        }
        async onClickOpenSource() {
            const source = this.signupform.sourceLead();
            const choice = {
                title: 'Source Of Lead',
                options: this.leadSource(),
                chosen: source.value(),
                submit: 'Ok',
            };
            source.value.set((await this.dialogs.choose(choice)) ?? source.value());
            source.markAsTouched();
        }
        setSQ_name(changed) {
            const sqName = sqNameOf({ ...this.lead(), ...changed });
            renewCopy(this.signupform.SQName, this.composedName, sqName);
            this.composedName = sqName;
        }
        showPopup() {
            const lead = this.lead();
            void this.submit({
                checks: leadChecks(lead),
                send: async () => {
                    await this.createNow(lead);
                    return this.request(this.api.CreateSiteNow, siteCreateRecord(lead, this.user.stored()), CREATING);
                },
                done: () => this.openAnew('LeadcapturePage'),
            });
        }
        async createNow(lead) {
            const customer = customerRecord(lead, this.user.stored());
            if (JSON.stringify(customer) === this.storedCustomer)
                return;
            this.storedCustomer = undefined;
            await this.request(this.customers.createCustomerNow, { ...customer, CREATION_DATE: convertCurrentDate() }, { ...CREATING, failure: 'Customer creation failed !!!' });
            this.storedCustomer = JSON.stringify(customer);
        }
    };
    return CreateLeadFormPage = _classThis;
})();
export { CreateLeadFormPage };
