import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input, signal } from '@angular/core';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { formStep, recordThenStep } from '@services/admin/requests/record-then-step';
import { screenReplacer } from '@services/navigation/screen-hooks';
import { FORM_STEPS } from '@services/records/closure/closure';
import { LoginApiProvider } from '@services/requests/older/login-api.provider';
import { AdminUser } from '@services/session/admin-user';
import { textOf } from '@services/values/held';
import { CHECKLIST, withAnswer } from './checklist';
let QualityCheckFormPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-quality-check-form',
            imports: [ChoiceComponent, FieldComponent, FormPageComponent, IconComponent],
            templateUrl: './quality-check.page.html',
            styleUrl: './quality-check.page.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var QualityCheckFormPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            QualityCheckFormPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        /** The caller's name, which makes no difference here. */
        param3 = input();
        api = inject(LoginApiProvider);
        user = inject(AdminUser);
        submit = olderSubmitter();
        recordThenStep = recordThenStep();
        openAnew = screenReplacer();
        selectedItem = signal([]);
        checklist = CHECKLIST;
        textOf = textOf;
        populateSuggestion1(item, remark) {
            this.selectedItem.update((answers) => withAnswer(answers, item, remark));
        }
        /** How many items of a section have an answer, or of one of its groups. */
        answered(section, group) {
            return this.selectedItem().filter((answer) => answer.ITEM_TYPE === section && (!group || answer.SUB_ITEM_TYPE === group)).length;
        }
        submitForm() {
            const site = this.param1();
            const ITEM_LIST = this.selectedItem();
            void this.submit({
                checks: [[ITEM_LIST.length > 0, 'Select atleast one product from checklist..!!']],
                send: (once) => this.recordThenStep(once, {
                    operation: this.api.CreateQCForm,
                    record: { SITE_ID: Number(site.SITE_ID), ITEM_LIST, CREATED_BY: this.user.PCode() },
                    site,
                    step: formStep(FORM_STEPS.qc),
                }),
                done: () => this.openAnew('SiteclosureformPage', { param1: site }),
            });
        }
    };
    return QualityCheckFormPage = _classThis;
})();
export { QualityCheckFormPage };
