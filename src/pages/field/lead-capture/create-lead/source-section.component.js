import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { DigitsOnlyDirective } from '@components/ui/form/digits-only.directive';
import { FieldComponent } from '@components/ui/form/field.component';
import { trimControls } from '@components/ui/form/rules';
import { SelectComponent } from '@components/ui/form/select.component';
import { Loader } from '@services/feedback/loader';
import { MasterData } from '@services/requests/master-data';
import { architectRules, NO_ARCHITECT, NO_REFERRAL, referralRules } from './new-lead';
/** Where a lead comes from. Two sources ask for more, in forms of their own that don't disable Submit. */
let SourceSectionComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-source-section',
            imports: [DigitsOnlyDirective, FieldComponent, FormField, SelectComponent],
            templateUrl: './source-section.component.html',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SourceSectionComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SourceSectionComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        sourceLead = input.required();
        submitted = input.required();
        loader = inject(Loader);
        masterData = inject(MasterData);
        source = computed(() => this.sourceLead()().value());
        solList = signal([]);
        isReferralSelected = computed(() => this.source().toLowerCase() === 'customer referral');
        isAIDLeadSelected = computed(() => this.source() === 'AID(Tessra Pro)');
        // Each of the two is emptied when its fields come or go.
        referralForm = form(linkedSignal({ source: this.isReferralSelected, computation: () => NO_REFERRAL }), referralRules);
        AIDForm = form(linkedSignal({ source: this.isAIDLeadSelected, computation: () => NO_ARCHITECT }), architectRules);
        constructor() {
            void this.getSolList();
        }
        details() {
            return { ...this.referralForm().value(), ...this.AIDForm().value() };
        }
        /** Before a submit: tidies what was typed, and says so if it won't do. */
        findProblem() {
            const { referralForm, AIDForm } = this;
            if (this.isReferralSelected()) {
                trimControls(referralForm.custReferralName, referralForm.custReferralEmail);
                referralForm().markAsTouched();
                if (referralForm().invalid())
                    return 'Please provide valid Customer Referral details.';
            }
            else if (this.isAIDLeadSelected()) {
                trimControls(AIDForm.architectName, AIDForm.tessraProID);
                if (AIDForm().invalid())
                    return 'Please provide valid Architect and TessraPro ID details.';
            }
            return undefined;
        }
        async getSolList() {
            this.solList.set(await this.loader.during(this.masterData.leadSources()));
            this.sourceLead()().value.set(this.solList()[0] ?? '');
        }
    };
    return SourceSectionComponent = _classThis;
})();
export { SourceSectionComponent };
