import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input, output } from '@angular/core';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { SelectComponent } from '@components/ui/form/select.component';
import { isMissing, isNeeded, tickedList } from '@services/admin/design/krf/krf-form';
import { entriesOf } from '@services/admin/design/krf/questions';
import { withTick } from '@services/values/ticks';
/** The characters that a kind of question doesn't let in. */
const BARRED = { count: /\D/g, part: /[_:]/g };
/** One question of the kitchen requirement form, with the control of its kind. */
let KrfQuestionComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-krf-question',
            imports: [ChoiceComponent, FieldComponent, SelectComponent],
            templateUrl: './krf-question.component.html',
            styleUrl: './krf-question.component.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var KrfQuestionComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            KrfQuestionComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        question = input.required();
        /** Those of the whole section. */
        answers = input.required();
        /** Whether it says so when its answer is missing. */
        checked = input.required();
        answered = output();
        partHint = 'Underscores (_) and colons (:) cannot be used.';
        answer = computed(() => String(this.answers()[this.question().key]));
        ticked = computed(() => entriesOf(this.answer()));
        isNeeded = computed(() => isNeeded(this.question(), this.answers()));
        isMarked(question) {
            return this.checked() && isMissing(question, this.answers());
        }
        give(answer, { key } = this.question()) {
            this.answered.emit({ key, answer });
        }
        showCheckUncehck(option, isTicked) {
            this.give(tickedList(this.question(), withTick(this.ticked(), option, isTicked)));
        }
        type(box) {
            const barred = BARRED[this.question().kind];
            if (barred && box.value.match(barred)) {
                const caret = box.value.slice(0, box.selectionStart ?? undefined).replace(barred, '').length;
                box.value = box.value.replace(barred, '');
                box.setSelectionRange(caret, caret);
            }
            this.give(box.value);
        }
        /** So that typing replaces the 0 with which counts and sizes start. */
        selectZero(box) {
            if (box.value === '0')
                box.select();
        }
    };
    return KrfQuestionComponent = _classThis;
})();
export { KrfQuestionComponent };
