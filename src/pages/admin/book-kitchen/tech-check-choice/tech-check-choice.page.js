import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { bypassStep } from '@services/admin/book-kitchen/booking-steps';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { closeOnceStored } from '@services/admin/sites/site-changes';
import { UPDATING_SITES } from '@services/admin/sites/site-looks';
import { Sites } from '@services/admin/sites/sites';
import { Navigation } from '@services/navigation/navigation';
import { screenReplacer } from '@services/navigation/screen-hooks';
import { textOf } from '@services/values/held';
let TechCheckChoicePage = (() => {
    let _classDecorators = [Component({
            selector: 'page-tech-check-choice',
            imports: [FormPageComponent, StepRowComponent],
            template: `
    <app-form-page class="short" heading="Tech Check" [subheading]="textOf(param1().CUSTOMER_NAME)">
      <div class="side-by-side">
        <button
          appStepRow="Request Tech Check"
          note="Hand the site to the HO tech check team"
          (click)="requestCheck()"
        ></button>
        <button
          appStepRow="Bypass Tech Check"
          note="Go on without the check; this is recorded at once"
          (click)="byPassCheck()"
        ></button>
      </div>
    </app-form-page>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var TechCheckChoicePage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            TechCheckChoicePage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        sites = inject(Sites);
        navigation = inject(Navigation);
        submit = olderSubmitter();
        giveWayTo = screenReplacer();
        textOf = textOf;
        constructor() {
            // A request's reply can come after its screen was left. A bypass from here would then take the site back.
            closeOnceStored(this.param1, ['HO_TECHCHECK_REQUEST']);
        }
        requestCheck() {
            if (!this.submit.resume())
                void this.navigation.push('HoTechCheckRequestPage', { param1: this.param1() });
        }
        byPassCheck() {
            const site = this.param1();
            void this.submit({
                send: () => this.sites.update(site, bypassStep(site), {
                    ...UPDATING_SITES,
                    failure: 'Bypass tech check failed !',
                }),
                success: 'You have bypassed Tech Check',
                successButton: 'Ok',
                done: () => this.giveWayTo('BookkitchendetailPage', { param1: site }),
            });
        }
    };
    return TechCheckChoicePage = _classThis;
})();
export { TechCheckChoicePage };
