import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input, linkedSignal, output, untracked } from '@angular/core';
import { FormField } from '@angular/forms/signals';
import { FieldComponent } from '../ui/form/field.component';
import { SearchPickComponent } from '../ui/form/search-pick.component';
import { isOthers } from './finish-types';
/** The finish of a kitchen, picked or typed, and the customer's own words for "Others". It goes into `.fields`. */
let FinishTypeComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-finish-type',
            imports: [FieldComponent, FormField, SearchPickComponent],
            templateUrl: './finish-type.component.html',
            styles: ':host { display: contents; }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var FinishTypeComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            FinishTypeComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        types = input.required();
        finishType = input.required();
        othersText = input.required();
        mandatory = input(false);
        hint = input();
        locksPick = input(false);
        /** Enter leaves the free text, instead of starting a new line. */
        endsOnEnter = input(false);
        /** A listed finish was taken, "Others" too. */
        picked = output();
        othersLeft = output();
        textOf = (row) => row.VALUE;
        rows = computed(() => this.types()
            .finishTypeList()
            .flatMap((VALUE) => (VALUE ? [{ VALUE }] : [])));
        /** While another finish is searched for, a free text stays in sight: it would still be saved. */
        showOtherTextField = linkedSignal({
            source: () => this.finishType()().value(),
            computation: (finishType, before) => isOthers(finishType) || (!!before?.value && !!untracked(this.othersText()().value)),
        });
        selectFinishType(finishType) {
            if (!isOthers(finishType))
                this.othersText()().value.set('');
            this.showOtherTextField.set(isOthers(finishType));
            this.picked.emit(finishType);
        }
        handleKeyPress(enter, others) {
            if (!this.endsOnEnter())
                return;
            enter.preventDefault();
            others.blur();
        }
    };
    return FinishTypeComponent = _classThis;
})();
export { FinishTypeComponent };
