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
import { PopoverService } from '@services/popovers/popover.service';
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
  /** The lead as it was when the planner was last refused because it had moved on, which is the warning. */
  private readonly lead = linkedSignal(() => this.leadInfo());
  /** The answers have served. */
  private isProposed = false;
  /** By question. */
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
  /** The finish on show is the answer to the last question. */
  protected readonly currentSelectedStyle = signal(offeredAnswers(QUESTIONNAIRE, STYLE)[0]);
  protected readonly currentSelectedSubStyle = linkedSignal(() => this.currentSelectedStyle()?.imgUrls[0]);

  /** An earlier answer counts again only if the answer before it still allows it. */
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

  /** The sizes' pictures grow with the kitchen. Their titles don't shrink, to stay easy to read and to hit. */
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

  /** A size or a layout has nothing more to see, so its picture chooses it. */
  protected pictureTapped(answer: Answer): void {
    if (this.currentQuestionId() > LAYOUT) this.openImageViewer(answer.imgUrls);
    else this.currentQuestionAnswerSelected(answer);
  }

  protected openImageViewer(imgArray: Picture[]): void {
    void this.popovers.openScrollableImageViewer({ siteId: '', imgArray, eventType: 'showRenders' });
  }

  /** The finish is the one on show; the theme has no part in it. */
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

  /** Only to where this person may add a design. A lead that others check by now has one. */
  private async followLead(): Promise<void> {
    const { SITE_ID, AGENT_CODE } = this.leadInfo();
    const lead = await this.leads.loadLead(SITE_ID, AGENT_CODE).catch(() => undefined);
    if (lead && !plannerRefusal({ viewer: this.user, lead }) && mayAddDesign(lead, this.user, true))
      this.lead.set(lead);
  }
}
