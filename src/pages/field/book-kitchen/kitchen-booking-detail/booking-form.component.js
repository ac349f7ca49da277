import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input } from '@angular/core';
import { FormField } from '@angular/forms/signals';
import { EtoOrderTypeComponent } from '@components/book-kitchen/eto-order-type.component';
import { FinishTypeComponent } from '@components/design/finish-type.component';
import { isOthers } from '@components/design/finish-types';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { SelectComponent } from '@components/ui/form/select.component';
import { QuotationAmountsComponent } from '@components/design/quotation/quotation-amounts.component';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { today } from '@services/values/dates';
import { PaymentLegsComponent } from './payment-legs.component';
import { ReferralsComponent } from './referrals.component';
import { SiteCheckComponent } from './site-check.component';
/** What the designer settles about a booked kitchen. A small order is spared finish, site check and order types. */
let BookingFormComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-booking-form',
            imports: [
                ChoiceComponent,
                DateFieldComponent,
                EtoOrderTypeComponent,
                FieldComponent,
                FinishTypeComponent,
                FormField,
                PaymentLegsComponent,
                QuotationAmountsComponent,
                ReferralsComponent,
                SelectComponent,
                SiteCheckComponent,
            ],
            templateUrl: './booking-form.component.html',
            styles: ':host { display: grid; grid-template-columns: minmax(0, 1fr); gap: inherit; }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var BookingFormComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            BookingFormComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        screen = input.required();
        steps = input.required();
        lead = input.required();
        minDate = today();
        isProjectTypeSmall = computed(() => isProjectTypeSmall(this.lead()));
        confirmation(isConfirmed) {
            if (isConfirmed === undefined)
                return undefined;
            return isConfirmed ? 'Confirmed' : 'Not confirmed yet';
        }
        /** "Others" is confirmed once the customer's own words are entered. */
        selectFinishType(finishType) {
            if (!isOthers(finishType))
                void this.steps().confirmType(this.lead(), 'finishType');
        }
        blurEvent() {
            const { othersText, finishType } = this.screen().bookKitchenUpdateForm;
            othersText().value.update((text) => text.trim().replace(/\r?\n/g, ' '));
            if (finishType().value().trim())
                void this.steps().confirmType(this.lead(), 'finishType');
        }
    };
    return BookingFormComponent = _classThis;
})();
export { BookingFormComponent };
