import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { dealerOf } from '@services/admin/sites/dealers';
import { olderRequest } from '@services/admin/requests/older-request';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { OutsideApps } from '@services/device/outside-apps';
import { onBack } from '@services/navigation/back-button';
import { screenCloser } from '@services/navigation/screen-hooks';
import { LeadChanges } from '@services/records/leads/lead-changes';
import { CreateCustomerProvider } from '@services/requests/older/small-providers';
import { AdminUser } from '@services/session/admin-user';
import { textOf } from '@services/values/held';
import { crmText, customerUpdateRecord, nameChecks } from './customer-details';
let PersonalDetailsPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-personaldetails',
            imports: [FieldComponent, FormField, FormPageComponent, IconComponent],
            templateUrl: './personal-details.page.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PersonalDetailsPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PersonalDetailsPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        /** The caller's name, on which nothing here depends. */
        param2 = input();
        customers = inject(CreateCustomerProvider);
        changes = inject(LeadChanges);
        outside = inject(OutsideApps);
        user = inject(AdminUser);
        request = olderRequest();
        submit = olderSubmitter();
        closeScreen = screenCloser();
        names = linkedSignal(() => {
            const { SQ_NAME, BILLING_NAME } = this.param1();
            return { SQ_NAME: String(SQ_NAME ?? ''), BILLING_NAME: String(BILLING_NAME ?? '') };
        });
        textOf = textOf;
        crmText = crmText;
        form = form(this.names);
        dealerName = computed(() => dealerOf(this.param1(), this.user.stored())?.DEALER_NAME);
        constructor() {
            onBack(this.closeScreen);
        }
        makeCall() {
            this.outside.call(textOf(this.param1().MOBILE_NUMBER_PRIMARY));
        }
        saveData() {
            void this.submit({
                errorTitle: 'Error',
                checks: nameChecks(this.names()),
                send: () => this.updateDetails(),
                done: this.closeScreen,
            });
        }
        async updateDetails() {
            const record = customerUpdateRecord(this.param1(), this.names());
            await this.request(this.customers.updateCustomer, record, {
                loader: 'Updating Customer Details...',
                failure: 'Customer update failed !',
            });
            // The detail's next step sends the SQ name back, also when this reply came after the return to it.
            const { SITE_ID, SQ_NAME, BILLING_NAME } = record;
            this.changes.stored({ SITE_ID, SQ_NAME, BILLING_NAME });
        }
    };
    return PersonalDetailsPage = _classThis;
})();
export { PersonalDetailsPage };
