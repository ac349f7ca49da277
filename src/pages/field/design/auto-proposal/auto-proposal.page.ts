import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { plannerRefusal } from '@components/design/cards/design-refusals';
import { mayAddDesign } from '@components/design/cards/design-rights';
import { offeredAnswers } from '@components/design/planner/offered-answers';
import { PlannerOpener } from '@components/design/planner/planner-opener';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { IonContent } from '@ionic/angular/ion-content';
import { StoredLinks } from '@services/files/stored-links';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { PopoverService } from '@services/openers/popover.service';
import { autoProposalData } from '@services/records/design/planner-frame';
import type { LeadInfo } from '@services/records/leads/lead';
import { Leads } from '@services/records/leads/leads';
import { UserService } from '@services/session/user.service';
import { environment } from '@services/settings/environment';
import { PictureSlidesComponent } from './picture-slides.component';
import { type Answer, LAYOUT, type Picture, QUESTIONNAIRE, QUESTIONS, SIZE, STYLE } from './questionnaire';

/** Four answers, from which the planner proposes a first design: size, layout, theme and finish. */
@Component({
  selector: 'page-auto-proposal',
  imports: [IonContent, NeedsDirective, PageHeaderComponent, PictureSlidesComponent],
  templateUrl: './auto-proposal.page.html',
  styleUrls: ['../../../../components/design/planner/answer-cards.css', './auto-proposal.page.css'],
})
export class AutoProposalPage {
  readonly leadInfo = input.required<LeadInfo>();
  readonly comingFrom = input<string>();
  readonly dealerCode = input<string>();

  private readonly popovers = inject(PopoverService);
  private readonly leads = inject(Leads);
  private readonly user = inject(UserService);
  private readonly opener = new PlannerOpener();
  /**
   * The lead with which the planner opens. If the lead has moved, the planner is refused, which warns the
   * user. The next try then uses the lead as it is now.
   */
  private readonly lead = linkedSignal(() => this.leadInfo());
  /** Whether the planner has opened with the answers, so that leaving loses nothing. */
  private isProposed = false;
  /** The answers, by the id of their question. */
  private readonly needMappingPayload = signal<Partial<Record<number, Answer>>>({});

  protected readonly links = inject(StoredLinks);
  protected readonly zivavLogoURL = environment.zivavLogoURL;
  protected readonly currentQuestionId = signal(SIZE);
  protected readonly isFirst = computed(() => this.currentQuestionId() === SIZE);
  protected readonly isLast = computed(() => this.currentQuestionId() === STYLE);
  protected readonly currentQuestion = computed(() =>
    QUESTIONS.find(({ id }) => id === this.currentQuestionId()),
  );
  protected readonly answersDisplayList = computed(() => {
    const id = this.currentQuestionId();
    return offeredAnswers(QUESTIONNAIRE, id, this.needMappingPayload()[id - 1]);
  });
  /** The finish on show. It counts as the answer to the last question. */
  protected readonly currentSelectedStyle = signal(offeredAnswers(QUESTIONNAIRE, STYLE)[0]);
  protected readonly currentSelectedSubStyle = linkedSignal(() => this.currentSelectedStyle()?.imgUrls[0]);

  /** The current question's answer. An earlier one counts only if the answer before still allows it. */
  protected readonly selectedAnswer = computed(() =>
    this.isLast()
      ? this.currentSelectedStyle()
      : this.answersDisplayList().find(
          (answer) => answer === this.needMappingPayload()[this.currentQuestionId()],
        ),
  );

  constructor() {
    askBeforeLeaving(() => !this.isProposed && Object.keys(this.needMappingPayload()).length > 0);
  }

  protected currentQuestionAnswerSelected(answer: Answer): void {
    this.needMappingPayload.update((answers) => ({ ...answers, [this.currentQuestionId()]: answer }));
  }

  /**
   * The scale of an answer's picture. Those of the sizes grow with the kitchen. Titles never shrink, so that
   * they stay easy to read and to tap.
   */
  protected getCustomCardSize(index: number, count: number): number {
    return this.isFirst() ? 1 - (0.35 * (count - 1 - index)) / (count - 1) : 1;
  }

  protected prevQuestionBtnClicked(): void {
    this.currentQuestionId.update((id) => id - 1);
  }

  protected nextQuestionBtnClicked(): void {
    if (this.isLast()) void this.moveToPlannerIframePage();
    else this.currentQuestionId.update((id) => id + 1);
  }

  /** Opens an answer's pictures. A size or a layout has only one, so a tap on it chooses the answer. */
  protected pictureTapped(answer: Answer): void {
    if (this.currentQuestionId() > LAYOUT) this.openImageViewer(answer.imgUrls);
    else this.currentQuestionAnswerSelected(answer);
  }

  protected openImageViewer(imgArray: Picture[]): void {
    void this.popovers.openScrollableImageViewer({ siteId: '', imgArray, eventType: 'showRenders' });
  }

  /** Opens the planner with the chosen size and layout, and with the finish on show. The theme isn't sent. */
  private async moveToPlannerIframePage(): Promise<void> {
    const { [SIZE]: size, [LAYOUT]: layout } = this.needMappingPayload();
    const finish = this.currentSelectedSubStyle()?.conf;
    if (!size || !layout || !finish) return;
    const opened = await this.opener.openNew(this.lead(), {
      comingFrom: 'auto_proposal',
      projectAppDistribution: 'Nestil',
      autoProposalData: autoProposalData(size.actualValue, layout.actualValue, finish),
    });
    this.isProposed = opened === true;
    if (opened === 'moved') await this.followLead();
  }

  /**
   * Takes over the moved lead, if this user may still add a design to it. A lead that is being checked by
   * others already has a design.
   */
  private async followLead(): Promise<void> {
    const { SITE_ID, AGENT_CODE } = this.leadInfo();
    const lead = await this.leads.loadLead(SITE_ID, AGENT_CODE).catch(() => undefined);
    if (lead && !plannerRefusal({ viewer: this.user, lead }) && mayAddDesign(lead, this.user, true))
      this.lead.set(lead);
  }
}
