import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { form, FormField, FormRoot } from '@angular/forms/signals';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { OverlayRef } from '@services/feedback/overlays';
import { submitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import { customerFormOf, EMPTY_CUSTOMER } from '@services/records/lead-capture/customer-form';
import { Customers } from '@services/records/lead-capture/customers';
import { MasterData } from '@services/requests/master-data';
import { UserService } from '@services/session/user.service';
import { CopyToDirective } from '../../ui/form/copy-to.directive';
import { DigitsOnlyDirective } from '../../ui/form/digits-only.directive';
import { FieldComponent } from '../../ui/form/field.component';
import { SelectComponent } from '../../ui/form/select.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { customerRules, trimCustomer } from './customer-rules';
/** A customer is known by the phone number, so a new number means another customer: a known or a new one. */
let CreateCustomerPopoverPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-create-customer-popover',
            imports: [
                DigitsOnlyDirective,
                CopyToDirective,
                FieldComponent,
                FormField,
                FormRoot,
                IconButtonComponent,
                SelectComponent,
            ],
            templateUrl: './create-customer-popover.component.html',
            styleUrl: './create-customer-popover.component.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CreateCustomerPopoverPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CreateCustomerPopoverPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        oldCustPhoneNo = input.required();
        newCustPhoneNo = input.required();
        type = input.required();
        custDetails = input();
        customers = inject(Customers);
        dialogs = inject(Dialogs);
        loader = inject(Loader);
        toasts = inject(Toasts);
        overlay = inject(OverlayRef);
        send = submitter();
        occupations = inject(MasterData).options('OCCUPATION');
        customer = signal(EMPTY_CUSTOMER);
        isChanging = false;
        user = inject(UserService);
        occupationList = signal([]);
        custForm = form(this.customer, customerRules);
        existing = computed(() => {
            const customer = this.custDetails();
            return customer && customerFormOf(customer);
        });
        ngOnInit() {
            void this.occupations.then((options) => this.occupationList.set(options));
            if (this.type() === 'New')
                this.prefill().catch((failure) => this.toasts.showFailure(failure));
        }
        submit() {
            return this.ifConfirmed(() => this.createCustomer());
        }
        async confirm() {
            if (String(this.oldCustPhoneNo()) === this.newCustPhoneNo()) {
                this.toasts.showToast('No updation Required.As NEW MOBILE NO and CURRENT MOBILE NO is same.!!');
                this.close('confirm', 'Not Submitted');
            }
            else {
                await this.ifConfirmed(() => this.close('confirm', 'Submitted'));
            }
        }
        close(from, value) {
            this.overlay.close({ from, value });
        }
        /** Most often it is the same person with another number. */
        async prefill() {
            const current = await this.loader.during(this.customers.find(this.oldCustPhoneNo()));
            if (!current)
                return;
            this.customer.set(customerFormOf(current));
            this.custForm().markAsTouched();
            const [firstOccupation = ''] = await this.occupations;
            this.custForm.custOccupation().value.update((stored) => stored || firstOccupation);
        }
        createCustomer() {
            trimCustomer(this.custForm);
            return this.send({
                form: this.custForm,
                send: () => this.customers.create(this.newCustPhoneNo(), this.customer()),
                done: () => this.close('submit', 'Submitted'),
            });
        }
        /** A second tap or Enter meanwhile is ignored: its question would outlive the popover. */
        async ifConfirmed(change) {
            if (this.isChanging)
                return;
            this.isChanging = true;
            try {
                if (await this.isChangeConfirmed())
                    await change();
            }
            finally {
                this.isChanging = false;
            }
        }
        isChangeConfirmed() {
            return this.dialogs.open({
                message: `Are you sure you want to change the phone no from ${this.oldCustPhoneNo()} to ${this.newCustPhoneNo()} ?`,
                buttons: [
                    { text: 'No', result: false },
                    { text: 'Yes', result: true },
                ],
                cssClass: 'success-alert',
                backdropDismiss: false,
            });
        }
    };
    return CreateCustomerPopoverPage = _classThis;
})();
export { CreateCustomerPopoverPage };
