import {
  Component,
  computed,
  DestroyRef,
  type ElementRef,
  inject,
  input,
  linkedSignal,
  type OnInit,
  signal,
  viewChild,
} from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { Planner } from '@services/design-platform/planner';
import { AppEvents } from '@services/events/app-events';
import { Dialogs } from '@services/feedback/dialogs';
import { Toasts } from '@services/feedback/toasts';
import { onBack } from '@services/navigation/back-button';
import { holdsEntries, leaveQuestion } from '@services/navigation/leave-question';
import { screenCloser } from '@services/navigation/screen-hooks';
import { PopoverService } from '@services/openers/popover.service';
import {
  type AutoProposalData,
  type CustomerDetails,
  NO_PLANNER,
  type PlannerFrameMessage,
  type PlannerMode,
  PROJECT_LOCKED,
  type SavedDesign,
} from '@services/records/design/planner-frame';
import type { LeadInfo } from '@services/records/leads/lead';
import { environment } from '@services/settings/environment';
import { DesignSaving, PLAN_SETTINGS } from './design-saving';

/** Milliseconds to wait for the planner's first message before the screen says that it is late. */
const PATIENCE = 30_000;

const UNSAVED = 'Do you want to close the planner? Whatever has not been saved will be lost.';

const PLANNER_ORIGIN = new URL(environment.plannerURL, location.href).origin;

/** The design platform's planner in a frame, and the app's side of the messages between the two. */
@Component({
  selector: 'page-planner-frame',
  template: `
    <h1 class="unseen">Planner</h1>
    @if (isLate()) {
      <div class="bar notice" role="alert">
        <p>The planner hasn't opened yet. It goes on loading.</p>
        <button type="button" class="button" (click)="openAnew()">Try again</button>
        <button type="button" class="button" (click)="closeQUVOFrame()">Close</button>
      </div>
    }
    @for (attempt of attempts(); track attempt) {
      <iframe #quvoFrame id="quvoFrame" title="Planner" allowfullscreen [src]="safeUrl()"></iframe>
    }
  `,
  styles: `
    iframe {
      flex: 1;
      width: 100%;
      border: 0;
      background: var(--surface);
    }

    .bar {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: var(--space-2);
      padding-block: calc(var(--space-2) + var(--safe-top)) var(--space-2);
      border-radius: 0;

      p {
        flex: 1 1 300px;
      }
    }
  `,
  host: { '(window:message)': 'handlePostMessageEvent($event)' },
})
export class PlannerFramePage implements OnInit {
  readonly plannerToken = input.required<string>();
  readonly siteId = input.required<string>();
  readonly agentCode = input.required<string>();
  readonly custDetails = input.required<CustomerDetails>();
  readonly comingFrom = input.required<PlannerMode>();
  /** The id of the design. A new one has none yet. */
  readonly projectID = input<string>();
  readonly isProjectLocked = input.required<boolean>();
  readonly isFullHomeDesign = input.required<boolean>();
  readonly projectPcode = input.required<string>();
  readonly projectAppDistribution = input<string>();
  readonly autoProposalData = input<AutoProposalData>();
  /** The lead as the user saw it when the planner was opened. */
  readonly seen = input<LeadInfo>();

  private readonly planner = inject(Planner);
  private readonly popovers = inject(PopoverService);
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(Toasts);
  private readonly events = inject(AppEvents);
  private readonly sanitizer = inject(DomSanitizer);
  private readonly back = screenCloser();
  private readonly quvoFrame = viewChild<ElementRef<HTMLIFrameElement>>('quvoFrame');

  private readonly iFramePlannertoken = linkedSignal(this.plannerToken);
  private readonly distributionID = computed(() =>
    this.isFullHomeDesign() ? 'NestilTest' : this.projectAppDistribution() || 'Nestil',
  );
  private readonly openedProject = computed(
    () => (this.comingFrom() === 'lead_existingProject' && this.projectID()) || '',
  );
  private readonly saving = new DesignSaving(
    () => ({
      dealerCode: this.agentCode(),
      appDistribution: this.distributionID(),
      customerInfo: { leadID: this.siteId(), ...this.custDetails() },
    }),
    this.seen,
  );
  /** False while a save waits for its BOM, which closing the planner would lose. */
  private canClosePlanner = true;
  /**
   * Whether the platform has refused to record the last save. The planner takes that for saved and doesn't
   * ask before it closes, so the app does.
   */
  private isUnrecorded = false;
  private isDrawing = false;

  private patience?: ReturnType<typeof setTimeout>;

  /**
   * The number of the current attempt, each with a frame of its own: a page that is still loading can't be
   * reloaded. Empty once the planner is closed.
   */
  protected readonly attempts = signal([1]);
  protected readonly isLate = signal(false);
  protected readonly safeUrl = computed(() => {
    const { plannerURL } = environment;
    const query = `${plannerURL.includes('?') ? '&' : '?'}projectId=${encodeURIComponent(this.openedProject())}`;
    return this.sanitizer.bypassSecurityTrustResourceUrl(
      this.openedProject() ? plannerURL + query : plannerURL,
    );
  });

