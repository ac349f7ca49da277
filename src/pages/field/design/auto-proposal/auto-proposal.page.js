import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { offeredAnswers } from '@components/design/planner/offered-answers';
import { PlannerOpener } from '@components/design/planner/planner-opener';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { IonContent } from '@ionic/angular/ion-content';
import { StoredLinks } from '@services/files/stored-links';
import { PopoverService } from '@services/navigation/popover.service';
import { autoProposalData } from '@services/records/design/planner-frame';
import { environment } from '@services/settings/environment';
import { PictureSlidesComponent } from './picture-slides.component';
import { LAYOUT, QUESTIONNAIRE, QUESTIONS, SIZE, STYLE } from './questionnaire';
/** Four answers, from which the planner proposes a first design: size, layout, theme and finish. */
let AutoProposalPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-auto-proposal',
            imports: [IonContent, PageHeaderComponent, PictureSlidesComponent],
            templateUrl: './auto-proposal.page.html',
            styleUrls: ['../../../../components/design/planner/answer-cards.css', './auto-proposal.page.css'],
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var AutoProposalPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            AutoProposalPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadInfo = input.required();
        comingFrom = input();
        dealerCode = input();
        popovers = inject(PopoverService);
        opener = new PlannerOpener();
        /** By question. */
        needMappingPayload = signal({});
        links = inject(StoredLinks);
        zivavLogoURL = environment.zivavLogoURL;
        currentQuestionId = signal(SIZE);
        isFirst = computed(() => this.currentQuestionId() === SIZE);
        isLast = computed(() => this.currentQuestionId() === STYLE);
        currentQuestion = computed(() => QUESTIONS.find(({ id }) => id === this.currentQuestionId()));
        answersDisplayList = computed(() => {
            const id = this.currentQuestionId();
            return offeredAnswers(QUESTIONNAIRE, id, this.needMappingPayload()[id - 1]);
        });
        /** An earlier answer counts again only if the answer before it still allows it. */
        selectedAnswer = computed(() => this.answersDisplayList().find((answer) => answer === this.needMappingPayload()[this.currentQuestionId()]));
        /** The finish on show. It is an answer only once one of its pictures is chosen. */
        currentSelectedStyle = signal(offeredAnswers(QUESTIONNAIRE, STYLE)[0]);
        currentSelectedSubStyle = linkedSignal(() => this.currentSelectedStyle()?.imgUrls[0]);
        currentQuestionAnswerSelected(answer) {
            this.needMappingPayload.update((answers) => ({ ...answers, [this.currentQuestionId()]: answer }));
        }
        chnageCurrentSubStyle(picture) {
            this.currentSelectedSubStyle.set(picture);
            this.currentQuestionAnswerSelected(this.currentSelectedStyle());
        }
        /** The sizes' pictures grow with the kitchen. Their titles don't shrink, to stay easy to read and to hit. */
        getCustomCardSize(index, count) {
            return this.isFirst() ? 1 - (0.35 * (count - 1 - index)) / (count - 1) : 1;
        }
        prevQuestionBtnClicked() {
            this.currentQuestionId.update((id) => id - 1);
        }
        nextQuestionBtnClicked() {
            if (this.isLast())
                this.moveToPlannerIframePage();
            else
                this.currentQuestionId.update((id) => id + 1);
        }
        /** A size or a layout has nothing more to see, so its picture chooses it. */
        pictureTapped(answer) {
            if (this.currentQuestionId() > LAYOUT)
                this.openImageViewer(answer.imgUrls);
            else
                this.currentQuestionAnswerSelected(answer);
        }
        openImageViewer(imgArray) {
            void this.popovers.openScrollableImageViewer({ siteId: '', imgArray, eventType: 'showRenders' });
        }
        /** The finish is the one on show; the theme has no part in it. */
        moveToPlannerIframePage() {
            const { [SIZE]: size, [LAYOUT]: layout } = this.needMappingPayload();
            const finish = this.currentSelectedSubStyle()?.conf;
            if (!size || !layout || !finish)
                return;
            this.currentQuestionAnswerSelected(undefined);
            void this.opener.openNew(this.leadInfo(), {
                comingFrom: 'auto_proposal',
                projectAppDistribution: 'Nestil',
                autoProposalData: autoProposalData(size.actualValue, layout.actualValue, finish),
            });
        }
    };
    return AutoProposalPage = _classThis;
})();
export { AutoProposalPage };
