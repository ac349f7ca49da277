import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, linkedSignal, output, signal } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { FileInputDirective } from '@components/documents/file-input.directive';
import { ByButtonOnlyDirective } from '@components/ui/form/by-button-only.directive';
import { AmountDirective } from '@components/ui/form/amount.directive';
import { FieldComponent } from '@components/ui/form/field.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { amountRules, AMOUNTS, getTotal } from '@components/design/quotation/amounts';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { MomentPipe, RupeesPipe } from '@components/ui/values/value-pipes';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { SEVENTY_PERCENT_LEGS } from '@services/records/book-kitchen/payment-details';
import { SiteHistory } from '@services/records/leads/site-history';
import { Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';
import { groupedAmount } from '@services/values/amounts';
import { keyDates, openPoints, sqCreationReqSubmitted } from '../order-rules';
import { OrderDateComponent } from './order-date.component';
import { OrderPaymentsComponent } from './order-payments.component';
/** Where the desk finishes an order: its payments, amounts and dates, its quotation, and its last steps. */
let ProjectInformationPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-project-information',
            imports: [
                ByButtonOnlyDirective,
                AmountDirective,
                FieldComponent,
                FileInputDirective,
                FormField,
                IconComponent,
                LoadFailedComponent,
                MomentPipe,
                OrderDateComponent,
                OrderPaymentsComponent,
                RupeesPipe,
            ],
            templateUrl: './project-information.component.html',
            styleUrl: './project-information.component.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ProjectInformationPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ProjectInformationPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        order = input.required();
        offersQuery = input(true);
        queryButtonClicked = output();
        history = inject(SiteHistory);
        loader = inject(Loader);
        toasts = inject(Toasts);
        /** Unchanged by the save of a date, which must leave the typed amounts alone. */
        storedAmounts = computed(() => AMOUNTS.read(this.siteData()), {
            equal: (one, other) => JSON.stringify(one) === JSON.stringify(other),
        });
        user = inject(UserService);
        siteData = computed(() => this.order().siteData());
        paymentKinds = Object.values(SEVENTY_PERCENT_LEGS);
        dates = new Lookup();
        typedAmounts = linkedSignal(() => this.storedAmounts());
        amounts = form(this.typedAmounts, amountRules);
        totalAmount = computed(() => String(getTotal(this.typedAmounts())));
        groupedAmount = groupedAmount;
        sapB1QuotationNo = form(signal(''));
        sqCreationReqSubmitted = computed(() => sqCreationReqSubmitted(this.siteData()));
        openPoints = computed(() => openPoints(this.siteData()));
        ngOnInit() {
            this.order().quotation.prepare();
            void this.order().soDocuments.getSODocumentImg();
            void this.dates.load(() => this.loader.during(this.history.getSiteHistory(this.siteData())).then(keyDates), (failure) => this.toasts.showFailure(failure));
        }
    };
    return ProjectInformationPage = _classThis;
})();
export { ProjectInformationPage };
