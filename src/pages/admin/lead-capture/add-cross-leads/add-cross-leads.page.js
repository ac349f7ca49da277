import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, signal } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { CREATING_LEAD, leadSubmitter } from '@components/admin/lead-capture/lead-submitter';
import { ByButtonOnlyDirective } from '@components/ui/form/by-button-only.directive';
import { DigitsOnlyDirective } from '@components/ui/form/digits-only.directive';
import { FieldComponent, HintsOnLeavingDirective } from '@components/ui/form/field.component';
import { SelectComponent } from '@components/ui/form/select.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { TabBarComponent } from '@components/ui/segments/tab-bar.component';
import { IonContent } from '@ionic/angular/ion-content';
import { olderRequest } from '@services/admin/requests/older-request';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
import { screenReplacer } from '@services/navigation/screen-hooks';
import { LoginApiProvider } from '@services/requests/older/login-api.provider';
import { AdminUser } from '@services/session/admin-user';
import { EMPTY_EXISTING, EMPTY_NEW, existingChecks, existingHints, newChecks, newHints } from './cross-leads';
/**
 * Passes a lead on to another unit of the company. Its address opens it above the login, where the stored
 * credentials are still the last user's: nothing may be sent or opened with those.
 */
let AddCrossLeadsPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-add-cross-leads',
            imports: [
                ByButtonOnlyDirective,
                DigitsOnlyDirective,
                FieldComponent,
                FormField,
                HintsOnLeavingDirective,
                IonContent,
                PageHeaderComponent,
                SelectComponent,
                TabBarComponent,
            ],
            templateUrl: './add-cross-leads.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var AddCrossLeadsPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            AddCrossLeadsPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        request = olderRequest();
        api = inject(LoginApiProvider);
        submit = leadSubmitter();
        openAnew = screenReplacer();
        user = inject(AdminUser);
        signInFirst = 'Please sign in first to send a cross lead.';
        units = ['Marvo', 'Zorez'];
        tabs = [
            { value: 'Existing', label: 'Existing' },
            { value: 'New', label: 'New' },
        ];
        tab = signal('Existing');
        signupform = form(signal(EMPTY_EXISTING), existingHints);
        signupformNew = form(signal(EMPTY_NEW), newHints);
        constructor() {
            const navigation = inject(Navigation);
            onBack(() => (this.user.isSignedIn() ? navigation.openAnew('LeadcapturePage') : navigation.pop()));
        }
        showPopup() {
            const lead = this.signupform().value();
            this.send(existingChecks(lead), this.api.sendExistingCrossLead, lead);
        }
        showPopupNew() {
            const lead = this.signupformNew().value();
            this.send(newChecks(lead), this.api.sendNewCrossLead, { ...lead, AGENT_CODE: this.user.USERID() });
        }
        send(checks, operation, body) {
            void this.submit({
                checks: [[this.user.isSignedIn(), this.signInFirst], ...checks],
                send: () => this.request(operation, body, CREATING_LEAD),
                done: () => this.openAnew('AddCrossLeadsPage'),
            });
        }
    };
    return AddCrossLeadsPage = _classThis;
})();
export { AddCrossLeadsPage };
