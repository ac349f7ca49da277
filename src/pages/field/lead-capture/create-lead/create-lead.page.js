import { __esDecorate, __runInitializers } from "tslib";
import { afterNextRender, Component, inject, Injector, signal, viewChild } from '@angular/core';
import { form, FormField, FormRoot } from '@angular/forms/signals';
import { trimCustomer } from '@components/lead-capture/customer/customer-rules';
import { ByButtonOnlyDirective } from '@components/ui/form/by-button-only.directive';
import { CopyToDirective } from '@components/ui/form/copy-to.directive';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { DigitsOnlyDirective } from '@components/ui/form/digits-only.directive';
import { FieldComponent } from '@components/ui/form/field.component';
import { trimControls } from '@components/ui/form/rules';
import { SelectComponent } from '@components/ui/form/select.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { IonContent } from '@ionic/angular/ion-content';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { submitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import { asksBeforeLeaving } from '@services/navigation/back-button';
import { screenCloser, screenMover } from '@services/navigation/screen-hooks';
import { Customers } from '@services/records/lead-capture/customers';
import { NewLeads } from '@services/records/lead-capture/new-leads';
import { isRefusal } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { previousTwoDay, today } from '@services/values/dates';
import { textOf } from '@services/values/held';
import { emptyLead, knownCustomer, leadCreateRequest, leadRules, NOT_ASKED } from './new-lead';
import { ProjectSectionComponent } from './project-section.component';
import { SourceSectionComponent } from './source-section.component';
/** Records a new enquiry: first its customer, then the lead. */
let CreateLeadPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-create-lead',
            imports: [
                ByButtonOnlyDirective,
                DigitsOnlyDirective,
                CopyToDirective,
                DateFieldComponent,
                FieldComponent,
                FormField,
                FormRoot,
                IonContent,
                PageHeaderComponent,
                ProjectSectionComponent,
                SelectComponent,
                SourceSectionComponent,
            ],
            templateUrl: './create-lead.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CreateLeadPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CreateLeadPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        content = viewChild.required(IonContent);
        source = viewChild.required(SourceSectionComponent);
        injector = inject(Injector);
        leads = inject(NewLeads);
        customers = inject(Customers);
        loader = inject(Loader);
        toasts = inject(Toasts);
        dialogs = inject(Dialogs);
        moveOnTo = screenMover();
        closeScreen = screenCloser();
        send = submitter();
        user = inject(UserService);
        submitted = signal(false);
        minDate = today();
        previousTwoDay = previousTwoDay();
        lead = signal(emptyLead(this.user.DEALER_CODE()));
        createLeadForm = form(this.lead, leadRules);
        /** The last number whose customer was found, or was created for a lead that then failed. */
        knownMobile;
        known;
        constructor() {
            asksBeforeLeaving(() => this.createLeadForm().dirty());
        }
        async mobileInput(mobile) {
            if (!/^\d{10}$/.test(mobile))
                return;
            const { customer, pincode } = this.createLeadForm;
            // These two are out of sight, and must not pass from one customer to the next.
            customer().value.update((typed) => ({ ...typed, ...NOT_ASKED }));
            try {
                const found = await this.loader.during(this.customers.find(mobile));
                if (!found || mobile !== this.lead().primaryMob)
                    return;
                this.knownMobile = mobile;
                this.known = { ...found, MOBILE_NUMBER_PRIMARY: mobile };
                this.toasts.showToast('Existing Customer');
                customer().value.set(knownCustomer(found));
                pincode().value.set(textOf(found.PINCODE));
                customer().markAsTouched();
                pincode().markAsTouched();
            }
            catch (failure) {
                this.toasts.showFailure(failure);
            }
        }
        submit() {
            const { customer, project } = this.createLeadForm;
            this.submitted.set(true);
            trimCustomer(customer);
            trimControls(project.projectType, project.SQName);
            this.createLeadForm().markAsTouched();
            if (this.createLeadForm().invalid())
                return;
            const problem = this.findProblem();
            if (problem)
                return void this.dialogs.notice(undefined, problem);
            void this.send({
                send: () => this.createLead(),
                success: 'Lead has been captured successfully',
                done: () => this.moveOnTo('LeadCaptureListPage').then(this.closeScreen),
            });
        }
        /** The checks that don't disable Submit. What fails is brought into sight. */
        findProblem() {
            const { project, dealarCode } = this.lead();
            if (!project.quantity)
                return 'Please enter quantity';
            // No working dealer means all of them too.
            if (['all', ''].includes(dealarCode.toLowerCase())) {
                void this.content().scrollToTop();
                return "Dealer code cannot be 'All'.Please change the other dealer code to proceed.";
            }
            const problem = this.source().findProblem();
            // The messages that are about to show make the screen longer.
            if (problem)
                afterNextRender(() => void this.content().scrollToBottom(), { injector: this.injector });
            return problem;
        }
        async createCustomer() {
            const { primaryMob, customer, dealarCode, pincode } = this.lead();
            const ofNewLead = { DEALER_CODE: dealarCode, PINCODE: pincode };
            try {
                const known = this.known?.MOBILE_NUMBER_PRIMARY === primaryMob ? this.known : undefined;
                await this.customers.create(primaryMob, customer, ofNewLead, known);
            }
            catch (failure) {
                // The service may refuse to create a customer twice; a known one can have another lead all the same.
                if (primaryMob !== this.knownMobile || !isRefusal(failure))
                    throw failure;
            }
            this.knownMobile = primaryMob;
        }
        async createLead() {
            // Built first: the form can still be changed while the customer is on its way.
            const request = leadCreateRequest(this.lead(), this.source().details(), this.user.USERNAME());
            await this.createCustomer();
            return this.leads.create(request);
        }
    };
    return CreateLeadPage = _classThis;
})();
export { CreateLeadPage };