  private readonly handlers = new Map<string, (message: PlannerFrameMessage) => unknown>([
    ['Ready', () => this.setUp()],
    ['LoginRequired', () => this.logIn()],
    ['AuthenticationRequired', () => this.sendToken('Authentication')],
    ['TokenExpired', () => this.renewToken()],
    ['SaveStarted', () => this.startSave()],
    ['ProjectSavingSucceeded', ({ content }) => this.saveProject(content as SavedDesign)],
    ['ProductListWithBOM', (message) => this.saveBom(message)],
    ['ProjectInfoGenerated', (message) => this.recorded(this.saving.saveParameters(message))],
    ['ProjConf_NeedHelpClicked', () => this.showHelp()],
    ['ConfiguratorClosed', () => this.closeUnlessUnrecorded()],
    ['CloseApp', () => this.canClosePlanner && this.closeUnlessUnrecorded()],
  ]);

  constructor() {
    this.awaitReady();
    // The planner doesn't tell whether anything was drawn since its last save, so leaving always asks.
    holdsEntries({ exist: () => this.isDrawing && this.attempts().length > 0, question: () => UNSAVED });
    const mayLeave = leaveQuestion({ closes: true });
    onBack(async () => (await mayLeave()) && this.closeQUVOFrame());
    inject(DestroyRef).onDestroy(() => clearTimeout(this.patience));
  }

  ngOnInit(): void {
    this.saving.projectID = this.openedProject();
  }

  protected openAnew(): void {
    this.awaitReady();
    this.attempts.update(([attempt = 0]) => [attempt + 1]);
  }

  /** Handles only messages of the planner in the frame, since any window can send messages to this one. */
  protected handlePostMessageEvent({ origin, source, data }: MessageEvent<PlannerFrameMessage | null>): void {
    if (origin === PLANNER_ORIGIN && source && source === this.plannerWindow && data?.event)
      this.handlers.get(data.event)?.(data);
  }

  private awaitReady(): void {
    clearTimeout(this.patience);
    this.isLate.set(false);
    this.patience = setTimeout(() => this.isLate.set(true), PATIENCE);
  }

  private get plannerWindow(): Window | null | undefined {
    return this.attempts().length ? this.quvoFrame()?.nativeElement.contentWindow : undefined;
  }

  private sendMessageToQUVO(event: string, content: object = {}): void {
    this.plannerWindow?.postMessage({ event, content }, PLANNER_ORIGIN);
  }

  private logIn(): void {
    this.sendMessageToQUVO('Login', { token: this.iFramePlannertoken() });
  }

  private setUp(): void {
    clearTimeout(this.patience);
    this.isLate.set(false);
    this.isDrawing = !this.isProjectLocked();
    this.logIn();
    const proposal = this.comingFrom() === 'auto_proposal' ? this.autoProposalData() : undefined;
    this.sendMessageToQUVO('SetUpSettings', {
      iframeVersion: 5,
      disableSave: this.isProjectLocked(),
      ...proposal,
    });
  }

  private sendToken(event: string): void {
    this.sendMessageToQUVO(event, {
      token: this.iFramePlannertoken(),
      distributionID: this.distributionID(),
    });
  }

  /** Renews the token for the design that was opened, even if a new one has been saved since. */
  private async renewToken(): Promise<void> {
    try {
      this.iFramePlannertoken.set(
        await this.planner.getiFramePlannerToken(this.siteId(), this.openedProject()),
      );
      this.sendToken('TokenRefreshed');
    } catch (failure) {
      this.toasts.showFailure(failure, NO_PLANNER);
    }
  }

  private startSave(): void {
    if (this.isProjectLocked()) void this.dialogs.failureAlert(PROJECT_LOCKED);
    this.sendMessageToQUVO('Compute2DPlans', PLAN_SETTINGS);
  }

  private async saveProject(design: SavedDesign): Promise<void> {
    this.canClosePlanner = false;
    if (await this.recorded(this.saving.saveProject(design))) this.sendMessageToQUVO('ProductListWithBOM');
    // After a failed save no BOM comes. The planner must be closable, as this screen has no Back arrow.
    else this.canClosePlanner = true;
  }

  private async saveBom(message: PlannerFrameMessage): Promise<void> {
    this.canClosePlanner = true;
    if (await this.recorded(this.saving.saveBom(message)))
      this.sendMessageToQUVO('ProjectInfoRequested', { expanded: true });
  }

  private async recorded(step: Promise<boolean>): Promise<boolean> {
    const isRecorded = await step;
    this.isUnrecorded = !isRecorded;
    return isRecorded;
  }

  private async closeUnlessUnrecorded(): Promise<void> {
    if (!this.isUnrecorded || (await this.dialogs.ask(UNSAVED))) await this.closeQUVOFrame();
  }

  private showHelp(): void {
    void this.popovers.openTechCheckPopover({
      projectId: this.saving.projectID,
      siteId: this.siteId(),
      isFuLLHomeDesign: this.isFullHomeDesign(),
      from: 'techCheckError_NeedHelpClicked',
      designerPcode: this.projectPcode(),
    });
  }

  protected closeQUVOFrame(): Promise<void> {
    this.attempts.set([]);
    this.events.publish('iFrameClosed');
    return this.back();
  }
}
