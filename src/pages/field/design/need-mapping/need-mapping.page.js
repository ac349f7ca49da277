import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { offeredAnswers } from '@components/design/planner/offered-answers';
import { PlannerOpener } from '@components/design/planner/planner-opener';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { Planner } from '@services/design-platform/planner';
import { Toasts } from '@services/feedback/toasts';
import { Lookup } from '@services/requests/lookup';
import { nonEmpty } from '@services/requests/replies';
/** The design platform's questionnaire, one question at a time. Its answers go nowhere; it ends in the planner. */
let NeedMappingPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-need-mapping',
            imports: [EmptyStateComponent, FormPageComponent, IconComponent],
            templateUrl: './need-mapping.page.html',
            styleUrl: '../../../../components/design/planner/answer-cards.css',
            styles: '.steps { display: flex; flex-wrap: wrap; gap: var(--space-2); } .steps :not([aria-current]) { background: none; color: var(--text-muted); }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var NeedMappingPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            NeedMappingPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadInfo = input.required();
        comingFrom = input();
        dealerCode = input();
        toasts = inject(Toasts);
        opener = new PlannerOpener();
        /** The answer that led to the question on show. */
        before = signal(undefined);
        questionareData = new Lookup();
        lastAnswer = signal(undefined);
        currentQuestion = computed(() => {
            const questions = this.questionareData.value()?.questions ?? [];
            const id = this.before()?.nextQuestionId;
            return id ? questions.find((question) => question.id === id) : questions[0];
        });
        heading = computed(() => {
            const { id = 0, question = '' } = this.currentQuestion() ?? {};
            const text = question.toLowerCase();
            return `${String(id).padStart(2, '0')} - ${text === 'layout' ? 'Pick a' : 'Choose your'} ${text}`;
        });
        questionTabList = computed(() => [
            ...new Set(this.questionareData.value()?.questions.map(({ question }) => question)),
        ]);
        answersDisplayList = computed(() => {
            const [questionnaire, question] = [this.questionareData.value(), this.currentQuestion()];
            return questionnaire && question ? offeredAnswers(questionnaire, question.id, this.before()) : [];
        });
        constructor() {
            const planner = inject(Planner);
            void this.questionareData.load(async () => nonEmpty(await planner.getNeedMappingQuestionsList()), () => this.toasts.showToast('Unable to fetch need mapping Questions, Please try again later.!!'));
        }
        currentQuestionAnswerSelected(answer) {
            if (!answer.id)
                this.toasts.showToast('Invalid answer selected');
            else if (answer.nextQuestionId)
                this.showNextQuestion(answer);
            else
                this.lastAnswer.set(answer);
        }
        openPlanneriFrame() {
            void this.opener.openNew(this.leadInfo(), { comingFrom: 'lead_needMapping' });
        }
        showNextQuestion(answer) {
            this.before.set(answer);
            this.lastAnswer.set(undefined);
        }
    };
    return NeedMappingPage = _classThis;
})();
export { NeedMappingPage };
