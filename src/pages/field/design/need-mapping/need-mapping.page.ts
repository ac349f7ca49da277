import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { offeredAnswers } from '@components/design/planner/offered-answers';
import { PlannerOpener } from '@components/design/planner/planner-opener';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { Planner } from '@services/design-platform/planner';
import { Toasts } from '@services/feedback/toasts';
import type { NeedMappingQuestionnaire } from '@services/records/design/design-project';
import type { LeadInfo } from '@services/records/leads/lead';
import { Lookup } from '@services/requests/lookup';
import { nonEmpty } from '@services/requests/replies';

type Answer = NeedMappingQuestionnaire['answers'][number];

/** The design platform's questionnaire. At its end the planner opens, and the answers aren't sent. */
@Component({
  selector: 'page-need-mapping',
  imports: [EmptyStateComponent, FormPageComponent, IconComponent],
  templateUrl: './need-mapping.page.html',
  styleUrl: '../../../../components/design/planner/answer-cards.css',
  styles:
    '.steps { display: flex; flex-wrap: wrap; gap: var(--space-2); } .steps :not([aria-current]) { background: none; color: var(--text-muted); }',
})
export class NeedMappingPage {
  readonly leadInfo = input.required<LeadInfo>();
  readonly comingFrom = input<string>();
  readonly dealerCode = input<string>();

  private readonly toasts = inject(Toasts);
  private readonly opener = new PlannerOpener();
  /** The answer that led to the current question. */
  private readonly before = signal<Answer | undefined>(undefined);

  protected readonly questionareData = new Lookup<NeedMappingQuestionnaire>();
  protected readonly lastAnswer = linkedSignal({
    source: this.before,
    computation: (): Answer | undefined => undefined,
  });
  protected readonly currentQuestion = computed(() => {
    const questions = this.questionareData.value()?.questions ?? [];
    const id = this.before()?.nextQuestionId;
    return id ? questions.find((question) => question.id === id) : questions[0];
  });
  protected readonly heading = computed(() => {
    const { id = 0, question = '' } = this.currentQuestion() ?? {};
    const text = question.toLowerCase();
    return `${String(id).padStart(2, '0')} - ${text === 'layout' ? 'Pick a' : 'Choose your'} ${text}`;
  });
  protected readonly questionTabList = computed(() => [
    ...new Set(this.questionareData.value()?.questions.map(({ question }) => question)),
  ]);
  protected readonly answersDisplayList = computed(() => {
    const [questionnaire, question] = [this.questionareData.value(), this.currentQuestion()];
    return questionnaire && question ? offeredAnswers(questionnaire, question.id, this.before()) : [];
  });

  constructor() {
    const planner = inject(Planner);
    void this.questionareData.load(
      async () => nonEmpty(await planner.getNeedMappingQuestionsList()),
      () => this.toasts.showToast('Unable to fetch need mapping Questions, Please try again later.!!'),
    );
  }

  protected currentQuestionAnswerSelected(answer: Answer): void {
    if (!answer.id) this.toasts.showToast('Invalid answer selected');
    else if (answer.nextQuestionId) this.before.set(answer);
    else this.lastAnswer.set(answer);
  }

  protected openPlanneriFrame(): void {
    void this.opener.openNew(this.leadInfo(), { comingFrom: 'lead_needMapping' });
  }
}
