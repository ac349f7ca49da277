import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input, signal } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { AmountDirective } from '@components/ui/form/amount.directive';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { amount } from '@components/ui/form/rules';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { VisitSteps } from '@services/admin/site-visit/visit-steps';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
import { screenCloser } from '@services/navigation/screen-hooks';
import { amountOf, amountText, INVALID_AMOUNT, readAmount, toPaise } from '@services/values/amounts';
let CollectSiteVisitChargesPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-site-visit-charges',
            imports: [AmountDirective, FieldComponent, FormField, FormPageComponent],
            template: `
    <app-form-page
      class="short"
      heading="Site Visit Charges"
      [subheading]="param1().CUSTOMER_NAME ?? ''"
      (submitted)="submitCharges()"
    >
      <section class="card">
        <h2>Enter site visit charges paid by the customer</h2>
        <div class="fields">
          <app-field label="Rs">
            <input #text appAmount [formField]="siteVisitAmt" (focus)="text.select()" />
          </app-field>
        </div>
      </section>
      <button actions class="button primary">Submit</button>
    </app-form-page>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CollectSiteVisitChargesPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CollectSiteVisitChargesPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        steps = inject(VisitSteps);
        navigation = inject(Navigation);
        submit = olderSubmitter();
        closeScreen = screenCloser();
        siteVisitAmt = form(signal('0'), amount);
        constructor() {
            onBack(() => this.navigation.openAnew('SitevisitdetailPage', { param1: this.param1() }));
        }
        submitCharges() {
            const [site, charges] = [this.param1(), this.siteVisitAmt().value()];
            const received = Number(amountText(site.MONEY_RECEIVED)) || 0;
            const MONEY_RECEIVED = toPaise(received + (amountOf(charges) ?? 0));
            void this.submit({
                errorTitle: 'Error',
                checks: [[readAmount(charges) !== undefined, INVALID_AMOUNT]],
                send: () => this.steps.record(site, 'COLLECT_SITE_VISIT_CHARGES', { MONEY_RECEIVED }),
                done: this.closeScreen,
            });
        }
    };
    return CollectSiteVisitChargesPage = _classThis;
})();
export { CollectSiteVisitChargesPage };
