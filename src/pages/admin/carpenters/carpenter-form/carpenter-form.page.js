import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { FormField } from '@angular/forms/signals';
import { ChoiceFieldComponent } from '@components/admin/carpenters/choice-field.component';
import { DayFieldComponent } from '@components/admin/planner/visit-form/day-field.component';
import { UploadButtonComponent } from '@components/admin/uploads/upload-button.component';
import { ByButtonOnlyDirective } from '@components/ui/form/by-button-only.directive';
import { DigitsOnlyDirective } from '@components/ui/form/digits-only.directive';
import { FieldComponent } from '@components/ui/form/field.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { TabBarComponent } from '@components/ui/segments/tab-bar.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { IonContent } from '@ionic/angular/ion-content';
import { CARPENTER_TYPES, carpenterChecks, mobileChecks } from '@services/admin/carpenters/carpenter-rules';
import { CheckAlerts } from '@services/admin/check-alerts';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { screenReplacer, screenShowing } from '@services/navigation/screen-hooks';
import { CarpenterDraft } from './carpenter-draft';
import { CarpenterViewComponent } from './carpenter-view.component';
import { ProofRowComponent } from './proof-row.component';
/** Registers a carpenter with his proofs and helpers, or shows a stored one. */
let IdProofUploadPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-id-proof-upload',
            imports: [
                ByButtonOnlyDirective,
                DigitsOnlyDirective,
                CarpenterViewComponent,
                DayFieldComponent,
                EmptyStateComponent,
                FieldComponent,
                FormField,
                IonContent,
                PageHeaderComponent,
                ChoiceFieldComponent,
                ProofRowComponent,
                TabBarComponent,
                UploadButtonComponent,
            ],
            templateUrl: './carpenter-form.page.html',
            styles: 'fieldset { display: contents; }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var IdProofUploadPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            IdProofUploadPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        /** "Edit" is a view. */
        stage = input.required();
        carpenter_id = input();
        carpenterList = input();
        alerts = inject(CheckAlerts);
        submit = olderSubmitter();
        openAnew = screenReplacer();
        isShowing = screenShowing();
        tabs = [
            { value: 'CarpenterDetail', label: 'Carpenter Detail' },
            { value: 'HelperDetail', label: 'Helper Detail' },
        ];
        carpenterTypeList = CARPENTER_TYPES;
        typeDoc = signal('CarpenterDetail');
        draft = new CarpenterDraft(this.typeDoc);
        stored = computed(() => this.carpenterList()?.find(({ CARPENTER_ID }) => String(CARPENTER_ID) === String(this.carpenter_id())));
        DocType(tab) {
            const isChecked = tab === 'HelperDetail' && this.stage() === 'New';
            if (!isChecked || this.alerts.entriesPass(carpenterChecks(this.draft.entries())))
                this.typeDoc.set(tab);
        }
        async saveDetails() {
            if (this.submit.resume())
                return;
            if (!(await this.draft.evidence.settled()))
                return;
            const checks = [
                ...carpenterChecks(this.draft.entries()),
                ...this.draft.MyHelper().flatMap((row) => mobileChecks(row.helperPrimaryMob())),
            ];
            if (!this.isShowing() || !this.alerts.entriesPass(checks))
                return;
            await this.submit({
                send: () => this.draft.save(),
                success: 'Carpenter details saved Successfully !!',
                successButton: 'Ok',
                done: () => this.openAnew('ManagecarpenterPage'),
            });
        }
    };
    return IdProofUploadPage = _classThis;
})();
export { IdProofUploadPage };
