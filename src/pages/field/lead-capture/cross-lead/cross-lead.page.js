import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, signal } from '@angular/core';
import { form, FormField, FormRoot } from '@angular/forms/signals';
import { ByButtonOnlyDirective } from '@components/ui/form/by-button-only.directive';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { DigitsOnlyDirective } from '@components/ui/form/digits-only.directive';
import { FieldComponent } from '@components/ui/form/field.component';
import { trimControls } from '@components/ui/form/rules';
import { SelectComponent } from '@components/ui/form/select.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { TabBarComponent } from '@components/ui/segments/tab-bar.component';
import { IonContent } from '@ionic/angular/ion-content';
import { Dialogs } from '@services/feedback/dialogs';
import { submitter } from '@services/feedback/submitter';
import { AlreadyTold } from '@services/feedback/toasts';
import { asksBeforeLeaving } from '@services/navigation/back-button';
import { screenCloser, screenMover } from '@services/navigation/screen-hooks';
import { NewLeads } from '@services/records/lead-capture/new-leads';
import { MasterData } from '@services/requests/master-data';
import { describeFailure, isRefusal } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { today } from '@services/values/dates';
import { crossLeadRequest, crossLeadRules, emptyCrossLead } from './cross-lead';
/** Passes a new customer, or a lead that exists already, to another unit of the company. */
let CrossLeadPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-cross-lead',
            imports: [
                ByButtonOnlyDirective,
                DigitsOnlyDirective,
                DateFieldComponent,
                FieldComponent,
                FormField,
                FormRoot,
                IonContent,
                PageHeaderComponent,
                SelectComponent,
                TabBarComponent,
            ],
            templateUrl: './cross-lead.page.html',
            // From three columns on, the address stands beside the four short fields.
            styles: '@media (width >= 1024px) { .double { grid-row: span 2; grid-template-rows: auto 1fr; } }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CrossLeadPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CrossLeadPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leads = inject(NewLeads);
        user = inject(UserService);
        dialogs = inject(Dialogs);
        moveOnTo = screenMover();
        closeScreen = screenCloser();
        send = submitter();
        crossLead = signal(emptyCrossLead('new'));
        tabs = [
            { value: 'new', label: 'New' },
            { value: 'existing', label: 'Existing' },
        ];
        form = form(this.crossLead, crossLeadRules);
        submitted = signal(false);
        minDate = today();
        /** These two units can be chosen even when the list doesn't come. */
        sendLeadType = signal(['MARVO', 'ZOREZ']);
        prodCategoryList = signal([]);
        constructor() {
            asksBeforeLeaving(() => this.form().dirty());
            const masterData = inject(MasterData);
            void masterData.options('SEND_LEAD_TO').then((units) => units.length && this.sendLeadType.set(units));
            void masterData.options('PROD_CATEGORY').then((categories) => this.prodCategoryList.set(categories));
        }
        segmentChanged(kind) {
            if (kind === this.crossLead().kind)
                return;
            this.submitted.set(false);
            this.form().reset(emptyCrossLead(kind));
        }
        unitChanged() {
            this.form.store().reset({ visitedDate: '', prodCategory: '' });
        }
        submit() {
            const { custName, presentAddress, email } = this.form.customer;
            this.submitted.set(true);
            trimControls(custName, presentAddress, email);
            void this.send({
                form: this.form,
                send: () => this.leads.passOn(crossLeadRequest(this.crossLead(), this.user.DEALER_CODE())),
                failed: (failure) => this.failureAlert(failure),
                success: 'Lead has been captured successfully',
                done: () => this.moveOnTo('LeadCaptureListPage').then(this.closeScreen),
            });
        }
        /** With an error status the service names its reason by a code, with underscores between the words. */
        failureAlert(failure) {
            if (failure instanceof AlreadyTold)
                return;
            const reason = describeFailure(failure);
            const message = isRefusal(failure) ? reason : reason.replaceAll('_', ' ');
            void this.dialogs.failureAlert(message);
        }
    };
    return CrossLeadPage = _classThis;
})();
export { CrossLeadPage };
